// The hall of fame. kept("fame"): the matches that a manager has won since midnight. memory["rankKings"]: the clubs that
// have won the seasons of the rank fight.
#include "practice/Honours.h"
#include "practice/Leagues.h"
#include "practice/Rowdy.h"
#include "practice/World.h"

namespace practice::fame {
namespace {

constexpr int cups = 1, leagueHall = 2, starsOfTheDay = 3, achievements = 10, kings = 18;
constexpr int pointsOfATitle = 50, pastSeasons = 23, longestList = 40;

const std::map<int, std::string> figures {{4, "wins"}, {5, "matches"}, {6, "regularWin"}, {7, "playoffSeries"}, {8, "ladderWin"},
    {9, "arenaWin"}, {11, "campDuel"}, {12, "strengthen"}, {13, "collectCard"}, {14, "exploreRing"}, {15, "rightAnswer"},
    {19, "extremeWin"}};

using Counts = std::array<int, 3>;

struct Entry {
    Club club;
    Counts counts;
};

// Those who have anything to show, the best first.
std::vector<Entry> ranked(PracticeServer& server, const std::function<Counts(const Club&)>& countsOf)
{
    std::vector<Entry> entries;
    for (const Club& club : clubs::outlines(server))
        if (const Counts counts = countsOf(club); counts != Counts())
            entries.push_back({club, counts});
    std::ranges::sort(entries, std::greater(), [](const Entry& entry) { return std::pair(entry.counts, -entry.club.id()); });
    entries.resize(std::min<std::size_t>(entries.size(), longestList));
    return entries;
}

Value listOf(const List<Value>& rows, const std::vector<Entry>& entries)
{
    Value list {{"topList", rows}};
    if (!entries.empty())
        list.set("top1", {{"team", entries.front().club.team()}});
    return list;
}

Value rowOf(PracticeServer& server, int id, const std::string& name, const Counts& counts, int rank)
{
    return {{"id", id}, {"name", rowdy::name(server, name)}, {"oneCount", counts[0]}, {"twoCount", counts[1]},
        {"thirdCount", counts[2]}, {"rank", rank}};
}

Reply overall(Guest& guest, const Value&)
{
    const auto entries = ranked(guest.server, [](const Club& club) {
        const int titles = honours::count(club, "cupFirst") + honours::count(club, "dayFirst");
        return Counts {honours::score(club) + honours::count(club, "wins") + pointsOfATitle * titles};
    });
    List<Value> rows;
    for (const auto& [club, counts] : entries)
        rows.push({{"teamId", club.id()}, {"teamName", club.name()}, {"grade", club.level()}, {"score", counts[0]},
            {"rank", rows.count() + 1}, {"honorScore", honours::score(club)}});
    Value list = listOf(rows, entries);
    list.set("honorScore", honours::score(guest.club));
    return {"TeamTopDataList", list};
}

Counts countsIn(int category, const Club& club)
{
    if (category == cups || category == starsOfTheDay) {
        const std::string of = category == cups ? "cup" : "day";
        return {honours::count(club, of + "First"), honours::count(club, of + "Second"), honours::count(club, of + "Third")};
    }
    if (category == achievements)
        return {honours::score(club)};
    return figures.contains(category) ? Counts {honours::count(club, figures.at(category))} : Counts();
}

// By season. Some were played before the manager came.
List<Value> kingsOf(PracticeServer& server)
{
    if (!server.memory.has("rankKings")) {
        List<Value> ids;
        for (int season = 1; season <= pastSeasons; ++season)
            ids.push(clubs::neighbours()[std::size_t(season * season % 11)]["teamId"]);
        server.memory.set("rankKings", ids);
    }
    return server.memory["rankKings"].list();
}

// The last season first.
Reply pastKings(PracticeServer& server)
{
    const List<Value> ids = kingsOf(server);
    const std::vector<Club> known = clubs::outlines(server);
    std::vector<Entry> entries;
    List<Value> rows;
    for (int season = ids.count(); season > 0; --season)
        if (const Club king = clubs::among(known, ids[std::size_t(season - 1)].integer())) {
            entries.push_back({king, {}});
            rows.push(rowOf(server, king.id(), king.name(), {}, season));
        }
    return {"HOFRankData", listOf(rows, entries)};
}

// A league has the places that its members have won in tournaments.
Reply leaguesByCups(PracticeServer& server)
{
    std::vector<std::pair<Counts, ClubLeague>> entries;
    const std::vector<Club> known = clubs::outlines(server);
    for (const ClubLeague& league : leagues::all(server)) {
        Counts sum {};
        for (const Value& seat : league.seats())
            if (const Club member = clubs::among(known, seat["teamid"].integer()))
                std::ranges::transform(sum, countsIn(cups, member), sum.begin(), std::plus());
        entries.emplace_back(sum, league);
    }
    std::ranges::stable_sort(entries, std::greater(), [](const auto& entry) { return entry.first; });
    List<Value> rows;
    for (const auto& [counts, league] : entries)
        rows.push(rowOf(server, league.id(), league.name(), counts, rows.count() + 1));
    Value hall {{"topList", rows}};
    if (!entries.empty())
        hall.set("leagerData", entries.front().second.record());
    return Reply {"HOFRankLeagueData", hall}.as(Service::FAMOUSCOMMONB);
}

Reply category(Guest& guest, const Value& asked)
{
    const int id = asked["id"].integer();
    if (id == leagueHall)
        return leaguesByCups(guest.server);
    if (id == kings)
        return pastKings(guest.server);
    const auto entries = ranked(guest.server, [id](const Club& club) { return countsIn(id, club); });
    List<Value> rows;
    for (const auto& [club, counts] : entries)
        rows.push(rowOf(guest.server, club.id(), club.name(), counts, rows.count() + 1));
    return {"HOFRankData", listOf(rows, entries)};
}

Reply leagueCard(Guest& guest, const Value& asked)
{
    const ClubLeague league = leagues::of(guest.server, asked["leagerId"].integer());
    return league ? Reply {"LeagerData", league.record()} : nothing;
}

// --- The stars of the day -------------------------------------------------------------------------------------------

const OnDeed winsOfTheDay([](const Club& club, const std::string& deed, int times) {
    if (deed == "winMatch" && !club.neighbour())
        increase(club.kept("fame"), "wins", times);
});

// The three best neighbours win nine, six and three matches a day.
const OnNewDay placesOfTheDay([](PracticeServer& server) {
    for (const Club& club : clubs::all(server)) {
        const int wins = club.kept("fame")["wins"].integer();
        club.kept("fame").set("wins", 0);
        if (wins > 3)
            club.did(wins > 9 ? "dayFirst" : wins > 6 ? "daySecond" : "dayThird");
    }
});

const Answers answers = {{Service::FAMOUS, overall}, {Service::FAMOUSCOMMON, category}, {Service::FAMOUSLEAGUEINFO, leagueCard}};

}
}

void practice::honours::crown(PracticeServer& server, int teamId)
{
    constexpr int kingOfTheRanks = 183;
    fame::kingsOf(server).push(teamId);
    if (const Club king = clubs::among(clubs::all(server), teamId); king && !king.neighbour())
        award(king, kingOfTheRanks);
}
