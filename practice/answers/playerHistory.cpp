#include "practice/World.h"

#include <cmath>

// How a player's price went and how he played lately. Both follow from the catalogue and the day, so they are the same
// whenever they are asked for.
namespace practice {

namespace {

constexpr int daysOfPrices = 15, lastGames = 5;

// From -1 to 1.
double swing(int playerId, int day, unsigned what)
{
    std::seed_seq seed {unsigned(playerId), unsigned(day), what};
    return std::mt19937(seed)() % 2001 / 1000.0 - 1;
}

// "2024-03-01": the client orders the days as texts.
std::string dayText(const PracticeServer& server, int daysAgo)
{
    int year = 0, month = 0, day = 0;
    std::sscanf(PracticeServer::date(server.now() - daysAgo * PracticeServer::aDay).c_str(), "%d-%d-%d", &year, &month, &day);
    char text[40];
    std::snprintf(text, sizeof text, "%d-%02d-%02d", year, month, day);
    return text;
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
        prices.push({{"price", std::round(price)}, {"time", dayText(guest.server, ago)}});
        price = ago == 0 ? player["beforePrice"].number() : price * (1 + 0.03 * swing(id, guest.server.day() - ago, 0));
    }
    return {"MoneyList", {{"playerid", std::to_string(id)}, {"list", prices}}};
}

Value gameOf(const PracticeServer& server, const Value& player, int daysAgo)
{
    unsigned what = 0;
    const auto near = [&](double usual, double spread = 0.45) {
        return int(std::lround(usual * (1 + spread * swing(player["playerid"].integer(), server.day() - daysAgo, ++what))));
    };
    const auto ofAttempts = [&](int made, double rate) {
        return std::to_string(made) + "-" + std::to_string(made + near((made + 1) * (1 / rate - 1)));
    };
    const double usual = player["pts"].number();
    const int twos = near(usual * 0.28), threes = near(usual * 0.08), freeThrows = near(usual * 0.2);
    return {{"time", dayText(server, daysAgo)}, {"min", std::min(46, near(14 + usual * 0.8, 0.15))},
        {"fgma", ofAttempts(twos + threes, 0.5)}, {"threepma", ofAttempts(threes, 0.5)}, {"ftma", ofAttempts(freeThrows, 0.85)},
        {"pts", 2 * twos + 3 * threes + freeThrows}, {"reb", near(player["reb"].number())}, {"ast", near(player["ast"].number())},
        {"stl", near(player["stl"].number())}, {"blk", near(player["blk"].number())}, {"to", near(player["to"].number())},
        {"pf", near(player["pf"].number())}};
}

Reply recentGames(Guest& guest, const Value& asked)
{
    const Value player = listed(asked["playerId"].integer());
    List<Value> games;
    for (int game = 0; game < lastGames && player["teamid"].integer() > 0; ++game)
        games.push(gameOf(guest.server, player, 1 + 2 * game));
    return {"KXLScorePlayerDataList", {{"playerId", asked["playerId"].integer()}, {"list", games}}};
}

const Answers answers = {
    {Service::PLAYERPRICECHANGE, priceHistory},
    {Service::KXLPLAYERFIVEDAYDATA, recentGames},
};

}
}
