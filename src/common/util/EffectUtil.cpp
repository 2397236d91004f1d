#include "common/util/EffectUtil.h"

#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"

#include <algorithm>
#include <cstdlib>

namespace {

constexpr double stepMilliseconds = 10, lightSeconds = 3;
constexpr int stride = 100; // while it is further away than that
constexpr int longStrides = 50; // a far way shrinks by this part at each step, so that millions take seconds

int nearer(int from, int to)
{
    const long distance = std::labs(long(to) - from);
    const int step = distance > stride ? std::max(stride, int(distance / longStrides)) : 1;
    return from < to ? from + step : from - step;
}

}

TimerId EffectUtil::numScroll(const Ref<TextField>& field, int from, int to, const std::string& suffix, const std::string& color,
    double width, double height, Task callback)
{
    // The timer ends with the field, so it need not hold it.
    const auto show = [field = field.get(), suffix, color](int number) {
        const std::string text = std::to_string(number) + suffix;
        field->fitHtml(ObjUtil::swapColor(text, color));
    };
    show(from);
    if (from == to)
        return 0;
    ImageUtil::setTextFilter(field, nullptr);
    ObjUtil::addLight(field, lightSeconds, color, width, height);
    struct Roll {
        int number;
        double steppedAt;
        TimerId timer;
    };
    const auto roll = std::make_shared<Roll>(Roll {from, Clock::now(), 0});
    roll->timer = every(stepMilliseconds, field.get(), [=, callback = std::move(callback)] {
        // A picture takes longer than a step: those that fell due meanwhile are made up for.
        do {
            roll->number = nearer(roll->number, to);
            roll->steppedAt += stepMilliseconds;
        } while (roll->number != to && roll->steppedAt + stepMilliseconds <= Clock::now());
        show(roll->number);
        if (roll->number != to)
            return;
        cancel(roll->timer);
        if (callback)
            callback();
    });
    return roll->timer;
}
