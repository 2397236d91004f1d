#pragma once

#include "modules/rookie/RookieMediator.h"

namespace rookie {

// What the guide teaches: its rows, and the sub-steps that their actions and the modules' reports add.
class GuideScript final : public Mediator {
public:
    explicit GuideScript(RookieMediator& guide);
    std::vector<RookieVO> rows();

private:
    Task does(void (GuideScript::*action)());

    void changeLogo();
    void showTask();
    void showCourt();
    void showSign();
    void firePlayer();
    void respondToPushStep();
    void learnTaticl();
    void showSecondTask();
    void showGameTab();
    void showTactical();
    void showChange();
    void showProp();
    void showTalent();
    void showEqu();
    void respondToPushEquStep();
    void selectTalent();
    void respondToShowDraft();
    void respondToClear() { dueDraft_ = nullptr; }
    void replacePlayer();
    void showActive();
    void respondToShowStrong();
    void respondToPushStStep1();
    void respondToPushStStep2();
    void respondToPushChStep();
    void respondToPushChStep2();
    void respondToPushChStep3();
    void showCamp();
    void showRF();
    void respondToShowRFPush();

    RookieMediator& guide_;
    Ref<Counted> dueDraft_; // the guide's own, which the server has yet to open
};

}
