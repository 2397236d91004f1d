#pragma once

#include "modules/trainingCamp/CampConst.h"

namespace trainingCamp {

// Plays back a duel whose end is known: in ticks of a tenth of a second, both scores climb to their final ones by baskets of
// one to three points.
class ScoreRace {
public:
    static constexpr int ticksOfSecond = 10, allTicks = CampConst::duelSeconds * ticksOfSecond;

    class Side {
    public:
        Side(int finalScore, int played)
            : final_(finalScore)
            , shown_(target(played))
        {
        }
        int shown() const { return shown_; }
        void moveOn(int played);

    private:
        int target(int played) const;
        int final_, shown_;
    };

    ScoreRace(int myScore, int bossScore, int secondsLeft);
    void tick();
    bool over() const { return played_ >= allTicks; }
    int clock() const { return (allTicks - played_ + ticksOfSecond - 1) / ticksOfSecond % 60; }

private:
    int played_; // ticks

public:
    Side me, boss;
};

}
