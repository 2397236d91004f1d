#include "practice/Leagues.h"
#include "practice/Ranks.h"
#include "practice/World.h"

// The rankings of clubs and of leagues. Clubs stand by level, then by wins.
namespace practice::rankings {

namespace {

// The place of each club is written into its record on the way.
std::vector<Club> ranked(PracticeServer& server)
{
    std::vector<Club> all = clubs::outlines(server);
    std::ranges::sort(
        all, {}, [](const Club& club) { return std::tuple(-club.level(), -club.team()["allWin"].integer(), club.id()); });
    int place = 0;
    for (const Club& club : all)
        club.team().set("rankAll", ++place);
    return all;
}

Reply clubsPage(Guest& guest, const Value& asked)
{
    const List<Value> rows;
    for (const Club& club : ranked(guest.server)) {
        if (club.name().find(asked["teamName"].text()) == std::string::npos)
            continue;
        const ClubLeague league = leagues::of(club);
        Value row {{"leagerName", league ? league.name() : ""}};
        for (const char* const field : {"teamId", "teamName", "teamLogo", "grade", "rankAll", "allWin", "allLoss"})
            row.set(field, club.team()[field]);
        rows.push(row);
    }
    const PageOfRows page(rows, asked);
    return {"TeamList", {{"teamList", page.rows}, {"page", page.page}}};
}

const Answers answers = {
    {Service::RANKTEAM, clubsPage},
    {Service::RANKLEAGUE, [](Guest& guest, const Value& asked) { return leagues::listed(guest.server, asked); }},
};

// The office shows the club's place before anybody has asked for the ranking.
const OnLoad ownPlace(
    [](const Club& club, Value& load) { load["teamInfo"]["team"].set("rankAll", ranks::amongClubs(club.server(), club.id())); });

}
}

int practice::ranks::amongClubs(PracticeServer& server, int clubId)
{
    const std::vector<Club> all = rankings::ranked(server);
    return int(std::ranges::find(all, clubId, &Club::id) - all.begin()) + 1;
}
