// The numbers here are worked out with pencil and paper from the rules; the steps stand beside them.
#include "Stores.h"

namespace {

using Rating = Player::Rating;

class Ratings : public Stores {
protected:
    // The stores are already empty here, as the base is constructed first. The club record is
    // needed by tests that set a favourite, cards or price parts on it.
    Ratings()
    {
        readWords();
        Talent::init();
        Global::myTeamInfo = make<TeamData>();
    }

    // Attack 269 - 45, of points 120, field goals 8, free throws 10, threes 5, assists 24, rebounds 15, minutes 100,
    // turnovers -10, fouls -3. Defence 145 - 25, of rebounds 35, steals 13, blocks 10, minutes 100, turnovers and fouls as
    // before.
    static void statistics(int id)
    {
        const Ref<PlayerCapData> row = make<PlayerCapData>();
        // These rows are joined to the catalogue by playerid, so a test also needs player(id) for
        // the same player.
        row->playerid = id;
        // Each figure has its weight: a point counts 1.2 and an assist 0.8, while a rebound counts
        // 0.3 in attack and 0.7 in defence. The plain rating is thus 224 and 120.
        row->pts = 100;
        row->fgm = 40;
        row->ftm = 20;
        row->threePm = 10;
        row->ast = 30;
        row->reb = 50;
        row->min = 200;
        row->to = row->pf = 20;
        row->stl = row->blk = 10;
        Player::players->capList.push(row);
    }
    // Adds a record to our own club. The players are ids joined by commas, and flag 1 puts the
    // club's own team in place of the fixed combinations.
    static Ref<TeamGroupData> group(int id, int attack, int defence, const std::string& players = "", int flag = 0)
    {
        const Ref<TeamGroupData> group = make<TeamGroupData>();
        group->groupId = id;
        group->jg = attack;
        group->fs = defence;
        group->playerId = players;
        group->flag = flag;
        Player::teamInfo->teamGroupList.push(group);
        return group;
    }
    // Signs players of base 100 and 50 without statistics of their own, the first five on court.
    static void squad(std::initializer_list<int> ids, const std::string& grade = "B")
    {
        for (const int id : ids) {
            player(id, grade);
            // The slot depends on how many are signed already, so several calls go on counting:
            // slots 1 to 5 first, then 0, the bench. It is worked out before signedUp() adds the
            // player.
            signedUp(id, Player::myPlayers.count() < 5 ? Player::myPlayers.count() + 1 : 0);
        }
    }
};

// Several cases go through these same two lines, so the text is what tells which of them failed.
void expect(const Rating& rating, double attack, double defence, const std::string& what)
{
    EXPECT_DOUBLE_EQ(rating.attack, attack) << what;
    EXPECT_DOUBLE_EQ(rating.defence, defence) << what;
}

}

TEST_F(Ratings, APlayerIsRatedWithTalentsEquipmentAndHonours)
{
    // Talents are pairs of id and level; effects and level describe the article worn; honour goes
    // to playerType and favourite to talentTeamId. Ratings are cut, not rounded: 272.9 - 45 gives
    // 227, and 148.5 - 25 gives 123.
    const struct {
        const char* what;
        std::vector<std::pair<int, int>> talents;
        const char* effects;
        int level, honour, favourite;
        double attack, defence;
    } cases[] {
        {"plain", {}, "", 0, 0, 0, 224, 120},
        // points 122.4: 271.4
        {"scoring talent", {{107, 2}}, "", 0, 0, 0, 226, 120},
        // points 123.6, assists 24.72, rebounds 15.45: 273.77. rebounds 36.05, steals 13.39, blocks 10.3: 146.74
        {"all talents", {{101, 3}, {102, 3}, {103, 3}, {104, 3}, {107, 3}, {105, 1}}, "", 0, 0, 0, 228, 121},
        // rebounds 16.5 and 38.5: 272.9 and 148.5
        {"rebounds", {{107, 2}}, "reb=+10", 0, 0, 0, 227, 123},
        // 10 % and 390 % of that on top, 49 %: rebounds 22.35 and 52.15: 278.75 and 162.15
        {"rebounds, fully strengthened", {{107, 2}}, "reb=+10%", 12, 0, 0, 233, 137},
        // points 2 % + 6.5 %: 130.2; turnovers 65 % more: -16.5; 272.7 and 138.5
        {"two effects and an unknown one", {{107, 2}}, "pts=+5%;height=+50;__to=+50;", 3, 0, 0, 227, 113},
        // of the base 200 and 110: 3 % is 6 and 3.3, 5 % is 10 and 5.5, 2 % is 4 and 2.2
        {"player of the week", {}, "", 0, 1, 0, 230, 123},
        {"player of the month", {}, "", 0, 2, 0, 234, 125},
        {"the favourite", {}, "", 0, 0, 215, 228, 122},
        {"the favourite as an X player", {}, "", 0, 5, 9000117, 234, 125},
        {"another favourite", {}, "", 0, 6, 7, 224, 120},
    };
    // The honours are shares of this base of 200 and 110, not of the 224 and 120 from the
    // statistics.
    const Ref<PlayerData> row = player(215, "S", 200, 110);
    statistics(215);
    for (const auto& c : cases) {
        // Talents and articles would otherwise pile up from case to case.
        Talent::myTalentList->talentList = {};
        for (const auto& [id, level] : c.talents)
            learned(id, level);
        Equ::myEquList = {};
        // Sets the effects for id 1 anew in each case; both articles below refer to it.
        equipment(1, 1, c.effects);
        article(1, 1, 215, c.level);
        // An article nobody wears must not count, even at level 12.
        article(2, 1, 0, 12); // in the bag
        // The row is shared with the catalogue, so the change is seen there at once.
        row->playerType = c.honour;
        Global::myTeamInfo->talentTeamId = c.favourite;
        expect(Player::equPlayer(215), c.attack, c.defence, c.what);
    }
}

