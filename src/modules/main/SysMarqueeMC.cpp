#include "modules/main/SysMarqueeMC.h"

#include "common/Global.h"
#include "common/util/StateUtil.h"

namespace hub {

namespace {

constexpr Point marqueePlace {200, 100};
constexpr double marqueeTextStart = 472, marqueeStepMilliseconds = 30;

}

SysMarqueeMC::SysMarqueeMC()
    : View("SysMarqueeMC")
    , sysmsg(part<TextField>("sysmsg"))
    , window_(part("SysMarqueeMaskMC"))
{
    name = "SysMarqueeMC";
    deaf = childrenDeaf = true;
    place(marqueePlace.x + (Global::screeWidth - artWidth) / 2, marqueePlace.y);
    sysmsg->filters({StateUtil::glow_black});
    sysmsg->mask(window_);
}

void SysMarqueeMC::say(const std::string& html)
{
    sysMsgArr.push_back(html);
    if (!myTimer)
        startNext();
}

void SysMarqueeMC::startNext()
{
    visible(!sysMsgArr.empty());
    if (sysMsgArr.empty())
        return;
    sysmsg->html("<b>" + sysMsgArr.front() + "</b>");
    sysMsgArr.pop_front();
    sysmsg->x(marqueeTextStart);
    sysmsg->width(std::ceil(sysmsg->textWidth()) + 5);
    stepsLeft_ = int(sysmsg->width() + window_->width());
    myTimer = every(marqueeStepMilliseconds, this, [this] { step(); });
}

void SysMarqueeMC::step()
{
    sysmsg->x(sysmsg->x() - 1);
    if (--stepsLeft_ > 0)
        return;
    cancel(std::exchange(myTimer, 0));
    startNext();
}

}
