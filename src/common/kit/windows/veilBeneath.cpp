#include "common/kit/windows/veilBeneath.h"

#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "display/Container.h"

void veilBeneath(DisplayObject& window, const DisplayObject* spared)
{
    Container& screen = *window.parent();
    const std::string name = window.name + "Veil";
    if (const Ref<DisplayObject> before = screen.find(name))
        before->leave();
    const Ref<Container> veil = CommonUIGet::getNewModeBack(0, 0.6);
    veil->name = name;
    const Point corner = screen.fromStage({0, 0});
    veil->place(corner.x, corner.y);
    const DisplayObject* const lowest = spared && spared->parent() == &screen ? spared : &window;
    screen.insert(veil, std::min(screen.indexOf(lowest), screen.indexOf(&window)));
    window.on(events::removed, veil.get(), [veil = veil.get()] { veil->leave(); });
}

void showOverVeil(const Ref<DisplayObject>& window)
{
    window->leave(); // it may be open, for something else
    ObjUtil::addMainCenter(window);
    veilBeneath(*window);
    CommonUIGet::autoClose(window);
}
