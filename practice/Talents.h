#pragma once

#include "practice/Club.h"

// What a club's talents do for it.
namespace practice::talents {

enum Id {
    steals = 101,
    blocks,
    assists,
    rebounds,
    homeVoice,
    fasterSubstitution,
    shooting,
    endurance,
    fasterItems,
    secondWind,
    neverGiveUp,
    fasterTactics,
    closingTime,
    halfTime,
    underdog,

    debriefing = 202,
    physiotherapy,
    coolDown,
    fullHouse,
    campDrill,
    attackTactics,
    goodName,
    firstWin,
    cheaperStudies,
    weekend,
    winningRun,
    defenceTactics,
    allStars = 215,

    freeLogo = 301,
    warmUp,
    drinkSponsor,
    amongFriends = 305,
    restingRoom,
    teamwork = 308,
    goodScout = 310,
    secondDraft = 312,
    roomUnderTheCap,
    dynasty = 315,
};

List<Value> of(const Club& club); // TeamTalentData
int unspent(const Club& club); // points that it has not spent
// The number that the talent names at the club's level: 10 for "10%" and for "10". 0: not learned.
int worth(const Club& club, Id talent);
// 1.1 for "10%".
inline double factor(const Club& club, Id talent)
{
    return 1 + worth(club, talent) / 100.0;
}

// Raises the money among the rewards of a match that is just over, and counts it for the run of wins.
void raiseRewards(Value& rewards, const Club& club, const Club& rival, bool won);
bool onWinningRun(const Club& club);

}
