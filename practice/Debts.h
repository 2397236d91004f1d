#pragma once

#include "practice/Club.h"

#include <functional>
#include <limits>
#include <string>

namespace practice {

// What a club gets later, whatever ends until then. It stands in the memory and is settled once: when its time is up, or else
// when the next server starts. Who owes says how, under a name that memories hold, so that it has to stay:
//
//     const Debt lesson("campDuel", [](const Club& club, const Value& duel) { reward(club, duel); });
//     …
//     lesson.owe(club, duel, duelMilliseconds);
class Debt {
public:
    using Settle = std::function<void(const Club&, const Value& what)>;
    Debt(std::string name, const Settle& settle);

    // Without a time only settle() or the next start ends it. Gives what these two take; they do nothing when it has ended.
    Value owe(const Club& club, const Value& what, double milliseconds = std::numeric_limits<double>::infinity()) const;
    static void settle(PracticeServer& server, const Value& debt);
    static void cancel(PracticeServer& server, const Value& debt);

private:
    std::string name_;
};

}
