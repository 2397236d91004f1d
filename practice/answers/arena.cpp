// The 3-on-3 arena. kept("arena"): the run (wins, rivals, bonuses, the game that is on), stars, the best run, the cool-down;
// today("arena"): of each player the games that he has played, and his rest.
#include "common/stores/CoachConst.h"
#include "common/stores/RookieConst.h"
#include "modules/versusGame/VersusConst.h"
#include "modules/vireoTeam/VireoTeamConstants.h"
#include "platform/Text.h"
#include "practice/Cards.h"
#include "practice/Ratings.h"
#include "practice/Squad.h"
#include "practice/Tactics.h"
#include "practice/World.h"

namespace practice::arena {

namespace {

constexpr int leastLevel = RookieConst::arenaFightBtn;
constexpr double aMinute = 60'000, coolDown = 10 * aMinute, rest = 30 * aMinute, gameLength = VersusConst::gameSeconds * 1000;
constexpr int minutesOfCoupon = 5, starsOfArea = 4, winsToCard = 3, winsToCoach = 5;
constexpr double cardFactor = 1.2;

Reply noGame(int code)
{
    return {"PKThreeResistData", {{"code", code}}};
}

int stepOf(const Club& club)
{
    return club.kept("arena")["wins"].integer() + 1;
}

double coolDownLeft(const Club& club)
{
    return club.server().left(club.kept("arena")["coolUntil"].number(), coolDown);
}

bool payFor(const Club& club, double milliseconds)
{
    return club.pay(coupons, int(std::ceil(milliseconds / aMinute / minutesOfCoupon)), "竞技场恢复");
}

// --- The players ----------------------------------------------------------------------------------------------------

Value stateOf(const Club& club, const Value& playerId)
{
    Value all = club.today("arena");
    if (!all.has(playerId.text()))
        all.set(playerId.text(), Value::emptyTable());
    return all[playerId.text()];
}

int gamesLeft(const Club& club, const Value& playerId)
{
    return std::max(0, VersusConst::gamesOfPlayer - stateOf(club, playerId)["played"].integer());
}

double restLeft(const Club& club, const Value& playerId)
{
    return club.server().left(stateOf(club, playerId)["until"].number(), gameLength + rest);
}

int bothRatings(const Value& player)
{
    return player["attrCap"].integer() + player["guaCap"].integer();
}

// Somewhat weaker than the club's best three, measured with the equipment that is usual at its level: their bonus makes up
// for it soon.
std::string rivalsOf(const Club& club)
{
    Value run = club.kept("arena");
    if (run["rivals"].truth())
        return run["rivals"].text();
    std::vector<int> own;
    for (const Value& player : club.players())
        own.push_back(ratings::yardstick(club, player["playerId"].integer()));
    std::ranges::sort(own, std::greater());
    const int aim = (own.at(0) + own.at(1) + own.at(2)) * 85 / 300;
    std::vector<std::pair<int, int>> nearest;
    for (const Value& row : league::players())
        if (row["teamid"].integer() > 0 && row["grade"].text() != "X" && club.player(row["playerid"].integer()).none())
            nearest.emplace_back(std::abs(bothRatings(row) - aim), row["playerid"].integer());
    std::ranges::sort(nearest);
    std::vector<std::string> ids;
    for (int i = 0; i < VersusConst::side; ++i)
        ids.push_back(std::to_string(nearest.at(std::size_t(i + VersusConst::side * club.server().random(20))).second));
    run.set("rivals", text::join(ids, ","));
    return run["rivals"].text();
}

// As the screen shows them: with equipment, cards and the own three-player team. Rings have no place here.
ratings::Rating figuresOf(const Club& club, const std::vector<int>& ids)
{
    ratings::Rating all, sum;
    const double album = club.team()["colTeamCap"].number() / 2 / club.players().count(); // each one's part
    for (const Value& player : club.players()) {
        const int id = player["playerId"].integer();
        const ratings::Rating base = ratings::base(id);
        all = {all.attack + base.attack, all.defence + base.defence};
        if (std::ranges::count(ids, id) == 0)
            continue;
        const RatingRules::Ability more = ratings::aboveBase(club, id, ratings::wornBy(club, id));
        const double cards = 1 + player["colPlayCap"].number();
        sum.attack += base.attack * cards + album + more.equAttack;
        sum.defence += base.defence * cards + album + more.equDefence;
    }
    for (const squad::Combination& own : squad::combinationsOf(club)) {
        const auto plays = [&](int id) { return std::ranges::count(own.members, id) > 0 && club.player(id)["position"].truth(); };
        if (own.group == VireoTeamConstants::myTeam && std::ranges::all_of(ids, plays))
            sum = {sum.attack + all.attack * own.attack, sum.defence + all.defence * own.defence};
    }
    return sum;
}

// --- A game ---------------------------------------------------------------------------------------------------------

// Its lead follows from the two strengths, give or take six.
Value play(const Club& club, const std::string& ids, int area)
{
    PracticeServer& server = club.server();
    Value run = club.kept("arena");
    const std::string rivals = rivalsOf(club);
    const ratings::Rating own = figuresOf(club, text::integers(ids));
    const double ours = (own.attack * (100 + run["attack"].integer()) + own.defence * (100 + run["defend"].integer())) / 100
        * (run["card"].truth() ? cardFactor : 1);
    double theirs = VersusConst::npcBonus(area, stepOf(club));
    for (const int id : text::integers(rivals))
        theirs += bothRatings(league::player(id));
    const int lead = run.has("lead") ? run["lead"].integer()
                                     : int(std::clamp(60 * (ours / theirs - 1), -24.0, 24.0)) + server.random(13) - 6;
    const int npcScore = 50 + server.random(14) - lead / 2;
    run.table()->remove("lead");
    run.table()->remove("card");
    Value game {{"myPlayer", ids}, {"npcScore", npcScore}, {"myScore", npcScore + lead}, {"area", area},
        {"endsAt", server.now() + gameLength}};
    if (lead <= 0)
        return game;
    Value award {{"rp", (10 + 2 * stepOf(club)) * area}, {"tc", 10 * area}, {"coach", 0}};
    if (stepOf(club) % winsToCard == 0)
        award.set("card", text::split(rivals, ",").front() + ":" + std::to_string(area));
    if (stepOf(club) % winsToCoach == 0)
        award.set("coach", 1 + server.random(2 + 2 * area));
    game.set("award", award);
    return game;
}

void reward(const Club& club, const Value& game)
{
    const Value award = game["award"];
    for (const char* const stars : {"stars", "starsLeft"})
        increase(club.kept("arena"), stars, starsOfArea * game["area"].integer());
    club.earn(experience, award["rp"].integer(), "竞技场");
    tactics::train(club, award["tc"].integer());
    if (award.has("card"))
        cards::give(club, award["card"].text(), "竞技场");
    if (const int coach = award["coach"].integer())
        tactics::giveCoachCard(club, CoachConst::COACH_IDS[std::size_t(coach - 1)]);
    club.did("arenaWin");
}

// A game whose time is up counts.
void settle(const Club& club)
{
    Value run = club.kept("arena");
    const Value game = run["game"];
    if (game.none() || club.server().left(game["endsAt"].number(), gameLength) > 0)
        return;
    for (const char* const over : {"game", "rivals"})
        run.table()->remove(over);
    if (game["myScore"].integer() < game["npcScore"].integer()) {
        for (const char* const lost : {"wins", "attack", "defend"})
            run.set(lost, 0);
        return run.set("coolUntil", game["endsAt"].number() + coolDown);
    }
    increase(run, "wins");
    run.set("best", std::max(run["best"].integer(), run["wins"].integer()));
    if (game.has("award"))
        reward(club, game);
}

Reply gameOf(const Club& club)
{
    const List<Value> players;
    for (const Value& player : club.players())
        if (const Value id = player["playerId"]; gamesLeft(club, id) < VersusConst::gamesOfPlayer)
            players.push(
                {{"playerId", id}, {"coolingTime", std::ceil(restLeft(club, id) / 1000)}, {"pkAmount", gamesLeft(club, id)}});
    Value record {{"npcPlayer", rivalsOf(club)}, {"allPlayers", players}};
    const Value game = club.kept("arena")["game"];
    if (game.none())
        return {"PKThreeResistData", record};
    for (const char* const field : {"myPlayer", "myScore", "npcScore"})
        record.set(field, game[field]);
    record.set("residualTime",
        std::clamp(int(club.server().left(game["endsAt"].number(), gameLength) / 1000), 1, VersusConst::gameSeconds - 1));
    std::vector<std::string> award;
    for (const char* const kind : {"rp", "tc", "card", "coach"})
        if (game["award"].has(kind))
            award.push_back(std::string(kind) + "=" + game["award"][kind].text());
    record.set("award", text::join(award, ","));
    return {"PKThreeResistData", record};
}

int refusalOf(const Club& club, int area)
{
    settle(club);
    return area < 1 || area > VersusConst::areas ? 100001
        : club.level() < leastLevel              ? 103130
        : club.salaries() > club.salaryCap()     ? 110104
        : coolDownLeft(club) > 0                 ? 103132
                                                 : 0;
}

Reply enterArea(Guest& guest, const Value& asked)
{
    const int refusal = refusalOf(guest.club, asked["type"].integer());
    return refusal ? noGame(refusal) : gameOf(guest.club);
}

Reply begin(Guest& guest, const Value& asked)
{
    const Club club = guest.club;
    if (const int refusal = refusalOf(club, asked["type"].integer()))
        return noGame(refusal);
    if (club.kept("arena").has("game"))
        return noGame(103133);
    const std::vector<std::string> ids = text::split(asked["playerIds"].text(), ",");
    const auto ready = [&](const std::string& id) {
        return std::ranges::count(ids, id) == 1 && !club.player(text::toInt(id)).none() && restLeft(club, id) == 0;
    };
    if (ids.size() != VersusConst::side || !std::ranges::all_of(ids, ready))
        return noGame(103134);
    for (const std::string& id : ids) {
        increase(stateOf(club, id), "played");
        if (gamesLeft(club, id) == 0)
            stateOf(club, id).set("until", guest.server.now() + gameLength + rest);
    }
    club.kept("arena").set("game", play(club, asked["playerIds"].text(), asked["type"].integer()));
    guest.server.later(gameLength + 1, [club] { settle(club); });
    Reply begun = gameOf(club);
    begun.fields.set("residualTime", VersusConst::gameSeconds);
    return begun;
}

// --- Between games --------------------------------------------------------------------------------------------------

Reply overview(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    settle(club);
    const Value run = club.kept("arena");
    return {"PKThreeResistViewData",
        {{"totalStar", run["stars"].integer()}, {"residualStar", run["starsLeft"].integer()},
            {"coolingTime", std::ceil(coolDownLeft(club) / aMinute)}, {"attack", run["attack"].integer()},
            {"defend", run["defend"].integer()}, {"step", stepOf(club)}, {"useProps", int(run["card"].truth())}}};
}

Reply train(Guest& guest, const Value& asked)
{
    const Value run = guest.club.kept("arena");
    const int type = asked["type"].integer(), tier = asked["count"].integer();
    if ((type != VersusConst::attack && type != VersusConst::defence) || tier < 1 || tier > int(VersusConst::trainings.size()))
        return refused("100001");
    const auto [stars, percent] = VersusConst::trainings[std::size_t(tier - 1)];
    if (run["starsLeft"].integer() < stars)
        return refused("103135");
    increase(run, "starsLeft", -stars);
    increase(run, type == VersusConst::attack ? "attack" : "defend", percent);
    return done();
}

Reply endCoolDown(Guest& guest, const Value&)
{
    if (!payFor(guest.club, coolDownLeft(guest.club)))
        return tooLittle(coupons);
    guest.club.kept("arena").set("coolUntil", 0);
    return done();
}

Reply endRest(Guest& guest, const Value& asked)
{
    const double left = restLeft(guest.club, asked["playerId"]);
    if (left == 0)
        return refused(VersusConst::restedAlready);
    if (!payFor(guest.club, left))
        return tooLittle(coupons);
    stateOf(guest.club, asked["playerId"]).set("until", 0);
    return done();
}

Reply useCard(Guest& guest, const Value&)
{
    Value run = guest.club.kept("arena");
    if (run["card"].truth())
        return refused("103136");
    if (!guest.club.take(VersusConst::powerCard, 1, "竞技场"))
        return lacksItem();
    run.set("card", true);
    return done();
}

Reply ranking(Guest& guest, const Value&)
{
    const List<Value> rows;
    for (const Value& row : clubs::neighbours())
        if (const int level = row["grade"].integer(); level >= leastLevel)
            rows.push(
                {{"id", row["teamId"]}, {"name", row["teamName"]}, {"oneCount", level / 3 - 4 + row["teamId"].integer() % 3}});
    for (const Club& club : clubs::all(guest.server))
        if (const Value best = club.kept("arena")["best"]; best.truth())
            rows.push({{"id", club.id()}, {"name", club.name()}, {"oneCount", best}});
    rows.sort([](const Value& a, const Value& b) { return a["oneCount"].integer() > b["oneCount"].integer(); });
    return {"HOFRankData", {{"topList", rows}}};
}

const Orders orders = {
    {"arena-lead", "POINTS: the club ends its next game in the arena so far ahead, or behind",
        [](Order& order) { order.club.kept("arena").set("lead", order.number(0)); }},
    {"arena-wins", "GAMES: the club's run has come so far",
        [](Order& order) { order.club.kept("arena").set("wins", order.number(0)); }},
    {"arena-stars", "STARS: it has so many left",
        [](Order& order) { order.club.kept("arena").set("starsLeft", order.number(0)); }},
    {"arena-games", "GAMES: each of its players has so many left; with none he rests",
        [](Order& order) {
            for (const Value& player : order.club.players()) {
                Value state = stateOf(order.club, player["playerId"]);
                state.set("played", VersusConst::gamesOfPlayer - order.number(0));
                state.set("until", order.number(0) == 0 ? order.server.now() + rest : 0);
            }
        }},
};

const Refusals refusals = {{Service::VERSUS_LEVELIN, noGame}, {Service::VERSUS_BEGIN, noGame}};

const Answers answers = {
    {Service::VERSUS_DATA, overview},
    {Service::VERSUS_LEVELIN, enterArea},
    {Service::VERSUS_TRAIN, train},
    {Service::VERSUS_CLEARTIME, endCoolDown},
    {Service::VERSUS_PLAYERTIME, endRest},
    {Service::VERSUS_BEGIN, begin},
    {Service::VERSUS_RANK, ranking},
    {Service::VERSUS_CARD, useCard},
};

}
}
