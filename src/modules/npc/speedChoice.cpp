#include "modules/npc/speedChoice.h"

namespace npc {

Ref<SelectPane> addSpeedChoice(View& screen)
{
    const Words& w = screen.w;
    const Ref<SelectPane> choice = make<SelectPane>();
    choice->name = "tabSel";
    choice->tf->size = 22;
    choice->init({{"2", w("speed2")}, {"1", w("speed1")}, {"0", w("speed0")}}, {{"1", w("speedAtFirst")}}, 180, 80, true, false);
    screen.put("speedPos", choice);
    return choice;
}

}
