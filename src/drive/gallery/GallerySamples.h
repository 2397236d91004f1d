#pragma once

#include "common/kit/CommonUIGet.h"

// Players, equipment, rings and items for the gallery, for where no game is loaded.
namespace samples {

struct Someone {
    int id, team;
    const char *name, *position, *grade;
    int price, lowPrice, stamina;
};
inline constexpr Someone players[] {
    {9000108, 0, "雷神", "SF", "X", 2100, 0, 100},
    {2798, 128, "追雷", "PG", "S+", 1672, 1510, 86},
    {5110, 110, "飞舟", "C", "A", 940, 862, 74},
    {5099, 109, "越沙", "PG/SG", "N", 814, 634, 62},
    {194, 105, "临川", "SF/PF", "B", 520, 480, 45},
    {110, 118, "听雨", "SG", "C", 260, 240, 20},
    {136, 0, "远山", "PF/C", "D", 90, 80, 0},
};
constexpr int nobody = 1;
constexpr int item = 113;

void load(); // what is loaded already stays
CommonUIGet::Equipment fullSet(int quality, int level = 0);
List<Ref<PlayerRingData>> rings();

}
