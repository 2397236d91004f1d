#pragma once

#include "common/base/View.h"
#include "common/util/SecondTicks.h"
#include "modules/draft/Candidates.h"
#include "modules/draft/ClubSlots.h"
#include "modules/draft/FlopBack.h"

namespace draft {

// A draft room: the club's means on top, and below them what its stage needs: the seats, the order cards or the candidates.
class DraftRoomBack final : public View {
public:
    explicit DraftRoomBack(Candidates::Pool pool);

    void updateMyTeamInfo();
    void showStage(int stage); // the order cards are new each time
    void startWaitingClock();
    void stopWaitingClock();
    void showMyOrder(int position);
    void showOwnTurn();
    Value chatPlace(double above); // where the chat is to open

    Signal<> onExit;
    const Ref<ClubSlots> clubs;
    const Ref<Candidates> candidates;
    Ref<FlopBack> cards;

private:
    void managePlayers();
    Ref<View> notice(std::string_view symbol);

    SecondTicks time;
};

}
