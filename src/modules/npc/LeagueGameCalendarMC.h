#pragma once

#include "common/base/View.h"
#include "modules/npc/Season.h"

namespace npc {

class NpcMediator;

// The club's games of one month, over the whole screen. An arrow asks the server for another month.
class LeagueGameCalendarMC final : public View {
public:
    LeagueGameCalendarMC(NpcMediator& mediator, const CalendarPage& page, Task close);

private:
    void offerMonth(const char* arrow, int month);
    Ref<View> cellOf(const CalendarPage::Cell& cell);

    NpcMediator& mediator_;
};

}
