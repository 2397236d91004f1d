#pragma once

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/stores/RookieConst.h"
#include "common/util/Cookie.h"

// The ring screens' side of the guide that leads through them once.
namespace aureole {

constexpr int noGuide = 100;

inline bool guideRuns()
{
    return RookieConst::rookieStep >= 1 && RookieConst::rookieStep <= 9;
}

inline void endGuide()
{
    RookieConst::rookieStep = noGuide;
    tell("Rookie", "clear");
}

// True once for each user of this device.
inline bool isFirstTime(const std::string& what, const char* mark)
{
    const Ref<Cookie> device = make<Cookie>(4);
    if (device->isCookieExist(what + Global::userId))
        return false;
    device->putCookies(what + Global::userId, mark);
    return true;
}

}
