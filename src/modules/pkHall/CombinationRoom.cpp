#include "modules/pkHall/CombinationRoom.h"

#include "common/Service.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/pkHall/CombinationTeamInfo.h"
#include "modules/pkHall/HallRules.h"
#include "modules/pkHall/PKHallConst.h"

namespace pkHall {

namespace {

constexpr double cardStep = 308;

void switchTeamChat(bool open)
{
    tell("Chat", "changeChannel", {{"chanel", Service::TEAM}, {"op", open ? 1 : 0}});
}

const char* hintFor(int status, const PKCombinationUser& own, bool allReady)
{
    if (status >= PKHallConst::searching)
        return status == PKHallConst::searching ? "hintSearching" : "hintPlaying";
    if (!own.isRoomOwner)
        return own.isReady ? "hintWaitOwner" : "hintGetReady";
    return status == PKHallConst::open ? "hintWaitMembers" : allReady ? "hintStart" : "hintWaitReady";
}

}

CombinationRoom::CombinationRoom()
    : View("PkHall_CombinationRoom", "PkHall")
    , slots_(add(TouchScrollPane::acrossOver(*part("slots"))))
{
    name = "CombinationRoom";
    write("roomTitle", w("roomTitle"));
}

void CombinationRoom::enteredStage()
{
    View::enteredStage();
    switchTeamChat(true);
}

void CombinationRoom::leftStage()
{
    View::leftStage();
    switchTeamChat(false);
}

void CombinationRoom::showUserList(const PKCombinationTable& room)
{
    const Ref<PKCombinationUser> own
        = homeOf(room).find([](const Ref<PKCombinationUser>& slot) { return OtherClub::isOwn(slot->teamId); });
    write("roomId", room.roomId);
    part("PkLockMC")->visible(isLocked(room));
    showCards(room, own && own->isRoomOwner);
    showSearch(room.status == PKHallConst::searching);
    put("place1", nullptr);
    put("place2", nullptr);
    if (own)
        return showControls(room, *own);
    write("hint", "");
    if (room.eventId == PKHallConst::noMemberAnyMore)
        CommonUIGet::alertBox(w("noHasMe"));
    ask(Service::PKCOMBINATIONTABLELIST);
}

void CombinationRoom::showCards(const PKCombinationTable& room, bool asOwner)
{
    const Ref<Container> cards = make<Container>();
    cards->name = "UserListPane";
    for (const Ref<PKCombinationUser>& slot : homeOf(room)) {
        Ref<View> card;
        if (isNobody(slot->teamId)) {
            card = make<View>("CombinationWaitMC");
            card->name = "CombinationWaitMC";
            card->write("txt", w("waitPlayer"));
        } else {
            card = make<CombinationTeamInfo>(*slot, asOwner && room.status < PKHallConst::searching);
        }
        card->x(cards->count() * cardStep);
        cards->add(card);
    }
    const double place = slots_->horizontalScrollPosition();
    slots_->source(cards);
    slots_->scrollEnable = cards->width() > slots_->width();
    slots_->horizontalScrollPosition(std::min<double>(place, slots_->maxHorizontalScrollPosition));
}

void CombinationRoom::showControls(const PKCombinationTable& room, const PKCombinationUser& own)
{
    const bool allReady
        = !homeOf(room).find([](const Ref<PKCombinationUser>& slot) { return !isNobody(slot->teamId) && !slot->isReady; });
    write("hint", w(hintFor(room.status, own, allReady)));
    if (room.status != PKHallConst::open && room.status != PKHallConst::closed)
        return;
    const Value number {{"tableId", room.roomId}};
    if (!own.isRoomOwner && own.isReady)
        offer("place1", "ReadyBtn", "CancelReadyBtn", Service::PKCONBINATIONCANCELREADY, number, true);
    else if (!own.isRoomOwner)
        offer("place1", "ReadyBtn", "ReadyPKBtn", Service::PKCONBINATIONSTARTREADY, number);
    else if (room.status == PKHallConst::closed && allReady)
        offer("place1", "StartPKBtn", "StartPKBtn", Service::PKCONBINATIONSATRTPK, Value::emptyTable());
    offer("place2", "ExitPKBtn", "ExitPKBtn", Service::PKCONBINATIONEXITROOM, number, true);
}

void CombinationRoom::offer(
    const char* place, const char* name, const char* caption, int service, const Value& params, bool quiet)
{
    const Ref<GeneralBtn> button = make<GeneralBtn>(true, quiet ? GeneralBtn::quiet : "Source_GeneralBtn");
    button->name = name;
    button->init(w(caption), [service, params] { ask(service, params); });
    put(place, button);
}

void CombinationRoom::showSearch(bool searching)
{
    put("searchPos", nullptr);
    if (!searching)
        return;
    const Ref<View> search = make<View>("SearchCombinationRival");
    search->name = "SearchCombinationRival";
    search->write("txt", w("searching"));
    put("searchPos", search);
}

}
