#pragma once

#include "common/base/Mediator.h"

// What the server has told a room, where no push says that it has changed: the day's counts begin anew at midnight, and other
// leaders build while enemies attack. Before the manager pays, or is sent away, what is older than a minute is asked for again:
//
//     if (counts_.renew(Service::LADDERENTRY, {}, [this] { start(); }))
//         return;
class Figures {
public:
    explicit Figures(const Mediator& room)
        : room_(room)
    {
    }

    void came();
    bool renew(int service, const Value& params, Task goOn); // false when they are fresh; it goes on when the answer was heard

private:
    const Mediator& room_;
    double cameAt_ = 0;
};
