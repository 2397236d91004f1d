#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/TouchScrollPane.h"

namespace hub {

// The logos that a club can wear, on two tabs. A change costs a card, except for the first logo and during the guide.
class ChangeTeamLogo final : public BaseMC {
public:
    explicit ChangeTeamLogo(std::function<void(int logo)> change);
    void beClose() override;

private:
    void showLogos(bool system);
    Ref<Clip> plateOf(int logo);
    bool isFree() const; // on the tab that is shown
    void confirm();

    const std::function<void(int logo)> change_;
    const Ref<TouchScrollPane> strip_;
    const Ref<Clip> selection_;
    bool system_ = true;
    int selected_ = 0;
};

}
