// Missions follow what a club does and has. Each is open, done or claimed; that stands in kept("missions"), and for the daily
// ones in today("missions") or, while their reward waits, in kept("missionsDone").
#include "common/ConstantNames.h"
#include "common/stores/missionTable.h"
#include "platform/Text.h"
#include "practice/Leagues.h"
#include "practice/World.h"

#include <algorithm>
#include <cmath>

namespace practice {

namespace {

enum Type { rookie = 1, mainMission, normal, ofLeague, hidden };
enum State { open, isDone, claimed };
constexpr int firstGroup = 601, lastGroup = 612;

// --- What they ask ---

struct Goal {
    std::function<int(const Club&)> measure;
    int needed = 1;
};

Goal ever(const char* deed, int needed = 1)
{
    return {[deed](const Club& club) { return club.kept("deeds")[deed].integer(); }, needed};
}

Goal daily(const char* deed, int needed = 1)
{
    return {[deed](const Club& club) { return club.today("deeds")[deed].integer(); }, needed};
}

Goal wins(int needed)
{
    return {[](const Club& club) { return club.team()["allWin"].integer(); }, needed};
}

Goal tactics(int type, int needed)
{
    const auto ofType = [type](const Value& one) { return one["type"] == type; };
    return {[ofType](const Club& club) { return int(std::ranges::count_if(club.all["tactics"].list(), ofType)); }, needed};
}

Goal players(int needed, std::function<bool(const Club&, const Value&)> counts)
{
    return {[counts](const Club& club) {
                return int(std::ranges::count_if(club.players(), [&](const Value& one) { return counts(club, one); }));
            },
        needed};
}

Goal graded(std::string_view letters, int needed)
{
    return players(needed, [letters](const Club&, const Value& one) {
        return letters.find(league::player(one["playerId"].integer())["grade"].text().front()) != letters.npos;
    });
}

bool starts(const Value& player)
{
    return player["position"].integer() >= 1 && player["position"].integer() <= 5;
}

bool playsHisPlace(const Club&, const Value& player)
{
    return starts(player) && league::plays(league::player(player["playerId"].integer()), player["position"].integer());
}

bool startsEquipped(const Club& club, const Value& player)
{
    return starts(player)
        && std::ranges::any_of(club.equipment(), [&](const Value& one) { return one["playerId"] == player["playerId"]; });
}

int bestStrength(const Club& club)
{
    int best = 0;
    for (const Value& one : club.equipment())
        best = std::max(best, one["grade"].integer());
    return best;
}

int drafts(const Club& club)
{
    return club.kept("deeds")["guidedDraft"].integer() + club.kept("deeds")["enterDraft"].integer();
}

int inLeague(const Club& club)
{
    return club.team()["leagerID"].truth();
}

Goal goalOf(int id)
{
    static const std::map<int, Goal> goals = {
        // clang-format off
        {101, ever("changeLogo")}, {102, ever("scoutSign")}, {107, ever("strengthen")}, {108, ever("regularMatch")},
        {109, {drafts}}, {110, ever("wearEquipment")}, {111, ever("teamMatch")}, {114, {inLeague}},
        {115, ever("regularWin")}, {116, ever("hallMatch")}, {117, ever("rightAnswer")}, {118, ever("addFriend")},
        {119, ever("hallWin")}, {120, ever("learnTalent", 3)}, {121, ever("swapPlayers")}, {122, ever("preSeasonMatch")},
        {123, ever("studyTactic")}, {124, ever("changeTactic")}, {125, ever("substitute")}, {126, ever("useMatchItem")},

        {200, players(5, playsHisPlace)}, {201, tactics(1, 3)}, {202, tactics(2, 3)}, {203, ever("appointCoach")},
        {204, players(5, startsEquipped)}, {205, {bestStrength, 5}}, {206, wins(20)}, {207, ever("regularSeason")},
        {208, wins(100)}, {209, wins(300)}, {210, ever("playoffSeries")}, {211, ever("worldTour")}, {212, graded("ASX", 3)},
        {213, graded("SX", 1)}, {214, graded("SX", 3)}, {215, ever("rentRoom")}, {216, ever("pourDrink")},
        {217, ever("allStarTour")},

        {301, daily("hallMatch", 3)}, {302, daily("enterCup")}, {303, daily("viewScouts")}, {304, daily("seasonMatch")},
        {305, daily("enterDraft")}, {306, daily("teamMatch")}, {307, daily("ladderMatch")},
        {401, daily("donate")}, {402, daily("buyInLeague")}, {403, daily("finishQuiz")}, {404, daily("swapPlayers")},
        {405, daily("hallWin")}, {501, daily("winMatch")}, {502, daily("playMatch", 5)},
        // clang-format on
    };
    return id >= firstGroup && id <= lastGroup ? ever("preSeasonGroup", id - firstGroup + 1) : goals.at(id);
}

// --- Which a club has ---

// What stands behind a key in "moneyFP=20,propsid=116|116".
std::string field(const char* pairs, const std::string& key)
{
    for (const std::string& pair : text::split(pairs, ","))
        if (pair.starts_with(key + "="))
            return pair.substr(key.size() + 1);
    return "";
}

const MissionRow* rowOf(int id)
{
    const auto found = std::ranges::find(missionTable, id, &MissionRow::id);
    return found == std::end(missionTable) ? nullptr : found;
}

bool forBeginners(const MissionRow& row)
{
    return field(row.require, "grade>").find('|') != std::string::npos;
}

int levelOf(const MissionRow& row)
{
    return forBeginners(row) ? 0 : text::toInt(field(row.require, "grade>"));
}

Value statesOf(const Club& club, const MissionRow& row)
{
    return row.type >= normal ? club.today("missions") : club.kept("missions");
}

// The daily ones that are done and not claimed, with their day: their rewards wait beyond midnight.
Value waiting(const Club& club)
{
    return club.kept("missionsDone");
}

State stateOf(const Club& club, const MissionRow& row)
{
    const std::string id = std::to_string(row.id);
    return waiting(club).has(id) ? isDone : State(statesOf(club, row)[id].integer());
}

void setState(const Club& club, const MissionRow& row, State state)
{
    const std::string id = std::to_string(row.id);
    const Value done = waiting(club)[id];
    waiting(club).table()->remove(id);
    if (row.type >= normal && state == isDone)
        waiting(club).set(id, club.server().day());
    else if (done.none() || done == club.server().day()) // after an earlier day's, today's is still open
        statesOf(club, row).set(id, int(state));
}

bool isOutgrown(const Club& club, const MissionRow& row)
{
    const bool leftBehind
        = (row.type == rookie && club.level() >= rookiesBelowLevel) || (forBeginners(row) && club.level() >= beginnersBelowLevel);
    return leftBehind && stateOf(club, row) != isDone;
}

// A beginner gets his missions one by one, so that each match of his first evening brings something to do. Last come those
// that are dear, or need other managers.
bool isDue(const Club& club, const MissionRow& row)
{
    static const std::map<int, int> matchesBefore = {{118, 3}, {117, 4}, {303, 4}, {120, 5}, {216, 7}, {200, 9}, {305, 10},
        {201, 11}, {204, 12}, {205, 13}, {202, 14}, {203, 15}, {215, 17}, {114, 20}, {116, 6}, {119, 8}, {301, 10}, {111, 14},
        {306, 16}, {403, 12}, {405, 15}, {404, 18}, {402, 21}};
    const auto found = matchesBefore.find(row.id);
    const int onRecord = club.team()["allWin"].integer() + club.team()["allLoss"].integer(); // a card deletes defeats from it
    return found == matchesBefore.end() || club.level() >= rookiesBelowLevel
        || std::max(onRecord, club.kept("deeds")["playMatch"].integer()) >= found->second;
}

// The groups of the pre-season come one after the other.
const MissionRow* missionBefore(const MissionRow& row)
{
    return rowOf(row.id > firstGroup && row.id <= lastGroup ? row.id - 1 : text::toInt(field(row.require, "missionid")));
}

// The mission before holds it back only while the club can work on that one.
bool isListed(const Club& club, const MissionRow& row)
{
    const MissionRow* const before = missionBefore(row);
    const bool heldBack
        = before && stateOf(club, *before) == open && levelOf(*before) <= std::max(levelOf(row), 2) && !isOutgrown(club, *before);
    return row.type != hidden && club.level() >= levelOf(row) && !isOutgrown(club, row) && !heldBack && isDue(club, row)
        && (row.type != ofLeague || inLeague(club)) && stateOf(club, row) != claimed;
}

// Marks what has been reached, and says whether anything was.
bool catchUp(const Club& club)
{
    // What a ready club has reached already, it has claimed long ago.
    const bool past = club.kept("missions")["past"].truth();
    club.kept("missions").set("past", false);
    bool any = false;
    for (const MissionRow& row : missionTable) {
        if (stateOf(club, row) != open || !isListed(club, row))
            continue;
        if (const Goal goal = goalOf(row.id); goal.measure(club) >= goal.needed) {
            setState(club, row, past ? claimed : isDone);
            any = !past;
        }
    }
    return any;
}

bool canClaim(const Club& club)
{
    return std::ranges::any_of(
        missionTable, [&](const MissionRow& row) { return stateOf(club, row) == isDone && isListed(club, row); });
}

void tellChange(const Club& club)
{
    club.push(Service::TASKCHANGE, says(canClaim(club) ? "true" : "false"));
}

// Daily missions bring once, one and a half times or twice as much, in turns; for a beginner, whom they would carry over his
// first evening in leaps, always once.
int classOf(const Club& club, const MissionRow& row)
{
    const Value done = waiting(club)[std::to_string(row.id)]; // it brings what it promised that day
    const int day = done.none() ? club.server().day() : done.integer();
    return row.type >= normal && club.level() >= beginnersBelowLevel ? (day + row.id) % 3 : 0;
}

Reply list(Guest& guest, const Value&)
{
    const Club& club = guest.club;
    catchUp(club);
    const List<Value> records;
    for (const MissionRow& row : missionTable) {
        if (!isListed(club, row))
            continue;
        const Goal goal = goalOf(row.id);
        const bool ok = stateOf(club, row) == isDone;
        const int reached = ok ? goal.needed : goal.measure(club);
        records.push({{"id", row.id}, {"isOk", ok}, {"type", classOf(club, row)},
            {"temp", "（" + std::to_string(reached) + "/" + std::to_string(goal.needed) + "）"}});
    }
    return {"MissionList", {{"missionList", records}}};
}

// --- What they bring ---

void reward(const Club& club, const MissionRow& row)
{
    const std::string why = "任务奖励";
    const auto amount = [&, level = club.level()](const char* kind) {
        const auto terms = text::split(field(row.award, kind) + "+0", "+"); // "30", or "100+5*grade"
        const int whole = text::toInt(terms[0]) + level * text::toInt(text::split(terms[1], "*")[0]);
        return int(std::lround(whole * (1 + classOf(club, row) / 2.0)));
    };
    for (const char* const money : {funds, experience})
        club.earn(money, amount(money), why);
    if (const ClubLeague league = leagues::of(club))
        league.credit(club, amount("moneyJS"), amount("moneyGX"));
    for (const std::string& item : text::split(field(row.award, "propsid"), "|"))
        if (!item.empty())
            club.give(text::toInt(item), 1, why);
    for (const std::string& kind : text::split(field(row.award, "equiId"), "|"))
        if (!kind.empty())
            club.giveEquipment(text::toInt(kind), why);
}

Reply complete(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const MissionRow* const row = rowOf(asked["missionId"].integer());
    if (!row || !isListed(club, *row))
        return refused("100402");
    if (stateOf(club, *row) == open) {
        if (asked["flag"].integer() != 1)
            return refused("122101");
        if (row->type < normal)
            return refused("122102");
        if (!club.take(ConstantNames::Prop_TaskFinishCard, 1, "完成任务"))
            return lacksItem();
    }
    reward(club, *row);
    setState(club, *row, claimed);
    club.did("finishMission");
    if (row->type == normal || row->type == ofLeague)
        club.did(row->type == normal ? "dailyMission" : "leagueMission");
    if (!canClaim(club))
        tellChange(club);
    return done();
}

const Answers answers = {{Service::TASKLIST, list}, {Service::TASKCOMPLETE, complete}};

const OnReady withAPast([](const Club& club) {
    club.kept("missions").set("past", true);
    for (const int ofTheGuide : {101, 102, 122, 123, 124, 125, 126})
        setState(club, *rowOf(ofTheGuide), claimed);
});

const OnLoad icon([](const Club& club, Value& load) {
    catchUp(club);
    load["statData"].set("missionIsOk", canClaim(club));
});

const OnDeed follow([](const Club& club, const std::string& deed, int) {
    const bool moved = deed == "joinLeague" || deed == "leaveLeague"; // the league's missions come and go with it
    if (!club.neighbour() && (catchUp(club) || moved))
        tellChange(club);
});

const OnNewDay renew([](PracticeServer& server) {
    for (const Club& club : clubs::all(server))
        if (club.online())
            tellChange(club);
});

const Orders orders = {
    {"did", "DEED [TIMES]: the club has done this, as far as missions go",
        [](Order& order) { order.club.did(order.word(0), order.number(1, 1)); }},
};

}

}
