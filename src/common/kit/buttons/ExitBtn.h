#pragma once

#include "display/Clip.h"
#include "platform/Loop.h"

// The exit of a big screen: it leaves the screen's module for the one that the manager came from, or does what its owner
// says.
class ExitBtn final : public Clip {
public:
    explicit ExitBtn(Ref<DisplayObject> skin = nullptr);
    void init(Task act = {}, double x = -1, double y = -1, const std::string& caption = "", const std::string& moduleName = "");

    const Ref<DisplayObject> u;

private:
    void pressed();

    Task act_;
    std::string moduleName_;
};
