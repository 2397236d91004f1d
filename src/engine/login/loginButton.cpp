#include "engine/login/loginButton.h"

#include "common/kit/buttons/sinkWhenPressed.h"
#include "common/util/ObjUtil.h"

Ref<Clip> loginButton(const Ref<Container>& pane, std::string_view name, Task act)
{
    const Ref<Clip> button = pane->child<Clip>(name);
    ObjUtil::setButton(button);
    if (const Ref<DisplayObject> face = button->find("face"))
        sinkWhenPressed(*button, face);
    if (act)
        button->on(events::click, std::move(act));
    return button;
}
