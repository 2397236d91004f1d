#pragma once

#include "display/Filter.h"
#include "display/TextField.h"
#include "platform/Timer.h"

#include <string>

// The shared look of texts and pictures, and what must outlive the screens that show it: cool-downs and the second
// password of this login.
struct StateUtil {
    // --- Looks ---
    static inline const std::string font = "宋体";
    static constexpr int fontSize = 24;
    static constexpr int fontLeading = 5;
    static const Ref<TextFormat> YH_FONT_28, YH_FONT_24, YH_FONT_20, YH_FONT_18, YH_FONT_28_CENTER, YH_FONT_20_RIGHT;
    static const Ref<Filter> grayFilter; // what is not available
    static const Ref<Filter> filter_color; // the same look, another object
    static const Ref<Filter> glow_black; // the outline of texts on pictures
    static const Ref<Filter> glow_white; // what lies under the pointer
    static const Ref<Filter> filter_shadow;
    static const Ref<Filter> textShade; // white on orange needs an edge to be read at a glance

    // --- Cool-downs, in seconds ---
    static constexpr int ttimerCount = 20, ptimerCount = 20, ctimeCount = 20;
    static Ref<Timer> tacticalTimer, propTimer, changePlayerTimer, stopPkTimer;
    static int getChangePlayerTime();
    static int getChangeTacticalTime();

    // --- The second password ---
    static inline bool isInputPwd = false;
    static inline std::string secondPwd;

    static void init(); // a new login: new, stopped timers and no password
};
