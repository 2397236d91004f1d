#pragma once

#include "common/base/Mediator.h"
#include "modules/draft/DraftRoomBack.h"
#include "records/generic.h"

namespace draft {

// A draft room on the screen, whoever runs it: the server, or the guide.
class RoomMediator : public Mediator {
public:
    bool shown() const { return bool(back_); }
    void removeRoom();

protected:
    RoomMediator(std::string name, const Ref<View>& root);

    void buildRoom(Candidates::Pool pool);
    virtual void choosePlayer(const Ref<PlayerData>& player, bool free) = 0; // the one on the card, if any
    virtual void exitDraftRoom() = 0;
    void respondToMoneyChange();

    Ref<DraftRoomBack> back_;

private:
    void respondToPlayerPriceChange(Ref<MoneyList> reply);

    const Ref<View> root_;
};

}
