#include "common/ConstantNames.h"
#include "practice/Schedule.h"
#include "practice/World.h"

// The league's games and standings, and the totals and fixtures of a club.
namespace practice {

namespace {

constexpr int gamesOfTheStandings = 20;

// --- The league -----------------------------------------------------------------------------------------------------

Reply todaysGames(Guest& guest, const Value&)
{
    const int today = guest.server.day();
    const List<Value> games;
    for (const schedule::Game& game : schedule::gamesOf(today)) {
        const bool over = game.overOn(today);
        games.push({{"gameBoxid", std::to_string(game.id())}, {"homeTeamId", game.home}, {"awayTeamId", game.away},
            {"homeTeamScore", over ? game.score(game.home) : 0}, {"awayTeamScore", over ? game.score(game.away) : 0},
            {"status", int(over)}, {"dateTime", schedule::dayText(today) + (over ? " 已结束" : " 未开赛")}});
    }
    return {"KXLGameInfoList", {{"infoList", games}}};
}

List<Value> linesOf(const schedule::Game& game, int team)
{
    const List<Value> lines;
    for (const schedule::Line& line : game.lines(team)) {
        Value shown = {{"playerId", line.playerId}, {"fgMA", line.shots.text()}, {"threePMA", line.threes.text()},
            {"ftMA", line.freeThrows.text()}, {"starter", lines.size() < 5}};
        for (const auto& [field, figure] : {std::pair {"min", line.minutes}, {"reb", line.reb}, {"ast", line.ast},
                 {"stl", line.stl}, {"blk", line.blk}, {"to", line.to}, {"pf", line.pf}, {"pts", line.points()}})
            shown.set(field, std::to_string(figure));
        lines.push(shown);
    }
    return lines;
}

Value scoresOf(const schedule::Game& game, int team)
{
    const List<Value> scores;
    for (const int points : game.periods(team))
        scores.push(points);
    scores.push(game.score(team));
    return {{"scores", scores}};
}

Reply leagueBoxScore(Guest& guest, const Value& asked)
{
    const int id = asked["gameBoxId"].integer();
    Value box = {{"gameBoxid", std::to_string(id)}};
    for (const schedule::Game& game : schedule::gamesOf(std::max(0, id / 10))) {
        if (game.id() != id)
            continue;
        box.set("homeTeamId", game.home);
        box.set("awayTeamId", game.away);
        box.set("time", schedule::dayText(game.day));
        if (!game.overOn(guest.server.day()))
            break;
        box.set("playerScoreHome", linesOf(game, game.home));
        box.set("playerScoreAway", linesOf(game, game.away));
        box.set("scoreHome", scoresOf(game, game.home));
        box.set("scoreAway", scoresOf(game, game.away));
    }
    return {"KXLGameData", box};
}

Value standingOf(int team, int today)
{
    std::vector<bool> won;
    for (const schedule::Game& game : schedule::lastOf(team, today, gamesOfTheStandings))
        won.push_back((game.score(game.home) > game.score(game.away)) == (team == game.home));
    const int wins = int(std::count(won.begin(), won.end(), true));
    const int streak = int(std::find(won.begin(), won.end(), !won.front()) - won.begin());
    return {{"teamId", team}, {"win", wins}, {"loss", int(won.size()) - wins}, {"winLoss", won.front() ? streak : -streak},
        {"areaId", team < ConstantNames::First_Team + schedule::teams / 2 ? 1 : 2}};
}

Reply standings(Guest& guest, const Value&)
{
    const List<Value> all;
    for (int team = ConstantNames::First_Team; team <= ConstantNames::Last_Team; ++team)
        all.push(standingOf(team, guest.server.day()));
    all.sort([](const Value& a, const Value& b) { return a["win"].integer() > b["win"].integer(); });
    std::map<int, int> places;
    for (Value team : all)
        team.set("rank", ++places[team["areaId"].integer()]);
    return {"KxlTeamList", {{"kxlTeamList", all}}};
}

// --- The club -------------------------------------------------------------------------------------------------------

Reply playerTotals(Guest& guest, const Value&)
{
    const List<Value> lines;
    for (const Value& player : guest.club.players()) {
        const Value totals = guest.club.kept("figures")[player["playerId"].text()];
        Value line = totals.none() ? Value::emptyTable() : totals.copy();
        line.set("playerId", player["playerId"]);
        line.set("teamId", guest.club.id());
        lines.push(line);
    }
    return {"PKPlayerStatData", {{"statList", lines}}};
}

Reply resetTotals(Guest& guest, const Value& asked)
{
    guest.club.kept("figures").table()->remove(asked["playerId"].text());
    return playerTotals(guest, asked);
}

// Whoever sets a match for a later time writes it into kept("fixtures")["list"]: {at, type, name}.
Reply fixtures(Guest& guest, const Value&)
{
    const List<Value> coming;
    const List<Value> all = guest.club.kept("fixtures")["list"].list().copy();
    all.sort([](const Value& a, const Value& b) { return a["at"].number() < b["at"].number(); });
    for (const Value& one : all)
        if (one["at"].number() > guest.server.now())
            coming.push({{"time", PracticeServer::date(one["at"].number())}, {"type", one["type"]}, {"name", one["name"]}});
    return {"MyCourseDataList", {{"list", coming}}};
}

void addFixture(Order& order)
{
    const List<Value> all = order.club.kept("fixtures")["list"].list();
    all.push({{"at", order.server.now() + order.number(0) * 3600'000.0}, {"type", order.number(1)},
        {"name", order.words.size() > 2 ? order.from(2) : ""}});
    order.club.kept("fixtures").set("list", all);
}

const Answers answers = {
    {Service::KXLGAMEINFO, todaysGames},
    {Service::KXLGAMEDATA, leagueBoxScore},
    {Service::KXLTEAMDATA, standings},
    {Service::MYPLAYERGAMEDATA, playerTotals},
    {Service::MYPLAYERDATARESET, resetTotals},
    {Service::MYFIXTURES, fixtures},
};

const Orders orders = {{"fixture", "HOURS TYPE [NAME]: the club has a match of that type (1 to 5) ahead", addFixture}};

}
}
