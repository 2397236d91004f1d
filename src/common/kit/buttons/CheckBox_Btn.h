#pragma once

#include "display/Clip.h"

// A check box. It is ticked while its hook is visible; its owner turns it in the handler.
class CheckBox_Btn : public Clip {
public:
    static constexpr double keep = -10000; // a place that was not given

    explicit CheckBox_Btn(std::string_view art = "Source_CheckBox_Btn");
    void init(int state = 0, Hear handler = {}, double x = keep, double y = keep); // each handler is added to the others

    const Ref<Clip> ui;
    const Ref<DisplayObject> hook;
};
