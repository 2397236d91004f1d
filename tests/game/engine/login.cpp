// From an account's login to the loader, and back when the link breaks.
#include "client.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/LoginState.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/Friend.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/util/Cookie.h"
#include "common/util/ObjUtil.h"
#include "drive/Script.h"
#include "engine/link/SocketProxy.h"
#include "peer.h"

#include <iostream>

namespace {

// Fixture for the way from account to game, with a Peer as the server. logIn() starts the shell
// and lets its request arrive, answerLogin() replies to the newest request, and logsInAgain() goes
// through the button offered after a failure.
class Login : public OnClient {
protected:
    // Can be called again within a test. When it returns, the login request has reached the peer,
    // unless something holds it back, such as a missing language file.
    void logIn()
    {
        Global::serverIp = "127.0.0.1";
        Global::serverPort = std::stoi(peer.port());
        shell().start({{"userId", 7}, {"key", "k"}, {"time", "t"}});
        Loop::settle();
    }
    // val decides what follows: "12" leads to the loader, "0" means there is no club yet, "-2" is
    // a refusal. At least one request must have arrived, because back() on an empty vector is
    // undefined.
    void answerLogin(const std::string& val) // as for a catalogue of version v3
    {
        peer.say(Service::LOGIN, peer.requests.back().id, "DefaultData", R"({"val": ")" + val + R"(", "gamedatetime": "v3"})");
        Loop::settle();
    }
    void act(const std::string& line) { Script(client->stage, std::cout).run(line); }
    void logsInAgain()
    {
        const std::size_t before = peer.requests.size();
        act("tap \"再试一次\"");
        Loop::settle();
        // ASSERT leaves this helper but not the test that called it; it keeps the next line from
        // judging an older request.
        ASSERT_EQ(peer.requests.size(), before + 1);
        EXPECT_EQ(peer.requests.back().service, Service::LOGIN);
    }
    Peer peer;
};

}

