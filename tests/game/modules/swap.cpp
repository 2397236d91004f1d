/*
 * Lays a swap between two clubs on the table and puts it through Deal. A room supplies both clubs
 * and their first offers, and Deal sorts them into own and other by Global::myTeamId, which must
 * therefore be set before the deal is made. The tests then change offers, clubs or prices and ask
 * for the first broken rule, feed in moves as the server would push them, or look at the squad and
 * its sums. Prices and funds live partly in the global stores, so they carry over from one deal to
 * the next until room() sets them again.
 */
#include "game/common/Stores.h"
#include "modules/swap/Deal.h"

using namespace swapping;

namespace {

// Two clubs of seven, with the players 1 to 7 and 11 to 17, each worth 500. They offer 1 for 11.
class SwapDeal : public Stores {
protected:
    SwapDeal()
    {
        Global::myTeamId = 1;
        Global::myTeamInfo = make<TeamData>();
        // Players 18 to 20 belong to neither club; they are there to crowd a squad.
        for (int id = 1; id <= 20; ++id)
            player(id);
    }
    static Ref<SwapTeamList> room()
    {
        // Earlier cases change prices in the shared store and the funds below, so a new room puts
        // them back.
        for (const Ref<PlayerData>& one : Player::players->list)
            one->price = 500;
        Global::myTeamInfo->moneyFP = 500;
        // Seven players at 500.
        Global::totalMarketPrice = 3500;
        const Ref<SwapTeamList> room = make<SwapTeamList>();
        room->home = club(1, 1);
        room->away = club(2, 11);
        room->homePlayer = "1";
        room->awayPlayer = "11";
        return room;
    }
    static Ref<SwapTeamData> club(unsigned id, int first)
    {
        const Ref<SwapTeamData> side = make<SwapTeamData>();
        side->teamId = {id};
        side->moneyFP = 500;
        for (int i = 0; i < 7; ++i)
            join(*side, first + i);
        return side;
    }
    static void join(SwapTeamData& side, int id)
    {
        side.player.push(make<SwapPlayerData>());
        side.player.last()->playerId = id;
        // A price of ten times the id lets a sum of salaries show who is in the squad.
        side.player.last()->buyPrice = 10 * id;
    }
    static Ref<SwapMoveData> move(const char* home, const char* away, int homeOk, int awayOk)
    {
        const Ref<SwapMoveData> push = make<SwapMoveData>();
        push->home = {1};
        push->away = {2};
        push->homePlayer = home;
        push->awayPlayer = away;
        push->homeOk = homeOk;
        push->awayOk = awayOk;
        return push;
    }
};

TEST_F(SwapDeal, TheFirstBrokenRuleIsNamedWithItsSide)
{
    using Change = std::function<void(Side & own, Side & other)>;
    const auto price = [](int id, int price) { Player::getSingleKXLPlayer(id)->price = price; };
    const auto limit = [](Side& side, int players) {
        // Starts at index 1, because index 0 is the player on offer and must stay an ordinary one.
        for (int i = 1; i <= players; ++i)
            side.club->player[i]->fromType = Player::timeLimited;
    };
    const auto crowd = [](Side& side, int players) {
        for (int i = 0; i < players; ++i)
            join(*side.club, 18 + i);
    };
    // If both sides break a rule, own is named. Worth is players and funds together, 3500 + 500,
    // so funds of 499 fall short of 4000. The dearer side has to be paid for out of funds: 11 at
    // 1000 for 1 at 500 takes just the 500 there are, 1001 takes one too many. Having a player who
    // is coming in is no fault if he goes out in the same swap.
    const std::pair<const char*, Change> cases[] {
        {"", [](Side&, Side&) {}}, // each is worth just 4000
        {"NoSwapPlayer own", [](Side& own, Side& other) { own.offer = other.offer = {}; }},
        {"NoSwapPlayer other", [](Side&, Side& other) { other.offer = {}; }},
        {"SwapHasSamePlayer own", [](Side& own, Side& other) { join(*own.club, 11), join(*other.club, 1); }},
        {"SwapHasSamePlayer other", [](Side&, Side& other) { join(*other.club, 1); }},
        {"", [](Side& own, Side&) { join(*own.club, 11), own.offer = {11}; }},
        {"SwapPlayerMoney own", [](Side&, Side&) { Global::myTeamInfo->moneyFP = 499; }},
        {"SwapPlayerMoney other", [](Side&, Side& other) { other.club->moneyFP = 499; }},
        {"", [&](Side&, Side&) { price(11, 1000); }},
        {"SwapNoMoneyPay own", [&](Side&, Side&) { price(11, 1001); }},
        {"SwapNoMoneyPay other", [&](Side&, Side&) { price(1, 1001); }},
        {"", [&](Side& own, Side&) { limit(own, 2); }},
        {"SwapPlayerLess own",
            [&](Side& own, Side&) {
                // Two of seven are time-limited and do not count, which leaves five, still enough
                // in the case before. Giving two for one makes it four.
                limit(own, 2), own.offer = {1, 7};
            }},
        {"SwapPlayerLess other", [&](Side&, Side& other) { limit(other, 3); }},
        {"SwapPlayerMore own",
            [&](Side& own, Side& other) {
                // Nine players give one and get two, which makes ten. The cases below show that
                // ten are too many unless benchCount adds a place.
                crowd(own, 2), other.offer = {11, 12};
            }},
        {"SwapPlayerMore other", [&](Side&, Side& other) { crowd(other, 3); }},
        {"", [&](Side&, Side& other) { crowd(other, 3), other.club->benchCount = 1; }},
        {"SwapOverfull other",
            [](Side&, Side& other) {
                // An offer of six is refused as such, before money and squad sizes are looked at:
                // own would grow to 12 and other shrink to 2.
                other.offer = {11, 12, 13, 14, 15, 16};
            }},
    };
    for (const auto& one : cases) {
        Deal deal(*room());
        one.second(deal.own, deal.other);
        const auto fault = deal.check();
        EXPECT_EQ(fault ? std::string(fault->word) + (fault->own ? " own" : " other") : "", one.first) << "case " << &one - cases;
    }
}

TEST_F(SwapDeal, AnotherPlayerInTheSamePlaceEndsBothAgreements)
{
    // The manager is now the away club, so own is the side that gives 11.
    Global::myTeamId = 2;
    Deal deal(*room());
    // Empty parts of the list are dropped, so the offers are the same as before and take() says
    // false. Only an ok of 1 is an agreement; the 2 is none.
    EXPECT_FALSE(deal.take(*move("1", ",11,,", 2, 1)));
    EXPECT_TRUE(deal.own.agreed);
    EXPECT_FALSE(deal.other.agreed);
    // The move says 1 for both, yet a changed offer counts for more: nobody has agreed to player
    // 2.
    EXPECT_TRUE(deal.take(*move("2", "11", 1, 1)));
    EXPECT_EQ(deal.other.offer, Offer {2});
    EXPECT_FALSE(deal.own.agreed || deal.other.agreed);

    const Ref<SwapMoveData> ofAnotherTable = move("3", "12", 0, 0);
    // A move whose clubs are not the two at this table is left out, offers and all.
    ofAnotherTable->home = {7};
    EXPECT_FALSE(deal.take(*ofAnotherTable));
    EXPECT_EQ(deal.own.offer, Offer {11});
}

TEST_F(SwapDeal, ASquadIsSortedAndItsSalariesChangeSides)
{
    Deal deal(*room());
    for (const int id : {2, 3})
        Player::getSingleKXLPlayer(id)->grade = "X";
    std::vector<int> order;
    for (const Ref<SwapPlayerData>& one : deal.own.squad())
        order.push_back(one->playerId);
    EXPECT_EQ(order, (std::vector {3, 7, 6, 5, 4, 2, 1}));
    deal.other.offer = {11, 12};
    // Ids 1 to 7 cost 10 to 70, together 280; player 1 leaves with 10, and 11 and 12 bring 110 and
    // 120.
    EXPECT_EQ(deal.after(deal.own).salary, 280 - 10 + 110 + 120);
    // Seven less two plus one are six players, at 100 each.
    EXPECT_EQ(deal.after(deal.other).attack, 600);
}

}
