// The campaign: the beginners' ladder, the season, the post-season and the two tours.
#include "practice/Campaign.h"
#include "common/ConstantNames.h"
#include "common/stores/RookieConst.h"
#include "common/stores/npcArticles.h"
#include "modules/npc/DailyMatches.h"
#include "platform/Text.h"
#include "practice/FirstMatch.h"
#include "practice/HotNumbers.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/World.h"

namespace practice {

namespace {

using campaign::Season;
using npc::DailyMatches;

enum Phase { choosing, season, postSeason, worldTour, starTour };
constexpr int seasonLevel = RookieConst::kxlGameMd;
constexpr int ladderStages = 60, stagesOfGroup = 5, firstLadderTeam = 7000, couponsOfGroup = 50;
constexpr int stagesGrowing = 12; // so many stages make the next rival stronger
constexpr int rout = 20, longestRun = 3; // that counts
constexpr int eastTeam = 119, westTeam = 124, worldTeam = 3133;

Reply notNow()
{
    return refused("110101");
}

Value books(const Club& club)
{
    return club.kept("campaign");
}

int phaseOf(const Club& club)
{
    return books(club)["phase"].integer();
}

int startedToday(const Club& club)
{
    return club.today("campaign")[std::to_string(phaseOf(club))].integer();
}

List<Value> beaten(const Club& club)
{
    return books(club)["beaten"].list();
}

void enter(const Club& club, Phase phase)
{
    books(club).set("phase", int(phase));
    books(club).set("beaten", List<Value>());
}

Reply phaseFrame(const Club& club)
{
    if (club.level() < seasonLevel)
        return says(std::to_string(books(club)["ladder"].integer())).as(Service::KXLGAMEMAINDATA);
    switch (phaseOf(club)) {
    case choosing:
        return {"PKLeagueMain", Value::emptyTable(), Service::LEAGUEGAMESHOWMAIN};
    case season: {
        Value overview = Season(club).overview();
        overview.set("todayPkNum", startedToday(club));
        return {"PKLeagueMain", overview, Service::LEAGUEGAMESHOWMAIN};
    }
    case postSeason:
        return {"PKLeagueVsInfoList", {{"vsList", Season(club).series()}, {"todayPkNum", startedToday(club)}},
            Service::LEAGUEGAMEPOSTSEASON};
    default:
        return {"PkNpcDataList",
            {{"list", beaten(club)}, {"type", phaseOf(club) == starTour ? 4 : 3}, {"freeNum", int(startedToday(club) == 0)},
                {"maxDayNum", startedToday(club)}},
            Service::SHOWNPC};
    }
}

// Behind the answer that is going out.
void tellPhase(const Club& club)
{
    club.server().later(0, [club] {
        const Reply frame = phaseFrame(club);
        club.push(frame.type, frame);
    });
}

// --- The ladder -----------------------------------------------------------------------------------------------------

// A whole group of stages brings coupons too.
Value ladderRewards(Match& match, const Club& club)
{
    Value rewards = matches::usualRewards(match, club);
    if (match.winner().id == club.id() && (books(club)["ladder"].integer() + 1) % stagesOfGroup == 0)
        rewards.set(coupons, couponsOfGroup);
    return rewards;
}

// A club that does nothing but play still wins every second match: it learns from losing. For one that wins as it likes the
// next rival is prepared.
double rivalsStrength(const Club& club)
{
    const int run = std::clamp(books(club)["run"].integer(), -longestRun, longestRun);
    return 0.98 + 0.012 * std::min(books(club)["ladder"].integer(), stagesGrowing) + (run < 0 ? 0.08 : 0.06) * run;
}

// Counts matches lost, or won in a rout, one after the other.
void followRun(const Club& club, int lead)
{
    const int run = books(club)["run"].integer();
    books(club).set("run", lead < 0 ? std::min(run, 0) - 1 : lead < rout ? 0 : std::max(run, 0) + 1);
}

// A rival of the stage; for a club that pays more than most, one whose salary cap is what it pays.
int rivalsLevel(const Club& club, int stage)
{
    int level = 1 + stage / stagesOfGroup;
    while (Club::salaryCapOf(level + 1) <= club.salaries())
        ++level;
    return level;
}

Reply beginLadder(Guest& guest, const Value&)
{
    const Club club = guest.club;
    const int stage = books(club)["ladder"].integer();
    if (club.level() >= seasonLevel)
        return notNow();
    if (stage >= ladderStages)
        return refused("110102");
    if (club.salaries() > club.salaryCap())
        return refused("110104");
    const std::string team = campaign::league()["ladder"][stage % 30].text();
    Fixture fixture {.home = club,
        .away = matches::computerTeam(guest.server, firstLadderTeam + stage, campaign::league()["teams"][team]["name"].text(),
            team, rivalsLevel(club, stage)),
        .kind = ConstantNames::KxlLadder_Pk,
        .awayStrength = rivalsStrength(club),
        .homeEffort = 0.6, // beginners play one match after the other
        .awayExtras = {{"win", std::max(0, -books(club)["run"].integer())}}, // against this club, which goes on once it has won
        .rewards = ladderRewards,
        .ended = [club, stage](Match& match) {
            club.did("preSeasonMatch");
            followRun(club, match.game.home.score() - match.game.away.score());
            if (match.winner().id == club.id()) {
                books(club).set("ladder", stage + 1);
                if ((stage + 1) % stagesOfGroup == 0)
                    club.did("preSeasonGroup");
            }
        }};
    if (stage == 0 || FirstMatch::isNext(club)) { // nobody begins with a defeat
        const auto first = std::make_shared<FirstMatch>(club);
        fixture.pace = 1500; // he reads while he learns
        fixture.homeEffort = 0.75;
        fixture.wishes.winner = club.id();
        fixture.story = [first](int period, int played) { return first->lead(period, played); };
        fixture.waits = [first](Match& match) { return first->waits(match); };
        fixture.ended = [first, asAlways = fixture.ended](Match& match) {
            asAlways(match);
            first->end(match);
        };
    }
    return matches::start(guest.server, fixture) ? done() : matches::busy();
}

// --- A match of a later phase ---------------------------------------------------------------------------------------

Value rewardsOf(Match& match, const Club& club)
{
    Value rewards = matches::usualRewards(match, club);
    const std::vector<std::string> articles = text::split(npcArticles(match.fixture.away.id()), ",");
    if (match.winner().id == club.id() && match.server.chance(30))
        rewards.set("equId", articles[match.server.random(int(articles.size()))] + ":1");
    return rewards;
}

Reply play(const Club& club, int teamId, const Value& asked, std::function<void(int own, int other)> record)
{
    const int started = startedToday(club);
    const bool byItem = started > 0 && club.owns(DailyMatches::ticket) > 0;
    if (started >= DailyMatches::totalPkNum)
        return refused("110103");
    if (const std::optional<Reply> unfit = squad::unfitFor(club))
        return *unfit;
    const int price
        = started == 0 || byItem ? 0 : (phaseOf(club) >= worldTour ? DailyMatches::payArr2 : DailyMatches::payArr1)[started - 1];
    if (club.team()[coupons].integer() < price)
        return tooLittle(coupons);

    constexpr int firstOfTours = 3000;
    const bool ofLeague = teamId < firstOfTours;
    const Fixture fixture {.home = club,
        .away = campaign::computerTeam(club.server(), teamId, club),
        .kind = ConstantNames::Kxl_Pk,
        .pace = asked["speedLev"] == 2 ? 3000.0
            : asked["speedLev"] == 0   ? 1000.0
                                       : 1500.0,
        .awayStrength = campaign::strengthOf(teamId),
        .homeExtras = ofLeague ? Season(club).recordOf(club.team()["leagueTeamId"].integer()) : Value(),
        .awayExtras = ofLeague ? Season(club).recordOf(teamId % 1000) : Value(),
        .rewards = rewardsOf,
        .ended = [club, record, phase = phaseOf(club)](Match& match) {
            club.did("seasonMatch");
            if (phaseOf(club) == phase)
                record(match.game.home.score(), match.game.away.score());
        }};
    if (!matches::start(club.server(), fixture))
        return matches::busy();
    if (byItem)
        club.take(DailyMatches::ticket, 1, "职业联赛加赛");
    else if (price > 0)
        club.pay(coupons, price, "职业联赛加赛");
    club.today("campaign").set(std::to_string(phaseOf(club)), started + 1);
    return done();
}

// --- Season and post-season -----------------------------------------------------------------------------------------

void join(const Club& club, int team)
{
    club.team().set("leagueTeamId", team);
    enter(club, season);
    Season(club).begin();
}

Reply selectTeam(Guest& guest, const Value& asked)
{
    const int team = asked["teamId"].integer();
    if (guest.club.level() < seasonLevel || phaseOf(guest.club) != choosing || (team != eastTeam && team != westTeam))
        return notNow();
    join(guest.club, team);
    tellPhase(guest.club);
    return done();
}

Reply startGame(Guest& guest, const Value& asked)
{
    const Club club = guest.club;
    const Season running(club);
    if (phaseOf(club) != season || running.played() >= campaign::games)
        return notNow();
    return play(club, 1000 + running.opponentOf(running.played()), asked, [club](int own, int other) {
        Season(club).record(own, other);
        club.did("regularMatch");
        if (own > other)
            club.did("regularWin");
        if (Season(club).played() == campaign::games)
            club.did("regularSeason");
    });
}

bool seasonIsOver(const Club& club)
{
    return phaseOf(club) == season && Season(club).played() == campaign::games;
}

Reply startAgain(Guest& guest, const Value&)
{
    if (!seasonIsOver(guest.club))
        return notNow();
    guest.club.team().set("leagueTeamId", 0);
    enter(guest.club, choosing);
    return done();
}

Reply startPostSeason(Guest& guest, const Value&)
{
    if (!seasonIsOver(guest.club) || Season(guest.club).place() > 8)
        return notNow();
    enter(guest.club, postSeason);
    Season(guest.club).drawBracket();
    return done();
}

Reply startSeriesGame(Guest& guest, const Value& asked)
{
    const Club club = guest.club;
    if (phaseOf(club) != postSeason || Season(club).seriesOpponent() == 0)
        return notNow();
    return play(club, 2000 + Season(club).seriesOpponent(), asked, [club](int own, int other) {
        if (Season(club).recordSeriesGame(own > other))
            club.did("playoffSeries");
    });
}

// --- The tours ------------------------------------------------------------------------------------------------------

List<Value> stagesOf(int phase)
{
    if (phase == starTour)
        return campaign::league()["stars"].list();
    const List<Value> teams;
    for (int team = 3101; team <= 3130; ++team)
        teams.push(team);
    teams.push(worldTeam);
    return teams;
}

Reply challenge(const Club& club, Phase tour, const Value& asked)
{
    const int team = asked["npcTeamId"].integer(), stage = stagesOf(tour).indexOf(team);
    const bool inOrder = tour == starTour || team == worldTeam;
    if (phaseOf(club) != tour || stage < 0 || (inOrder && stage != beaten(club).count())
        || std::ranges::any_of(beaten(club), [team](const Value& one) { return one["npcTeamId"] == team; }))
        return refused("110107");
    return play(club, team, asked, [club, team, tour](int own, int other) {
        if (own < other)
            return;
        beaten(club).push({{"npcTeamId", team}, {"teamScore", own}, {"npcScore", other}});
        if (beaten(club).size() == stagesOf(tour).size())
            club.did(tour == starTour ? "allStarTour" : "worldTour");
    });
}

Reply stepOn(const Club& club, bool allowed, Phase next)
{
    if (!allowed)
        return notNow();
    enter(club, next);
    return done();
}

// The club stands at the end of its season again. One that stands there already may ask twice.
Reply retryPostSeason(Guest& guest, const Value&)
{
    const Season bracket(guest.club);
    const bool out = phaseOf(guest.club) == postSeason && bracket.seriesOpponent() == 0 && !bracket.champion();
    return stepOn(guest.club, out || seasonIsOver(guest.club), season);
}

const OnHotNumbers matchesLeft([](const Club& club, List<Value>& numbers) {
    numbers.push({{"id", 3}, {"max", DailyMatches::totalPkNum}, {"curr", startedToday(club)}});
});

const Answers answers = {
    {Service::LEAGUEGAMESHOWMAIN, [](Guest& guest, const Value&) { return phaseFrame(guest.club); }},
    {Service::KXLGAMEBEGIN, beginLadder},
    {Service::LEAGUEGAMESELECTTEAM, selectTeam},
    {Service::LEAGUEGAMESHOWFIXTURES,
        [](Guest& guest, const Value& asked) {
            return Reply {"PKLeagueVsList", Season(guest.club).fixturesOf(asked["month"].integer())};
        }},
    {Service::LEAGUEGAMESTART, startGame},
    {Service::LEAGUEGAMEREBACK, startAgain},
    {Service::LEAGUEGAMESTARTPOSTSEASON, startPostSeason},
    {Service::LEAGUEGAMEPOSTSEASONSTART, startSeriesGame},
    {Service::LEAGUEGAMERESTARTPOSTSEASION, retryPostSeason},
    {Service::LEAGUEGAMESTARTWCMODE,
        [](Guest& guest, const Value&) {
            return stepOn(guest.club, phaseOf(guest.club) == postSeason && Season(guest.club).champion(), worldTour);
        }},
    {Service::PKNPC, [](Guest& guest, const Value& asked) { return challenge(guest.club, worldTour, asked); }},
    {Service::LEAGUEGAMESTARTVIREOTEAM,
        [](Guest& guest, const Value&) {
            return stepOn(guest.club, beaten(guest.club).size() == stagesOf(worldTour).size(), starTour);
        }},
    {Service::PKVIREOTEAM, [](Guest& guest, const Value& asked) { return challenge(guest.club, starTour, asked); }},
    {Service::LEAGUERESTARTWCMODE,
        [](Guest& guest, const Value&) {
            if (phaseOf(guest.club) != starTour)
                return notNow();
            enter(guest.club, worldTour);
            tellPhase(guest.club);
            return done();
        }},
};

// --- Orders ---------------------------------------------------------------------------------------------------------

void arrangeSeason(const Club& club, int played, int place)
{
    const int team = club.team()["leagueTeamId"].integer();
    join(club, team != 0 ? team : eastTeam);
    Season(club).arrange(std::clamp(played, 0, campaign::games), place);
}

void arrangeSeries(Order& order)
{
    arrangeSeason(order.club, campaign::games, 8);
    enter(order.club, postSeason);
    Season bracket(order.club);
    bracket.drawBracket();
    for (int game = 0; game < 4 * (order.number(0) - 1); ++game)
        bracket.recordSeriesGame(true);
    const int wins = order.number(1), losses = order.number(2);
    for (int game = 0; game < std::max(wins, losses); ++game) {
        if (game < std::min(wins, losses))
            bracket.recordSeriesGame(wins < losses);
        bracket.recordSeriesGame(wins >= losses);
    }
}

void arrangeTour(Order& order, Phase tour)
{
    arrangeSeason(order.club, campaign::games, 1);
    enter(order.club, tour);
    for (const Value& team : stagesOf(tour))
        if (beaten(order.club).count() < order.number(0))
            beaten(order.club).push({{"npcTeamId", team}});
}

// An open campaign shows what was arranged.
std::function<void(Order&)> shown(std::function<void(Order&)> arrange)
{
    return [arrange](Order& order) {
        arrange(order);
        tellPhase(order.club);
    };
}

const Orders orders = {
    {"beginners", "STAGES: of the beginners' ladder are won",
        shown([](Order& order) { books(order.club).set("ladder", order.number(0)); })},
    {"season",
        "GAMES PLACE: so far the regular season has come; a club without a conference joins the east, which its client learns at "
        "a login",
        shown([](Order& order) { arrangeSeason(order.club, order.number(0), order.number(1)); })},
    {"series", "ROUND WINS LOSSES: of the post-season; round 4 is the final", shown(arrangeSeries)},
    {"world-tour", "WINS: up to 31", shown([](Order& order) { arrangeTour(order, worldTour); })},
    {"star-tour", "WINS: up to 11", shown([](Order& order) { arrangeTour(order, starTour); })},
    {"campaign-today", "MATCHES: were started today in the campaign's phase",
        shown([](Order& order) { order.club.today("campaign").set(std::to_string(phaseOf(order.club)), order.number(0)); })},
};

}
}
