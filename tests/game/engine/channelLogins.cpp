// The store channels' logins, each with a stand-in that plays the channel's SDK.
#include "client.h"
#include "common/Service.h"
#include "common/util/Cookie.h"
#include "drive/Script.h"
#include "engine/login/Accounts.h"
#include "engine/login/LoginBack.h"
#include "platform/Text.h"
#include "practice/Accounts.h"
#include "server.h"
#include "standin.h"

#include <regex>
#include <sstream>

namespace {

// Plays store channels against the practice server. open starts the client as the build of a
// channel, act presses its buttons and says speaks as the SDK. asked and logins tell what reached
// the SDK and the game server, and empty their record, so where a test calls them decides what
// they cover.
class ChannelLogins : public OnClient {
protected:
    ~ChannelLogins() override
    {
        // The client belongs to the base class and would outlive the server below, so it is ended
        // here while the server is still there.
        close();
        Global::versionLogin = Global::youxiduoVer = "";
        PadTest::sysDeviceID = PadTest::sysMac = "n";
        Global::macInfoReq = {};
        Global::appJB = false;
    }
    void close()
    {
        client.reset();
        if (!marker.empty())
            std::filesystem::remove(home + "/application/" + marker);
        // What an SDK told is kept in statics. Left there, it could let the next channel into the
        // game without its own SDK being asked.
        for (std::string* const kept : {&Global::sessionID, &Global::ucSid, &Global::_5PlomSign, &Global::_5PlomToken,
                 &Global::_wdjUID, &Global::_wdjToken, &Global::_360AuthCode, &Global::_360Token, &Global::_360refreshCode,
                 &Global::_360qihooId, &Global::xiaomiUID, &Global::xiaomiLoginInfo, &Global::antLoginInfo})
            kept->clear();
        Global::uin = 0;
        Global::yuanVersion = {}; // the language file is read again
        Global::guest = Global::aneHaveInit = false;
        Global::haveUpdateCheck91 = Global::_91puase = true;
        EngineMediator::accChange = false;
    }
    // Starts the build of a channel, up to its login screen.
    void open(const std::string& file, const std::string& id)
    {
        close();
        marker = file;
        std::ofstream(home + "/application/" + marker) << "";
        // Must be there before the client starts, as the client sets up the SDK while starting.
        extension = StandIn::provide(id);
        start({{"web", server.web()}});
        Loop::pass(600);
        readNotice();
    }
    // Goes back to the login screen within the same run, so the statics with the identity are not
    // cleared here, unlike in open.
    void comeBack()
    {
        shell().respondToReLogin();
        Loop::pass(600);
        readNotice();
    }
    void readNotice()
    {
        if (!Script(client->stage, std::cout).find("noticePane").empty())
            act("tap \"确 定\"");
    }
    void act(const std::string& lines)
    {
        Script script(client->stage, std::cout);
        for (const std::string& line : text::split(lines, "\n"))
            script.run(line);
    }
    // What the client asked of the SDK since the last time.
    std::string asked() { return text::join(std::exchange(extension->calls, {}), " "); }
    void says(const std::string& code, const std::string& level = "")
    {
        // The half second gives the account server and then the game server time to answer before
        // the test looks.
        extension->onStatus(code, level);
        Loop::pass(500);
    }
    // The accounts with which the manager came to the game server since the last time.
    std::string logins()
    {
        // A login carries the account's id; its name is found by going through the server's
        // accounts. A space follows each name, so one login of 91:7 gives "91:7 ".
        std::string names;
        for (const PracticeServer::Asked& one : std::exchange(server.asked, {}))
            if (one.service == Service::LOGIN)
                for (const auto& [name, account] : *server.memory["accounts"].table())
                    if (account["userId"] == one.fields["accountId"])
                        names += name + " ";
        return names;
    }
    // What the account server says to an SDK that asks it itself.
    std::string reply(const std::string& account) { return json::write(practice::accounts::letIn(server, account)); }

    StrictServer server;
    Ref<StandIn> extension;

private:
    std::string marker;
};

}

