#pragma once

#include "common/base/Mediator.h"
#include "common/base/View.h"
#include "modules/rookie/GuideOverlay.h"

#include <set>

namespace rookie {

// The guide for new managers. It shows the rows of its script one after the other, each with its sub-steps, and moves on when
// a module says "go". The club's helpStep is the row on the screen, or else the one finished last.
//
// This is the machine. GuideScript says what is taught, RingGuide is the short guide of level 25.
class RookieMediator final : public Mediator {
public:
    using Steps = std::vector<RookieVO>;

    explicit RookieMediator(const Ref<View>& view);
    void onRegister() override;
    void onRemove() override;

    const Ref<GuideOverlay> overlay;
    void doGuide(const RookieVO& step);
    void advance();
    void append(const Steps& steps); // to the row that runs
    void goOnWith(const Steps& steps);
    void resumesWith(Task scene); // the row, where it has to be shown anew: what came before cannot be done twice
    void offerAgain(const Counted* offer);
    void closeWindows();
    void toTheStreet();

private:
    void respondToCityShows();
    void respondToGo(Value body);
    void goBack();
    void respondToSave();
    bool respondToNext();
    bool isElsewhere() const;
    bool waitsForCity() const;
    bool gateIsOpen();
    void leaveRow(int step);
    void startGuide();
    void respondToSayOk();
    void answered();
    void tryAgain();
    void passOver(const std::string& why);
    void respondToClear();
    void respondToPassNew();
    void backToCity();

    // --- Beside the rows ---
    void respondToPlace(Value, const std::string& module);
    void respondToNpc();
    void respondToFeed(Value, const std::string& opponent);
    void respondToRemoveEff();

    Steps rookieArr; // empty when the club gets no guide
    bool begun_ = false; // since the login, when the city showed without a match of his
    const RookieVO* curVO = nullptr; // the row shown last
    bool running_ = false; // and it is not finished
    bool closing_ = false; // windows, by itself: what they report counts for nothing
    Steps stepArr; // its sub-steps
    std::size_t _curIndex = 0; // how many of them have been shown
    Task resume_;
    RookieVO shown_;
    std::set<int> hasSend;
};

}
