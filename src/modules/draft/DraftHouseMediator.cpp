#include "modules/draft/DraftHouseMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "modules/draft/DraftHouseBack.h"
#include "records/club.h"

namespace draft {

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
    if (room->roomId <= DraftConst::doors)
        rooms_[room->roomId] = room;
    if (const Ref<DraftHouseBack> hall = hall_.lock())
        hall->changeDoor(room);
}

// --- Going in -------------------------------------------------------------------------------------------------------

void DraftHouseMediator::enterRoom(const DraftData& room, bool early)
{
    if (const int level = Global::myTeamInfo->grade; level < room.min || level > room.max)
        return CommonUIGet::alertBox(w("LevelEnough"));
    switch (allowance_.entry(early)) {
    case Allowance::Entry::noneLeft:
        return CommonUIGet::alertBox(w("HasDraftCount"));
    case Allowance::Entry::nonePaidLeft:
        return CommonUIGet::alertBox(Global::error("100006"));
    case Allowance::Entry::free:
        return enter(spends(Service::INTODRAFT), room.roomId);
    case Allowance::Entry::paid:
        return payWithCard(room.roomId, early ? w("HasDraftCard") : w("noNumBuyCard"));
    }
}

void DraftHouseMediator::payWithCard(int roomId, const std::string& withoutCard)
{
    if (ToShop::lacks(ConstantNames::Prop_DraftCard, withoutCard))
        return;
    CommonUIGet::confirmBox(w("userCard"), this, [this, roomId] { enter(spends(Service::DRAFTADVANCE), roomId); });
}

void DraftHouseMediator::enter(RequestType way, int roomId)
{
    ask(way, {{"roomId", roomId}});
}

void DraftHouseMediator::respondToEntry(Ref<DefaultData> reply, const Echo& asked)
{
    if (!refused(*reply) && !asked.unasked())
        enter(Service::LOOKONDRAFT, asked["roomId"].integer());
}

}