TEST_F(ChannelLogins, LeadFromTheSdkThroughTheAccountServerIntoTheGame)
{
    struct Says {
        const char* code;
        const char* level; // REPLY: what the account server said to the SDK
    };
    // A row follows two logins: setUp is what the client asks of the SDK while starting, login
    // what it asks at the press of the button, said what the SDK answers, and account who then
    // comes to the game.
    struct Case {
        const char* marker;
        const char* sdk;
        const char* setUp;
        const char* login;
        std::vector<Says> said;
        const char* account;
        const char* next; // the next time; none: the identity serves again
    };
    const char* const bridge = "InAppPurchase";
    // These SDKs ask the account server themselves and hand on its reply, so the account is the
    // one in the reply, "sdk", not one made from an id.
    const std::vector<Says> identified = {{"Login_Success", ""}, {"Identify_Json", "REPLY"}};
    // Where no reply is handed on, the account is made from the channel and what the SDK told: uin
    // 7 becomes 91:7, and the token t&k keeps its ampersand. On Android the status of 91 has no
    // id, so the 8 is what ndGetLoginUin answers.
    const Case cases[] = {
        {"ios91.js", bridge, "", R"(getProducts["login"])",
            {{"restoreFailed", R"(login?{"uin": 7, "guest": 0, "sessionID": "abc"})"}}, "91:7", ""},
        {"an91.js", "NdCommplatform",
            R"(init91SDK[100001,"000000000000000000000000000000000000000000000000",0] ndSetScreenOrientation[1])", "ndLogin[]",
            {{"NdLoginFunction", "0"}}, "91:8", ""},
        {"iosPP.js", bridge, "", R"(getProducts["login"])", {{"restoreFailed", "tokenId?REPLY"}}, "sdk",
            R"(getProducts["login"])"},
        {"anUC.js", "UCGameSDK",
            R"(setLogLevel["debug"] setOrientation["landscape"] setLoginUISwitch["widget"] initSDK[false,"debug",100001,10001,1001,"澜星队",true,true])",
            R"(login[false,"",null])", {{"UCGameSDKCallback", R"({"type": "login", "code": 0, "sid": "abc"})"}}, "uc:abc", ""},
        {"anDJ.js", "DownJoyPlatform", "initSDK[]", "login[]", identified, "sdk", "login[]"},
        {"an5P.js", "com.pokt.ane.androidFplom",
            R"(FplomInit["A001","00000000000000000000000000000000"] FplomInserver["S10000001"])", "FplomLogin[]",
            {{"login_result", "<?xml version='1.0'?><r><sign>abc</sign><token><![CDATA[t&k]]></token></r>"}}, "plom:t&k", ""},
        {"anWDJ.js", "WandoujiaPlatform", R"(initWdjSDK[100000001,"00000000000000000000000000000000"] doLogout[])", "doLogin[]",
            {{"DoLogin_Success", R"({"uid": "77", "token": "abc"})"}}, "wandoujia:77", ""},
        {"an360.js", "Commplatform360", "init360[]", "login[]", {{"login:0:abc:def", ""}}, "360:abc", "login[]"},
        {"anmi.js", "XiaoMiPlatform", R"(initMiSDK[10001,"00000000-0000-0000-0000-000000000000"])", "miLogin[]",
            {{"MiLogin_Success", "77|abc"}, {"IdentifyUser_Back", "REPLY"}}, "sdk", ""},
        {"anANT.js", "MuMaYiPlatform", R"(initSDK["Red"])", "login[]", identified, "sdk", ""},
        {"anBR.js", "BaoRuanPlatform", "initSDK[]", "login[]", {{"Login_Token", ""}, {"Identify_Json", "REPLY"}}, "sdk", ""},
        {"anYXDa017.js", "YouXiDuoPlatform", R"(initSDK["A017"])", "login[]", identified, "sdk", ""},
        {"an365You.js", "Zen365youPlatform", "initSDK[]", "login[false]", identified, "sdk", ""},
        {"an2324.js", "Platform2324", "initSDK[]", "login[]", identified, "sdk", ""},
        {"anBaidu.js", "BaiDuPlatform", "initSDK[]", "login[]", identified, "sdk", ""},
    };
    for (const Case& one : cases) {
        SCOPED_TRACE(one.marker);
        open(one.marker, one.sdk);
        EXPECT_EQ(asked(), one.setUp);
        extension->answers = {{"ndGetLoginUin", "8"}, {"ndGetSessionId", "abc"}};
        act("tap btn_login");
        EXPECT_EQ(asked(), one.login);
        for (const Says& said : one.said)
            says(said.code, text::replaced(said.level, "REPLY", reply("sdk")));
        EXPECT_EQ(logins(), std::string(one.account) + " ");

        comeBack();
        asked();
        act("tap btn_login\npass 0.5");
        EXPECT_EQ(asked(), one.next);
        // An SDK that is asked again has not answered yet, so nobody has come to the game;
        // otherwise the kept identity goes straight in.
        EXPECT_EQ(logins(), *one.next ? "" : std::string(one.account) + " ");
    }
}

