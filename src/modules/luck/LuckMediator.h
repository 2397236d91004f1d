#pragma once

#include "modules/luck/LuckBack.h"

namespace luck {

// The daily lucky draw. The server has chosen the prize before the spin, and hears of the draw when that has landed.
class LuckMediator final : public Mediator {
public:
    explicit LuckMediator(const Ref<LuckBack>& view);
    void onRegister() override;

private:
    void respondToShowLuck(Ref<TeamLoginDayData> state);
    void start();
    void respondToGetProp(Ref<TeamLoginDayData> state, const Echo& asked);
    void share();

    const Ref<LuckBack> back_;
    Ref<TeamLoginDayData> data;
    std::vector<int> propArr;
    std::vector<std::string> propName; // of what was won since the opening
};

}
