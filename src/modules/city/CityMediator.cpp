#include "modules/city/CityMediator.h"

#include "common/Global.h"
#include "common/stores/RookieConst.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"
#include "modules/city/GameTabBtns.h"

namespace city {

namespace {

// In a step of the guide the manager drags the street until a building shows.
struct Hint {
    int step;
    int from, to; // positions of the street between which the guide points at the building's place
    int place;
    const char* notification;
    const char* building;
};

constexpr Hint hints[] = {
    {RookieConst::draft, 240, 480, 1055, "showDraft", "draftBtn"},
    {RookieConst::strong, 590, 840, 1395, "showStrong", "equBtn"},
    {RookieConst::level13, 940, 1190, 1735, "showRFPush", "rFightBtn"},
};
constexpr int placeBeyond = 580;

}

CityMediator::CityMediator(const Ref<CityBack>& view)
    : Mediator("cityMediator", view, "City")
    , back_(view)
{
    on("openGameHall", &CityMediator::respondToOpenGameHall);
    on("closeGameHall", &CityMediator::respondToCloseGameHall);
    on("openBtn", &CityMediator::respondToOpenBtn);
    on("setPos", &CityMediator::respondToSetPos);
}

void CityMediator::onRegister()
{
    back_->onEnter = [this](const std::string& feature) { showModule(feature); };
    TouchScrollPane& street = *back_->scrollPane;
    street.on(events::press, this, [this] { // the finger may be lifted anywhere
        lifting_ = Global::stage->on(events::release, this, [this] { released(); });
    });
    street.moveFinish = [&street] { Global::cityScrollHpos = int(street.horizontalScrollPosition()); };
    goBackTo(Global::cityScrollHpos);
    unlockModes();
}

// The menu may have stayed open during a match that brought a new level.
void CityMediator::unlockModes()
{
    if (Global::centerMain->find("GameTabBtns"))
        GameTabBtns::getInstance()->updateBtns();
}

void CityMediator::goBackTo(double position)
{
    TouchScrollPane& street = *back_->scrollPane;
    street.horizontalScrollPosition(std::clamp<double>(position, 0, street.maxHorizontalScrollPosition));
}

void CityMediator::showModule(const std::string& feature)
{
    if (RookieConst::rookieMask)
        return;
    if (feature == "PkHall")
        respondToOpenGameHall();
    else if (feature == "RankFight")
        tell("Main", "rqsRfData");
    else
        tell("Main", "showModule", {}, feature);
}

void CityMediator::released()
{
    lifting_.remove();
    TouchScrollPane& street = *back_->scrollPane;
    const int at = Global::cityScrollHpos = int(street.horizontalScrollPosition());
    for (const Hint& hint : hints) {
        if (!RookieConst::rookieMask || RookieConst::step() != hint.step)
            continue;
        // The street stands still before the guide looks for the building.
        street.refreshPane();
        goBackTo(at);
        if (at > hint.from && at != hint.to) {
            back_->bringIntoView(hint.building);
            tell("Rookie", hint.notification, std::to_string(at < hint.to ? hint.place - at : placeBeyond));
        }
        return tell("Rookie", "removeEff");
    }
}

void CityMediator::respondToOpenGameHall()
{
    const Ref<GameTabBtns> menu = GameTabBtns::getInstance();
    menu->updateBtns();
    menu->visible(true);
    Global::centerMain->add(menu);
}

void CityMediator::respondToCloseGameHall()
{
    ObjUtil::closeMC(Global::centerMain, "GameTabBtns", false);
}

void CityMediator::respondToOpenBtn()
{
    back_->build();
    unlockModes();
}

void CityMediator::respondToSetPos()
{
    back_->scrollPane->refreshPane();
}

}
