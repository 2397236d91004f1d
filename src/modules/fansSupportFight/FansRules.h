#pragma once

#include "platform/Text.h"

#include <algorithm>

// The numbers of the battle of the fans. The practice server plays by them too.
namespace fans {

enum Group { noGroup = 0, undecided = 1, home = 2, away = 3 };
enum Standing { onlooker = 0, supporter = 1, member = 2 }; // and what lies above is a member
enum Status { preparing = 0, running = 1, over = 2 };
enum Ending { fansToPlay = 3, allOver = 5, closed = 110 }; // the flag of the result

inline constexpr int lowestLevel = 20; // of a supporter
inline constexpr int pushesKey = 20; // of Service::DELSERVICE

// In percent of attack and defence. A group gets the smaller of the two.
inline constexpr double largestBonus = 50;

inline double supporterBonus(int clubs)
{
    return std::min(largestBonus, clubs < 300 ? clubs * 0.1 + 0.5 : 30 + (clubs - 300) * 0.03);
}

inline double donationBonus(int coupons)
{
    return std::min(largestBonus, (coupons - 1000.0) * 0.866 / 100 + 0.5);
}

inline double groupBonus(int clubs, int coupons)
{
    return std::min(supporterBonus(clubs), donationBonus(coupons));
}

// A figure of more than five characters is cut to so many.
inline std::string cutFigure(double bonus, std::size_t kept)
{
    const std::string whole = text::ofNumber(bonus);
    return whole.size() > 5 ? whole.substr(0, kept) : whole;
}

struct Tier {
    int points;
    struct {
        int item, count;
    } items[3]; // with points, the first place is theirs
};

inline constexpr Tier tiers[] = {
    {0, {{242, 1}, {233, 3}, {222, 5}}},
    {120, {{}, {233, 2}, {222, 3}}},
    {50, {{}, {222, 3}, {305, 1}}},
    {30, {{}, {222, 2}, {304, 1}}},
    {10, {{}, {222, 1}, {303, 1}}},
};

}
