// The bonuses of a group of fans, as its page shows them.
#include "modules/fansSupportFight/FansRules.h"

#include <gtest/gtest.h>

TEST(FansRules, ABonusIsShownCutAndNeverAboveFifty)
{
    using namespace fans;
    // The figures for supporters start at 0.5 and grow by 0.1 each; from 300 on they are 30 plus
    // 0.03 each, so 966 give 49.98 and 967 stop at 50. A group gets the smaller of its two
    // bonuses.
    const struct {
        double bonus;
        const char *tip, *line;
    } cases[] = {
        {supporterBonus(0), "0.5", "0.5"},
        {supporterBonus(5), "1", "1"},
        {supporterBonus(299), "30.4", "30.40"},
        {supporterBonus(300), "30", "30"},
        {supporterBonus(301), "30.03", "30.03"},
        {supporterBonus(966), "49.9", "49.98"},
        {supporterBonus(967), "50", "50"},
        {donationBonus(0), "-8.16", "-8.16"},
        {donationBonus(1000), "0.5", "0.5"},
        {donationBonus(1234), "2.52", "2.526"},
        {donationBonus(6715), "49.9", "49.99"},
        {donationBonus(6716), "50", "50"},
        {groupBonus(299, 100000), "30.4", "30.40"},
        {groupBonus(967, 1000), "0.5", "0.5"},
    };
    for (const auto& [bonus, tip, line] : cases) {
        // Digits are cut, not rounded: 49.98 becomes 49.9 here. 30.03 still stays whole.
        EXPECT_EQ(cutFigure(bonus, 4), tip);
        EXPECT_EQ(cutFigure(bonus, 5), line);
    }
}
