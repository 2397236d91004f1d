#include "common/kit/windows/belowClubBar.h"

#include "common/Constants.h"
#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/base/View.h"
#include "common/kit/CommonUIGet.h"

namespace {

constexpr double lowestCover = 400;

// Over another window or room the strip holds that one's title and cross.
bool stripShowsClubBar(const View& window)
{
    const BarState& bars = Constants::bigModuleOf(EngineInter::curBigModule).bars;
    if (!window.isInside(Global::centerMain.get()) || !bars.hd || bars.hideBar)
        return false;
    bool overHome = false;
    for (const Ref<DisplayObject>& layer : Global::centerMain->children()) {
        if (window.isInside(layer.get()))
            break;
        if (overHome && layer->visible() && !layer->deaf && layer->y() < clubBarStrip && layer->height() >= lowestCover)
            return false;
        overHome |= layer->name == "mainBack";
    }
    return true;
}

// The usual ground, with its floodlights above the chat's tag; over another window or room that one shows, dimmed.
void addGround(View& window)
{
    constexpr double raised = 16;
    window.fillScreen("commonBack");
    const Ref<DisplayObject> ground = window.at(0), shade = CommonUIGet::getNewModeBack(0, 0.7);
    ground->clipRect(Rect {0, raised, ground->width(), ground->height() - raised});
    shade->name = "beneathShade";
    shade->place(-window.x(), -clubBarStrip);
    shade->visible(false);
    window.insert(shade, 0);
    window.on(events::frame, [&window, ground = ground.get(), shade = shade.get()] {
        ground->visible(stripShowsClubBar(window));
        shade->visible(!ground->visible());
    });
}

}

void standBelowClubBar(View& window)
{
    const auto count = [](int more) {
        if (Global::facade)
            tell("Main", "windowsBelowBar", more);
    };
    addGround(window);
    window.on(events::added, [count] { count(1); });
    window.on(events::removed, [count] { count(-1); });
    if (window.stage())
        count(1);
}
