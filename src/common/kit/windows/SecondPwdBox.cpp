#include "common/kit/windows/SecondPwdBox.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/windows/PopBox.h"
#include "common/stores/Player.h"
#include "common/util/StateUtil.h"
#include "display/Stage.h"
#include "records/generic.h"
#include "records/roster.h"

namespace {

constexpr double checkPatience = 5000; // as long as the loading overlay stays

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

SecondPwdBox::SecondPwdBox() : Clip("Main_SecondPwdBox"), pwd_(child<TextField>("pwd")), errmsg_(child<TextField>("errmsg"))
{
    name = "SecondPwdBox";
    child<TextField>("title")->text(Global::word("GameManageWord", "pwd"));
    child<TextField>("msg")->text(Global::word("GameManageWord", "inputPwd"));
    takePassword(*pwd_);
    on("testSecondLock", [this](Event& event) { doHandle(event.data.bytes()); });
}

void SecondPwdBox::init(Callback act, Ask ask)
{
    if (!isNeeded(ask)) {
        act();
        return;
    }
    act_ = std::move(act);
    const auto ok = make<GeneralBtn>(), cancel = make<GeneralBtn>(true, GeneralBtn::quiet);
    ok->init(Global::word("Ok"), [this] { testPwd(); });
    cancel->init(Global::word("Canel"), [] { PopBox::closePop(); });
    CommonUIGet::alertPopBox2(this, boxTitle, {ok, cancel}, false);
    Global::stage->on(events::key, this, [this](Event& event) {
        if (event.text == "enter" && stage())
            testPwd();
    });
    Global::stage->focus(pwd_);
}

void SecondPwdBox::testPwd()
{
    if (checking_)
        return;
    if (pwd_->text().empty()) {
        errmsg_->text(Global::word("GameManageWord", "enterPwd"));
        Global::stage->focus(pwd_);
        return;
    }
    checking_ = later(checkPatience, this, [this] {
        checking_ = 0;
        errmsg_->text(Global::word("GameManageWord", "pwdNoReply"));
    });
    checked_ = pwd_->text();
    EngineInter::sendEngine(Global::facade, {{"pwd", checked_}}, Service::TESTSECONDLOCK);
}

void SecondPwdBox::doHandle(const Bytes& reply)
{
    const Ref<SecondPwdBox> alive(this);
    ::cancel(std::exchange(checking_, 0));
    if (readRecord<DefaultData>(reply)->val != "0") {
        errmsg_->text(Global::word("GameManageWord", "pwdError"));
        Global::stage->focus(pwd_);
        return;
    }
    errmsg_->text("");
    StateUtil::secondPwd = checked_;
    StateUtil::isInputPwd = true;
    PopBox::closePop();
    act_();
}
