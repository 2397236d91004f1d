#pragma once

#include "engine/login/LoginForm.h"

class Clip;
class LoginBack;
class OwnLogin;

// What the login screen offers around an account: to change its password, to bind a mail address, and to have a new password
// sent there. Each pane has a line of its own for what came of it.
class AccountHelp final {
public:
    AccountHelp(LoginBack& screen, OwnLogin& login);
    void wire(); // the buttons work from now on

private:
    void modifyOkBtn();
    void mailOkBtn();
    void findOkBtn();

    LoginBack& screen_;
    OwnLogin& login_;
    const Ref<Clip> modifyPwd_, mail_, findPwd_;
    const LoginForm modify_, bind_, find_;
};
