// The rules of rings, cards and achievements, without a screen.
#include "game/common/Stores.h"
#include "modules/aureole/RingData.h"
#include "modules/aureole/RingRules.h"
#include "modules/collectPlayers/MyPlayerCard.h"
#include "modules/honor/Achievement.h"

namespace {

class CollectionRules : public Stores { };

}

TEST_F(CollectionRules, ExplorationsGetDearerThroughTheDay)
{
    using namespace aureole::rules;
    // The steps are not evenly spaced: 105 already costs 100, but so does 205, and 206 costs 150.
    for (const auto& [made, cost] :
        {std::pair {0, 0}, {4, 0}, {5, 50}, {104, 50}, {105, 100}, {205, 100}, {206, 150}, {300, 200}})
        EXPECT_EQ(costAfter(made), cost) << made;
    // Five of the ten are free and five cost 50, which makes 250. The batch below crosses a step:
    // 50 for the one at 104 and 100 for the one at 105.
    EXPECT_EQ(costOfBatch(0, 10), 250);
    EXPECT_EQ(costOfBatch(104, 2), 150);
}

TEST_F(CollectionRules, RingValuesDropIdleZeros)
{
    // Two decimals are kept and idle zeros go, so 0.004 ends as a plain 0, while the zero of 10
    // belongs to the number and stays.
    for (const auto& [value, shown] : {std::pair {1.2, "1.2"}, {2, "2"}, {0.15, "0.15"}, {0.1, "0.1"}, {10, "10"}, {0.004, "0"}})
        EXPECT_EQ(aureole::ringNumber(value), shown);
}

TEST_F(CollectionRules, ARingOfAnUnknownKindHasNoEffect)
{
    readWords();
    const Ref<PlayerRingData> record = make<PlayerRingData>();
    record->ringId = 987;
    EXPECT_EQ(make<aureole::RingData>(record)->description(), "");
}

TEST_F(CollectionRules, PlayersWithSomethingToCollectComeFirst)
{
    collectPlayers::Cards cards;
    // Player 1 is entered first, so finding player 2 in front shows that the groups were
    // reordered.
    for (const auto& [player, stars, collected] : {std::tuple {1, 3, 3}, {2, 2, 3}, {2, 5, 3}, {1, 1, 3}}) {
        cards.push(make<PlayerCardData>());
        cards.last()->playerId = player;
        cards.last()->grade = stars;
        cards.last()->currCollectGrade = collected;
    }
    const auto groups = collectPlayers::MyPlayerCard::groupsOf(cards);
    ASSERT_EQ(groups.size(), 2u);
    EXPECT_EQ(std::tuple(groups[0].playerId, groups[0].cardGrade, groups[0].count, groups[0].isCan), std::tuple(2, 2, 2, true));
    EXPECT_FALSE(groups[1].isCan);
}

TEST_F(CollectionRules, DoneAchievementsCountAndComeFirst)
{
    Value definitions;
    for (const int id : {10, 9, 1, 2, 3, 4})
        definitions.set(std::to_string(id), {{"p", id + 0.5}});
    List<Ref<HonorData>> progress;
    // Ids 4, 9 and 10 have reached their max and lead. A max of 0 does not count as reached, so 1
    // and 2 stay among the rest, where 2 comes last with no progress. Id 77 has no definition and
    // is left out.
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
    EXPECT_EQ(order, (std::vector {4, 9, 10, 1, 3, 2}));
    // 4.5 + 9.5 + 10.5 is 24.5, reported as 24. Cutting the fractions before adding would give 23.
    EXPECT_EQ(honor::pointsOf(achievements), 24);
}
