#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "modules/rookie/GuideOverlay.h"

#include <set>

namespace rookie {

// The guide for new managers. It shows the rows of its script one after the other, each with its sub-steps, and moves on when
// a module says "go". The club's helpStep is the row on the screen, or else the one finished last.
//
// RookieMediator.cpp is the machine, script.cpp what is taught, ringScript.cpp the short guide of level 25.
class RookieMediator final : public Mediator {
public:
    explicit RookieMediator(const Ref<View>& view);
    void onRegister() override;
    void onRemove() override;

private:
    using Steps = std::vector<RookieVO>;

    // --- The machine ---
    void respondToGo(Value body);
    void advance();
    void goBack();
    void respondToSave();
    bool respondToNext();
    bool gateIsOpen();
    void leaveRow(int step);
    void startGuide();
    void doGuide(const RookieVO& step);
    void respondToSayOk();
    void answered();
    void offerAgain(const Counted* offer);
    void tryAgain();
    void passOver(const std::string& why);
    void closeWindows();
    void append(const Steps& steps);
    void goOnWith(const Steps& steps);
    void respondToClear();
    void respondToPassNew();

    void showModule(const std::string& module, const Value& body = {}) const;
    void backToCity();
    void toTheStreet();

    // --- Beside the rows ---
    void respondToPlace(Value, const std::string& module);
    void respondToNpc();
    void respondToFeed(Value, const std::string& opponent);
    void respondToRemoveEff();

    // --- The script ---
    Steps rows();
    Task does(void (RookieMediator::*action)());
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

    // --- The rings ---
    static bool ringGuideRuns();
    void respondToShowRingUpGrade();
    void respondToShowRing();
    void respondToRingStep();
    void endRingGuide();

    const Ref<GuideOverlay> overlay_;
    Steps rookieArr; // empty when the club gets no guide
    Steps ringRows_;
    const RookieVO* curVO = nullptr; // the row shown last
    bool running_ = false; // and it is not finished
    bool closing_ = false; // windows, by itself: what they report counts for nothing
    Steps stepArr; // its sub-steps
    std::size_t _curIndex = 0; // how many of them have been shown
    RookieVO shown_;
    std::set<int> hasSend;
};

}
