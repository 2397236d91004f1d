#pragma once

#include "practice/Club.h"

namespace practice {
class Match;
}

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
    parade,
    allStars,

    freeLogo = 301,
    warmUp,
    drinkSponsor,
    clubDoctor,
    amongFriends,
    restingRoom,
    draftEye,
    teamwork,
    pillarOfLeague,
    goodScout,
    specialists,
    secondDraft,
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

// Rounded up, so that a small amount grows too.
constexpr int raised(int amount, int percent)
{
    return (amount * (100 + percent) + 99) / 100;
}

// Raises the money among the rewards of a match that is just over.
void raiseRewards(Value& rewards, Match& match, const Club& club);

}
