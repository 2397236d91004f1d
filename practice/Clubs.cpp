#include "practice/Clubs.h"

#include "platform/Json.h"
#include "practice/Accounts.h"
#include "practice/League.h"

namespace practice::clubs {

const List<Value>& neighbours()
{
    static const List<Value> rows = json::read(data("clubs")).list();
    return rows;
}

Club of(PracticeServer& server, int teamId)
{
    Value clubs = server.memory["clubs"];
    const Ref<Table> all = clubs.table();
    for (const auto& [place, club] : *all)
        if (Club(club).id() == teamId)
            return Club(club);
    const Value row = neighbours().find([teamId](const Value& one) { return one["teamId"] == teamId; });
    if (row.none())
        return {};
    const auto number = static_cast<unsigned>(teamId);
    const std::vector<int>& stars = league::forNewClubs();
    const int money = 4000 + 80 * row["grade"].integer();
    const Club made
        = Club::found(teamId, row["teamName"].text(), league::squadAround(stars[number % stars.size()], number, money), 101);
    for (const char* const field : {"teamLogo", "grade", "description"})
        made.team().set(field, row[field]);
    clubs.set(row["teamName"].text(), made.all);
    return made;
}

bool nameTaken(const PracticeServer& server, const Value& name)
{
    const Ref<Table> all = server.memory["clubs"].table();
    const auto named = [&](const Value& club) { return club["teamName"] == name; };
    return !neighbours().find(named).none()
        || std::any_of(all->begin(), all->end(), [&](const auto& one) { return named(Club(one.second).team()); });
}

Club found(PracticeServer& server, const std::string& place, const std::string& name, const std::string& squad, int secretary)
{
    Value clubs = server.memory["clubs"];
    const Club club = Club::found(10001 + static_cast<int>(clubs.table()->size()), name, squad, secretary);
    for (const int row : {20, 26}) {
        Value other = neighbours()[static_cast<std::size_t>(row)].copy();
        other.set("type", 2);
        other.set("online", row == 20);
        club.friends().push(other);
    }
    clubs.set(place, club.all);
    return club;
}

Club ready(PracticeServer& server, const std::string& account, const std::string& name)
{
    Value kept = accounts::of(server, account);
    accounts::setPassword(kept, "secret");
    return found(
        server, accounts::placeOf(kept["userId"], 100), name, league::squadAround(league::forNewClubs().front(), 1), 101);
}

}
