#pragma once

#include "practice/match/Match.h"

namespace practice {

// A club's first match, through which the guide leads. The rival has the better start, and each of the three lessons turns the
// match a little more. In the last quarter he comes back to within a basket: now the manager has to use what he has learned.
class FirstMatch {
public:
    explicit FirstMatch(const Club& club);

    static bool isNext(const Club& club); // the guide leads to it, for the first time or again

    int lead(int period, int played); // that the club should have by then
    bool waits(Match& match); // for each lesson a few seconds, so that no quarter runs away while he reads
    void end(Match& match); // who has seen it through goes on with the guide, whatever lesson he missed

private:
    int lessons() const;
    int commands() const;

    const Club club_;
    int step_ = 0;
    double stepBegan_ = 0;
    int commandsBefore_ = 0; // the last quarter
    bool warned_ = false;
};

}
