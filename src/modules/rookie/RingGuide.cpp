#include "modules/rookie/RingGuide.h"

#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"

namespace rookie {

namespace {

constexpr int noRingStep = 100, ringStepsBelow = 20;

}

RingGuide::RingGuide(RookieMediator& guide)
    : Mediator("ringGuide", guide.viewComponent(), "Rookie")
    , guide_(guide)
{
    on("showRingUpGrade", &RingGuide::respondToShowRingUpGrade);
    on("showRing", &RingGuide::respondToShowRing);
    on("ringStep", &RingGuide::respondToRingStep);
}

bool RingGuide::runs()
{
    return RookieConst::rookieStep < ringStepsBelow;
}

void RingGuide::end()
{
    RookieConst::rookieStep = noRingStep;
    tell("Rookie", "clear");
}

void RingGuide::respondToShowRingUpGrade()
{
    RookieConst::rookieStep = 0;
    rows_.clear();
    const auto open = [this] {
        EngineInter::openPanel("Aureole");
        respondToShowRing();
    };
    guide_.doGuide({.type = RookieVO::speech, .word = w("g10013"), .hole = {"btn_ring"}, .callBack = open});
}

void RingGuide::respondToShowRing()
{
    const auto row = [this](const char* word, const char* control, const char* order, const char* then) {
        return RookieVO {.type = word ? RookieVO::speechAndOperate : RookieVO::operate,
            .word = word ? w(word) : "",
            .hole = {control},
            .callBack = [order, then] {
                tell("Aureole", order);
                tell("Rookie", then);
            }};
    };
    rows_ = {
        row("g10014", "Aureole/searchBtn", "openSearch", "clear"),
        row("g10015", "Aureole/mImg1", "toManager", "clear"),
        row("g10016", "Aureole/aurSearch/closeBtn", "closeSearch", "ringStep"),
        row("g10017", "Aureole/ring", "chooseRing", "ringStep"),
        row(nullptr, "Aureole/takeon", "rookieWear", "ringStep"),
        row(nullptr, "Aureole/player", "rookieChoosePlayer", "ringStep"),
    };
    RookieConst::rookieStep = 0;
    respondToRingStep();
}

void RingGuide::respondToRingStep()
{
    if (RookieConst::rookieStep >= std::ssize(rows_))
        return end();
    guide_.doGuide(rows_[std::size_t(RookieConst::rookieStep++)]);
}

}
