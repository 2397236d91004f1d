// A new version is offered, fetched and verified, and only then installed.
#include "common/Settings.h"
#include "engine/channels/Sdk.h"
#include "game/modules/road.h"
#include "platform/Files.h"
#include "standin.h"

namespace {

// The destructor lowers appJB, which a test may raise, because it is global and would outlast the
// fixture.
class Updating : public OnTheRoad {
protected:
    Updating() { practice::clubs::ready(server, "wang", "澜星", 5); }
    ~Updating() override { Global::appJB = false; }
    // Device and channel are set between leaving and logging in again, so the new login already
    // runs under them. Clearing the bridge's calls last means a later comparison sees only what
    // was called since this login.
    void logInAs(int device, int channel)
    {
        Global::facade->sendNotification("reLogin");
        Global::deviceType = device;
        Global::flg = channel;
        logIn();
        Loop::pass(3000);
        bridge->calls.clear();
    }
    // The server's answer to the order is stored as the updateKey setting, so each release brings
    // the key that its download is checked against.
    void release(const std::string& what) { settings::set("updateKey", server.order("release " + what)); }
    static std::vector<std::string> stored() { return files::list(files::storage("update")); }

    const Ref<StandIn> installer = StandIn::provide("com.ane.apk"), bridge = StandIn::provide("InAppPurchase");
};

}

TEST_F(Updating, OnlyWhatThePublisherSignedIsInstalled)
{
    Sdk::closeAll();
    release("2.0 tampered");
    logInAs(1, 1);
    act({"count mc_up 0"});
    EXPECT_EQ(Global::actObj["version"].text(), "1");

    // Device and channel stay 1 and 1; raising appJB is what lets the icon appear that was absent
    // above.
    Global::appJB = true;
    logInAs(1, 1);
    act({"tap mc_up", "see 2.0 版来了", "tap \"启动更新\"", "see 没有通过校验", "tap \"确定\""});
    // A refused download must leave no file behind.
    EXPECT_EQ(stored(), std::vector<std::string>());

    release("2.0 old");
    act({"tap mc_up", "tap \"启动更新\"", "see 没有通过校验", "tap \"确定\""});

    release("2.0");
    // Declining keeps the verified download, which is why the next login can show it as finished.
    act({"tap mc_up", "tap \"启动更新\"", "see 需要立刻更新吗", "tap \"取消\""});
    logInAs(1, 1);
    // The file changes after it passed its check, so a second check has to happen at installation,
    // not just after the download.
    files::write(files::storage("update/PadTest.bin"), "changed on the device");
    act({"read mc_up 下载完成", "tap mc_up", "tap \"确定\"", "see 没有通过校验", "tap \"确定\""});
    EXPECT_EQ(bridge->calls, std::vector<std::string>());

    act({"tap mc_up", "tap \"启动更新\"", "see 需要立刻更新吗", "tap \"确定\"", "see 游戏更新中..."});
    EXPECT_EQ(bridge->calls, std::vector<std::string> {R"(getProducts["updataSWF"])"});

    // A newer release makes the stored download worthless: the storage is emptied and the icon may
    // not call it finished.
    release("2.1");
    logInAs(1, 1);
    act({"wait mc_up", "not read mc_up 下载完成"});
    EXPECT_EQ(stored(), std::vector<std::string>()) << "the version before";
}

TEST_F(Updating, AnAndroidPackageNeedsTheApplicationsCertificateAndABrokenDownloadCanBeTriedAgain)
{
    release("2.0");
    logInAs(2, 10);
    server.misbehave("web-error /update/lanxing.apk");
    act({"tap mc_up", "tap \"启动更新\"", "see io出错了", "tap \"确定\""});
    server.behave();
    act({"tap mc_up", "tap \"启动更新\"", "see 没有通过校验", "tap \"确定\""});
    const std::string package = "[\"" + files::storage("update/lanxing.apk") + "\"]";
    // A single call proves that the failed download never reached the certificate check. With no
    // answer prepared, that check counts as a refusal.
    EXPECT_EQ(installer->calls, std::vector {"verifyApkNative" + package});

    installer->answers = {{"verifyApkNative", true}};
    act({"tap mc_up", "tap \"启动更新\"", "see 需要立刻更新吗", "tap \"确定\""});
    // Earlier verifications are still in the list, so only its last entry is compared.
    EXPECT_EQ(installer->calls.back(), "installerApkNative" + package);
}

TEST_F(Updating, ThePublishingPlatformHasItsOwnAddressAndOnlyPlainNamesAreTaken)
{
    release("2.0");
    // Each address is paired with the number of icons expected. A parent directory, plain or with
    // an encoded slash, gives none; a slash after the question mark does not spoil the name a.apk.
    for (const auto& [address, icons] :
        {std::pair {"", "0"}, {"http://host/..", "0"}, {"http://host/..%2Fstore", "0"}, {"http://host/a.apk?v=/2", "1"}}) {
        settings::set("plomPackageA001", address);
        logInAs(2, 8);
        act({(std::string("count mc_up ") + icons).c_str()});
    }
}
