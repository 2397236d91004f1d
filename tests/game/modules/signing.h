#pragma once

#include "common/base/EngineInter.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "game/modules/road.h"
#include "practice/World.h"
#include "records/catalogue.h"
#include "records/club.h"

// A manager who signs players: a new one, whose guide hears of it, or one at the moment when the day's prices change.
class Signing : public OnTheRoad {
protected:
    void enterAt(int step, int level)
    {
        const practice::Club club = arrive(level);
        guide = standInForGuide({"go", "place"});
        club.team().set("helpStep", step);
        Global::myTeamInfo->helpStep = step;
    }
    // The server refuses then, and the screen gets the new ones.
    void arriveWithYesterdaysPrices()
    {
        arrive(25);
        EngineInter::closeModule("Rookie");
        for (const Value& row : practice::league::players())
            Player::getSingleKXLPlayer(row["playerid"].integer())->price = 7;
    }

    Ref<Hearing> guide;
};
