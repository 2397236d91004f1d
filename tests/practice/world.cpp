#include "client.h"

#include "common/stores/npcArticles.h"
#include "platform/Text.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/Talents.h"
#include "practice/World.h"

#include <set>

using namespace practice;
using World = OnPracticeServer;

TEST_F(World, HasReadyClubsOfEveryLevel)
{
    int salariesBefore = 0;
    for (const int level : {1, 9, 25, 50}) {
        const std::string name = "club" + std::to_string(level);
        const Club club = clubs::ready(server, name, name, level);
        EXPECT_LE(club.salaries(), club.salaryCap());
        EXPECT_GT(club.salaries(), std::exchange(salariesBefore, club.salaries()));
        EXPECT_TRUE(club.hasSeat());
        EXPECT_TRUE(club.ledger("items").empty());
        for (const Value& article : club.equipment())
            EXPECT_LE(league::article(article["equiId"].integer())["grade"].integer(), level);
        club.earn(experience, 1, "比赛");

        account = call("/apple/padLogin", {{"accountName", name}, {"password", "secret"}});
        EXPECT_EQ(logInAgain()["val"], "1");
        const Value team = ask(Service::LOADERDATA, "", "LoadInfoList")["teamInfo"]["team"];
        EXPECT_EQ(team["grade"], level);
        EXPECT_EQ(team["helpStep"], 104);
    }
    for (const Value& row : clubs::neighbours()) {
        const Club club = clubs::named(server, row["teamName"]);
        EXPECT_EQ(row["grade"], club.level());
        EXPECT_LE(club.salaries(), club.salaryCap());
    }
}

// Prices, form and injuries go their way: the days are those of two years that people play in, of every weekday.
TEST_F(World, HasSomebodyToSignInEveryClubOnAnyDay)
{
    std::vector<Club> clubs;
    for (const Value& row : clubs::neighbours())
        clubs.push_back(clubs::of(server, row["teamId"].integer()));
    server.skip(1031 * PracticeServer::aDay);
    for (int day = 0; day < 730; day += 13, server.skip(13 * PracticeServer::aDay))
        for (const Club& club : clubs) {
            server.order("as " + std::to_string(club.id()) + " scout signNum 0");
            const Value offer = club.kept("scout");
            const std::vector<int> players = text::integers(offer["players"].text());
            const std::string where = server.date() + " " + club.name();
            EXPECT_GE(players.size(), 5u) << where;
            EXPECT_EQ(std::set(players.begin(), players.end()).size(), players.size()) << where;
            EXPECT_EQ(std::ranges::count(players, offer["mystic"].integer()), 1) << where;
            for (const int player : players)
                EXPECT_TRUE(club.player(player).none() && !league::injured(player)) << where;
        }
}

TEST_F(World, KeepsALedgerByTheDay)
{
    const Club club = clubs::ready(server, "wang", "澜星", 25);
    const int starter = club.equipment()[2]["playerId"].integer();
    ASSERT_FALSE(club.release(starter, "解雇").none());
    EXPECT_EQ(club.equipment()[2]["playerId"], 0);
    club.pay(funds, 300, "签约");
    club.did("sign");

    server.order("next-day");
    server.order("earn moneyFP 50");
    ASSERT_EQ(club.ledger(funds).size(), 1u);
    EXPECT_EQ(club.ledger(funds)[0]["value"], 10750);
    EXPECT_EQ(club.ledger(funds, 1)[0]["change"], -300);
    EXPECT_EQ(club.ledger(funds, 1)[0]["why"], "签约");
    EXPECT_EQ(club.ledger("players", 1)[0]["id"], starter);
    EXPECT_EQ(club.kept("deeds")["sign"], 1);
    EXPECT_TRUE(club.today("deeds")["sign"].none());
}

