#include "practice/Signing.h"

#include "practice/Squad.h"
#include "practice/World.h"

namespace practice::signing {

std::vector<int> draw(PracticeServer& server, int count, int least, int most, const Club& club, int place)
{
    std::vector<Value> cheapestFirst;
    for (std::size_t i = league::players().size(); i-- > 0;) {
        const Value row = league::players()[i];
        const int id = row["playerid"].integer();
        if (row["grade"].text() != "X" && league::plays(row, place) && row["price"].integer() >= least
            && (!club || (club.player(id).none() && !league::injured(id))))
            cheapestFirst.push_back(row);
    }
    std::ranges::stable_sort(cheapestFirst, {}, [](const Value& row) { return row["price"].integer(); });
    std::vector<int> fitting;
    for (const Value& row : cheapestFirst)
        if (row["price"].integer() <= most || int(fitting.size()) < count)
            fitting.push_back(row["playerid"].integer());
    std::vector<int> drawn;
    while (int(drawn.size()) < count && !fitting.empty()) {
        std::swap(fitting[server.random(int(fitting.size()))], fitting.back());
        drawn.push_back(fitting.back());
        fitting.pop_back();
    }
    return drawn;
}

std::string joined(const std::vector<int>& ids)
{
    std::string all;
    for (const int id : ids)
        all += std::to_string(id) + ",";
    return all;
}

std::optional<Reply> sign(const Club& club, int playerId, int fee, int salary, const std::string& why)
{
    const bool rests = !squad::room(club).find([&](const Value& one) { return one["playerId"] == playerId; }).none();
    if (rests || !club.player(playerId).none())
        return refused("102102");
    if (!club.hasSeat())
        return refused("100017");
    if (club.team()[funds].integer() < fee)
        return refused("100015");
    club.sign(playerId, salary, why);
    if (fee > 0)
        club.pay(funds, fee, why);
    return {};
}

std::optional<Reply> stalePrice(const Value& asked)
{
    if (league::player(asked["playerId"].integer())["price"] == asked["todayPrice"])
        return {};
    return refused("101701");
}

}
