#include "modules/main/SysMarqueeMC.h"

#include "common/Global.h"
#include "common/kit/windows/FullWindow.h"
#include "common/util/StateUtil.h"

namespace hub {

namespace {

constexpr Point marqueePlace {200, 114}, marqueeOverWindow {280, -5};
constexpr double slimMarquee = 0.82;
constexpr double marqueeTextStart = 472, marqueeStepMilliseconds = 30;

}

SysMarqueeMC::SysMarqueeMC()
    : View("SysMarqueeMC")
    , sysmsg(part<TextField>("sysmsg"))
    , window_(part("SysMarqueeMaskMC"))
{
    name = "SysMarqueeMC";
    deaf = childrenDeaf = true;
    makeWay();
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

// Its place in the sky is where a window has its tabs, and over a window's title bar some rooms have figures.
void SysMarqueeMC::makeWay()
{
    const bool aside = FullWindow::shows();
    scale(aside ? slimMarquee : 1);
    if (const std::optional<Rect> kept = aside ? FullWindow::noticePlace() : std::nullopt)
        return place(kept->x, kept->y);
    const Point at = aside ? marqueeOverWindow : marqueePlace;
    place(at.x + (Global::screeWidth - artWidth) / 2, at.y);
}

void SysMarqueeMC::step()
{
    makeWay();
    sysmsg->x(sysmsg->x() - 1);
    if (--stepsLeft_ > 0)
        return;
    cancel(std::exchange(myTimer, 0));
    startNext();
}

}
