#pragma once

#include "modules/pkHall/PkHallBack.h"
#include "records/generic.h"

namespace pkHall {

// The team rooms. The hall shows what the server sent last, the list or a room; replies only say whether a wish was granted.
class CombinationMediator final : public Mediator {
public:
    explicit CombinationMediator(const Ref<PkHallBack>& view);
    bool holdsSeat() const override; // until the room's match
    std::optional<std::string> leavingAsks() const override
    {
        return holdsSeat() ? std::optional<std::string>("") : std::nullopt;
    }

private:
    void respondToList(Ref<PKCombinationTableList> list, const Echo& asked);
    void respondToRoom(Ref<PKCombinationTable> room);
    void respondToSeat(Ref<DefaultData> reply, const Echo& asked);
    void respondToExitCombinationRoom(Ref<DefaultData> reply, const Echo& asked);
    void respondToWish(Ref<DefaultData> reply) { refused(*reply); }

    const Ref<PkHallBack> pkHallBack;
};

}
