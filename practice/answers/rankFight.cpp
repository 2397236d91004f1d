// The rank fight. memory["rankFight"]: the clubs in the order of their ranks, each with its scores, log and blessings, and the
// royal club. today("rankFight"): the challenges used.
#include "common/ConstantNames.h"
#include "modules/vireoRankfight/RankFightConst.h"
#include "platform/Text.h"
#include "practice/Honours.h"
#include "practice/HotNumbers.h"
#include "practice/Leagues.h"
#include "practice/Matches.h"
#include "practice/Ranks.h"
#include "practice/World.h"

namespace practice::rankFight {

namespace {

using Rules = RankFightConst;
constexpr int leastLevel = ranks::rankFightLevel;
constexpr double restMilliseconds = 10 * 60'000;
constexpr int couponsToClear = 5;
constexpr int scoreOfWin = 20, scoreOfLoss = 5, pointsAScore = 10;
constexpr double revengeMilliseconds = 5 * 60'000, betweenChallenges = 20 * 60 * 60'000;
constexpr std::size_t logLines = 20;
constexpr int noBlessing = -1;
enum Log { wonAndRose = 1, lost, won, held, fell, lostAtHome, moved, settled };

Value newEntry(int teamId, int rank, int strength)
{
    return {{"teamId", teamId}, {"before", rank}, {"today", 0}, {"total", strength * strength}, {"points", strength * 90},
        {"log", List<Value>()}, {"blessings", Value::emptyTable()}};
}

Value books(PracticeServer& server)
{
    if (!server.memory.has("rankFight")) {
        List<Value> ranks;
        for (const Value& row : clubs::neighbours()) {
            const int id = row["teamId"].integer();
            ranks.push(newEntry(id, int(ranks.size()) + 1, row["grade"].integer() + id * 7 % 9));
            const int today = id * 13 % 8 * 15;
            ranks.last().set("today", today);
            increase(ranks.last(), "total", today);
        }
        server.memory.set("rankFight", {{"ranks", ranks}, {"royal", ranks[0]["teamId"]}});
    }
    return server.memory["rankFight"];
}

List<Value> ranks(PracticeServer& server)
{
    return books(server)["ranks"].list();
}

// A club that is new to it takes the last place.
int rankOf(const Club& club)
{
    List<Value> all = ranks(club.server());
    const int place = ranks::inRankFight(club.server(), club.id());
    if (place > all.count())
        all.push(newEntry(club.id(), place, club.level() > leastLevel ? club.level() : 0));
    return place;
}

Value entryOf(const Club& club)
{
    const int rank = rankOf(club);
    return ranks(club.server())[rank - 1];
}

void log(const Value& entry, Log kind, const std::string& name, int count = 0)
{
    List<Value> lines = entry["log"].list();
    lines.insert(0, {{"logType", int(kind)}, {"tagName", name}, {"tagCount", count}});
    if (lines.size() > logLines)
        lines.removeAt(logLines);
}

int restOf(const Club& club)
{
    return int(std::ceil(club.server().left(entryOf(club)["restUntil"].number(), restMilliseconds) / 1000));
}

// The outlines of the five above the club; near the top, of those around it.
std::vector<Club> rivalsOf(const Club& club)
{
    const int own = rankOf(club);
    const List<Value> all = ranks(club.server());
    const std::vector<Club> known = clubs::outlines(club.server());
    std::vector<Club> rivals;
    for (int rank = std::max(1, own - Rules::rivals); rank <= int(all.size()) && std::ssize(rivals) < Rules::rivals; ++rank)
        if (rank != own)
            rivals.push_back(clubs::among(known, all[rank - 1]["teamId"].integer()));
    return rivals;
}

Reply mainData(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    const Value own = entryOf(club), today = club.today("rankFight");
    List<Value> rivals;
    for (const Club& rival : rivalsOf(club)) {
        const Value entry = entryOf(rival);
        rivals.push({{"teamId", rival.id()}, {"teamName", rival.name()}, {"teamGrade", rival.level()},
            {"teamLogo", rival.team()["teamLogo"]}, {"rank", rankOf(rival)}, {"beforeScoreRank", entry["before"]},
            {"sroce", entry["today"]}, {"accumulateScore", entry["total"]}});
    }
    const Club royal = clubs::among(clubs::outlines(guest.server), books(guest.server)["royal"].integer());
    return {"PKAreanaMainData",
        {{"myAreanaInfo",
             {{"rank", rankOf(club)}, {"accumulateScore", own["total"]}, {"score", own["points"]}, {"lockTime", restOf(club)},
                 {"fightCount", today["free"].integer()}, {"payFightCount", today["paid"].integer()},
                 {"curAmount", own["today"]}}},
            {"fightLogList", own["log"]}, {"fightTeamList", rivals}, {"superTeam", royal ? royal.name() : ""}}};
}

Reply ranking(Guest& guest, const Value& asked)
{
    PracticeServer& server = guest.server;
    if (guest.club.level() >= leastLevel)
        rankOf(guest.club);
    const int list = asked["tp"].integer();
    const char* const score = list == 3 ? "points" : "total";
    const List<Value> all = ranks(server);
    std::vector<Value> entries(all.begin(), all.end());
    if (list != 1)
        std::ranges::stable_sort(entries, std::greater(), [score](const Value& entry) { return entry[score].integer(); });

    const std::string wanted = asked["teamName"].none() ? "" : asked["teamName"].text();
    const int size = asked.has("pageSize") ? asked["pageSize"].integer() : 10;
    const int first = (std::max(1, asked["pageNo"].integer()) - 1) * size;
    const std::vector<Club> known = clubs::outlines(server);
    List<Value> rows;
    int found = 0, rank = 0;
    for (const Value& entry : entries) {
        ++rank;
        const Club club = clubs::among(known, entry["teamId"].integer());
        if (club.name().find(wanted) == std::string::npos)
            continue;
        const ClubLeague league = leagues::of(club);
        if (const int at = found++; at >= first && at < first + size)
            rows.push({{"rank", rank}, {"teamId", club.id()}, {"name", club.name()}, {"sroce", entry[score]},
                {"leagueName", league ? league.name() : ""}});
    }
    return {"PKAreanaRank", {{"rankList", rows}, {"countSize", found}}};
}

// --- A challenge ---

// The best one of the four slots from there on.
int bestBlessing(const Club& club, int firstSlot)
{
    for (int slot = firstSlot + Rules::slotsAKind - 1; slot >= firstSlot; --slot)
        if (entryOf(club)["blessings"][std::to_string(slot)].integer() > 0)
            return slot;
    return noBlessing;
}

double strengthWith(int slot)
{
    return slot == noBlessing ? 1 : 1 + Rules::blessings[slot % Rules::slotsAKind].bonus / 100.0;
}

void score(const Club& club, int amount)
{
    const Value entry = entryOf(club);
    increase(entry, "today", amount);
    increase(entry, "total", amount);
    increase(entry, "points", amount * pointsAScore);
}

void expectChallenge(const Club& club, int by, double in)
{
    entryOf(club).set("challenger", {{"by", by}, {"at", club.server().now() + in}});
}

void judge(const Club& challenger, const Club& holder, bool beaten)
{
    const int from = rankOf(challenger), to = rankOf(holder);
    const bool rises = beaten && to < from;
    if (List<Value> all = ranks(challenger.server()); rises)
        std::swap(all[from - 1], all[to - 1]);
    log(entryOf(challenger), rises ? wonAndRose : beaten ? won : lost, holder.name(), to);
    log(entryOf(holder), rises ? fell : beaten ? lostAtHome : held, challenger.name(), from);
    score(challenger, beaten ? scoreOfWin : scoreOfLoss);
    challenger.did("rankFight");
    if (rises && holder.neighbour())
        expectChallenge(challenger, holder.id(), revengeMilliseconds);
}

void useUp(const Club& club, int slot)
{
    if (slot != noBlessing)
        increase(entryOf(club)["blessings"], std::to_string(slot), -1);
}

// The neighbour who lost his rank to the club has come for it meanwhile. Nobody watched, so the levels and the dice decide.
void meetChallenger(const Club& club)
{
    const Value challenger = entryOf(club)["challenger"];
    if (challenger.none() || club.server().left(challenger["at"].number(), betweenChallenges) > 0)
        return;
    entryOf(club).table()->remove("challenger");
    const Club neighbour = clubs::of(club.server(), challenger["by"].integer());
    const int defence = bestBlessing(club, Rules::slotsAKind);
    useUp(club, defence);
    judge(neighbour, club, club.server().chance(35 + 3 * (neighbour.level() - club.level() * strengthWith(defence))));
}

// Whoever stands first is challenged about once a day, by the best of the neighbours.
void defendTheTop(const Club& club)
{
    meetChallenger(club);
    if (club.neighbour() || rankOf(club) != 1 || !entryOf(club)["challenger"].none())
        return;
    const std::vector<Club> known = clubs::outlines(club.server());
    for (const Value& entry : ranks(club.server()))
        if (const Club rival = clubs::among(known, entry["teamId"].integer()); rival.neighbour())
            return expectChallenge(club, rival.id(), betweenChallenges);
}

bool fight(const Club& challenger, const Club& holder)
{
    const int attack = bestBlessing(challenger, 0), defence = bestBlessing(holder, Rules::slotsAKind);
    if (!matches::start(challenger.server(),
            {.home = challenger,
                .away = holder,
                .kind = ConstantNames::RankFight_Pk,
                .pace = 600,
                .items = false,
                .homeStrength = strengthWith(attack),
                .awayStrength = strengthWith(defence),
                .homeExtras = {{"areanaBuff", attack}},
                .awayExtras = {{"areanaBuff", defence}},
                .ended = [=](Match& match) { judge(challenger, holder, match.winner().id == challenger.id()); }}))
        return false;
    useUp(challenger, attack);
    useUp(holder, defence);
    return true;
}

Reply challenge(Guest& guest, const Value& asked)
{
    const Club club = guest.club;
    if (const int kind = matches::kindOf(guest.server, club.id()))
        return kind == ConstantNames::RankFight_Pk ? refused("103300") : matches::busy();
    if (club.level() < leastLevel)
        return refused("103309");
    const std::vector<Club> rivals = rivalsOf(club);
    const auto rival = std::ranges::find(rivals, asked["rivalTeamId"].integer(), &Club::id);
    if (rival == rivals.end())
        return refused("103303");
    if (restOf(club) > 0)
        return refused("103301");
    const Value today = club.today("rankFight");
    const bool free = today["free"].integer() < Rules::freeChallenges;
    if (!free && today["paid"].integer() >= Rules::paidChallenges)
        return refused("103302");
    const int cost = free ? 0 : Rules::costAfter(today["paid"].integer());
    if (club.team()[coupons].integer() < cost)
        return tooLittle(coupons);
    if (!fight(club, clubs::of(guest.server, rival->id())))
        return refused("103304");
    if (!free)
        club.pay(coupons, cost, "排位赛挑战");
    increase(today, free ? "free" : "paid");
    entryOf(club).set("restUntil", guest.server.now() + restMilliseconds);
    return done();
}

Reply clearRest(Guest& guest, const Value&)
{
    if (guest.club.today("rankFight")["paid"].integer() >= Rules::paidChallenges)
        return refused("103302"); // the rest ends long before the next challenge
    if (restOf(guest.club) > 0 && !guest.club.pay(coupons, couponsToClear, "排位赛冷却"))
        return tooLittle(coupons);
    entryOf(guest.club).set("restUntil", 0);
    return done();
}

Reply convert(Guest& guest, const Value&)
{
    const Value entry = entryOf(guest.club);
    if (entry["points"].integer() < Rules::convertedPoints)
        return refused("103305");
    increase(entry, "points", -Rules::convertedPoints);
    guest.club.give(ConstantNames::Prop_SpyOnTactics, 2, "排位赛兑换");
    return done();
}

// --- Blessings ---

Reply blessings(Guest& guest, const Value&)
{
    std::vector<std::string> counts;
    for (int slot = 0; slot < Rules::royalSlot; ++slot)
        counts.push_back(std::to_string(entryOf(guest.club)["blessings"][std::to_string(slot)].integer()));
    return says(text::join(counts, ","));
}

Reply adore(const Club& club)
{
    Value today = club.today("rankFight");
    if (!books(club.server())["royal"].truth())
        return refused("103306");
    if (today["adored"].truth())
        return refused("103307");
    today.set("adored", true);
    increase(entryOf(club)["blessings"], "0");
    return done();
}

Reply addBlessing(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int slot = asked["tp"].integer(), amount = asked["amount"].integer(), row = slot % Rules::slotsAKind;
    if (slot == Rules::royalSlot)
        return adore(club);
    if (slot < 0 || slot > Rules::royalSlot || amount < 1 || amount > Rules::mostAtOnce)
        return refused("100001");
    if (row >= Rules::blessingsFor(rankOf(club)))
        return refused("103308");
    if (!club.pay(coupons, amount * Rules::blessings[row].price, "排位赛祝福"))
        return tooLittle(coupons);
    increase(entryOf(club)["blessings"], std::to_string(slot), amount);
    return done();
}

// The first of the day is the royal club of the next, and every rank brings its points.
const OnNewDay settlement([](PracticeServer& server) {
    if (!server.memory.has("rankFight"))
        return;
    int rank = 0;
    for (Value entry : ranks(server)) {
        const int prize = std::max(50, 1000 - 25 * rank++);
        increase(entry, "points", prize);
        entry.set("before", rank);
        entry.set("today", 0);
        log(entry, settled, std::to_string(rank), prize);
    }
    books(server).set("royal", ranks(server)[0]["teamId"]);
    honours::crown(server, books(server)["royal"].integer());
    if (const Club first = clubs::among(clubs::all(server), books(server)["royal"].integer()))
        defendTheTop(first);
});

const OnHotNumbers used([](const Club& club, List<Value>& numbers) {
    numbers.push({{"id", 8}, {"max", Rules::freeChallenges}, {"curr", club.today("rankFight")["free"].integer()}});
});

const Orders orders = {
    {"rank-place", "RANK: the club moves there in the rank fight",
        [](Order& order) {
            const int from = rankOf(order.club);
            List<Value> all = ranks(order.server);
            const int to = std::clamp(order.number(0), 1, int(all.size()));
            all.insert(to - 1, all.removeAt(from - 1));
            log(all[to - 1], moved, "", to);
        }},
    {"rank-used", "FREE [PAID]: so many challenges of the rank fight are used today",
        [](Order& order) {
            order.club.today("rankFight").set("free", order.number(0));
            order.club.today("rankFight").set("paid", order.number(1, 0));
        }},
    {"rank-points", "POINTS: the club has so many to convert",
        [](Order& order) { entryOf(order.club).set("points", order.number(0)); }},
    {"rank-royal", "[CLUB]: it is the royal club, or none is",
        [](Order& order) { books(order.server).set("royal", order.number(0, 0)); }},
    {"rank-attack", "CLUB: it challenges this one in the rank fight",
        [](Order& order) {
            if (!fight(order.other(), order.club))
                throw std::runtime_error("one of them cannot play now");
        }},
};

const Answers answers = {
    {Service::RFIGHT_MAINDATA,
        [](Guest& guest, const Value& asked) {
            defendTheTop(guest.club);
            return mainData(guest, asked);
        }},
    {Service::RFIGHT_RANK, ranking},
    {Service::RFIGHT_CHALLENGE, challenge},
    {Service::RFIGHT_CLEARTIME, clearRest},
    {Service::RFIGHT_CONVERT, convert},
    {Service::RFIGHT_BLESS, blessings},
    {Service::RFIGHT_ADDBLESS, addBlessing},
};
}
}

int practice::ranks::inRankFight(PracticeServer& server, int clubId)
{
    const List<Value> all = rankFight::ranks(server);
    int at = 0;
    while (at < all.count() && all[at]["teamId"].integer() != clubId)
        ++at;
    return at + 1;
}
