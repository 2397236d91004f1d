#include "modules/friend/NormalMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/unfriend.h"
#include "common/util/DateFormatUtil.h"
#include "common/util/ObjUtil.h"
#include "modules/friend/FriendRow.h"
#include "platform/Text.h"
#include "records/club.h"

namespace friends {

namespace {

constexpr const char* privateNotice = "1"; // the kind of the chat's notices

Ref<FriendUserData> summary(const Int64& teamId, const std::string& name, const std::string& logo = "-1", int grade = -1)
{
    const Ref<FriendUserData> club = make<FriendUserData>();
    club->teamId = teamId;
    club->teamName = name;
    club->teamLogo = logo;
    club->grade = grade;
    return club;
}

}

NormalMediator::NormalMediator(FriendMediator& panel)
    : Mediator(NAME, nullptr, "Friend")
    , m(panel)
{
    hears(Service::SHOWTEAMINFO, "showTeamInfo", &NormalMediator::respondToShowTeamInfo);
    hears(Service::BLACKOP, "blackOp", &NormalMediator::respondToBlackOp);
    on("createClient", &NormalMediator::respondToCreateClient);
    on("closeChatPane", &NormalMediator::respondToCloseChatPane);
    on("newMsg", &NormalMediator::respondToNewMsg);
    on("addRecent", &NormalMediator::respondToAddRecent);
    on("friendList", &NormalMediator::respondToFriendList);
    on("createMain", &NormalMediator::respondToFriendList);
    on("friendsChanged", &NormalMediator::respondToFriendList);
}

// --- The window -----------------------------------------------------------------------------------------------------

void NormalMediator::respondToCreateClient(Ref<ChatData> club)
{
    const double id = ObjUtil::toNumber(club->teamId);
    ask(Service::SHOWTEAMINFO, {{"teamId", id}, {"flag", 0}});
    if (!chatpane)
        buildPane();
    tell("Chat", "clearMsg", id, privateNotice);
    const Rect ground = chatpane->part("drag")->bounds();
    const double right = Global::mainWidth - ground.width, bottom = Global::mainHeight - ground.height;
    const bool inView = chatpane->parent() && Rect {0, 0, right, bottom}.holds({chatpane->x(), chatpane->y()});
    ObjUtil::addMC(Global::main, chatpane);
    if (!inView)
        chatpane->place(right / 2, bottom / 2);
    chatpane->addUser(summary(club->teamId, club->teamName));
}

void NormalMediator::buildPane()
{
    const auto byHub = [this](const char* notification) {
        return [this, notification] { tell("Main", notification, FriendRow::asChatData(*chatpane->peer())); };
    };
    chatpane = make<ChatPane>(m.proxy);
    chatpane->onSend = [this](const std::string& text) { send(text); };
    chatpane->addAction("blackBtn", "ADDBLACK", [this] { block(); });
    chatpane->addAction("tradeBtn", "TRADE", byHub("wantTrade"));
    chatpane->addAction("pkBtn", "PK", byHub("wantPK"));
    chatpane->addAction("viewBtn", "VIEWINFO", byHub("wantViewInfo"));
    chatpane->addAction("addBtn", "ADDFRIEND", byHub("wantFriend"));
    chatpane->addAction("delBtn", "DELFRIEND", [this] { remove(); });
}

void NormalMediator::respondToShowTeamInfo(Ref<TeamInfoShort> club)
{
    if (chatpane)
        chatpane->updateUser(ObjUtil::toNumber(club->teamId), club->logo, club->grade);
}

void NormalMediator::respondToCloseChatPane()
{
    if (chatpane)
        chatpane->leave();
}

// --- Lines ----------------------------------------------------------------------------------------------------------

void NormalMediator::respondToNewMsg(Ref<ChatData> said)
{
    m.proxy->addMsgToCache(*said, ObjUtil::toNumber(said->teamId));
    m.proxy->addRecentToCache(*summary(said->teamId, said->teamName, said->logo.present() ? *said->logo : "-1", said->grade));
    const bool chosen = chatpane && chatpane->peer() && chatpane->peer()->teamId == said->teamId;
    if (chosen)
        chatpane->showHistory();
    if (!chosen || !chatpane->historySeen())
        tell("Chat", "newMsg", said, privateNotice);
}

void NormalMediator::send(const std::string& text)
{
    const Ref<FriendUserData> peer = chatpane->peer();
    const double id = ObjUtil::toNumber(peer->teamId);
    ChatData said;
    said.teamId = Global::myTeamInfo->teamId;
    said.teamName = Global::myTeamInfo->teamName;
    said.msg = text;
    said.createTime = DateFormatUtil("HH:mm:ss").format(Clock::date());
    m.proxy->addMsgToCache(said, id);
    ask(Service::PRIVATE, {{"msg", text}, {"teamId", id}}, Overlay::none);
    if (peer->grade != -1 || Friend::checkFriend(id))
        m.proxy->addRecentToCache(*peer);
    chatpane->showHistory();
}

void NormalMediator::respondToAddRecent(Value club)
{
    const Ref<FriendUserData> asker = summary(
        ObjUtil::toInt64(club["teamId"].text()), club["teamName"].text(), club["teamLogo"].text(), club["grade"].integer());
    asker->online = true;
    m.proxy->addRecentToCache(*asker);
}

// --- Friend or not --------------------------------------------------------------------------------------------------

void NormalMediator::respondToFriendList()
{
    if (chatpane)
        chatpane->showRelation();
}

void NormalMediator::block()
{
    const Ref<FriendUserData> peer = chatpane->peer();
    CommonUIGet::confirmBox(w("blackFriend", text::escaped(peer->teamName)), this, [this, id = ObjUtil::toNumber(peer->teamId)] {
        ask(Service::BLACKOP, {{"type", 0}, {"friendTeamId", id}}, Overlay::none);
        chatpane->leave();
    });
}

void NormalMediator::respondToBlackOp(Ref<FriendResponseData> reply, const Echo& asked)
{
    if (refused(reply->stat))
        return;
    CommonUIGet::alertBox(w("blackSuccess"));
    if (reply->friend_)
        Friend::updateFriend(reply->friend_);
    if (const Ref<FriendUserData> blocked = Friend::checkFriend(asked["friendTeamId"].number()))
        blocked->type = FriendUserData::FRIEND_TYPE_BLACK_LIST;
    m.refreshFriends();
}

void NormalMediator::remove()
{
    const Ref<FriendUserData> peer = chatpane->peer();
    CommonUIGet::confirmBox(w("delFriend", text::escaped(peer->teamName)), this, [this, id = ObjUtil::toNumber(peer->teamId)] {
        chatpane->leave();
        unfriend(id, *this);
        m.refreshFriends();
    });
}

}
