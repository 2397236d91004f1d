#pragma once

namespace pk {

// The kinds of play, as `caseId` names them: up to the last shot, seven for two points and then the same seven for three.
struct PlayKind {
    static constexpr int basket = 2, assistedBasket = 3, lastMade = 3, blocked = 5, kindsOfShot = 7, lastShot = 13;
    static constexpr int lostBall = 14, steal = 15, offensiveFoul = 16, defensiveFoul = 17, tipOff = 18, freeThrows = 25,
                         rebound = 26;

    static constexpr bool isBlock(int kind) { return kind <= lastShot && kind % kindsOfShot == blocked; }
};

}
