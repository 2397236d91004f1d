// A club owner logs in, and the client loads.
#include "common/PKGroupConstants.h"
#include "common/base/EngineInter.h"
#include "common/stores/Equ.h"
#include "common/stores/Friend.h"
#include "common/stores/NpcConst.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/stores/Talent.h"
#include "common/stores/TaskConfig.h"
#include "common/util/Cookie.h"
#include "engine/login/LoginBack.h"
#include "game/engine/peer.h"
#include "platform/Text.h"
#include "records/social.h"
#include "road.h"

namespace {

class Loading : public OnTheRoad {
protected:
    Loading() { practice::clubs::ready(server, "wang", "澜星").team().set("helpStep", 210); } // with the chat tag
    // The list of requests is emptied after reLogin, so that asked then tells of the new login
    // alone.
    void logInAnew()
    {
        Global::facade->sendNotification("reLogin");
        asked();
        logIn();
    }
    // The order counts, since asked is compared with the whole list. SAVADATA fetches the league's
    // players and is the one request that a client with a usable kept copy leaves out.
    const std::vector<int> all {
        Service::LOGIN, Service::SAVADATA, Service::LOADERDATA, Service::RoomPlayerInfo, Service::SEND_DVICEID};
    const std::vector<int> withoutPlayers {Service::LOGIN, Service::LOADERDATA, Service::RoomPlayerInfo, Service::SEND_DVICEID};
};

}

TEST_F(Loading, TheLeaguesPlayersAreKeptForTheNextLogin)
{
    // Emptied, so that the 15 expected below must come from this login.
    Player::vsList = {};
    logIn();
    act({"wait mainBack", "pass 1.1"});
    EXPECT_EQ(asked(), all);
    EXPECT_FALSE(EngineInter::checkModule("Loader"));
    EXPECT_EQ(Player::myPlayers.size(), 7u);
    EXPECT_EQ(Player::vsList.size(), 15u);
    EXPECT_GT(Global::totalSalary, 2000);
    EXPECT_GT(Talent::list.size(), 0u);
    EXPECT_TRUE(PKGroupConstants::gameRuleArr[101]->config);
    logInAnew();
    act({"wait mainBack"});
    EXPECT_EQ(asked(), withoutPlayers);

    // What is kept is of no use: an old version, no record, no players, another server's.
    const Ref<Cookie> device = make<Cookie>(4);
    // Read while the copy is good; the login after each spoiling has to put the same version back.
    const std::string version = device->getCookies("gamedateV100").text();
    const std::function<void()> spoil[] = {[&] { device->putCookies("gamedateV100", "old"); },
        [&] { device->putCookies("gamedate100", Bytes("\x0b", 1)); }, [&] { device->putCookies("gamedate100", Bytes()); }};
    // Each spoiling starts from a good copy, because the login before it has stored the players
    // anew. That SAVADATA is asked again shows that the copy was turned down.
    for (const auto& spoiled : spoil) {
        spoiled();
        logInAnew();
        act({"wait mainBack"});
        EXPECT_EQ(asked(), all);
        EXPECT_EQ(device->getCookies("gamedateV100").text(), version);
    }
    // The three refused copies together may leave just one report.
    EXPECT_EQ(takeReports().size(), 1u);
}

TEST_F(Loading, ThePracticeCataloguesHaveAllThatCanBeWon)
{
    logIn();
    act({"wait mainBack"});
    for (const auto& [id, team] : NpcConst::listTeam)
        for (const std::string& article : text::split(team->equips, ","))
            EXPECT_TRUE(Equ::list.has(text::toInt(article))) << "team " << id << ": " << article;
    for (const auto& [id, mission] : TaskConfig::list) {
        // A mission without such an article gives one empty piece when split, so empty pieces pass
        // here, unlike in the teams' lists above.
        for (const std::string& article : text::split(mission->getValue("equiId").value_or(""), "|"))
            EXPECT_TRUE(article.empty() || Equ::list.has(text::toInt(article))) << "mission " << id << ": " << article;
        for (const std::string& item : text::split(mission->getValue("propsid").value_or(""), "|")) {
            const auto named = [&](const Ref<PropsData>& row) { return row->id == text::toInt(item); };
            EXPECT_TRUE(item.empty() || Prop::propList.find(named)) << "mission " << id << ": " << item;
        }
    }
}

