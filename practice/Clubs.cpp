#include "practice/Clubs.h"

#include "common/ConstantNames.h"
#include "common/stores/newClubStars.h"
#include "platform/Json.h"
#include "practice/Accounts.h"
#include "practice/Hooks.h"
#include "practice/League.h"

namespace practice::clubs {

namespace {

constexpr int wornAt[] = {1, 2, 4, 5, 6}; // the types of equipment

// Eight players, so that a seat is free, who leave a tenth of the cap for one more; or dearer ones.
std::string squadOfLevel(int level, unsigned seed, double dearer = 1)
{
    return league::squadAround(
        newClubStars[seed % newClubStars.size()], seed, int(dearer * Club::salaryCapOf(level) * 9 / 10), 3);
}

// The best article of a type that a club of this level may have, up to a quality.
int bestArticle(int type, int level, int quality)
{
    int best = 0;
    for (const Value& row : league::articles())
        if (row["type"] == type && row["grade"].integer() <= level && row["color"].integer() <= quality)
            best = row["id"].integer();
    return best;
}

void equip(const Club& club)
{
    const int level = club.level();
    for (const Value& player : club.players())
        for (const Value& worn : usualSet(level, player["position"].integer())) {
            Value article = club.giveEquipment(worn["equiId"].integer(), "");
            article.set("playerId", player["playerId"]);
            article.set("grade", worn["grade"]);
        }
    for (const int type : wornAt)
        if (level >= 9)
            club.giveEquipment(bestArticle(type, level, type == 6 ? 4 : 3), "");
}

void stock(const Club& club)
{
    struct Row {
        int level, item, count;
    };
    constexpr Row rows[] = {{1, 111, 3}, {1, 112, 3}, {1, 114, 3}, {1, 128, 5}, {1, 132, 3}, {5, 115, 1}, {5, 117, 2},
        {5, 120, 1}, {6, 101, 2}, {9, 301, 8}, {9, 302, 4}, {9, 306, 1}, {9, 307, 1}, {12, 107, 5}, {13, 309, 5}, {15, 171, 80},
        {20, 303, 2}, {20, 308, 1}};
    for (const Row& row : rows)
        if (club.level() >= row.level)
            club.give(row.item, row.count, "");
}

void setFigures(const Club& club, int level)
{
    const std::pair<const char*, int> fields[] = {{"grade", level}, {experience, Club::experienceFor(level)},
        {"priceGrade", Club::salaryCapOf(level)}, {"giftCount", level}, {"helpStep", pastTheGuide}, {coupons, 500 + 60 * level},
        {funds, 1000 + 400 * level}, {points, 200 + 80 * level}, {"allWin", 7 * (level - 1)}, {"allLoss", 3 * (level - 1)}};
    for (const auto& [field, value] : fields)
        club.team().set(field, value);
}

// They take over seats and contracts of the bench, so the free seat and the room under the cap stay.
void signMatesOfStar(const Club& club)
{
    for (const int mate : {3989, 3442}) {
        const Value spare = club.players().find([](const Value& one) { return one["position"] == 0; });
        club.release(spare["playerId"].integer(), "");
        club.sign(mate, spare["buyPrice"].integer(), "", {{"fromType", spare["fromType"]}});
    }
}

// Its players have become dear since it signed them, and what they wear is strengthened as far as it goes.
constexpr double risen = 1.5;
void season(const Club& club)
{
    constexpr int highest = 12;
    for (Value player : club.players())
        player.set("buyPrice", int(player["buyPrice"].number() / risen));
    for (Value article : club.equipment())
        if (article["playerId"].truth())
            article.set("grade", highest);
}

// Gives a club that was just founded the past of one of this level.
void raise(const Club& club, int level)
{
    setFigures(club, level);
    equip(club);
    stock(club);
    OnReady::run(club);
    club.kept("ledger").table()->clear();
}

}

List<Value> usualSet(int level, int place)
{
    constexpr int green = 2;
    const List<Value> articles;
    for (int i = 0; i < std::min(5, level / 6) && place > 0; ++i)
        articles.push({{"equiId", bestArticle(wornAt[i], level, green)}, {"grade", (level + 3 * i + place) / 10}});
    return articles;
}

const List<Value>& neighbours()
{
    static const List<Value> rows = json::read(data("clubs")).list();
    return rows;
}

std::vector<Club> all(PracticeServer& server)
{
    std::vector<Club> clubs;
    const Ref<Table> kept = server.memory["clubs"].table();
    for (const auto& [place, club] : *kept)
        clubs.emplace_back(server, club);
    return clubs;
}

std::vector<Club> outlines(PracticeServer& server)
{
    std::vector<Club> clubs = all(server);
    for (const Value& row : neighbours())
        if (std::ranges::find(clubs, row["teamId"].integer(), &Club::id) == clubs.end())
            setFigures(clubs.emplace_back(server, Value {{"teamInfo", {{"team", row.copy()}}}}), row["grade"].integer());
    return clubs;
}

Club among(const std::vector<Club>& known, int teamId)
{
    const auto found = std::ranges::find(known, teamId, &Club::id);
    return found == known.end() ? Club() : *found;
}

Club of(PracticeServer& server, int teamId)
{
    if (const Club founded = among(all(server), teamId))
        return founded;
    const Value row = neighbours().find([teamId](const Value& one) { return one["teamId"] == teamId; });
    if (row.none())
        return {};
    const int level = row["grade"].integer();
    const Club made = Club::found(server, teamId, row["teamName"].text(), squadOfLevel(level, static_cast<unsigned>(teamId)),
        ConstantNames::First_Secretary + teamId % 8);
    for (const char* const field : {"teamLogo", "description"})
        made.team().set(field, row[field]);
    server.memory["clubs"].set("neighbour " + std::to_string(teamId), made.all);
    OnFound::run(made);
    raise(made, level);
    return made;
}

Club named(PracticeServer& server, const Value& name)
{
    for (const Club& club : all(server))
        if (club.name() == name.text())
            return club;
    return of(
        server, neighbours().find([&](const Value& row) { return row["teamName"].text() == name.text(); })["teamId"].integer());
}

Club found(PracticeServer& server, const std::string& place, const std::string& name, const std::string& squad, int secretary)
{
    const auto managers = std::ranges::count_if(all(server), [](const Club& club) { return !club.neighbour(); });
    const Club club = Club::found(server, 10001 + static_cast<int>(managers), name, squad, secretary);
    for (const int row : {20, 26}) {
        Value other = neighbours()[static_cast<std::size_t>(row)].copy();
        other.set("type", 2);
        other.set("online", row == 20);
        club.friends().push(other);
    }
    server.memory["clubs"].set(place, club.all);
    OnFound::run(club);
    return club;
}

Club ready(PracticeServer& server, const std::string& account, const std::string& name, int level)
{
    if (level < 0 || level > 50)
        throw std::invalid_argument("a club's level lies between 1 and 50");
    Value kept = accounts::of(server, account);
    if (!kept.has("passwordHash")) // its manager may have changed it
        accounts::setPassword(kept, "secret");
    if (!kept["email"].truth())
        kept.set("email", account + "@example.com");
    const std::string place = accounts::placeOf(kept["userId"], 100);
    if (server.memory["clubs"].has(place))
        return Club(server, server.memory["clubs"][place]);
    if (level == 0)
        return found(server, place, name, league::squadAround(newClubStars.front(), 1), ConstantNames::First_Secretary);
    const bool seasoned = account == seasonedAccount;
    const Club club = found(server, place, name, squadOfLevel(level, 0, seasoned ? risen : 1), ConstantNames::First_Secretary);
    club.team().set("teamLogo", "101");
    if (account == sampleAccount)
        signMatesOfStar(club);
    raise(club, level);
    if (seasoned)
        season(club);
    return club;
}

}
