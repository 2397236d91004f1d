#pragma once

#include "display/Clip.h"

// What moves in the arena behind the login: a ball that drops onto the centre circle and jumps when it is touched, and
// cameras that flash in the stands. Half a minute after the last touch nothing moves, and nothing is drawn any more.
class LoginScene final : public Container {
public:
    LoginScene();

protected:
    void enteredStage() override;

private:
    void lift(double height);
    void fall(double height);
    void jump();
    void flash();
    void fade(double light);

    const Ref<Clip> shadow_, ball_, flash_;
    bool flying_ = false;
    double awakeUntil_ = 0;
    Listening touches_;
};
