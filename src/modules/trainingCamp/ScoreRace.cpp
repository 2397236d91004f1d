#include "modules/trainingCamp/ScoreRace.h"

#include "common/util/ObjUtil.h"

namespace trainingCamp {

ScoreRace::ScoreRace(int myScore, int bossScore, int secondsLeft)
    : played_(allTicks - secondsLeft * ticksOfSecond)
    , me(myScore, played_)
    , boss(bossScore, played_)
{
}

void ScoreRace::tick()
{
    ++played_;
    me.moveOn(played_);
    boss.moveOn(played_);
}

int ScoreRace::Side::target(int played) const
{
    return int(std::floor(double(final_) * std::max(0, played) / allTicks + 0.5));
}

void ScoreRace::Side::moveOn(int played)
{
    if (target(played) >= final_)
        shown_ = final_;
    else if (target(played) > shown_)
        shown_ = std::min(final_, shown_ + ObjUtil::getRandomInt(1, 3));
}

}
