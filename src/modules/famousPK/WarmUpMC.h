#pragma once

#include "common/kit/buttons/GeneralBtn.h"
#include "modules/famousPK/FamousPKConst.h"
#include "modules/famousPK/FamousRules.h"

namespace famousPK {

// The five teams with the club's record against each. Its start button shows once one of them is chosen.
class WarmUpMC final : public View {
public:
    explicit WarmUpMC(std::function<void(int team)> start);

    void show(const PKDynastyWarmUpList& results);
    void chooseNone();
    int playedAgainst(int team) const { return warmUpTimesArr.at(std::size_t(team)); }

private:
    Ref<View> cardOf(int team, const PKDynastyWarmUpData& games);
    void choose(int team);

    const Ref<Clip> wLight;
    Ref<GeneralBtn> startGameBtn;
    int warmUpTeamid = 0;
    std::array<int, FamousPKConst::slots> warmUpTimesArr {};
};

}
