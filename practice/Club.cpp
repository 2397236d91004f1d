#include "practice/Club.h"

#include "platform/Loop.h"
#include "platform/Text.h"
#include "practice/League.h"

namespace practice {

namespace {

Value owned(int id, int kind)
{
    return {{"id", id}, {"equiId", kind}, {"grade", 0}, {"playerId", 0}};
}

int experienceFor(int level)
{
    return level <= 40 ? 25 * level * (level - 1) / 2 : static_cast<int>(std::floor(19500 * std::pow(1.5, level - 40) + 0.5));
}

int salaryCapOf(int level)
{
    return level <= 40 ? 4000 + 100 * (level - 1) : 7900 + 20 * (level - 40);
}

}

Club Club::found(int teamId, const std::string& name, const std::string& squad, int secretary)
{
    const List<Value> players;
    for (const std::string& pair : text::split(squad, ",")) {
        const auto parts = text::split(pair, ":");
        const Value id = text::toInt(parts.at(1));
        players.push({{"playerId", id}, {"buyPrice", league::player(id.integer())["price"]}, {"position", text::toInt(parts[0])},
            {"power", 100}, {"fromType", 0}, {"createTime", std::floor(Clock::date()) + players.count()}});
    }
    const Value team
        = {{"teamId", teamId}, {"teamName", name}, {"teamLogo", "0"}, {"grade", 1}, {"rankAll", 0}, {"sectyId", secretary},
            {"talentTeamId", 0}, {"benchCount", 0}, {"allWin", 0}, {"allLoss", 0}, {"helpStep", 0}, {"moneyFK", 500},
            {"moneyFP", 1000}, {"moneyRP", 0}, {"giftCount", 1}, {"leagerID", 0}, {"priceFk", 0}, {"priceGrade", salaryCapOf(1)},
            {"priceLeager", 0}, {"priceTalent", 0}, {"priceSNS", 0}, {"moneyJF", 200}, {"honorId", 0}, {"config", ""}};
    const List<Value> equipment = {owned(1, 101), owned(2, 602)};
    const List<Value> rings = {{{"id", 3}, {"ringId", 101}, {"ringGrade", 1}, {"ringPlayerId", 0}, {"ringExp", 0}}};
    const List<Value> items;
    for (const auto& [item, count] : {std::pair{104, 2}, {109, 2}, {116, 3}, {125, 3}, {131, 5}, {134, 5}, {139, 1}, {301, 8}})
        items.push({{"id", item}, {"num", count}});
    return Club({{"teamInfo",
                     {{"players", players}, {"equiList", equipment}, {"talentList", List<Value>()}, {"team", team},
                         {"honorIdGroup", ""}, {"teamGroupList", List<Value>()}, {"teamPwd", {{"flag", 0}, {"lockPlayers", ""}}},
                         {"playerRingList", {{"ringList", rings}}}}},
        {"items", items}, {"friends", List<Value>()}, {"lastId", 3}, {"bottle", 20}});
}

Value Club::player(int id) const
{
    return players().find([id](const Value& one) { return one["playerId"] == id; });
}

int Club::owns(int item) const
{
    return items().find([item](const Value& one) { return one["id"] == item; })["num"].integer();
}

int Club::freshId()
{
    all.set("lastId", all["lastId"].integer() + 1);
    return all["lastId"].integer();
}

void Club::add(const char* what, int change)
{
    Value record = team();
    record.set(what, std::max(0, record[what].integer() + change));
    for (int next = record["grade"].integer() + 1; next <= 50 && record["moneyRP"].integer() >= experienceFor(next); ++next) {
        record.set("grade", next);
        record.set("priceGrade", salaryCapOf(next));
        record.set("giftCount", record["giftCount"].integer() + 1);
    }
}

}
