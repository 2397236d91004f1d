#include "modules/friend/FriendMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Friend.h"
#include "common/util/ObjUtil.h"
#include "modules/friend/NormalMediator.h"
#include "platform/Text.h"
#include "records/club.h"
#include "records/generic.h"

namespace friends {

FriendMediator::FriendMediator(const Ref<FriendBack>& view)
    : Mediator(NAME, view, "Friend")
    , friendBack(view)
    , friendPane(view->friendPane)
    , addFriendPane(make<AddFriendPane>([self = Weak(this)](const std::string& name) {
        if (const Ref<FriendMediator> here = self.lock())
            here->ask(Service::ADDFRIEND, {{"friendTeamId", 0}, {"teamName", name}});
    }))
{
    hears(Service::FRIENDONLINE, "online", &FriendMediator::respondToOnline);
    hears(Service::ADDFRIEND, "addFriend", &FriendMediator::respondToAddFriend);
    hears(Service::LEAGUECHAT, "leagueChat", nobody);
    on("delFriend", nobody);
    on("chatPrivate", nobody);
    on("createMain", &FriendMediator::respondToCreateMain);
    on("friendsChanged", &FriendMediator::respondToFriendsChanged);
    on("showRecent", &FriendMediator::respondToShowRecent);
    on("friendList", &FriendMediator::respondToFriendList);
    on("closeFriend", &FriendMediator::hidePane); // the module stays: private lines come through it
    on("closePane", &FriendMediator::respondToClosePane);
}

void FriendMediator::onRegister()
{
    friendBack->onTap("fb", [this] { respondToCreateMain(); });
    friendBack->onTap("chatCloseBtn", [this] { switchWorld(); });
    friendPane->onTap("btn_hide", [this] { hidePane(); });
    friendPane->onTap("mc_add", [this] { addFriendPane->show(this); });
    friendPane->onTap("mc_friend", [this] { refreshFriends(); });
    friendPane->onTap("mc_recent", [this] { respondToShowRecent(); });
    friendPane->onMotto = [this](const std::string& motto) { changeMotto(motto); };

    facade->registerMediator(make<NormalMediator>(*this));
    for (const Ref<ChatData>& missed : std::exchange(Global::chatArr, {}))
        sendNotification("newMsg", missed);
}

// --- The panel ------------------------------------------------------------------------------------------------------

void FriendMediator::respondToCreateMain()
{
    respondToFriendsChanged();
    friendBack->slideIn();
    tell("Chat", "hideOpt");
}

void FriendMediator::respondToFriendsChanged()
{
    if (friendPane->status == FriendPane::friendsTab)
        refreshFriends();
    else
        friendPane->showRecent(recent_ = proxy->getRecentData());
}

void FriendMediator::refreshFriends()
{
    friendPane->select(FriendPane::friendsTab);
    friendPane->showFriends();
    askWhoIsOnline(Friend::friendArr);
}

void FriendMediator::respondToFriendList()
{
    if (friendPane->status == FriendPane::friendsTab)
        friendPane->showFriends();
}

void FriendMediator::respondToShowRecent()
{
    recent_ = proxy->getRecentData();
    friendPane->select(FriendPane::recentTab);
    friendPane->showRecent(recent_);
    askWhoIsOnline(recent_);
}

void FriendMediator::askWhoIsOnline(const List<Ref<FriendUserData>>& clubs)
{
    if (!clubs.empty())
        ask(Service::FRIENDONLINE, {{"friendTeamId", Friend::getFriendStr(clubs)}}, Overlay::none);
}

// It tells of the clubs that were asked about, in whichever list they stand, and of no others. A group that was opened since
// stays open.
void FriendMediator::respondToOnline(Ref<FriendLineDataList> online, const Echo& asked)
{
    const std::string ids = "," + asked["friendTeamId"].text() + ",";
    List<Ref<FriendUserData>> told;
    for (const List<Ref<FriendUserData>>& clubs : {Friend::friendArr, recent_})
        for (const Ref<FriendUserData>& club : clubs)
            if (ids.find("," + text::ofNumber(ObjUtil::toNumber(club->teamId)) + ",") != ids.npos)
                told.push(club);
    Friend::setLine(online->list, told);
    friendPane->status == FriendPane::friendsTab ? friendPane->showFriends(false) : friendPane->showRecent(recent_);
}

void FriendMediator::hidePane()
{
    friendBack->slideOut([] { tell("Chat", "showOpt"); });
}

void FriendMediator::respondToClosePane()
{
    tell("Chat", "showOpt");
    beRemove();
}

// --- What the manager changes ---------------------------------------------------------------------------------------

void FriendMediator::respondToAddFriend(Ref<FriendResponseData> reply)
{
    if (reply->stat != 0) {
        const std::string why = Global::error(std::to_string(reply->stat));
        return addFriendPane->stage() ? addFriendPane->showError(why) : CommonUIGet::alertBox(why);
    }
    addFriendPane->close();
    CommonUIGet::alertBox(w("addSuccess"));
    if (reply->friend_)
        Friend::updateFriend(reply->friend_);
    refreshFriends();
}

void FriendMediator::changeMotto(const std::string& motto)
{
    ask(Service::FRIENDCHANGESTR, {{"des", motto}}, Overlay::none, {this, motto_.show(motto)});
}

void FriendMediator::showWorld(bool on)
{
    worldOn_ = on;
    friendBack->write("chatCloseBtn/face/txt", w(on ? "closeWorld" : "openWorld"));
    friendBack->part("chatCloseBtn/face/lit")->visible(on);
}

void FriendMediator::switchWorld()
{
    const bool on = !worldOn_;
    ask(Service::CHATOPEN, {{"config", on ? 1 : 0}}, Overlay::none, {this, world_.show(on)});
    if (on)
        CommonUIGet::alertBox(w("worldIsOpen"));
    else
        CommonUIGet::alertBox(w("worldIsClosed"), 3000);
}

}