TEST_F(Ratings, WhatAPlayerHasAboveHisBaseHasASource)
{
    const Ref<PlayerData> row = player(215, "S", 220, 118);
    statistics(215);
    equipment(1, 1, "reb=+10");
    article(1, 1, 215, 1);
    learned(107, 2);
    row->playerType = 1; // 6.6 and 3.54
    // The article's share is the difference it makes, 227 - 226 and 123 - 120. The rest above the
    // base is "other": 226 + 6.6 - 220 = 12.6, cut to 12, and 120 + 3.54 - 118 = 5.54, cut to 5.
    const Player::Ability ability = Player::getAbilityByPlayer(215);
    // 226 and 120 with the talent, 227 and 123 with the article too
    EXPECT_EQ(std::vector({ability.equAttack, ability.equDefence, ability.otherAttack, ability.otherDefence}),
        (std::vector {1.0, 3.0, 12.0, 5.0}));

    // A weak one (points 20, minutes 50: 49 - 45 and 25 - 25) is rated 20, but has nothing above his base.
    player(2, "D", 20, 20);
    Player::players->capList.push(make<PlayerCapData>());
    Player::players->capList.last()->playerid = 2;
    Player::players->capList.last()->pts = 20;
    Player::players->capList.last()->min = 50;
    // Ten per cent or points on rebounds change nothing visible here, as the rating stays at its
    // lowest value of 20.
    article(2, 1, 2);
    expect(Player::equPlayer(2), 20, 20, "weak");
    EXPECT_EQ(Player::getAbilityByPlayer(2).equAttack, 0);
}

TEST_F(Ratings, AnotherClubIsRatedWithNothingOfOurs)
{
    player(215, "S", 200, 10);
    statistics(215);
    equipment(1, 1, "reb=+10");
    const Ref<PlayerRingConfigData> points = make<PlayerRingConfigData>();
    points->baseVal = points->increVal = 1;
    Prop::ringConfigListObj.set(1, points);
    // The helpers also put each record into our own stores; these lists keep hold of the same
    // records as the other club's.
    const List<Ref<TeamPlayerData>> entries {signedUp(215, 1)};
    const List<Ref<TeamTalentData>> talents {learned(107, 2)};
    const List<Ref<EquiData>> articles {article(1, 1, 215, 1)};
    const List<Ref<PlayerRingData>> rings {ring(1, 1, 215)};
    // We have the same player, and more of everything.
    Talent::myTalentList->talentList = {};
    learned(107, 3);
    article(2, 1, 215, 12);
    ring(1, 3, 215);
    Global::myTeamInfo->talentTeamId = 215;

    // Rebounds 10.5 % more, 16.575 and 38.675: 272.975 and 148.675. The ring's 2.5 goes up; the base stays below 20.
    const Player::TeamRating theirs = Player::getAllCount(entries, talents, articles, {}, 0, rings);
    EXPECT_EQ(std::tuple(theirs.attack, theirs.defence, theirs.baseDefence, theirs.ringAttack), std::tuple(227, 123, 10, 3));
    // The two calls treat a low base differently: getAllCount() reports the 10 as it is, while
    // here it is lifted to 20. The other share is 226 + 4 - 200 = 30.
    const Player::AbilitySource source = Player::getTeamAbilitySource(entries, talents, articles);
    // 226 with the talent, and 4 as the favourite: here ours counts for every club
    EXPECT_EQ(std::tuple(source.baseDefence, source.equAttack, source.otherAttack), std::tuple(20, 1, 30));
    EXPECT_EQ(Player::getAllCount({}, {}, {}, {}, {}, rings).ringAttack, 10); // our players wear our rings: 2.5 + 7.5
}

