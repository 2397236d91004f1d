#include "modules/chat/ChatMediator.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Friend.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "engine/ChatTag.h"
#include "engine/PadTest.h"
#include "modules/chat/ChatConst.h"
#include "modules/chat/ChatLine.h"
#include "platform/Text.h"
#include "records/club.h"

namespace chat {

namespace {

constexpr double throttle = 30; // milliseconds between two redraws for the lines of a match
constexpr double facesTop = 48; // the input stays in view
constexpr int onlyFriendsWrite = 3; // of the club's settings

bool unwelcome(const ChatData& said)
{
    const Ref<FriendUserData> known = Friend::checkFriend(ObjUtil::toNumber(said.teamId));
    return (!known || known->type == FriendUserData::FRIEND_TYPE_BLACK_LIST) && ObjUtil::getMyGameConfig(onlyFriendsWrite) == 1;
}

}

ChatMediator::ChatMediator(const Ref<ChatBack>& view)
    : Mediator(NAME, view, "Chat")
    , chatBack(view)
    , msgBox(make<MsgBox>(view->chatTop))
    , mini_(make<MiniChatMediator>(proxy, [this](ChatInput& input, int code) { send(input, code); }))
    , speaker_(make<SpeakMediator>([this](const std::string& line) { addLine(ChatConst::WORLD, line); }))
{
    hears(Service::WORLD, "chatWorld", &ChatMediator::respondToChatWorld);
    hears(Service::PK, "chatPK", &ChatMediator::respondToLine<Service::PK>);
    hears(Service::DRAFT, "chatDraft", &ChatMediator::respondToLine<Service::DRAFT>);
    hears(Service::TRADE, "chatTrade", &ChatMediator::respondToLine<Service::TRADE>);
    hears(Service::TEAM, "chatTeam", &ChatMediator::respondToLine<Service::TEAM>);
    hears(Service::TEAMFAMOUS, "chatTeamFamous", &ChatMediator::respondToLine<Service::TEAMFAMOUS>);
    hears(Service::FansSupportPK, "fansChat", &ChatMediator::respondToLine<Service::FansSupportPK>);
    hears(Service::LEAGUE, "chatLeague", &ChatMediator::respondToChatLeague);
    hears(Service::PRIVATE, "chatPrivate", &ChatMediator::respondToChatPrivate);
    hears(Service::SYS, "chatSys", &ChatMediator::respondToChatSys);
    hears(Service::ACHIEVE, "achieve", &ChatMediator::respondToAchieve);
    hears(Service::SPEAKER, "chatSpeaker"); // the hub has it first, and passes it on as "chatWorld"
    hears(Service::SWAP, "chatSwap", nobody);

    on("sysMsg", &ChatMediator::respondToSysMsg);
    on("changeChannel", &ChatMediator::respondToChangeChannel);
    on("leagueChange", &ChatMediator::respondToLeagueChange);
    on("flushChat", &ChatMediator::flushRich);
    on("hideOpt", &ChatMediator::respondToHideOpt);
    on("showOpt", &ChatMediator::respondToShowOpt);
    on("newMsg", &ChatMediator::respondToNewMsg);
    on("clearMsg", &ChatMediator::respondToClearMsg);
}

void ChatMediator::onRegister()
{
    ChatTop& bar = *chatBack->chatTop;
    bar.onChoose = [this](int code) { choose(code); };
    bar.speakBtn->callBack([this] { speaker_->open(); });
    bar.prv->callBack([this] {
        PadTest::CloseChatShowPP();
        msgBox->toggle();
    });
    ChatInput& input = *chatBack->chatInput;
    input.onSend = [this] { sendWord(); };
    input.inputTxt->on(events::change, [this, text = input.inputTxt.get()] { misdirected_ &= text->length() > 0; });
    input.showFaces = [this](FacePane& faces) {
        faces.show(*chatBack->parent(), std::floor((Global::mainWidth - faces.width()) / 2), facesTop);
    };
    input.addButton(
        "rub", w("rub"), [this] { clear(channel); }, GeneralBtn::quiet);

    if (!Global::leagueTopic.empty())
        addLine(ChatConst::LEAGUE, ChatLine::leagueTopic(w("topic") + Global::leagueTopic));
    facade->registerMediator(mini_);
    facade->registerMediator(speaker_);
    if (!Friend::rowArr.empty()) // unread when the link broke
        showWriter(*Friend::rowArr.last().as<MsgRow>()->cd);
    tell("Main", "showModule", {}, "Friend");
}

// --- Lines that come ------------------------------------------------------------------------------------------------

template <int code>
void ChatMediator::respondToLine(Ref<ChatData> said)
{
    const std::string line = ChatLine::swapWord(*said, code);
    proxy.storeMsg(code, line);
    if (const char* const host = ChatConst::channel(code)->host; host && !mini_->flushMini(code))
        tell(host, "msg", line);
    if (code == ChatConst::PK && Global::pkMain && Global::main == Global::pkMain)
        PadTest::chatSpace();
    drawNews(code);
}

void ChatMediator::respondToChatWorld(Ref<ChatData> said, const std::string& type)
{
    addLine(ChatConst::WORLD, ChatLine::swapWord(*said, type == "speak" ? Service::SPEAK : ChatConst::WORLD));
}

void ChatMediator::respondToChatLeague(Ref<ChatData> said)
{
    const bool notice = ObjUtil::toNumber(said->teamId) == 0;
    addLine(ChatConst::LEAGUE, notice ? ChatLine::leagueNotice(said->msg) : ChatLine::swapWord(*said, ChatConst::LEAGUE));
}

void ChatMediator::respondToChatSys(Ref<ChatData> said)
{
    addLine(ChatConst::WORLD, ObjUtil::swapColor(said->msg, "#ffffff"));
}

void ChatMediator::respondToAchieve(Ref<ChatData> said)
{
    addLine(ChatConst::WORLD, ChatLine::achievement(*said));
}

void ChatMediator::respondToSysMsg(const std::string& markup, const std::string& code)
{
    if (ChatConst::channel(text::toInt(code)))
        addLine(text::toInt(code), ChatLine::system(markup));
}

void ChatMediator::addLine(int code, const std::string& line)
{
    proxy.storeMsg(code, line);
    mini_->flushMini(code);
    drawNews(code);
}

// It shows at once where its channel does; else its tab blinks.
void ChatMediator::drawNews(int code)
{
    if (channel != code && !(channel == ChatConst::all && ChatConst::inAll(code)))
        return chatBack->chatTop->splashBtn(code);
    const double early = flushLast + throttle - Clock::now();
    if (channel != ChatConst::PK || early <= 0)
        flushRich();
    else if (!makeUp_)
        makeUp_ = later(early, this, [this] { flushRich(); });
}

void ChatMediator::flushRich()
{
    cancel(std::exchange(makeUp_, 0));
    flushLast = Clock::now();
    chatBack->chatTop->clearSplash(channel);
    chatBack->chatShow->show(channel, proxy.lines(channel));
}

// --- Lines that go --------------------------------------------------------------------------------------------------

void ChatMediator::sendWord()
{
    if (misdirected_)
        return CommonUIGet::alertBox(w("whichChannel"));
    send(*chatBack->chatInput, channel == ChatConst::all ? ChatConst::WORLD : channel);
}

// The server sends nothing back: the own line shows at once. What may not go out stays in the input.
void ChatMediator::send(ChatInput& input, int code)
{
    if (const std::string refusal = ChatProxy::checkWord(input.inputTxt->text(), code); !refusal.empty())
        return addLine(code, refusal);
    const std::string text = input.take();
    ChatData said;
    said.teamId = Global::myTeamInfo->teamId;
    said.teamName = Global::myTeamInfo->teamName;
    said.honorId = int(Global::myTeamInfo->honorId);
    said.msg = ObjUtil::filterChatWord(text);
    ask(code, {{"msg", said.msg}}, Overlay::none);
    chatBack->chatInput->storeWord(text);
    addLine(code, ChatLine::swapWord(said, code, true));
}

// --- Channels -------------------------------------------------------------------------------------------------------

void ChatMediator::choose(int code)
{
    misdirected_ = false;
    show(code);
}

// A room or the league brings its channel or takes it away. What he has written goes to neither before he has chosen.
void ChatMediator::changeChannel(int code, bool open)
{
    if (!open)
        chatBack->chatTop->closeChanel(code);
    const int next = open ? code : channel == code ? ChatConst::all : channel;
    misdirected_ |= next != channel && chatBack->chatInput->inputTxt->length() > 0;
    show(next);
}

void ChatMediator::show(int code)
{
    channel = code;
    chatBack->chatTop->show(code);
    flushRich();
}

void ChatMediator::respondToChangeChannel(Value what)
{
    const int code = what["chanel"].integer();
    proxy.clear(code);
    mini_->flushMini(code);
    changeChannel(code, what["op"] == 1);
}

void ChatMediator::respondToLeagueChange()
{
    changeChannel(ChatConst::LEAGUE, Global::myTeamInfo->leagerID != 0);
}

void ChatMediator::clear(int code)
{
    proxy.clear(code);
    flushRich();
}

// --- Private messages -----------------------------------------------------------------------------------------------

void ChatMediator::respondToChatPrivate(Ref<ChatData> said)
{
    if (!unwelcome(*said))
        tell("Friend", "newMsg", said);
}

void ChatMediator::respondToNewMsg(Ref<ChatData> said, const std::string& kind)
{
    if (unwelcome(*said))
        return;
    msgBox->addMsg(said, text::toInt(kind));
    showWriter(*said);
}

// Its logo blinks on the button until he opens the chat.
void ChatMediator::showWriter(const ChatData& said) const
{
    constexpr double headSize = 56;
    PadTest::chatTag->priChatHead->clear();
    ImageUtil::loadTeamLogo(said.logo, {.parent = PadTest::chatTag->priChatHead, .at = {0, 0, headSize, headSize}});
    PadTest::chatTag->showPriChatHead();
    PadTest::chatSpace();
}

void ChatMediator::respondToClearMsg(double teamId, const std::string& kind)
{
    msgBox->clearMsg(teamId, text::toInt(kind));
    if (Friend::rowArr.empty())
        PadTest::CloseChatShowPP();
}

}
