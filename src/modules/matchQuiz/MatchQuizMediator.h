#pragma once

#include "common/base/Needed.h"
#include "modules/matchQuiz/MatchQuizIndexBack.h"
#include "records/generic.h"

namespace matchQuiz {

// The games are asked for once; a pick that the server took is written into them.
class MatchQuizMediator final : public Mediator {
public:
    explicit MatchQuizMediator(const Ref<MatchQuizIndexBack>& view);
    void onRegister() override;

private:
    void respondToMatchQuizIndex(Ref<GuessMatchDataList> days);
    void respondToStartMatchQuiz(Ref<DefaultData> reply, const Echo& asked);
    void countPick(const Echo& asked);

    const Ref<MatchQuizIndexBack> back_;
    const Ref<Needed> needed_; // the games
    Ref<GuessMatchDataList> globalData;
};

}