TEST_F(Ratings, WhatTheCatalogueLacksIsNeutral)
{
    expect(Player::equPlayer(1), 0, 0, "nobody");
    player(2, "B", 80, 10);
    // Neither the equipment 99 nor the level 13 is known, so the article adds nothing.
    article(1, 99, 2, 13);
    expect(Player::equPlayer(2), 80, 20, "no statistics: his base");
    EXPECT_EQ(Player::getAbilityByPlayer(2).otherAttack, 0);
    // Player 1 is signed but has no catalogue row; he adds nothing to the 80 of player 2.
    signedUp(1, 1);
    signedUp(2, 2);
    ring(77, 3, 2);
    EXPECT_EQ(Player::getAllCount().attack, 80);
    EXPECT_EQ(Player::getTeamAbilitySource().baseDefence, 20);
    Global::myTeamInfo = nullptr;
    Player::teamInfo = nullptr;
    // Without a bonus there is no "+0" behind the number, and the missing club records do not
    // disturb the sum.
    EXPECT_EQ(Player::getMyAttAndDef().att, "80");
    expect(Player::getPlayerCardAbility(), 0, 0, "no club");
    expect(Player::getSingleCard(2, nullptr, List<Ref<TeamPlayerData>>()), 0, 0, "no players");
}

TEST_F(Ratings, ThreePlayersOfACombinationOnCourtRaiseTheClub)
{
    // Of 500 and 250; 4299 belongs to the combinations 111 (8 and 2.1 %) and 128 (6 and 4 %): the one that is whole first counts.
    squad({9000120, 4299, 3992, 2798, 662});
    // 8 % of 500 is 40. Going through the players in order, 111 is complete with the third, before
    // 128 can be.
    EXPECT_EQ(Player::getMyAttAndDef().att, "500+40");
    EXPECT_EQ(Player::getMyAttAndDef().def, "250+5"); // 5.25
    // Only the order in the list changes, not the slots. Now 4299, 662 and 2798 stand before 3992,
    // so 128 is complete first: 6 % of 500 is 30.
    std::swap(Player::myPlayers[2], Player::myPlayers[4]);
    EXPECT_EQ(Player::getMyAttAndDef().att, "500+30");
    // The club's record adds to the fixed shares of the same combination, 6 + 3 and 4 + 1 per
    // cent.
    group(128, 3, 1, "4299,2798");
    const Player::AbilitySource source = Player::getTeamAbilitySource();
    EXPECT_EQ(std::tuple(source.baseAttack, source.groupAttack, source.groupDefence), std::tuple(500, 45, 12)); // 9 and 5 %: 12.5
    EXPECT_EQ(source.groupPlayers, "4299,2798");
    // With the additions back at 0 only the fixed 6 % are left.
    Player::updateVireo(128, 0, 0);
    EXPECT_EQ(Player::getAllCount().bonusAttack, 30);

    Player::changeMyPlayerPos(662, 0); // to the bench: now the other combination is whole
    // The benched player still belongs to the sum: 8 % of 500 is 40, whereas the four on court
    // alone would give 32.
    EXPECT_EQ(Player::getAllCount().bonusAttack, 40);
    Player::changeMyPlayerPos(3992, 0);
    EXPECT_EQ(Player::getAllCount().bonusAttack, 0);
    // This asks who is signed, not who is on court, so both are named although neither raises the
    // club now.
    EXPECT_EQ(Player::getVireoTeam(), (std::vector {111, 128}));
}

