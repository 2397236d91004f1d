#include "modules/gameManage/PasswordForm.h"

#include "common/Global.h"
#include "common/kit/windows/SecondPwdBox.h"
#include "display/Stage.h"

namespace gameManage {

PasswordForm::PasswordForm(const std::string& message, Chosen chosen)
    : BoxView("SecAddPlayerLockMC", "GameManage")
    , pwd_(part<TextField>("pwd"))
    , again_(part<TextField>("againpwd"))
    , chosen_(std::move(chosen))
{
    name = "SecAddPlayerLockMC";
    write("msgtxt", message);
    write("pwdtitle1", w("enterPwd") + "：");
    write("pwdtitle2", w("enterAgainPwd") + "：");
    SecondPwdBox::takePassword(*pwd_);
    SecondPwdBox::takePassword(*again_);
    takeText(pwd_);
    addBoxButton("okBtn", Global::word("Ok"), [this] { check(); });
}

void PasswordForm::check()
{
    if (pwd_->text().empty())
        return complain(w("enterPwd"), pwd_);
    if (again_->text().empty())
        return complain(w("enterAgainPwd"), again_);
    if (pwd_->text() != again_->text())
        return complain(w("pwdNoSame"), again_);
    close();
    chosen_(pwd_->text());
}

void PasswordForm::complain(const std::string& problem, const Ref<TextField>& field)
{
    write("errortxt", problem);
    field->text(""); // behind dots he would not see that he adds to it
    Global::stage->focus(field);
}

}
