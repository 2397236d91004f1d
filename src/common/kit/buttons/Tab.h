#pragma once

#include "display/Clip.h"

// One tab of a TabPanel, which names and switches it.
class Tab final : public Container {
public:
    explicit Tab(int index = 0);

    const int index;
    const Ref<Clip> ui; // title, bg of the tab that is open, bg2 of the others
};
