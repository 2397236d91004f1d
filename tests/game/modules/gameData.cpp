// The rules of talents, of the quiz's code and of the league's figures, without a screen.
#include "game/common/Stores.h"
#include "modules/gameData/GameDataRules.h"

namespace {

class GameDataRules : public Stores { };

}

TEST_F(GameDataRules, OvertimesAreSummedAndTheTotalIsNoPeriod)
{
    // The number of entries, not of scores, tells where the total stands: with 5 entries and one
    // score, 20 is the first period and there is no total. What lies between the fourth period and
    // the total shares the fifth cell, as 10 and 7 make 17.
    const auto read = [](List<int> scores, int entries) {
        const Ref<KXLTeamScoreData> record = make<KXLTeamScoreData>();
        record->scores = scores;
        BoxScorePane::Side side;
        gameData::readScores(side, record, entries);
        std::string cells;
        for (const std::optional<int> period : side.periods)
            cells += period ? std::to_string(*period) + " " : "- ";
        return cells + (side.total ? std::to_string(*side.total) : "-");
    };
    EXPECT_EQ(read({20, 21, 22, 23, 86}, 5), "20 21 22 23 - 86");
    EXPECT_EQ(read({20, 21, 22, 23, 10, 7, 103}, 7), "20 21 22 23 17 103");
    EXPECT_EQ(read({20, 9, 29}, 3), "20 9 - - - 29");
    EXPECT_EQ(read({20}, 5), "20 - - - - -");
    EXPECT_EQ(read({}, 0), "- - - - - -");
}

TEST_F(GameDataRules, OneLegendLeadsTheFigures)
{
    const List<Ref<PKInfoScoreData>> lines;
    // Player 5 is not put in the store, so his line must drop out. Of the two X the dearer, 4,
    // leads; the other is ranked by price with the rest, so 3 at 1000 comes before 2 at 100.
    for (const auto& [id, grade, price] : {std::tuple {1, "B", 90}, {2, "X", 100}, {3, "S", 1000}, {4, "X", 200}, {5, "", 0}}) {
        lines.push(make<PKInfoScoreData>());
        lines.last()->playerId = id;
        if (price > 0)
            player(id, grade)->price = price;
    }
    std::vector<int> order;
    for (const gameData::Figures& one : gameData::inOrder(lines))
        order.push_back(one.player->playerid);
    EXPECT_EQ(order, (std::vector {4, 3, 2, 1}));
    EXPECT_EQ(gameData::average(500, 12), "41.7");
    // No games must not end in a division by zero.
    EXPECT_EQ(gameData::average(3, 0), "0.0");
}
