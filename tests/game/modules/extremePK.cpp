/*
 * Walks a table of challenge states and checks the buttons, the reward and the count of beaten
 * that each gives, with the captions joined into one string so that a wrong order fails too.
 */
#include "modules/extremePK/ExtremeConst.h"

#include <gtest/gtest.h>

TEST(ExtremeChallenge, EachStateHasItsButtonsAndItsReward)
{
    struct Case {
        ExtremeConst::State state;
        std::string captions;
        int reward, beaten;
    };
    // The last column is step for a state with isWin, otherwise one less and not below 0: step 3
    // with isPking gives 2, step 4 with isWin gives 4.
    const Case cases[] {
        {{}, "startGameBtn ", 0, 0},
        {{.step = 1}, "startGameBtn ", 1, 0},
        {{.step = 2}, "payBtn giveUpBtn getRewardBtn ", 1, 1},
        {{.step = 2, .isWin = 1}, "goOnBtn giveUpBtn getRewardBtn addPowerBtn ", 3, 2},
        {{.step = 0, .isWin = 1}, "goOnBtn giveUpBtn addPowerBtn ", 0, 0},
        {{.step = 4, .isWin = 1}, "getRewardBtn ", 4, 4},
        {{.step = 3, .isPking = 1}, "intoGameBtn ", 2, 2},
        {{.step = 4, .isWin = 1, .isGet = 1}, "", 4, 4},
        {{.step = 1, .isPking = 1, .isGet = 1}, "startGameBtn ", 1, 0},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(&one - cases);
        std::string captions;
        for (const ExtremeConst::Button& button : ExtremeConst::buttonsOf(one.state))
            captions += button.caption + " ";
        EXPECT_EQ(captions, one.captions);
        EXPECT_EQ(ExtremeConst::rewardShown(one.state), one.reward);
        EXPECT_EQ(ExtremeConst::beaten(one.state), one.beaten);
    }
}
