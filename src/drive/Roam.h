#pragma once

#include "drive/Script.h"

#include <random>
#include <set>

// Uses the game at random from where it stands: taps what can be touched, drags, types awkward texts, presses back and lets
// time pass, while the neighbours bustle. It goes first for what it has not touched yet, and for what leads there. From the
// login screen it logs in again. The same seed takes the same steps. On a slow line it grows impatient: after some taps it taps
// again at the same place 0.35 to 0.9 s later.
//
// It fails at any report, a request that the server does not know, a call that a module does not hear, a missing word, a
// "{1}" or a tag of the game that can be read, a tag of another manager that cannot, a minute in which nothing can be touched
// or the overlay stays, and when it finds no way back to the city; then it prints its steps as a script.
class Roam {
public:
    struct Game {
        Task expectNoTrouble = [] {};
        std::function<void(Point)> touched = [](Point) {}; // before each tap, and with no place before a key
        Task touchedAgain = [] {}; // before he taps once more at the same place
        bool impatient = false;
        bool practice = false; // the script knows `server` and `knock`
        std::string wayIn; // a line that is played in the city, so that it stays with one room
    };
    Roam(Script& script, Ref<Stage> stage, unsigned seed, Game game);
    // At the end it prints the modules and panes that it saw and the texts that did not fit their boxes.
    void go(int steps, std::ostream& out);

private:
    // What does the same is one control: the rows of a list, the keys of a pad.
    struct Control {
        int touches = 0;
        bool leadsOn = false; // to one that was never touched
        Control* opener = nullptr; // the touch that first brought it within reach
        std::string module, next; // where it stands, and where the touch after its last one fell
        bool closes = false; // its last touch left less on the screen
    };
    struct Listener {
        Ref<DisplayObject> object;
        std::string name, module;
    };
    struct Target {
        std::string name;
        Control* control;
        Point place, pull; // what scrolls is pulled
    };

    void step();
    void act(const std::string& line);
    void pass(double seconds);
    void pressBack();
    bool followHand();
    void touch(const Target& target, const Target& other);
    std::vector<Target> withinReach();
    static std::string nameOf(const Listener& listener, const DisplayObject& part);
    const Target& choose(const std::vector<Target>& targets);

    void lookAround();
    void lookAt(const Ref<DisplayObject>& object, const std::string& pane, const std::string& named);
    void proofread(const TextField& field, const std::string& name);
    void expectWayOn(const std::vector<Target>& targets);
    int below(int end) { return static_cast<int>(dice_() % static_cast<unsigned>(end)); }

    Script& script_;
    const Ref<Stage> stage_;
    std::mt19937 dice_;
    const Game game_;
    std::vector<std::string> taken_;
    std::vector<Listener> listeners_; // as of the last look
    std::map<std::string, Control> controls_;
    std::map<std::string, int> touchesAway_; // since the city was last seen, by kind
    std::map<std::string, int> touchesIn_; // by module
    std::string lookingAt_; // the module
    Control* last_ = nullptr;
    std::size_t touchedAmong_ = 0; // so many listeners, when the last step was a touch
    std::set<std::string> modules_, panes_;
    std::map<std::string, std::string> misfits_; // by field
    std::map<const TextField*, std::string> read_;
    std::string missingWord_;
    int stepsAway_ = 0;
    double lastTouch_ = Clock::now(), lastClear_ = Clock::now();
};