TEST_F(Ratings, AClubsOwnTeamTakesThePlaceOfTheFixedCombinations)
{
    squad({3213, 3015, 4015, 1, 2});
    // 7 % of 500 is 35 and 3 % of 250 is 7.5, cut to 7.
    const Ref<TeamGroupData> own = group(100, 7, 3, "3213,1,2", 1);
    const Player::TeamRating rating = Player::getAllCount();
    EXPECT_EQ(std::tuple(rating.bonusAttack, rating.bonusDefence), std::tuple(35, 7)); // 7.5
    EXPECT_EQ(Player::vireoPlayer.size(), 18u);
    // The own team stands last, with commas at both ends, unlike the text in playerId.
    EXPECT_EQ(Player::vireoPlayer.back().player, ",3213,1,2,");
    // Player 7 is not signed, so the own team is incomplete. The fixed combination, though
    // complete, does not step in while an own team is chosen.
    own->playerId = "3213,1,7";
    EXPECT_EQ(Player::getAllCount().bonusAttack, 0);
    own->playerId = "";
    EXPECT_EQ(Player::getAllCount().bonusAttack, 10); // nobody is chosen yet: the fixed one
    own->playerId = "3213,1,7";
    own->flag = 0;
    EXPECT_EQ(Player::getAllCount().bonusAttack, 10); // the fixed one: 2 %
    EXPECT_EQ(Player::vireoPlayer.size(), 18u); // others still see the last own team
    // An empty list of groups means a club without any: the fixed combination gives 8 % of 250.
    EXPECT_EQ(Player::getAllCount({}, {}, {}, List<Ref<TeamGroupData>>()).bonusDefence, 20);
}

TEST_F(Ratings, AStarAndHisXPlayerCountOnceForACombination)
{
    // Three ids but two persons, one short of a combination; 272 then completes it.
    squad({215, 9000117, 1015});
    EXPECT_TRUE(Player::getVireoTeam().empty());
    squad({272});
    EXPECT_EQ(Player::getVireoTeam(), std::vector {102});
}

TEST_F(Ratings, FiveTopPlayersRaiseAClubWithTheTalentForIt)
{
    squad({1, 2, 3}, "S");
    squad({4}, "X");
    squad({5}, "A");
    learned(215, 1);
    // Grade A does not count as a top grade, so there are only four.
    EXPECT_EQ(Player::getAllCount().bonusAttack, 0);
    squad({6}, "S-"); // on the bench
    // The fifth may sit on the bench. 60 is a tenth of the 600 of all six players, and the 30 in
    // defence a tenth of their 300.
    EXPECT_EQ(Player::getAllCount().bonusAttack, 60);
    EXPECT_EQ(Player::getTeamAbilitySource().talentDefence, 30);
    // An explicit empty list means no talents, while {} stands for our own.
    EXPECT_EQ(Player::getAllCount({}, List<Ref<TeamTalentData>>()).bonusAttack, 0);
}

TEST_F(Ratings, PositionsFitSlots)
{
    // The index is the slot. Nobody fits slot 0, the bench, and an unknown position fits all five
    // others fully.
    const struct {
        const char* position;
        int fits[8];
    } cases[] {{"PG,SG", {0, 100, 80, 40, 100, 60, 100, 100}}, {"C", {0, 20, 60, 100, 40, 80}}, {"SF", {0, 60, 100, 60, 80, 80}},
        {"PF", {0, 40, 80, 80, 60, 100}}, {"?", {0, 100, 100, 100, 100, 100}}};
    const Ref<PlayerData> row = player(1);
    for (const auto& [position, fits] : cases) {
        row->position = position;
        for (int slot = 0; slot <= 5; ++slot)
            EXPECT_EQ(Player::getPos(slot, 1), fits[slot]) << position << " in " << slot;
    }
}

