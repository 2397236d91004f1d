#include "modules/draft/DraftMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/RookieConst.h"

namespace draft {

namespace {

constexpr int stepEndedByRoom = 260;

template <class T>
Ref<T> readOrNone(const Bytes& bytes)
{
    try {
        return readRecord<T>(bytes);
    } catch (const RecordError&) {
        return nullptr;
    }
}

}

DraftMediator::DraftMediator(const Ref<View>& root)
    : Mediator("draftMediator", root, "Draft")
    , hall_(make<DraftHouseMediator>(root))
    , room_(make<DraftRoomMediator>(root))
    , guided_(make<GuidedRoom>(root))
{
    on("openDraftHouse", &DraftMediator::respondToOpenDraftHouse);
    hears(Service::LOOKONDRAFT, "lookonDraft", &DraftMediator::respondToLookonDraft);
    hears(Service::GUIDEDRAFT, "rookieRoomList", &DraftMediator::respondToRookieRoomList);
}

void DraftMediator::onRegister()
{
    facade->registerMediator(hall_);
    facade->registerMediator(room_);
    facade->registerMediator(guided_);
    respondToOpenDraftHouse();
}

void DraftMediator::respondToOpenDraftHouse()
{
    if (!room_->shown() && !guided_->shown())
        hall_->open();
}

// A refusal comes in place of the room.
void DraftMediator::respondToLookonDraft(Bytes reply, const Echo& asked)
{
    const Ref<DraftOneData> room = readOrNone<DraftOneData>(reply);
    if (hall_->findsNoSeat(asked["roomId"].integer(), room))
        return;
    if (!room) {
        if (const Ref<DefaultData> refusal = readOrNone<DefaultData>(reply); !refusal || !refused(*refusal))
            CommonUIGet::alertBox(w("cannotEnter"));
        return;
    }
    if (EngineInter::curBigModule == moduleName && room_->shown())
        showRoom(room);
    else
        EngineInter::openBigModule(moduleName, {this, [this, room] { showRoom(room); }});
}

void DraftMediator::showRoom(const Ref<DraftOneData>& room)
{
    hall_->close();
    guided_->removeRoom();
    viewComponent()->parent()->place(0, 0);
    room_->showDraftRoom(room);
    if (RookieConst::step() == stepEndedByRoom)
        tell("Rookie", "clear");
}

void DraftMediator::respondToRookieRoomList(Ref<DefaultData> pool)
{
    LoadingBar::closeLoading(); // the guide's report, which brings this, may get no answer
    tell("Rookie", "clear");
    if (!room_->shown() && !guided_->shown())
        guided_->begin(pool->val);
}

}
