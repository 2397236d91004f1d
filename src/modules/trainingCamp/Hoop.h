#pragma once

#include "common/base/View.h"
#include "display/Tween.h"

namespace trainingCamp {

// The basket of the duel, and the balls that fly into it.
class Hoop final : public Container {
public:
    explicit Hoop(const View& court); // with the guide "rim"
    // The shooter jumps, his ball goes through the net and the points rise above it.
    void shoot(const Ref<DisplayObject>& shooter, int points);

private:
    void sink(const Ref<Clip>& ball, int points, bool fromLeft);

    const Ref<Clip> net_;
    Point rim_;
    Ref<Tween> jumps_[2]; // of each side
};

}
