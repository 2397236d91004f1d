#include "modules/equ/EquRules.h"
#include "practice/World.h"

// The workshop. The client itself writes down what was used up and what became of an article, so that is never pushed.
namespace practice {

namespace {

namespace rules = equ::rules;

Reply noSuchArticle()
{
    return refused("100702");
}

Reply notSuitable()
{
    return refused("100713");
}

Value kindOf(const Value& article)
{
    return league::article(article["equiId"].integer());
}

// What scripts wish of the next roll.
struct Dice {
    std::optional<bool> next;
};

bool succeeds(PracticeServer& server, int percent)
{
    return std::exchange(server.state<Dice>().next, std::nullopt).value_or(server.chance(percent));
}

Reply strengthen(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    Value article = club.article(asked["id"].integer());
    const int level = article["grade"].integer();
    std::vector<int> items;
    for (const char* const field : {"propId1", "propId2", "propId3", "luck", "bless"})
        if (asked.has(field))
            items.push_back(asked[field].integer());
    if (article.none())
        return noSuchArticle();
    if (level >= std::ssize(equiGrades))
        return refused("100714");
    if (items.empty() || std::ranges::any_of(items, [&](int item) { return club.owns(item) < std::ranges::count(items, item); }))
        return lacksItem();
    const rules::Attempt attempt
        = rules::strengthening(level, items, asked["luck"] == rules::luck, club.team()["equiLeager"].integer());
    if (!club.pay(funds, attempt.cost, "强化装备"))
        return tooLittle(funds);
    for (const int item : items)
        club.take(item, 1, "强化装备", Tell::no);
    club.did("strengthen");
    const bool success = succeeds(guest.server, attempt.rate);
    const bool falls = !success && level >= 3 && !(asked["bless"] == rules::blessing);
    article.set("grade", level + success - falls);
    if (success)
        club.did("strengthenTo" + std::to_string(level + 1));
    return success ? done() : refused(falls ? "100711" : "100710");
}

Reply mergeStones(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int stone = asked["id1"].integer();
    if (!rules::isStone(stone) || stone == rules::bestStone
        || !(asked["id2"] == stone && asked["id3"] == stone && asked["id4"] == stone))
        return notSuitable();
    if (club.owns(stone) < 4)
        return lacksItem();
    if (!club.pay(funds, rules::mergeCost, "合成强化石"))
        return tooLittle(funds);
    club.take(stone, 4, "合成强化石", Tell::no);
    club.give(stone + 1, 1, "合成强化石");
    club.did("mergeStones");
    return done();
}

Reply transferLevel(Guest& guest, const Value& asked)
{
    Value high = guest.club.article(asked["high"].integer()), low = guest.club.article(asked["low"].integer());
    if (high.none() || low.none() || high == low)
        return noSuchArticle();
    if (!guest.club.pay(funds, high["grade"].integer() * rules::transferCostALevel, "强化转移"))
        return tooLittle(funds);
    low.set("grade", high["grade"]);
    high.set("grade", 0);
    guest.club.did("transferLevel");
    return done();
}

Reply convert(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    Value article = club.article(asked["id"].integer());
    const Value from = kindOf(article), to = league::article(asked["newId"].integer());
    if (article.none())
        return noSuchArticle();
    if (!from["playerId"].truth() || !to["playerId"].truth() || !(from["type"] == to["type"]))
        return notSuitable();
    if (!club.pay(coupons, rules::conversionCoupons, "专属转换"))
        return tooLittle(coupons);
    club.note("equipment", from["id"].integer(), -1, 0, "专属转换");
    club.note("equipment", to["id"].integer(), 1, 0, "专属转换");
    article.set("equiId", to["id"]);
    article.set("playerId", 0);
    return done();
}

bool alike(const Value& one, const Value& other)
{
    return one["type"] == other["type"] && one["color"] == other["color"] && one["grade"] == other["grade"];
}

// The next of its type in the catalogue; after the best purple one, any orange one.
int betterThan(PracticeServer& server, const Value& kind)
{
    std::vector<int> better;
    for (const Value& row : league::articles())
        if (row["type"] == kind["type"] && row["id"].integer() > kind["id"].integer())
            better.push_back(row["id"].integer());
    const bool any = rules::risky(kind["color"].integer(), kind["grade"].integer());
    return better.at(any ? std::size_t(server.random(int(better.size()))) : 0);
}

// Out of four alike comes one that is better than each of them.
Reply synthesise(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    Value best = kindOf(club.article(asked["id1"].integer()));
    std::set<int> ids;
    for (const char* const field : {"id1", "id2", "id3", "id4"}) {
        const Value article = club.article(asked[field].integer());
        if (article.none() || !ids.insert(article["id"].integer()).second)
            return noSuchArticle();
        const Value kind = kindOf(article);
        if (!alike(kind, best) || kind["color"] == rules::white || kind["color"] == rules::orange)
            return notSuitable();
        if (kind["id"].integer() > best["id"].integer())
            best = kind;
    }
    if (!club.pay(funds, rules::synthesisCost, "装备合成"))
        return tooLittle(funds);
    for (const int id : ids)
        club.takeEquipment(id, "装备合成", Tell::no);
    const bool risky = rules::risky(best["color"].integer(), best["grade"].integer());
    const Value nothingMade = {{"id", 0}, {"equiId", 0}, {"grade", 0}, {"playerId", 0}};
    const bool success = !risky || succeeds(guest.server, rules::riskyRate);
    club.push(Service::EQUSYNSUC,
        {"EquiData", success ? club.giveEquipment(betterThan(guest.server, best), "装备合成", Tell::no) : nothingMade});
    club.did("synthesise");
    return done();
}

Reply dismantle(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const Value article = club.article(asked["equiId"].integer());
    const int quality = kindOf(article)["color"].integer();
    const rules::Yield yield = rules::dismantlingYield(quality, kindOf(article)["grade"].integer());
    if (article.none())
        return noSuchArticle();
    if (yield.stone == 0)
        return notSuitable();
    if (!club.pay(funds, rules::dismantlingCost(quality), "装备分解"))
        return tooLittle(funds);
    club.takeEquipment(article["id"].integer(), "装备分解", Tell::no);
    club.give(yield.stone, yield.count, "装备分解");
    club.did("dismantle");
    return {"DefaultData", {{"val", "0"}, {"gamedatetime", std::to_string(yield.stone) + ":" + std::to_string(yield.count)}}};
}

const Answers answers = {
    {Service::EQUPP, strengthen},
    {Service::EQUSTONE, mergeStones},
    {Service::EQUCHANGE, transferLevel},
    {Service::EQUORANGE, convert},
    {Service::EQUSYN, synthesise},
    {Service::EQUDIS, dismantle},
};

const Orders orders = {
    {"workshop", "success|failure: of the next strengthening or risky synthesis",
        [](Order& order) { order.server.state<Dice>().next = order.word(0) == "success"; }},
    {"give-strengthened", "KIND LEVEL [COUNT]: new articles of that level",
        [](Order& order) {
            for (int i = 0; i < order.number(2, 1); ++i)
                order.club.giveEquipment(order.number(0), "系统赠送", Tell::no).set("grade", order.number(1));
            order.club.tellEquipment();
        }},
};

}
}
