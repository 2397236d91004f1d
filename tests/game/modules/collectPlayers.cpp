/*
 * Checks that cards are grouped by player and that a group with something to collect moves to the
 * front.
 */
#include "game/common/Stores.h"
#include "modules/collectPlayers/MyPlayerCard.h"

namespace {

class CardRules : public Stores { };

}

TEST_F(CardRules, PlayersWithSomethingToCollectComeFirst)
{
    collectPlayers::Cards cards;
    for (const auto& [player, stars, collected] : {std::tuple {1, 3, 3}, {2, 2, 3}, {2, 5, 3}, {1, 1, 3}}) {
        cards.push(make<PlayerCardData>());
        cards.last()->playerId = player;
        cards.last()->grade = stars;
        cards.last()->currCollectGrade = collected;
    }
    const auto groups = collectPlayers::MyPlayerCard::groupsOf(cards);
    ASSERT_EQ(groups.size(), 2u);
    // Player 2's card of grade 5 beats the collected 3, while cardGrade 2 comes from his other
    // card. Player 1's best only equals 3.
    EXPECT_EQ(std::tuple(groups[0].playerId, groups[0].cardGrade, groups[0].count, groups[0].isCan), std::tuple(2, 2, 2, true));
    EXPECT_FALSE(groups[1].isCan);
}