TEST_F(Ratings, RingsAddUpBeforeTheyAreRounded)
{
    // Grade 1 is worth baseVal, and each further grade adds increVal: grade 3 is 2 + 2 * 0.5 = 3.
    const auto kind = [](int id, int type) {
        const Ref<PlayerRingConfigData> config = make<PlayerRingConfigData>();
        config->ringType = type;
        config->baseVal = 2;
        config->increVal = 0.5;
        Prop::ringConfigListObj.set(id, config);
    };
    for (int type = 0; type <= 10; ++type)
        kind(type, type);
    const auto add = [](int ringId) { return ring(ringId, 3, 7); }; // worth 3
    add(5);
    expect(Player::getRingAttDef(), 21, 21, "turnovers 21.45");
    // The stamina of the wearer scales his rings, 21.45 * 0.8 = 17.16. The fraction of 80.9 is
    // dropped, and the first entry for player 7 counts, not the later 0.
    expect(Player::getRingAttDef({}, {{{8, 10}, {7, 80.9}, {7, 0}}}), 17, 17, "at stamina 80: 17.16");
    expect(Player::getRingAttDef({}, {{{8, 10}}}), 21, 21, "wearer without stamina");
    add(5);
    // Rounded once at the end: 42.9 becomes 43, where two rings rounded singly would give 42.
    expect(Player::getRingAttDef(), 43, 43, "twice 21.45");
    for (const int type : {0, 1, 2, 3, 4, 6, 7, 10})
        add(type);
    ring(5, 3, 0); // nobody wears it
    // attack 42.9 + 7.5 + 15 + 4.5 + 15; defence 42.9 + 10.5 + 37.5 + 37.5 + 15
    expect(Player::getRingAttDef(), 85, 143, "all types");
    // Rings handed in count even with wearer 0. At grade 1 this one is worth 2, which makes 10 in
    // attack.
    expect(Player::getRingAttDef(List<Ref<PlayerRingData>> {ring(1, 1, 0)}), 10, 0, "another club's");

    EXPECT_EQ(Player::getRingPower(9, 50), 50);
    ring(508, 3, 9);
    EXPECT_EQ(Player::getRingPower(9, 50), 55); // 5.6
    ring(508, 1, 9);
    // Unlike above, each ring is cut before the next is added: 50 + 5.6 becomes 55, and 55 + 2.4
    // becomes 57. The plain sum would be 58.
    EXPECT_EQ(Player::getRingPower(9, 50), 57); // 5 + 2.4
}

TEST_F(Ratings, CardsActivitiesAndCoachesAddTheirShare)
{
    player(1, "B", 201, 40);
    player(2, "B", 100, 50);
    signedUp(1)->colPlayCap = 0.25;
    signedUp(2);
    Global::myTeamInfo->colTeamCap = 7;
    // The player's part is cut first, 50.25 to 50, while the team's 7 counts by half and stays a
    // fraction.
    expect(Player::getPlayerCardAbility(), 53.5, 13.5, "3.5 and a quarter of 201 and 40");
    expect(Player::getSingleCard(1), 51.75, 11.75, "50 and 10 and a quarter of 7");
    expect(Player::getSingleCard(3), 1.75, 1.75, "not ours");

    expect(Player::getActAttDef(), 0, 0, "no activity");
    Prop::myService.push(make<ServiceData>());
    Prop::myService.last()->type = 300;
    // Each player's share is rounded up before adding: 6 + 3 and 1 + 2. The plain sum of 7.525
    // would give 8 at most.
    expect(Player::getActAttDef(), 9, 3, "5.025, 2.5 and 1, 1.25");
    expect(Player::getActAttDef({{2}}), 3, 2, "one of them");

    expect(Player::getCoachAttDef("0,0"), 100, 100, "0,0");
    // One number for attack and one for defence. A number left out counts as 1, so "2" equals
    // "2,1" and an empty text gives 105 twice, but no text at all is like "0,0".
    expect(Player::getCoachAttDef("2,1"), 108, 105, "2,1");
    expect(Player::getCoachAttDef("2"), 108, 105, "2");
    expect(Player::getCoachAttDef(), 105, 105, "empty");
    expect(Player::getCoachAttDef(Optional<std::string>()), 100, 100, "none");
}

TEST_F(Ratings, TheSalaryCapTellsWhereItComesFrom)
{
    Global::publicWord = Value {{"salayCapTips", "{1}{2} {3}{4} {5}{6} {7}{8} {9}{10} {11}{12}"}};
    TeamData& club = *Global::myTeamInfo;
    club.grade = 50;
    club.priceGrade = 4600;
    club.priceFk = 1000;
    club.priceLeager = 300;
    club.priceTalent = 150;
    club.priceSNS = 50;
    // The places come in pairs, a colour and then an amount. The 4600 of priceGrade appears as 600
    // here.
    EXPECT_EQ(Player::getTeamCapSource(), "#ff0000600 #ff00001000 #ffffff300 #ff0000150 #ff000050 #ffffff0");
    club.priceSNS = 0;
    // A place may occur more than once and is filled each time; an amount of 0 turns from red to
    // white.
    Global::publicWord = Value {{"salayCapTips", "{9}{10} {9}{10}"}};
    EXPECT_EQ(Player::getTeamCapSource(), "#ffffff0 #ffffff0");
}
