/*
 * Follows a recharge from the pack counter through the call to each channel's store to the coupons
 * on the server. The stores are StandIn objects that note their calls and let a test speak for
 * them through onStatus. A paid receipt is kept on the device until the server has taken it, and
 * most of the tests here turn on that: what stays in the queue, what leaves it, and when a
 * transaction may be finished.
 */
#include "common/base/EngineInter.h"
#include "common/util/Cookie.h"
#include "engine/channels/InAppPurchase.h"
#include "game/modules/road.h"
#include "modules/buyTicket/PackCount.h"
#include "modules/buyTicket/Receipts.h"
#include "platform/Text.h"
#include "standin.h"

#include <regex>

namespace {

using buyTicket::Receipts;
using Lines = std::vector<std::string>;

class Recharge : public OnTheRoad {
protected:
    // The club and the StandIn are members, so they exist before this body runs and the login
    // finds both in place.
    Recharge()
    {
        logIn();
        Loop::pass(3000);
    }
    // The panel is closed first, so that opening it again makes it look anew at the channel, the
    // device and the kept receipts.
    void reopen()
    {
        EngineInter::closeModule("BuyTicket");
        EngineInter::openPanel("BuyTicket");
        Loop::settle();
    }
    // Carries the amount 60 and the id, filled up with zeros to the length. The default of 500 is
    // accepted in these tests, while 499 is not.
    static std::string receipt(const std::string& id, std::size_t length = 500)
    {
        std::string text = "practice:60:" + id + ":";
        text.resize(length, '0');
        return text;
    }
    static Value purchase(const std::string& id) { return {{"state", "purchased"}, {"id", id}, {"receipt", receipt(id)}}; }
    void storeSays(const List<Value>& transactions)
    {
        store->onStatus(InAppPurchase::TRANSACTIONS_UPDATED, json::write(transactions));
        Loop::settle();
    }
    int coupons() const { return club.team()["moneyFK"].integer(); }

    const practice::Club club = practice::clubs::ready(server, "wang", "澜星", 5);
    const Ref<StandIn> store = StandIn::provide("InAppPurchase");
};

}

TEST(RechargePacks, CountInOnesThenInTens)
{
    buyTicket::PackCount count;
    // A hold of n frames is one press and n - 1 calls of frame(), so a hold of 1 is a plain tap.
    // The count carries over from line to line.
    const auto hold = [&](int direction, int frames) {
        count.press(direction);
        for (int held = 1; held < frames; ++held)
            count.frame();
        count.release();
        return count.packs();
    };
    EXPECT_EQ(hold(-1, 1), 1);
    // One more frame of holding changes the pace: 31 frames lead from 1 to 4, 32 from 1 to 10.
    EXPECT_EQ(hold(1, 31), 4);
    EXPECT_EQ(hold(-1, 16), 1);
    EXPECT_EQ(hold(1, 32), 10);
    // Above ten a tap moves by ten, below by one: 10 goes up to 20 but down to 9. The count stops
    // at 1 and at 100.
    EXPECT_EQ(hold(1, 1), 20);
    EXPECT_EQ(hold(-1, 1), 10);
    EXPECT_EQ(hold(-1, 1), 9);
    EXPECT_EQ(hold(1, 1), 10);
    EXPECT_EQ(hold(1, 300), 100);
}

