#include "practice/Squad.h"

#include "practice/League.h"

namespace practice::squad {

List<Value> room(const Club& club)
{
    if (!club.all.has("room"))
        club.all.table()->set("room", List<Value>());
    return club.all["room"].list();
}

bool has(const Club& club, int playerId)
{
    return !club.player(playerId).none()
        || !room(club).find([&](const Value& one) { return one["playerId"] == playerId; }).none();
}

bool locked(const Club& club, int playerId)
{
    const std::string all = "," + club.all["teamInfo"]["teamPwd"]["lockPlayers"].text();
    return all.find("," + std::to_string(playerId) + ",") != std::string::npos;
}

bool canSpare(const Club& club, const Value& player)
{
    return std::ranges::count_if(club.players(), [&](const Value& one) {
        return !(one == player) && one["fromType"] != timeLimited;
    }) >= 5;
}

static void promote(const Club& club, int slot)
{
    constexpr const char* codes[] {"", "PG", "SF", "C", "SG", "PF"};
    const auto plays = [&](const Value& one) {
        return league::player(one["playerId"].integer())["position"].text().find(codes[slot]) != std::string::npos;
    };
    Value heir;
    for (const Value& one : club.players())
        if (slot > 0 && one["position"] == 0 && (heir.none() || (plays(one) && !plays(heir))))
            heir = one;
    if (!heir.none())
        heir.set("position", slot);
}

Value letGo(const Club& club, int playerId, const std::string& why)
{
    promote(club, club.player(playerId)["position"].integer());
    return club.release(playerId, why);
}

void fillCourt(const Club& club)
{
    for (int slot = 1; slot <= 5; ++slot)
        if (std::ranges::none_of(club.players(), [slot](const Value& one) { return one["position"] == slot; }))
            promote(club, slot);
    club.tellPlayers();
}

std::optional<Reply> unfitFor(const Club& club, int leastStamina)
{
    if (club.salaries() > club.salaryCap())
        return refused("110104");
    if (std::ranges::any_of(club.players(), [=](const Value& one) { return one["power"].integer() < leastStamina; }))
        return refused("110105");
    if (club.players().count() < 7)
        return refused("110106");
    return {};
}

Reply noSuchPlayer()
{
    return refused("106001");
}

Reply isLocked()
{
    return refused("106002");
}

Reply tooFew()
{
    return refused("106003");
}

Reply inMatch()
{
    return refused("106004");
}

}
