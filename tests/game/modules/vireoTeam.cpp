#include "modules/vireoTeam/VireoTeamConstants.h"
#include "platform/Files.h"
#include "platform/Json.h"

#include <gtest/gtest.h>

TEST(SuperTeams, AStepOutsideTheTableNamesNoStage)
{
    for (const int step : {-1, 0, 10, 13, 14, 20})
        EXPECT_EQ(VireoTeamConstants::Stage::of(107, step).number, 0) << step;
}

TEST(SuperTeams, EveryStageHasItsWords)
{
    const Value words = json::read(files::read(APPLICATION_FILES "/all.js").value())["VireoTeamWord"];
    for (const auto& [id, group] : VireoTeamConstants::teamStudyArr) {
        EXPECT_TRUE(words.has(group.nm)) << id;
        for (int step = 11; step <= 25 && id != VireoTeamConstants::myTeam; ++step) {
            const auto [bigStep, number] = VireoTeamConstants::Stage::of(id, step);
            const std::string chapter = std::to_string(id * 10 + bigStep), stage = chapter + std::to_string(number);
            EXPECT_TRUE(number == 0 || (words.has("rmk" + chapter) && words.has("tt" + stage) && words.has("io" + stage)))
                << stage;
        }
    }
}
