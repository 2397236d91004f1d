#pragma once

namespace rookie {

// How long the guide waits for the control of a step, and how often it may be tapped in vain. Time counts only while the
// control could be there: not while the manager is asked something, nor while an open module waits for an answer.
class Patience final {
public:
    enum State { lasts, unanswered, over };

    explicit Patience(int tries);

    void begin(); // anew: the control is there, or cannot be
    State missing();
    double missed() const; // milliseconds

    void tapped(); // what is pointed at; before the tap acts, as its own request does not excuse it
    bool triedInVain() const; // as often as it may be

private:
    double missedSince_, countedSince_;
    int triesLeft_;
    double triedWhen_ = 0;
};

}
