#pragma once

#include <algorithm>
#include <array>

struct GradeConfig {
    int grade;
    int exp; // that the level needs
    int moneyTop; // its salary cap
};

struct MainConst {
    static constexpr int lastLevelWithoutChat = 4; // until then the guide hides its tag

    static constexpr std::array<GradeConfig, 50> list {{
        {1, 0, 4000},
        {2, 25, 4100},
        {3, 75, 4200},
        {4, 150, 4300},
        {5, 250, 4400},
        {6, 375, 4500},
        {7, 525, 4600},
        {8, 700, 4700},
        {9, 900, 4800},
        {10, 1125, 4900},
        {11, 1375, 5000},
        {12, 1650, 5100},
        {13, 1950, 5200},
        {14, 2275, 5300},
        {15, 2625, 5400},
        {16, 3000, 5500},
        {17, 3400, 5600},
        {18, 3825, 5700},
        {19, 4275, 5800},
        {20, 4750, 5900},
        {21, 5250, 6000},
        {22, 5775, 6100},
        {23, 6325, 6200},
        {24, 6900, 6300},
        {25, 7500, 6400},
        {26, 8125, 6500},
        {27, 8775, 6600},
        {28, 9450, 6700},
        {29, 10150, 6800},
        {30, 10875, 6900},
        {31, 11625, 7000},
        {32, 12400, 7100},
        {33, 13200, 7200},
        {34, 14025, 7300},
        {35, 14875, 7400},
        {36, 15750, 7500},
        {37, 16650, 7600},
        {38, 17575, 7700},
        {39, 18525, 7800},
        {40, 19500, 7900},
        {41, 29250, 7920},
        {42, 43875, 7940},
        {43, 65813, 7960},
        {44, 98719, 7980},
        {45, 148078, 8000},
        {46, 222117, 8020},
        {47, 333176, 8040},
        {48, 499764, 8060},
        {49, 749646, 8080},
        {50, 1124468, 8100},
    }};
    // What the first to the tenth raise of the salary cap costs, in coupons.
    static constexpr std::array<int, 11> TOP {0, -200, -220, -250, -290, -340, -400, -470, -550, -640, -740};

    // The last level is its own next one.
    static constexpr int expAfter(int level) { return list[std::clamp<int>(level, 1, list.size() - 1)].exp; }
    // How full the experience bar is: against the whole threshold, not against the way from the last one.
    static constexpr double expShare(int level, int exp)
    {
        return level >= int(list.size()) ? 1 : std::clamp(double(exp) / expAfter(level), 0.0, 1.0);
    }
};
