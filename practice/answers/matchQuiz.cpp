// The quiz on the league's games. Picks are taken for tomorrow's; every other game but the last counts as one of the play-offs.
// kept("matchQuiz") has the picks by game, kept("matchQuizDue") those that are not paid yet.
#include "practice/Schedule.h"
#include "practice/World.h"

namespace practice::matchQuiz {

namespace {

constexpr int highestAward = 30, firstHour = 18;

bool isOpen(const PracticeServer& server)
{
    return !server.memory["quizClosed"].truth();
}

int currentDay(const PracticeServer& server)
{
    return server.day() + isOpen(server);
}

bool isLastOfDay(const schedule::Game& game)
{
    return game.number + 1 == std::ssize(schedule::gamesOf(game.day));
}

// The last game has its score only when the quiz has gone on to the next day's.
bool isPlayoff(const schedule::Game& game)
{
    return game.number % 2 == 0 && !isLastOfDay(game);
}

std::optional<schedule::Game> gameWithId(int id)
{
    for (const schedule::Game& game : schedule::gamesOf(std::max(0, id / 10)))
        if (game.id() == id)
            return game;
    return {};
}

// Made-up managers, and the real ones. Nobody made up cares for the day's last game.
int picksFor(PracticeServer& server, const schedule::Game& game, int team)
{
    return (isLastOfDay(game) ? 0 : 12 + (game.id() * 31 + team * 57) % 180)
        + int(std::ranges::count_if(
            clubs::all(server), [&](const Club& club) { return club.kept("matchQuiz")[std::to_string(game.id())] == team; }));
}

Value dayOf(const Club& club, int day)
{
    PracticeServer& server = club.server();
    List<Value> games;
    for (const schedule::Game& game : schedule::gamesOf(day)) {
        const bool over = game.overOn(server.day());
        const std::string time = std::to_string(firstHour + game.number / 2) + (game.number % 2 ? ":30" : ":00");
        games.push({{"id", game.id()}, {"gameId", game.id()}, {"homeId", game.home}, {"awayId", game.away},
            {"startTime", schedule::dayText(day).substr(5) + " " + time}, {"isPlayoff", int(isPlayoff(game))},
            {"topHomeCount", picksFor(server, game, game.home)}, {"topAwayCount", picksFor(server, game, game.away)},
            {"homeScore", over ? game.score(game.home) : 0}, {"awayScore", over ? game.score(game.away) : 0},
            {"myTopTeam", club.kept("matchQuiz")[std::to_string(game.id())].integer()}});
    }
    return {{"matchId", day}, {"guessMatchList", games}};
}

void payRightPicks(const Club& club)
{
    const Ref<Table> due = club.kept("matchQuizDue").copy().table();
    for (const auto& [id, team] : *due) {
        const schedule::Game game = *gameWithId(std::stoi(id));
        if (!game.overOn(club.server().day()))
            continue;
        club.kept("matchQuizDue").table()->remove(id);
        if (team == (game.score(game.home) > game.score(game.away) ? game.home : game.away))
            club.earn(coupons, std::min(club.level(), highestAward), "赛事竞猜");
    }
}

Reply list(Guest& guest, const Value&)
{
    const int day = currentDay(guest.server);
    return {"GuessMatchDataList",
        {{"currGuessMatchData", dayOf(guest.club, day)}, {"preGuessMatchData", dayOf(guest.club, day - 1)},
            {"matchTime", schedule::dayText(day)}, {"status", isOpen(guest.server) ? 2 : 1}}};
}

Reply pick(Guest& guest, const Value& asked)
{
    const std::optional<schedule::Game> game = gameWithId(asked["id"].integer());
    const int team = asked["topTeamId"].integer();
    if (!isOpen(guest.server) || !game || game->day != currentDay(guest.server) || (team != game->home && team != game->away))
        return refused("121101");
    const std::string id = std::to_string(game->id());
    if (guest.club.kept("matchQuiz").has(id))
        return refused("121102");
    guest.club.kept("matchQuiz").set(id, team);
    if (isPlayoff(*game))
        guest.club.kept("matchQuizDue").set(id, team);
    return done();
}

const OnNewDay payDay([](PracticeServer& server) {
    for (const Club& club : clubs::all(server))
        payRightPicks(club);
});

const Orders orders = {
    {"match-quiz", "open|closed: closed, its current games are today's, most of them over",
        [](Order& order) { order.server.memory.set("quizClosed", order.word(0) == "closed"); }},
};

const Answers answers = {{Service::MATCHQUIZINDEX, list}, {Service::MATCHQUIZSTART, pick}};

}
}
