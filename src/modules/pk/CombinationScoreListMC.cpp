#include "modules/pk/CombinationScoreListMC.h"

#include "common/kit/OtherClub.h"
#include "common/util/ObjUtil.h"

namespace pk {

namespace {

std::string gameRow(std::size_t index)
{
    return "games/row" + std::to_string(index + 1);
}

}

CombinationScoreListMC::CombinationScoreListMC()
    : View("CombinationScoreListMC", "Pk")
{
    name = "CombinationScoreListMC";
    onTap("isshowBtn", [this] { part("games")->visible(!part("games")->visible()); });
    for (std::size_t i = 0; i < rows_.size(); ++i) {
        write(gameRow(i) + "/vs/face/txt", w("watchPK"));
        onTap(gameRow(i) + "/vs", [this, i] {
            if (rows_[i])
                OtherClub::watchMatch(rows_[i]->homeTeamId);
        });
    }
}

void CombinationScoreListMC::show(const List<Ref<PKCombinationScore>>& games, double ownId)
{
    bool atHome = false;
    std::size_t filled = 0;
    rows_ = {};
    for (const Ref<PKCombinationScore>& game : games) {
        if (ObjUtil::toNumber(game->homeTeamId) == ownId)
            atHome = true;
        else if (ObjUtil::toNumber(game->awayTeamId) != ownId && filled < rows_.size())
            rows_[filled++] = game;
    }
    for (std::size_t i = 0; i < rows_.size(); ++i) {
        part(gameRow(i))->visible(i < filled);
        if (i >= filled)
            continue;
        const std::string home = gameRow(i) + (atHome ? "/h" : "/a"), away = gameRow(i) + (atHome ? "/a" : "/h");
        write(home + "n", *rows_[i]->homeTeamName);
        write(home + "s", *rows_[i]->homeScore);
        write(away + "n", *rows_[i]->awayTeamName);
        write(away + "s", *rows_[i]->awayScore);
    }
}

}
