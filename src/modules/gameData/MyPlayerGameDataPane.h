#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/SidewaysTable.h"
#include "modules/gameData/GameDataMediator.h"
#include "modules/gameData/GameDataRules.h"

namespace gameData {

// What the club's players do in an average match. A tap on a name begins his count anew.
class MyPlayerGameDataPane final : public BaseMC {
public:
    MyPlayerGameDataPane(GameDataMediator& mediator, const PKPlayerStatData& figures);

private:
    void addPlayer(GameDataMediator& mediator, const Figures& figures);

    Ref<SidewaysTable> table_;
};

}
