#pragma once

#include <numeric>
#include <optional>

// The training camp's fixed rules.
struct CampConst {
    static constexpr int duelSeconds = 10;
    static constexpr int bossItem = 221; // changes the boss
    static constexpr int canBuyNum = 48;
    static constexpr int packs[] {1, 10, 20};

    struct Price {
        int money, discount;
        bool operator==(const Price&) const = default;
    };
    // Of a pack, for a club that has bought so many attempts. None when it would go beyond the limit.
    static constexpr std::optional<Price> priceOf(int pack, int bought)
    {
        if (bought < 0 || bought > canBuyNum - pack)
            return std::nullopt;
        const int sum = std::accumulate(buyNumArr + bought, buyNumArr + bought + pack, 0);
        const int percentOff = pack == 20 ? 40 : pack == 10 ? 20 : 0;
        return Price {sum * (100 - percentOff) / 100, sum * percentOff / 100};
    }

private:
    static constexpr int buyNumArr[canBuyNum] {10, 10, 10, 10, 10, 20, 20, 20, 20, 20, 50, 50, 50, 80, 80, 140, 150, 160, 170,
        180, 330, 340, 360, 370, 390, 630, 660, 680, 710, 730, 1090, 1120, 1160, 1190, 1230, 1720, 1770, 1820, 1870, 1920, 2570,
        2630, 2690, 2760, 2820, 3650, 3730, 3810};
};
