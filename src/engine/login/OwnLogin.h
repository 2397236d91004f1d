#pragma once

#include "common/kit/inputs/SelectPane.h"
#include "engine/login/AccountServer.h"
#include "engine/login/LoginForm.h"

class LoginBack;

// Logging in with an account of the game: the login pane and the registration pane. A guest plays on an account that the
// account server makes up; when he registers, it becomes his.
class OwnLogin final {
public:
    explicit OwnLogin(LoginBack& screen);
    void wire(); // the buttons work from now on

    // --- The account in hand, see Accounts ---
    void showAccount();
    void showPassword(); // for the server in hand
    void passwordsCame(bool thenLogin);
    void fill(const std::string& name, const std::string& password);
    Task onAccount; // the manager chose another one
    bool savesPassword() const;
    bool autoLogin() const;

    // --- The login pane ---
    std::string name() const;
    bool typed() const; // something that is not of the account in hand
    Task onName; // he left the name's field
    void hasMail(bool has); // he can have a new password mailed, or else bind a mail

    // --- In ---
    void login();
    void APPlogining();

private:
    void wireAccounts();
    void goLogin();
    void goReg();
    void checkBoxClick(const Ref<Clip>& box);
    void logining(bool full);
    void enter(const accountServer::Answered& in, const Task& out = {});
    void reg();
    void upgrade(Value form);
    void goAnew(const Value& reply);
    void fastLogin();

    LoginBack& screen_;
    const Ref<Clip> login_, reg_;
    const LoginForm account_, newAccount_;
    const Ref<Clip> save_, auto_, autoAnew_; // the last one on the registration pane
    const Ref<SelectPane> accounts_;
};
