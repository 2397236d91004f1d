#pragma once

#include "platform/Loop.h"

#include <deque>
#include <optional>

// Whose turn it is in the modal box, which shows one question at a time. A question ends with its owner, open or waiting; no
// other ends without its answer.
class BoxQueue {
public:
    struct Question {
        Callback show;
        Callback decline; // what its cross does; so it ends when another takes its place unanswered
        const Counted* about = nullptr; // its content, as withdraw() names it
        double askedAt = Clock::now(); // what it says was true then, however late it shows
    };
    enum class Comes {
        byHand, // from the manager's finger: it takes the place of the open one
        byItself, // from a push, a timer, a login or a reply: it waits until nothing is open
        urgently, // it interrupts the open one, which comes back afterwards
    };

    void ask(Question question, Comes comes);
    void next(); // shows the first that waits, unless one is open
    void end() { open_.reset(); } // the open one is answered
    bool withdraw(const Counted& about); // true when that was the open one

    bool waits() const { return !waiting_.empty(); }
    bool orphaned() const { return open_ && open_->show.orphaned(); } // the open one has to go
    double askedAt() const { return askedAt_; } // of the open one, or of the last, also while its answer is carried out

private:
    void open(Question question);

    std::optional<Question> open_;
    double askedAt_ = 0;
    std::deque<Question> waiting_;
};