TEST_F(World, GivesBackAfterARestartWhatPaidForATournamentOrADraft)
{
    constexpr int draftCard = 101;
    const Club club = clubs::ready(server, "wang", "澜星", 25);
    const int before = club.team()[funds].integer(), cards = club.owns(draftCard);
    account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
    logInAgain();
    ASSERT_EQ(ask(Service::WPGAMESIGN, "pkId=125")["val"], "0");
    ASSERT_EQ(ask(Service::INTODRAFT, "roomId=1")["val"], "0");
    server.order("draft-opens 2 30");
    for (const char* const room : {"roomId=2", "roomId=7"})
        ASSERT_EQ(ask(Service::DRAFTADVANCE, room)["val"], "0");
    server.order("draft-runs 7");
    send(Service::EXITDRAFTROOM, "roomId=7"); // his own wish: this card is spent
    Loop::pass(200);
    OnLogin::run(club);
    EXPECT_EQ(club.team()[funds], before - 30) << "a new login keeps the place";
    EXPECT_EQ(club.owns(draftCard), cards - 2);
    server.order("draft-runs 2");
    send(Service::EXITDRAFTROOM, "roomId=2"); // as a client does that ends
    server.hangUp();
    Loop::pass(200);

    PracticeServer restarted;
    restarted.goOn(json::read(json::write(server.memory)));
    const Club kept = clubs::of(restarted, club.id());
    for (int login = 1; login <= 2; ++login) {
        OnLogin::run(kept);
        EXPECT_EQ(kept.team()[funds], before);
        EXPECT_EQ(kept.owns(draftCard), cards - 1);
        EXPECT_EQ(kept.today("draft")["free"], 0);
        EXPECT_EQ(kept.today("draft")["paid"], 1);
    }
    EXPECT_TRUE(kept.kept("fixtures")["list"].list().empty());
}

TEST_F(World, ObeysOrdersAndKeepsItsTimers)
{
    EXPECT_THROW(server.order("give 104"), std::runtime_error) << "there is no club yet";
    const Club club = clubs::ready(server, "wang", "澜星", 5);
    server.order("give 104 -99");
    server.order("as 9001 give 104 3");
    server.order("level 12");
    EXPECT_EQ(club.owns(104), 0);
    EXPECT_EQ(clubs::of(server, 9001).owns(104), 5);
    EXPECT_EQ(club.level(), 12);
    for (const char* const wrong : {"give", "give many", "earn grade 3", "as 5 give 104"})
        EXPECT_THROW(server.order(wrong), std::invalid_argument) << wrong;
    EXPECT_NE(server.order("help").find("next-day"), std::string::npos);

    int ticks = 0;
    server.every(100, [&] { ++ticks; });
    cancelUntilLogin();
    Loop::pass(350);
    EXPECT_EQ(ticks, 3);
}

TEST_F(World, ServesPictures)
{
    EXPECT_TRUE(page("/images/public/game/2798.png", {}).body.starts_with("\x89PNG"));
    EXPECT_EQ(page("/images/public/game/1/nothing.png", {}).status, 404);
}

TEST_F(World, AGiftReachesTheFriendAndAnItemThatDoesNothingStays)
{
    const Club club = clubs::ready(server, "wang", "澜星", 5);
    account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
    logInAgain();
    const std::string known = club.friends()[0]["teamId"].text();
    EXPECT_EQ(ask(Service::HANDSELPROP, "propsId=110Ωnum=2ΩfriendTeamId=" + known)["val"], "0");
    EXPECT_EQ(clubs::of(server, std::stoi(known)).owns(110), 2);
    EXPECT_EQ(ask(Service::HANDSELPROP, "propsId=110Ωnum=2ΩfriendTeamId=9001")["val"], "100701");
    EXPECT_EQ(ask(Service::BUY, "propsId=110Ωnum=-2ΩmoneyType=1")["val"], "100700");
    EXPECT_EQ(club.team()[coupons], 700);

    EXPECT_EQ(ask(Service::USEPROP, "propsId=128")["val"], "100705") << "nobody is tired";
    EXPECT_EQ(club.owns(128), 5);
}

TEST_F(World, AnInjectionWorksUntilMidnight)
{
    const Club club = clubs::ready(server, "wang", "澜星", 25);
    account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
    logInAgain();
    const Value hurt = league::players().find([](const Value& row) { return league::injured(row["playerid"].integer()); });
    const int id = hurt["playerid"].integer();
    server.order("give-player " + std::to_string(id));
    club.give(162, 2, "");
    const auto treated = [&] { return club.player(id)["toolTime"].truth(); };
    for (const char* const said : {"0", "100704"})
        EXPECT_EQ(ask(Service::USEPROP, "propsId=162ΩplayerId=" + std::to_string(id))["val"], said);
    server.order("skip 60");
    EXPECT_TRUE(treated());
    server.order("next-day");
    EXPECT_FALSE(treated());
}

