#include "practice/Signing.h"

#include "practice/Squad.h"
#include "practice/World.h"

namespace practice::signing {

std::vector<int> draw(PracticeServer& server, int count, int least, int most, const Club& club, int place)
{
    const std::vector<league::Candidate>& all = league::cheapestFirst();
    const auto inRange = std::ranges::lower_bound(all, least, {}, &league::Candidate::price);
    std::set<int> own;
    if (club)
        for (const List<Value>& players : {club.players(), squad::room(club)})
            for (const Value& one : players)
                own.insert(one["playerId"].integer());
    std::vector<int> fitting;
    const auto consider = [&](int id) {
        if ((place == 0 || league::plays(league::player(id), place)) && (!club || (!own.contains(id) && !league::injured(id))))
            fitting.push_back(id);
    };
    for (auto one = inRange; one != all.end() && (one->price <= most || int(fitting.size()) < count); ++one)
        consider(one->id);
    for (auto one = inRange; one != all.begin() && int(fitting.size()) < count;)
        consider((--one)->id);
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
