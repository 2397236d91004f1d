#include "common/kit/windows/FullWindow.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"

namespace {

constexpr double smallestWindow = 400; // wide and high

bool isLarge(const DisplayObject& object)
{
    return object.visible() && object.width() >= smallestWindow && object.height() >= smallestWindow;
}

bool holdsWindow(const Ref<DisplayObject>& object)
{
    const Ref<Container> inside = object.as<Container>();
    return inside && isLarge(*inside)
        && (dynamic_cast<const FullWindow*>(inside.get()) || std::ranges::any_of(inside->children(), holdsWindow));
}

}

bool FullWindow::shows()
{
    if (!Global::main)
        return false;
    bool scenery = true;
    for (const Ref<DisplayObject>& layer : Global::main->children()) {
        const bool home = layer->name == "mainBack" || layer->name == "pkBack";
        if (scenery ? holdsWindow(layer) : isLarge(*layer) && !layer->deaf)
            return true;
        scenery &= !home;
    }
    const std::string& room = EngineInter::curBigModule;
    return Global::main == Global::centerMain && !room.empty() && Constants::bigModuleOf(room).place != BigModule::scenery;
}
