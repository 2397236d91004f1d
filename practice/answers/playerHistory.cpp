#include "practice/Schedule.h"
#include "practice/World.h"

// How a player's price went and how he played lately. Both follow from the catalogue and the day, so they are the same
// whenever they are asked for.
namespace practice {

namespace {

constexpr int daysOfPrices = 15, lastGames = 5;

Value listed(int id)
{
    return league::players().find([id](const Value& row) { return row["playerid"].integer() == id; });
}

Reply priceHistory(Guest& guest, const Value& asked)
{
    const int id = asked["playerId"].integer(), today = guest.server.day();
    List<Value> prices;
    for (int ago = 0; ago < daysOfPrices && !listed(id).none(); ++ago)
        prices.push({{"price", league::priceOn(id, today - ago)}, {"time", schedule::dayText(today - ago)}});
    return {"MoneyList", {{"playerid", std::to_string(id)}, {"list", prices}}};
}

Reply recentGames(Guest& guest, const Value& asked)
{
    const Value player = listed(asked["playerId"].integer());
    List<Value> games;
    for (const schedule::Game& game : schedule::lastOf(player["teamid"].integer(), guest.server.day(), 2 * lastGames)) {
        const std::optional<schedule::Line> line = game.lineOf(player);
        if (!line || games.count() == lastGames)
            continue;
        games.push({{"time", schedule::dayText(game.day)}, {"min", line->minutes}, {"fgma", line->shots.text()},
            {"threepma", line->threes.text()}, {"ftma", line->freeThrows.text()}, {"pts", line->points()}, {"reb", line->reb},
            {"ast", line->ast}, {"stl", line->stl}, {"blk", line->blk}, {"to", line->to}, {"pf", line->pf}});
    }
    return {"KXLScorePlayerDataList", {{"playerId", asked["playerId"].integer()}, {"list", games}}};
}

// Who plays on over midnight gets the new prices without being asked.
const OnNewDay newPrices([](PracticeServer& server) {
    for (const Ref<Guest>& guest : server.guests())
        if (guest->club)
            guest->push(Service::TODAYPRICECHANGE, says("0"));
});

const Answers answers = {
    {Service::PLAYERPRICECHANGE, priceHistory},
    {Service::KXLPLAYERFIVEDAYDATA, recentGames},
};

}
}
