#include "practice/Campaign.h"

#include "common/ConstantNames.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Matches.h"
#include "practice/World.h"

#include <chrono>

namespace practice::campaign {

namespace {

using namespace std::chrono;

year_month_day dateOf(int game)
{
    return sys_days(2010y / October / 26) + days(2 * game + game / 12);
}

int winnerOf(const Value& series)
{
    return series["homeScore"] == 4 ? series["homeId"].integer() : series["awayScore"] == 4 ? series["awayId"].integer() : 0;
}

}

Value league()
{
    static const Value all = json::read(data("campaign"));
    return all;
}

int levelOf(int teamId)
{
    const int team = teamId % 1000;
    return league()["teams"][std::to_string(team)]["grade"].integer()
        + (team <= ConstantNames::Last_Team ? (teamId / 1000 - 1) * 10 : 0);
}

double strengthOf(int teamId)
{
    constexpr double byType[] {0, 1, 1.1, 1.15, 1.25}; // season, post-season, world tour, all-star tour
    return byType[teamId / 1000];
}

Club computerTeam(PracticeServer& server, int teamId, const Club& rival)
{
    constexpr int season = 1, highest = 45;
    const int type = teamId / 1000, team = teamId % 1000;
    const Value row = league()["teams"][std::to_string(team)];
    const bool star = league()["stars"].list().contains(teamId);
    if (row.none() || !(star || teamId == 3133 || (type >= 1 && type <= 3 && team <= ConstantNames::Last_Team)))
        return {};
    const int level = levelOf(teamId), keepsUp = rival && type == season ? rival.salaries() * (40 + 5 * level) / 100 : 0;
    int pays = level;
    while (pays < highest && Club::salaryCapOf(pays + 1) * 8 / 10 <= keepsUp)
        ++pays;
    const Club made = matches::computerTeam(server, teamId, row["name"].text(), std::to_string(star ? teamId : team), pays);
    made.team().set("grade", level);
    return made;
}

// --- The regular season ---------------------------------------------------------------------------------------------

Season::Season(const Club& club)
    : club_(club)
    , books_(club.kept("campaign"))
    , own_(club.team()["leagueTeamId"].integer())
{
}

void Season::begin()
{
    Value lines = Value::emptyTable();
    for (int team = ConstantNames::First_Team; team <= ConstantNames::Last_Team; ++team)
        lines.set(std::to_string(team), {{"teamId", team}, {"win", 0}, {"loss", 0}, {"score", 0}});
    books_.set("lines", lines);
    books_.set("scores", List<Value>());
    books_.set("series", List<Value>());
}

int Season::opponentOf(int game) const
{
    return game < 0 || game >= games ? 0 : 101 + (own_ - 101 + 1 + game * 8 % 29) % 30;
}

void Season::record(int own, int other)
{
    PracticeServer& server = club_.server();
    const int opponent = opponentOf(played());
    for (int team = ConstantNames::First_Team; team <= ConstantNames::Last_Team; ++team) {
        const Value line = books_["lines"][std::to_string(team)];
        const bool won = team == own_ ? own > other
            : team == opponent        ? other > own
                                      : server.chance(levelOf(1000 + team) * 7 - 20);
        increase(line, won ? "win" : "loss");
        increase(line, "score", team == own_ ? own : team == opponent ? other : 85 + server.random(30));
    }
    books_["scores"].list().push(std::to_string(own) + ":" + std::to_string(other));
}

void Season::arrange(int gamesPlayed, int place)
{
    begin();
    for (const char* const conference : {"east", "west"}) {
        const List<Value> teams = league()[conference].list().copy();
        if (teams.remove(own_))
            teams.insert(std::size_t(std::max(0, place - 1)), own_);
        for (int at = 0; at < teams.count(); ++at) {
            const int wins = gamesPlayed * (20 - at) / 26;
            books_["lines"].set(teams[std::size_t(at)].text(),
                {{"teamId", teams[std::size_t(at)]}, {"win", wins}, {"loss", gamesPlayed - wins},
                    {"score", gamesPlayed * (110 - at)}});
        }
    }
    const int wins = books_["lines"][std::to_string(own_)]["win"].integer();
    for (int game = 0; game < gamesPlayed; ++game) {
        const bool won = (game + 1) * wins / gamesPlayed > game * wins / gamesPlayed;
        const int other = 88 + game * 7 % 20, lead = 1 + game * 5 % 12;
        books_["scores"].list().push(std::to_string(other + (won ? lead : -lead)) + ":" + std::to_string(other));
    }
}

List<Value> Season::table(const char* conference) const
{
    const List<Value> lines;
    for (const Value& team : league()[conference].list())
        lines.push(books_["lines"][team.text()]);
    const auto worth = [](const Value& line) { return std::pair(line["win"].integer(), line["score"].integer()); };
    lines.sort([&](const Value& a, const Value& b) { return worth(a) > worth(b); });
    return lines;
}

Value Season::recordOf(int team) const
{
    const Value line = books_["lines"][std::to_string(team)];
    return {{"win", line["win"].integer()}, {"loss", line["loss"].integer()}};
}

int Season::place() const
{
    return table(league()["east"].list().contains(own_) ? "east" : "west").indexOf(books_["lines"][std::to_string(own_)]) + 1;
}

Value Season::overview() const
{
    const int month = int(unsigned(dateOf(std::min(played(), games - 1)).month()));
    Value all = fixturesOf(month);
    all.set("east", table("east"));
    all.set("west", table("west"));
    all.set("month", month);
    all.set("nextTeamId", opponentOf(played()));
    all.set("parentTeamId", opponentOf(played() - 1));
    return all;
}

Value Season::fixturesOf(int number) const
{
    const List<Value> fixtures;
    unsigned length = 0;
    for (int game = 0; game < games; ++game) {
        const year_month_day date = dateOf(game);
        if (date.month() != month(unsigned(number)))
            continue;
        length = unsigned((date.year() / date.month() / last).day());
        const std::string day = std::to_string(int(date.year())) + "-" + text::twoDigits(unsigned(number)) + "-"
            + text::twoDigits(unsigned(date.day()));
        fixtures.push({{"teamId", opponentOf(game)}, {"pkTime", day + " 19:30:00"},
            {"score", game < played() ? books_["scores"][game].text() : ""}});
    }
    return {{"vsList", fixtures}, {"maxDayNum", length}};
}

// --- The post-season ------------------------------------------------------------------------------------------------

void Season::drawBracket()
{
    books_.set("series", List<Value>());
    for (const char* const conference : {"west", "east"}) {
        const List<Value> lines = table(conference);
        for (const std::size_t seed : {0u, 3u, 2u, 1u})
            series().push({{"homeId", lines[seed]["teamId"]}, {"awayId", lines[7 - seed]["teamId"]}, {"homeScore", 0},
                {"awayScore", 0}, {"orderBy", series().count() + 1}});
    }
}

Value Season::ownSeries() const
{
    return series().find(
        [this](const Value& one) { return winnerOf(one) == 0 && (one["homeId"] == own_ || one["awayId"] == own_); });
}

int Season::seriesOpponent() const
{
    const Value own = ownSeries();
    return own[own["homeId"] == own_ ? "awayId" : "homeId"].integer();
}

bool Season::champion() const
{
    return series().count() == finalSeries && winnerOf(series().last()) == own_;
}

// The others keep step with the club. When its series is over they finish theirs, and without it the whole bracket.
bool Season::recordSeriesGame(bool won)
{
    const Value own = ownSeries();
    if (own.none())
        return false;
    playOthers();
    increase(own, (own["homeId"] == own_) == won ? "homeScore" : "awayScore");
    const auto running = [](const Value& one) { return winnerOf(one) == 0; };
    while (ownSeries().none() && !(series().count() == finalSeries && !running(series().last())))
        std::ranges::any_of(series(), running) ? playOthers() : pairWinners();
    return winnerOf(own) == own_;
}

void Season::playOthers()
{
    for (const Value& one : series())
        if (winnerOf(one) == 0 && one != ownSeries())
            increase(one, club_.server().chance(56) ? "homeScore" : "awayScore");
}

// Series 9 is that of the winners of 1 and 2, and so on up to the final.
void Season::pairWinners()
{
    const std::size_t known = series().size();
    for (std::size_t from = 2 * (known - 8); from + 1 < known; from += 2)
        series().push({{"homeId", winnerOf(series()[from])}, {"awayId", winnerOf(series()[from + 1])}, {"homeScore", 0},
            {"awayScore", 0}, {"orderBy", series().count() + 1}});
}

}
