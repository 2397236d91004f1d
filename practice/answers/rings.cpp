// Aura rings. kept("rings"): the manager who leads the next exploration, from 0; today("rings"): how many there were.
#include "common/stores/RookieConst.h"
#include "modules/aureole/RingRules.h"
#include "platform/Text.h"
#include "practice/World.h"

namespace practice::auras {
namespace {

using namespace aureole::rules;

constexpr int opensAt = RookieConst::ringBtn, mostInBag = 300;
constexpr const char *noSuchRing = "103360", *wornAlready = "103361", *noRoomOnHim = "103362", *sameEffect = "103363",
                     *nothingToMerge = "103364", *baseIsFull = "103365", *exploredEnough = "103366", *bagIsFull = "103367",
                     *tooPrecious = "103368";

// For each manager, in percent: the colour that he finds, and that the next one takes over. Else the first does.
struct Manager {
    std::array<int, 5> colours;
    int handsOn;
};
constexpr Manager managers[] {{{70, 27, 3, 0, 0}, 50}, {{35, 50, 14, 1, 0}, 45}, {{5, 45, 42, 8, 0}, 40},
    {{0, 10, 55, 30, 5}, 35}, {{0, 0, 25, 50, 25}, 0}};
constexpr int worthOfColour[] {5, 10, 20, 40, 80}; // in experience

Value kindOf(const Value& ring)
{
    return league::ring(ring["ringId"].integer());
}

Value ringOf(const Club& club, int id)
{
    return club.rings().find([id](const Value& ring) { return ring["id"] == id; });
}

Value give(const Club& club, int kind, int grade = 1)
{
    Value kept = club.kept("rings");
    kept.set("lastId", std::max(kept["lastId"].integer(), club.rings().empty() ? 0 : club.rings().last()["id"].integer()) + 1);
    club.rings().push(
        {{"id", kept["lastId"]}, {"ringId", kind}, {"ringGrade", grade}, {"ringPlayerId", 0}, {"ringExp", expOfGrade(grade)}});
    return club.rings().last();
}

Reply list(Guest& guest, const Value&)
{
    return {"PlayerRingList", {{"ringList", guest.club.rings()}}};
}

// --- Wearing and merging --------------------------------------------------------------------------------------------

Reply wear(const Club& club, Value ring, int playerId)
{
    if (ring["ringPlayerId"].integer() != 0)
        return refused(wornAlready);
    List<Value> worn;
    for (const Value& other : club.rings())
        if (other["ringPlayerId"] == playerId)
            worn.push(kindOf(other)["ringType"]);
    if (worn.count() >= mostWorn)
        return refused(noRoomOnHim);
    if (worn.contains(kindOf(ring)["ringType"]))
        return refused(sameEffect);
    ring.set("ringPlayerId", playerId);
    club.did("wearRing");
    return done();
}

Reply operate(Guest& guest, const Value& asked)
{
    Value ring = ringOf(guest.club, asked["id"].integer());
    const int playerId = asked["playerId"].integer();
    if (ring.none() || guest.club.player(playerId).none())
        return refused(noSuchRing);
    if (asked["tp"].integer() == 0)
        return wear(guest.club, ring, playerId);
    if (ring["ringPlayerId"] != playerId)
        return refused(noSuchRing);
    ring.set("ringPlayerId", 0);
    return done();
}

Reply merge(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    Value base = ringOf(club, asked["baseId"].integer());
    List<Value> consumed;
    for (const std::string& id : text::split(asked["ids"].text(), ",")) {
        if (id.empty())
            continue;
        const Value ring = ringOf(club, text::toInt(id));
        if (ring.none() || ring == base || consumed.contains(ring))
            return refused(noSuchRing);
        if (ring["ringPlayerId"].integer() != 0)
            return refused(wornAlready);
        if (kindOf(ring)["ringColor"] == gold && ring["ringGrade"] == topGrade)
            return refused(tooPrecious);
        consumed.push(ring);
    }
    if (base.none())
        return refused(noSuchRing);
    if (consumed.empty())
        return refused(nothingToMerge);
    if (base["ringGrade"].integer() >= topGrade)
        return refused(baseIsFull);

    int gathered = base["ringExp"].integer(), grade = base["ringGrade"].integer();
    for (const Value& ring : consumed) {
        gathered += ring["ringExp"].integer() + worthOfColour[kindOf(ring)["ringColor"].integer()];
        club.rings().remove(ring);
    }
    while (grade < topGrade && gathered >= expOfGrade(grade + 1))
        ++grade;
    base.set("ringExp", std::min(gathered, expOfGrade(topGrade)));
    base.set("ringGrade", grade);
    club.did("mergeRings");
    return done();
}

// --- Exploring ------------------------------------------------------------------------------------------------------

Reply status(Guest& guest, const Value&)
{
    return {"DefaultData",
        {{"val", std::to_string(guest.club.kept("rings")["manager"].integer())},
            {"flag", guest.club.today("rings")["explored"].integer()}}};
}

int exploreOnce(const Club& club)
{
    PracticeServer& server = club.server();
    Value kept = club.kept("rings");
    const int leader = kept["manager"].integer();
    int colour = 0;
    for (int roll = server.random(100); (roll -= managers[leader].colours[std::size_t(colour)]) >= 0;)
        ++colour;
    List<Value> possible;
    for (const Value& kind : league::rings())
        if (kind["ringColor"] == colour)
            possible.push(kind["ringId"]);
    kept.set("manager", server.chance(managers[leader].handsOn) ? leader + 1 : 0);
    return give(club, possible[std::size_t(server.random(possible.count()))].integer())["ringId"].integer();
}

Reply explore(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int count = asked["count"].integer(), before = club.today("rings")["explored"].integer();
    if (count < 1 || count > mostAtOnce || before + count > explorationsADay)
        return refused(exploredEnough);
    if (club.rings().count() + count > mostInBag)
        return refused(bagIsFull);
    if (count > 1 && club.owns(explorationCard) < 1)
        return lacksItem();
    if (const int cost = costOfBatch(before, count); cost > 0 && !club.pay(funds, cost, "探索光环"))
        return tooLittle(funds);
    if (count > 1)
        club.take(explorationCard, 1, "探索光环");
    int found = 0;
    for (int i = 0; i < count; ++i)
        found = exploreOnce(club);
    club.today("rings").set("explored", before + count);
    club.did("exploreRing", count);
    return {"DefaultData", {{"val", "0"}, {"gamedatetime", std::to_string(found)}}};
}

// A manager finds his rings in the bag; a neighbour's first player wears one.
const OnReady firstRings([](const Club& club) {
    if (club.level() < opensAt)
        return;
    if (club.neighbour())
        return give(club, 101).set("ringPlayerId", club.players().first()["playerId"]);
    for (const auto& [kind, grade] : {std::pair {401, 2}, {303, 3}, {302, 1}, {204, 1}, {205, 1}, {101, 1}, {103, 1}, {106, 1}})
        give(club, kind, grade);
});

void giveByOrder(Order& order)
{
    if (league::ring(order.number(0)).none())
        throw std::invalid_argument("there is no such kind of ring");
    Value ring = give(order.club, order.number(0), order.number(1, 1));
    if (order.words.size() > 2)
        ring.set("ringPlayerId", order.number(2));
    order.said = ring["id"].text();
}

const Orders orders = {
    {"ring", "KIND [GRADE [PLAYER]]: the club gets this ring; says its id", giveByOrder},
    {"explored", "COUNT [MANAGER]: so many explorations were made today, and this manager, 1 to 5, leads the next",
        [](Order& order) {
            order.club.today("rings").set("explored", order.number(0));
            order.club.kept("rings").set("manager", std::clamp(order.number(1, 1), 1, managerCount) - 1);
        }},
};

const Answers answers = {
    {Service::RINGLIST, list},
    {Service::RINGOPERATE, operate},
    {Service::RINGMERGEMANY, merge},
    {Service::RINGSEARCH, explore},
    {Service::RINGSEARCHEND, status},
};

}
}
