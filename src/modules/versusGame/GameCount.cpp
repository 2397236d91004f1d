#include "modules/versusGame/GameCount.h"

#include "common/kit/figures/Remark.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"
#include "display/Tween.h"
#include "modules/versusGame/Figures.h"
#include "modules/versusGame/VersusConst.h"
#include "modules/versusGame/VersusData.h"

#include <numeric>

namespace versusGame {

namespace {

// The seconds of a game are played from the last slot down.
int scoreAt(const std::vector<int>& slots, int clock)
{
    return std::accumulate(slots.begin() + clock, slots.end(), 0);
}

}

GameCount::GameCount(View& panel, Task over)
    : panel_(panel)
    , over_(std::move(over))
{
    deaf = childrenDeaf = true;
}

void GameCount::leftStage()
{
    cancel(clock_);
    Container::leftStage();
}

void GameCount::start(const PKThreeResistData& game)
{
    time_ = std::clamp(*game.residualTime, 0, VersusConst::gameSeconds);
    VersusData& shared = VersusData::getInstance();
    const bool begins = time_ == VersusConst::gameSeconds;
    shared.myGrades = begins ? randIndex(game.myScore) : indexAgain(game.myScore, shared.myGrades);
    shared.npcGrades = begins ? randIndex(game.npcScore) : indexAgain(game.npcScore, shared.npcGrades);
    stop();
    add(art::make("VsGameShots"));
    clock_ = every(1000, this, [this] { countTime(); });
    countTime();
}

void GameCount::stop()
{
    cancel(clock_);
    clear();
}

void GameCount::countTime()
{
    if (time_ < 0) {
        stop();
        return over_();
    }
    const VersusData& shared = VersusData::getInstance();
    panel_.write("timeTxt", std::to_string(time_) + panel_.w("second"));
    panel_.write("myGrade", scoreAt(shared.myGrades, time_));
    panel_.write("enGrade", scoreAt(shared.npcGrades, time_));
    runEffects(time_ > 0 ? shared.myGrades[std::size_t(time_ - 1)] : 0);
    --time_;
}

// Every five to eight seconds points rise over one of the three, and a second later he has something to say.
void GameCount::runEffects(int points)
{
    if (cycle_.length == 0) {
        cycle_.length = ObjUtil::getEvenRandomInt(5, 8);
        cycle_.counter = 0;
    }
    if (cycle_.counter == cycle_.length) {
        speak();
        cycle_.length = 0;
    } else if (cycle_.counter == cycle_.length - 1 && points == 0) {
        cycle_.length = 0;
    } else if (cycle_.counter == cycle_.length - 1) {
        cycle_.slot = ObjUtil::getEvenRandomInt(1, VersusConst::side);
        popPoints(points);
    }
    ++cycle_.counter;
}

Rect GameCount::speaker() const
{
    return panel_.part("slot" + std::to_string(cycle_.slot))->bounds();
}

void GameCount::popPoints(int points)
{
    const Rect slot = speaker();
    const Ref<View> pop = add(make<View>("Pts_Effect"));
    pop->name = "effectMc";
    pop->write("val", panel_.w("grade") + std::to_string(points));
    pop->place(slot.x + (slot.width - pop->width()) / 2, slot.y + 40);
    const Task fade = [pop = pop.get()] { ObjUtil::hideMC(pop, 0.5); };
    Tween::to(pop, 1, {.y = pop->y() - 80}, Ease::quadOut, {pop.get(), fade});
}

void GameCount::speak()
{
    const Rect slot = speaker();
    const Ref<Remark> bubble = add(make<Remark>(panel_.w("inScores", ObjUtil::getEvenRandomInt(4, 7)), Remark::boast));
    bubble->place(slot.x + slot.width / 2, slot.y + 8);
}

}
