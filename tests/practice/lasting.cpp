#include "client.h"

#include "common/ConstantNames.h"
#include "folder.h"
#include "platform/Files.h"
#include "practice/Leagues.h"
#include "practice/Matches.h"
#include "practice/Saving.h"
#include "practice/World.h"

#include <sys/resource.h>

#include <csignal>

using namespace practice;

namespace {

// What a manager has done on one server, and finds on the next.
struct Lasting : OnPracticeServer {
    Club club = (Loop::takeClockInHand(), clubs::ready(server, "wang", "澜星", 30));
    std::unique_ptr<PracticeServer> next;

    Lasting()
    {
        account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
        logInAgain();
        ask(Service::LOADERDATA, "", "LoadInfoList");
    }
    void does(int service, const std::string& data) { EXPECT_EQ(ask(service, data)["val"], "0") << service << " " << data; }
    // As after a shutdown: the next server has the file, and nobody is there yet.
    Club closeAndStart(double hoursLater = 0)
    {
        Value remembered = json::read(json::write((next ? *next : server).memory));
        remembered.set("skipped", remembered["skipped"].number() + hoursLater * 3600'000);
        next = std::make_unique<PracticeServer>();
        next->goOn(remembered);
        Loop::pass(100);
        return clubs::of(*next, club.id());
    }
};

int leagueOf(const Club& club)
{
    return leagues::of(club).id();
}

int spent(const Club& club, const char* money, const char* why)
{
    int sum = 0;
    for (const Value& line : club.ledger(money))
        if (line["why"] == why)
            sum += line["change"].integer();
    return sum;
}

}

TEST_F(Lasting, WhatIsOwedComesOnceWhateverEndsMeanwhile)
{
    const std::string star = league::players().first()["playerid"].text(), drilled = club.players().last()["playerId"].text();
    const struct {
        const char* what;
        std::function<void()> earn;
        std::function<int(const Club&)> has;
        int least; // more than when the game was closed
        double hoursLater = 0;
    } cases[] = {
        {"a duel's experience",
            [&] {
                server.order("camp-lead 3");
                ask(Service::STARTSPECIALTRAIN, "playerId=" + drilled, "TeamSpetrainPKBossData");
            },
            [](const Club& c) { return spent(c, experience, "特训营"); }, 10},
        {"the answer to an application", [&] { does(Service::APPLYLEAGUE, "leagerId=4"); }, leagueOf, 4},
        {"the answer to an invitation",
            [&] {
                server.order("league 5 3");
                does(Service::INVITETOLEAGUE, "joinTeamId=9020");
            },
            [](const Club& c) { return leagues::of(c).seats().count(); }, 1},
        {"the title of a tournament whose final is over",
            [&] {
                does(Service::WPGAMESIGN, "pkId=115");
                server.order("next-match winner=me");
                Loop::pass(8000);
                server.order("finish");
                server.order("next-match winner=me");
                Loop::pass(2100);
                server.order("cup-now 115");
                server.order("finish");
            },
            [](const Club& c) { return spent(c, funds, "四强自由赛"); }, 30},
        {"the place in one of which five rounds are left",
            [&] {
                does(Service::WPGAMESIGN, "pkId=125");
                server.order("cup-now 125");
            },
            [](const Club& c) { return c.kept("tournaments")["125"].integer(); }, 1},
        {"the half of what a fan gave, or his thanks",
            [&] {
                server.order("fans-stage stars");
                does(Service::PKStarFansService_supportPlayer, "playerId=" + star);
                server.order("fans-stage groups");
                does(Service::PKStarFansService_donateMoney, "moneyFK=400");
            },
            [](const Club& c) { return spent(c, coupons, "粉丝团荣誉战"); }, 5},
        {"a lot of the carnival",
            [&] {
                server.order("activities 204");
                ask(Service::Auction_Info, "", "BidPropsMain");
                does(Service::Auction_Prop, "pid=1");
            },
            [](const Club& c) { return c.equipment().count(); }, 1},
        {"the hearts of midnight",
            [&] {
                server.order("activities 203");
                for (int sent = 0; sent < 10; ++sent)
                    does(Service::SINGLE_BLESS, "friendTeamName=" + clubs::of(server, 9001).name() + "Ωmsg=好");
            },
            [](const Club& c) { return c.owns(ConstantNames::Prop_Heart); }, 5, 24},
    };
    for (const auto& one : cases) {
        one.earn();
        const int before = one.has(club);
        next = nullptr;
        const Club kept = closeAndStart(one.hoursLater);
        const int after = one.has(kept);
        EXPECT_GE(after, before + one.least) << one.what;
        OnLogin::run(kept);
        EXPECT_EQ(one.has(closeAndStart()), after) << one.what << ", twice";
        EXPECT_TRUE(next->memory["debts"].list().empty()) << one.what;
        if (const Ref<Match> match = matches::of(server, club.id()))
            match->finish();
    }
}

TEST_F(Lasting, AVisitorComesForTheNoticeWhenSomebodyIsThere)
{
    club.give(107, 1, "");
    does(Service::NEWSWAPSELL, "type=1Ωcontent=换一名中锋ΩtradeDay=1");
    closeAndStart();
    Loop::pass(5 * 60'000);
    closeAndStart();
    const auto visits = [this] { return std::ranges::count(frames(), int(Service::AcceptSwapApply), &Frame::service); };
    heard.clear();
    link->open("127.0.0.1", next->port());
    Loop::settle();
    ask(Service::LOGIN, "accountId=" + account["userId"].text() + "Ωkey=" + account["key"].text() + "ΩshardId=100");
    EXPECT_EQ(visits(), 0);
    Loop::pass(10 * 60'000);
    EXPECT_EQ(visits(), 1);
}

TEST_F(Lasting, AClockThatWasAheadHoldsNothingUp)
{
    constexpr double aMinute = 60'000, ahead = 40 * PracticeServer::aDay;
    const std::string drilled = club.players().last()["playerId"].text();
    const auto lockOf = [&] {
        return ask(Service::SPECIALTRAINMAIN, "", "TeamSpetrainData")["playerList"].list().last()["lockSurplusTime"].number();
    };
    const struct {
        const char* what;
        std::function<double()> left;
        double whole;
    } waits[] = {
        {"the player auction", [&] { return ask(Service::AUCTIONPLAYERENTRY, "", "BidPlayerDataList")["surplusTime"].number(); },
            10 * aMinute},
        {"a drilled player's rest", lockOf, 31 * aMinute},
        {"the scouts' offer", [&] { return ask(Service::FREEMARKET, "flag=0", "MarketData")["time"].number(); }, 30 * aMinute},
        {"the market", [&] { return ask(Service::TRADELIST, "", "TradeList")["tradeList"][0]["stopTime"].number(); },
            3 * PracticeServer::aDay},
        {"the notices",
            [&] {
                return ask(Service::NEWSWAPLIST, "keyword=", "FreeTradeDataList")["freeTradeDataList"][0]["surplusTime"].number();
            },
            3 * PracticeServer::aDay},
    };
    ask(Service::DAYSIGN_SIGN, "");
    const std::string signedIn = ask(Service::DAYSIGN_ENTRY, "")["val"].text();
    server.skip(ahead);
    EXPECT_NE(ask(Service::DAYSIGN_ENTRY, "")["val"], signedIn);
    ask(Service::STARTSPECIALTRAIN, "playerId=" + drilled, "TeamSpetrainPKBossData");
    for (const auto& wait : waits)
        EXPECT_GT(wait.left(), 0) << wait.what;
    OnLogin::run(club);
    server.order("stamina 40");
    Loop::pass(aMinute);

    server.skip(-ahead);
    for (const auto& wait : waits)
        EXPECT_LE(wait.left(), wait.whole) << wait.what;
    EXPECT_EQ(lockOf(), 0);
    EXPECT_EQ(ask(Service::DAYSIGN_ENTRY, "")["val"], signedIn);
    Loop::pass(11 * aMinute);
    EXPECT_GT(club.players().first()["power"].integer(), 40);
}

TEST_F(Lasting, AManagerIsToldOnceThatTheDiskIsFull)
{
    const Folder folder;
    const std::string file = folder.path + "/memory.json";
    const auto messages = [this] { return std::ranges::count(frames(), int(Service::SYSTEMMSG), &Frame::service); };
    const auto saveAgain = [&] {
        club.earn(funds, 1, "");
        save(server, file);
        Loop::settle();
    };
    Loop::pass(100); // his client is there now
    saveAgain();
    const std::string before = files::read(file).value();
    EXPECT_EQ(messages(), 0);

    std::signal(SIGXFSZ, SIG_IGN);
    rlimit whole {};
    ::getrlimit(RLIMIT_FSIZE, &whole);
    const rlimit full {before.size() / 2, whole.rlim_max};
    std::vector<std::string> reports;
    reportTo([&](const std::string& line) { reports.push_back(line); });
    ::setrlimit(RLIMIT_FSIZE, &full);
    saveAgain();
    saveAgain();
    ::setrlimit(RLIMIT_FSIZE, &whole);
    reportTo({});
    EXPECT_EQ(reports.size(), 2u);
    EXPECT_EQ(messages(), 1);
    EXPECT_EQ(files::list(folder.path), std::vector<std::string> {"memory.json"});
    EXPECT_EQ(files::read(file), before);

    saveAgain();
    saveAgain();
    EXPECT_EQ(messages(), 2);
    EXPECT_EQ(files::read(file), json::write(server.memory));
}
