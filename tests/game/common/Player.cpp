/*
 * Checks the static store of players: the catalogue with its ranks and look-ups, the paged ranking
 * list, and the club's own players with their totals, health, positions and locks. Tests fill the
 * stores by hand or through the calls under test, then read the answers back from Player and the
 * totals from Global. Catalogue rows and signed players are separate records joined by the
 * player's id, so a signed player may have no row. State is shared by all these calls, and later
 * checks in a test build on earlier steps.
 */
#include "Stores.h"

namespace {

using Ids = std::vector<int>;

class Players : public Stores { };

// Makes a loose row; the caller puts it into a list. Equal price and beforePrice mean that the
// price has not moved, and shortName takes the first three bytes of the name.
Ref<PlayerData> row(
    int id, const char* name, const char* grade, int price, double fouls, int team = 101, const char* position = "PG")
{
    const Ref<PlayerData> row = make<PlayerData>();
    row->playerid = id;
    row->name = name;
    row->shortName = std::string(name).substr(0, 3);
    row->grade = grade;
    row->price = row->beforePrice = price;
    row->pf = fouls;
    row->teamid = team;
    row->position = position;
    return row;
}

}

TEST_F(Players, ACatalogueIsSplitRankedAndLeftWithTheMostFoulsFirst)
{
    const Ref<PlayerList> catalogue = make<PlayerList>();
    catalogue->list
        = {row(1, "Ana", "B", 300, 1.5), row(2, "Bea", "x", 900, 9), row(3, "Cai", "S", 500, 0.5), row(4, "Dan", "N", 100, 3)};
    catalogue->list[0]->to = 2.5;
    catalogue->list[2]->pts = 30;
    // Player 2 goes to xplayers although his grade is a small "x". The others are ordered by
    // fouls, 3, 1.5 and 0.5, but ranked by price: 500 is first, 300 second and 100 third.
    Player::initKXLPlayers(catalogue);
    EXPECT_EQ(idsOf(Player::players->list, &PlayerData::playerid), (Ids {4, 1, 3}));
    EXPECT_EQ(idsOf(Player::xplayers, &PlayerData::playerid), Ids {2});
    EXPECT_EQ(Player::getSingleKXLPlayer(3)->rank, 1);
    EXPECT_EQ(Player::getSingleKXLPlayer(4)->rank, 3);
    EXPECT_FALSE(Player::getSingleKXLPlayer(2)->hasRank());
    // The maxima come from the points, turnovers and fouls of the ranked players; the 9 fouls of
    // player 2 do not count.
    EXPECT_EQ(std::vector({Player::maxDf, Player::maxSw, Player::maxFg}), (std::vector {30.0, 2.5, 3.0}));

    // An empty piece and the unknown id 77 are skipped. An empty string afterwards heals nobody.
    Player::initHurtPlayers("2,,4,77");
    Player::initHurtPlayers("");
    EXPECT_TRUE(Player::getSingleKXLPlayer(2)->isHurt);
    EXPECT_TRUE(Player::getSingleKXLPlayer(4)->isHurt);
    EXPECT_FALSE(Player::getSingleKXLPlayer(1)->isHurt);
    // Three, not four, as the X player is left out; with true the hurt player 4 drops out too.
    EXPECT_EQ(Player::getKXLTeamPlayersNum(101), 3);
    EXPECT_EQ(Player::getKXLTeamPlayersNum(101, true), 2);
}

TEST_F(Players, AreFoundInTheListAsItStandsNow)
{
    player(1);
    player(9, "X");
    // Two rows with one id: the one that stands first in the list is found.
    const Ref<PlayerData> first = player(5), twin = player(5);
    EXPECT_EQ(Player::getSingleKXLPlayer(5), first);
    std::swap(Player::players->list[1], Player::players->list[2]); // another screen sorts
    EXPECT_EQ(Player::getSingleKXLPlayer(5), twin);
    EXPECT_TRUE(Player::getSingleKXLPlayer(9));
    EXPECT_FALSE(Player::getSingleKXLPlayer(7));
    // The failed search for 7 just before must not be remembered.
    player(7);
    EXPECT_TRUE(Player::getSingleKXLPlayer(7));
    // The right side runs first, so player(8) is pushed to index 4 and then also replaces 7 at
    // index 3. With the spare removed the list is as long as at the last look-up, so its length
    // alone does not tell that it has changed.
    Player::players->list[3] = player(8);
    Player::players->list.removeAt(4);
    EXPECT_TRUE(Player::getSingleKXLPlayer(8));
    EXPECT_FALSE(Player::getSingleKXLPlayer(7));

    first->name = "Émile Dupont";
    twin->shortName = "5";
    EXPECT_EQ(Player::getSingleKXLPlayer("émile dupont"), first);
    // A text is compared with names, never with ids: "5" is the twin's short name, while "1" finds
    // nobody although there is a player 1.
    EXPECT_EQ(Player::getSingleKXLPlayer("5"), twin);
    EXPECT_FALSE(Player::getSingleKXLPlayer("1"));
    // The filter takes any part of a name, whatever its case; a blank text matches nobody rather
    // than everybody.
    EXPECT_EQ(Player::playerFilterByName("ILE D").count(), 1);
    EXPECT_EQ(Player::playerFilterByName(" \t").count(), 0);
}

