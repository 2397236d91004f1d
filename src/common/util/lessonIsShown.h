#pragma once

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"

// The guide has something to show outside the match, or holds her draft. What comes by itself meanwhile waits for the end of it.
inline bool lessonIsShown()
{
    const bool drafts = RookieConst::step() == RookieConst::draft && EngineInter::checkModule("Draft");
    return (RookieConst::rookieMask || drafts) && Global::main == Global::centerMain;
}
