// What differs from one store's build to the next.
#include "client.h"
#include "drive/Script.h"
#include "engine/channels/AndroidFplom.h"
#include "engine/channels/ShareTool.h"
#include "standin.h"

#include <iostream>

namespace {

// Fixture for tests whose outcome hangs on process-wide state: marker files under home, fields of
// Global and PadTest, and listeners on App. A test lays its markers first and calls start()
// afterwards, then works on the client that results.
class Channels : public OnClient {
protected:
    // Opening the stream is what creates the file; the empty string adds no bytes, so a marker
    // counts by its name alone.
    void mark(std::initializer_list<const char*> files)
    {
        for (const char* file : files)
            std::ofstream(home + "/application/" + file) << "";
    }
    // The client goes first, while the globals still hold the values it ran with. These statics
    // outlive the test, so without the reset the next one would inherit its channel version or
    // account. onExiting must be emptied because a listener added below refers to a counter local
    // to its test.
    ~Channels() override
    {
        client.reset();
        Global::internet = true;
        Global::versionLogin = Global::youxiduoVer = Global::userId = "";
        PadTest::iphone5 = false;
        App::onExiting.clear();
    }
};

}

TEST_F(Channels, AreFoundByTheirMarkerFiles)
{
    // found is one line put together from flg, deviceType, versionLogin joined directly to
    // youxiduoVer, the shard path and the last part of the login address. With no markers both
    // versions are empty, hence the two spaces in "1 1  getShard padLogin".
    struct Case {
        std::initializer_list<const char*> files;
        std::string found;
    };
    const Case cases[] = {
        {{}, "1 1  getShard padLogin"},
        {{"ios91.js", "an91.js"}, "2 2 91版0.0.10 new91/getShard padLogin"},
        {{"anYXDa014.js", "anYXDa018.js"}, "15 2 游戏多版0.0.10A018 new91/getShard padLogin"},
        {{"iosApp.js", "lan.js"}, "1 1 APP版1.0.16 getShard login_ipad.php"},
    };
    for (const Case& one : cases) {
        // Each round has to begin from the defaults, since the one before has left its own result
        // here: after the an91.js case flg and deviceType are both 2.
        Global::flg = Global::deviceType = 1;
        Global::internet = true;
        Global::versionLogin = Global::youxiduoVer = "";
        mark(one.files);
        start();
        // Takes what follows the last separator. If there is none, rfind gives npos, npos + 1
        // wraps to 0 and the whole address is returned.
        const auto ending = [](const std::string& address, const char* with) { return address.substr(address.rfind(with) + 1); };
        EXPECT_EQ(std::to_string(Global::flg) + " " + std::to_string(Global::deviceType) + " " + Global::versionLogin
                + Global::youxiduoVer + " " + (Global::shardURL.ends_with("/new91/getShard") ? "new91/getShard " : "getShard ")
                + ending(Global::loginURL, "/"),
            one.found);
        // The markers must go before the next round, or it would start with those of two cases at
        // once.
        client.reset();
        for (const char* file : one.files)
            std::filesystem::remove(home + "/application/" + file);
    }
}

TEST_F(Channels, TheBackKeyAsksOrLeavesItToTheChannel)
{
    start();
    const auto nd = StandIn::provide("NdCommplatform"), qihoo = StandIn::provide("Commplatform360"),
               baidu = StandIn::provide("BaiDuPlatform"), plom = StandIn::provide("com.pokt.ane.androidFplom");
    // Changing flg is enough to switch channel on a running client; no new start is needed between
    // two presses.
    const auto press = [&](int channel) {
        Global::flg = channel;
        client->stage->keyPressed("back");
        Loop::pass(100);
    };
    Script script(client->stage, std::cout);
    Global::deviceType = 2;
    // Both presses come before the checks, so the lists also show that neither SDK received the
    // other's key. No PopBox may appear, because these channels ask the player themselves.
    press(2);
    press(11);
    EXPECT_EQ(nd->calls, std::vector<std::string> {"ndExit[]"});
    EXPECT_EQ(qihoo->calls, std::vector<std::string> {"exit[]"});
    EXPECT_FALSE(client->stage->find("PopBox"));

    int exits = 0;
    App::onExiting.add([&](double&) { ++exits; });
    // Here the game asks first and the SDK is called after the confirmation. Confirming opens the
    // user centre and must not count as leaving the game, so exits stays 0.
    press(18);
    script.run("see 经理确定要注销游戏吗?");
    script.run("tap \"确定\"");
    EXPECT_EQ(baidu->calls, std::vector<std::string> {"showUserCenter[]"});
    EXPECT_EQ(exits, 0);
    Global::userId = "4711";
    press(8);
    script.run("see 经理确定退出游戏吗?");
    script.run("tap \"确定\"");
    EXPECT_EQ(plom->calls, std::vector<std::string> {"FplomLogout[]"});
    // Channel 2 went straight to ndExit under deviceType 2; under 1 it shows a box of the game's
    // own. The single exit is the total since the check for 0, over the confirmed question and
    // this cancelled one.
    Global::deviceType = 1;
    press(2);
    script.run("tap \"取消\"");
    EXPECT_EQ(exits, 1);
}

