#pragma once

#include "common/base/Figures.h"
#include "common/base/Needed.h"
#include "records/generic.h"

namespace ladderGame {

class LadderGameBack;

class LadderGameMediator final : public Mediator {
public:
    explicit LadderGameMediator(const Ref<LadderGameBack>& view);
    void onRegister() override;

    static bool matchRuns();
    void startGame() const;
    void payGame(int number); // of today's paid ones
    void lookForNewDay();
    void intoGame() const;
    void giveupGame(int tier) const;

private:
    void respondToUpdateUI();
    void respondToLadderGameEntry(Ref<DefaultData> reply);
    void respondToLadderJoinGame(Ref<DefaultData> reply);
    void show(Ref<DefaultData> reply);
    bool fitToPlay() const;
    void join() const;

    const Ref<LadderGameBack> back_;
    const Ref<Needed> needed_;
    Figures counts_ {*this};
    DefaultData mpld; // val: growth points; flag: score; gamedatetime: free and paid games of today, "2:1"
};

}
