#include "common/kit/windows/FullWindow.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "display/Stage.h"

namespace {

constexpr double smallestWindow = 400; // wide and high
constexpr const char* noticeGuide = "noticePos";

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

// What decides where a notice runs: a window, or a room's guide.
Ref<DisplayObject> topmost(const Ref<DisplayObject>& object)
{
    if (!object->visible())
        return nullptr;
    if (object->name == noticeGuide || dynamic_cast<const FullWindow*>(object.get()))
        return object;
    if (const Ref<Container> inside = object.as<Container>())
        for (int i = inside->count(); i-- > 0;)
            if (const Ref<DisplayObject> found = topmost(inside->at(i)))
                return found;
    return nullptr;
}

}

std::optional<Rect> FullWindow::noticePlace()
{
    const Ref<DisplayObject> top = Global::main ? topmost(Global::main) : nullptr;
    return top && top->name == noticeGuide ? std::optional(top->boundsIn(top->stage())) : std::nullopt;
}

bool FullWindow::shows()
{
    if (!Global::main)
        return false;
    if (Global::main == Global::chatMain)
        return true;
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
