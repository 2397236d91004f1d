#include "modules/famousPK/FamousPKFaceBack.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "modules/famousPK/FamousRules.h"
#include "records/club.h"

namespace famousPK {

FamousPKFaceBack::FamousPKFaceBack(Task beforeAnyRoom)
    : BaseMC("FamousPK_FamousPKFaceBack", "FamousPK")
    , beforeAnyRoom_(std::move(beforeAnyRoom))
    , warmUpMC(add(make<WarmUpMC>([this](int team) { startWarmUpGame(team); })))
    , groupFightMC(add(make<GroupFightMC>([this] { creatGroupRoom(); }, [this](int room) { interRoom(room); })))
{
    name = "famousPKFaceBack";
    addWindow(w("title"));
    const auto opens = [this](bool warmUp, int service) {
        return [=, this] {
            showPanel(warmUp);
            ask(service);
        };
    };
    tab = add(CommonUIGet::getTabs({w("freehot"), w("groupPK")},
        {opens(true, Service::FAMOUSPK_WARMUP_ENTRY), opens(false, Service::FAMOUSPK_GROUPLIST)},
        {.x = bg->pos_top->x(), .y = bg->pos_top->y()}));
    tab->name = "tabFamousPk";
    showPanel(true);
}

// --- What it shows ----------------------------------------------------------------------------------------------------

void FamousPKFaceBack::showPanel(bool warmUp)
{
    warmUpMC->visible(warmUp);
    groupFightMC->visible(!warmUp);
    warmUpMC->chooseNone();
    groupFightMC->showButton();
    if (tab->index() != (warmUp ? 0 : 1))
        tab->curIndex = -1; // a push brought the other panel: the lit tab leads back to its own
}

void FamousPKFaceBack::showWarmUp(const PKDynastyWarmUpList& results)
{
    warmUpMC->show(results);
    warmUps_.came();
    showPanel(true);
}

void FamousPKFaceBack::showGroupFightList(const PKDynastyData& rooms)
{
    if (!rooms.myRoom || rooms.myRoom->roomId <= 0)
        removeRoom();
    groupFightMC->show(rooms);
    showPanel(false);
}

void FamousPKFaceBack::showRoom(const Ref<MyPKDynastyRoomData>& room)
{
    if (!roomBackMc) {
        roomBackMc = make<FamousPKGroupFightRoomBack>();
        roomBackMc->x(0); // this screen stands in the middle already
    }
    if (roomBackMc->closed)
        return;
    roomBackMc->showMember(room);
    add(roomBackMc);
}

void FamousPKFaceBack::removeRoom()
{
    if (roomBackMc)
        roomBackMc->leave();
}

// --- Into a match or a room -------------------------------------------------------------------------------------------

void FamousPKFaceBack::startWarmUpGame(int team)
{
    if (goesIntoMatch(ConstantNames::FamousWarmUp_Pk) || !hasLevel())
        return;
    const bool playedAll = warmUpMC->playedAgainst(team) >= FamousPKConst::warmUps;
    if (playedAll && warmUps_.renew(Service::FAMOUSPK_WARMUP_ENTRY, {}, [this, team] { startWarmUpGame(team); }))
        return; // another week may have begun
    if (playedAll)
        CommonUIGet::alertBox(w("warmUpCount"));
    else if (isFit())
        ask(Service::FAMOUSPK_WARMUP_START, {{"npcNum", team}});
}

// It comes as a push.
void FamousPKFaceBack::awaitRoom()
{
    beforeAnyRoom_();
    if (roomBackMc)
        roomBackMc->closed = false;
}

void FamousPKFaceBack::creatGroupRoom()
{
    if (goesIntoMatch(ConstantNames::FamousGroup_Pk) || !hasLevel() || !isFit())
        return;
    awaitRoom();
    ask(Service::FAMOUSPK_CREATEROOM);
    ask(Service::FAMOUSPK_GROUPLIST);
}

void FamousPKFaceBack::interRoom(int room)
{
    if (!hasLevel() || !isFit(playsKind(ConstantNames::FamousGroup_Pk)))
        return;
    awaitRoom();
    ask(Service::FAMOUSPK_JOINROOM, {{"roomId", room}});
    ask(Service::FAMOUSPK_GROUPLIST);
}

bool FamousPKFaceBack::goesIntoMatch(int kind)
{
    if (!playsKind(kind))
        return false;
    watchOwnMatch();
    beClose();
    return true;
}

bool FamousPKFaceBack::hasLevel() const
{
    if (Global::myTeamInfo->grade < FamousPKConst::level)
        CommonUIGet::alertBox(w("grade"));
    return Global::myTeamInfo->grade >= FamousPKConst::level;
}

// Tired players are the one obstacle with a way out: the court.
bool FamousPKFaceBack::isFit(bool inMatchAnyway)
{
    const std::vector<MatchCheck::Test> tests
        = inMatchAnyway ? std::vector {MatchCheck::salaries, MatchCheck::squad} : MatchCheck::all;
    if (MatchCheck::firstFailing(tests) != MatchCheck::stamina)
        return MatchCheck::passes(tests);
    const Task enterCourt = [this] {
        tell("Main", "showCourt");
        beClose();
    };
    CommonUIGet::confirmBox(w("powerLow"), this, enterCourt, {.okText = w("enterCourt"), .cancelText = w("noBtn")});
    return false;
}

}
