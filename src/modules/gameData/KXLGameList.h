#pragma once

#include "common/kit/lists/TitledList.h"
#include "modules/gameData/GameDataMediator.h"

namespace gameData {

// Today's games. A row opens its box score.
class KXLGameList final : public TitledList {
public:
    KXLGameList(GameDataMediator& mediator, const KXLGameInfoList& games);

private:
    void addGame(GameDataMediator& mediator, const KXLGameInfoData& game);
};

}
