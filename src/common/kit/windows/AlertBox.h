#pragma once

#include "common/kit/windows/FloatingText.h"
#include "platform/Signal.h"

// The toast: it floats up in the middle of the screen and floats away.
class AlertBox final : public FloatingText {
public:
    static AlertBox& getInstance();
    void showBox(const std::string& html, double milliseconds = 2000);
    static inline Signal<const std::string&> onShown;

private:
    AlertBox()
        : FloatingText("AlertBoxBack")
    {
    }
};
