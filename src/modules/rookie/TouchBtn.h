#pragma once

#include "display/Container.h"
#include "display/Shape.h"
#include "platform/Loop.h"

namespace rookie {

// An unseen button of any size. Nothing below it is reached.
class TouchBtn final : public Container {
public:
    explicit TouchBtn(Task act = {})
    {
        name = "touchtips";
        button = true;
        add(make<Shape>())->rect({0, 0, 8, 8}, {0xffffff, 0});
        on(events::press, [](Event& press) { press.stop(); });
        if (act)
            on(events::click, [act] { act(); });
    }
};

}
