#include "common/util/StateUtil.h"

namespace {

Ref<TextFormat> readable(double size, const std::string& align = "left", double leading = 0)
{
    const Ref<TextFormat> format = make<TextFormat>();
    format->font = "Microsoft YaHei";
    format->size = size;
    format->align = align;
    format->leading = leading;
    return format;
}

Ref<Filter> gray()
{
    return make<ColorMatrixFilter>(std::array<double, 20> {
        0.3,
        0.59,
        0.11,
        0,
        0,
        0.3,
        0.59,
        0.11,
        0,
        0,
        0.3,
        0.59,
        0.11,
        0,
        0,
        0,
        0,
        0,
        1,
        0,
    });
}

Ref<Timer> seconds(int count = 0)
{
    return make<Timer>(1000, count);
}

constexpr int pauseSeconds = 10;

int lengthOf(const Ref<Timer>& timer)
{
    return static_cast<int>(timer->delay() * timer->repeatCount / 1000);
}

}

const Ref<TextFormat> StateUtil::YH_FONT_28 = readable(28);
const Ref<TextFormat> StateUtil::YH_FONT_24 = readable(24);
const Ref<TextFormat> StateUtil::YH_FONT_20 = readable(20, "left", 10);
const Ref<TextFormat> StateUtil::YH_FONT_18 = readable(18, "center");
const Ref<TextFormat> StateUtil::YH_FONT_28_CENTER = readable(28, "center");
const Ref<TextFormat> StateUtil::YH_FONT_20_RIGHT = readable(20, "right");

const Ref<Filter> StateUtil::grayFilter = gray();
const Ref<Filter> StateUtil::filter_color = gray();
const Ref<Filter> StateUtil::glow_black = make<GlowFilter>(0, 1, 2, 2, 8, 2);
const Ref<Filter> StateUtil::glow_white = make<GlowFilter>(0xffffff, 1, 5, 5, 8, 1);
const Ref<Filter> StateUtil::textShade = make<DropShadowFilter>(1.5, 90, 0x0d0d1a, 0.6, 2, 2, 1.2);
const Ref<Filter> StateUtil::filter_shadow = make<DropShadowFilter>(8);

Ref<Timer> StateUtil::tacticalTimer = seconds();
Ref<Timer> StateUtil::propTimer = seconds();
Ref<Timer> StateUtil::changePlayerTimer = seconds();
Ref<Timer> StateUtil::stopPkTimer = seconds(pauseSeconds);

int StateUtil::getChangePlayerTime()
{
    return lengthOf(changePlayerTimer);
}

int StateUtil::getChangeTacticalTime()
{
    return lengthOf(tacticalTimer);
}

void StateUtil::init()
{
    isInputPwd = false;
    secondPwd.clear();
    for (Ref<Timer>* const timer : {&tacticalTimer, &propTimer, &changePlayerTimer})
        *timer = seconds();
    stopPkTimer = seconds(pauseSeconds);
}
