#pragma once

#include "common/base/Asker.h"
#include "common/base/Mediator.h"

// What the server has told a room, where no push says that it has changed: the day's counts begin anew at midnight, other
// leaders build while enemies attack, and what had no answer may have been done all the same. So it holds for a moment. Before
// the manager pays by it, or is sent away, it is asked for again.
//
//     if (counts_.renew(Service::LADDERENTRY, {}, [this] { start(); }))
//         return;
class Renewed {
public:
    explicit Renewed(Asker ask)
        : ask_(ask)
    {
    }
    explicit Renewed(const Mediator& room)
        : Renewed(Asker {room.moduleName.c_str()})
    {
    }

    void came(); // says whoever hears the answer

    // False when it has just come. Otherwise he goes on as soon as it has, if he still waits for that: after a refusal, a broken
    // answer or silence, which he is told of, he taps again.
    bool renew(int service, const Value& params, Task goOn);

private:
    bool justCame() const;

    const Asker ask_;
    std::optional<double> cameAt_;
    Ref<Counted> waiting_; // the last tap
};
