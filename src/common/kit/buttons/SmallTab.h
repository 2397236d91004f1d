#pragma once

#include "display/Clip.h"

// One small tab of a SmallTabPanel. It is grey unless it is open.
class SmallTab : public Container {
public:
    explicit SmallTab(int index = 0)
        : SmallTab(index, "Source_SmallTab")
    {
    }

    void isGray(bool gray) { u->stopAt(gray ? 1 : 2); }
    void title(const std::string& text);

    const int index;
    const Ref<Clip> u; // frame 1 grey, frame 2 open

protected:
    SmallTab(int index, std::string_view art);
};
