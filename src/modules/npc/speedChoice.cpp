#include "modules/npc/speedChoice.h"

namespace npc {

Ref<SelectPane> addSpeedChoice(View& screen, std::string& speed)
{
    const Words& w = screen.w;
    const Ref<SelectPane> choice = make<SelectPane>();
    choice->name = "tabSel";
    choice->tf->size = 22;
    choice->init({{"2", w("speed2")}, {"1", w("speed1")}, {"0", w("speed0")}},
        {{speed, w(speed == speedAtFirst ? "speedAtFirst" : "speed" + speed)}}, 180, 80, true, false);
    choice->selectedCall = [&speed, choice = choice.get()] { speed = choice->val().text(); };
    screen.put("speedPos", choice);
    return choice;
}

}