TEST_F(ChannelLogins, StayWithTheChosenServerWhenTheManagerComesBackFromTheSdk)
{
    open("anWDJ.js", "WandoujiaPlatform");
    act("tap mc_select\ntap \"1区 老球馆\"\ntap btn_login");
    // The client wakes as it does after the SDK's own screen. This must not undo the choice made
    // before, so the login still goes to server 101.
    App::onActivate();
    Loop::settle();
    says("DoLogin_Success", R"({"uid": "77", "token": "abc"})");
    EXPECT_EQ(logins(), "wandoujia:77 ");
    EXPECT_EQ(Global::shardId, 101);
}

TEST_F(ChannelLogins, AreRefusedWithTheReason)
{
    open("anBR.js", "BaoRuanPlatform");
    // The message is shown as plain text: the tag in it stays visible and is not taken as markup.
    says("Identify_Json", R"({"ret": -1, "msg": "<b>过期"})");
    act("see 帐号登录错误:<b>过期\npass 4\ntap btn_login\nsee 帐号登录错误:<b>过期"); // the reply is kept for the run
    open("anBR.js", "BaoRuanPlatform");
    says("Identify_Json", R"({"ret": -3})");
    act("see 您的账号被冻结了!");
    open("anBR.js", "BaoRuanPlatform");
    says("Identify_Json", "what?");
    act("see 帐号登录错误");
    open("anWDJ.js", "WandoujiaPlatform");
    says("DoLogin_Error", "<b>没有网络");
    act("see <b>没有网络");
    // The server chosen here is full, so the login is refused but the identity stays; below, a
    // press with another server needs no new word from the SDK.
    act("tap mc_select\ntap \"2区 北极星\"");
    says("DoLogin_Success", R"({"uid": "77", "token": "abc"})");
    act("see 服务器爆满");
    EXPECT_EQ(logins(), "");
    act("tap mc_select\ntap \"4区 澜星之夜\"\ntap btn_login\npass 0.5");
    EXPECT_EQ(logins(), "wandoujia:77 ") << "the identity was kept";
}

TEST_F(ChannelLogins, Of360NeedANewCodeAndKeepItsTokenFresh)
{
    open("an360.js", "Commplatform360");
    // The part after the second colon is the code. Without one the login fails; with one but no
    // server chosen the client asks for a server, and the code serves for the later press on the
    // button.
    says("login:0:");
    act("see 帐号登录错误");
    says("login:0:abc");
    act("see 请选择区号再登录");
    EXPECT_EQ(logins(), "");
    act("tap btn_login\npass 0.5");
    EXPECT_EQ(logins(), "360:abc ");
    EXPECT_EQ(Global::_360Token + " " + Global::_360qihooId, "token-1 open-abc");
    comeBack();
    // This is 29 minutes and 10 seconds; by then the client has fetched a new token by itself,
    // though it is back at the login screen.
    Loop::pass(1'750'000);
    EXPECT_EQ(Global::_360Token, "token-after-refresh-1");
}

TEST_F(ChannelLogins, Of91OnIosSwitchAccounts)
{
    server.misbehave("silent 10 always"); // so nothing takes the screen's place
    open("ios91.js", "InAppPurchase");
    const char* const guest = R"(guest_login?{"uin": 7, "guest": 1, "sessionID": "abc"})";
    act("tap btn_login\ntap btn_login");
    EXPECT_EQ(asked(), R"(getProducts["login"])") << "one press in ten seconds";
    says("restoreFailed", guest);
    EXPECT_EQ(logins(), "91:7 ");
    EXPECT_EQ(make<Cookie>(4)->getCookies("loginCount").integer(), 1) << "a guest";

    act("pass 10\ntap btn_account");
    EXPECT_EQ(asked(), R"(getProducts["account_change"])");
    says("restoreFailed", R"(login?{"uin": 88, "guest": 0, "sessionID": "abd"})");
    EXPECT_EQ(logins(), "") << "first he chooses a server";
    act("tap btn_login\npass 0.5");
    EXPECT_EQ(logins(), "91:88 ");
    EXPECT_EQ(Accounts::getAccsKV(), std::vector<std::string> {"88"});

    says("restoreFailed", "login2?{}");
    readNotice();
    EXPECT_TRUE(Global::sessionID.empty());
    asked();
    // With the session gone the account button asks for a login, not for a change of account.
    act("tap btn_account");
    says("restoreFailed", guest);
    EXPECT_EQ(asked(), R"(getProducts["login"] getProducts["_91place"])");

    Global::userId = "u";
    for (const List<Value>& command : {List<Value> {"share", "text", "more"}, List<Value> {"feedback"}})
        tell("Engine", "requestANE", command);
    tell("Engine", "requestANEPP", List<Value> {"center"});
    tell("Engine", "addMoney", "u,100", "1");
    EXPECT_EQ(asked(), R"(getProducts["share","text"] getProducts["feedback"] startPayment["u,100",1])");
}

