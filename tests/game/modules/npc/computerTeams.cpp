/*
 * Checks the table of computer teams against itself, the logo files and the league's names. The
 * fixture reads the language file before each test, since the names compared here are texts. An id
 * carries its meaning in its digits: the thousands give the type and, up to 3130, the rest gives
 * the league team, so one league team appears under three types. Team 3133 and those above 4000
 * stand apart.
 */
#include "common/stores/NpcConst.h"
#include "common/stores/Player.h"
#include "engine/Language.h"
#include "platform/Files.h"
#include "platform/Text.h"

#include <gtest/gtest.h>

namespace npc {

namespace {

class ComputerTeams : public testing::Test {
protected:
    ComputerTeams() { readLanguage(files::read(APPLICATION_FILES "/all.js").value()); }

    // Those whose list of rewards holds an article.
    static std::vector<int> bringing(const std::string& article)
    {
        std::vector<int> teams;
        // The comma added to both sides lets the last entry of a list match, and keeps 11 from
        // being found at the start of 110.
        for (const auto& [id, team] : NpcConst::listTeam)
            if ((team->equips + ",").find(article + ",") != std::string::npos)
                teams.push_back(id);
        return teams;
    }
};

}

TEST_F(ComputerTeams, AreAllThere)
{
    std::map<int, int> teams;
    std::set<std::string> names;
    for (const auto& [id, team] : NpcConst::listTeam) {
        ++teams[team->type];
        EXPECT_EQ(team->teamId, id);
        // Team 2105 has type 2 and logo 105, whereas 4131 uses its whole id as logo.
        EXPECT_EQ(team->type, id / 1000);
        EXPECT_EQ(team->logo, id > 4000 ? id : id % 1000);
        EXPECT_TRUE(files::exists(APPLICATION_FILES "/art/teamlogo/" + std::to_string(team->logo) + ".svg")) << id;
        names.insert(team->teamName);
    }
    EXPECT_EQ(teams, (std::map<int, int> {{1, 30}, {2, 30}, {3, 31}, {4, 11}}));
    // Of 102 teams only 42 names remain: 30 for the league teams, shared by three types, 1 for
    // team 3133 and 11 for type 4.
    EXPECT_EQ(names.size(), 42u);
    EXPECT_FALSE(names.count(""));
    for (const int id : {1133, 2133, 4132, 4133, 4143})
        EXPECT_FALSE(NpcConst::listTeam[id]) << id;
    EXPECT_EQ(NpcConst::listTeam[text::toInt("3133")]->teamName, "环球联队");
}

TEST_F(ComputerTeams, AreAsStrongAsTheirPartOfTheCampaign)
{
    const std::map<int, std::vector<int>> teamsOfGrade {
        {8, {106, 111, 115, 119, 124, 129}},
        {9, {103, 104, 116, 117, 127, 128}},
        {10, {110, 112, 113, 120, 122, 125}},
        {11, {108, 109, 118, 121, 123, 130}},
        {12, {101, 102, 105, 107, 114, 126}},
    };
    // Each type adds ten to the grade: team 108 has 11 as 1108, 21 as 2108 and 31 as 3108.
    for (const auto& [grade, teams] : teamsOfGrade)
        for (const int team : teams)
            for (const int type : {1, 2, 3})
                EXPECT_EQ(NpcConst::listTeam[type * 1000 + team]->grade, grade + 10 * (type - 1)) << type << " " << team;
    // Counts the twelve special teams by grade and power together, so a wrong pair shows even if
    // each figure occurs elsewhere.
    std::map<std::pair<int, int>, int> stars;
    for (const auto& [id, team] : NpcConst::listTeam)
        if (id == 3133 || id > 4000)
            ++stars[{team->grade, team->power}];
    EXPECT_EQ(stars, (std::map<std::pair<int, int>, int> {{{35, 90}, 1}, {{40, 95}, 10}, {{45, 100}, 1}}));
    EXPECT_EQ(NpcConst::listTeam[4142]->power, 100);
    EXPECT_EQ(NpcConst::listTeam[1130]->power + NpcConst::listTeam[2101]->power + NpcConst::listTeam[3115]->power, 50 + 70 + 85);
}

TEST_F(ComputerTeams, BringEquipmentOfTheirOwn)
{
    for (const auto& [id, team] : NpcConst::listTeam) {
        const std::vector<std::string> articles = text::split(team->equips, ",");
        // League teams of type 3 bring twelve articles; team 3133 falls outside that range and
        // brings ten like the rest.
        EXPECT_EQ(articles.size(), id > 3000 && id < 3133 ? 12u : 10u) << id;
        // The second half repeats the first with 500 added, in the same order, so 103 in the first
        // half calls for 603 in the second.
        for (std::size_t i = 0; i < articles.size() / 2; ++i)
            EXPECT_EQ(text::toInt(articles[i]) + 500, text::toInt(articles[i + articles.size() / 2])) << id;
    }
    EXPECT_EQ(bringing("103").size(), 30u);
    EXPECT_EQ(bringing("109").size(), 60u);
    EXPECT_EQ(bringing("110").size(), 60u);
    EXPECT_EQ(bringing("111").size(), 60u);
    EXPECT_EQ(bringing("112").size(), 41u);
    EXPECT_EQ(bringing("115").size(), 12u);
    // Position i holds the owners of article 116 + i. Articles 118 and 119 have two owners each,
    // and team 4142 is among both.
    const std::vector<std::vector<int>> owners {
        {4136}, {4141}, {4135, 4142}, {4134, 4142}, {4139}, {4140}, {4138}, {4137}, {3133}, {4131}, {4144}};
    for (std::size_t i = 0; i < owners.size(); ++i)
        EXPECT_EQ(bringing(std::to_string(116 + i)), owners[i]) << 116 + i;
}

TEST_F(ComputerTeams, OfTheLeagueHaveTheNamesThatItsPlayersShow)
{
    EXPECT_EQ(NpcConst::kxlTeams.size(), 30u);
    for (const auto& [id, name] : NpcConst::kxlTeams) {
        EXPECT_EQ(name, Player::getKXLTeamName(id));
        EXPECT_EQ(NpcConst::listTeam[2000 + id]->teamName, name);
    }
}

}
