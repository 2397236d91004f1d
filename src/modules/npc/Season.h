#pragma once

#include "records/npc.h"

#include <array>

namespace npc {

// The rules of the regular season.
struct Season {
    static constexpr int games = 82, placesThatGoOn = 8;
    static void sort(const List<Ref<PKLeagueRank>>& lines); // best first, and numbered so
    static std::string recordOf(const PKLeagueRank& line); // "30胜12负"
};

// One month of the season, October 2010 to April 2011, in six weeks that begin on Sunday.
struct CalendarPage {
    // A month outside the season has no days. The next game is the one on nextPkDate or, while that is not known, the first
    // one against nextTeamId that is still to be played.
    CalendarPage(int month, const List<Ref<PKLeagueVsDate>>& fixtures, int days, int nextTeamId, std::string nextPkDate);

    struct Cell {
        int day = 0; // 0: blank
        int opponent = 0; // 0: no game
        std::string score;
        bool next = false;
    };
    std::array<Cell, 42> cells;
    int year;
    std::string month; // two digits
    int before = 0, after = 0; // the months beside it; 0: the season ends there
    std::string nextPkDate;
};

}