TEST_F(Loading, ALinkThatBreaksWhileAPanelSlidesComesBackByItself)
{
    LoginBack::uname = "wang";
    LoginBack::pwd = "secret";
    logIn();
    act({"wait mainBack", "tap chatTag", "pass 0.1"});
    // The slide must still be under way when the link is cut.
    EXPECT_TRUE(PadTest::changeing);
    server.misbehave("cut-now");
    act({"see 断开", "pass 0.5", "tap \"确定\"", "wait mainBack", "see 澜星"});
    // The new login has to undo both the flag of the slide and the shift of the application.
    EXPECT_FALSE(PadTest::changeing);
    EXPECT_EQ(client->application->x(), 0);
}

TEST_F(Loading, AReconnectInTheMiddleOfASlideEndsOnTheHomeScreen)
{
    LoginBack::uname = "wang";
    LoginBack::pwd = "secret";
    logIn();
    act({"wait mainBack", "tap chatTag", "pass 0.1"});
    // Asserted, because with no slide under way the rest would prove nothing.
    ASSERT_NE(client->application->x(), 0);
    // Drops the requests of the first login, so that those of the reconnection stand alone.
    asked();
    Global::socketHaveDisconnet = true;
    Global::facade->sendNotification("reConnect");
    act({"wait mainBack", "pass 1.1"});
    EXPECT_EQ(asked(), withoutPlayers);
    EXPECT_EQ(Global::main, Global::centerMain);
    EXPECT_EQ(client->application->x(), 0);
    // With its children left deaf, the home screen would be there but take no taps.
    EXPECT_FALSE(client->stage->childrenDeaf);
}

TEST_F(Loading, TheManagerMayGoBackToTheLoginInstead)
{
    // No answer and a cut link must offer the same way out. The second round starts from the login
    // screen on which the first one ends.
    for (const char* const mischief : {"silent 1013", "cut 1013"}) {
        server.misbehave(mischief);
        logIn();
        act({"see 要 40", "tap \"返回登录\"", "wait loginBack"});
        EXPECT_FALSE(EngineInter::checkModule("Loader"));
    }
}

TEST_F(Loading, TheBackKeyDoesNotTakeTheWayOnAway)
{
    server.misbehave("cut 1013");
    logIn();
    // Two presses must not pile up two exit boxes: a single 取消 has to uncover 再试一次 again.
    act({"see 断开", "key back", "key back", "see 退出游戏", "tap \"取消\"", "tap \"再试一次\"", "wait mainBack"});
    act({"key back", "tap \"取消\"", "gone PopBox 1"});
}

