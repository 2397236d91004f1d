#include "game/common/Stores.h"
#include "modules/pk/HeadPanel.h"
#include "modules/pk/Strength.h"
#include "modules/pkStartMovie/PkStartMC.h"

using namespace pk;

namespace {

class MatchScreenRules : public Stores {
protected:
    MatchScreenRules()
    {
        Global::myTeamInfo = make<TeamData>();
        side.info = make<PKTeamInfoData>();
    }

    // His statistics make him worth 75 in attack and 45 in defence.
    Ref<PKPlayerPosData> plays(int id, int slot, const std::string& positions, int stamina = 100, const std::string& grade = "B")
    {
        player(id, grade)->position = positions;
        Player::players->capList.push(make<PlayerCapData>());
        Player::players->capList.last()->playerid = id;
        Player::players->capList.last()->pts = 100;
        Player::players->capList.last()->blk = 70;
        side.players.push(make<PKPlayerPosData>());
        side.players.last()->playerId = id;
        side.players.last()->pos = slot;
        side.players.last()->power = stamina;
        return side.players.last();
    }
    std::pair<double, double> total(int kind = ConstantNames::Friends_Pk) const
    {
        const Team team(side);
        const Player::Rating sum = Strength(team, kind).total();
        return {sum.attack, sum.defence};
    }

    Side side;
};

}

TEST_F(MatchScreenRules, TheClockRunsDownByPlays)
{
    const std::tuple<int, int, int, const char*> cases[] = {{1, 7, 0, "12:00"}, {2, 7, 3, "06:51"}, {4, 7, 7, "00:00"},
        {5, 9, 0, "05:00"}, {6, 10, 5, "02:30"}, {1, 0, 0, "00:00"}, {1, 7, 9, "00:00"}};
    for (const auto& [period, plays, done, shown] : cases) {
        PKStepRoundData state;
        state.step = period;
        state.round = plays;
        state.currRound = done;
        EXPECT_EQ(HeadPanel::clockOf(state), shown);
    }
}

TEST_F(MatchScreenRules, StaminaCountsForLessBelowSixty)
{
    for (const auto& [stamina, factor] : {std::pair(100, 100), {61, 81}, {60, 80}, {59, 79}, {16, 21}, {15, 20}, {0, 20}})
        EXPECT_EQ(Strength::getAttDefByPower(stamina), factor) << stamina;
}

TEST_F(MatchScreenRules, TotalsAreCutAfterEveryPlayerAndFollowTheMatchThatIsShown)
{
    const Ref<PKPlayerPosData> centre = plays(1, 3, "C", 61); // 60.75 and 36.45
    plays(2, 1, "SG", 61); // out of place: 48.6 and 29.16
    plays(3, 0, "C");
    side.info->starFansBuff = 10;
    Global::pkType = ConstantNames::StarFans_Pk; // of an earlier match
    EXPECT_EQ(total(), std::pair(108.0, 65.0));
    EXPECT_EQ(total(ConstantNames::StarFans_Pk), std::pair(66.0 + 53, 40.0 + 32));
    EXPECT_EQ(total(ConstantNames::RankFight_Pk), std::pair(111.0, 66.0)) << "tier 0 gives 3 %";
    side.info->coachs = "2,0";
    EXPECT_EQ(total(), std::pair(65.0 + 52, 65.0));
    side.info->colTeamCap = 7;
    centre->colPlayerCap = 0.03f; // a little less than that: 2 of 100, 1 of 50
    EXPECT_EQ(total(), std::pair(117 + 3.5 + 2, 65 + 3.5 + 1));
}

TEST_F(MatchScreenRules, WhoComesOffTakesTheSeatOfWhoGoesOn)
{
    const auto centre = plays(1, 3, "C"), guard = plays(2, 1, "PG"), first = plays(3, 0, "PF/C"), second = plays(4, 0, "SG");
    plays(5, 9, "C");
    Team team(side);
    EXPECT_TRUE(team.suits(*centre, *first));
    EXPECT_TRUE(team.suits(*first, *centre));
    EXPECT_FALSE(team.suits(*centre, *guard));
    EXPECT_FALSE(team.suits(*second, *guard));
    team.exchange(first, centre);
    team.exchange(first, guard);
    EXPECT_EQ(idsOf(team.bench, &PKPlayerPosData::playerId), (std::vector {1, 4}));
    EXPECT_EQ(team.slotOf(3)->pn, "PG");
    EXPECT_EQ(team.slotOf(2)->pn, "C");
    EXPECT_EQ(*centre->pos, 0);
}

TEST_F(MatchScreenRules, NotEverybodyMayComeOn)
{
    const int legend = Player::initXPlayers.front(), star = Player::getXOrStarPlayerId(legend);
    plays(legend, 3, "C", 100, "X");
    plays(2, 1, "PG");
    const Ref<PKPlayerPosData> twin = plays(star, 0, "C");
    EXPECT_TRUE(Team(side).hasSamePlayerInField(2, star));
    EXPECT_FALSE(Team(side).hasSamePlayerInField(legend, star));

    twin->pf = 6;
    EXPECT_FALSE(Team::canPlay(*twin));
    twin->pf = 5;
    Player::getSingleKXLPlayer(star)->isHurt = true;
    EXPECT_TRUE(Team::canPlay(*twin)) << "the server says nothing of a treatment";
    twin->toolTime = "";
    EXPECT_FALSE(Team::canPlay(*twin));
    twin->toolTime = "明天";
    EXPECT_TRUE(Team::canPlay(*twin));
}

TEST_F(MatchScreenRules, TheIntroBeginsWithOneLegendAndGoesOnByPrice)
{
    for (const auto& [id, slot, grade, price] :
        {std::tuple(1, 1, "B", 500), {2, 2, "X", 300}, {3, 3, "S", 900}, {4, 4, "X", 100}, {5, 0, "S", 999}}) {
        plays(id, slot, "C", 100, grade);
        Player::getSingleKXLPlayer(id)->price = price;
    }
    EXPECT_EQ(idsOf(pkStartMovie::PkStartMC::startersOf(side), &PlayerData::playerid), (std::vector {2, 3, 1, 4}));
}
