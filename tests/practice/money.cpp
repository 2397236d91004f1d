#include "client.h"

#include "common/stores/FreeBuyConst.h"
#include "modules/auctionPlayer/BidRules.h"
#include "platform/Text.h"
#include "practice/Activities.h"
#include "practice/Market.h"
#include "practice/Matches.h"
#include "practice/World.h"

using namespace practice;

namespace {

// Every road that leads from money to money. Nobody may come back richer than he set out.
struct Money : OnPracticeServer {
    Club club;

    Money()
    {
        club = clubs::ready(server, "wang", "澜星", 30);
        account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
        logInAgain();
        club.team().set(funds, 100'000);
        club.team().set(coupons, 100'000);
        club.team().set("priceFk", 100'000);
    }
    bool does(int service, const std::string& data)
    {
        heard.resize(111); // the greeting
        return ask(service, data)["val"] == "0";
    }
    // A coupon counts as the funds that it buys at best: 90 of them 1,000.
    int wealth() const { return 9 * club.team()[funds].integer() + 100 * club.team()[coupons].integer(); }
    void expectNoGain(const std::string& road, const std::function<void()>& walk)
    {
        const int before = wealth();
        walk();
        EXPECT_LE(wealth(), before) << road;
    }

    bool buy(int item, int moneyType, int count = 1)
    {
        return does(Service::BUY,
            "propsId=" + std::to_string(item) + "ΩmoneyType=" + std::to_string(moneyType) + "Ωnum=" + std::to_string(count));
    }
    void sellAllItems()
    {
        for (const Value& one : club.items().copy())
            does(Service::THROWPROP, "propsId=" + one["id"].text() + "Ωnum=" + one["num"].text());
    }
    std::string newest() const { return club.equipment().last()["id"].text(); }
    void sellNewest() { does(Service::DELEQU, "id=" + newest()); }

    int offered(const char* field)
    {
        server.order("scout seconds 0");
        return text::toInt(ask(Service::FREEMARKET, "flag=0", "MarketData")[field].text());
    }
    bool sign(int player)
    {
        return does(
            Service::SIGNPLAYER, "playerId=" + std::to_string(player) + "ΩtodayPrice=" + league::player(player)["price"].text());
    }
    void fire(int player)
    {
        EXPECT_TRUE(does(
            Service::FIREPLAYER, "playerId=" + std::to_string(player) + "ΩtodayPrice=" + league::player(player)["price"].text()));
    }
    // At the best price that a neighbour pays.
    void putOnMarket(int player)
    {
        for (int price = market::worth(player) + 5; price >= FreeBuyConst::minPrice && !club.player(player).none(); --price) {
            club.give(107, 1, "");
            if (!does(Service::SENDTRADE,
                    "playerId=" + std::to_string(player) + "Ωday=1ΩpayPrice=" + std::to_string(price) + "Ωtp=1"))
                return ADD_FAILURE() << "cannot be listed";
            Loop::pass(4 * 60'000);
            does(Service::CANCELTRADE, "playerId=" + std::to_string(player));
        }
    }
    // As if he knew the rivals' bids: he spoils those that stand alone, up to the first price that nobody has bid.
    void winAuction(const Value& lot)
    {
        std::map<int, int> bids;
        for (const auto& [bidder, prices] : *lot["bids"].table())
            for (const Value& price : prices.list())
                ++bids[price.integer()];
        int last = BidRules::lowest;
        while (bids.contains(last))
            ++last;
        for (int price = BidRules::lowest; price <= last; ++price)
            if (bids[price] < 2) {
                const std::string bid = std::to_string(price);
                EXPECT_TRUE(buy(309, 1)
                    && does(Service::AUCTIONPLAYERBID,
                        "playerId=" + lot["bidPlayerId"].text() + "ΩstartPrice=" + bid + "ΩendPrice=" + bid));
            }
    }
    void playOnTicket(int service, const std::string& opponent)
    {
        server.order("campaign-today 1");
        server.order("stamina 100");
        server.order("next-match winner=me");
        const int articles = club.equipment().count();
        EXPECT_TRUE(buy(116, 1) && does(service, opponent + "speedLev=1"));
        matches::of(server, club.id())->finish();
        for (int won = club.equipment().count() - articles; won > 0; --won)
            if (!does(Service::EQUDIS, "equiId=" + newest()))
                sellNewest();
        sellAllItems();
    }
};

}

TEST_F(Money, NoArticleBringsMoreThanItCosts)
{
    sellAllItems();
    for (const Value& item : league::items())
        for (const int money : {1, 2})
            expectNoGain("buying and selling " + item["name"].text(), [&] {
                if (buy(item["id"].integer(), money))
                    sellAllItems();
            });
    for (const int pack : {117, 118, 164, 165, 233})
        expectNoGain("opening and selling " + league::item(pack)["name"].text(), [&] {
            EXPECT_TRUE(buy(pack, 1) && does(Service::USEPROP, "propsId=" + std::to_string(pack)));
            sellAllItems();
        });
    for (int stone = 301; stone < 303; ++stone)
        expectNoGain("merging stones", [&] {
            const std::string id = std::to_string(stone);
            EXPECT_TRUE(buy(stone, 1, 4) && does(Service::EQUSTONE, "id1=" + id + "Ωid2=" + id + "Ωid3=" + id + "Ωid4=" + id));
            sellAllItems();
        });
    for (const Value& kind : league::articles()) {
        const std::string purchase = "moneyType=1ΩequiId=" + kind["id"].text();
        if (kind[funds].integer() == 0)
            continue;
        club.team().set(funds, 100'000);
        expectNoGain("buying and selling " + kind["name"].text(), [&] {
            does(Service::BUYEQU, purchase);
            sellNewest();
        });
        expectNoGain("dismantling " + kind["name"].text(), [&] {
            does(Service::BUYEQU, purchase);
            if (!does(Service::EQUDIS, "equiId=" + newest()))
                sellNewest();
            sellAllItems();
        });
        expectNoGain("synthesising " + kind["name"].text(), [&] {
            std::string four;
            for (int i = 1; i <= 4; ++i) {
                does(Service::BUYEQU, purchase);
                four += "id" + std::to_string(i) + "=" + newest() + "Ω";
            }
            does(Service::EQUSYN, four);
            sellNewest();
        });
    }
}

TEST_F(Money, AFeeIsSpentWhenTheTournamentBegins)
{
    const auto spent = [this] { return club.today("deeds")["spendCoupons"].integer(); };
    const int before = club.team()[coupons].integer();
    EXPECT_TRUE(does(Service::WPGAMESIGN, "pkId=119"));
    EXPECT_EQ(club.team()[coupons], before - 20);
    EXPECT_TRUE(does(Service::WPGAMEEXITGAME, "pkId=119"));
    EXPECT_EQ(club.team()[coupons], before);
    EXPECT_TRUE(does(Service::WPGAMESIGN, "pkId=119"));
    EXPECT_EQ(spent(), 0);
    server.order("cup-now 119");
    EXPECT_EQ(spent(), 20);
}

TEST_F(Money, AnEventKeepsWhatItsPanelPromisesUntilTheNextLogin)
{
    constexpr int bottle = 131;
    server.order("calendar");
    while (!activities::runs(club, ConstantNames::ACT_DAYCONSUME1))
        server.order("next-day");
    for (const bool promised : {true, false}) {
        ask(Service::LOADERDATA, "", "LoadInfoList");
        server.order("next-day");
        const int before = club.owns(bottle);
        club.pay(coupons, 500, "");
        EXPECT_EQ(club.owns(bottle) > before, promised);
    }
}

TEST_F(Money, HeartsAreSoldOnTheDaysOnWhichALotteryTakesThem)
{
    server.order("calendar");
    for (const int level : {5, 15}) {
        club.team().set("grade", level);
        int feasts = 0;
        for (int day = 0; day < 6; ++day) {
            server.order("next-day");
            const bool sold = buy(ConstantNames::Prop_Heart, 1);
            EXPECT_EQ(sold, does(Service::ACT_AUTUMN_LOTTERY, "tp=1"));
            feasts += sold;
        }
        EXPECT_EQ(feasts, 1) << "at level " << level;
    }
}

TEST_F(Money, NoHeartBringsMoreThanItCosts)
{
    sellAllItems();
    server.order("activities 203");
    expectNoGain("drawing most of the lottery", [&] {
        for (int draws = 0; draws < 100; ++draws) {
            EXPECT_TRUE(buy(ConstantNames::Prop_Heart, 1, 5) && does(Service::ACT_AUTUMN_LOTTERY, "tp=2"));
            while (does(Service::USEPROP, "propsId=118"))
                ;
        }
        for (std::size_t left = club.equipment().size(); left > 0; --left)
            if (!does(Service::EQUDIS, "equiId=" + newest()))
                sellNewest();
        sellAllItems();
    });
}

TEST_F(Money, NoPlayerBringsMoreThanHeCosts)
{
    for (int round = 0; round < 5; ++round) {
        for (const char* const card : {"players", "mystic"})
            expectNoGain("signing and firing", [&] {
                if (const int player = offered(card); sign(player))
                    fire(player);
            });
        expectNoGain("signing and selling", [&] {
            if (const int player = offered("mystic"); sign(player)) {
                putOnMarket(player);
                if (!club.player(player).none())
                    fire(player);
            }
        });
        for (const bool sells : {false, true})
            expectNoGain(sells ? "buying and selling a player" : "buying and firing a player", [&] {
                heard.resize(111);
                const Value listing = ask(Service::TRADELIST, "pageNo=1ΩpageSize=50", "TradeList")["tradeList"][round];
                const int player = listing["playerId"].integer();
                if (!does(Service::BUYPLAYER, "tradeId=" + listing["tradeId"].text()))
                    return;
                if (sells)
                    putOnMarket(player);
                if (!club.player(player).none())
                    fire(player);
            });
    }
}

TEST_F(Money, NoAuctionedPlayerBringsMoreThanHeCosts)
{
    ask(Service::AUCTIONPLAYERENTRY, "", "BidPlayerDataList");
    for (std::size_t place = 0; place < 6; ++place)
        expectNoGain("winning a player and firing him", [&] {
            const Value auction = server.memory["auction"]["current"], lot = auction["lots"][place];
            winAuction(lot);
            server.order("auction-next");
            const std::string player = lot["bidPlayerId"].text();
            EXPECT_TRUE(does(Service::AUCTIONPLAYERSIGNUP, "bidId=" + auction["bidId"].text() + "ΩplayerId=" + player));
            fire(text::toInt(player));
            server.order("auction-next");
        });
}

TEST_F(Money, AMatchOnATicketBringsLessThanTheTicketCosts)
{
    sellAllItems();
    const struct {
        const char* phase;
        int service;
        std::string opponent;
    } modes[] = {{"season 10 5", Service::LEAGUEGAMESTART, ""}, {"series 1 0 0", Service::LEAGUEGAMEPOSTSEASONSTART, ""},
        {"world-tour 0", Service::PKNPC, "npcTeamId=3101Ω"}, {"star-tour 0", Service::PKVIREOTEAM, "npcTeamId=4144Ω"}};
    for (const auto& mode : modes)
        for (int times = 0; times < 5; ++times) {
            server.order(mode.phase);
            expectNoGain(mode.phase, [&] { playOnTicket(mode.service, mode.opponent); });
        }
}
