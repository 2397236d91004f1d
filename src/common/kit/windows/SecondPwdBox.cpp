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

constexpr int passwordTitle = 10;

bool isNeeded()
{
    const bool isSet = Player::teamInfo && Player::teamInfo->teamPwd && Player::teamInfo->teamPwd->flag == 1;
    return isSet && ObjUtil::getMyGameConfig(11) != 0 && !StateUtil::isInputPwd;
}

}

SecondPwdBox::SecondPwdBox() : Clip("Main_SecondPwdBox"), pwd_(child<TextField>("pwd")), errmsg_(child<TextField>("errmsg"))
{
    name = "SecondPwdBox";
    child<TextField>("title")->text(Global::word("GameManageWord", "pwd"));
    child<TextField>("msg")->text(Global::word("GameManageWord", "inputPwd"));
    pwd_->input(true);
    pwd_->masked(true);
    pwd_->maxCharacters(6);
    pwd_->allowed("a-z A-Z 0-9");
    on("testSecondLock", [this](Event& event) { doHandle(event.data.bytes()); });
}

void SecondPwdBox::init(Callback act)
{
    if (!isNeeded()) {
        act();
        return;
    }
    act_ = std::move(act);
    const auto ok = make<GeneralBtn>(), cancel = make<GeneralBtn>(true, GeneralBtn::quiet);
    ok->init(Global::word("Ok"), [this] { testPwd(); });
    cancel->init(Global::word("Canel"), [] { PopBox::closePop(); });
    CommonUIGet::alertPopBox2(this, passwordTitle, {ok, cancel}, false);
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
    checking_ = true;
    EngineInter::sendEngine(Global::facade, {{"pwd", pwd_->text()}}, Service::TESTSECONDLOCK);
}

void SecondPwdBox::doHandle(const Bytes& reply)
{
    const Ref<SecondPwdBox> alive(this);
    checking_ = false;
    if (readRecord<DefaultData>(reply)->val != "0") {
        errmsg_->text(Global::word("GameManageWord", "pwdError"));
        Global::stage->focus(pwd_);
        return;
    }
    errmsg_->text("");
    StateUtil::secondPwd = pwd_->text();
    StateUtil::isInputPwd = true;
    PopBox::closePop();
    act_();
}