TEST_F(Login, AClubOwnerComesToTheLoaderWithTheCataloguesVersion)
{
    start();
    logIn();
    ASSERT_EQ(peer.requests.size(), 1u);
    EXPECT_EQ(peer.requests[0].text, "accountId=7ΩshardId=100Ωtime=tΩkey=kΩdebug=0");
    const Ref<Hearing> loader = open("Loader", {"loaderCompelete"});
    answerLogin("12");
    // Both answers carry the same id, yet the loader may be told once. The long wait below shows
    // that an answered login is not asked again.
    answerLogin("12"); // to an earlier request
    EXPECT_EQ(loader->heard, std::vector<std::string> {"loaderCompelete  v3"});
    Loop::pass(60'000);
    EXPECT_EQ(peer.requests.size(), 1u);
}

TEST_F(Login, LoginIsAskedFiveTimesThenTheManagerMayTryAgain)
{
    start();
    logIn();
    // The five requests fit one every 10'000: at 49'000 the fifth is still waiting, and at 50'000
    // the player is told.
    Loop::pass(49'000);
    EXPECT_EQ(peer.requests.size(), 5u);
    Loop::pass(1'000);
    act("see 没有回应");
    logsInAgain();
}

TEST_F(Login, AServerThatIsNotThereIsTriedSixTimesAndThenOffered)
{
    start();
    // Opening a peer and closing it again yields a port that was free a moment ago, where nobody
    // answers now.
    std::optional<Peer> other(std::in_place);
    const int port = std::stoi(other->port());
    other.reset();
    Global::serverIp = "127.0.0.1";
    Global::serverPort = port;
    shell().start({{"userId", 7}});
    act("see 正在重新连接");
    Loop::pass(45'000);
    act("not see 再试一次");
    act("see 还是连不上 6");
    // The address is changed while the offer is on screen, so the retry has to read it afresh.
    Global::serverPort = std::stoi(peer.port());
    logsInAgain();
}

TEST_F(Login, ALinkThatBreaksOnTheWayIsOfferedAgain)
{
    start();
    for (const char* const moment : {"before the greeting", "after the greeting"}) {
        SCOPED_TRACE(moment);
        // The std::string makes this a comparison of text; two const char* would be compared by
        // address.
        peer.greets = moment == std::string("after the greeting");
        logIn();
        // A loading display is open when the link breaks, and its use count must fall to 0 or it
        // would stay over the offer to try again.
        LoadingBar::showLoading();
        peer.cut();
        Loop::settle();
        EXPECT_EQ(LoadingBar::loadUse, 0);
        act("see 连接断开了");
        peer.greets = true;
        logsInAgain();
    }
    const Ref<Module> half = open("Loader", {});
    answerLogin("12");
    peer.cut();
    Loop::settle();
    logsInAgain();
    answerLogin("12");
    // Holding the old module in half keeps its memory from being reused, so a different pointer
    // really means a new Loader.
    EXPECT_NE(RunTime::getInstance().getMod("Loader"), half); // the half-loaded one went
}

TEST_F(Login, ClubCreationHearsThatTheLinkBrokeAndThatItIsBack)
{
    start();
    const Ref<Hearing> creation = open("BuildTeam", {"linkBack", "netError"});
    logIn();
    answerLogin("0");
    peer.cut();
    Loop::settle();
    logsInAgain();
    answerLogin("0");
    EXPECT_EQ(creation->heard, (std::vector<std::string> {"linkBack  ", "netError  ", "linkBack  "}));
    // Two logins and nothing else: while BuildTeam is open, the answer "0" sends it linkBack and
    // no catalogue is requested. The next test has no such module and does see that request.
    EXPECT_EQ(peer.requests.size(), 2u);
}

TEST_F(Login, WithoutAClubTheCatalogueIsFetchedAndKept)
{
    start();
    logIn();
    answerLogin("0");
    ASSERT_EQ(peer.requests.back().service, Service::SAVADATA);
    EXPECT_EQ(peer.requests.back().text, "");
    peer.say(Service::SAVADATA, peer.requests.back().id, "PlayerList", R"({"list": [{"playerid": 9, "teamid": 101, "name": "陈远",
        "position": "PG", "grade": "S", "price": 90, "beforePrice": 90, "shortName": "陈远", "pts": 1, "reb": 1, "to": 1, "ast": 1, "stl": 1,
        "blk": 1, "pf": 1, "attrCap": 60, "guaCap": 50}]})");
    Loop::settle();
    EXPECT_EQ(Player::getSingleKXLPlayer(9)->name, "陈远");
    const Cookie device(4);
    // The version kept is the gamedatetime of the login answer, not something from the catalogue's
    // own reply.
    EXPECT_EQ(device.getCookies("gamedateV100").text(), "v3");
    EXPECT_FALSE(device.getCookies("gamedate100").bytes().empty());
}

TEST_F(Login, ARefusedLoginAndAFullServerAreSaidAndLeaveTheLoginScreen)
{
    start();
    logIn();
    answerLogin("-2");
    act("see 用户验证失败-2");
    EXPECT_FALSE(SocketProxy::getInstance()->connected());
    logIn();
    // The full server speaks without being asked, under id 0, while the second login is still
    // unanswered. That login must not be repeated afterwards, so the count stays at 2.
    peer.say(Service::OVERMAX, 0, "");
    Loop::settle();
    act("see 服务器人数爆满");
    EXPECT_FALSE(SocketProxy::getInstance()->connected());
    Loop::pass(60'000);
    EXPECT_EQ(peer.requests.size(), 2u);
    act("wait loginBack");
}

TEST_F(Login, WaitsForTheLanguageFileAndSaysWhenItIsMissing)
{
    const std::string file = home + "/application/all.js";
    std::filesystem::rename(file, file + "-");
    Global::yuanVersion = {};
    start();
    // The message appears while all.js is away, so its text cannot come from that file.
    act("see 文字文件没能读出来");
    logIn();
    // Now the file exists but cannot be parsed, which must end in the same message as its absence.
    std::ofstream(file) << "{ broken";
    act("tap \"再试一次\"");
    act("see 文字文件没能读出来");
    EXPECT_EQ(peer.requests.size(), 0u);
    std::filesystem::rename(file + "-", file);
    act("tap \"再试一次\"");
    Loop::settle();
    // The login asked for earlier was held back, not lost: it goes out by itself, and once, when
    // the words can be read.
    EXPECT_EQ(peer.requests.size(), 1u);
    EXPECT_EQ(Global::word("Ok"), "确定");
    EXPECT_FALSE(KeyWords::keywords.empty());
    EXPECT_FALSE(takeReports().empty());
}

TEST_F(Login, ANewShellStartsAfreshAndEndsWhatTheModulesLeft)
{
    start();
    logIn();
    const Ref<Hearing> main = open("Main", {}), chat = open("Chat", {});
    PadTest::addMain(main);
    PadTest::addChat(chat);
    Loop::pass(5'000); // the overlay of the login gives the input back
    act("tap chatTag");
    // The new shell must come in the middle of the change between main and chat; without this the
    // checks on input and position would prove nothing.
    ASSERT_TRUE(PadTest::changeing);
    int late = 0;
    // Due after 100 and without an owner, so it is the restart that has to cancel it.
    later(100, nullptr, [&] { ++late; });
    const Ref<PadTest> application = client->application;
    Global::facade->sendNotification("reLogin");
    EXPECT_EQ(client->application, application);
    EXPECT_FALSE(client->stage->childrenDeaf);
    EXPECT_EQ(application->x(), 0);
    EXPECT_FALSE(EngineInter::checkModule("Main"));
    Loop::pass(1'000);
    EXPECT_EQ(late, 0);
    logIn();
    // The restart opened a second connection, and request ids began again at 1001.
    EXPECT_EQ(peer.guests, 2);
    EXPECT_EQ(peer.requests.back().id, 1001);
}

TEST_F(Login, StateEndsWithItsLoginOrWithItsAccount)
{
    // perLogin returns a reference to a value that each new login puts back to 1.
    static int& page = perLogin(1);
    const auto logInAgain = [&](int userId, int shardId) {
        page = 5;
        Friend::rowArr = {make<Clip>()};
        Prop::myRingList = {make<PlayerRingData>()}; // a load may say nothing of rings
        // The shell restarts before the account is named, so whether the friends are kept can be
        // decided only in the start() that follows.
        Global::facade->sendNotification("reLogin");
        Global::shardId = shardId;
        shell().start({{"userId", userId}, {"key", "k"}, {"time", "t"}});
        EXPECT_EQ(page, 1);
        EXPECT_EQ(Prop::myRingList.size(), Friend::rowArr.size());
        return Friend::rowArr.size();
    };
    start();
    logIn();
    EXPECT_EQ(logInAgain(7, 100), 1u);
    EXPECT_EQ(logInAgain(7, 101), 0u) << "his club on another server";
    // The comparison is with the login just before: the manager returns to shard 100, but after
    // 101, so the lists are emptied again.
    EXPECT_EQ(logInAgain(7, 100), 0u);
    EXPECT_EQ(logInAgain(8, 100), 0u) << "another manager";
}
