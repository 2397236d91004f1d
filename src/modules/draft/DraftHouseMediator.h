#pragma once

#include "common/base/Renewed.h"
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
    bool findsNoSeat(int roomId, const Ref<DraftOneData>& room); // where he went back to his; he goes in as anybody does then

private:
    void respondToRoomList(Ref<DraftList> list);
    void respondToHouseChange(Ref<DraftData> room);
    void respondToRoomChange(Ref<DraftOneData> room);
    void useCard(int roomId, bool early);
    void enter(int service, int roomId, bool early);
    void respondToEntry(Ref<DefaultData> reply, const Echo& asked);

    const Ref<View> root_;
    Weak<DraftHouseBack> hall_;
    Allowance allowance_;
    Renewed counts_ {*this};
    std::map<int, Ref<DraftData>> rooms_;
};

}
