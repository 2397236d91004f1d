/*
 * Decides, from the state of a challenge alone, which buttons are offered, whose reward is shown
 * and how many steps count as beaten. It keeps nothing itself, so the same state gives the same
 * answer.
 */
#pragma once

#include <string>
#include <vector>

// The terms of the extreme challenge, and what each of its states allows.
struct ExtremeConst {
    static constexpr int level = 20, steps = 4, boosts = 3, stamina = 80;
    enum Result { broken = -1, lost, won, wonAll };

    // The price rises with each payment: 100 for the first, 200 after one, 300 after two.
    static constexpr int priceAfter(int payments) { return (payments + 1) * 100; } // coupons

    struct State {
        int step, isWin, isPking, isGet;
    };

    enum Action { start, watch, pay, giveUp, collect, boost };
    struct Button {
        Action action;
        std::string caption; // its key
        bool operator==(const Button&) const = default;
    };

    static std::vector<Button> buttonsOf(const State& state)
    {
        const Button goOn {start, "goOnBtn"}, leave {giveUp, "giveUpBtn"}, take {collect, "getRewardBtn"},
            drink {boost, "addPowerBtn"};
        // The order of these tests matters: a running fight hides all other choices, then a
        // collected reward ends them, and only then do win and defeat count.
        if (state.isPking == 1)
            return {{watch, state.isGet == 1 ? "startGameBtn" : "intoGameBtn"}};
        if (state.isGet == 1)
            return {};
        if (state.isWin == 1 && state.step == steps)
            return {take};
        if (state.isWin == 1)
            return state.step >= 1 ? std::vector {goOn, leave, take, drink} : std::vector {goOn, leave, drink};
        if (state.step > 1)
            return {{pay, "payBtn"}, leave, take};
        return {{start, "startGameBtn"}};
    }

    // The step to play next, or after a defeat the one whose reward is left.
    static int rewardShown(const State& state)
    {
        // A win at step 2 shows 3, and a win at step 4 stays at 4. A defeat at step 3 shows 2,
        // while one at step 1 stays at 1.
        if (state.isWin == 1 && state.step >= 1)
            return state.step == steps ? steps : state.step + 1;
        return state.isWin == 0 && state.step > 1 ? state.step - 1 : state.step;
    }

    // The comparison counts as 1 unless the step is won: step 3 gives 3 after a win and 2
    // otherwise.
    static int beaten(const State& state) { return state.step > 0 ? state.step - (state.isWin != 1) : 0; }
};
