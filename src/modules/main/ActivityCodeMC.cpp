#include "modules/main/ActivityCodeMC.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/LoaderUtil.h"
#include "display/Stage.h"
#include "engine/login/AccountServer.h"
#include "platform/Text.h"

namespace hub {

namespace {

constexpr int shortestCode = 3;

}

ActivityCodeMC::ActivityCodeMC()
    : BaseMC("Main_ActivityCodeMc", "Main")
    , code_(part<TextField>("codeInputTxt"))
{
    name = "ActivityCodeMC";
    addWindow(w("actCode"));
    write("hint", w("actCodeHint"));
    write("note", w("actCodeNote"));
    code_->input(true);
    addButton("okBtnTxt", Global::word("Ok"), [this] { exchange(); });
    addButton(
        "noBtnTxt", Global::word("Canel"), [this] { beClose(); }, GeneralBtn::quiet);
}

void ActivityCodeMC::enteredStage()
{
    stage()->focus(code_);
}

// The manager hears the result also when he has closed the dialog meanwhile.
void ActivityCodeMC::exchange()
{
    if (code_->length() < shortestCode)
        return CommonUIGet::alertBox(w("actCodeE001"));
    if (std::exchange(waiting_, true))
        return;
    code_->input(false);
    const Ref<ActivityCodeMC> dialog(this);
    LoaderUtil::postReq(
        Global::web + "/key/exchange",
        {{"userid", Global::userId}, {"serverid", std::to_string(Global::shardId)}, {"code", code_->text()}},
        [dialog](const std::string& reply) { dialog->answered(accountServer::read(reply)); }, true,
        [dialog](const std::string&) { dialog->answered({}); });
}

void ActivityCodeMC::answered(const Value& reply)
{
    waiting_ = false;
    code_->input(true);
    if (reply.has("ret") && reply["ret"] == 0) {
        CommonUIGet::alertBox(w("actCodeDone"), 4000);
        return beClose();
    }
    CommonUIGet::alertBox(reply["msg"].truth() ? text::escaped(reply["msg"].text()) : w("actCodeNoReply"));
}

}
