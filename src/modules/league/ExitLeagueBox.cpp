#include "modules/league/ExitLeagueBox.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/inputs/Captcha.h"

namespace league {

ExitLeagueBox::ExitLeagueBox(DisplayObject& pane, Task leave)
    : LeagueBox("ExitLeagueMC", "ExitLeagueMC", pane)
    , leave_(std::move(leave))
{
    constexpr int digits = 4;
    write("msg", w("cofirmExit"));
    write("code", Words("Draft")("VerifyCode"));
    const Ref<Captcha> captcha = make<Captcha>("number", digits);
    captcha->name = "captcha";
    captcha->scale(2);
    code_ = captcha->captcha();
    put("codeImg", captcha);
    part<TextField>("inputTxt")->maxCharacters(digits);
    addBoxButton("okBtn", Global::word("Ok"), [this] { checkCode(); });
    addBoxButton(
        "cancelBtn", Global::word("Canel"), [this] { close(); }, GeneralBtn::quiet);
}

void ExitLeagueBox::checkCode()
{
    const std::string typed = part<TextField>("inputTxt")->text();
    if (typed != code_)
        return write("errormsg", Words("Draft")(typed.empty() ? "CodeNull" : "CodeError"));
    close();
    leave_();
}

}
