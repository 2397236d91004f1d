#pragma once

#include "common/base/BaseMC.h"
#include "modules/gameData/GameDataMediator.h"

namespace gameData {

// The standings, east and west side by side. Its cross closes the whole module.
class KxlTeamListBack final : public BaseMC {
public:
    KxlTeamListBack(GameDataMediator& mediator, const KxlTeamList& standings);

private:
    void showArea(const std::string& area, int areaId, const List<Ref<KxlTeam>>& teams);
    void addTeam(Container& column, const KxlTeam& team) const;
};

}
