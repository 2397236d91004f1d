#pragma once

#include "common/base/Mediator.h"

namespace court {

// The lineups that went to the server since the login. One that it refuses gives way to the last that it did not, unless a
// newer one is under way, and also when the court has closed meanwhile.
class SentLineups final : public Counted {
public:
    using Starters = std::map<int, int>; // by slot, as the roster has them
    static Starters starters();

    static SentLineups& ofLogin();
    // The roster has the new lineup already; `before` is what it had.
    void send(const Mediator& asker, const std::string& lineup, const Starters& before);
    // A roster that answers an earlier lineup does not know of the newest yet: that goes on to hold.
    void holdNewest() const;

private:
    static void show(const Starters& starters);
    void answered(int number, const Bytes& answer);

    std::map<int, Starters> unrefused_; // in the order in which they were sent; before them what held at first
    int last_ = 0;
};

}
