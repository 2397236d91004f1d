#pragma once

#include "common/base/ListMC.h"
#include "modules/matchQuiz/MatchQuizRow.h"

namespace matchQuiz {

// The games of the current quiz day or of the one before.
class MatchQuizIndexBack final : public ListMC {
public:
    MatchQuizIndexBack();

    MatchQuizRow::Pick pick;

    void showDay(const Ref<GuessMatchDataList>& days, bool current);

private:
    Ref<GuessMatchDataList> days_;
    bool current_ = true;
    Ref<GeneralBtn> dayBtn_;
};

}
