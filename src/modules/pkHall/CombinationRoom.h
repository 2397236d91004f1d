#pragma once

#include "common/base/View.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "modules/pkHall/teamRoom.h"

namespace pkHall {

// The team room that the club is in: a card for each slot, and what its role allows. It is drawn anew from each record, and
// the chat has the team's channel for as long as it shows.
class CombinationRoom final : public View {
public:
    CombinationRoom();
    void showUserList(const PKCombinationTable& room);

protected:
    void enteredStage() override;
    void leftStage() override;

private:
    void showCards(const PKCombinationTable& room, bool asOwner);
    void showControls(const PKCombinationTable& room, const PKCombinationUser& own);
    void offer(const char* place, const char* name, const char* caption, int service, const Value& params, bool quiet = false);
    void showSearch(bool searching);

    const Ref<TouchScrollPane> slots_;
};

}
