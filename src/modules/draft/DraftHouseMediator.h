#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "modules/draft/DraftRules.h"
#include "records/generic.h"

namespace draft {

class DraftHouseBack;

// The hall and the ways through its doors. Each ends in LOOKONDRAFT, whose answer opens the room.
class DraftHouseMediator final : public Mediator {
public:
    explicit DraftHouseMediator(const Ref<View>& root);

    void open();
    void close();
    void leaving();
    void enterRoom(const DraftData& room, bool early);
    void watch(int roomId);
    void cameIn(const DraftOneData& room); // as a guest, or to his seat
    bool turnedAway(int roomId); // from a room that he wanted to see; true when he is on his way in once more

private:
    void respondToRoomList(Ref<DraftList> list);
    void respondToHouseChange(Ref<DraftData> room);
    void enter(int service, int roomId, bool early);
    void respondToEntry(Ref<DefaultData> reply, const Echo& asked);

    const Ref<View> root_;
    Weak<DraftHouseBack> hall_;
    Allowance allowance_;
    std::map<int, Ref<DraftData>> rooms_;
};

}
