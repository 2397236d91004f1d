#pragma once

#include "common/base/Mediator.h"
#include "common/base/Needed.h"
#include "modules/versusGame/VersusData.h"
#include "records/arena.h"
#include "records/fame.h"
#include "records/generic.h"

namespace versusGame {

class AreasPanel;
class VersusGameBack;
class VsPanel;

// A game of the arena never opens the match: the answer to its start holds the result, and VsPanel counts up to it.
class VersusGameMediator final : public Mediator {
public:
    explicit VersusGameMediator(const Ref<VersusGameBack>& view);
    ~VersusGameMediator() override;

    void requestMainData();
    void requestTrain(int type, int count);
    void requestClearTime() const;
    void rqsRankData() const;
    void requestInVs(int level);
    void requestPlayerTime(int playerId) const;
    void rqsUseCard() const;
    void requestBegin(const std::string& playerIds) const;

    int& step = VersusData::getInstance().step;
    int& areaLevel = VersusData::getInstance().areaLevel;
    bool useProp = false; // for the next game that is shown, the power card is used already

private:
    void onRegister() override;
    void respondToInfo(Ref<PKThreeResistViewData> run);
    void respondToTrain(Ref<DefaultData> reply);
    void respondToClearTime(Ref<DefaultData> reply, const Echo& asked);
    void respondToShowRank(Ref<HOFRankData> ranking);
    void respondToInVs(Ref<PKThreeResistData> game, const Echo& asked);
    void respondToPlayerTime(Ref<DefaultData> reply, const Echo& asked);
    void respondToShowCard(Ref<DefaultData> reply, const Echo& asked);
    void respondToGameBegin(Ref<PKThreeResistData> game, const Echo& asked);

    const Ref<VersusGameBack> back_;
    const Ref<Needed> needed_;
    Ref<AreasPanel> areaPanel_;
    Ref<VsPanel> vsPanel_;
    int entering_ = 0; // the area whose answer is awaited
};

}
