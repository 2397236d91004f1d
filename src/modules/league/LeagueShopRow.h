#pragma once

namespace league {

// A ware of the league's shop.
struct LeagueShopRow {
    enum Type { item = 1, equipment };

    int type, id;
    int price; // in the club's activity points
    int leagueAtc; // the league's points from which it is sold
};

// As the shop shows them: the items first, each kind by what it takes of the league.
// clang-format off
inline constexpr LeagueShopRow shopTable[] = {
    {1, 134, 3, 1000},   {1, 135, 6, 2000},    {1, 125, 10, 3000},   {1, 136, 9, 3000},    {1, 104, 15, 3000},
    {1, 126, 20, 4000},  {1, 120, 60, 4000},   {1, 127, 30, 5000},   {1, 301, 10, 5000},   {1, 114, 20, 5000},
    {1, 176, 30, 5000},  {1, 302, 15, 6000},   {1, 105, 60, 6000},   {1, 303, 20, 8000},   {1, 172, 110, 8000},
    {1, 304, 80, 10000}, {1, 137, 300, 10000},
    {2, 203, 25, 1200},  {2, 503, 25, 1200},   {2, 212, 200, 10000}, {2, 512, 200, 10000}, {2, 213, 500, 15000},
    {2, 513, 500, 15000}, {2, 215, 800, 20000}, {2, 515, 800, 20000},
};
// clang-format on

inline constexpr int mostWaresAtOnce = 99;

}
