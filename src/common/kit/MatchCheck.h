#pragma once

#include <optional>
#include <string>
#include <vector>

// What stands between the club and a match. The server tests all of it again; this tells the manager before he pays.
//
//     if (!MatchCheck::passes())
//         return;
struct MatchCheck {
    enum Test { playing, salaries, stamina, squad };
    static inline const std::vector<Test> all {playing, salaries, stamina, squad};
    static constexpr int fitPlayers = 7;

    // For a mode with words or ways out of its own: the first of these that fails.
    static std::optional<Test> firstFailing(const std::vector<Test>& tests = all, int leastStamina = 50);
    static std::string reason(Test failing); // in the usual words
    // The same, told in a toast in the usual words.
    static bool passes(const std::vector<Test>& tests = all);
};