TEST_F(ChannelLogins, Of91OnAndroidWaitForTheVersionCheck)
{
    open("an91.js", "NdCommplatform");
    // Speaks as the version check, whose answer is XML with two numbers. After 0 and 4 the login
    // is held back; 0 and 0 sets it free.
    const auto checked = [this](int response, int state) {
        says("NdAppVersionUpdateFunction",
            "<r><responseCode>" + std::to_string(response) + "</responseCode><statusCode>" + std::to_string(state)
                + "</statusCode></r>");
    };
    says("NdInitFunction", "0");
    checked(0, 4);
    act("see 新版本更新检测失败\npass 3");
    asked();
    act("tap btn_login\nsee 版本更新监测中...\npass 3");
    EXPECT_EQ(asked(), "");
    checked(0, 0);
    extension->answers = {{"ndGetLoginUin", "8"}, {"ndGetSessionId", "abc"}};
    // After the account button a login is kept without going into the game, even when it is told
    // twice. Cancelling drops it, and the login told after that goes in at once.
    act("tap btn_account");
    says("NdLoginFunction", "0");
    says("NdLoginFunction", "0");
    EXPECT_EQ(logins(), "") << "another account is only kept";
    says("NdLoginFunction", "-12");
    act("see 取消登录.");
    EXPECT_EQ(Global::sessionID, "");
    says("NdLoginFunction", "0");
    EXPECT_EQ(logins(), "91:8 ");

    asked();
    Global::userId = "u";
    tell("Engine", "addMoney", "u,100", "1");
    // The order number is not known beforehand, so just its form is compared: groups of 8, 4, 4, 4
    // and 12 hexadecimal digits.
    EXPECT_TRUE(std::regex_match(
        asked(), std::regex(R"(ndUniPayForCoin\["[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}",0,"u,100"\])")));
    EXPECT_FALSE(Global::_91puase);

    Global::socketHaveDisconnet = true;
    shell().respondToReConnect();
    Loop::pass(700);
    EXPECT_EQ(logins(), "91:8 ") << "unseen, after a lost link";
    checked(0, 5);
    act("see 强制更新中");
}

TEST_F(ChannelLogins, OthersBuyCouponsThroughTheSdk)
{
    open("an5P.js", "com.pokt.ane.androidFplom");
    asked();
    // The number after the comma reaches the SDK twice, as it is and with an S before it; the 1 in
    // front is the second value.
    tell("Engine", "addMoney5P", "u,100", "1");
    EXPECT_EQ(asked(), R"(FplomPay[1,"100","S100"])");
    open("anUC.js", "UCGameSDK");
    asked();
    Global::userId = "u";
    tell("Engine", "buyTicketForUC", {}, "30");
    EXPECT_EQ(asked(), R"(pay[false,30,1001,"u","","","100-ucan"])");
}

TEST_F(ChannelLogins, WithoutAChannelThePurchaseServiceTellsOfTheDevice)
{
    open("iosApp.js", "InAppPurchase");
    // Named with its class, since the open of this fixture hides the one of the base class.
    const Ref<Hearing> main = this->OnClient::open("Main", {"weiXin"});
    // One callback brings several kinds of news, told apart by their text. The device's id alone
    // is not passed on; it waits for the MAC part, and then both are there.
    says("restoreFailed", "<device-1>");
    EXPECT_TRUE(Global::macInfoReq.none());
    says("restoreFailed", "MAC:01:02;");
    EXPECT_EQ(Global::macInfoReq["device"].text() + " " + Global::macInfoReq["mac"].text(), "<device-1> MAC:01:02;");
    says("restoreFailed", "CAN");
    EXPECT_TRUE(Global::appJB);
    says("restoreFailed", "WET");
    act("see 恭喜经理,分享成功!");
    EXPECT_EQ(main->heard.size(), 1u);
    says("restoreFailed", "IP5");
    EXPECT_EQ(client->stage->stageWidth(), 1136);
    // Put back by hand, as the destructor of the fixture does not do it.
    PadTest::iphone5 = false;
}
