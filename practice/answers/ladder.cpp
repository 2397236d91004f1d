// The ladder. kept("ladder"): the growth points; today("ladder"): the games played. Its score is the club's points.
#include "common/ConstantNames.h"
#include "modules/ladderGame/LadderConst.h"
#include "practice/HotNumbers.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/World.h"

namespace practice::ladderGame {

namespace {

using Rules = LadderConst;
constexpr int growthOfWin = 80, growthOfLoss = -20;
constexpr int levelsATier = 3; // so much stronger are its opponents

int growthOf(const Club& club)
{
    return club.kept("ladder")["growth"].integer();
}

int gamesToday(const Club& club)
{
    return club.today("ladder")["games"].integer();
}

Reply state(const Club& club)
{
    const int free = std::min(gamesToday(club), Rules::freeGames);
    return {"DefaultData",
        {{"val", std::to_string(growthOf(club))}, {"flag", club.team()[points].integer()},
            {"gamedatetime", std::to_string(free) + ":" + std::to_string(gamesToday(club) - free)}}};
}

// One of the three idle neighbours who are nearest to what the tier asks of the club.
Club opponentOf(const Club& club)
{
    PracticeServer& server = club.server();
    const int level = club.level() + levelsATier * (Rules::tierOf(growthOf(club)) - 2);
    std::vector<Value> idle;
    for (const Value& row : clubs::neighbours())
        if (!matches::of(server, row["teamId"].integer()))
            idle.push_back(row);
    std::ranges::stable_sort(idle, {}, [level](const Value& row) { return std::abs(row["grade"].integer() - level); });
    return idle.empty() ? Club() : clubs::of(server, idle[server.random(std::min(3, int(idle.size())))]["teamId"].integer());
}

Value rewards(Match& match, const Club& club)
{
    const bool won = match.winner().id == club.id();
    Value usual = matches::usualRewards(match, club);
    usual.set(points, (won ? Rules::winPointArr : Rules::lossPointArr)[Rules::tierOf(growthOf(club)) - 1]);
    return usual;
}

void grow(Match& match)
{
    const Club& club = match.fixture.home;
    const bool won = match.winner().id == club.id();
    club.kept("ladder").set("growth", std::max(0, growthOf(club) + (won ? growthOfWin : growthOfLoss)));
    club.did("ladderMatch");
    if (won)
        club.did("ladderWin");
}

Reply join(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    const bool free = gamesToday(club) < Rules::freeGames;
    if (club.level() < Rules::leastLevel)
        return refused("103320");
    if (gamesToday(club) >= Rules::freeGames + Rules::paidGames)
        return refused("103321");
    if (const std::optional<Reply> refusal = squad::unfitFor(club))
        return *refusal;
    if (!free && club.team()[coupons].integer() < Rules::price)
        return tooLittle(coupons);
    if (!matches::start(guest.server,
            {.home = club, .away = opponentOf(club), .kind = ConstantNames::Ladder_Pk, .rewards = rewards, .ended = grow}))
        return matches::busy();
    if (!free)
        club.pay(coupons, Rules::price, "天梯赛");
    club.today("ladder").set("games", gamesToday(club) + 1);
    return done();
}

// The club begins the tier below anew.
Reply giveUp(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    const int tier = Rules::tierOf(growthOf(club));
    if (tier >= Rules::firstToGiveUp && matches::kindOf(guest.server, club.id()) != ConstantNames::Ladder_Pk)
        club.kept("ladder").set("growth", Rules::gradeNum[tier - 2]);
    return state(club);
}

// A ready club of level 25 is one win short of the second tier.
const OnReady climbed([](const Club& club) { club.kept("ladder").set("growth", std::max(0, club.level() - 19) * 110); });

const OnHotNumbers used([](const Club& club, List<Value>& numbers) {
    numbers.push({{"id", 4}, {"max", Rules::freeGames}, {"curr", std::min(gamesToday(club), Rules::freeGames)}});
});

const Orders orders = {
    {"ladder-growth", "POINTS: the club has so many on the ladder",
        [](Order& order) { order.club.kept("ladder").set("growth", order.number(0)); }},
    {"ladder-games", "GAMES: it has played so many there today",
        [](Order& order) { order.club.today("ladder").set("games", order.number(0)); }},
};

const Answers answers = {
    {Service::LADDERENTRY, [](Guest& guest, const Value&) { return state(guest.club); }},
    {Service::LADDERJOINGAME, join},
    {Service::LADDERGIVEUPLEVEL, giveUp},
};

}
}
