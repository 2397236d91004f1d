#include "common/kit/windows/SecondPwdBox.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/Player.h"
#include "common/util/StateUtil.h"
#include "display/Stage.h"
#include "records/generic.h"
#include "records/roster.h"

namespace {

bool isNeeded(SecondPwdBox::Ask ask)
{
    const bool isSet = Player::teamInfo && Player::teamInfo->teamPwd && Player::teamInfo->teamPwd->flag == 1;
    const bool wanted = ask == SecondPwdBox::Ask::alsoUnprotected || ObjUtil::getMyGameConfig(11) != 0;
    return isSet && wanted && !StateUtil::isInputPwd;
}

}

void SecondPwdBox::takePassword(TextField& field)
{
    field.input(true);
    field.masked(true);
    field.maxCharacters(6);
    field.allowed("a-z A-Z 0-9");
}

SecondPwdBox::SecondPwdBox()
    : BoxView("Main_SecondPwdBox", "GameManage")
    , pwd_(part<TextField>("pwd"))
    , errmsg_(part<TextField>("errmsg"))
{
    name = "SecondPwdBox";
    write("title", w("pwd"));
    write("msg", w("inputPwd"));
    takePassword(*pwd_);
    takeText(pwd_);
    addBoxButton("okBtn", Global::word("Ok"), [this] { testPwd(); });
    addBoxButton(
        "cancelBtn", Global::word("Canel"), [this] { close(); }, GeneralBtn::quiet);
    on("testSecondLock", [this](Event& event) { doHandle(event.data.bytes()); });
}

void SecondPwdBox::init(const Counted* owner, Task act, Ask ask)
{
    if (!isNeeded(ask))
        return act();
    act_ = {owner, std::move(act)};
    open(owner, boxTitle);
    Global::stage->on(events::key, this, [this](Event& event) {
        if (event.text == "enter" && stage())
            testPwd();
    });
}

void SecondPwdBox::testPwd()
{
    if (checking_)
        return;
    if (pwd_->text().empty()) {
        errmsg_->text(w("enterPwd"));
        Global::stage->focus(pwd_);
        return;
    }
    checking_ = later(LoadingBar::patience, this, [this] {
        checking_ = 0;
        errmsg_->text(w("pwdNoReply"));
    });
    checked_ = pwd_->text();
    EngineInter::sendEngine(Global::facade, {{"pwd", checked_}}, Service::TESTSECONDLOCK);
}

void SecondPwdBox::doHandle(const Bytes& reply)
{
    const Ref<SecondPwdBox> alive(this);
    ::cancel(std::exchange(checking_, 0));
    if (readRecord<DefaultData>(reply)->val != "0") {
        errmsg_->text(w("pwdError"));
        Global::stage->focus(pwd_);
        if (pwd_->text() == checked_) // else he is at the next try already
            pwd_->text(""); // behind dots he would not see that the next try is added to it
        return;
    }
    errmsg_->text("");
    StateUtil::secondPwd = checked_;
    StateUtil::isInputPwd = true;
    close();
    act_();
}
