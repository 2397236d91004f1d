#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/buttons/GeneralBtn.h"

class TouchScrollPane;

namespace office {

// The thirty teams of the league and the players of one of them, to choose the favourite from.
class ChangeTeamTalentMC final : public BaseMC {
public:
    ChangeTeamTalentMC();

private:
    Ref<Container> addStrip(const char* guide, const char* name);
    void getAllTeamLogo();
    void showPlayerForLogoClick(int teamId, double x);
    void choose(int playerId, const DisplayObject& card);

    int pid = 0;
    Ref<GeneralBtn> okBtn;
    Ref<Container> allTeamLogoMc, allTeamplayerMc;
    const Ref<Clip> logoLight, playerFrame;
};

}
