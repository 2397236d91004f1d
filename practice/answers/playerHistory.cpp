#include "practice/Schedule.h"
#include "practice/World.h"

#include <cmath>

// How a player's price went and how he played lately. Both follow from the catalogue and the day, so they are the same
// whenever they are asked for.
namespace practice {

namespace {

constexpr int daysOfPrices = 15, lastGames = 5;

// From -1 to 1.
double swing(int playerId, int day)
{
    std::seed_seq seed {unsigned(playerId), unsigned(day), 0u};
    return std::mt19937(seed)() % 2001 / 1000.0 - 1;
}

Value listed(int id)
{
    return league::players().find([id](const Value& row) { return row["playerid"].integer() == id; });
}

Reply priceHistory(Guest& guest, const Value& asked)
{
    const int id = asked["playerId"].integer();
    const Value player = listed(id);
    List<Value> prices;
    double price = player["price"].number();
    for (int ago = 0; ago < daysOfPrices && !player.none(); ++ago) {
        prices.push({{"price", std::round(price)}, {"time", schedule::dayText(guest.server.day() - ago)}});
        price = ago == 0 ? player["beforePrice"].number() : price * (1 + 0.03 * swing(id, guest.server.day() - ago));
    }
    return {"MoneyList", {{"playerid", std::to_string(id)}, {"list", prices}}};
}

Reply recentGames(Guest& guest, const Value& asked)
{
    const Value player = listed(asked["playerId"].integer());
    List<Value> games;
    for (const schedule::Game& game : schedule::lastOf(player["teamid"].integer(), guest.server.day(), lastGames)) {
        const schedule::Line line = game.lineOf(player);
        games.push({{"time", schedule::dayText(game.day)}, {"min", line.minutes}, {"fgma", line.shots.text()},
            {"threepma", line.threes.text()}, {"ftma", line.freeThrows.text()}, {"pts", line.points()}, {"reb", line.reb},
            {"ast", line.ast}, {"stl", line.stl}, {"blk", line.blk}, {"to", line.to}, {"pf", line.pf}});
    }
    return {"KXLScorePlayerDataList", {{"playerId", asked["playerId"].integer()}, {"list", games}}};
}

const Answers answers = {
    {Service::PLAYERPRICECHANGE, priceHistory},
    {Service::KXLPLAYERFIVEDAYDATA, recentGames},
};

}
}
