#include "practice/Accounts.h"

#include "platform/Text.h"

namespace practice {

namespace {

Value result(int ret, const std::string& msg = "")
{
    return {{"ret", ret}, {"msg", msg}};
}

bool exists(const PracticeServer& server, const Value& name)
{
    return server.memory["accounts"].has(name.text());
}

bool knows(const PracticeServer& server, const Value& name, const Value& password)
{
    return exists(server, name) && accounts::hasPassword(server.memory["accounts"][name.text()], password.text());
}

Value serverList(PracticeServer& server, const Value&)
{
    struct Row {
        int id;
        const char* name;
        int state; // 0 quiet, 1 busy, 2 full, 3 under maintenance
        const char* colour;
        bool recommended;
    };
    // The client takes the last one when the manager has none yet.
    constexpr Row rows[] = {{101, "1区 老球馆", 1, "#ffc845", false}, {102, "2区 北极星", 2, "#ff6b5e", false},
        {103, "3区 深蓝海岸", 3, "#9d9d9d", false}, {100, "4区 澜星之夜", 0, "#1eff00", true}};
    const List<Value> servers;
    for (const Row& row : rows)
        servers.push({{"sharId", row.id}, {"serverIp", "127.0.0.1"}, {"serverPort", server.port()}, {"serverName", row.name},
            {"st", row.state}, {"color", row.colour}, {"recommend", row.recommended ? "1" : "0"}});
    return {{"servers", servers}};
}

// No mail is sent. The login screen asks for the notice right after a reset, and the letter stands there; who asks later, or for
// another account, does not see it.
struct Letter {
    std::string account, password;
};

std::string textOf(const Letter& letter)
{
    return "<font color='#ffc845' size='26'>您的新密码</font><br><br>练习服务器不寄邮件，密码只在这里显示一次。<br><br>· "
           "账号："
        + text::escaped(letter.account) + "<br>· 新密码：<font color='#ff8000'>" + letter.password
        + "</font><br><br>想换一个，用登录画面上的“修改密码”。";
}

Value notice(PracticeServer& server, const Value& form)
{
    const std::string text
        = "<font color='#ffc845' size='26'>新赛季今晚开哨！</font><br><br>经理，欢迎来到澜星队的训练馆。<br><br>"
          "· 新建球队即可签下一位<font color='#ff8000'>巨星</font><br>· 每天签到，资金免费领<br>"
          "· 球队到15级，职业联赛等您来战<br><br>祝您场场大胜！";
    const Letter letter = std::exchange(server.state<Letter>(), {});
    const bool hasLetter = !letter.account.empty() && form["userName"] == letter.account;
    const Value mail = server.memory["accounts"][form["userName"].text()]["email"];
    return {{"notice", hasLetter ? textOf(letter) : form["notice"] == 1 ? text : ""}, {"hasMail", mail.truth() ? 1 : 0}};
}

Value login(PracticeServer& server, const Value& form)
{
    // A device still knows its guest after the clubs were deleted: he begins anew.
    if (const std::string name = form["accountName"].text();
        name.starts_with("guest") && form["password"] == name && !exists(server, name))
        accounts::setPassword(accounts::of(server, name), name);
    if (!knows(server, form["accountName"], form["password"]))
        return result(-1, "用户名或者密码不对");
    if (server.memory["accounts"][form["accountName"].text()]["frozen"].truth())
        return result(-3, "账号被冻结");
    return accounts::letIn(server, form["accountName"].text());
}

Value taken()
{
    return result(-1, "经理，这个用户名已经有人用了，换一个吧！");
}

Value registration(PracticeServer& server, const Value& form)
{
    if (exists(server, form["accountName"]))
        return taken();
    Value account = accounts::of(server, form["accountName"].text());
    accounts::setPassword(account, form["password"].text());
    account.set("email", form["email"]);
    return accounts::letIn(server, form["accountName"].text());
}

Value guest(PracticeServer& server, const Value&)
{
    std::size_t number = server.memory["accounts"].table()->size() + 1;
    while (exists(server, "guest" + std::to_string(number)))
        ++number;
    const std::string name = "guest" + std::to_string(number);
    accounts::setPassword(accounts::of(server, name), name);
    Value reply = accounts::letIn(server, name);
    reply.set("accountName", name);
    return reply;
}

// The guest's club stays: only the name and the password change.
Value upgrade(PracticeServer& server, const Value& form)
{
    if (exists(server, form["accountName"]))
        return taken();
    if (!knows(server, form["testName"], form["testPassword"]))
        return result(-1, "升级失败");
    Value accounts = server.memory["accounts"];
    Value account = accounts[form["testName"].text()];
    accounts.set(form["testName"].text(), Value::emptyTable()); // a device that missed the answer does not begin anew
    accounts::setPassword(account, form["password"].text());
    account.set("email", form["email"]);
    accounts.set(form["accountName"].text(), account);
    return accounts::letIn(server, form["accountName"].text());
}

Value changePassword(PracticeServer& server, const Value& form)
{
    if (!knows(server, form["account_name"], form["oldpassword"]))
        return result(-1);
    if (!(form["password"] == form["confirmPassword"]))
        return result(-2);
    accounts::setPassword(accounts::of(server, form["account_name"].text()), form["password"].text());
    return result(0);
}

Value bindMail(PracticeServer& server, const Value& form)
{
    if (!knows(server, form["account_name"], form["password"]))
        return result(-1);
    Value account = accounts::of(server, form["account_name"].text());
    if (account["email"].truth())
        return result(-2);
    account.set("email", form["email"]);
    return result(0);
}

Value resetPassword(PracticeServer& server, const Value& form)
{
    const Value account = server.memory["accounts"][form["account_name"].text()];
    if (!account["email"].truth())
        return result(-1);
    if (!(account["email"] == form["email"]))
        return result(-3);
    const std::string fresh = std::to_string(100'000 + server.random(900'000));
    accounts::setPassword(account, fresh);
    server.state<Letter>() = {form["account_name"].text(), fresh};
    return result(0);
}

// The pages of a test build. The first two are asked for their effect, the last one answers in a text of its own.
Value pageOfNothing(PracticeServer&, const Value&)
{
    return "ok";
}

Value lanGame(PracticeServer& server, const Value& form)
{
    const Value login = accounts::letIn(server, form["accountName"].text());
    std::string text = "login {";
    for (const char* const name : {"userId", "key", "time"})
        text += std::string(name) + ":\"" + login[name].text() + "\" ";
    return text + "}";
}

// A channel's own accounts: whoever the channel's SDK let in is let in here too.
Pages::Page channel(const std::string& name, const char* field, int success = 0)
{
    return [=](PracticeServer& server, const Value& form) {
        if (!form[field].truth())
            return result(-1, "渠道登录信息无效");
        Value reply = accounts::letIn(server, name + ":" + form[field].text());
        reply.set("ret", success);
        return reply;
    };
}

Value login360(PracticeServer& server, const Value& form)
{
    Value reply = channel("360", "code")(server, form);
    reply.set("token", "token-1");
    reply.set("refresh", "refresh-1");
    reply.set("openid", "open-" + form["code"].text());
    return reply;
}

Value renew360(PracticeServer&, const Value& form)
{
    return {{"ret", 0}, {"token", "token-after-" + form["refresh"].text()}};
}

const Pages pages = {
    {"/apple/getShard", serverList},
    {"/new91/getShard", serverList},
    {"/newUser/getNotice", notice},
    {"/apple/padLogin", login},
    {"/newUser/padReg", registration},
    {"/apple/RamdonReg", guest},
    {"/apple/RegCommit", upgrade},
    {"/newUser/changePwd", changePassword},
    {"/newUser/setMail", bindMail},
    {"/newUser/getpwdByEamil", resetPassword},
    {"/getDevice.php", pageOfNothing},
    {"/login_ipad.php", pageOfNothing},
    {"/reg_ipad.php", pageOfNothing},
    {"/select.php", pageOfNothing},
    {"/game.php", lanGame},
    {"/new91/login", channel("91", "uin", 1)},
    {"/ucan/login", channel("uc", "sid")},
    {"/plom/login", channel("plom", "token")},
    {"/wandoujia/login", channel("wandoujia", "uid")},
    {"/mi/login", channel("mi", "uid")},
    {"/api360/login", login360},
    {"/api360/renewal", renew360},
};

}
}
