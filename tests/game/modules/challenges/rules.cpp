// The tables of the super teams and of the extreme challenge.
#include "modules/extremePK/ExtremeConst.h"
#include "modules/vireoTeam/VireoTeamConstants.h"
#include "platform/Files.h"
#include "platform/Json.h"

#include <gtest/gtest.h>

// Buttons, reward and number of beaten teams all follow from the state alone, so each row is a
// full case.
TEST(Challenges, EachStateOfTheExtremeChallengeHasItsButtonsAndItsReward)
{
    struct Case {
        ExtremeConst::State state;
        std::string captions;
        int reward, beaten;
    };
    // A win counts its own step: step 2 won has two beaten and shows reward 3, step 2 not won has
    // one beaten and shows reward 1. At step 4 the reward stays at 4 and there is no going on.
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

TEST(Challenges, AStepOutsideTheTableNamesNoStage)
{
    // Number 0 is how the table says that there is no stage, so callers have to test for it before
    // they use the rest.
    for (const int step : {-1, 0, 10, 13, 14, 20})
        EXPECT_EQ(VireoTeamConstants::Stage::of(107, step).number, 0) << step;
}

TEST(Challenges, EveryStageHasItsWords)
{
    const Value words = json::read(files::read(APPLICATION_FILES "/all.js").value())["VireoTeamWord"];
    for (const auto& [id, group] : VireoTeamConstants::teamStudyArr) {
        EXPECT_TRUE(words.has(group.nm)) << id;
        // The test on myTeam sits in the loop condition, so that group is checked for its name but
        // for none of its steps.
        for (int step = 11; step <= 25 && id != VireoTeamConstants::myTeam; ++step) {
            const auto [bigStep, number] = VireoTeamConstants::Stage::of(id, step);
            // With id 107, bigStep 1 and number 2 the chapter is 107 * 10 + 1 = 1071 and the stage
            // 10712, which gives the keys rmk1071, tt10712 and io10712.
            const std::string chapter = std::to_string(id * 10 + bigStep), stage = chapter + std::to_string(number);
            EXPECT_TRUE(number == 0 || (words.has("rmk" + chapter) && words.has("tt" + stage) && words.has("io" + stage)))
                << stage;
        }
    }
}
