/*
 * Pins down what explorations cost as their count grows, how ring values are printed and what an
 * unknown ring says of itself.
 */
#include "game/common/Stores.h"
#include "modules/aureole/RingData.h"
#include "modules/aureole/RingRules.h"

namespace {

class RingRules : public Stores { };

}

TEST_F(RingRules, ExplorationsGetDearerThroughTheDay)
{
    using namespace aureole::rules;
    for (const auto& [made, cost] :
        {std::pair {0, 0}, {4, 0}, {5, 50}, {104, 50}, {105, 100}, {205, 100}, {206, 150}, {300, 200}})
        EXPECT_EQ(costAfter(made), cost) << made;
    // Counts 0 to 4 are free and 5 to 9 cost 50 each, 250 in all; the second batch straddles a
    // step, 50 + 100.
    EXPECT_EQ(costOfBatch(0, 10), 250);
    EXPECT_EQ(costOfBatch(104, 2), 150);
}

TEST_F(RingRules, RingValuesDropIdleZeros)
{
    for (const auto& [value, shown] : {std::pair {1.2, "1.2"}, {2, "2"}, {0.15, "0.15"}, {0.1, "0.1"}, {10, "10"}, {0.004, "0"}})
        EXPECT_EQ(aureole::ringNumber(value), shown);
}

TEST_F(RingRules, ARingOfAnUnknownKindHasNoEffect)
{
    readWords();
    const Ref<PlayerRingData> record = make<PlayerRingData>();
    record->ringId = 987;
    EXPECT_EQ(make<aureole::RingData>(record)->description(), "");
}
