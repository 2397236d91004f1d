#pragma once

#include "common/kit/windows/FullWindow.h"
#include "display/Clip.h"
#include "display/TextField.h"

// The window of most panels, with a title and a close button. Its guides are taken off the display and stay readable: tabs
// go to pos_top, lists and tables to pos_center, buttons to pos_bottom.
class CommBg final : public Clip, public FullWindow {
public:
    explicit CommBg(std::string_view art = "Source_CommBg");
    void title(const std::string& text); // a long one gets smaller letters

    const Ref<Clip> mc_title; // with the text field txt
    const Ref<Clip> btn_close;
    const Ref<DisplayObject> pos_top, pos_center, pos_bottom;

    Listening closes; // what the close button does now
};
