#include "modules/wpGame/WpGameMediator.h"

#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "modules/wpGame/Tournaments.h"
#include "modules/wpGame/WpGameBack.h"

namespace wpGame {

namespace {

void closeHall()
{
    EngineInter::closeBigModule("WpGame");
}

std::string withoutFirstBlank(std::string words)
{
    const std::size_t blank = words.find(' ');
    return blank == words.npos ? words : words.erase(blank, 1);
}

}

WpGameMediator::WpGameMediator(const Ref<WpGameBack>& view)
    : Mediator("wpGameMediator", view, "WpGame")
    , back_(view)
    , needed_(make<Needed>(*this, closeHall))
{
    on("initWpGameHall", &WpGameMediator::respondToInitWpGameHall);
    on("openWpGameWait", &WpGameMediator::respondToOpenWpGameWait);
    on("wpGameOver", &WpGameMediator::respondToWpGameOver);
    hears(Service::WPGAMEHALL, "initHall", &WpGameMediator::respondToInitHall);
    hears(Service::WPGAMEHALLCHANGE, "hallChange", &WpGameMediator::respondToHallChange);
    hears(Service::WPGAMESIGN, "signWpgame", &WpGameMediator::respondToSignWpgame);
    hears(Service::WPGAMEEXITGAME, "exitWpgame", &WpGameMediator::respondToExitWpgame);
    hears(Service::WPGAMEWAITING, "waitingWpgame", &WpGameMediator::respondToWaitingWpgame);
    hears(Service::WPGAMEWAITCHANGE, "waitingChange", &WpGameMediator::respondToWaitingChange);
    hears(Service::WPGAMEVIEWPKLIST, "viewPkList", &WpGameMediator::respondToViewPkList);
}

void WpGameMediator::onRegister()
{
    back_->init(*this, closeHall);
    back_->on(events::removed, this, [this] { exitWpHall(); });
    respondToInitWpGameHall();
}

void WpGameMediator::exitWpHall() const
{
    ask(Service::WPGAMEEXITHALL, {}, Overlay::none);
}

// --- The hall -------------------------------------------------------------------------------------------------------

// Nothing leads out of a waiting room but its own button.
void WpGameMediator::respondToInitWpGameHall()
{
    if (place_ == Place::nextRound)
        place_ = Place::hall;
    back_->closePairings();
    needed_->ask(Service::WPGAMEHALL);
}

void WpGameMediator::returnToHall()
{
    place_ = Place::hall;
    respondToInitWpGameHall();
}

void WpGameMediator::respondToInitHall(Ref<PKGroupList> hall)
{
    needed_->came(Service::WPGAMEHALL);
    wpGameRegularList = hall->list;
    back_->keepRecord(hall->resultList);
    if (place_ != Place::hall)
        return;
    back_->showHall();
    back_->showUsersList("inHall", hall->teamList);
    showOrUpdateWpGameRow();
}

Ref<PKGroupData> WpGameMediator::getSingleWpGame(int pkId) const
{
    return wpGameRegularList.find([pkId](const Ref<PKGroupData>& one) { return one->pkId == pkId; });
}

void WpGameMediator::showOrUpdateWpGameRow()
{
    if (place_ == Place::hall)
        back_->showTournaments(wpGameRegularList);
}

void WpGameMediator::respondToHallChange(Ref<PKGroupData> change)
{
    if (const Ref<PKGroupData> tournament = getSingleWpGame(change->pkId)) {
        tournament->currSize = change->currSize;
        tournament->pkTime = change->pkTime;
        if (change->hasPkStat()) {
            if (tournament->pkStat == 1 && change->pkStat != 1) // it is open anew, for everybody
                tournament->exitsMe = 0;
            tournament->pkStat = change->pkStat;
        }
    }
    showOrUpdateWpGameRow();
}

// --- Signing up and off ---------------------------------------------------------------------------------------------

void WpGameMediator::signUp(int pkId) const
{
    ask(spends(Service::WPGAMESIGN), {{"pkId", pkId}});
}

void WpGameMediator::respondToSignWpgame(Ref<DefaultData> reply, const Echo& asked)
{
    if (!changeSigned(*reply, asked, true))
        return;
    back_->closeRules();
    showOrUpdateWpGameRow();
    if (isInstant(asked["pkId"].integer()) && place_ == Place::hall)
        return enterWaitingRoom(asked["pkId"].integer());
    CommonUIGet::alertBox(w("signSuc"));
}

void WpGameMediator::signOff(int pkId) const
{
    ask(Service::WPGAMEEXITGAME, {{"pkId", pkId}});
}

void WpGameMediator::respondToExitWpgame(Ref<DefaultData> reply, const Echo& asked)
{
    if (!changeSigned(*reply, asked, false))
        return;
    const int pkId = asked["pkId"].integer();
    const bool instant = isInstant(pkId), waitsForAnother = place_ == Place::waitingRoom && pkgwl->pkId != pkId;
    instant && !waitsForAnother ? returnToHall() : showOrUpdateWpGameRow();
    CommonUIGet::alertBox(w("exitSuc", withoutFirstBlank(w(instant ? "exitSign" : "cancelSign"))));
}

// False for a refusal, and for a second reply.
bool WpGameMediator::changeSigned(const DefaultData& reply, const Echo& asked, bool signedUp)
{
    if (asked.unasked())
        return false;
    if (refused(reply)) {
        back_->undoRulesButton();
        return false;
    }
    const Ref<PKGroupData> tournament = getSingleWpGame(asked["pkId"].integer());
    if (tournament && *tournament->exitsMe != int(signedUp)) { // a list that came since counts him already
        tournament->currSize = tournament->currSize + (signedUp ? 1 : -1);
        tournament->exitsMe = signedUp;
    }
    return true;
}

// --- The waiting room -----------------------------------------------------------------------------------------------

void WpGameMediator::enterWaitingRoom(int pkId) const
{
    ask(Service::WPGAMEWAITING, {{"pkId", pkId}});
}

// When it comes late, he may sit in another one.
void WpGameMediator::respondToWaitingWpgame(Ref<PKGroupWaitList> room, const Echo& asked)
{
    if (asked.unasked() || place_ != Place::hall)
        return;
    place_ = Place::waitingRoom;
    pkgwl = room;
    back_->openWaitingRoom([this] { leaveWaitingRoom(); });
    back_->updateWaitingRoom(*room);
}

// The club may be waiting for another tournament too.
void WpGameMediator::respondToWaitingChange(Ref<PKGroupWaitList> room)
{
    if (place_ != Place::waitingRoom || *room->pkId != *pkgwl->pkId)
        return;
    pkgwl = room;
    back_->updateWaitingRoom(*room);
}

void WpGameMediator::leaveWaitingRoom()
{
    if (!pkgwl->teamList.find(isOwn))
        return returnToHall();
    CommonUIGet::confirmBox(w("confirmExitGame"), this, [this, pkId = *pkgwl->pkId] { signOff(pkId); });
}

// --- A tournament that is being played ------------------------------------------------------------------------------

void WpGameMediator::lookAtRound(int pkId) const
{
    ask(Service::WPGAMEVIEWPKLIST, {{"pkId", pkId}});
}

void WpGameMediator::respondToViewPkList(Ref<PKGroupViewVsList> round, const Echo& asked)
{
    if (asked.unasked())
        return;
    back_->keepRecord(round->resultList);
    if (place_ != Place::hall || back_->showsPairings())
        return;
    showOrUpdateWpGameRow();
    back_->showUsersList("stillIn", round->teamList);
    back_->showPairings(*round);
}

void WpGameMediator::respondToOpenWpGameWait(Ref<PKGroupStopData> result)
{
    place_ = Place::nextRound;
    back_->showNextRound(*result);
}

// The club is out, or has won: whoever still waits for it goes back to the hall.
void WpGameMediator::respondToWpGameOver()
{
    if (place_ == Place::nextRound || (place_ == Place::waitingRoom && !pkgwl->teamList.find(isOwn)))
        returnToHall();
}

}
