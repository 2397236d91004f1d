// The rules of leagues that no journey reaches, and leaving one, whose code a script cannot read.
#include "common/kit/inputs/Captcha.h"
#include "game/modules/road.h"
#include "modules/league/LeagueRules.h"
#include "practice/Leagues.h"
#include "practice/match/Team.h"
#include "records/club.h"

namespace {

class Membership : public OnTheRoad { };

}

TEST(LeagueWelfare, GrowsWithTheDonationsAndRoundsHalvesUp)
{
    // A donation near the top of an int must not overflow on its way to 500, while 999 at grade 1
    // is too little to draw anything.
    constexpr struct {
        int type, grade, donated, drawn;
    } cases[] {{LeagueConst::train, 3, 1000, 3}, {LeagueConst::hotel, 3, 1000, 2}, {LeagueConst::hotel, 5, 1000, 3},
        {LeagueConst::hotel, 1, 999, 0}, {LeagueConst::building, 5, 0, 0}, {LeagueConst::building, 5, 2'000'000'000, 500}};
    for (const auto& one : cases)
        EXPECT_EQ(LeagueConst::welfare(*LeagueConst::getConfig(one.type, one.grade), one.donated), one.drawn) << one.donated;
    // Grade 6 has no row, and the lookup must say so.
    EXPECT_FALSE(LeagueConst::getConfig(LeagueConst::hotel, 6));
}

TEST_F(Membership, TheFirstProblemOfWhatWasTypedIsNamed)
{
    using namespace league;
    const Words w("League");
    // A row expects the words shown, or none when the input is accepted. A Chinese character takes
    // two places: six fill the 12 allowed and seven are too many, and 99 letters with one such
    // character make 101. The name is judged before the notice, so seven characters without a
    // notice are told maxLen, not iblank. ADMIN is found whatever its case.
    const std::pair<std::string, std::string> cases[] {
        {foundingProblem("一二三四五六", "<, >"), ""},
        {foundingProblem("abcdefghijkl", std::string(100, 'x')), ""},
        {foundingProblem("一二三四五六七", ""), w("maxLen", 12)},
        {foundingProblem("a b", ""), w("feiFaChar", w("leagueName"))},
        {foundingProblem("ADMIN", ""), w("inputKeyword", w("leagueName"), "admin")},
        {foundingProblem("a", ""), w("iblank")},
        {foundingProblem("a", std::string(99, 'x') + "满"), w("maxInfo", 100)},
        {foundingProblem("a", "我是客服"), w("inputKeyword", w("infoTitle"), "客服")},
        {renamingProblem("北岸", "南岸"), ""},
        {renamingProblem("abc", "南岸"), w("teamLen")},
        {renamingProblem("客服队", "南岸"), w("inputKeyword2", "客服")},
        {donationProblem("", 4500), w("noblank")},
        {donationProblem("050", 4499), w("minGive", 4500)},
        {donationProblem("050", 4500), ""},
    };
    for (const auto& one : cases)
        EXPECT_EQ(one.first, one.second) << "case " << &one - cases;
}

TEST_F(Membership, WhoLeavesLosesHisPostAndHisWelfare)
{
    const practice::Club club = arrive(25);
    // Taken before the club has a league, so that the 150 gained by the donation and their loss
    // can be measured.
    const int cap = Global::topMoney;
    server.order("league 2 3");
    act({"tap leagueBtn", "tap giveBtn", "retype 1000", "tap okBtn", "tap PopBox/\"确定\"", "see 捐献成功"});
    EXPECT_EQ(Global::topMoney, cap + 150);
    EXPECT_EQ(Global::myTeamInfo->leagerType, 3);

    act({"tap Source_TitlerSel", "tap item_联盟成员", "tap mc_sel", "tap \"退出联盟\""});
    // The code changes, so it is taken from the component itself. The string is kept in a variable
    // because act gets only its c_str.
    const std::string code = "type " + Script(client->stage, std::cout).get("captcha").as<Captcha>()->captcha();
    act({code.c_str(), "tap okBtn", "see 退出了联盟", "gone leagueBack"});
    EXPECT_FALSE(practice::leagues::of(club));
    EXPECT_EQ(Global::topMoney, cap);
    EXPECT_EQ(Global::myTeamInfo->leagerType, -1);
}

TEST_F(Membership, TheTacticsCentreStrengthensADonorsTactic)
{
    const practice::Club club = arrive(25);
    // A new Team each time, so that the worth is reckoned from the records as they are at that
    // moment.
    const auto attack = [&] { return practice::Team(club).worth(practice::Team::attack); };
    const double alone = attack();
    server.order("league 2");
    // Membership alone must change nothing; the gain comes with the donation recorded in moneyFP.
    EXPECT_EQ(attack(), alone);
    practice::leagues::of(club).seat(club.id()).set("moneyFP", LeagueConst::enough);
    EXPECT_GT(attack(), alone);
}
