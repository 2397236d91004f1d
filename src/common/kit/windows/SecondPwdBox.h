#pragma once

#include "common/kit/windows/BoxView.h"

// Asks for the club's second password before something valuable happens. The server checks it, and it is asked at most once
// a login.
class SecondPwdBox final : public BoxView {
public:
    static constexpr int boxTitle = 10; // of every box about the password
    static void takePassword(TextField& field); // masked, six letters, digits or blanks

    SecondPwdBox();
    // Runs the action at once when no password is needed.
    enum class Ask { whenProtected, alsoUnprotected };
    void init(const Counted* owner, Task act, Ask ask = Ask::whenProtected);
    void doHandle(const Bytes& reply); // of the check

private:
    void testPwd();

    const Ref<TextField> pwd_, errmsg_;
    Callback act_;
    static inline std::string checked_; // by the last request, also of a box that has closed: its answer may come to this one
    TimerId checking_ = 0; // until the manager may try again
};
