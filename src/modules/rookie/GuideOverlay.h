#pragma once

#include "display/Tween.h"
#include "modules/rookie/Spotlight.h"

namespace rookie {

// Puts the guide on the application's top layer, above every module, and takes it off again.
class GuideOverlay final : public Counted {
public:
    // What the manager does with a step, besides a tap in its hole.
    struct Acts {
        Task sayOk, answered, giftTaken;
        std::function<void(const std::string& why)> stuck; // the step cannot be done
        std::function<void(const Counted* offer)> unanswered; // or not yet
        Task astray; // he has come back to another room than the step's
    };
    explicit GuideOverlay(Acts acts);

    void doGuide(const RookieVO& step);
    void clearGuide(); // the step goes; the hints below stay
    void clearAll();
    bool isAway() const; // the manager, who does all there as if there were no guide

    // Shows twice how to tap one control and then another. Nothing can be touched meanwhile.
    void demonstrate(const std::string& first, const std::string& second, Task then);
    void showSalaryHint();
    void removeSalaryHint();
    void moveHandEff(); // the hand that drags the street
    void removeHandEff();
    void introduce(const std::string& module, const std::string& html, Task dismissed); // on its first visit

private:
    template <class T>
    Ref<T> show(Ref<T> element);
    void cover(const RookieVO& step);
    void stayOnTop();
    void showOrWait();
    void leaveInPeace(bool away);
    void ignoreTheFirstTap(DisplayObject& element);
    void flyGift(const RookieVO& step);
    void showGiftPane(int row);
    void sweep();

    const Acts acts_;
    std::vector<Ref<DisplayObject>> shown_; // of the step
    Ref<Spotlight> spotlight_; // the first of them
    Ref<Tween> tmax;
    Ref<Container> hatEff, handEff, placePane;
    TimerId handEffId = 0;
};

}
