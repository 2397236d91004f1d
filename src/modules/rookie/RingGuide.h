#pragma once

#include "modules/rookie/RookieMediator.h"

namespace rookie {

// The short guide to the rings, at level 25. It has rows and a position of its own, and the server hears nothing of it.
class RingGuide final : public Mediator {
public:
    explicit RingGuide(RookieMediator& guide);

    static bool runs();
    static void end();

private:
    void respondToShowRingUpGrade();
    void respondToShowRing();
    void respondToRingStep();

    RookieMediator& guide_;
    std::vector<RookieVO> rows_;
};

}
