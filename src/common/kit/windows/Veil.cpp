#include "common/kit/windows/Veil.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"

void Veil::popUp(const Ref<DisplayObject>& window)
{
    window->leave(); // else the press that asks for it again would count as one beside it
    const Ref<Veil> veil = Global::main->add(make<Veil>());
    veil->add(CommonUIGet::getNewModePic(0, 0.5));
    ObjUtil::addMainCenter(window);
    CommonUIGet::autoClose(window);
    window->on(events::removed, veil.get(), [veil = veil.get()] { veil->leave(); });
}