// A server that knows little: no version, no players, and a club with what no catalogue has.
TEST_F(OnClient, GoesOnWithWhatThereIs)
{
    // The peer answers three services and leaves the rest of the requests without a reply, so the
    // client must reach the home screen without them.
    Peer peer;
    peer.answer = [&](const Peer::Request& request) {
        if (request.service == Service::LOGIN)
            peer.say(request.service, request.id, "DefaultData", R"({"val": "12"})");
        if (request.service == Service::SAVADATA)
            peer.say(request.service, request.id, "");
        if (request.service == Service::LOADERDATA)
            peer.say(request.service, request.id, "LoadInfoList", R"({
                "teamInfo": {"team": {"teamId": 77, "teamName": "澜星", "teamLogo": "0", "grade": 2, "priceGrade": 4000, "priceFk": 100, "giftCount": 3},
                    "players": [{"playerId": 31, "buyPrice": 50, "position": 1, "power": 90}], "equiList": [{"id": 1, "equiId": 32, "grade": 0, "playerId": 31}],
                    "playerRingList": {"ringList": [{"id": 1, "ringId": 33, "ringGrade": 2, "ringPlayerId": 31}, {"id": 2, "ringId": 33, "ringGrade": 1, "ringPlayerId": 34}]}},
                "playerRingConfigList": {}, "otherData": {"myPropsList": [{"id": 35, "num": 1}], "pkGroupList": [{"pkId": 36}]},
                "statData": {"pkStat": 5, "missionIsOk": true, "chatList": [{"teamId": 1, "teamName": "甲", "msg": "A", "createTime": ""}, {"teamId": 1, "teamName": "甲", "msg": "B", "createTime": ""}], "giftLastTime": 5000000000},
                "leagueTopic": "周末训练", "bottle": 4, "wareHouseTime": "2024-3-1 12:00"})");
    };
    start();
    // Static, so players from an earlier test could otherwise still be there.
    Player::players = nullptr;
    Global::serverIp = "127.0.0.1";
    Global::serverPort = std::stoi(peer.port());
    shell().start({{"userId", 7}, {"key", "k"}, {"time", "t"}});
    Script(client->stage, std::cout).run("wait mainBack");

    EXPECT_EQ(Global::myTeamId, 77);
    // priceGrade 4000 and priceFk 100 make 4100, and the salary below is the single player's
    // buyPrice.
    EXPECT_EQ(Global::topMoney, 4100);
    EXPECT_EQ(Global::totalSalary, 50);
    EXPECT_EQ(Global::pkType, 5);
    EXPECT_TRUE(Global::isPkNow && Global::hasTask && Global::isOpenRoom());
    // More than 32 bits can hold, so the value must not pass through an int on its way.
    EXPECT_EQ(Global::giftLessTime, 5e9);
    EXPECT_EQ(Friend::rowArr.size(), 1u) << "the missed lines became a notice";
    EXPECT_EQ(Talent::myTalentList->talentCount, 3);
    EXPECT_EQ(Prop::myRingListObj[31].size(), 1u);
    // Rings are filed under their ringPlayerId, even for 34, who is not among the club's players.
    EXPECT_EQ(Prop::myRingListObj[34].size(), 1u);
    EXPECT_EQ(Prop::getMyProp(35)->num, 1);
    EXPECT_EQ(Global::leagueTopic, "周末训练");
    // An empty answer must not be kept as the record of the players.
    EXPECT_FALSE(make<Cookie>(4)->isCookieExist("gamedate100"));
    std::vector<int> asked;
    for (const Peer::Request& request : peer.requests)
        asked.push_back(request.service);
    EXPECT_EQ(asked,
        (std::vector<int> {Service::LOGIN, Service::SAVADATA, Service::LOADERDATA, Service::RoomPlayerInfo, Service::SEND_DVICEID,
            Service::LEFTHOTNUM, Service::MYCOLLECTALLPLAYERS})); // the last two are the home screen's
}

TEST_F(Loading, ASlowLinkIsWaitedFor)
{
    server.misbehave("trickle 600");
    logIn();
    Loop::pass(34'000);
    // The answer has to be still on its way, or the next check would be worthless: after 34
    // seconds a link that delivers a little at a time must not yet bring up the offer to try
    // again.
    ASSERT_FALSE(Global::myTeamInfo) << "it came too fast to try anything";
    EXPECT_TRUE(Script(client->stage, std::cout).find("\"再试一次\"").empty());
    server.behave();
    act({"wait mainBack"});
}

class LoadMischief : public Loading, public testing::WithParamInterface<const char*> { };

TEST_P(LoadMischief, IsSurvived)
{
    server.misbehave(GetParam());
    logIn();
    const Script look(client->stage, std::cout);
    // Lets one second go by at a time, at most 31, until either the home screen or the offer to
    // try again appears, since a mischief may end in one or the other.
    for (int seconds = 0; seconds <= 30 && look.find("mainBack").empty() && look.find("\"再试一次\"").empty(); ++seconds)
        Loop::pass(1000);
    // Without a team the load has not got through and needs the second try.
    if (!Global::myTeamInfo)
        act({"tap \"再试一次\""});
    act({"wait mainBack", "pass 1.1", "gone PopBox"});
    EXPECT_FALSE(EngineInter::checkModule("Loader"));
    EXPECT_EQ(client->application->x(), 0);
    // The reports are taken but not checked, so a mischief may leave some or none.
    takeReports();
}

INSTANTIATE_TEST_SUITE_P(OfTheGameServer, LoadMischief,
    testing::Values("cut 10", "cut-payload 10", "garbage 10", "twice 10", "cut-header 1013", "silent 1013", "broken-zip 1013",
        "cut-payload 1013", "garbage 1013", "twice 1013", "full 1013", "garbage 1521"));
