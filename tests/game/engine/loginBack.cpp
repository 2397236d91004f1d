// The first screen, played against the practice server's account calls.
#include "engine/login/LoginBack.h"
#include "client.h"
#include "common/Service.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/util/Cookie.h"
#include "display/TextField.h"
#include "drive/Script.h"
#include "engine/login/Accounts.h"
#include "engine/login/MailAddress.h"
#include "platform/Text.h"
#include "practice/Accounts.h"
#include "server.h"

#include <sstream>

namespace {

class LoginScreen : public OnClient {
protected:
    ~LoginScreen() override
    {
        client.reset();
        Global::internet = true;
        Global::macInfoReq = {};
        PadTest::sysDeviceID = PadTest::sysMac = "n";
        Global::appJB = false;
    }
    void open()
    {
        client.reset();
        start({{"web", server.web()}, {"lanWeb", server.web()}});
        readNotice();
    }
    void comeBack()
    {
        shell().respondToReLogin();
        readNotice();
    }
    void readNotice()
    {
        Loop::pass(600);
        if (LoadingBar::blocking) // a login that began by itself waits for the game server
            Loop::pass(5'000);
        if (!shown("noticePane").empty())
            act("tap \"确 定\"");
    }
    // Lines of a script; gives what they print.
    std::string act(const std::string& lines)
    {
        std::ostringstream printed;
        Script script(client->stage, printed);
        for (const std::string& line : text::split(lines, "\n"))
            script.run(line);
        return printed.str();
    }
    std::vector<Ref<DisplayObject>> shown(const std::string& object) { return Script(client->stage, std::cout).find(object); }
    void fill(std::initializer_list<std::pair<const char*, const char*>> fields)
    {
        for (const auto& [field, text] : fields) {
            const Ref<TextField> found = shown(field).at(0).as<TextField>();
            found->text(text);
        }
    }
    void registers(const char* name, const char* password, bool remembered = true)
    {
        if (shown("mc_reg").empty())
            act("tap mc_login/regBtn");
        fill({{"accountNameTxt", name}, {"mc_reg/pwdTxt", password}, {"repwdTxt", password}, {"emailTxt", "me@lanxing.cn"}});
        if (remembered && shown("mc_reg/ck_login/gou").empty())
            act("tap mc_reg/ck_login");
        act("tap mc_reg/regBtn\npass 0.5");
    }
    // The account ids that came to the game server since the last time.
    std::string logins()
    {
        std::string ids;
        for (const PracticeServer::Asked& asked : std::exchange(server.asked, {}))
            if (asked.service == Service::LOGIN)
                ids += asked.fields["accountId"].text() + "@" + asked.fields["shardId"].text() + " ";
        return ids;
    }
    StrictServer server;
};

}

TEST_F(LoginScreen, ANewcomerRegistersAndIsInByHimselfTheNextTime)
{
    server.misbehave("silent 10 always"); // so nothing takes the screen's place
    open();
    act("tap mc_reg/ck_login\ntap accountNameTxt\ntype 澜海\nkey enter\ntype secret1\nkey enter\ntype secret1\nkey enter");
    act("type me@lanxing.cn\nkey tab\npass 0.5");
    EXPECT_EQ(logins(), "") << "the tabulator only leads to the first field again";
    act("key tab\nkey tab\nkey tab\nkey enter\npass 0.5");
    EXPECT_EQ(logins(), "20001@100 ");
    EXPECT_TRUE(make<Cookie>(4)->isCookieExist("hasAccount"));

    open();
    EXPECT_EQ(logins(), "20001@100 ");
    const std::string printed = act("tree loginBack\ntext loginBack");
    EXPECT_NE(printed.find("澜海"), printed.npos);
    EXPECT_EQ(printed.find("secret1"), printed.npos) << "a password is printed";

    comeBack();
    EXPECT_EQ(logins(), "") << "only the first list of a run does that";
    act("tap loginBtn\npass 0.5");
    EXPECT_EQ(logins(), "20001@100 ");
}

TEST_F(LoginScreen, WaitsForTheKeyOfThePasswordsAndThenLogsHimIn)
{
    server.misbehave("silent 10 always");
    std::string key;
    std::atomic<bool> open = true;
    const auto find = [&](const std::string&) -> Vault::Found { return {open, open ? key : ""}; };
    const Vault vault {find, [&](const std::string&, const std::string& secret) { return !(key = secret).empty(); }};
    const auto begin = [&](bool opens) {
        client.reset();
        open = opens;
        start({{"web", server.web()}}, vault);
        readNotice();
    };
    begin(true);
    registers("wang", "secret1");
    Accounts::pow = "secret1";
    Accounts::autoLogin = true;
    Accounts::saveAcc("wang");
    logins();
    begin(false);
    EXPECT_EQ(takeReports().size(), 1u);
    EXPECT_EQ(logins(), "");
    EXPECT_EQ(shown("ck_save/gou").size(), 1u) << "it is still remembered";
    open = true;
    passwords::of("wang");
    Loop::pass(500);
    EXPECT_EQ(logins(), "20001@100 ");
}

TEST_F(LoginScreen, SaysWhatIsWrongWithWhatWasTyped)
{
    open();
    const auto tries = [this](const char* pane, const std::string& fields, const char* says) {
        std::vector<std::string> texts = text::split(fields, "|");
        const std::vector<const char*> names = std::string(pane) == "mc_reg"
            ? std::vector {"mc_reg/accountNameTxt", "mc_reg/pwdTxt", "mc_reg/repwdTxt", "mc_reg/emailTxt"}
            : std::vector {"mc_login/userNameTxt", "mc_login/pwdTxt"};
        for (std::size_t i = 0; i < names.size(); ++i)
            fill({{names[i], texts[i].c_str()}});
        act(std::string("tap ") + (std::string(pane) == "mc_reg" ? "mc_reg/regBtn" : "loginBtn") + "\nsee " + says
            + " 1\npass 4");
    };
    tries("mc_reg", "|secret|secret|a@b.c", "用户名不能为空!!!");
    tries("mc_reg", "my name|||", "用户名不能有空格");
    tries("mc_reg", "my　name|||", "用户名不能有空格");
    tries("mc_reg", "my.name|||", "用户名不能有点");
    tries("mc_reg", "name|||", "密码不能为空!!!");
    tries("mc_reg", "name|12345|12345|a@b.c", "密码长度至少六位!!!");
    tries("mc_reg", "name|123456|123457|a@b.c", "两次输入密码不相同!!!");
    tries("mc_reg", "name|123456|123456|a@b", "邮箱格式不正确!!!");
    EXPECT_EQ(logins(), "");
    act("tap mc_reg/backBtn");
    tries("mc_login", "  |123456", "用户名不能为空!!!");
    tries("mc_login", "my.name|12345", "密码长度至少六位!!!");
    tries("mc_login", "my.name|123456", "用户名或者密码不对");
    server.memory["accounts"].set("ice", {{"userId", 7}, {"frozen", true}});
    practice::accounts::setPassword(server.memory["accounts"]["ice"], "123456");
    tries("mc_login", "ice|123456", "您的账号被冻结了!");
    EXPECT_EQ(logins(), "");
}

TEST_F(LoginScreen, FindsAMailAddressAnywhereInTheText)
{
    for (const char* const good : {"a@b.c", "me: first.last+tag@mail-1.lanxing.cn!", "x@y@z.cn", "_@_._"})
        EXPECT_TRUE(holdsMailAddress(good)) << good;
    for (const char* const bad : {"", "a@b", "@b.c", "a@.c", "a@b.", "a b.c", "a@b-c", "a-@b.c", "a@b..c"})
        EXPECT_FALSE(holdsMailAddress(bad)) << bad;
}

TEST_F(LoginScreen, AnAccountCallWithoutAnAnswerCanBeTriedAgain)
{
    open();
    registers("amy", "secret1");
    logins();
    for (const char* const trouble : {"web-silent", "web-cut", "web-error", "web-garbage"}) {
        server.misbehave(std::string(trouble) + " /apple/padLogin");
        comeBack();
        act("tap loginBtn\nsee 账号服务器没有回应 21\npass 3");
        EXPECT_EQ(logins(), "") << trouble;
        act("tap loginBtn\npass 0.5");
        EXPECT_EQ(logins(), "20001@100 ") << trouble << ": what was typed is still there";
    }
    EXPECT_EQ(takeReports().size(), 1u) << "of the reply that cannot be read";
}

TEST_F(LoginScreen, TheServerListIsAskedForUntilItComes)
{
    open();
    registers("amy", "secret1");
    server.misbehave("web-cut /apple/getShard always");
    open();
    act("see 服务器没有回应");
    Loop::pass(60'000);
    server.behave();
    Loop::pass(60'000);
    EXPECT_TRUE(shown("mc_select").empty()) << "it is asked for six times";
    act("tap userNameTxt\ntype bob\ntap btn_retry\nwait mc_select");
    EXPECT_EQ(act("text userNameTxt"), "bob\n") << "typed while he waited, in place of the last name";
}

TEST_F(LoginScreen, ServersAreChosenAndRemembered)
{
    open();
    EXPECT_EQ(act("text mc_s/txt_name"), "4区 澜星之夜\n") << "the last one of the list, for a new manager";
    act("tap mc_select\ntap \"2区 北极星\"");
    registers("amy", "secret1");
    act("see 服务器爆满\ntap mc_select\ntap \"3区 深蓝海岸\"");
    act("tap mc_reg/regBtn\nsee 服务器维护中\ntap mc_select\ntap \"1区 老球馆\"\ntap mc_reg/regBtn\npass 0.5");
    EXPECT_EQ(logins(), "20001@101 ");

    comeBack();
    EXPECT_EQ(act("text mc_s/txt_name"), "1区 老球馆\n");
    act("tap mc_select\ntap \"4区 澜星之夜\"\ntap loginBtn\npass 0.5");
    EXPECT_EQ(logins(), "20001@100 ");
    comeBack();
    act("tap mc_myser\npass 0.2\ntap \"1区 老球馆\"\ntap loginBtn\npass 0.5");
    EXPECT_EQ(logins(), "20001@101 ");
    comeBack();
    server.misbehave("late 16");
    registers("bob", "secret2");
    act("pass 6\ntap mc_select\ntap \"4区 澜星之夜\"\npass 9");
    EXPECT_EQ(logins(), "20002@101 20002@100 ") << "a login that is under way goes to the server that he chooses";
    comeBack();
    EXPECT_EQ(act("text mc_s/txt_name"), "4区 澜星之夜\n") << "his club is there";
}

TEST_F(LoginScreen, GuestsPlayAtOnceAndMayRegisterLater)
{
    open();
    act("tap mc_select\ntap \"1区 老球馆\"\ntap btn_fast\npass 0.5");
    EXPECT_EQ(logins(), "20001@101 ");
    for (int count = 2; count <= 4; ++count) {
        comeBack();
        act("tap btn_fast\npass 0.5");
        EXPECT_EQ(logins(), "20001@101 ");
    }
    comeBack();
    act("tap btn_fast\nsee 建议注册正式用户\ntap \"同意\"\npass 1");
    EXPECT_EQ(logins(), "");
    act("tap btn_fast\nsee 建议注册正式用户\ntap \"不同意\"\npass 0.5");
    EXPECT_EQ(logins(), "20001@101 ");

    server.memory["accounts"].set("taken", {{"userId", 7}});
    comeBack();
    registers("taken", "secret1");
    act("see 已经有人用了\nsee 建议清除体验帐号数据\ntap \"重试\"\nwait mc_serPane\ntap btn_back");
    registers("amy", "secret1");
    EXPECT_EQ(logins(), "20001@101 ") << "the guest's account is amy's now";
    EXPECT_FALSE(make<Cookie>(4)->isCookieExist("random_accountName"));
    EXPECT_FALSE(make<Cookie>(4)->isCookieExist("loginCount"));
}

TEST_F(LoginScreen, HelpsWithPasswordsAndMail)
{
    open();
    registers("amy", "secret1");
    server.memory["accounts"]["amy"].set("email", "");
    server.misbehave("web-cut /newUser/getNotice");
    comeBack();
    act("tap userNameTxt\ntap pwdTxt\nwait mailBtn");
    struct Case {
        const char* fields;
        const char* says;
    };
    const auto tries = [this](const char* pane, std::vector<const char*> names, std::initializer_list<Case> cases) {
        for (const Case& one : cases) {
            const std::vector<std::string> texts = text::split(one.fields, "|");
            for (std::size_t i = 0; i < names.size(); ++i)
                fill({{(std::string(pane) + "/" + names[i]).c_str(), texts[i].c_str()}});
            act(std::string("tap ") + pane + "/okBtn\nsee " + one.says);
        }
    };
    act("tap modifyBtn");
    tries("modifyPwd", {"accountNameTxt", "oldPwdTxt", "newPwdTxt", "repwdTxt"},
        {{"|||", "账号不能为空"}, {"amy|||", "旧密码不能为空"}, {"amy|old||", "新密码不能为空"},
            {"amy|old|new|", "请再输入一次新密码"}, {"amy|old|new|other", "两次输入的新密码不一致"},
            {"amy|old|new|new", "旧密码不对"}, {"amy|secret1|new|new", "修改成功"}});
    act("tap \"确定\"\ntap modifyPwd/backBtn\ntap mailBtn");
    tries("mail", {"accountNameTxt", "pwdTxt", "mailTxt"},
        {{"||", "账号不能为空"}, {"amy||me", "邮箱格式不正确"}, {"amy|no|me@lanxing.cn", "密码不对"},
            {"amy|new|me@lanxing.cn", "增加保密邮箱成功"}, {"amy|new|me@lanxing.cn", "已经设置过保密邮箱了"}});
    act("tap mail/backBtn\ntap userNameTxt\ntap pwdTxt\npass 0.5\ntap findPwdBtn");
    tries("findPwd", {"accountNameTxt", "mailTxt"},
        {{"|", "账号不能为空"}, {"amy|me", "邮箱格式不正确"}, {"nobody|me@lanxing.cn", "邮箱不对或者未注册保密邮箱"},
            {"amy|you@lanxing.cn", "邮箱不符合或者未注册保密邮箱"}, {"amy|me@lanxing.cn", "密码已经重置"}});
    EXPECT_EQ(act("text findPwd/mailTxt"), "\n");
    const std::string letter = act("text noticePane"), mark = "新密码：";
    const std::string password = letter.substr(letter.find(mark) + mark.size(), 6);
    act("tap \"确 定\"\ntap findPwd/backBtn\nread userNameTxt amy\nfill pwdTxt " + password);
    logins();
    act("tap loginBtn\npass 0.5");
    EXPECT_EQ(logins(), "20001@100 ");
}

TEST_F(LoginScreen, LogsInAgainUnseenAfterALostLink)
{
    open();
    registers("amy", "secret1");
    logins();
    const auto loseLink = [this] {
        Global::socketHaveDisconnet = true;
        shell().respondToReConnect();
        Loop::pass(700);
    };
    for (const char* const time : {"first", "second"}) {
        loseLink();
        EXPECT_EQ(logins(), "20001@100 ") << time << " time; the password is not remembered on the device";
        EXPECT_TRUE(shown("loginBack").empty());
    }
    server.misbehave("web-silent /apple/getShard always");
    loseLink();
    Loop::pass(10'000);
    EXPECT_FALSE(LoadingBar::blocking) << "the list is asked for again while he plays";
    server.behave();
    logins();
    Global::serverPort = 1; // until the list has come
    loseLink();
    act("pass 5\nsee 正在重新连接\npass 5\ngone PopBox");
    EXPECT_EQ(logins(), "20001@100 ");
    practice::accounts::setPassword(server.memory["accounts"]["amy"], "changed");
    loseLink();
    act("see 用户名或者密码不对\nwait loginBtn");
    practice::accounts::setPassword(server.memory["accounts"]["amy"], "secret1");
    server.misbehave("web-cut /apple/padLogin");
    loseLink();
    act("see 账号服务器没有回应\nwait loginBtn");

    act("tap \"确 定\"\ntap mc_login/regBtn\ntap mc_select\ntap \"1区 老球馆\"\ntap btn_fast\npass 0.5");
    EXPECT_EQ(logins(), "20002@101 ");
    for (const char* const time : {"first", "second"}) {
        loseLink();
        EXPECT_EQ(logins(), "20002@101 ") << time << " time, as the guest and on his server";
    }
}

TEST_F(LoginScreen, LogsNobodyInWhoTypedWhileHeWaitedForTheServers)
{
    open();
    registers("amy", "secret1", false);
    logins();
    server.misbehave("web-cut /apple/getShard");
    open();
    fill({{"userNameTxt", "bob"}});
    act("tap btn_retry\nwait mc_select");
    App::onActivate();
    Loop::settle();
    EXPECT_EQ(logins(), "");
}

TEST_F(LoginScreen, RememberedAccountsAreChosenOnceTheServersAreKnown)
{
    open();
    act("tap mc_select\ntap \"1区 老球馆\"");
    registers("amy", "secret1");
    comeBack();
    act("tap mc_select\ntap \"4区 澜星之夜\"");
    registers("bob", "secret2");
    server.misbehave("web-cut /apple/getShard");
    comeBack();
    logins();
    act("tap mc_accs\npass 0.2");
    EXPECT_TRUE(shown("\"amy\"").empty()) << "she would be sent to his server";
    act("tap btn_retry\nwait mc_select\ntap mc_accs\npass 0.2\ntap \"amy\"\ntap loginBtn\npass 0.5");
    EXPECT_EQ(logins(), "20001@101 ");
}

TEST_F(LoginScreen, AsksForTheServersOnceMoreWhenTheManagerComesBack)
{
    open();
    registers("amy", "secret1");
    comeBack();
    fill({{"userNameTxt", "bob"}});
    App::onActivate();
    Loop::settle();
    EXPECT_EQ(act("text userNameTxt"), "amy\n");
    fill({{"userNameTxt", "bob"}});
    App::onActivate();
    Loop::settle();
    EXPECT_EQ(act("text userNameTxt"), "bob\n") << "only the first time";

    comeBack();
    server.misbehave("web-cut /apple/getShard always");
    App::onActivate();
    Loop::pass(70'000);
    act("tap mc_select\nwait mc_serPane");
}

TEST_F(LoginScreen, ATestBuildGoesThroughTheLocalPages)
{
    std::ofstream(home + "/application/lan.js") << "";
    open();
    EXPECT_EQ(act("text mc_s/txt_name"), "hot\n");
    Global::serverPort = server.port();
    registers("amy", "secret1");
    EXPECT_EQ(logins(), "20001@100 ");
}

TEST_F(LoginScreen, RestsWhenNobodyTouchesIt)
{
    open();
    Loop::pass(40'000);
    client->stage->refresh();
    client->stage->paintsByItself = true;
    const int before = client->stage->timings().pictures;
    Loop::pass(20'000);
    EXPECT_EQ(client->stage->timings().pictures, before);
}
