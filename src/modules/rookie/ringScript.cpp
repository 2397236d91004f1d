// The short guide to the rings. It has rows and a position of its own, and the server hears nothing of it.
#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"
#include "modules/rookie/RookieMediator.h"

namespace rookie {

namespace {

constexpr int noRingStep = 100, ringStepsBelow = 20;

}

bool RookieMediator::ringGuideRuns()
{
    return RookieConst::rookieStep < ringStepsBelow;
}

void RookieMediator::respondToShowRingUpGrade()
{
    RookieConst::rookieStep = 0;
    ringRows_.clear();
    doGuide({.type = RookieVO::speech, .word = w("g10013"), .hole = {"btn_ring"}, .callBack = [this] {
                 EngineInter::openPanel("Aureole");
                 respondToShowRing();
             }});
}

void RookieMediator::respondToShowRing()
{
    using M = RookieMediator;
    const auto row = [this](const char* word, const char* control, const char* order, void (M::*then)()) {
        return RookieVO {.type = word ? RookieVO::speechAndOperate : RookieVO::operate,
            .word = word ? w(word) : "",
            .hole = {control},
            .callBack = [this, order, then] {
                tell("Aureole", order);
                (this->*then)();
            }};
    };
    ringRows_ = {
        row("g10014", "Aureole/searchBtn", "openSearch", &M::respondToClear),
        row("g10015", "Aureole/mImg1", "toManager", &M::respondToClear),
        row("g10016", "Aureole/aurSearch/closeBtn", "closeSearch", &M::respondToRingStep),
        row("g10017", "Aureole/ring", "chooseRing", &M::respondToRingStep),
        row(nullptr, "Aureole/takeon", "rookieWear", &M::respondToRingStep),
        row(nullptr, "Aureole/player", "rookieChoosePlayer", &M::endRingGuide),
    };
    RookieConst::rookieStep = 0;
    respondToRingStep();
}

void RookieMediator::respondToRingStep()
{
    if (RookieConst::rookieStep >= std::ssize(ringRows_))
        return endRingGuide();
    doGuide(ringRows_[std::size_t(RookieConst::rookieStep++)]);
}

void RookieMediator::endRingGuide()
{
    RookieConst::rookieStep = noRingStep;
    overlay_->clearGuide();
}

}
