#include "client.h"

#include "common/stores/FreeBuyConst.h"
#include "practice/Market.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/World.h"

using namespace practice;

namespace {

struct Market : OnPracticeServer {
    Club club = (Loop::takeClockInHand(), clubs::ready(server, "wang", "澜星", 25));

    Market()
    {
        account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
        logInAgain();
        club.give(107, 10, "");
    }
    int bestOnBench() const
    {
        int best = 0;
        for (const Value& one : club.players())
            if (one["position"] == 0 && (!best || market::worth(one["playerId"].integer()) > market::worth(best)))
                best = one["playerId"].integer();
        return best;
    }
    void list(int player, int price)
    {
        EXPECT_EQ(ask(Service::SENDTRADE,
                      "playerId=" + std::to_string(player) + "Ωday=1ΩpayPrice=" + std::to_string(price) + "Ωtp=1")["val"],
            "0");
    }
};

}

TEST_F(Market, ShowsPastDealsOnlyOfPlayersWhoSell)
{
    for (const Value& player : league::players()) {
        const int id = player["playerid"].integer(), worth = market::worth(id);
        const List<Value> deals = market::deals(server, id);
        if (worth < FreeBuyConst::minPrice)
            EXPECT_TRUE(deals.empty()) << id;
        for (const Value& deal : deals)
            EXPECT_LE(deal["payPrice"].integer(), std::max(FreeBuyConst::minPrice, worth * 115 / 100)) << id;
    }
    const int id = bestOnBench();
    const std::string last = market::deals(server, id).first()["tradeTime"].text();
    server.order("next-day");
    EXPECT_FALSE(market::deals(server, id).find([&](const Value& one) { return one["tradeTime"] == last; }).none())
        << "the past is not written anew";
}

TEST_F(Market, HasPlayersOnOfferHoweverManyFoundNoBuyer)
{
    for (const Value& row : clubs::neighbours()) {
        const List<Value> room = squad::room(clubs::of(server, row["teamId"].integer()));
        for (const Value& player : league::players())
            room.push({{"playerId", player["playerid"]}});
    }
    EXPECT_GT(ask(Service::TRADELIST, "pageNo=1ΩpageSize=50", "TradeList")["tradeList"].list().size(), 20u);
}

TEST_F(Market, ABuyerComesAlsoWhenTheGameEndsAfterAMinute)
{
    const int id = bestOnBench();
    list(id, market::worth(id));
    Loop::pass(60'000);
    const int before = club.team()[coupons].integer();

    Value remembered = json::read(json::write(server.memory));
    remembered.set("skipped", 5 * PracticeServer::aDay); // the listing was for one
    PracticeServer later;
    later.goOn(remembered);
    Loop::pass(7 * 60'000);
    const Club kept = clubs::of(later, club.id());
    EXPECT_TRUE(kept.player(id).none());
    EXPECT_GT(kept.team()[coupons].integer(), before);
    EXPECT_TRUE(kept.kept("chat")["notices"].text().find("买走了") != std::string::npos) << "nobody tells him";
}

TEST_F(Market, ABuyerComesAlsoWhenTheDeviceSleepsThroughTheListing)
{
    const int id = bestOnBench();
    list(id, market::worth(id));
    server.skip(2 * PracticeServer::aDay);
    EXPECT_FALSE(market::listingOf(club, id).none());
    Loop::pass(4 * 60'000);
    EXPECT_TRUE(club.player(id).none());
}

TEST_F(Market, NobodyBuysWhomHisManagerHasLocked)
{
    const int id = bestOnBench();
    list(id, market::worth(id));
    ask(Service::SETTINGSECONDLOCK, "pwd=a");
    EXPECT_EQ(ask(Service::UNORLOCKPLAYER, "tp=1ΩlockPlayers=" + std::to_string(id) + ",")["val"], "0");
    EXPECT_TRUE(market::listingOf(club, id).none());
}

TEST_F(Market, ABuyerWaitsUntilTheMatchIsOver)
{
    const int id = bestOnBench();
    list(id, market::worth(id));
    server.order("match 9020 me");
    Loop::pass(4 * 60'000);
    EXPECT_FALSE(club.player(id).none());
    matches::of(server, club.id())->finish();
    Loop::pass(4 * 60'000);
    EXPECT_TRUE(club.player(id).none());
}
