#include "modules/swap/SwapRoomMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/refusedInstead.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"

namespace swapping {

SwapRoomMediator::SwapRoomMediator(const Ref<View>& back, Task closeSwapRoom)
    : Mediator("swapRoomMediator", back, "Swap")
    , back_(back)
    , closeSwapRoom_(std::move(closeSwapRoom))
{
    hears(Service::SwapPlayerChange, "playerChange", &SwapRoomMediator::respondToPlayerChange);
    hears(Service::OkSwap, "confirmSwap", &SwapRoomMediator::respondToConfirmSwap);
    on("flushSwapPlayer", &SwapRoomMediator::respondToFlushSwapPlayer);
    on("playerPriceUpdate", &SwapRoomMediator::respondToPlayerPriceUpdate);
}

void SwapRoomMediator::askTable(int service, Value params, Answer then)
{
    params.set("tableId", table_->id);
    ask(service, std::move(params), Overlay::none, std::move(then));
}

// --- Opening and closing --------------------------------------------------------------------------------------------

void SwapRoomMediator::initSwapRoom(const Ref<SwapTeamList>& room)
{
    removeScreen();
    switchChannel(true);
    table_ = Table {room->tableId, Deal(*room)};
    screen_ = back_->add(make<SwapRoomBack>(table_->deal,
        SwapRoomBack::Acts {.tappedOwn = [this](int playerId) { toggle(playerId); },
            .tappedOther = [this](int playerId) { showPlayerTip(playerId); },
            .agree = [this] { agree(); },
            .confirm = [this] { confirm(); },
            .leave = [this] { exitSwapRoom(); }}));
    if (!table_->deal.own.offer.empty() || !table_->deal.other.offer.empty())
        checkOffers();
    showState();
}

void SwapRoomMediator::onRemove()
{
    if (screen_)
        switchChannel(false);
    removeScreen();
}

void SwapRoomMediator::removeScreen()
{
    if (!screen_)
        return;
    PlayerTips::removePlayerTips();
    std::exchange(screen_, nullptr)->leave();
    table_.reset();
}

void SwapRoomMediator::switchChannel(bool open)
{
    tell("Chat", "changeChannel", {{"chanel", Service::TRADE}, {"op", open ? 1 : 0}});
}

// --- Offering -------------------------------------------------------------------------------------------------------

void SwapRoomMediator::toggle(int playerId)
{
    constexpr double pushIsDue = 2000;
    const Deal& deal = table_->deal;
    if (deal.onlooker || deal.own.agreed || table_->ticked || screen_->ownPlayerJustFlew())
        return;
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(playerId);
    const Ref<TeamPlayerData> entry = Player::getMyPlayerById(playerId);
    if (known && known->grade == "X")
        return CommonUIGet::alertBox(w("xPlayer"));
    if (Player::getPlayerIsLock(playerId))
        return CommonUIGet::alertBox(Global::word("lockPlayer"));
    if (entry && entry->fromType == Player::timeLimited)
        return CommonUIGet::alertBox(w("timePlayer"));
    Offer offer = Clock::now() < table_->sentUntil ? table_->sent : deal.own.offer;
    if (std::ranges::count(offer, playerId) != std::ranges::count(deal.own.offer, playerId))
        return; // his first tap is on its way
    if (std::erase(offer, playerId) == 0) {
        if (offer.size() >= Deal::mostOffered)
            return CommonUIGet::alertBox(w("SwapPlayerNum"));
        offer.push_back(playerId);
    }
    table_->sent = offer;
    table_->sentUntil = Clock::now() + pushIsDue;
    const Answer then(screen_.get(), [this](Bytes answer) {
        if (refusedIn(answer))
            table_->sentUntil = 0;
    });
    askTable(Service::SwapDragPlayer, {{"players", offerText(offer)}}, then);
}

void SwapRoomMediator::respondToPlayerChange(Ref<SwapMoveData> push)
{
    if (!table_ || table_->ended)
        return;
    Deal& deal = table_->deal;
    const bool hadAgreed = deal.own.agreed, changed = deal.take(*push);
    if (std::ranges::is_permutation(deal.own.offer, table_->sent))
        table_->sentUntil = 0;
    if (changed || (hadAgreed && !deal.own.agreed))
        table_->ticked = false;
    if (!table_->bothAgreed())
        table_->confirmed = false;
    if (changed) {
        screen_->showOffers(deal);
        checkOffers();
    }
    showState();
}

// He pays by the prices of the day on which the swap is carried out.
void SwapRoomMediator::respondToPlayerPriceUpdate()
{
    if (table_ && !table_->ended)
        screen_->showOffers(table_->deal, false);
}

void SwapRoomMediator::checkOffers()
{
    constexpr double flashSeconds = 2;
    if (table_->deal.onlooker)
        return;
    const std::optional<Deal::Fault> fault = table_->deal.check();
    table_->valid = !fault;
    table_->error = fault ? w(fault->word, w(fault->own ? "MeTitle" : "OppTitle")) : "";
    if (table_->valid)
        ObjUtil::addLight(screen_->meInfo->part("agreeBtn"), flashSeconds, "#ff0000");
}

// --- Agreeing -------------------------------------------------------------------------------------------------------

void SwapRoomMediator::agree()
{
    if (!table_->valid || table_->ticked || table_->deal.own.agreed)
        return;
    showAhead(table_->ticked);
    const Answer then(screen_.get(), [this](Bytes answer) {
        if (refusedIn(answer))
            table_->ticked = false;
        showState();
    });
    askTable(Service::AgreeSwap, {{"players", offerText(table_->deal.own.offer)}}, then);
}

void SwapRoomMediator::confirm()
{
    if (!table_->bothAgreed() || table_->confirmed)
        return;
    showAhead(table_->confirmed);
    askTable(Service::OkSwap);
}

// Of the server, which may keep silent: then he can take the step again.
void SwapRoomMediator::showAhead(bool& step)
{
    cancel(table_->overdue);
    table_->overdue = later(LoadingBar::patience, screen_.get(), [this, &step] {
        step = false;
        showState();
    });
    step = true;
    showState();
}

void SwapRoomMediator::respondToConfirmSwap(Ref<DefaultData> reply, const Echo& asked)
{
    if (!table_ || asked["tableId"] != table_->id)
        return;
    cancel(table_->overdue);
    if (reply->val != "0")
        CommonUIGet::alertPopBox(whyRefused(*reply), screen_.get(), [this] { getUp(); });
}

void SwapRoomMediator::end()
{
    if (!table_)
        return;
    table_->ended = true;
    screen_->childrenDeaf = true;
    showState();
}

// The room closes when the server says that he has left, or else when that word is overdue: he is never kept here.
void SwapRoomMediator::getUp()
{
    askTable(Service::ExitSwapRoom);
    later(LoadingBar::patience, screen_.get(), [this, room = screen_.get()] {
        if (screen_ == room)
            closeSwapRoom_();
    });
}

std::optional<std::string> SwapRoomMediator::leavingAsks() const
{
    if (!table_ || table_->ended || table_->deal.onlooker)
        return std::nullopt;
    return w("SwapCancelInfo");
}

void SwapRoomMediator::exitSwapRoom()
{
    const std::optional<std::string> question = leavingAsks();
    if (!question)
        return Task(closeSwapRoom_)();
    CommonUIGet::confirmBox(*question, screen_.get(), [this] { getUp(); });
}

// --- What shows -----------------------------------------------------------------------------------------------------

void SwapRoomMediator::showState()
{
    const Deal& deal = table_->deal;
    if (deal.onlooker)
        return;
    MeSwapInfoMc& info = *screen_->meInfo;
    screen_->showAgreements(deal);
    info.homeCheckBox->hook->visible(table_->ticked || deal.own.agreed);
    info.awayCheckBox->hook->visible(deal.other.agreed);
    info.part("agreeBtn")->alpha(table_->valid ? 1 : 0.45);
    info.changeOkBtnStyle(table_->bothAgreed() && !table_->confirmed);
    info.tell(table_->error, wouldBeOverCap() ? w("overCap", say::millions(Global::topMoney)) : w(nextStep()));
}

// By the salaries on the table, but for what the rings save of those that go.
bool SwapRoomMediator::wouldBeOverCap() const
{
    const Deal& deal = table_->deal;
    int more = deal.after(deal.own).salary - Deal::now(deal.own).salary;
    for (const int id : deal.own.offer)
        if (const Ref<TeamPlayerData> going = Player::getMyPlayerById(id))
            more += going->buyPrice - Player::getRingSale(id, going->buyPrice);
    return !table_->ended && more > 0 && Global::totalSalary + more > Global::topMoney;
}

const char* SwapRoomMediator::nextStep() const
{
    if (table_->ended)
        return "swapDone";
    if (table_->bothAgreed())
        return table_->confirmed ? "waitConfirm" : "stepConfirm";
    if (table_->ticked || table_->deal.own.agreed)
        return "waitAgree";
    return table_->valid ? "stepAgree" : "stepOffer";
}

void SwapRoomMediator::showPlayerTip(int playerId)
{
    constexpr double beside = 50, below = 30, highest = 10;
    const Ref<SwapPlayerData> entry = table_->deal.other.player(playerId);
    if (!entry || !Player::getSingleKXLPlayer(playerId))
        return;
    const Ref<Clip> tip = CommonUIGet::getPlayerTips(playerId, {.kind = 1});
    tip->child<TextField>("salay")->text(Global::word("Salay") + "：" + say::millions(entry->buyPrice));
    tip->child<TextField>("power")->text(Global::word("Power") + "：" + std::to_string(*entry->power));
    const Point finger = Global::main->pointer();
    const double x = finger.x + beside, y = finger.y + below;
    const Rect frame = PlayerTips::frameOf(*tip);
    const double left = x + frame.width > Global::mainWidth ? finger.x - beside - frame.width : x;
    const double top = std::max(highest, y + frame.height > Global::mainHeight ? finger.y - below - frame.height : y);
    tip->place(left - frame.x, top - frame.y);
    ObjUtil::keepOnPanel(tip);
}

void SwapRoomMediator::respondToFlushSwapPlayer()
{
    if (table_ && !table_->deal.onlooker)
        screen_->flushLocks();
}

}
