#pragma once

#include "practice/Club.h"

#include <functional>
#include <string>
#include <vector>

namespace practice {

// A moment of the server's life that a subject joins from its own file:
//
//     const OnLoad jar([](const Club& club, Value& load) { load.set("bottle", club.kept("court")["bottle"]); });
//
// The order among subjects is not fixed: none may count on what another does at the same moment.
template <class Moment, class... Args>
class Hook {
public:
    explicit Hook(std::function<void(Args...)> join) { all().push_back(std::move(join)); }
    static void run(Args... args)
    {
        for (const auto& one : all())
            one(args...);
    }

private:
    static auto& all()
    {
        static std::vector<std::function<void(Args...)>> joined;
        return joined;
    }
};

// Any club has just been founded.
using OnFound = Hook<struct Found, const Club&>;
// A ready club or a neighbour gets what a club of its level has. Its level, funds, players, items and equipment are there.
using OnReady = Hook<struct Ready, const Club&>;
// The first load is about to go out: the fields of LoadInfoList, as a copy that may be written to.
using OnLoad = Hook<struct Load, const Club&, Value&>;
// A manager's client has got its first load; what is pushed now comes behind it. And: his connection has ended.
using OnLogin = Hook<struct Login, const Club&>;
using OnLeave = Hook<struct Leave, const Club&>;
// A manager wants no more pushes of the kind that has this key.
using OnUnfollow = Hook<struct Unfollow, const Club&, int>;
// The server goes on from what an earlier one remembered. Whatever that had still to do by a timer is lost: see Debts.h.
using OnReturn = Hook<struct Return, PracticeServer&>;
// Midnight has passed. What only starts anew each day needs none of this: see Club::today.
using OnNewDay = Hook<struct NewDay, PracticeServer&>;
// A club did something, so many times: see Club::did.
using OnDeed = Hook<struct Deed, const Club&, const std::string&, int>;

}
