#include "modules/draft/DraftHouseMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/LoginState.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/ToShop.h"
#include "common/util/ObjUtil.h"
#include "modules/draft/DraftHouseBack.h"
#include "records/club.h"

namespace draft {

namespace {

// The room that the club asked to be let into. Should an answer be lost, or the link, he looks for his seat there, and pays no
// second time.
struct Seat {
    int room = 0;
    bool early = false; // by the small door, which stands in a closed one
    bool claimed = false; // he went back to it

    // It matters until the round begins: a room under way is open to whoever looks on.
    void follow(const DraftData& door)
    {
        if (door.roomId != room)
            return;
        early = early && door.state == DraftConst::opensLater
            && ObjUtil::toNumber(door.neetTime) <= 1000.0 * DraftConst::smallDoorSeconds;
        if (door.state != DraftConst::open && !early)
            *this = {};
    }
};
Seat& seat = perAccount<Seat>();

}

DraftHouseMediator::DraftHouseMediator(const Ref<View>& root)
    : Mediator("draftHouseMediator", root, "Draft")
    , root_(root)
{
    hears(Service::DRAFTROOMLIST, "roomList", &DraftHouseMediator::respondToRoomList);
    hears(Service::DRAFTHOUSECHANGE, "houseChange", &DraftHouseMediator::respondToHouseChange);
    on("roomChange", &DraftHouseMediator::respondToRoomChange);
    hears(Service::INTODRAFT, "enterDraftRoom", &DraftHouseMediator::respondToEntry);
    hears(Service::DRAFTADVANCE, "advanceEnter", &DraftHouseMediator::respondToEntry);
}

// --- The hall -------------------------------------------------------------------------------------------------------

void DraftHouseMediator::open()
{
    close();
    hall_ = root_->add(make<DraftHouseBack>(*this));
    ask(Service::DRAFTROOMLIST);
}

void DraftHouseMediator::close()
{
    root_->remove(std::exchange(hall_, {}).lock().get());
}

void DraftHouseMediator::leaving()
{
    ask(Service::EXITDRAFTHOUSE, {}, Overlay::none);
}

void DraftHouseMediator::respondToRoomList(Ref<DraftList> list)
{
    for (const Ref<DraftData>& room : list->draftList)
        seat.follow(*room);
    for (int i = 0; i < std::min(DraftConst::doors, int(list->draftList.size())); ++i)
        rooms_[list->draftList[i]->roomId] = list->draftList[i];
    allowance_ = Allowance::of(*list->draftNum);
    counts_.came();
    if (const Ref<DraftHouseBack> hall = hall_.lock()) {
        hall->showDoors(rooms_);
        hall->showAllowance(allowance_);
    }
}

void DraftHouseMediator::respondToHouseChange(Ref<DraftData> room)
{
    seat.follow(*room);
    if (room->roomId <= DraftConst::doors)
        rooms_[room->roomId] = room;
    if (const Ref<DraftHouseBack> hall = hall_.lock())
        hall->changeDoor(room);
}

void DraftHouseMediator::respondToRoomChange(Ref<DraftOneData> room)
{
    if (room->roomId == seat.room && *room->state != DraftConst::waiting)
        seat = {};
}

// --- Going in -------------------------------------------------------------------------------------------------------

void DraftHouseMediator::enterRoom(const DraftData& room, bool early)
{
    if (room.roomId == seat.room) {
        seat.claimed = true;
        return watch(room.roomId);
    }
    if (const int level = Global::myTeamInfo->grade; level < room.min || level > room.max)
        return CommonUIGet::alertBox(w("LevelEnough"));
    const Task goOn = [this, roomId = room.roomId, early] {
        const DraftData& door = *rooms_.at(roomId);
        enterRoom(door, early && door.state == DraftConst::opensLater);
    };
    const Allowance::Entry entry = allowance_.entry(early);
    if (entry != Allowance::Entry::free && counts_.renew(Service::DRAFTROOMLIST, {}, goOn))
        return;
    switch (entry) {
    case Allowance::Entry::noneLeft:
        return CommonUIGet::alertBox(w("HasDraftCount"));
    case Allowance::Entry::nonePaidLeft:
        return CommonUIGet::alertBox(Global::error("100006"));
    case Allowance::Entry::free:
        return enter(Service::INTODRAFT, room.roomId, early);
    case Allowance::Entry::paid:
        if (!ToShop::lacks(ConstantNames::Prop_DraftCard, early ? w("HasDraftCard") : w("noNumBuyCard")))
            CommonUIGet::confirmBox(w("userCard"), this, [this, roomId = room.roomId, early] { useCard(roomId, early); });
    }
}

// While he thought, the room may have opened to all, or the next day have begun: then his free draft does.
void DraftHouseMediator::useCard(int roomId, bool early)
{
    if (counts_.renew(Service::DRAFTROOMLIST, {}, [this, roomId, early] { useCard(roomId, early); }))
        return;
    const bool stillEarly = early && rooms_.at(roomId)->state == DraftConst::opensLater;
    const bool isFree = allowance_.entry(stillEarly) == Allowance::Entry::free;
    enter(isFree ? Service::INTODRAFT : Service::DRAFTADVANCE, roomId, stillEarly);
}

void DraftHouseMediator::enter(int service, int roomId, bool early)
{
    seat = {roomId, early};
    ask(spends(service), {{"roomId", roomId}}, Answer(nullptr, [roomId, early](Ref<DefaultData> reply) {
        if (reply->val == "0")
            seat = {roomId, early};
        else if (seat.room == roomId)
            seat = {};
    }));
}

void DraftHouseMediator::respondToEntry(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked())
        watch(asked["roomId"].integer());
}

void DraftHouseMediator::watch(int roomId)
{
    ask(Service::LOOKONDRAFT, {{"roomId", roomId}});
}

bool DraftHouseMediator::findsNoSeat(int roomId, const Ref<DraftOneData>& room)
{
    const auto own = [](const Ref<DraftUserData>& club) { return OtherClub::isOwn(club->teamId); };
    const auto door = rooms_.find(roomId);
    if (seat.room != roomId || !seat.claimed || door == rooms_.end())
        return false;
    if (room && (*room->state != DraftConst::waiting || std::ranges::any_of(room->teamList, own)))
        return false;
    seat = {};
    enterRoom(*door->second, door->second->state == DraftConst::opensLater);
    return true;
}

}
