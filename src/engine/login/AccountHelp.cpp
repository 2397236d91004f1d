#include "engine/login/AccountHelp.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "engine/login/Accounts.h"
#include "engine/login/LoginBack.h"
#include "engine/login/MailAddress.h"
#include "engine/login/OwnLogin.h"

namespace {

// True when there is nothing to say.
bool say(const Ref<Clip>& pane, const std::string& text)
{
    pane->child<TextField>("errorTips")->text(text);
    return text.empty();
}

struct Meaning {
    int ret;
    const char* text;
};

std::string textOf(const Value& reply, std::initializer_list<Meaning> answers, const char* otherwise = "")
{
    for (const Meaning& answer : answers)
        if (reply["ret"] == answer.ret)
            return answer.text;
    return otherwise;
}

}

AccountHelp::AccountHelp(LoginBack& screen, OwnLogin& login)
    : screen_(screen)
    , login_(login)
    , modifyPwd_(screen.child<Clip>("modifyPwd"))
    , mail_(screen.child<Clip>("mail"))
    , findPwd_(screen.child<Clip>("findPwd"))
    , modify_(modifyPwd_, {"oldPwdTxt", "newPwdTxt", "repwdTxt"}, [this] { modifyOkBtn(); })
    , bind_(mail_, {"pwdTxt"}, [this] { mailOkBtn(); })
    , find_(findPwd_, {}, [this] { findOkBtn(); })
{
}

void AccountHelp::wire()
{
    const auto wirePane = [this](const char* opener, const Ref<Clip>& pane, const LoginForm& form, Task ok) {
        ObjUtil::partButton(screen_.front->child<Clip>("mc_login")->child<Clip>(opener), [this, pane = pane.get(), &form] {
            say(pane, "");
            form.clear();
            form["accountNameTxt"]->text(login_.name());
            screen_.show(pane);
        });
        ObjUtil::partButton(pane->child<Clip>("okBtn"), std::move(ok));
        ObjUtil::partButton(pane->child<Clip>("backBtn"), [this] { screen_.show(nullptr); });
    };
    wirePane("modifyBtn", modifyPwd_, modify_, [this] { modifyOkBtn(); });
    wirePane("mailBtn", mail_, bind_, [this] { mailOkBtn(); });
    wirePane("findPwdBtn", findPwd_, find_, [this] { findOkBtn(); });
}

void AccountHelp::modifyOkBtn()
{
    const std::string name = modify_.text("accountNameTxt"), old = modify_.text("oldPwdTxt"), fresh = modify_.text("newPwdTxt"),
                      again = modify_.text("repwdTxt");
    if (!say(modifyPwd_,
            name.empty()         ? "账号不能为空"
                : old.empty()    ? "旧密码不能为空"
                : fresh.empty()  ? "新密码不能为空"
                : again.empty()  ? "请再输入一次新密码"
                : fresh != again ? "两次输入的新密码不一致"
                                 : ""))
        return;
    const Value form = {{"account_name", name}, {"oldpassword", old}, {"password", fresh}, {"confirmPassword", again}};
    screen_.ask(Global::web + "/newUser/changePwd", form, [this, name, fresh](const Value& reply) {
        say(modifyPwd_, textOf(reply, {{-1, "旧密码不对"}, {-2, "两次输入的新密码不一致"}}));
        if (!(reply["ret"] == 0))
            return;
        Accounts::changePassword(name, fresh);
        login_.fill(name, fresh);
        CommonUIGet::alertPopBox("修改成功", nullptr, [] {});
    });
}

void AccountHelp::mailOkBtn()
{
    const std::string name = bind_.text("accountNameTxt"), mail = bind_.text("mailTxt");
    if (!say(mail_, name.empty() ? "账号不能为空" : !holdsMailAddress(mail) ? "邮箱格式不正确" : ""))
        return;
    const Value form = {{"account_name", name}, {"password", bind_.text("pwdTxt")}, {"email", mail}};
    screen_.ask(Global::web + "/newUser/setMail", form, [this](const Value& reply) {
        say(mail_, textOf(reply, {{0, "增加保密邮箱成功"}, {-1, "密码不对"}, {-2, "已经设置过保密邮箱了"}}));
    });
}

void AccountHelp::findOkBtn()
{
    const std::string name = find_.text("accountNameTxt"), mail = find_.text("mailTxt");
    if (!say(findPwd_, name.empty() ? "账号不能为空" : !holdsMailAddress(mail) ? "邮箱格式不正确" : ""))
        return;
    screen_.ask(
        Global::web + "/newUser/getpwdByEamil", {{"account_name", name}, {"email", mail}}, [this, name](const Value& reply) {
            say(findPwd_,
                textOf(reply,
                    {{0, "密码已经重置，请登录你的邮箱查收"}, {-1, "邮箱不对或者未注册保密邮箱"}, {-2, "发送邮件失败"},
                        {-3, "邮箱不符合或者未注册保密邮箱"}},
                    "未知错误"));
            if (!(reply["ret"] == 0))
                return;
            find_.clear();
            login_.fill(name, "");
            login_.onName();
        });
}
