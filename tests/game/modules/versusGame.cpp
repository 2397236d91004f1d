/*
 * Checks the figures of the versus game: the computer's bonus by area and step, the spreading of a
 * score over the seconds, and the strength of a line-up.
 */
#include "game/common/Stores.h"
#include "modules/versusGame/Figures.h"
#include "modules/versusGame/VersusConst.h"

#include <numeric>

namespace {

class ArenaRules : public Stores { };

}

TEST_F(ArenaRules, TheComputerGrowsWithTheStep)
{
    const std::pair<int, std::array<int, 3>> steps[] {
        {0, {0, 0, 0}}, {1, {10, 10, 10}}, {2, {26, 28, 30}}, {4, {65, 75, 86}}, {10, {224, 282, 355}}};
    for (const auto& [step, bonuses] : steps)
        for (int area = 1; area <= 3; ++area)
            EXPECT_EQ(VersusConst::npcBonus(area, step), bonuses[std::size_t(area - 1)]);
}

TEST_F(ArenaRules, AScoreIsSpreadOverThirtySeconds)
{
    for (int score = -2; score <= 95; ++score) {
        const std::vector<int> slots = versusGame::randIndex(score);
        EXPECT_EQ(slots.size(), 30u);
        // A slot holds 3 on average at most, so 30 of them end at 90; a score below 0 counts as 0.
        EXPECT_EQ(std::accumulate(slots.begin(), slots.end(), 0), std::clamp(score, 0, 90));
    }
    const std::vector<int> odd = versusGame::randIndex(45);
    // With 8 empty slots and one 3, the other 21 share 42.
    EXPECT_EQ(std::ranges::count(odd, 0), 8);
    EXPECT_EQ(std::ranges::count(odd, 3), 1);
    // Slots that already add up to the score are kept as they are, so a second call does not
    // shuffle them; otherwise new ones are made.
    EXPECT_EQ(versusGame::indexAgain(45, odd), odd);
    EXPECT_EQ(versusGame::indexAgain(0, odd), std::vector<int>(30));
    EXPECT_EQ(versusGame::indexAgain(0, {}), std::vector<int>(30));
}

TEST_F(ArenaRules, FiguresCountCombinationsAndTraining)
{
    using versusGame::Figures;
    Global::myTeamInfo = make<TeamData>();
    for (const int id : {1, 2, 3, 4}) {
        player(id, "B", 101, 50);
        signedUp(id);
    }
    // The table of combinations is shared, so the real one is kept aside and put back below.
    const auto fixed = std::exchange(Player::vireoPlayer, {{1, ",1,2,3,", 0.1, 0, 101}});
    // The order of the players does not matter. Three at 101 make 303, a tenth more is 333, and
    // half of 27, cut to 13, is added to both figures.
    EXPECT_EQ(versusGame::figuresOfComputer({3, 1, 2}, 27), (Figures {333 + 13, 150 + 13}));
    // Player 3 is missing, so there is no tenth.
    EXPECT_EQ(versusGame::figuresOfComputer({1, 2, 4}, 0), (Figures {303, 150}));
    Player::vireoPlayer = fixed;
    EXPECT_EQ(versusGame::figuresOfClub({1, 2}, 3, 0), (Figures {209, 100}));
    // Without players nothing is added either.
    EXPECT_EQ(versusGame::figuresOfClub({}, 3, 9), Figures {});
}
