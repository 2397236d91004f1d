// The training camp. kept("camp"): the boss, the duel, bought attempts and cool-downs; today("camp"): what was used
// and bought.
#include "common/stores/RookieConst.h"
#include "modules/trainingCamp/CampConst.h"
#include "platform/Text.h"
#include "practice/Cards.h"
#include "practice/Debts.h"
#include "practice/Leagues.h"
#include "practice/Ratings.h"
#include "practice/Talents.h"
#include "practice/World.h"

namespace practice {

namespace {

constexpr int freeAttempts = 5;
constexpr double restMilliseconds = 30 * 60'000, duelMilliseconds = CampConst::duelSeconds * 1000;
constexpr int couponsForBoss = 10, minutesForCoupon = 5;
// A client that watched the duel asks again so long after its end, and has shown the result by then.
constexpr double watchedFrom = 1000, watchedUntil = 4000;

Reply noDuel(int code)
{
    return {"TeamSpetrainPKBossData", {{"errorCode", code}}};
}

Reply duelRefused(const Reply& refusal)
{
    return noDuel(refusal.fields["val"].integer());
}

// One near the club's best, measured with the equipment that is usual at its level, and never the same twice.
void drawBoss(const Club& club)
{
    int best = 0;
    for (const Value& player : club.players())
        if (const Value row = league::player(player["playerId"].integer()); row["grade"].text() != "X")
            best = std::max(best, ratings::yardstick(club, row["playerid"].integer()));
    Value camp = club.kept("camp");
    std::vector<Value> rows;
    for (const Value& row : league::players())
        if (row["teamid"].integer() > 0 && row["grade"].text() != "X" && row["playerid"] != camp["boss"])
            rows.push_back(row);
    std::ranges::stable_sort(rows, {}, [best](const Value& row) { return std::abs(row["cap"].integer() - best - 20); });
    constexpr int candidates = 40;
    camp.set("boss", rows[club.server().random(candidates)]["playerid"]);
}

Value bossOf(const Club& club)
{
    if (club.kept("camp")["boss"].none())
        drawBoss(club);
    const Value boss = league::player(club.kept("camp")["boss"].integer());
    return {{"bossPlayerId", boss["playerid"]}, {"attCap", boss["attrCap"]}, {"guaCap", boss["guaCap"]}};
}

// Below 0: it ended so long ago.
double timeLeft(const Club& club)
{
    const double left = club.kept("camp")["duel"]["pkStartTime"].number() + duelMilliseconds - club.server().now();
    return left > duelMilliseconds ? -watchedUntil - 1 : left; // the device's clock was put right
}

Value duelOf(const Club& club)
{
    Value duel = club.kept("camp")["duel"].copy();
    duel.set("pkSurplusTime", std::floor(std::max(0.0, timeLeft(club))));
    return duel;
}

double restOf(const Club& club, const Value& playerId)
{
    return std::floor(
        club.server().left(club.kept("camp")["rests"][playerId.text()].number(), duelMilliseconds + restMilliseconds));
}

Reply enter(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    Value camp = club.kept("camp");
    const double since = -timeLeft(club);
    const bool reportsOn = camp["reportsOn"].truth();
    const bool shows = !camp["duel"].none() && (reportsOn || since < watchedFrom || since > watchedUntil);
    const Value duel = shows ? duelOf(club) : bossOf(club);
    if (since >= 0 && !reportsOn)
        camp.table()->remove("duel");
    List<Value> rests;
    for (const Value& player : club.players())
        rests.push({{"playerId", player["playerId"]}, {"lockSurplusTime", restOf(club, player["playerId"])}});
    const Value today = club.today("camp");
    return {"TeamSpetrainData",
        {{"teamId", club.id()}, {"freeCount", freeAttempts - today["free"].integer()},
            {"todayBuyCount", camp["bought"].integer()}, {"pkData", duel}, {"playerList", rests},
            {"useCount", today["used"].integer()}, {"buyTotal", today["bought"].integer()}}};
}

// As the screen shows him: what else he has counts once he wears equipment.
int strengthOf(const Club& club, int playerId)
{
    const bool wears = !ratings::wornBy(club, playerId).empty();
    const ratings::Rating shown = wears ? ratings::full(club, playerId) : ratings::base(playerId);
    return int(shown.attack + shown.defence);
}

Value playDuel(const Club& club, int playerId)
{
    PracticeServer& server = club.server();
    Value camp = club.kept("camp"), duel = bossOf(club);
    const Value boss = league::player(duel["bossPlayerId"].integer());
    const auto score = [&](int strength) { return 14 + strength / 14 + server.random(12); };
    int mine = score(strengthOf(club, playerId));
    const int his = score(boss["cap"].integer());
    if (camp.has("lead"))
        mine = std::max(0, his + camp["lead"].integer());
    camp.table()->remove("lead");
    const bool won = mine > his;
    const int stars = boss["grade"].text().starts_with("S") ? 3 : boss["grade"].text().starts_with("A") ? 2 : 1;
    const double learned
        = (won ? his * talents::factor(club, talents::campDrill) : mine / 4) * leagues::factor(club, LeagueConst::train);
    const std::pair<const char*, Value> fields[] {{"myPlayerId", playerId}, {"myScore", mine}, {"bossScore", his},
        {"pkStartTime", std::floor(server.now())}, {"moneySw", int(learned)},
        {"cardIds", won ? boss["playerid"].text() + ":" + std::to_string(stars) : ""}};
    for (const auto& [field, value] : fields)
        duel.set(field, value);
    return duel;
}

// A boss who was beaten makes way for the next.
void reward(const Club& club, const Value& duel)
{
    club.earn(experience, duel["moneySw"].integer(), "特训营");
    club.did("campDuel");
    if (duel["cardIds"].text().empty())
        return;
    cards::give(club, duel["cardIds"].text(), "特训营");
    drawBoss(club);
}

const Debt lesson("campDuel", reward);

Reply start(Guest& guest, const Value& asked)
{
    const Club club = guest.club;
    Value camp = club.kept("camp"), today = club.today("camp");
    const bool bought = camp["bought"].integer() > 0;
    if (timeLeft(club) > 0)
        return duelRefused(refused("103210"));
    if (club.player(asked["playerId"].integer()).none() || (!bought && restOf(club, asked["playerId"]) > 0))
        return duelRefused(refused("103211"));
    if (!bought && today["free"].integer() >= freeAttempts)
        return duelRefused(refused("103212"));
    bought ? increase(camp, "bought", -1) : increase(today, "free");
    increase(today, "used");
    Value rests = camp["rests"];
    rests.set(asked["playerId"].text(), bought ? 0 : guest.server.now() + duelMilliseconds + restMilliseconds);
    camp.set("rests", rests);
    camp.set("duel", playDuel(club, asked["playerId"].integer()));
    lesson.owe(club, camp["duel"], duelMilliseconds);
    Value duel = duelOf(club);
    duel.set("pkSurplusTime", duelMilliseconds);
    return {"TeamSpetrainPKBossData", duel};
}

Reply buy(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int pack = asked["num"].integer();
    if (std::ranges::count(CampConst::packs, pack) == 0)
        return refused("100001");
    const auto price = CampConst::priceOf(pack, club.today("camp")["bought"].integer());
    if (!price)
        return refused("103213");
    if (!club.pay(coupons, price->money, "购买特训次数"))
        return tooLittle(coupons);
    increase(club.today("camp"), "bought", pack);
    increase(club.kept("camp"), "bought", pack);
    club.kept("camp").table()->remove("rests");
    return done();
}

Reply endRest(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    if (club.today("camp")["free"].integer() >= freeAttempts)
        return refused("103212"); // what he may buy ends every rest anyway
    const int price = int(std::ceil(restOf(club, asked["playerId"]) / 60'000 / minutesForCoupon));
    if (!club.pay(coupons, price, "特训营恢复"))
        return tooLittle(coupons);
    club.kept("camp")["rests"].table()->remove(asked["playerId"].text());
    return done();
}

Reply changeBoss(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    if (timeLeft(club) > 0)
        return duelRefused(refused("103210"));
    if (!club.take(CampConst::bossItem, 1, "更换特训对手") && !club.pay(coupons, couponsForBoss, "更换特训对手"))
        return duelRefused(tooLittle(coupons));
    drawBoss(club);
    return {"TeamSpetrainPKBossData", bossOf(club)};
}

const OnReady oneChange([](const Club& club) {
    if (club.level() >= RookieConst::trainCampMd)
        club.give(CampConst::bossItem, 1, "");
});

const Orders orders = {
    {"camp-lead", "POINTS: the club's player ends his next duel so far ahead, or behind",
        [](Order& order) { order.club.kept("camp").set("lead", order.number(0)); }},
    {"camp-reports-on", "1 or 0: of a duel that is over it goes on telling",
        [](Order& order) { order.club.kept("camp").set("reportsOn", order.number(0) != 0); }},
    {"camp-boss", "PLAYER: he is the boss",
        [](Order& order) { order.club.kept("camp").set("boss", league::player(order.number(0))["playerid"]); }},
};

const Refusals refusals = {{Service::STARTSPECIALTRAIN, noDuel}, {Service::CHANGESPECALTRAINBOSS, noDuel}};

const Answers answers = {
    {Service::SPECIALTRAINMAIN, enter},
    {Service::STARTSPECIALTRAIN, start},
    {Service::BUYSPECIALTRAINNUM, buy},
    {Service::REDUCESPECALTRAINTIME, endRest},
    {Service::CHANGESPECALTRAINBOSS, changeBoss},
};

}
}
