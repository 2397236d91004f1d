// The extreme challenge. kept("extreme") is the week's MyPKChallengeData. Only collecting uses the week up: after a defeat in
// the first match, or giving up, the club starts anew. A payment plays the lost match again at once.
#include "common/ConstantNames.h"
#include "modules/extremePK/ExtremeConst.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/World.h"

namespace practice::extreme {

namespace {

using Rules = ExtremeConst;

struct Step {
    const char* team;
    int logo;
    double strength;
    int equipment, item, experience, points;
};
constexpr Step steps[Rules::steps] {{"山脚守卫", 123, 0.95, 404, 301, 50, 100}, {"云间飞人", 109, 1.05, 505, 302, 100, 200},
    {"雪线铁壁", 121, 1.15, 606, 303, 200, 400}, {"峰顶之王", 119, 1.25, 207, 304, 400, 800}};
constexpr int firstGuard = 5101, couponsForBoost = 20, staminaOfBoost = 30;
constexpr int daysFromMonday = 3; // the days are counted from a Thursday

Reply notNow()
{
    return refused("119203");
}

Reply noAward(int code)
{
    return {"PKChallengeAwardData", {{"code", code}}};
}

void startAnew(Value state)
{
    for (const char* const field : {"isWin", "isGet", "pkCount", "addPowerCount", "payCount"})
        state.set(field, 0);
    state.set("step", 1);
}

bool offers(const Value& state, Rules::Action action)
{
    const Rules::State now {
        state["step"].integer(), state["isWin"].integer(), state["isPking"].integer(), state["isGet"].integer()};
    return std::ranges::count(Rules::buttonsOf(now), action, &Rules::Button::action) > 0;
}

// The next week waits for a match that is being played, and for a reward that was not collected.
Value stateOf(const Club& club)
{
    Value state = club.kept("extreme"), dates = club.kept("extremeWeek");
    const int week = (club.server().day() + daysFromMonday) / 7;
    const bool playing = matches::kindOf(club.server(), club.id()) == ConstantNames::Limit_Pk;
    state.set("isPking", int(playing));
    if (dates["week"].integer() != week && !playing && !offers(state, Rules::collect)) {
        dates.set("week", week);
        startAnew(state);
    }
    return state;
}

// The server allows what the screen offers.
bool allows(const Club& club, Rules::Action action)
{
    return offers(stateOf(club), action);
}

void ended(const Club& club, int step, bool won)
{
    Value state = club.kept("extreme");
    state.set("isWin", int(won));
    if (won)
        club.did("extremeWin");
    const int result = !won ? Rules::lost : step == Rules::steps ? Rules::wonAll : Rules::won;
    club.push(Service::EXTREMEPKOVER, {"PKChallengeEndPKData", {{"pkResult", result}, {"step", step}}});
}

bool play(const Club& club, int step)
{
    const Step& guard = steps[step - 1];
    const Fixture fixture {.home = club,
        .away = matches::computerTeam(club.server(), firstGuard + step, guard.team, std::to_string(guard.logo), club.level()),
        .kind = ConstantNames::Limit_Pk,
        .pace = 1500,
        .awayStrength = guard.strength,
        .rewards = [](Match&, const Club&) { return Value::emptyTable(); },
        .ended = [club, step](Match& match) { ended(club, step, match.winner().id == club.id()); }};
    if (!matches::start(club.server(), fixture))
        return false;
    club.kept("extreme").set("step", step);
    club.kept("extreme").set("isWin", 0);
    return true;
}

Reply enter(Guest& guest, const Value&)
{
    return {"MyPKChallengeData", stateOf(guest.club)};
}

Reply start(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    const Value state = stateOf(club);
    if (club.level() < Rules::level)
        return refused("119201");
    if (!allows(club, Rules::start))
        return state["isGet"] == 1 ? refused("119202") : notNow();
    const int step = state["step"].integer() + state["isWin"].integer();
    if (const std::optional<Reply> unfit = squad::unfitFor(club, Rules::stamina); unfit && step == 1)
        return *unfit;
    return play(club, step) ? done() : matches::busy();
}

Reply pay(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    Value state = stateOf(club);
    const int price = Rules::priceAfter(state["payCount"].integer());
    if (!allows(club, Rules::pay))
        return notNow();
    if (club.team()[coupons].integer() < price)
        return tooLittle(coupons);
    if (!play(club, state["step"].integer()))
        return matches::busy();
    club.pay(coupons, price, "极限挑战再战");
    increase(state, "payCount");
    return done();
}

Reply boost(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    Value state = stateOf(club);
    const int taken = state["addPowerCount"].integer();
    if (!allows(club, Rules::boost) || taken >= Rules::boosts)
        return notNow();
    if (std::ranges::all_of(club.players(), [](const Value& one) { return one["power"].integer() >= 100; }))
        return refused("100705");
    if (taken > 0 && !club.pay(coupons, taken * couponsForBoost, "极限挑战补充体力"))
        return tooLittle(coupons);
    for (Value player : club.players())
        player.set("power", std::min(100, player["power"].integer() + staminaOfBoost));
    club.tellPlayers();
    state.set("addPowerCount", taken + 1);
    return done();
}

Reply giveUp(Guest& guest, const Value&)
{
    if (!allows(guest.club, Rules::giveUp))
        return notNow();
    startAnew(stateOf(guest.club));
    return done();
}

Reply collect(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    Value state = stateOf(club);
    if (!allows(club, Rules::collect))
        return noAward(state["isGet"] == 1 ? 119202 : 119203);
    const Step& reached = steps[state["step"].integer() + state["isWin"].integer() - 2];
    const std::string why = "极限挑战";
    club.giveEquipment(reached.equipment, why);
    club.give(reached.item, 1, why);
    club.earn(points, reached.points, why);
    club.earn(experience, reached.experience, why);
    state.set("isGet", 1);
    state.set("pkCount", 1);
    return {"PKChallengeAwardData",
        {{"code", 1}, {"sw", reached.experience}, {"jf", reached.points}, {"propQHS", reached.item},
            {"propZP", reached.equipment}}};
}

void place(Order& order)
{
    Value state = stateOf(order.club);
    startAnew(state);
    state.set("step", std::clamp(order.number(0), 1, Rules::steps));
    state.set("isWin", int(order.number(1, 0) != 0));
}

const Orders orders = {{"extreme", "STEP [WON]: the week's extreme challenge stands there, not collected yet", place}};

const Refusals refusals = {{Service::EXTREMEPKCOMPLETE, noAward}};

const Answers answers = {
    {Service::EXTREMEPKENTRY, enter},
    {Service::EXTREMEPKSTART, start},
    {Service::EXTREMEPKGIVEUP, giveUp},
    {Service::EXTREMEPKADDPOWER, boost},
    {Service::EXTREMEPKCOMPLETE, collect},
    {Service::EXTREMEPKPAY, pay},
};

}
}
