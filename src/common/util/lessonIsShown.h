#pragma once

#include "common/Global.h"
#include "common/stores/RookieConst.h"

// The guide has something to show outside the match. What comes by itself meanwhile waits for the end of it.
inline bool lessonIsShown()
{
    return RookieConst::rookieMask && Global::main == Global::centerMain;
}