TEST_F(Players, GradesHaveNumbersAndColours)
{
    // Number and colour are independent: X and XS share 6 but not a colour, and so do A and N with
    // 4. Case matters here, as "x" gives -1 and an empty grade 0.
    const struct {
        const char* grade;
        int number;
        const char* colour;
    } cases[] {{"X", 6, "#ff8000"}, {"XS", 6, "#a335ee"}, {"S-", 5, "#a335ee"}, {"A", 4, "#0070dd"}, {"N", 4, "#00fff0"},
        {"B+", 3, "#1eff00"}, {"C", 2, "#ffffff"}, {"D", 1, "#9d9d9d"}, {"", 0, "#ffffff"}, {"x", -1, "#ffffff"}};
    for (const auto& [grade, number, colour] : cases) {
        EXPECT_EQ(Player::getPlayerGradeNum(grade), number) << grade;
        EXPECT_EQ(Player::getColorByGrade(grade), colour) << grade;
    }
}

TEST_F(Players, TheRankingListIsSortedFilteredAndPaged)
{
    readWords();
    for (int id = 1; id <= 25; ++id) {
        Player::players->list.push(row(id, id % 2 ? "Odd" : "Even", "B", 100 * id, id, 100 + id % 5, id <= 3 ? "C,PF" : "SG"));
        // Only 7 has risen (650 to 700) and only 8 has fallen (850 to 800).
        Player::players->list.last()->beforePrice = 100 * id + (id == 7 ? -50 : id == 8 ? 50 : 0);
    }
    Player::getMaxKXLData();
    const auto ids = [](const Player::RankPage& page) { return idsOf(page.list, &PlayerData::playerid); };
    // Price and fouls rise with the id, so the best come first and page 3 of ten holds the last
    // five.
    EXPECT_EQ(ids(Player::playerRankTop(3, 10)), (Ids {5, 4, 3, 2, 1}));
    EXPECT_EQ(Player::playerRankTop(4, 10).list.count(), 0);
    // The total counts pages, not players: 25 in tens make 3. A page past the end is empty but
    // keeps the total.
    EXPECT_EQ(Player::playerRankTop(4, 10).total, 3);
    // 1 puts risen prices first and 2 fallen ones; players whose price stands still follow in the
    // usual order.
    EXPECT_EQ(ids(Player::playerRankTop(1, 3, "", 1)), (Ids {7, 25, 24}));
    EXPECT_EQ(ids(Player::playerRankTop(1, 3, "", 2)), (Ids {8, 25, 24}));
    // Name and position ignore case, and a position may be one of several: 1 and 3 are "Odd" and
    // play "C,PF".
    EXPECT_EQ(ids(Player::playerRankTop(1, 2, "ODD", 0, "c")), (Ids {3, 1}));
    EXPECT_EQ(Player::playerRankTop(1, 10, "", 0, "G").total, 3);
    EXPECT_EQ(ids(Player::playerRankTop(1, 10, "", 0, "0", "雪豹队")), (Ids {22, 17, 12, 7, 2})); // team 102
    // An unknown team does not filter, so all 25 players remain, on 3 pages; an unknown name
    // leaves none.
    EXPECT_EQ(Player::playerRankTop(1, 10, "", 0, "0", "没有这个队").total, 3);
    EXPECT_EQ(Player::playerRankTop(1, 10, "nobody").total, 0);
    EXPECT_EQ(Player::getKXLTeamByName(Player::getKXLTeamName(117)), 117);
    EXPECT_EQ(Player::getKXLTeamName(99), "");
}

TEST_F(Players, AStarAndHisXPlayerAreOnePerson)
{
    EXPECT_TRUE(Player::isSamePlayer(215, 9000117));
    EXPECT_TRUE(Player::isSamePlayer(9000117, 215));
    // The question is whether two different ids mean one person, so an id paired with itself gives
    // false.
    EXPECT_FALSE(Player::isSamePlayer(215, 215));
    EXPECT_EQ(Player::getXOrStarPlayerId(215), 9000117);
    EXPECT_EQ(Player::getXOrStarPlayerId(9000117), 215);
    EXPECT_EQ(Player::getXOrStarPlayerId(9000274), 0);
}

