// Achievements and statistics. kept("honours") holds the ids of those that a club has; the titles among them also stand in its
// record. Their points and titles are those of the client's own table.
#include "practice/Honours.h"
#include "platform/Json.h"
#include "practice/World.h"

namespace practice::honours {

namespace {

struct Goal {
    int id;
    const char* figure; // none: it is awarded
    int target;
};
constexpr Goal goals[] {{1, "level", 10}, {2, "level", 20}, {3, "level", 30}, {4, "level", 40}, {5, "studyTactic", 10},
    {6, "learnTalent", 30}, {7, "donate", 30}, {11, "wins", 25}, {12, "wins", 100}, {13, "wins", 500}, {14, "matches", 1000},
    {15, "regularWin", 30}, {16, "playoffSeries", 4}, {17, "hallWin", 30}, {18, "cupFirst", 3}, {19, "ladderWin", 30},
    {20, "arenaWin", 30}, {21, "extremeWin", 20}, {22, "famousWin", 10}, {41, "strengthen", 20}, {42, "strengthen", 300},
    {43, "synthesise", 10}, {44, "dismantle", 20}, {45, "exploreRing", 200}, {46, "mergeRings", 50}, {61, "scoutSign", 10},
    {62, "draftSign", 10}, {63, "auctionSign", 5}, {64, "swapPlayers", 10}, {65, "campDuel", 50}, {66, "collectCard", 30},
    {67, "completeTeam", 3}, {81, "finishMission", 40}, {82, "finishMission", 300}, {83, "daySign", 30}, {84, "rightAnswer", 100},
    {101, "addFriend", 10}, {102, "giveGift", 10}, {103, "cheer", 50}, {181, nullptr, 1}, {182, nullptr, 1}, {183, nullptr, 1},
    {184, nullptr, 1}};

// By their ids, from 1.
constexpr const char* statistics[] {"matches", "wins", "regularWin", "playoffSeries", "hallWin", "cupFirst", "ladderWin",
    "arenaWin", "rankFight", "campDuel", "scoutSign", "draftSign", "auctionSign", "swapPlayers", "strengthen", "collectCard",
    "exploreRing", "finishMission", "daySign"};

Value definitionOf(int id)
{
    static const Value table = json::read(data("../../assets/words/HonorWord"))["honor"];
    return table[std::to_string(id)];
}

// The same every time: up to three a level of what is common, and a few of what is rare.
int pastOf(const Club& club, const std::string& deed)
{
    unsigned mixed = unsigned(club.id());
    for (const char letter : deed)
        mixed = (mixed ^ unsigned(letter)) * 16777619u;
    const bool rare = deed.ends_with("First") || deed.ends_with("Second") || deed.ends_with("Third") || deed == "completeTeam";
    return club.level() * club.level() * int(20 + (mixed >> 8) % 40) / (rare ? 12000 : 1000);
}

bool isDue(const Club& club, const Goal& goal)
{
    return goal.figure && count(club, goal.figure) >= goal.target;
}

void awardWhatIsDue(const Club& club)
{
    for (const Goal& goal : goals)
        if (isDue(club, goal))
            award(club, goal.id);
}

const OnReady fromThePast(awardWhatIsDue);
const OnDeed afterADeed([](const Club& club, const std::string&, int) { awardWhatIsDue(club); });

Reply show(Guest& guest, const Value& asked)
{
    const Club club = clubs::of(guest.server, asked["teamId"].integer());
    if (!club)
        return {"HonorDataList", Value::emptyTable()};
    List<Value> achievements, figures;
    for (const Goal& goal : goals) {
        const int reached = has(club, goal.id) ? goal.target : goal.figure ? std::min(count(club, goal.figure), goal.target) : 0;
        achievements.push({{"id", goal.id}, {"num", reached}, {"max", goal.target}});
    }
    for (const char* const figure : statistics)
        figures.push({{"id", figures.count() + 1}, {"num", count(club, figure)}});
    return {"HonorDataList", {{"honorList", achievements}, {"countList", club == guest.club ? figures : List<Value>()}}};
}

const Orders orders = {{"honour", "ID: the club wins it", [](Order& order) { award(order.club, order.number(0)); }}};

const Answers answers = {{Service::getHonor, show}};

}

bool has(const Club& club, int id)
{
    return club.kept("honours").has(std::to_string(id))
        || ("," + club.all["teamInfo"]["honorIdGroup"].text()).find("," + std::to_string(id) + ",") != std::string::npos;
}

void award(const Club& club, int id)
{
    if (has(club, id))
        return;
    club.kept("honours").set(std::to_string(id), true);
    if (Value info = club.all["teamInfo"]; definitionOf(id)["title"].truth())
        info.set("honorIdGroup", info["honorIdGroup"].text() + std::to_string(id) + ",");
    club.push(Service::HONORCHANGE, says(std::to_string(id)));
}

int score(const Club& club)
{
    int sum = 0;
    for (const Goal& goal : goals)
        sum += isDue(club, goal) || has(club, goal.id) ? definitionOf(goal.id)["p"].integer() : 0;
    return sum;
}

int count(const Club& club, const std::string& figure)
{
    if (figure == "level")
        return club.level();
    if (figure == "wins" || figure == "matches")
        return club.team()["allWin"].integer() + (figure == "matches" ? club.team()["allLoss"].integer() : 0);
    return club.kept("deeds")[figure].integer() + (club.neighbour() ? pastOf(club, figure) : 0);
}

}
