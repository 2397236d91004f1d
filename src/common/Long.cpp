#include "common/Long.h"

#include "platform/Text.h"

#include <algorithm>

namespace {

constexpr std::size_t stepDigits = 9; // the most that fit 32 bits
constexpr std::uint64_t step = 1'000'000'000;

}

// In steps of nine digits from the end, each read for itself: that decides what a text with other characters gives.
Long::Long(std::string_view text)
{
    const bool minus = text.starts_with('-');
    if (minus)
        text.remove_prefix(1);
    text.remove_prefix(std::min(text.find_first_not_of('0'), text.size()));
    std::uint64_t value = 0;
    for (std::size_t length = text.size() % stepDigits; !text.empty(); length = stepDigits) {
        value = value * step + static_cast<std::uint32_t>(text::toInt(text.substr(0, length)));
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
