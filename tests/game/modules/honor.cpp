/*
 * Checks how achievements are ordered and their points added up, from definitions and progress
 * made by hand.
 */
#include "game/common/Stores.h"
#include "modules/honor/Achievement.h"

namespace {

class AchievementRules : public Stores { };

}

TEST_F(AchievementRules, DoneAchievementsCountAndComeFirst)
{
    Value definitions;
    for (const int id : {10, 9, 1, 2, 3, 4})
        definitions.set(std::to_string(id), {{"p", id + 0.5}});
    List<Ref<HonorData>> progress;
    for (const auto& [id, num, max] :
        {std::tuple {1, 3, 0}, {2, 0, 0}, {3, 50, 60}, {4, 12, 10}, {9, 10, 10}, {10, 10, 10}, {77, 1, 1}}) {
        progress.push(make<HonorData>());
        progress.last()->id = id;
        progress.last()->num = num;
        progress.last()->max = max;
    }
    const auto achievements = honor::achievementsOf(definitions, progress);
    std::vector<int> order;
    for (const honor::Achievement& one : achievements)
        order.push_back(one.id);
    // 4, 9 and 10 have reached their max and lead. A max of 0 does not count as reached, so 1
    // stays behind them, and 77 has no definition and is left out.
    EXPECT_EQ(order, (std::vector {4, 9, 10, 1, 3, 2}));
    // 4.5, 9.5 and 10.5 are added before the fraction is dropped: 24.5 gives 24.
    EXPECT_EQ(honor::pointsOf(achievements), 24);
}
