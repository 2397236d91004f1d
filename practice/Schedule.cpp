#include "practice/Schedule.h"

#include "practice/League.h"
#include "practice/PracticeServer.h"

#include <cmath>

namespace practice::schedule {

namespace {

constexpr int gamesOfAFirstDay = 8;

const std::vector<Value>& rosterOf(int team)
{
    static auto& all = *new std::map<int, std::vector<Value>>;
    if (all.contains(team))
        return all[team];
    std::vector<Value>& roster = all[team];
    for (const Value& player : league::players())
        if (player["teamid"] == team && player["grade"] != "X")
            roster.push_back(player);
    return roster;
}

Line played(const Value& player, int day)
{
    const int id = player["playerid"].integer();
    const double points = player["pts"].number();
    int what = 0;
    const auto near = [&](double usual, double spread = 0.7) {
        return int(std::lround(usual * (1 + spread * league::luck(id, day, ++what))));
    };
    const auto usual = [&](const char* figure) { return near(player[figure].number()); };
    const auto ofAttempts = [&](int made, double rate) { return Shots {made, made + near((made + 0.5) * (1 / rate - 1))}; };
    const Shots twos = ofAttempts(near(points * 0.28), 0.52), threes = ofAttempts(near(points * 0.08), 0.4);
    return {id, std::min(46, near(9 + points * 1.5, 0.15)), {twos.made + threes.made, twos.tried + threes.tried}, threes,
        ofAttempts(near(points * 0.2), 0.8), usual("reb"), usual("ast"), usual("stl"), usual("blk"), usual("to"), usual("pf")};
}

// Half of a team plays, and the other half the next time: all of them with their usual figures would score 190 points.
std::vector<Line> playedBy(int team, int day)
{
    const std::vector<Value>& roster = rosterOf(team);
    std::vector<Line> lines;
    for (std::size_t i = day / 2 % 2; i < roster.size(); i += 2)
        lines.push_back(played(roster[i], day));
    return lines;
}

int pointsOf(const std::vector<Line>& lines)
{
    int points = 0;
    for (const Line& line : lines)
        points += line.points();
    return points;
}

}

bool Game::overOn(int today) const
{
    return day < today || (day == today && number + 1 < std::ssize(gamesOf(day)));
}

// The home side wins a level game with a free throw, and overtime is close.
std::vector<Line> Game::lines(int team) const
{
    std::vector<Line> own = playedBy(team, day);
    const int lead = pointsOf(own) - pointsOf(playedBy(team == home ? away : home, day));
    const int more = lead == 0 ? team == home : number == 1 ? std::max(0, -lead - 3) : 0;
    for (int i = 0; i < more && !own.empty(); ++i) {
        Shots& freeThrows = own[std::size_t(i) % own.size()].freeThrows;
        ++freeThrows.made;
        ++freeThrows.tried;
    }
    return own;
}

std::optional<Line> Game::lineOf(const Value& player) const
{
    if (player["grade"] == "X") // he is in no box score
        return played(player, day);
    for (const Line& line : lines(player["teamid"].integer()))
        if (player["playerid"] == line.playerId)
            return line;
    return {};
}

int Game::score(int team) const
{
    return pointsOf(lines(team));
}

std::vector<int> Game::periods(int team) const
{
    const int total = score(team), inTime = number == 1 ? std::min(score(home), score(away)) - 8 : total;
    std::vector<int> points;
    int left = inTime;
    for (int quarter = 1; quarter < 4; ++quarter) {
        points.push_back(inTime / 4 + int(std::lround(5 * league::luck(team, day, quarter))));
        left -= points.back();
    }
    points.push_back(left);
    if (total > inTime)
        points.push_back(total - inTime);
    return points;
}

// A round takes two days. One team stays where it is, the others go round it.
std::vector<Game> gamesOf(int day)
{
    constexpr int circle = teams - 1;
    const int round = day / 2 % circle, from = day % 2 == 0 ? 0 : gamesOfAFirstDay;
    std::vector<Game> games;
    for (int pair = from; pair < (from == 0 ? gamesOfAFirstDay : teams / 2); ++pair) {
        const int one = ConstantNames::First_Team + (round + pair) % circle;
        const int other = ConstantNames::First_Team + (pair == 0 ? circle : (round + circle - pair) % circle);
        games.push_back(pair % 2 == 0 ? Game {day, pair - from, one, other} : Game {day, pair - from, other, one});
    }
    return games;
}

std::vector<Game> lastOf(int team, int today, int count)
{
    std::vector<Game> games;
    for (int day = today; day >= std::max(0, today - 2 * count - 2); --day)
        for (const Game& game : gamesOf(day))
            if ((game.home == team || game.away == team) && game.overOn(today) && std::ssize(games) < count)
                games.push_back(game);
    return games;
}

std::string dayText(int day)
{
    int year = 0, month = 0, dayOfMonth = 0;
    std::sscanf(PracticeServer::date(day * PracticeServer::aDay).c_str(), "%d-%d-%d", &year, &month, &dayOfMonth);
    char text[40];
    std::snprintf(text, sizeof text, "%d-%02d-%02d", year, month, dayOfMonth);
    return text;
}

}
