#pragma once

#include "common/stores/ById.h"
#include "common/stores/NpcConfig.h"

// The teams that the computer plays, and the thirty teams of the league by name.
struct NpcConst {
    static inline ById<Ref<NpcConfig>> listTeam;
    static inline ById<std::string> kxlTeams; // 101 to 130

    // The types of computer teams.
    static constexpr int season = 1, postSeason = 2, starTour = 4;
    static int idOf(int type, int leagueTeam) { return type * 1000 + leagueTeam; }

    // The club plays the season in the place of one of these.
    static constexpr int eastTeamId = 119, westTeamId = 124;
    static int ownTeam(); // 0 before it has chosen

    // Once the language file is there.
    static void init(); // listTeam
    static void init2(); // kxlTeams
};
