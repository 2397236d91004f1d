#include "modules/main/BuffRow.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/Common_Tip.h"
#include "common/stores/Prop.h"
#include "common/util/DateFormatUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "platform/Text.h"
#include "platform/Uptime.h"

namespace hub {

namespace {

struct Buff {
    int type, otherType;
    const char* art;
    const char* tip;

    bool is(const ServiceData& service) const { return service.type == type || service.type == otherType; }
};

constexpr Buff buffs[] = {
    {120, 120, "PrestigeStatus", "hasDoublePrestige"},
    {115, 115, "PowerResumeStatus", "hasLalaMsg"},
    {138, 138, "PassionBenchStatus", "hasPassionBench"},
    {300, 301, "ActAddAttDefBtn", "hasAttDef"},
};

constexpr double shortestShown = 2000, buffGap = 15;
constexpr int inLine = 3; // a fourth would lie over the events

double leftOf(const ServiceData& service)
{
    return ObjUtil::toNumber(service.stopTime);
}

}

BuffRow::BuffRow()
    : View("", "Main")
{
    name = "buffs";
    place(206, 118); // below the running match
}

void BuffRow::update()
{
    spendTime();
    running_ = {};
    clear();
    ObjUtil::closeMC(Global::main, "BuffTips", false);

    for (const Buff& buff : buffs) {
        Ref<ServiceData> last;
        for (const Ref<ServiceData>& service : Prop::myService)
            if (buff.is(*service))
                running_.push(last = service);
        if (!last || leftOf(*last) < shortestShown)
            continue;
        const Ref<Clip> icon = add(ObjUtil::partButton(art::make(buff.art), [this, &buff, last] {
            CommonUIGet::getTips(320, 30, w(buff.tip, DateFormatUtil::getLessTime(leftOf(*last))))->name = "BuffTips";
        }));
        icon->name = buff.art;
        const int at = count() - 1;
        icon->place(at % inLine * (icon->width() + buffGap), at / inLine * icon->height());
    }

    if (running_.empty())
        cancel(std::exchange(clock_, 0));
    else if (!clock_)
        clock_ = every(1000, this, [this] { tick(); });
}

void BuffRow::tick()
{
    spendTime();
    bool over = false;
    for (const Ref<ServiceData>& service : running_)
        if (leftOf(*service) <= 0)
            over |= Prop::myService.remove(service);
    if (over)
        update();
}

void BuffRow::spendTime()
{
    const double now = std::floor(Uptime::now()), passed = now - std::exchange(spentUntil_, now);
    for (const Ref<ServiceData>& service : running_)
        service->stopTime = ObjUtil::toInt64(text::ofNumber(std::max(0.0, leftOf(*service) - passed)));
}

}
