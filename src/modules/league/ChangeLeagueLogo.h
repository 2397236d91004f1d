#pragma once

#include "common/base/BaseMC.h"
#include "records/league.h"

namespace league {

// The leader picks another logo. The picker goes at any press elsewhere.
class ChangeLeagueLogo final : public BaseMC {
public:
    explicit ChangeLeagueLogo(const LeagerData& league);

private:
    void addLogo(int number, const std::string& present);
    Ref<Clip> addLight();
    void change(int leagueId);

    const Ref<Clip> chosenLight_, pointerLight_;
    int chosen_ = 0;
};

}
