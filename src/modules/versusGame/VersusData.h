#pragma once

#include <vector>

namespace versusGame {

// What the arena keeps beyond its screens, for as long as the program runs.
struct VersusData {
    static VersusData& getInstance()
    {
        static VersusData one;
        return one;
    }

    int step = 0; // the game that the run is at
    int areaLevel = 0;
    int addNpc = 0;
    int addMyAtt = 0, addMyDef = 0; // percent
    std::vector<int> myGrades, npcGrades; // the points of each second of the last game, for when it is taken up again
};

}
