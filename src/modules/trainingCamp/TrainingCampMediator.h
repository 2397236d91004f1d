#pragma once

#include "common/base/Needed.h"
#include "common/base/Renewed.h"
#include "common/util/SecondTicks.h"
#include "records/generic.h"
#include "records/trainingCamp.h"

namespace trainingCamp {

class TrainingCampBack;

// Keeps the camp's counters in step with the server's answers, and asks for them anew after each duel.
class TrainingCampMediator final : public Mediator {
public:
    explicit TrainingCampMediator(const Ref<TrainingCampBack>& view);
    void onRegister() override;

    void rqsBegin(int playerId);
    void duelShown(double startedAt);
    void rqsClearTime(int playerId, int seconds);
    void rqsBuy(int pack, int price);
    void rqsReplace();
    bool renewsCounts(const Task& goOn); // where they have not just come: a new day has free attempts and low prices
    void guideOn() const; // while the guide leads through the camp

    Ref<TeamSpetrainData> data = make<TeamSpetrainData>();

private:
    void respondToEnterSpecialTrain(Ref<TeamSpetrainData> reply);
    void respondToStartSpecialTrain(Ref<TeamSpetrainPKBossData> duel);
    void began(const Ref<TeamSpetrainPKBossData>& duel);
    void respondToReduceSpecialTrainTime(Ref<DefaultData> reply, const Echo& asked);
    void respondToBuySpecialTrainNum(Ref<DefaultData> reply, const Echo& asked);
    void bought(int attempts);
    void respondToChangeSpecialTrainBoss(Ref<TeamSpetrainPKBossData> duel);

    const Ref<TrainingCampBack> back_;
    const Ref<Needed> needed_;
    Renewed counts_ {*this};
    double shownDuel_ = 0; // the start of the last one whose end he has seen
    bool buyFlag_ = false; // the running duel took the last bought attempt
    Ref<Counted> clearing_; // the question whether he pays to end a cool-down, which goes with it
    SecondTicks resting_;
    Ref<Counted> buying_; // the question about a pack, which goes when more have been bought: the next ones cost more
};

}
