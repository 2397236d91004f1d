#include "practice/Squad.h"

#include "common/stores/twins.h"
#include "common/stores/vireoTable.h"
#include "modules/vireoTeam/VireoTeamConstants.h"
#include "platform/Text.h"
#include "practice/League.h"
#include "practice/Matches.h"

namespace practice::squad {

List<Value> room(const Club& club)
{
    if (!club.all.has("room"))
        club.all.table()->set("room", List<Value>());
    return club.all["room"].list();
}

bool has(const Club& club, int playerId)
{
    return !club.player(playerId).none()
        || !room(club).find([&](const Value& one) { return one["playerId"] == playerId; }).none();
}

bool locked(const Club& club, int playerId)
{
    const std::string all = "," + club.all["teamInfo"]["teamPwd"]["lockPlayers"].text();
    return all.find("," + std::to_string(playerId) + ",") != std::string::npos;
}

bool canSpare(const Club& club, const Value& player)
{
    return std::ranges::count_if(club.players(), [&](const Value& one) {
        return !(one == player) && one["fromType"] != timeLimited;
    }) >= 5;
}

// Best is who plays there; beside his twin nobody comes on while there is anybody else.
static void promote(const Club& club, int slot)
{
    const auto plays = [&](const Value& one) { return league::plays(league::player(one["playerId"].integer()), slot); };
    const auto besideHisTwin = [&](const Value& one) {
        const int place = club.player(twinOf(one["playerId"].integer()))["position"].integer();
        return place != 0 && place != slot;
    };
    const auto suits = [&](const Value& one) { return std::pair(!besideHisTwin(one), plays(one)); };
    Value heir;
    for (const Value& one : club.players())
        if (slot > 0 && one["position"] == 0 && (heir.none() || suits(one) > suits(heir)))
            heir = one;
    if (!heir.none())
        heir.set("position", slot);
}

Value letGo(const Club& club, int playerId, const std::string& why)
{
    promote(club, club.player(playerId)["position"].integer());
    return club.release(playerId, why);
}

void fillCourt(const Club& club)
{
    for (int slot = 1; slot <= 5; ++slot)
        if (std::ranges::none_of(club.players(), [slot](const Value& one) { return one["position"] == slot; }))
            promote(club, slot);
    club.tellPlayers();
}

std::optional<Reply> unfitFor(const Club& club, int leastStamina)
{
    if (matches::of(club.server(), club.id()))
        return refused("110108");
    if (club.salaries() > club.salaryCap())
        return refused("110104");
    if (std::ranges::any_of(club.players(), [=](const Value& one) { return one["power"].integer() < leastStamina; }))
        return refused("110105");
    if (club.players().count() < 7)
        return refused("110106");
    return {};
}

const std::vector<Combination>& fixedCombinations()
{
    struct Row : Combination {
        Row(int, const char* members, double attack, double defence, int group)
            : Combination {group, text::integers(members), attack, defence}
        {
        }
    };
    static const std::vector<Row> rows = vireoTable<Row>();
    static const std::vector<Combination> all(rows.begin(), rows.end());
    return all;
}

std::vector<Combination> combinationsOf(const Club& club)
{
    std::vector<Combination> all = fixedCombinations();
    for (const Value& trained : club.all["teamInfo"]["teamGroupList"].list()) {
        const int group = trained["groupId"].integer();
        const double attack = trained["jg"].number() / 100, defence = trained["fs"].number() / 100;
        if (group == VireoTeamConstants::myTeam && trained["flag"] == 1 && !trained["playerId"].text().empty())
            return {{group, text::integers(trained["playerId"].text()), attack, defence}};
        if (const auto fixed = std::ranges::find(all, group, &Combination::group); fixed != all.end()) {
            fixed->attack += attack;
            fixed->defence += defence;
        }
    }
    std::erase_if(all, [&](const Combination& one) {
        return std::ranges::count_if(one.members, [&](int member) { return !club.player(member).none(); }) < 3;
    });
    return all;
}

Reply noSuchPlayer()
{
    return refused("106001");
}

Reply isLocked()
{
    return refused("106002");
}

Reply tooFew()
{
    return refused("106003");
}

Reply inMatch()
{
    return refused("106004");
}

}
