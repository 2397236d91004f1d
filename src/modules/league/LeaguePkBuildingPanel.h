#pragma once

#include "modules/league/WarConst.h"
#include "modules/league/WarList.h"
#include "modules/league/WarMediator.h"

namespace league {

// The rooms of one building: an attacker opens one, a defender takes one.
class LeaguePkBuildingPanel final : public WarList {
public:
    explicit LeaguePkBuildingPanel(const WarMediator& mediator);
    void setType(int building, int side, const LeagueKickData& war);
    void updateComPoint(const List<Ref<LeagueKickPKData>>& rooms);

private:
    void showBuilding(const LeagueKickData& war);
    void quickPkbtnClick() const;

    const WarMediator& mediator_;
    int servicId = 0, roomType = 0;
    Ref<LeagueKickPKData> quickPkIdData; // the last room that waits
};

}