TEST_F(Recharge, EachChannelIsAskedInItsOwnWay)
{
    const struct {
        // The count starts at one pack, so one tap makes two, hence the 12 and 120 below. Nine
        // taps make ten packs, asked for as one of the larger product; eleven make thirty, asked
        // for as three.
        int channel, device, taps;
        const char* sdk;
        std::string call; // a pattern, whose brackets stand for themselves
    } rows[] = {
        {1, 1, 6, "InAppPurchase", R"(startPayment["zov.ezirozazoderod.60aduz",7])"},
        {1, 1, 9, "InAppPurchase", R"(startPayment["vev.ezaroderudurid.600azoz",1])"},
        {1, 2, 11, "InAppPurchase", R"(startPayment["vev.ezaroderudurid.600azoz",3])"},
        {4, 1, 1, "InAppPurchase", R"(getProducts["buy","pp\d+","12","20001",100])"},
        {5, 1, 1, "InAppPurchase", R"(getProducts["buy","no","12","20001",100])"},
        {6, 1, 1, "InAppPurchase", R"(getProducts["buy","no","12","20001",100])"},
        {7, 1, 1, "InAppPurchase", R"(getProducts["buy","no","com.quorbine.vireoteam.120card","20001","100"])"},
        {6, 2, 1, "DownJoyPlatform", R"(pay[12,100,"20001","球券"])"},
        {10, 2, 1, "WandoujiaPlatform", R"(doPay["澜星队","120球券",1200,"100","100,20001","wdj"])"},
        {11, 2, 1, "Commplatform360",
            R"(pay["60","球券","篮球澜星队","澜星","20001","1200",".*/api360/callback","\d{13}20001100","qid","token","100"])"},
        {12, 2, 1, "XiaoMiPlatform", R"(miPay[12,"100","\d{13}","mi"])"},
        {13, 2, 1, "MuMaYiPlatform", R"(pay["12","100","20001","球券"])"},
        {16, 2, 1, "Zen365youPlatform", R"(pay["12","100"])"},
        {18, 2, 1, "BaiDuPlatform", R"(pay["1200","100"])"},
        {18, 1, 1, "BaiDuPlatform", ""},
    };
    Global::_wdjUID = "wdj", Global::_360qihooId = "qid", Global::_360Token = "token", Global::xiaomiUID = "mi";
    std::map<std::string, Ref<StandIn>> sdks = {{"InAppPurchase", store}};
    for (const auto& row : rows) {
        SCOPED_TRACE(row.channel);
        // A StandIn is provided once for each name and then reused by the later rows of the same
        // store.
        if (!sdks[row.sdk])
            sdks[row.sdk] = StandIn::provide(row.sdk);
        Global::flg = row.channel;
        Global::deviceType = row.device;
        reopen();
        // Opening the panel makes this call in each row, so it is checked and then cleared away
        // before the purchase is looked at.
        EXPECT_EQ(store->calls.back(), R"(startPayment["20001,100",1])");
        sdks[row.sdk]->calls.clear();
        for (int i = 0; i < row.taps; ++i)
            act({"tap rightBtn"});
        // The button stays for channel 1 and for the row that asks nothing; elsewhere it goes away
        // once the store is asked.
        act({"tap buyBtn", row.channel == 1 || row.call.empty() ? "wait buyBtn" : "not wait buyBtn"});
        const std::string made = text::join(sdks[row.sdk]->calls, " ");
        // Only square brackets are escaped, so \d+ and .* still work as patterns. An empty pattern
        // demands that no call was made.
        EXPECT_TRUE(std::regex_match(made, std::regex(text::replaced(text::replaced(row.call, "[", "\\["), "]", "\\]")))) << made;
    }

    Global::flg = 5, Global::deviceType = 2;
    const Ref<Hearing> shell = open("Engine", {"buyTicketForUC"});
    reopen();
    act({"tap buyBtn", "not wait buyBtnOther"});
    // The coupons arrive through the server, not through the shell, and that is what the panel
    // reports as a success.
    server.order("earn moneyFK 60");
    act({"see 交易成功", "tap buyBtnOther"});
    EXPECT_EQ(shell->heard, (Lines {"buyTicketForUC 6 6", "buyTicketForUC 0 0"}));

    Global::flg = 4;
    // A bill number that can't be read ends in an error, and the buy button has to come back for
    // another try.
    server.order("web-garbage /pp/getbillno");
    reopen();
    act({"tap buyBtn", "see 订单错误", "wait buyBtn"});
}

