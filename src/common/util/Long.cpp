#include "common/util/Long.h"

#include <algorithm>
#include <cstdlib>
#include <stdexcept>
#include <string>

namespace {

// How many digits fit 32 bits, and what a step of so many multiplies by.
struct Radix {
    explicit Radix(int value)
    {
        if (value < 2 || value > 36)
            throw std::invalid_argument("no radix: " + std::to_string(value));
        for (; maxUintPower * value <= UINT32_MAX; maxUintPower *= value)
            ++maxUintExponent;
    }
    std::size_t maxUintExponent = 0;
    std::uint64_t maxUintPower = 1;
};

}

const Long Long::ZERO, Long::ONE = of(1), Long::TEN = of(10), Long::MIN_VALUE = of(INT64_MIN), Long::MAX_VALUE = of(INT64_MAX);

// In steps from the end, nine digits of a decimal text, each read for itself: that decides what other characters give.
Long::Long(std::string_view text, int radix)
{
    const Radix step(radix);
    const bool minus = text.starts_with('-');
    if (minus)
        text.remove_prefix(1);
    text.remove_prefix(std::min(text.find_first_not_of('0'), text.size()));
    std::uint64_t value = 0;
    for (std::size_t length = text.size() % step.maxUintExponent; !text.empty(); length = step.maxUintExponent) {
        const std::string digits(text.substr(0, length));
        value = value * step.maxUintPower + static_cast<std::uint32_t>(std::strtoll(digits.c_str(), nullptr, radix));
        text.remove_prefix(length);
    }
    *this = of(minus ? 0 - value : value);
}

Long Long::newLong(std::uint32_t high, std::uint32_t low)
{
    Long made;
    made._u0 = low;
    made._u1 = high;
    return made;
}

int Long::sign() const
{
    return value() < 0 ? -1 : value() > 0;
}

Long Long::negate() const
{
    return of(0 - static_cast<std::uint64_t>(value()));
}

double Long::toNumber() const
{
    return static_cast<double>(value());
}
