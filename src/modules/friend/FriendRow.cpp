#include "modules/friend/FriendRow.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/cards/UserTips.h"
#include "common/stores/Friend.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace friends {

FriendRow::FriendRow(Ref<FriendUserData> club)
    : RowMC("Friend_FriendRow", "Friend")
    , data(std::move(club))
{
    constexpr int longestMotto = 10, shortened = 8;
    name = "friendRow";
    ObjUtil::setButton(this);
    write("nameTxt", (data->online ? "" : w("offline")) + data->teamName);
    write("gradeTxt", data->grade < 0 ? "" : "LV." + std::to_string(data->grade));
    const std::string& motto = data->description;
    write("txt_selfdom", text::length(motto) > longestMotto ? text::part(motto, 0, shortened) + ".." : motto);
    if (const Rect room = part("logoTxt")->bounds(); data->teamLogo != "-1")
        ImageUtil::loadTeamLogo(data->teamLogo, {.parent = this, .at = room, .index = count()});
    if (data->type == FriendUserData::FRIEND_TYPE_TWO_WAY)
        put("arrowtxt", art::make("TwowayArrowMc"));
    add(part("lamp"))->visible(data->online);
    part("nameTxt")->alpha(data->online ? 1 : 0.6);
    on(events::click, [this] { openMenu(); });
}

Ref<ChatData> FriendRow::asChatData(const FriendUserData& club)
{
    return OtherClub::of(club.teamId, club.teamName, club.teamLogo, club.grade);
}

void FriendRow::openMenu() const
{
    const Ref<FriendUserData> known = Friend::checkFriend(ObjUtil::toNumber(data->teamId));
    std::vector<std::string> actions = {"msg", "viewInfo", "pk", "trade", "friend"};
    const bool blocked = known && known->type == FriendUserData::FRIEND_TYPE_BLACK_LIST;
    if (blocked)
        actions = {"viewInfo", "friend", "del"};
    else if (known)
        actions = {"msg", "viewInfo", "pk", "trade", "addBlack", "del"};
    if (!blocked && OtherClub::canJoinTeam())
        actions.emplace_back("goPk");
    CommonUIGet::getUserTips(asChatData(*data), {}, actions);
}

}
