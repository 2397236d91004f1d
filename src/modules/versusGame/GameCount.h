#pragma once

#include "common/base/View.h"
#include "records/arena.h"

namespace versusGame {

// Counts a game up on the panel's fields, second by second. Meanwhile points rise over one of the own three, and he has
// something to say; all that goes when the count ends.
class GameCount final : public Container {
public:
    GameCount(View& panel, Task over);

    void start(const PKThreeResistData& game); // or take it up again
    void stop();

private:
    void leftStage() override;
    void countTime();
    void runEffects(int points);
    void popPoints(int points);
    void speak();
    Rect speaker() const;

    View& panel_;
    const Task over_;
    int time_ = 0;
    struct {
        int length = 0, counter = 0, slot = 0;
    } cycle_;
    TimerId clock_ = 0;
};

}
