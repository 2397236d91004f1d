#include "engine/login/OwnLogin.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/Cookie.h"
#include "common/util/ObjUtil.h"
#include "engine/login/Accounts.h"
#include "engine/login/LoginBack.h"
#include "engine/login/MailAddress.h"
#include "engine/login/ServerPane.h"
#include "platform/Text.h"

namespace {

constexpr int shortestPassword = 6;
constexpr const char* guestKey = "random_accountName";

std::string guestName()
{
    const Value name = make<Cookie>(4)->getCookies(guestKey);
    return name.none() ? "" : name.text();
}

void forgetGuest()
{
    for (const char* const kept : {guestKey, "guestShard", "guestClub"})
        make<Cookie>(4)->removeCookies(kept);
}

bool refuse(const std::string& why)
{
    CommonUIGet::alertBox(why);
    return false;
}

bool checkUser(const std::string& name, const std::string& password)
{
    if (name.empty())
        return refuse("用户名不能为空!!!");
    if (password.empty())
        return refuse("密码不能为空!!!");
    return text::length(password) >= shortestPassword || refuse("密码长度至少六位!!!");
}

bool checkNewName(const std::string& name)
{
    if (name.find(' ') != name.npos || name.find("\u3000") != name.npos)
        return refuse("用户名不能有空格");
    return name.find('.') == name.npos || refuse("用户名不能有点");
}

// A box of the art with a tick in it.
Ref<DisplayObject> tick(const Ref<Clip>& box)
{
    return box->child<DisplayObject>("gou");
}

}

OwnLogin::OwnLogin(LoginBack& screen)
    : screen_(screen)
    , login_(screen.front->child<Clip>("mc_login"))
    , reg_(screen.front->child<Clip>("mc_reg"))
    , account_(login_, {"pwdTxt"}, [this] { login(); })
    , newAccount_(reg_, {"pwdTxt", "repwdTxt"}, [this] { reg(); })
    , save_(login_->child<Clip>("ck_save"))
    , auto_(login_->child<Clip>("ck_login"))
    , autoAnew_(reg_->child<Clip>("ck_login"))
    , accounts_(make<SelectPane>())
{
    tick(save_)->visible(false);
    tick(auto_)->visible(false);
    tick(autoAnew_)->visible(false);
    account_["userNameTxt"]->text(Accounts::acc);
    for (const char* const part : {"mailBtn", "emailTxt", "findPwdBtn", "findNameTxt"})
        login_->find(part)->visible(false); // until it is known which of the two he needs
    for (const char* const caption : {"emailTxt", "findNameTxt"})
        login_->find(caption)->deaf = true; // it lies on its button
    make<Cookie>(4)->isCookieExist("hasAccount") ? goLogin() : goReg();
    account_["userNameTxt"]->on(events::focusOut, [this] { onName(); });
    login_->child<Clip>("mc_accs")->child<DisplayObject>("field")->deaf = true; // the list opens below the whole field
}

void OwnLogin::wireAccounts()
{
    Value names = Value::emptyTable();
    for (const std::string& name : Accounts::getAccsKV())
        names.set(name, text::escaped(name));
    const Ref<Clip> arrow = ObjUtil::partButton(login_->child<Clip>("mc_accs"));
    accounts_->autoW = false;
    accounts_->iw = arrow->width();
    accounts_->showParent = &screen_;
    accounts_->setUI(arrow, account_["userNameTxt"]);
    accounts_->setData(names);
    accounts_->selectedCall = [this] {
        Accounts::setAcc(accounts_->val().text());
        onAccount();
    };
}

void OwnLogin::wire()
{
    wireAccounts();
    ObjUtil::partButton(login_->child<Clip>("loginBtn"), [this] { login(); });
    ObjUtil::partButton(login_->child<Clip>("regBtn"), [this] { goReg(); });
    ObjUtil::partButton(reg_->child<Clip>("regBtn"), [this] { reg(); });
    ObjUtil::partButton(reg_->child<Clip>("backBtn"), [this] { goLogin(); });
    ObjUtil::partButton(reg_->child<Clip>("btn_fast"), [this] { fastLogin(); });
    ObjUtil::partButton(login_->child<Clip>("ck_save"), [this] { checkBoxClick(save_); });
    ObjUtil::partButton(login_->child<Clip>("ck_login"), [this] { checkBoxClick(auto_); });
    ObjUtil::partButton(reg_->child<Clip>("ck_login"), [this] { checkBoxClick(autoAnew_); });
}

void OwnLogin::goLogin()
{
    login_->visible(true);
    reg_->visible(false);
}

void OwnLogin::goReg()
{
    login_->visible(false);
    reg_->visible(true);
}

// --- The account in hand --------------------------------------------------------------------------------------------

void OwnLogin::showAccount()
{
    account_["userNameTxt"]->text(Accounts::acc);
    tick(auto_)->visible(Accounts::autoLogin);
    showPassword();
}

void OwnLogin::showPassword()
{
    account_["pwdTxt"]->text(Accounts::pow);
    tick(save_)->visible(!Accounts::pow.empty() || Accounts::waits);
}

