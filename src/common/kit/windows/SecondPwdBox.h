#pragma once

#include "common/kit/buttons/GeneralBtn.h"

// Asks for the club's second password before something valuable happens. The server checks it, and it is asked at most once
// a login.
class SecondPwdBox final : public Clip {
public:
    SecondPwdBox();
    // Runs the action at once when no password is needed.
    void init(Callback act);
    void doHandle(const Bytes& reply); // of the check

private:
    void testPwd();

    const Ref<TextField> pwd_, errmsg_;
    Callback act_;
    bool checking_ = false;
};
