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
    static constexpr int usualStamina = 50; // of each player on court, at least

    // What a mode says in its own words; the rest is said in the usual ones.
    struct Reasons {
        std::string playing, salaries, stamina, squad;
    };

    // The first of these that fails, and why; empty: none does.
    static std::optional<Test> firstFailing(const std::vector<Test>& tests = all, int leastStamina = usualStamina);
    static std::string obstacle(const Reasons& own, const std::vector<Test>& tests = all, int leastStamina = usualStamina);
    // The same, told in a toast.
    static bool passes(const std::vector<Test>& tests = all, const Reasons& own = {}, int leastStamina = usualStamina);
};
