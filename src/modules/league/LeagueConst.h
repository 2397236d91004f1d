#pragma once

// The fixed numbers of the leagues of clubs.
struct LeagueConst {
    static constexpr int createMoney = 1000; // the funds that founding one costs
};
