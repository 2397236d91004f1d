#include "display/SettlingScale.h"

#include "platform/Screen.h"

bool SettlingScale::changedLately() const
{
    constexpr double milliseconds = 120;
    return Clock::now() - changedAt_ < milliseconds;
}

Point SettlingScale::toDraw(Point wanted)
{
    const bool changes = std::abs(wanted.x - wanted_.x) + std::abs(wanted.y - wanted_.y) > 1e-6;
    rough_ = (rough_ || changes) && changedLately();
    if (changes) {
        wanted_ = wanted;
        changedAt_ = Clock::now();
    }
    if (!rough_)
        return wanted;
    const double steps = std::ceil(std::log2(std::max(wanted.x, wanted.y) / Screen::density() / 1.5));
    const double scale = Screen::density() * std::exp2(std::max(-1.0, steps));
    return {scale, scale};
}

bool SettlingScale::settles()
{
    return !changedLately() && std::exchange(rough_, false);
}