TEST_F(Channels, TheDeviceMayTurnTheAndroidBuildsOnly)
{
    start();
    // The turn is expected to be cancelled in every case, even when the new orientation is taken.
    // Whether it was taken is therefore read from App::orientation() and not from the event.
    const auto turned = [](App::Orientation to) {
        App::Turn turn {to};
        App::onTurn(turn);
        EXPECT_TRUE(turn.cancelled);
        return App::orientation() == to;
    };
    // The same turn is refused here and accepted below, with only deviceType changed in between;
    // portrait stays refused even then.
    EXPECT_FALSE(turned(App::Orientation::rotatedLeft));
    Global::deviceType = 2;
    EXPECT_FALSE(turned(App::Orientation::portrait));
    EXPECT_TRUE(turned(App::Orientation::rotatedLeft));
    EXPECT_TRUE(turned(App::Orientation::rotatedRight));
}

TEST_F(Channels, TheTallPhoneIsWiderFromTheNextStartOfTheShell)
{
    start();
    // Set after start(), so the running shell was laid out without it; reLogin builds the one that
    // takes up the width of 1136.
    PadTest::iphone5 = true;
    Global::facade->sendNotification("reLogin");
    EXPECT_EQ(client->stage->stageWidth(), 1136);
    EXPECT_EQ(Global::mainWidth, 1136);
    EXPECT_EQ(Global::mobileW, 1136);
    // The fixture's destructor does not restore these widths. The checks above are EXPECT, which
    // lets a failing test still get here.
    Global::mainWidth = Global::screeWidth = 960;
}

TEST_F(Channels, The91SdkPausesWithTheGameButNotForItsOwnPaymentScreen)
{
    mark({"an91.js"});
    start();
    const auto nd = StandIn::provide("NdCommplatform");
    // Three deactivations follow: without a session, with one, and with _91puase false. The list
    // is compared once after all three and may hold one ndPause.
    App::onDeactivate();
    Global::sessionID = "4711";
    App::onDeactivate();
    Global::_91puase = false;
    App::onDeactivate();
    EXPECT_EQ(nd->calls, std::vector<std::string> {"ndPause[]"});
    // Nothing in the test sets the flag back; it has to become true by itself as time passes.
    Loop::pass(1000);
    EXPECT_TRUE(Global::_91puase);
    Global::sessionID.clear();
}

TEST_F(Channels, OnlyTheQbEditionOffersTheWayBackWhileItConnects)
{
    for (const char* const marker : {"iosApp.js", "iosQB.js"}) {
        // Markers are not removed inside this loop, so the second round starts with both files in
        // place. That is why the expectation below follows flg and not the marker's name.
        mark({marker});
        start();
        Global::serverIp = "127.0.0.1";
        Global::serverPort = 1;
        shell().start();
        Loop::pass(2100);
        Script script(client->stage, std::cout);
        EXPECT_EQ(script.find("relongin").size(), Global::flg == channel::iosEdition ? 1u : 0u);
        if (Global::flg != channel::iosEdition)
            continue;
        script.run("tap relongin");
        EXPECT_TRUE(script.find("relongin").empty());
    }
}

TEST_F(Channels, ExtensionsAnswerAndTheirLackOrFailureIsNoHarm)
{
    // No extension has been provided yet: initSDK has to answer false and FplomLogin has to return
    // quietly.
    EXPECT_FALSE(ShareTool::initSDK());
    AndroidFplom::FplomLogin();
    const auto share = StandIn::provide("com.share.ane");
    EXPECT_TRUE(ShareTool::initSDK());
    EXPECT_TRUE(ShareTool::share("7", "100", "daily", "t", "c", "l", "i", List<Value> {MediaType::WEIXIN}));
    // The last argument, false, is not among those the test passed; ShareTool supplies it.
    // InitSDKNative appears once, so share() does not initialise again.
    EXPECT_EQ(share->calls,
        (std::vector<std::string> {
            R"(InitSDKNative["IOS_LIKE"])", R"(ShareNative["7","100","daily","t","c","l","i",["weixin"],false])"}));
    std::string heard;
    ShareTool::getInstance().onStatus.add([&](const std::string& code, const std::string& level) { heard = code + " " + level; });
    share->onStatus(ShareToolEvent::GetSupportType_Complete, "qqweibo|email");
    EXPECT_EQ(heard, "GetSupportType_Complete qqweibo|email");
    // A failing extension gives the caller false and leaves one report, instead of an exception
    // that reaches the game.
    share->fails = true;
    EXPECT_FALSE(ShareTool::getSupportType());
    EXPECT_EQ(takeReports().size(), 1u);
    EXPECT_EQ(MediaType::toString("email") + MediaType::toString("phone"), "邮件");
    Sdk::closeAll();
}
