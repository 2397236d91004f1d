#pragma once

// A step of strengthening equipment.
struct EquiGradeConfig {
    int grade = 0;   // the level it leads to
    int moneyFP = 0; // what it costs
    int addVal = 0;  // what the level adds to each effect, in percent of it
    // The chance in percent that one strengthening stone of level 1 to 5 brings.
    int prop1 = 0, prop2 = 0, prop3 = 0, prop4 = 0, prop5 = 0;
};
