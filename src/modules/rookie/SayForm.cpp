#include "modules/rookie/SayForm.h"

namespace rookie {

SayForm::SayForm(const std::string& html, Task ok)
    : SecretaryBox("Rookie_SayForm")
    , ok_(std::move(ok))
{
    name = "sayForm";
    childrenDeaf = true;
    say("txt", html);
    if (!ok_)
        return;
    const Ref<View> arrow = make<View>("Rookie_MoveArrow");
    arrow->name = "moveArrow";
    arrow->write("txt", w("next"));
    put("pos_arrow", arrow);
    button = true;
    leadsOn = true;
    on(events::click, [this] {
        if (const Task act = std::exchange(ok_, {}))
            act();
    });
}

}
