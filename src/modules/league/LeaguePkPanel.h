#pragma once

#include "common/kit/buttons/TabPanel.h"
#include "modules/league/LeaguePkBuildingPanel.h"
#include "modules/league/leaguePkDefendPanel.h"
#include "modules/league/leaguePkLaunchPanel.h"

namespace league {

// The war's tab: one of the two sides, and the way into the rooms of the building that is chosen there.
class LeaguePkPanel final : public BaseMC {
public:
    explicit LeaguePkPanel(WarMediator& mediator);

    void turnTo(int side); // and asks for it
    void setData(const Ref<LeagueKickData>& war, int side);
    int selected() const { return selected_; }
    void showBadges();
    void showLeaguePkBuildingPanel(const LeagueKickPKAllData& all);
    void updateLeaguePkBuildingPanel(const List<Ref<LeagueKickPKData>>& changed, int building);

private:
    Ref<WarSide> viewOf(int side);
    LeaguePkBuildingPanel& rooms();
    void fillRooms(const List<Ref<LeagueKickPKData>>& all);
    void select(int side, int building);
    void entryleague();
    void showleaguePkexchange();

    WarMediator& mediator_;
    Ref<LeagueKickData> data_;
    int sta_ = WarConst::defence;
    int selected_ = 0; // a building, or none
    Ref<TabPanel> tabs_;
    Ref<WarSide> leagueLaunchPanel_, leagueDefend_;
    Ref<LeaguePkBuildingPanel> leaguePkBuildingPanel_;
};

}
