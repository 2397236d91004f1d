#pragma once

#include "common/base/View.h"

namespace court {

struct Drink {
    int pid;
    int drinknum; // points of stamina in one
    bool showNum; // all that the club has are chosen from the start
};

// One kind of drink in the jar's window: how many of it are to be poured, and what they give.
class UseWarterMC final : public View {
public:
    UseWarterMC(const Drink& drink, int owned, Task changed);

    void choose(int number); // no more than the club has
    int chosen() const { return chosen_; }
    int points() const { return chosen_ * drink.drinknum; }
    void askForCount();

    const Drink drink;
    const int owned;

private:
    int chosen_ = 0;
    const Task changed_;
    Listening closesKeypad_;
};

}
