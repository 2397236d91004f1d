#pragma once

#include "modules/luck/LuckBack.h"

namespace luck {

// The daily lucky draw. The server has chosen the prize before the spin, and hears of the draw when that has landed.
class LuckMediator final : public Mediator {
public:
    explicit LuckMediator(const Ref<LuckBack>& view);
    void onRegister() override;

private:
    void respondToShowLuck(Ref<TeamLoginDayData> state, const Echo& asked);
    void start();
    void respondToGetProp(Ref<TeamLoginDayData> state, const Echo& asked);
    void renew(const Ref<TeamLoginDayData>& state);
    void share();

    const Ref<LuckBack> back_;
    Ref<TeamLoginDayData> data;
    bool spent_ = false; // its prize is drawn, and the next is not known yet
    int won_ = 0; // by the last draw
    std::vector<int> propArr;
    std::vector<std::string> propName; // of what was won since the opening
};

}