// Late, as the system guards them. What he typed or chose meanwhile stays.
void OwnLogin::passwordsCame(bool thenLogin)
{
    if (typed() || !Accounts::waits)
        return;
    Accounts::setShard(Accounts::shardId);
    showPassword();
    if (thenLogin && login_->visible() && autoLogin() && !Accounts::pow.empty())
        login();
}

void OwnLogin::fill(const std::string& name, const std::string& password)
{
    account_["userNameTxt"]->text(name);
    account_["pwdTxt"]->text(password);
}

bool OwnLogin::savesPassword() const
{
    return tick(save_)->visible();
}

bool OwnLogin::autoLogin() const
{
    return tick(auto_)->visible();
}

// Without the password nobody can be logged in by himself.
void OwnLogin::checkBoxClick(const Ref<Clip>& box)
{
    const bool ticked = !tick(box)->visible();
    tick(box)->visible(ticked);
    if (ticked && box == auto_)
        tick(save_)->visible(true);
    if (!ticked && box == save_)
        tick(auto_)->visible(false);
}

std::string OwnLogin::name() const
{
    return account_["userNameTxt"]->text();
}

bool OwnLogin::typed() const
{
    return name() != Accounts::acc || account_["pwdTxt"]->length() > 0;
}

void OwnLogin::hasMail(bool has)
{
    for (const char* const part : {"mailBtn", "emailTxt"})
        login_->find(part)->visible(!has);
    for (const char* const part : {"findPwdBtn", "findNameTxt"})
        login_->find(part)->visible(has);
}

// --- In ------------------------------------------------------------------------------------------------------------

void OwnLogin::login()
{
    if (!screen_.checkServers())
        return;
    LoginBack::uname = account_.text("userNameTxt");
    LoginBack::pwd = account_.text("pwdTxt");
    if (checkUser(LoginBack::uname, LoginBack::pwd))
        logining(true);
}

void OwnLogin::logining(bool full)
{
    enter([this, full](const Value& reply) { screen_.go(reply, full); });
}

// As the last login of this run.
void OwnLogin::APPlogining()
{
    enter([this](const Value& reply) { screen_.start(reply); }, [this] { screen_.appear(); });
}

void OwnLogin::enter(const accountServer::Answered& in, const Task& out)
{
    screen_.ask(
        Global::loginURL, {{"accountName", LoginBack::uname}, {"password", LoginBack::pwd}},
        [=](const Value& reply) {
            if (reply["ret"] == 0)
                return in(reply);
            refuse(reply["ret"] == -3 ? "您的账号被冻结了!" : "用户名或者密码不对");
            if (out)
                out();
        },
        out);
}

void OwnLogin::reg()
{
    if (!screen_.checkServers())
        return;
    const std::string name = newAccount_.text("accountNameTxt"), password = newAccount_.text("pwdTxt"),
                      mail = newAccount_.text("emailTxt");
    LoginBack::uname = name;
    LoginBack::pwd = password;
    if (!checkNewName(name) || !checkUser(name, password))
        return;
    if (newAccount_.text("repwdTxt") != password)
        return void(refuse("两次输入密码不相同!!!"));
    if (!holdsMailAddress(mail))
        return void(refuse("邮箱格式不正确!!!"));

    const Value form = {{"accountName", name}, {"password", password}, {"email", mail}};
    if (Global::internet && !guestName().empty())
        return upgrade(form);
    screen_.ask(Global::regURL, form,
        [this](const Value& reply) { reply["ret"] == 0 ? goAnew(reply) : void(refuse(accountServer::reason(reply))); });
}

void OwnLogin::goAnew(const Value& reply)
{
    for (const Ref<Clip>& box : {save_, auto_})
        tick(box)->visible(tick(autoAnew_)->visible());
    screen_.go(reply);
}

// The guest's account, and his club with it, get the name and the password.
void OwnLogin::upgrade(Value form)
{
    form.set("testName", guestName());
    form.set("testPassword", guestName());
    screen_.ask(Global::ramdonRegURL, form, [this](const Value& reply) {
        if (reply["ret"] == 0) {
            forgetGuest();
            return goAnew(reply);
        }
        // Clearing costs him his club: he has to know when another name would do.
        const std::string why = accountServer::reason(reply);
        CommonUIGet::confirmBox(
            (why.empty() ? "" : why + "<br/><br/>") + "经理,建议清除体验帐号数据,以正常注册,或选择服务器重试???", &screen_,
            forgetGuest, {.okText = "清除数据", .cancelText = "重试", .cancel = [this] { screen_.showSers(); }});
    });
}

void OwnLogin::fastLogin()
{
    if (const std::string guest = guestName(); !guest.empty()) {
        LoginBack::uname = LoginBack::pwd = guest;
        return logining(false);
    }
    screen_.ask(Global::getRamdonURL, {}, [this](const Value& reply) {
        if (!(reply["ret"] == 0))
            return void(refuse(accountServer::reason(reply)));
        LoginBack::uname = LoginBack::pwd = reply["accountName"].text();
        make<Cookie>(4)->putCookies(guestKey, LoginBack::uname);
        screen_.go(reply, false);
    });
}
