#include "common/kit/windows/belowClubBar.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/base/View.h"

void standBelowClubBar(View& window)
{
    const auto count = [](int more) {
        if (Global::facade)
            Global::facade->routeNotification("windowsBelowBar", more, {}, "Main/*");
    };
    window.fillScreen("commonBack");
    window.on(events::added, [count] { count(1); });
    window.on(events::removed, [count] { count(-1); });
    if (window.stage())
        count(1);
}
