#include "modules/gameData/KXLGameInfoPane.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/figures/gradedName.h"
#include "framework/Facade.h"
#include "modules/gameData/GameDataRules.h"

namespace gameData {

KXLGameInfoPane::KXLGameInfoPane()
    : BoxScorePane(Words("GameData")("boxScore"), {{"pn", Global::word("PLAYER"), 150}, {"min", Global::word("gameMinutes"), 60}})
{
    name = "KXLGameInfoPane";
}

void KXLGameInfoPane::showData(const Ref<KXLGameData>& game)
{
    game_ = game;
    for (const List<Ref<KXLPlayerData>>& lines : {game->playerScoreHome, game->playerScoreAway})
        lines.sort([](const auto& a, const auto& b) { return text::toInt(*a->pts) > text::toInt(*b->pts); });
    const auto sideOf
        = [entries = game->scoreHome ? game->scoreHome->scores.count() : 0](int team, const Ref<KXLTeamScoreData>& scores) {
              Side side {Player::getKXLTeamName(team), std::to_string(team)};
              readScores(side, scores, entries);
              return side;
          };
    show(sideOf(game->homeTeamId, game->scoreHome), sideOf(game->awayTeamId, game->scoreAway));
}

void KXLGameInfoPane::addLines(bool home)
{
    for (const Ref<KXLPlayerData>& line : home ? game_->playerScoreHome : game_->playerScoreAway)
        addLine(line);
}

void KXLGameInfoPane::addLine(const Ref<KXLPlayerData>& line)
{
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(line->playerId);
    if (!player) {
        table->addRow({});
        return;
    }
    std::vector cells {"<u>" + gradedName(*player) + "</u>"};
    for (const Optional<std::string>& figure : {line->min, line->fgMA, line->threePMA, line->ftMA, line->reb, line->ast,
             line->stl, line->blk, line->to, line->pf, line->pts})
        cells.push_back(text::escaped(*figure));
    SidewaysTable::cellButton(*table->addRow(cells), "pn", [line, time = *game_->time] {
        const Value card = {{"pid", line->playerId}, {"tm", time}, {"kxlData", line}};
        tell("Main", "showModule", List<Value> {"siewPlayerInfoWithAllClose", card}, "RankTop");
    });
}

}
