#pragma once

#include "drive/Script.h"

#include <random>
#include <set>

// Uses the game at random from where it stands: taps what can be touched, drags, types awkward texts, presses back and lets
// time pass. It never ends the program or logs out. The same seed takes the same steps.
//
// It fails at any report, a request that the server does not know, a missing word, a "{1}" or a markup tag that can be read,
// and 30 seconds in which nothing can be touched; then it prints its steps as a script.
class Roam {
public:
    Roam(Script& script, Ref<Stage> stage, unsigned seed, Task expectNoTrouble);
    // At the end it prints the modules that it saw and the texts that did not fit their boxes.
    void go(int steps, std::ostream& out);

private:
    void step();
    void act(const std::string& line);
    void touch(const Ref<DisplayObject>& object);
    void pressBack();
    std::vector<Ref<DisplayObject>> touchable() const;
    std::string pathOf(const Ref<DisplayObject>& object) const;
    void lookAround();
    void proofread(const TextField& field);
    int below(int end) { return static_cast<int>(dice_() % static_cast<unsigned>(end)); }

    Script& script_;
    const Ref<Stage> stage_;
    std::mt19937 dice_;
    const Task expectNoTrouble_;
    std::vector<std::string> taken_;
    std::map<std::string, int> touches_; // by path: what is new goes first
    std::set<std::string> modules_, misfits_;
    std::string missingWord_;
    double lastTouch_ = Clock::now();
};
