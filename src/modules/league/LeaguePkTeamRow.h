#pragma once

#include "common/kit/lists/ClubRow.h"
#include "common/util/SecondTicks.h"
#include "modules/league/WarMediator.h"

namespace league {

// A room of the war with its one action. While it is on the screen it counts its wait down, and then asks for the rooms.
class LeaguePkTeamRow final : public ClubRow {
public:
    LeaguePkTeamRow(const Ref<LeagueKickPKData>& room, const WarMediator& mediator, int side, int building);

protected:
    void enteredStage() override;
    void leftStage() override { countdown_.stop(); }

private:
    void showMatch();
    void showWaiting(int side);

    const Ref<LeagueKickPKData> room_;
    const WarMediator& mediator_;
    const int building_;
    SecondTicks countdown_;
};

}
