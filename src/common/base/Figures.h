#pragma once

#include "common/base/Asker.h"
#include "common/base/Mediator.h"

// What the server has told a room, where no push says that it has changed: the day's counts begin anew at midnight, and other
// leaders build while enemies attack. Before the manager pays, or is sent away, what is older than a minute is asked for again.
// So is what is older than a silence: what had no answer may have been done, and then the next one costs more.
//
//     if (counts_.renew(Service::LADDERENTRY, {}, [this] { start(); }))
//         return;
class Figures {
public:
    explicit Figures(Asker ask)
        : ask_(ask)
    {
    }
    explicit Figures(const Mediator& room)
        : Figures(Asker {room.moduleName.c_str()})
    {
    }

    void came(); // says whoever hears the answer
    static void silence(); // says the shell when an answer stays out

    // False when they are fresh. Otherwise he goes on as soon as they have come, if he still waits for that: after a refusal,
    // a broken answer or silence, which he is told of, he taps again.
    bool renew(int service, const Value& params, Task goOn);

private:
    bool fresh() const;

    const Asker ask_;
    double cameAt_ = 0;
    static inline double silentAt_ = 0;
    Ref<Counted> waiting_; // the last tap
};
