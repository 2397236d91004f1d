#include "modules/famousPK/FamousRules.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "modules/famousPK/FamousPKConst.h"

namespace famousPK {

bool playsKind(int kind)
{
    return Global::isPkNow && Global::pkType == kind;
}

void watchOwnMatch()
{
    tell("Main", "viewPk", Global::myTeamId);
}

void showTeam(View& card, int place, std::string_view nameField)
{
    const int team = FamousPKConst::teams.at(std::size_t(place));
    const double size = card.part("logoTxt")->width();
    card.part<Clip>("star")->stopAt(place + 1);
    card.put("logoTxt", CommonUIGet::getTeamLogo(std::to_string(team), {.w = size, .h = size}));
    card.write(nameField, Player::getKXLTeamName(team));
}

Ref<PKDynastyRoomData> summaryOf(const MyPKDynastyRoomData& room)
{
    const Ref<PKDynastyRoomData> summary = make<PKDynastyRoomData>();
    int members = 0, levels = 0;
    for (const Ref<PKDynastyUserData>& slot : room.userList) {
        if (slot->isRoomOwner == 1)
            summary->teamName = slot->teamName;
        members += slot->grade > 0;
        levels += std::clamp<int>(slot->grade, 0, 1000);
    }
    summary->roomId = room.roomId;
    summary->roomUserCount = members;
    summary->grade = members == 0 ? 0 : levels / members;
    return summary;
}

std::optional<int> bonusOf(const PKDynastyUserData& member, int slot)
{
    std::optional<int> bonus;
    for (int at = 0; member.warmUpList && at < std::min(member.warmUpList->warmUpInfo.count(), FamousPKConst::slots); ++at)
        if (const PKDynastyWarmUpData& games = *member.warmUpList->warmUpInfo[std::size_t(at)]; games.teamNum == slot + 1)
            bonus = games.buffer;
    return bonus;
}

}
