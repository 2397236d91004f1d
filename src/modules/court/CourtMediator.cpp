#include "modules/court/CourtMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Ahead.h"
#include "common/base/EngineInter.h"
#include "common/base/underWay.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/kit/windows/Firing.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/RestingRoom.h"
#include "common/stores/RookieConst.h"
#include "common/stores/ownSecretary.h"
#include "common/util/ImageUtil.h"
#include "display/Stage.h"
#include "modules/court/CourtConst.h"
#include "platform/Text.h"

namespace court {

namespace {

Lineup::Starters starters()
{
    Lineup::Starters starters;
    for (const Ref<TeamPlayerData>& entry : Player::myPlayers)
        if (entry->position != Spot::bench)
            starters[entry->position] = entry->playerId;
    return starters;
}

void setStarters(const Lineup::Starters& starters)
{
    for (const Ref<TeamPlayerData>& entry : Player::myPlayers)
        entry->position = Spot::bench;
    for (const auto& [slot, playerId] : starters)
        Player::changeMyPlayerPos(playerId, slot);
}

Ahead<Lineup::Starters> lineup(starters, setStarters, {nullptr, [] { tell("Court", "flushLineup"); }});

}

CourtMediator::CourtMediator(const Ref<CourtBack>& back)
    : Mediator("courtMediator", back, "Court")
    , courtBack(back)
    , room_(make<RoomMediator>(back))
{
    hears(Service::FIREPLAYER, "firePlayer", &CourtMediator::respondToFirePlayer);
    on("flushLineup", &CourtMediator::respondToFlushLineup);
    on("playerPriceUpdate", &CourtMediator::respondToFlushLineup);
    on("showTeamDrinkChange", &CourtMediator::respondToShowTeamDrinkChange);
}

void CourtMediator::onRegister()
{
    facade->registerMediator(room_);

    for (const Ref<Place>& place : courtBack->places())
        place->on(events::press, this, [this, place = place.get()](const Event& press) {
            if (canPosChange)
                mouseDown(*place);
            else if (!place->onMark(press.target)) // the card would cover what the mark says
                showCard(*place);
        });
    Global::stage->on(events::press, this, [this](const Event& press) {
        if (!RookieConst::rookieMask && !courtBack->holds(*press.target))
            courtBack->putDown();
    });
    courtBack->on(events::click, this, [this](Event& click) { courtClicked(click); });
    courtBack->onTap("changeStartBtn", [this] { changeMode(true); });
    courtBack->onTap("changeFinishBtn", [this] { changeMode(false); });
    courtBack->onTap("scoutsBtn", [this] { showModule("Scouts"); });
    courtBack->onTap("tacticalBtn", [this] { showModule("Tactical", "showTactical"); });
    courtBack->onTap("trainCamp", [] { EngineInter::openPanel("TrainingCamp"); });
    courtBack->onTap("mc_water", {});
    const Ref<ExitBtn> exit = CommonUIGet::getExitBtn(Callback(this, [this] { beRemove(); }), {.moduleName = moduleName});
    exit->name = "exitBtn";
    courtBack->put("exitPos", exit);
    respondToShowTeamDrinkChange();
}

void CourtMediator::onRemove()
{
    tell("Prop", "pkHideProp");
    if (pd && pd == PlayerTips::playerTip)
        PlayerTips::removePlayerTips();
    if (drinks_)
        drinks_->leave();
}

// A roster that comes puts down whom he has in hand, but not in the guide's lesson on that, nor while a move of his is under way:
// on a slow line he has the next player in hand when its roster comes.
void CourtMediator::respondToFlushLineup()
{
    if (underWay(Service::SAVELINEUP))
        lineup.hold();
    const bool keeps = RookieConst::rookieMask || underWay(Service::SAVELINEUP) || underWay(Service::SwapRoomPlayer);
    const Place* const from = keeps ? courtBack->hand->from : nullptr;
    const int held = from ? from->playerId : 0;
    courtBack->flush();
    for (const Ref<Place>& place : courtBack->places())
        if (held != 0 && place->playerId == held) {
            courtBack->pickUp(*place);
            courtBack->advise();
        }
}

void CourtMediator::showModule(const std::string& name, const Value& body) const
{
    tell("Main", "showModule", body, name);
}

// The drink hint opens the bag's bar of drinks, and any other tap closes it.
void CourtMediator::courtClicked(const Event& click) const
{
    if (!facade)
        return;
    if (click.target->name != "mc_water")
        return tell("Prop", "pkHideProp", Ref<DisplayObject>(click.target));
    showModule("Prop", Value::Function([](Value) { tell("Prop", "pKUseProp", {}, "getMyWater"); }));
}

void CourtMediator::guideOnInDraftStep() const
{
    if (RookieConst::step() != RookieConst::draft)
        return;
    courtBack->advise();
    tell("Rookie", "go");
}

// --- A player's card ------------------------------------------------------------------------------------------------

void CourtMediator::showCard(const Place& place)
{
    const int id = place.playerId;
    const Ref<TeamPlayerData> entry = Player::getMyPlayerById(id);
    if (!entry)
        return;
    const Ref<PlayerData> player = Player::getSingleKXLPlayer(id);
    const int fit = player ? Player::getPos(place.posId, id) : 0;
    pd = CommonUIGet::getPlayerTips(id,
        {.equipment = Equ::getMyEqu(Equ::allTypes, id),
            .lessTime = entry->fromType == Player::timeLimited ? *entry->stopTime : "",
            .position = fit == 0 || fit == 100 ? "" : w("cando", text::escaped(player->shortName), fit),
            .more = Callback(this, [this, id] { morePlayer(id); }),
            .fire = Callback(this, [this, id] { firePlayer(id); }),
            .card = pd});
    countTap(id);
    if (RookieConst::step() == RookieConst::firePlayer)
        tell("Rookie", "pushStep", text::ofNumber(courtBack->pointer().x));
    guideOnInDraftStep();
}

// Two taps in a row on one player, however long between them.
void CourtMediator::countTap(int playerId)
{
    if (std::exchange(tappedOnce_, playerId) != playerId)
        return;
    tappedOnce_ = 0;
    morePlayer(playerId);
}

void CourtMediator::closeCard() const
{
    if (RookieConst::step() >= CourtConst::freeStep)
        PlayerTips::removePlayerTips();
}

void CourtMediator::morePlayer(int playerId) const
{
    showModule("MyTeamPlayer", playerId);
    closeCard();
}

// --- Firing ---------------------------------------------------------------------------------------------------------

void CourtMediator::firePlayer(int playerId)
{
    closeCard();
    const Firing firing(playerId);
    if (RookieConst::step() > RookieConst::firePlayer || !firing.refusal().empty() || firing.timeLimited())
        return firing.ask(*this);
    askGuided(firing.question(), [this, firing] { firing.send(*this); });
}

// The guide's question has one answer, and stays until the server's.
void CourtMediator::askGuided(const std::string& question, Task fire)
{
    closeGuided();
    const Ref<View> box = Global::main->add(make<View>("Source_PopBox")); // in the court the missions' icon would lie over it
    box->name = "guidetip";
    box->leavesWith(*courtBack);
    box->place((Global::mainWidth - box->width()) / 2, (Global::mainHeight - box->height()) / 2);
    const Rect portrait = box->part("pos_sec")->bounds();
    ImageUtil::loadSecImg(ownSecretary(), {.parent = box, .at = portrait});
    box->write("txt_title", w("guideTitle"));
    const Ref<TextField> message = box->part<TextField>("txt_msg");
    message->html(question);
    message->y(message->y() + std::floor((message->height() - message->textHeight()) / 2));
    const Ref<GeneralBtn> ok = make<GeneralBtn>(), cancel = make<GeneralBtn>(true, GeneralBtn::quiet);
    ok->name = "okBtn";
    ok->init(Global::word("Ok"), [fire] {
        fire();
        tell("Rookie", "go");
    });
    cancel->init(Global::word("Canel"));
    ObjUtil::setMiddlePos({ok, cancel}, box, box->part("pos_btn"));
    tell("Rookie", "go");
}

void CourtMediator::closeGuided()
{
    ObjUtil::closeMC(Global::main, "guidetip", false);
}

// He leaves with the roster that the server pushes.
void CourtMediator::respondToFirePlayer(Ref<DefaultData> reply)
{
    closeGuided();
    Firing::answered(*reply);
}

// --- Change mode ----------------------------------------------------------------------------------------------------

void CourtMediator::changeMode(bool on)
{
    canPosChange = on;
    courtBack->showChangeMode(on, RoomMediator::canUseRestingRoom());
    on ? room_->showRestingRoomView() : room_->removeRestingRoom();
    guideOnInDraftStep();
    if (!on)
        tell("Main", "enbleTaskBtn", {{"visible", true}});
}

void CourtMediator::mouseDown(Place& place)
{
    if (place.posId == Spot::locked || room_->takesPlace(place))
        return;
    Place* const from = courtBack->hand->from;
    if (from && (place.taken() || place.onCourt())) {
        move(*from, place);
    } else if (place.taken()) {
        courtBack->pickUp(place);
    } else {
        return;
    }
    guideOnInDraftStep();
}

// It counts at once, until the server refuses it.
void CourtMediator::move(Place& from, Place& to)
{
    courtBack->putDown();
    const Lineup::Drop drop = Lineup::hitTest(from, to);
    if (drop == Lineup::Drop::samePlayer)
        CommonUIGet::alertBox(w("samePlayer"));
    if (drop != Lineup::Drop::accepted)
        return;
    const auto leaves = [](const Ref<Place>& slot) { return RestingRoom::awaits(slot->playerId); };
    if (RestingRoom::awaits(from.playerId) || RestingRoom::awaits(to.playerId) || std::ranges::any_of(courtBack->posArr, leaves))
        return CommonUIGet::alertBox(Global::word("roomBusy")); // the new lineup would name one who is gone by then
    const auto arrive = [this](int playerId, const Place& left, Place& place) {
        place.setPlayer(playerId);
        if (place.taken())
            courtBack->showNumber(Lineup::getChangeNum(left.posId, place.posId, playerId), place);
    };
    const int displaced = to.playerId;
    arrive(from.playerId, from, to);
    arrive(displaced, to, from);

    Lineup::Starters next;
    for (const Ref<Place>& slot : courtBack->posArr)
        if (slot->taken())
            next[slot->posId] = slot->playerId;
    const auto answered = lineup.show(next);
    if (const std::string position = Lineup::text(next); !position.empty())
        ask(Service::SAVELINEUP, {{"position", position}}, Overlay::none, {nullptr, answered});
}

// --- Drinks ---------------------------------------------------------------------------------------------------------

void CourtMediator::respondToShowTeamDrinkChange()
{
    courtBack->showDrinkStatusBar(static_cast<int>(Global::teamDrinkNum), [this] { openDrinks(); });
    if (drinks_)
        drinks_->showStock();
}

// The new stock comes as a push.
void CourtMediator::openDrinks()
{
    if (drinks_)
        drinks_->leave();
    drinks_ = make<AutoAddWarterBack>([this](const std::string& info) {
        ask(spends(Service::ADDTEAMDRINK), {{"info", info}}, Overlay::none);
    });
    ObjUtil::addMC(Global::main, drinks_);
}

}
