#pragma once

#include "common/base/Renewed.h"
#include "records/generic.h"
#include "records/rankFight.h"

namespace vireoRankfight {

class VireoRankfightBack;

// The screen is filled from Global::rfMainData, and anew after a match; the match of a challenge is the hub's to offer.
class VireoRankfightMediator final : public Mediator {
public:
    explicit VireoRankfightMediator(const Ref<VireoRankfightBack>& view);
    void onRegister() override;
    void onRemove() override;

    void rqsChallenge(const std::string& rivalId);
    void rqsClearTime() const;
    void rqsConvert() const;
    void rqsRank(int tp, int pageNo) const;
    void rqsBless() const;
    void rqsBuy(int amount, int slot) const;
    void guideOn() const;

    int myRank = 0;
    std::string royal; // empty: there is no royal club
    int fightCount = 0, payFightCount = 0;

private:
    Answer ifGranted(Task count) const;
    void fill(const Ref<PKAreanaMainData>& data);
    void close(); // for the match
    void respondToRFightChallenge(Ref<DefaultData> reply, const Echo& asked);
    void watch();
    void respondToMatchOver();
    void respondToRFightMain(Ref<PKAreanaMainData> data, const Echo& asked);
    void respondToClearTime(Ref<DefaultData> reply);
    void respondToConvert(Ref<DefaultData> reply, const Echo& asked);
    void respondToRank(Ref<PKAreanaRank> page, const Echo& asked);
    void respondToRfbless(Ref<DefaultData> reply);
    void respondToAddBless(Ref<DefaultData> reply, const Echo& asked);

    const Ref<VireoRankfightBack> back_;
    Renewed counts_ {*this};
    bool playing_ = false; // the match of a challenge from this screen runs
    bool toTheMatch_ = false;
};

}
