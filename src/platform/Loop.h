#pragma once

#include "platform/Ref.h"

#include <functional>
#include <string>
#include <string_view>

using Task = std::function<void()>;

// A task that somebody keeps for a while, with the owner whom it serves: `{this, [this] { … }}`. It is silent once the owner
// is gone. The owner is only watched; a task that touches nothing but statics has none (nullptr).
class Callback {
public:
    Callback() = default;
    Callback(const Counted* owner, Task task)
        : owned_(owner != nullptr)
        , owner_(owner)
        , task_(std::move(task))
    {
    }

    bool orphaned() const { return owned_ && !owner_; }
    explicit operator bool() const { return task_ && !orphaned(); }
    void operator()() const
    {
        const Ref<const Counted> alive = owner_.lock();
        if (*this)
            task_();
    }

private:
    bool owned_ = false;
    Weak<const Counted> owner_;
    Task task_;
};

// Time for everything: timers, frames, animations, time-outs. It runs by itself, or tests and scripts turn it by hand.
class Clock {
public:
    static double now(); // milliseconds since the program started
    static double date(); // milliseconds since 1970
    static bool byHand();

private:
    friend class Loop;
    static void takeInHand();
};

// The one event thread. Socket data, HTTP replies, timers, frames and input arrive as events in turn; each runs to its
// end before the next. An event that throws ends there and is reported, and the rest goes on.
class Loop {
public:
    static void run(); // until quit
    static void quit();

    // From now on time moves only through pass(). Called once, before anything else.
    static void takeClockInHand();
    // Lets time go by: everything that falls due in between happens in order, and time moves on only when every byte
    // under way between sockets of this process has been read.
    static void pass(double milliseconds);
    // The same at the pace of a real clock, sleeping between events as run() does: for measuring what waiting costs.
    static void passSlowly(double milliseconds);
    // Handles all that is waiting now and lets no time go by.
    static void settle();

    // Runs as an event of its own, after those already waiting.
    static void post(Task task);
    // Runs the task as an event now; true when it ended without throwing. Nested calls are one event with the outer.
    static bool event(std::string_view what, const Task& task);

    // Destroys the object when the running event is over, unless it is held again by then.
    static void bury(Counted* object);

    // Runs the task whenever the file descriptor can be read (or written) without waiting, until stopped. One watch a
    // descriptor; a second call replaces the first.
    static void watch(int descriptor, bool reading, bool writing, std::function<void(bool canRead, bool canWrite)> ready);
    static void unwatch(int descriptor);
    static void stir(); // bytes were sent: time by hand looks at the sockets only after that
    // Something with events of its own that has no descriptor (the window). It is asked before each wait.
    static void ask(Task source);
    // How many bytes or replies are under way that no descriptor tells of yet; time by hand waits while it is above 0.
    static void underWay(int change);
};

// --- Timers -------------------------------------------------------------------------------------------------------

using TimerId = unsigned; // 0 is never a timer

// Whether a one-shot survives a new login. Those of modules must not; those of the shell and the sound player do.
enum class Through { untilLogin, always };

// Runs the task once after the time, unless its owner is gone by then. An owner is only watched; a task that touches nothing
// but statics has none (nullptr).
TimerId later(double milliseconds, const Counted* owner, Task task, Through through = Through::untilLogin);
// Runs the task whatever closes meanwhile. It must hold what it acts on, which so stays alive until then.
TimerId laterAnyway(double milliseconds, Task task, Through through = Through::untilLogin);
// Runs the task again and again; ends with its owner.
TimerId every(double milliseconds, const Counted* owner, Task task);
void cancel(TimerId timer); // of a timer that is over, or 0: nothing
void cancelUntilLogin(); // HTTP calls too

// --- Reports ------------------------------------------------------------------------------------------------------

// A line for whoever looks after the client: it goes to the error output, and a script run counts it.
void report(std::string_view line);
// The listener gets every line instead of the error output; none gives them back.
void reportTo(std::function<void(const std::string&)> listener);
// What went wrong, from inside a catch block.
std::string currentProblem();
