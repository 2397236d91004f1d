#include "modules/myTeamPlayer/MyTeamPlayerMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/LoginState.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/PlayerInfo.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/Firing.h"
#include "common/stores/Player.h"
#include "common/stores/RestingRoom.h"
#include "common/stores/RookieConst.h"
#include "common/util/StateUtil.h"
#include "common/util/say.h"

namespace myTeamPlayer {

namespace {

enum Mode { ownClub, onePlayer };
constexpr int unlock = 0, lock = 1;

// Each request carries the whole list, and builds on the one before, which may still wait for its answer.
struct SentLocks {
    std::optional<std::string> last; // until it is refused
    int times = 0;
    int granted = 0; // the latest of these times
};
SentLocks& sentLocks = perLogin<SentLocks>();

void locksGranted(const Echo& asked, int time)
{
    if (asked["tp"] == unlock)
        Player::teamInfo->teamPwd->isApplyReturn = 0;
    if (time < sentLocks.granted)
        return;
    sentLocks.granted = time;
    Player::teamInfo->teamPwd->lockPlayers = asked["lockPlayers"].text();
    tell("Court", "flushLineup");
    tell("Swap", "flushSwapPlayer");
}

}

MyTeamPlayerMediator::MyTeamPlayerMediator(const Ref<MyTeamPlayerBack>& back)
    : Mediator("myTeamPlayerMediator", back, "MyTeamPlayer")
    , back_(back)
    , equM(make<PlayerEquMediator>(*this))
    , needed_(make<Needed>(*this, [this] { beRemove(); }))
{
    hears(Service::VIEWTEAM, "viewTeam", &MyTeamPlayerMediator::respondToViewTeam);
    hears(Service::PLAYERPRICECHANGE, "playerPriceChangeddd", &MyTeamPlayerMediator::respondToPlayerPriceChangeddd);
    hears(Service::KXLPLAYERFIVEDAYDATA, "showKXLPlayerData", &MyTeamPlayerMediator::respondToShowKXLPlayerData);
    hears(Service::TRADELOG, "tradeLogForPlayerInfo", &MyTeamPlayerMediator::respondToTradeLogForPlayerInfo);
    hears(Service::FIREPLAYER, "firePlayer", &MyTeamPlayerMediator::respondToFirePlayer);
    hears(Service::SwapRoomPlayer, "swapRoomPlayer", &MyTeamPlayerMediator::respondToSwapRoomPlayer);
    hears(Service::UNORLOCKPLAYER, "lockPlayer", &MyTeamPlayerMediator::respondToLockPlayer);
    on("viewTeamPlayer", &MyTeamPlayerMediator::respondToViewTeamPlayer);
    on("viewPlayer", &MyTeamPlayerMediator::respondToViewPlayer);
    on("playersChanged", &MyTeamPlayerMediator::respondToPlayersChanged);
}

void MyTeamPlayerMediator::onRegister()
{
    facade->registerMediator(equM);
    back_->closesModule(this);
    const auto open = [this](int id) {
        choose(id);
        showInfo(false);
    };
    back_->init({
        .pressed = [this](int id) { choose(id); },
        .opened = open,
        .slotTapped = [this](EquPosItem& slot) { equM->equOver(slot); },
        .positionChosen = [this](const std::string& position) { turnTo(position, 0); },
        .pageChosen = [this](int page) { turnTo("", page); },
    });

    const int mode = std::exchange(RookieConst::myteamType, ownClub);
    const Value handed = std::exchange(RookieConst::playerObj, {});
    if (mode == onePlayer)
        respondToViewPlayer(handed);
    else
        showPlayers(mode == ownClub ? Roster() : Roster(handed.object<TeamPlayerList>()));
}

void MyTeamPlayerMediator::onRemove()
{
    tell("Court", "flushLineup");
    if (comparePane)
        comparePane->leave();
}

// --- The list -------------------------------------------------------------------------------------------------------

// Without a player the first one is the current one.
void MyTeamPlayerMediator::showPlayers(Roster club, int playerId)
{
    club_ = std::move(club);
    back_->bg->title(w(club_.isMe() ? "title" : "otherTitle"));
    const List<Ref<TeamPlayerData>> order = club_.inOrder();
    currPlayerId = playerId == 0 && !order.empty() ? order.first()->playerId : playerId;
    turnTo("", order.indexOf(club_.getPlayerDataById(playerId)) >= MyTeamPlayerBack::secondPageFrom);
}

void MyTeamPlayerMediator::turnTo(const std::string& position, int page)
{
    const bool otherOrder = position != cuurPosString || page != curPage;
    cuurPosString = position;
    curPage = page;
    backToList();
    if (otherOrder)
        back_->scrollPane->refreshPane();
}

void MyTeamPlayerMediator::backToList()
{
    showOverList(nullptr);
    redraw();
}

void MyTeamPlayerMediator::showOverList(const Ref<DisplayObject>& pane)
{
    back_->remove(back_->find("PlayerInfo").get());
    equM->equBack->leave();
    if (pane)
        back_->add(pane);
}

void MyTeamPlayerMediator::redraw()
{
    back_->showRows(club_, cuurPosString, curPage);
    choose(currPlayerId);
}

void MyTeamPlayerMediator::choose(int playerId)
{
    currPlayerId = playerId;
    if (const Ref<TeamPlayerData> entry = club_.getPlayerDataById(playerId); entry && equM->equBack->parent())
        equM->equBack->showPlayer(*entry, club_);
}

void MyTeamPlayerMediator::respondToViewTeamPlayer()
{
    needed_->forget();
    showPlayers({});
}

void MyTeamPlayerMediator::respondToViewPlayer(Value who)
{
    curPId = who["pid"].integer();
    awaitedClub_ = who["tid"].number();
    needed_->forget();
    if (awaitedClub_ == Global::myTeamId)
        return showViewPlayer({});
    needed_->ask(Service::VIEWTEAM, {{"teamId", awaitedClub_}});
}

void MyTeamPlayerMediator::respondToViewTeam(Ref<TeamPlayerList> other, const Echo& asked)
{
    const bool another = !asked.unasked() && asked["teamId"].number() != awaitedClub_;
    if (!another && needed_->came(Service::VIEWTEAM))
        showViewPlayer(Roster(other));
}

void MyTeamPlayerMediator::showViewPlayer(const Roster& club)
{
    showPlayers(club, curPId);
    if (club.getPlayerDataById(curPId))
        showInfo(true);
}

void MyTeamPlayerMediator::respondToPlayersChanged()
{
    if (club_.isMe() && !needed_->waiting())
        club_.getPlayerDataById(currPlayerId) ? redraw() : backToList();
}

// --- A player's card ------------------------------------------------------------------------------------------------

void MyTeamPlayerMediator::showInfo(bool closesScreen)
{
    const Ref<TeamPlayerData> entry = club_.getPlayerDataById(currPlayerId);
    if (!entry)
        return;
    const Roster::Gains gains = club_.gains(currPlayerId);
    const Ref<PlayerInfo>& playerPane = PlayerInfo::getInstance();
    showOverList(playerPane);
    playerPane->place(0, 0);
    playerPane->init(Roster::catalogued(currPlayerId),
        {.salary = say::millions(entry->buyPrice),
            .power = club_.isMe() ? entry->power : 100,
            .attackExtra = gains.attack,
            .defenceExtra = gains.defence,
            .asker = moduleName});
    playerPane->setBtn(cardButtons());
    playerPane->directCloseSetM(this, closesScreen);
}

std::vector<Ref<DisplayObject>> MyTeamPlayerMediator::cardButtons()
{
    std::vector<Ref<DisplayObject>> buttons;
    const auto offer = [&](bool given, const char* name, const Task& act) {
        if (!given)
            return;
        const Ref<GeneralBtn> button = make<GeneralBtn>(true, GeneralBtn::quiet);
        button->name = name;
        button->init(w(name), Callback(this, act));
        buttons.push_back(button);
    };
    const bool own = club_.isMe();
    offer(own, "fireBtn", [this] { Firing(currPlayerId).ask(*this); });
    offer(own, "rankBtn", [this] { viewPlayerRank(); });
    offer(true, "tradeLogBtn", [this] { ask(Service::TRADELOG, {{"playerId", currPlayerId}}); });
    offer(own && Global::isOpenRoom(), "restBtn", [this] { RestingRoom::exchange(*this, currPlayerId, 0); });
    return buttons;
}

void MyTeamPlayerMediator::respondToPlayerPriceChangeddd(Ref<MoneyList> prices)
{
    PlayerInfo::getInstance()->takePrices(*prices);
}

void MyTeamPlayerMediator::respondToShowKXLPlayerData(Ref<KXLScorePlayerDataList> games)
{
    PlayerInfo::getInstance()->showPlayerFiveDataPane(games->playerId, games->list);
}

void MyTeamPlayerMediator::viewPlayerRank()
{
    tell("Main", "showModule", List<Value> {"viewPlayerRank", Roster::catalogued(currPlayerId)->name}, "RankTop");
}

void MyTeamPlayerMediator::respondToTradeLogForPlayerInfo(Ref<TradeLogDataList> deals, const Echo& asked)
{
    if (!showsCard() || asked["playerId"].integer() != currPlayerId)
        return; // he has gone on to something else
    if (!comparePane)
        comparePane = make<ComparePane>();
    comparePane->show(deals);
}

// --- Out of the squad -----------------------------------------------------------------------------------------------

// By now the manager may be looking at another player or club.
void MyTeamPlayerMediator::showOwnWithout(int playerId)
{
    if (showsOwnClub() && playerId == currPlayerId)
        showPlayers({});
}

void MyTeamPlayerMediator::respondToFirePlayer(Ref<DefaultData> reply, const Echo& asked)
{
    if (!Firing::answered(*reply))
        return;
    showOwnWithout(asked["playerId"].integer());
    tell("Draft", "refreshPlayers");
}

void MyTeamPlayerMediator::respondToSwapRoomPlayer(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(Global::word("PushRoomSuccess"));
    showOwnWithout(asked["playerId"].integer());
}

// --- Locks ----------------------------------------------------------------------------------------------------------

void MyTeamPlayerMediator::toggleLock()
{
    Player::getPlayerIsLock(currPlayerId) ? openLock() : closeLock();
}

// A lock is worth nothing without the second password that opens it.
void MyTeamPlayerMediator::closeLock()
{
    if (!Player::teamInfo->teamPwd || Player::teamInfo->teamPwd->flag != 1)
        return EngineInter::openPanelAndTell("GameManage", "setSecondPwd");
    CommonUIGet::confirmBox(w("lockPlayer"), this, [this, id = currPlayerId] { sendLock(id, lock); });
}

void MyTeamPlayerMediator::openLock()
{
    const Task release = [this, id = currPlayerId] { sendLock(id, unlock); };
    if (StateUtil::isInputPwd)
        CommonUIGet::confirmBox(w("unLockPlayer"), this, release);
    else
        CommonUIGet::alertInputPwd(this, release);
}

void MyTeamPlayerMediator::sendLock(int playerId, int mode)
{
    TeamPwdData& own = *Player::teamInfo->teamPwd;
    sentLocks.last = Player::getLockPlayers(playerId, mode, sentLocks.last.value_or(*own.lockPlayers));
    Value request = {{"lockPlayers", *sentLocks.last}, {"tp", mode}};
    if (mode == unlock)
        request.set("pwd", StateUtil::secondPwd);
    const auto answered = [time = ++sentLocks.times](Ref<DefaultData> reply, const Echo& asked) {
        if (reply->val == "0")
            locksGranted(asked, time);
        else if (time == sentLocks.times)
            sentLocks.last.reset();
    };
    ask(Service::UNORLOCKPLAYER, request, {nullptr, answered});
}

void MyTeamPlayerMediator::respondToLockPlayer(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    if (!refused(*reply))
        CommonUIGet::alertBox(w(asked["tp"] == lock ? "lockSuc" : "unLockSuc"));
    redraw();
}

}
