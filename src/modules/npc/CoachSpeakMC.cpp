#include "modules/npc/CoachSpeakMC.h"

#include "common/kit/buttons/GeneralBtn.h"

namespace npc {

CoachSpeakMC::CoachSpeakMC(const std::string& html, const std::string& button, Task act)
    : View("CoachSpeakMC", "Npc")
{
    constexpr double letterMilliseconds = 30;
    name = "CoachSpeakMC";
    write("coachName", w("coachName"));
    const Ref<TextField> speech = part<TextField>("saytxt");
    const Ref<TextFormat> airy = speech->format()->copy();
    airy->leading = 8;
    speech->format(airy);
    typing_.type(speech, html, letterMilliseconds, [this, button, act] {
        const double right = part("btnTxt")->bounds().right();
        const Ref<GeneralBtn> next = addButton("btnTxt", w(button), act);
        next->name = button;
        next->x(right - next->width());
    });
}

}
