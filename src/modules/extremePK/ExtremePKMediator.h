#pragma once

#include "common/base/Needed.h"
#include "modules/extremePK/ExtremePKBack.h"
#include "records/generic.h"

namespace extremePK {

// The server runs the challenge. Its state is patched by each reply, and asked for again after most actions.
class ExtremePKMediator final : public Mediator {
public:
    explicit ExtremePKMediator(const Ref<ExtremePKBack>& view);
    void onRegister() override;

private:
    void askState() const;
    void respondToExtremePKEntry(Ref<MyPKChallengeData> state);
    void refresh() const;
    void act(ExtremeConst::Action action);

    void start();
    bool fitForFirstMatch();
    void respondToStartGame(Ref<DefaultData> reply, const Echo& asked);
    void watch();
    void respondToExtremePKEnd(Ref<PKChallengeEndPKData> end);
    void showWin();

    void boost();
    void respondToAddPower(Ref<DefaultData> reply, const Echo& asked);
    void pay();
    void respondToExtremePKPay(Ref<DefaultData> reply, const Echo& asked);
    void giveUp();
    void respondToGiveUpGame(Ref<DefaultData> reply, const Echo& asked);
    void collect();
    void respondToGetReward(Ref<PKChallengeAwardData> award, const Echo& asked);
    void showAward(const PKChallengeAwardData& award) const;

    const Ref<ExtremePKBack> back_;
    const Ref<Needed> needed_; // the first state
    Ref<MyPKChallengeData> data; // none before the first reply
};

}