TEST_F(Players, TheClubCountsWhatItHas)
{
    player(1, "B", 100, 50)->price = 700;
    player(2, "X", 300, 200)->price = 999;
    Player::addMyPlayer(nullptr, 1);
    Player::addMyPlayer(nullptr, 2);
    Player::addMyPlayer(nullptr, 3); // the catalogue does not know him
    EXPECT_EQ(std::vector({Global::totalAttack, Global::totalDefend, Global::totalSalary}), (Ids {400, 250, 1699}));
    EXPECT_EQ(Global::totalMarketPrice, 1699);
    EXPECT_EQ(Player::getMyPlayerById(1)->power, 100);

    ring(509, 4, 2);
    ring(508, 9, 2);
    // From now on his salary starts from what was paid, 1000, and no longer from the price 999;
    // his rings take 6 off.
    Player::getMyPlayerById(2)->buyPrice = 1000;
    EXPECT_EQ(Player::getRingSale(2, 1000), 994);
    EXPECT_EQ(Player::getRingSale(1, 1000), 1000);
    // Removing a player works out the totals anew, which brings in the rings and buyPrice set by
    // hand above.
    Player::removeMyPlayer(3);
    EXPECT_EQ(Global::totalSalary, 700 + 994);
    // Player 1 is named with 700, although player 2 costs 994.
    EXPECT_EQ(Player::getMaxSarary()->playerid, 1);
    EXPECT_EQ(Player::getMyXPlayer(), "2,");
    Player::removeMyPlayer(1);
    Player::removeMyPlayer(2);
    EXPECT_EQ(Global::totalSalary, 994); // the last totals stay when nobody is left
}

TEST_F(Players, TheClubKnowsWhoCanPlay)
{
    for (int id = 1; id <= 9; ++id) {
        player(id)->isHurt = id <= 4;
        signedUp(id)->toolTime = id == 4 ? "2026-05-01" : "";
    }
    // Five players are not hurt, and 4 counts through his toolTime: 6, one short of the 7 needed.
    Player::Health health = Player::getMyHealthPlayerNum();
    EXPECT_EQ(std::tuple(health.res, health.num, health.count), std::tuple(false, 7, 6));
    // Despite its name the call makes the hurt player 3 count as able to play, which completes the
    // seven.
    Player::getMyPlayerById(3)->removeToolTime();
    EXPECT_TRUE(Player::getMyHealthPlayerNum().res);
    EXPECT_TRUE(Player::hasIllPlayer());

    Player::updateMySinglePlayerPower(1, 60);
    Player::updateMySinglePlayerPower(2, 80);
    // Adds 30 to each, up to 100: 60 becomes 90, and 80 stops at 100.
    Player::updateMyAllPlayerPower(30);
    EXPECT_EQ(Player::getMyPlayerById(1)->power, 90);
    EXPECT_EQ(Player::getMyPlayerById(2)->power, 100);
    // A player with exactly the power asked for has enough.
    EXPECT_FALSE(Player::playerPowerNotEnough(90));
    EXPECT_TRUE(Player::playerPowerNotEnough(91));
    Player::changeMyPlayerPos(1, 5);
    Player::swapMyPlayerPos(1, 2);
    // Nobody has the id 77, so player 2 keeps the slot 5 he has just got from player 1.
    Player::swapMyPlayerPos(2, 77);
    EXPECT_EQ(Player::getMyPlayerById(2)->position, 5);
    // A player with this fromType is not counted among the nine.
    Player::getMyPlayerById(5)->fromType = 6;
    EXPECT_EQ(Player::getMyPlayerCount(), 8);
}

TEST_F(Players, CanBeLocked)
{
    // Without a teamPwd record nobody is locked.
    EXPECT_FALSE(Player::getPlayerIsLock(5));
    Player::teamInfo->teamPwd = make<TeamPwdData>();
    Player::teamInfo->teamPwd->lockPlayers = "5,12,";
    EXPECT_TRUE(Player::getPlayerIsLock(12));
    // Ids are compared whole: the 1 in "12" does not lock player 1.
    EXPECT_FALSE(Player::getPlayerIsLock(1));
    EXPECT_EQ(Player::getLockPlayers(5, 1, ""), "5,");
    // With 1 the id is appended even if it is there already; with 0 all its entries go.
    EXPECT_EQ(Player::getLockPlayers(5, 1, "5,12,"), "5,12,5,");
    EXPECT_EQ(Player::getLockPlayers(5, 0, "5,12,5,"), "12,");
}
