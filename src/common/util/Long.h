#pragma once

#include <cstdint>
#include <string_view>

// A signed 64-bit number between its three forms: decimal text, the two words that the wire carries, and the double that
// screens count with.
struct Long {
    Long() = default;

    std::uint32_t _u0 = 0; // the low word
    std::uint32_t _u1 = 0; // the high word, with the sign

    static const Long ZERO, ONE, TEN, MIN_VALUE, MAX_VALUE;

    // Reads a whole number. A text that is none gives what stands before its first wrong character; what does not fit wraps.
    explicit Long(std::string_view text, int radix = 10); // 2 to 36
    static Long newLong(std::uint32_t high, std::uint32_t low);

    int sign() const; // -1, 0 or 1
    Long negate() const;
    double toNumber() const; // exact up to 2^53, the nearest beyond

    friend bool operator==(const Long&, const Long&) = default;

private:
    static Long of(std::uint64_t value)
    {
        return newLong(static_cast<std::uint32_t>(value >> 32), static_cast<std::uint32_t>(value));
    }
    std::int64_t value() const { return static_cast<std::int64_t>(std::uint64_t(_u1) << 32 | _u0); }
};