TEST_F(World, AnEyeForTalentFindsBetterPlayersForTheDraft)
{
    const auto listFor = [this](const char* name, int level) {
        talents::of(clubs::ready(server, name, name, 25)).push({{"id", int(talents::draftEye)}, {"grade", level}});
        account = call("/apple/padLogin", {{"accountName", name}, {"password", "secret"}});
        logInAgain();
        EXPECT_EQ(ask(Service::INTODRAFT, "roomId=1")["val"], "0");
        return text::integers(ask(Service::LOOKONDRAFT, "roomId=1", "DraftOneData")["allPlayer"].text());
    };
    const std::vector<int> usual = listFor("wang", 0), better = listFor("li", 1);
    const auto price = [](int id) { return league::player(id)["price"].integer(); };
    const auto dearer = [&](int found, int before) { return price(found) >= price(before); };
    EXPECT_EQ(better.size(), usual.size());
    EXPECT_TRUE(std::ranges::equal(better, usual, dearer));
    EXPECT_GT(price(better.back()), price(usual.back()));
}

TEST_F(World, AnAllStarTeamGivesWhatItsPaneLists)
{
    const Club club = clubs::ready(server, "wang", "澜星", 40);
    account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
    logInAgain();
    const std::vector<int> listed = text::integers(npcArticles(4142)), ofItsOwn {118, 119, 618, 619};
    bool found = false;
    for (int times = 0; times < 60 && !found; ++times) {
        for (const char* const order : {"star-tour 10", "campaign-today 0", "stamina 100", "next-match winner=me"})
            server.order(order);
        const int before = club.equipment().count();
        ASSERT_EQ(ask(Service::PKVIREOTEAM, "npcTeamId=4142ΩspeedLev=1")["val"], "0");
        matches::of(server, club.id())->finish();
        heard.resize(111);
        if (club.equipment().count() == before)
            continue;
        const int won = club.equipment().last()["equiId"].integer();
        EXPECT_TRUE(std::ranges::count(listed, won)) << won;
        found = std::ranges::count(ofItsOwn, won) > 0;
    }
    EXPECT_TRUE(found);
}

TEST_F(World, AStarAndHisTwinPlayTogetherOnlyForWantOfOthers)
{
    constexpr int center = 9000108, centersTwin = 2779, forward = 9000122, forwardsTwin = 261;
    const Club club = clubs::ready(server, "wang", "澜星", 40);
    account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
    logInAgain();
    const auto at = [&](int place) { return club.players().find([=](const Value& one) { return one["position"] == place; }); };
    while (!at(0).none())
        club.release(at(0)["playerId"].integer(), "");
    for (const int spare : {forwardsTwin, centersTwin})
        club.sign(spare, 1, "");
    ASSERT_EQ(at(3)["playerId"], center);
    at(5).set("position", 3);
    club.player(center).set("position", 5);

    squad::letGo(club, at(3)["playerId"].integer(), "");
    EXPECT_EQ(at(3)["playerId"], forwardsTwin) << "the other one stands there already";
    club.give(147, 1, "");
    EXPECT_EQ(ask(Service::USEPROP, "propsId=147ΩplayerId=" + std::to_string(forward))["val"], "0");
    EXPECT_EQ(at(5)["playerId"], forward);
    EXPECT_EQ(at(3)["playerId"], centersTwin);
    squad::letGo(club, centersTwin, "");
    EXPECT_EQ(at(3)["playerId"], forwardsTwin);
}

TEST_F(World, FourShoesOfOneQualityAndLevelBecomeABetterPair)
{
    const Club club = clubs::ready(server, "wang", "澜星", 25);
    account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
    logInAgain();
    const auto synthesise = [&](const std::array<int, 4>& kinds) {
        std::string four;
        for (int slot = 1; const int kind : kinds)
            four += "id" + std::to_string(slot++) + "=" + club.giveEquipment(kind, "")["id"].text() + "Ω";
        return ask(Service::EQUSYN, four)["val"];
    };
    EXPECT_EQ(synthesise({602, 603, 602, 602}), "0");
    EXPECT_EQ(club.equipment().last()["equiId"], 604);
    constexpr std::array<int, 4> unfit[] {{602, 602, 602, 604}, {602, 602, 602, 502}, {601, 601, 601, 601}, {610, 611, 612, 613}};
    for (const std::array<int, 4>& kinds : unfit)
        EXPECT_EQ(synthesise(kinds), "100713") << kinds[0] << " and " << kinds[3];
}

struct Days : World {
    const Club club = clubs::ready(server, "wang", "澜星", 25);
    void comeIn()
    {
        account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
        logInAgain();
        ask(Service::LOADERDATA, "", "LoadInfoList");
    }
    int loginDays() { return ask(Service::SHOWLUCK, "", "TeamLoginDayData")["loginDay"].integer(); }
};

