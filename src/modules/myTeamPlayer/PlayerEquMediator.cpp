#include "modules/myTeamPlayer/PlayerEquMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/EquTips.h"
#include "common/stores/Equ.h"
#include "common/stores/RookieConst.h"
#include "display/Stage.h"
#include "modules/myTeamPlayer/MyTeamPlayerMediator.h"
#include "platform/Text.h"

namespace myTeamPlayer {

namespace {

constexpr int quickChangeLevel = 20; // from here on a replacement takes one tap
constexpr int oneTapStep = 240; // of the guide

// A request that names no player gives the article to the bag.
constexpr auto keepWearer = [](Ref<DefaultData> reply, const Echo& asked) {
    if (reply->val != "0")
        return;
    Equ::upMyEqu(asked["id"].integer(), asked["playerId"].integer());
    tell("Court", "flushLineup");
    tell("Prop", "wornChange");
};

}

PlayerEquMediator::PlayerEquMediator(MyTeamPlayerMediator& roster)
    : Mediator("PlayerEquMediator", nullptr, "MyTeamPlayer")
    , equBack(make<EquPane>(EquPane::Acts {.slotTapped = [this](EquPosItem& slot) { equOver(slot); },
          .itemTapped = [this](const Ref<EquiData>& article) { itemTapped(article); },
          .kindChosen = [this](int type) { equ(type, true); },
          .lockTapped = [this] { m.toggleLock(); }}))
    , m(roster)
{
    hears(Service::MYEQU, "myEqu", &PlayerEquMediator::respondToMyEqu);
    hears(Service::EQUUSE, "equUse", &PlayerEquMediator::respondToEquUse);
    hears(Service::EQUDOWN, "equDown", &PlayerEquMediator::respondToEquDown);
    on("showEqu", &PlayerEquMediator::respondToShowEqu);
    on("workshopLeft", &PlayerEquMediator::respondToWorkshopLeft);
}

void PlayerEquMediator::equOver(EquPosItem& slot)
{
    closeCard();
    if (slot.own && slot.data) {
        // The slots may have been drawn anew by then.
        const Task off = [this, id = slot.data->id, type = slot.posType, slot = Weak<EquPosItem>(&slot)] {
            takeOff(id, type);
            if (const Ref<EquPosItem> shown = slot.lock())
                shown->downEqu();
        };
        showCard(slot.data,
            {{"OkBtn", "takeOff", off}, {"quickChangeBtn", "replace", [this, type = slot.posType] { rowChange(type); }}});
    } else if (slot.data) {
        showCard(slot.data, {});
    } else if (slot.own) {
        equShowTip = true;
        showEqu(slot.posType);
    }
}

// --- The pane -------------------------------------------------------------------------------------------------------

// It opens when the club's equipment has come anew, unless he reads a player's card by then.
void PlayerEquMediator::showEqu(int type)
{
    curType = type;
    ask(Service::MYEQU);
}

void PlayerEquMediator::respondToShowEqu(int type, const std::string& litId)
{
    Global::main->add(RunTime::getInstance().getMod(moduleName));
    m.respondToViewTeamPlayer();
    curId = text::toInt(litId);
    showEqu(type);
}

void PlayerEquMediator::respondToMyEqu(Ref<MyEquiList> owned)
{
    Equ::myEquList = owned->myEquiList;
    if (!m.showsOwnClub() || m.showsCard())
        return;
    m.showOverList(equBack);
    m.redraw();
    equ(curType, equShowTip);
}

void PlayerEquMediator::respondToWorkshopLeft()
{
    m.redraw();
    if (!equBack->parent())
        return;
    const double place = equBack->scrollPane->horizontalScrollPosition();
    equ(curType, cardFirst_);
    equBack->scrollPane->horizontalScrollPosition(place);
}

void PlayerEquMediator::equ(int type, bool cardFirst)
{
    curType = type;
    cardFirst_ = cardFirst;
    equBack->showBag(type, std::exchange(curId, 0), cardFirst);
}

// --- An article's card ----------------------------------------------------------------------------------------------

Ref<DisplayObject> PlayerEquMediator::showCard(const Ref<EquiData>& article, const std::vector<Choice>& choices)
{
    constexpr double roomForButtons = 66;
    closeCard();
    const Ref<EquTips> card = EquTips::getInstance(article);
    std::vector<Ref<DisplayObject>> buttons;
    for (const Choice& choice : choices) {
        const Ref<GeneralBtn> button = make<GeneralBtn>();
        button->name = choice.name;
        button->init(w(choice.word), Callback(this, [this, act = choice.act] {
            closeCard();
            act();
        }));
        buttons.push_back(button);
    }
    if (!buttons.empty()) {
        card->bg->init(card->bg->width(), card->sy + roomForButtons);
        ObjUtil::setMiddlePos(buttons, card, card->bg);
    }
    for (const Ref<DisplayObject>& button : buttons)
        button->y(card->sy - 4);
    CommonUIGet::setTipsPos(card);
    ObjUtil::keepOnPanel(card);
    besideCard_ = Global::stage->on(events::press, this, [this](Event& press) {
        if (!RookieConst::rookieMask && !press.target->isInside(card_.get()))
            closeCard();
    });
    return card_ = card;
}

void PlayerEquMediator::closeCard()
{
    besideCard_.remove();
    onCard_.remove();
    if (card_)
        std::exchange(card_, nullptr)->leave();
}

// --- Putting on -----------------------------------------------------------------------------------------------------

void PlayerEquMediator::itemTapped(const Ref<EquiData>& article)
{
    if (!cardFirst_)
        return useEqu(*article);
    tappedOnce_ = !tappedOnce_;
    if (!tappedOnce_ || RookieConst::step() == oneTapStep)
        return useEqu(*article);
    const Ref<DisplayObject> card = showCard(article, {{"OkBtn", "putOn", [this, article] { useEqu(*article); }}});
    if (RookieConst::step() != RookieConst::takeOnEqu)
        onCard_ = card->on(events::click, this, [this] { closeCard(); });
    else
        tell("Rookie", "pushEquStep", text::ofNumber(card->x()) + "," + text::ofNumber(card->y()));
}

void PlayerEquMediator::useEqu(const EquiData& article)
{
    closeCard();
    if (const char* const why = refusalToWear(m.currPlayerId, article.equiId))
        return CommonUIGet::alertBox(
            w(why, text::escaped(Roster::catalogued(m.currPlayerId)->name), int(Equ::list[article.equiId]->grade)));
    ask(Service::EQUUSE, {{"id", article.id}, {"equiId", article.equiId}, {"playerId", m.currPlayerId}}, keepWearer);
}

void PlayerEquMediator::respondToEquUse(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply) || asked.unasked())
        return;
    showChange();
    if (RookieConst::step() < RookieConst::strong)
        tell("Rookie", "go");
}

// He may read a player's card by now.
void PlayerEquMediator::showChange()
{
    m.showsCard() ? m.redraw() : m.backToList();
}

// --- Taking off -----------------------------------------------------------------------------------------------------

void PlayerEquMediator::takeOff(int id, int type)
{
    equShowTip = true;
    if (!equBack->parent())
        showEqu(type);
    ask(Service::EQUDOWN, {{"id", id}}, keepWearer);
}

void PlayerEquMediator::rowChange(int type)
{
    if (Global::myTeamInfo->grade >= quickChangeLevel)
        equShowTip = false;
    showEqu(type);
}

void PlayerEquMediator::respondToEquDown(Ref<DefaultData> reply, const Echo& asked)
{
    if (refused(*reply))
        m.redraw();
    else if (!asked.unasked())
        showChange();
}

}
