#pragma once

#include "common/base/BaseMC.h"
#include "modules/gameData/GameDataMediator.h"

#include <array>

namespace gameData {

// The league's best in five figures, from the catalogue. Its cross closes the whole module.
class SeasonStatisticsBack final : public BaseMC {
public:
    SeasonStatisticsBack(GameDataMediator& mediator, const PlayerList& catalogue);

private:
    void showTopPlayer(int kind);
    void showRankList(int kind);
    Ref<View> showLeader(std::string_view symbol, const PlayerData& player, int kind) const;

    int curType = 0; // the kind that is listed, from 1
    std::map<int, std::vector<Ref<PlayerData>>> leaders_;
    const Ref<Clip> light_;
};

}
