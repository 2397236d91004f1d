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
    bool granted = false; // the server has said so
    bool claimed = false; // he went back to it

    // It lasts until the door shows that the round is over.
    void follow(const DraftData& door)
    {
        if (door.roomId != room)
            return;
        const bool waits = door.state == DraftConst::opensLater;
        early = early && waits && ObjUtil::toNumber(door.neetTime) <= 1000.0 * DraftConst::smallDoorSeconds;
        if (door.state == DraftConst::closed || (waits && !early))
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

// --- Going in -------------------------------------------------------------------------------------------------------

void DraftHouseMediator::enterRoom(const DraftData& room, bool early)
{
    if (room.roomId == seat.room) {
        seat.claimed = true;
        return watch(room.roomId);
    }
    if (const int level = Global::myTeamInfo->grade; level < room.min || level > room.max)
        return CommonUIGet::alertBox(w("LevelEnough"));
    switch (allowance_.entry(early)) {
    case Allowance::Entry::noneLeft:
        return CommonUIGet::alertBox(w("HasDraftCount"));
    case Allowance::Entry::nonePaidLeft:
        return CommonUIGet::alertBox(Global::error("100006"));
    case Allowance::Entry::free:
        return enter(Service::INTODRAFT, room.roomId, early);
    case Allowance::Entry::paid:
        if (!ToShop::lacks(ConstantNames::Prop_DraftCard, early ? w("HasDraftCard") : w("noNumBuyCard")))
            CommonUIGet::confirmBox(
                w("userCard"), this, [this, roomId = room.roomId, early] { enter(Service::DRAFTADVANCE, roomId, early); });
    }
}

void DraftHouseMediator::enter(int service, int roomId, bool early)
{
    seat = {roomId, early};
    ask(spends(service), {{"roomId", roomId}}, {nullptr, [roomId, early](Ref<DefaultData> reply) {
                                                    if (reply->val == "0")
                                                        seat = {roomId, early, true};
                                                    else if (seat.room == roomId)
                                                        seat = {};
                                                }});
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

void DraftHouseMediator::cameIn(const DraftOneData& room)
{
    const auto own = [](const Ref<DraftUserData>& club) { return OtherClub::isOwn(club->teamId); };
    if (room.roomId == seat.room && std::ranges::none_of(room.teamList, own))
        seat = {};
}

// Where he was never let in, he asks once more to be.
bool DraftHouseMediator::turnedAway(int roomId)
{
    if (seat.room != roomId || !seat.claimed)
        return false;
    const auto door = rooms_.find(roomId);
    if (std::exchange(seat, {}).granted || door == rooms_.end())
        return false;
    enterRoom(*door->second, door->second->state == DraftConst::opensLater);
    return true;
}

}
