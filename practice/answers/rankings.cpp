#include "practice/Leagues.h"
#include "practice/World.h"

// The rankings of clubs and of leagues. Clubs stand by level, then by wins.
namespace practice::rankings {

namespace {

// Everybody's place is written into his record on the way.
std::vector<Club> ranked(PracticeServer& server)
{
    for (const Value& row : clubs::neighbours())
        clubs::of(server, row["teamId"].integer());
    std::vector<Club> all = clubs::all(server);
    std::ranges::sort(
        all, {}, [](const Club& club) { return std::tuple(-club.level(), -club.team()["allWin"].integer(), club.id()); });
    int place = 0;
    for (const Club& club : all)
        club.team().set("rankAll", ++place);
    return all;
}

Reply clubsPage(Guest& guest, const Value& asked)
{
    std::vector<Club> all = ranked(guest.server);
    std::erase_if(all, [part = asked["teamName"].text()](const Club& club) { return club.name().find(part) == part.npos; });
    const int size = std::max(1, asked["pageSize"].integer()), page = std::max(1, asked["pageNo"].integer());
    const int count = static_cast<int>(all.size());
    const List<Value> rows;
    for (int index = (page - 1) * size; index < std::min(count, page * size); ++index) {
        const Value team = all[static_cast<std::size_t>(index)].team();
        Value row = Value::emptyTable();
        for (const char* const field : {"teamId", "teamName", "teamLogo", "grade", "rankAll", "leagerName", "allWin", "allLoss"})
            if (team.has(field))
                row.set(field, team[field]);
        rows.push(row);
    }
    return {"TeamList", {{"teamList", rows}, {"page", {{"currPage", page}, {"pageSize", (count + size - 1) / size}}}}};
}

const Answers answers = {
    {Service::RANKTEAM, clubsPage},
    {Service::RANKLEAGUE, [](Guest& guest, const Value& asked) { return leagues::listed(guest.server, asked); }},
};

// The office shows the club's place before anybody has asked for the ranking.
const OnLoad ownPlace([](const Club& club, Value& load) {
    const auto ahead
        = std::ranges::count_if(clubs::neighbours(), [&](const Value& row) { return row["grade"].integer() >= club.level(); });
    load["teamInfo"]["team"].set("rankAll", static_cast<int>(ahead) + 1);
});

}
}
