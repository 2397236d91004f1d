#pragma once

#include "common/base/BaseMC.h"
#include "records/office.h"

namespace office {

// The secretary's quiz: one question at a time, the day's figures, and a ranking by right answers.
class SecAnswer final : public BaseMC {
public:
    explicit SecAnswer(const AnswerList& quiz);
    void updatePanel(const AnswerList& quiz);

private:
    void addRanking(const List<Ref<AnswerTopData>>& best);
    void showRule();
    void showJudgement(bool right);

    const int maxCount;
    int myRight; // as the first reply said, and what was judged right since
    const Ref<View> rankTopMc;
};

}
