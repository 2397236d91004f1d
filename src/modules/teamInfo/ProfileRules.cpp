#include "modules/teamInfo/ProfileRules.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/stores/Friend.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace teamInfo {

namespace {

int placeOfGrade(const Ref<TeamPlayerData>& entry)
{
    static const std::vector<std::string> grades = text::split("X S+ S S- A+ A A- B+ B B- C+ C C- D+ D D- N", " ");
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(entry->playerId);
    const auto found = std::ranges::find(grades, player ? text::upper(player->grade) : "");
    return found == grades.end() ? -1 : int(found - grades.begin());
}

}

std::vector<Action> actionsFor(const TeamPlayerList& club)
{
    const double id = ObjUtil::toNumber(club.team->teamId);
    if (id <= ConstantNames::Npc_TeamId)
        return {};
    const bool playing = club.pkStat == 1, bothFree = !playing && !Global::isPkNow;
    const std::pair<Action, bool> rules[] {
        {Action::challenge, bothFree},
        {Action::watch, playing},
        {Action::message, true},
        {Action::trade, bothFree && club.online},
        {Action::befriend, !Friend::checkFriend(id)},
        {Action::honours, true},
        {Action::equipment, id != Global::myTeamId},
    };
    std::vector<Action> actions;
    for (const auto& [action, holds] : rules)
        if (holds)
            actions.push_back(action);
    return actions;
}

std::vector<Ref<TeamPlayerData>> byGrade(const List<Ref<TeamPlayerData>>& players)
{
    std::vector<Ref<TeamPlayerData>> sorted(players.begin(), players.end());
    std::ranges::stable_sort(sorted, {}, placeOfGrade);
    return sorted;
}

}
