#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Matches.h"
#include "practice/World.h"

// Watching and steering a match, and looking it up afterwards.
namespace practice {

namespace {

constexpr const char *noMatch = "100251", *cheersCostNow = "100273";
constexpr int freeCheersADay = 3, priceOfACheer = 2;
constexpr std::size_t matchesListed = 20;

Reply outcome(const std::string& refusal)
{
    return refusal.empty() ? done() : refused(refusal);
}

Value remembered(PracticeServer& server, const Value& pkId)
{
    return matches::history(server).find([&](const Value& one) { return one["info"]["pkid"] == pkId; });
}

List<Value> boxScoresOf(const Value& match)
{
    return match.has("boxScoresJson") ? json::read(match["boxScoresJson"].text()).list() : List<Value>();
}

// --- Watching -------------------------------------------------------------------------------------------------------

Reply watch(Guest& guest, const Value& asked)
{
    const Ref<Match> match = matches::of(guest.server, asked["pkTeamId"].integer());
    return match ? Reply {"PKMainData", match->join(guest)} : refused(noMatch).as(Service::PKERROR);
}

Reply stopWatching(Guest& guest, const Value& asked)
{
    if (const Ref<Match> match = matches::withId(guest.server, asked["pkId"].integer()))
        match->leave(guest.club.id());
    matches::cameBack(guest.club);
    return nothing;
}

Reply boxScore(Guest& guest, const Value& asked)
{
    const int clubId = asked["pkTeamId"].integer();
    if (const Ref<Match> match = matches::withId(guest.server, asked["pkId"].integer()); match && match->game.teamOf(clubId))
        return {"PKPlayerScoreDataList", match->game.boxScore(*match->game.teamOf(clubId))};
    const Value kept
        = boxScoresOf(remembered(guest.server, asked["pkId"])).find([&](const Value& one) { return one["teamId"] == clubId; });
    return {"PKPlayerScoreDataList", kept.none() ? Value {{"teamId", clubId}} : kept};
}

Reply cheer(Guest& guest, const Value& asked)
{
    const Ref<Match> match = matches::withId(guest.server, asked["pkId"].integer());
    if (!match)
        return refused(noMatch);
    Value today = guest.club.today("match");
    const bool costs = today["cheers"].integer() >= freeCheersADay;
    if (costs && asked["flag"] != 1)
        return refused(cheersCostNow);
    if (costs && guest.club.team()[coupons].integer() < priceOfACheer)
        return tooLittle(coupons);
    const std::string refusal = match->cheer(guest.club, asked["pkTeamId"].integer());
    if (!refusal.empty())
        return refused(refusal);
    if (costs)
        guest.club.pay(coupons, priceOfACheer, "为比赛加油");
    increase(today, "cheers");
    guest.club.did("cheer");
    return done();
}

// --- Steering -------------------------------------------------------------------------------------------------------

Reply changeTactic(Guest& guest, const Value& asked)
{
    const Ref<Match> match = matches::of(guest.server, guest.club.id());
    return outcome(
        match ? match->changeTactic(guest.club.id(), asked["tacticsType"].integer(), asked["tactics"].integer()) : noMatch);
}

Reply substitute(Guest& guest, const Value& asked)
{
    const Ref<Match> match = matches::of(guest.server, guest.club.id());
    return outcome(match ? match->substitute(guest.club.id(), asked["playerId"].integer(), asked["index"].integer()) : noMatch);
}

Reply timeOut(Guest& guest, const Value&)
{
    const Ref<Match> match = matches::of(guest.server, guest.club.id());
    return outcome(match ? match->timeOut(guest.club.id()) : noMatch);
}

// --- Afterwards -----------------------------------------------------------------------------------------------------

const OnReady hasAPast([](const Club& club) {
    if (!club.neighbour() && club.team()["allWin"].integer() > 0)
        club.kept("match").set("readySince", club.server().now());
});

Reply history(Guest& guest, const Value&)
{
    matches::recallPast(guest.club);
    const List<Value> own;
    for (const Value& match : matches::history(guest.server))
        if (const Value info = match["info"];
            own.size() < matchesListed && (info["homeTeamId"] == guest.club.id() || info["awayTeamId"] == guest.club.id()))
            own.push(info);
    return {"PKInfoDataList", {{"list", own}}};
}

Reply historyDetail(Guest& guest, const Value& asked)
{
    const Value match = remembered(guest.server, asked["pkId"]);
    if (match.none())
        return refused(noMatch);
    const List<Value> lines;
    for (const Value& box : boxScoresOf(match))
        for (const Value& kept : box["playerList"].list()) {
            Value line = kept.copy();
            for (const char* const onlyLive : {"power", "max", "time"})
                line.table()->remove(onlyLive);
            line.set("teamId", box["teamId"]);
            lines.push(line);
        }
    return {"PKInfoScoreStepData", {{"scoreList", lines}, {"stepList", match["stepList"]}, {"info", match["info"]}}};
}

const Answers answers = {
    {Service::PKSTART, watch},
    {Service::PKEXITVIEW, stopWatching},
    {Service::PKTECHSTAT, boxScore},
    {Service::PKVOTE, cheer},
    {Service::PKCHANGETACTICAL, changeTactic},
    {Service::PKCHANGEPLAYER, substitute},
    {Service::PKAPPLYSTOP, timeOut},
    {Service::PKHISTORY, history},
    {Service::PKHISTORYDETAIL, historyDetail},
};

const OnLoad status(
    [](const Club& club, Value& load) { load["statData"].set("pkStat", matches::kindOf(club.server(), club.id())); });

// --- For scripts ----------------------------------------------------------------------------------------------------

Club sideOf(Order& order, const std::string& word)
{
    const int id = text::toInt(word);
    const Club club = word == "me" ? order.club
        : id <= 8000               ? matches::computerTeam(order.server, id, "陪练队", std::to_string(101 + id % 30), 5)
                                   : clubs::of(order.server, id);
    if (!club || (word != "me" && id <= 0))
        throw std::invalid_argument("there is no club " + word);
    return club;
}

// The words "name=value" of an order.
Value optionsOf(const Order& order, std::initializer_list<std::string_view> known)
{
    Value options = Value::emptyTable();
    for (const std::string& word : order.words)
        if (const std::size_t sign = word.find('='); sign != word.npos) {
            if (std::ranges::count(known, word.substr(0, sign)) == 0)
                throw std::invalid_argument("a match has no " + word);
            options.set(word.substr(0, sign), word.substr(sign + 1));
        }
    return options;
}

Wishes wishesOf(Order& order, const Value& options)
{
    const int winner = options.has("winner") ? sideOf(order, options["winner"].text()).id()
        : options.has("loser")               ? -sideOf(order, options["loser"].text()).id()
                                             : 0;
    return {winner, options["overtimes"].integer(), options["foulOuts"].integer()};
}

// Two more games between neighbours who are free.
void startSiblings(PracticeServer& server, const Fixture& own)
{
    std::vector<Club> free;
    for (const Value& row : clubs::neighbours())
        if (const int id = row["teamId"].integer(); free.size() < 4 && !matches::of(server, id))
            free.push_back(clubs::of(server, id));
    for (std::size_t at = 0; at + 1 < free.size(); at += 2)
        matches::start(
            server, {.home = free[at], .away = free[at + 1], .kind = own.kind, .pace = own.pace, .siblings = own.siblings});
}

void startMatch(Order& order)
{
    const Value options = optionsOf(order,
        {"kind", "pace", "items", "winner", "loser", "overtimes", "foulOuts", "bracket", "stage", "buff", "siblings", "props",
            "equipment", "card"});
    Fixture fixture {
        .home = sideOf(order, order.word(0)), .away = sideOf(order, order.word(1)), .wishes = wishesOf(order, options)};
    fixture.kind = options.has("kind") ? options["kind"].integer() : fixture.kind;
    fixture.pace = options.has("pace") ? options["pace"].number() : fixture.pace;
    fixture.items = options["items"] != "0";
    if (options.has("bracket"))
        fixture.extras = {{"groupPkName", "澜星杯"}, {"groupPkMax", options["bracket"].integer()},
            {"groupPkRound", std::max(1, options["stage"].integer())}};
    if (options.has("buff"))
        fixture.homeExtras = fixture.awayExtras
            = {{"areanaBuff", options["buff"].integer()}, {"starFansBuff", options["buff"].integer()}};
    if (options.has("siblings"))
        fixture.siblings = List<Value>();
    fixture.rewards = [options](Match& match, const Club& club) {
        Value rewards = matches::usualRewards(match, club);
        for (const auto& [option, field] : {std::pair {"props", "propsId"}, {"equipment", "equId"}, {"card", "cardId"}})
            if (options.has(option))
                rewards.set(field, options[option]);
        return rewards;
    };
    if (!matches::start(order.server, fixture))
        throw std::invalid_argument("one of the two cannot play now");
    if (fixture.siblings)
        startSiblings(order.server, fixture);
}

Match& matchOf(Order& order)
{
    const Ref<Match> match = matches::of(order.server, order.club.id());
    if (!match)
        throw std::invalid_argument(order.club.name() + " does not play");
    return *match;
}

void playUntil(Order& order)
{
    Match& match = matchOf(order);
    while (match.game.period() < order.number(0) && !match.game.over())
        match.playOn(1);
}

void tellFact(Order& order)
{
    Team& team = *matchOf(order).game.teamOf(order.club.id());
    const auto athlete = [](const Athlete* one) -> const Athlete& {
        return one ? *one : throw std::invalid_argument("there is no such player");
    };
    const auto foulsOnCourt = [](const Athlete& one) { return one.slot > 0 ? one.pf : -1; };
    const std::map<std::string, std::function<double()>> facts {
        {"score", [&] { return team.score(); }},
        {"quarter", [&] { return team.periods.at(std::size_t(order.number(1) - 1)); }},
        {"starter", [&] { return team.at(order.number(1)).id; }},
        {"substitute", [&] { return athlete(team.bestFor(1)).id; }},
        {"fouler", [&] { return std::ranges::max_element(team.squad, {}, foulsOnCourt)->id; }},
        {"fouls", [&] { return athlete(team.find(order.number(1))).pf; }},
        {"stamina", [&] { return std::round(athlete(team.find(order.number(1))).stamina); }},
    };
    order.said = text::ofNumber(facts.at(order.word(0))());
}

void tellLastScore(Order& order)
{
    for (const Value& match : matches::history(order.server))
        for (const std::string side : {"home", "away"})
            if (order.said.empty() && match["info"][side + "TeamId"] == order.club.id())
                order.said = match["info"][side + "Score"].text();
}

const Orders orders = {
    {"match",
        "HOME AWAY [kind=3 pace=2000 items=0 winner=|loser=CLUB overtimes=1 foulOuts=1 bracket=8 stage=2 buff=1 siblings=2 "
        "props=131:2 equipment=101:1 card=2798:3]: a club is `me`, a neighbour's id or a computer team's (up to 8000)",
        startMatch},
    {"next-match", "[winner=|loser=CLUB overtimes=1 foulOuts=1]: of the next match that any mode starts",
        [](Order& order) {
            matches::nextWishes(order.server) = wishesOf(order, optionsOf(order, {"winner", "loser", "overtimes", "foulOuts"}));
        }},
    {"plays", "COUNT: so many plays of the club's match at once", [](Order& order) { matchOf(order).playOn(order.number(0)); }},
    {"period", "NUMBER: the club's match jumps to the start of it", playUntil},
    {"finish", ": the rest of the club's match at once", [](Order& order) { matchOf(order).finish(); }},
    {"cheer", "CLUB: he comes to watch the club's match, and cheers it on",
        [](Order& order) {
            matchOf(order).arrive(order.other());
            matchOf(order).cheer(order.other(), order.club.id());
        }},
    {"hold", ": the club's match moves only by these orders", [](Order& order) { matchOf(order).held = true; }},
    {"match-fact", "score|quarter N|starter SLOT|substitute|fouler|fouls PLAYER|stamina PLAYER: of the club's side", tellFact},
    {"last-score", ": the club's points in its last match", tellLastScore},
};

}
}
