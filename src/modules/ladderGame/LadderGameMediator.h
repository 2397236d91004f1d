#pragma once

#include "common/base/Needed.h"
#include "common/base/Renewed.h"
#include "records/generic.h"

namespace ladderGame {

class LadderGameBack;

class LadderGameMediator final : public Mediator {
public:
    explicit LadderGameMediator(const Ref<LadderGameBack>& view);
    void onRegister() override;

    static bool matchRuns();
    bool renewsCounts(const Task& goOn); // where they have not just come: a new day has free games
    void startGame() const;
    void payGame(int number); // of today's paid ones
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
    Renewed counts_ {*this};
    DefaultData mpld; // val: growth points; flag: score; gamedatetime: free and paid games of today, "2:1"
};

}
