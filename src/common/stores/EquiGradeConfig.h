#pragma once

// A step of strengthening equipment.
struct EquiGradeConfig {
    int grade = 0; // the level it leads to
    int moneyFP = 0; // what it costs
    int addVal = 0; // what the level adds to each effect, in percent of it
    // The chance in percent that one strengthening stone of level 1 to 5 brings.
    int prop1 = 0, prop2 = 0, prop3 = 0, prop4 = 0, prop5 = 0;
};

inline constexpr EquiGradeConfig equiGrades[] {
    {1, 1, 5, 100, 100, 100, 100, 100},
    {2, 2, 15, 10, 50, 100, 100, 100},
    {3, 3, 30, 0, 10, 50, 100, 100},
    {4, 4, 50, 0, 2, 20, 50, 100},
    {5, 5, 75, 0, 0, 10, 20, 50},
    {6, 6, 105, 0, 0, 2, 10, 30},
    {7, 7, 140, 0, 0, 0, 5, 20},
    {8, 8, 180, 0, 0, 0, 2, 10},
    {9, 9, 225, 0, 0, 0, 0, 5},
    {10, 10, 275, 0, 0, 0, 0, 3},
    {11, 11, 330, 0, 0, 0, 0, 2},
    {12, 12, 390, 0, 0, 0, 0, 1},
};
