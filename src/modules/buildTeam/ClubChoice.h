#pragma once

#include "records/catalogue.h"

namespace buildTeam {

// What the manager has chosen for his new club.
struct ClubChoice {
    std::string teamName;
    std::string initPlayers; // the squad as the server drew it
    int selectXPId = 0;
    Ref<PlayerData> Xplayer; // the squad's top player
    int sectyId = 0;
};

// What went out with the last save. It is kept until the club is there.
struct SentClub {
    std::string account;
    ClubChoice choice;
};
inline SentClub sentClub;

}