TEST_F(Days, InARowAreThoseOnWhichTheManagerIsThere)
{
    comeIn();
    const int before = loginDays();
    for (int night = 1; night <= 2; ++night) {
        server.order("next-day");
        EXPECT_EQ(loginDays(), before + night) << "he stayed on";
    }
    comeIn();
    EXPECT_EQ(loginDays(), before + 2);
    link->close();
    Loop::settle();
    for (int night = 1; night <= 2; ++night)
        server.order("next-day");
    comeIn();
    EXPECT_EQ(loginDays(), 1);
}

TEST_F(Days, BeginOnTimeForWhoIsThere)
{
    comeIn();
    server.order("calendar");
    const auto told = [this] { return std::ranges::count(frames(), int(Service::ACTIVITYCHANGE), &Frame::service); };
    const double untilMidnight = PracticeServer::aDay - std::fmod(server.now() + 8 * 3600'000, PracticeServer::aDay);
    server.skip(untilMidnight - 90'000);
    Loop::pass(89'000);
    EXPECT_EQ(told(), 1);
    Loop::pass(1'100);
    EXPECT_EQ(told(), 2) << "until then he reads yesterday's prices";
}

TEST_F(Days, AClockThatWasAheadBreaksNoRow)
{
    comeIn();
    const int before = loginDays();
    for (const int ahead : {1, 40}) {
        link->close();
        Loop::settle();
        server.skip(ahead * PracticeServer::aDay);
        comeIn();
        link->close();
        Loop::settle();
        server.skip(-ahead * PracticeServer::aDay);
        comeIn();
        EXPECT_GE(loginDays(), before) << ahead;
    }
    server.order("next-day");
    EXPECT_GT(loginDays(), before);
}

TEST_F(Days, AWonChallengeKeepsItsRewardOverTheWeeksEnd)
{
    constexpr double aWeek = 7 * PracticeServer::aDay;
    comeIn();
    server.order("extreme 4 1");
    server.skip(aWeek);
    EXPECT_EQ(ask(Service::EXTREMEPKCOMPLETE, "", "PKChallengeAwardData")["code"], 1);
    EXPECT_EQ(ask(Service::EXTREMEPKENTRY, "", "MyPKChallengeData")["pkCount"], 0) << "the new week's is still to come";

    server.order("extreme 3 1");
    server.order("next-match winner=me");
    ASSERT_EQ(ask(Service::EXTREMEPKSTART, "")["val"], "0");
    server.skip(aWeek);
    server.order("finish");
    EXPECT_EQ(ask(Service::EXTREMEPKCOMPLETE, "", "PKChallengeAwardData")["code"], 1);
}

TEST_F(Days, HaveTheLeaguesMissionsAsLongAsTheManagerHasALeague)
{
    comeIn();
    const auto icon = [this] {
        Value lit;
        for (const Frame& frame : frames())
            if (frame.service == Service::TASKCHANGE)
                lit = json::read(decode("DefaultData", frame.payload))["val"];
        return lit;
    };
    server.order("league 4");
    server.order("did donate");
    Loop::settle();
    EXPECT_EQ(icon(), "true");
    EXPECT_EQ(ask(Service::EXITLEAGUE, "")["val"], "0");
    EXPECT_EQ(icon(), "false");
    server.order("league 5");
    Loop::settle();
    EXPECT_EQ(icon(), "true");
}

TEST_F(Days, TheFansBattlePaysOnce)
{
    comeIn();
    const auto battle = [this] {
        const int before = club.team()[coupons].integer();
        send(Service::PKStarFansService_showMain, "");
        send(Service::PKStarFansService_showMain, "");
        EXPECT_EQ(
            ask(Service::PKStarFansService_supportPlayer, "playerId=" + league::players()[0]["playerid"].text())["val"], "0");
        server.order("fans-stage groups");
        EXPECT_EQ(ask(Service::PKStarFansService_donateMoney, "moneyFK=100")["val"], "0");
        server.order("fans-stage result");
        server.order("fans-stage closed");
        return club.team()[coupons].integer() - before;
    };
    EXPECT_GT(battle(), -100);
    EXPECT_LE(battle(), -50) << "no more than half of what he gave comes back";
    server.order("next-day");
    EXPECT_GT(battle(), -100);
}

TEST_F(Days, BringAChallengerToTheFirstOfTheRankFight)
{
    comeIn();
    server.order("rank-place 1");
    const auto attacks = [this] {
        const List<Value> log = ask(Service::RFIGHT_MAINDATA, "", "PKAreanaMainData")["fightLogList"].list();
        return std::ranges::count_if(
            log, [](const Value& line) { return line["logType"].integer() >= 4 && line["logType"].integer() <= 6; });
    };
    EXPECT_EQ(attacks(), 0);
    server.order("next-day");
    EXPECT_EQ(attacks(), 1);
}