TEST_F(Recharge, NoPaidReceiptIsLost)
{
    const int before = coupons();
    reopen();
    server.order("web-error /apple/getMoney always");
    // Two receipts kept in the same millisecond need keys of their own, or the second would
    // overwrite the first.
    storeSays({purchase("a"), purchase("b")}); // in one millisecond
    act({"see 订单错误"});
    // Coupons from elsewhere must not pass for the answer to a purchase: both receipts are still
    // kept six seconds later.
    server.order("earn moneyFK 5"); // a gift
    Loop::pass(6000);
    EXPECT_EQ(Receipts::ofThisLogin().size(), 2u);
    // The one call is that of the opening panel.
    EXPECT_EQ(store->calls.size(), 1u) << "no transaction is finished";

    server.behave();
    reopen();
    act({"see 交易成功"});
    // Two receipts of 60 and the gift of 5.
    EXPECT_EQ(coupons(), before + 125);
    EXPECT_EQ(make<Cookie>(4)->getCookies("oldReceipt"), "");

    storeSays({purchase("c")});
    EXPECT_EQ(store->calls.back(), R"(finishTransaction["c"])");
    EXPECT_TRUE(Receipts::ofThisLogin().empty());
    act({"see 交易成功", "wait buyBtn"});
}

TEST_F(Recharge, NothingBlocksTheQueue)
{
    const int before = coupons();
    // A receipt kept by another user of the same device. It is neither sent nor counted for this
    // login, and its cookie stays.
    Value foreign = Receipts::formOf(receipt("x"));
    foreign.set("userId", "7");
    const std::string foreignKey = Receipts::keep(foreign);
    Receipts::keep(Receipts::formOf(receipt("short", 499)));
    Receipts::keep(Receipts::formOf(std::string(600, '?'))); // which the server will never take
    Receipts::keep(Receipts::formOf(receipt("good")));
    reopen();
    act({"see 订单错误", "see 交易成功"});
    EXPECT_EQ(coupons(), before + 60);
    // The short receipt and the one of question marks are still kept; the good one behind them
    // went through.
    EXPECT_EQ(Receipts::ofThisLogin().size(), 2u);
    EXPECT_TRUE(make<Cookie>(4)->isCookieExist(foreignKey));

    store->onStatus(InAppPurchase::RESTORE_COMPLETE, json::write(List<Value> {purchase("secret")}));
    act({"see 订单已经找回", "not see secret"});
    // The store reports the transaction and its receipt in two messages. Both are held until the
    // button is tapped, and then t9 is finished.
    store->onStatus(InAppPurchase::ANSWER, "TID:t9;");
    store->onStatus(InAppPurchase::ANSWER, "REP:" + receipt("old") + ";");
    act({"see 未验证的收据", "tap restoreBtn", "see 交易成功", "not wait restoreBtn"});
    EXPECT_EQ(store->calls.back(), R"(finishTransaction["t9"])");
}

TEST_F(Recharge, AReportedReceiptIsNotFinishedForAnother)
{
    const int before = coupons();
    Receipts::keep(Receipts::formOf(receipt("queued")));
    // Opened without settling, unlike in reopen(), so the store's report comes in while the queued
    // receipt is still on its way.
    EngineInter::openPanel("BuyTicket");
    store->onStatus(InAppPurchase::ANSWER, "TID:t9;");
    store->onStatus(InAppPurchase::ANSWER, "REP:" + receipt("reported") + ";");
    act({"see 交易成功"});
    // The success belongs to the queued receipt, so t9 has to stay open until its own receipt is
    // accepted.
    EXPECT_EQ(store->calls.size(), 1u) << "no transaction is finished";
    act({"tap restoreBtn", "gone restoreBtn"});
    EXPECT_EQ(store->calls.back(), R"(finishTransaction["t9"])");
    EXPECT_EQ(coupons(), before + 120);
}
