#pragma once

#include "common/base/BaseMC.h"
#include "common/util/SecondTicks.h"
#include "records/arena.h"
#include "records/fame.h"

class Fleeting;

namespace versusGame {

class RankPanel;
class VersusGameMediator;

// Where the run stands, what its stars buy, and the three areas to play in.
class AreasPanel final : public BaseMC {
public:
    explicit AreasPanel(VersusGameMediator& mediator);
    ~AreasPanel() override;

    const Ref<PKThreeResistViewData>& run() const { return data_; }
    void updateInfo(const Ref<PKThreeResistViewData>& run);
    void updateTrain(int type, int count); // the server has accepted it
    void updateRank(const HOFRankData& ranking);
    void endCoolDown();
    void clear(); // the countdown stops

private:
    void leftStage() override;
    void showStars();
    void showCoolDown(int minutes);
    void askToClear();
    void enter(int area);
    void openTraining();
    void openRanking();

    VersusGameMediator& mediator_;
    Ref<PKThreeResistViewData> data_ = make<PKThreeResistViewData>();
    Ref<Fleeting> training_;
    Ref<RankPanel> ranking_;
    SecondTicks coolDown_;
    Ref<Counted> clearing_; // the question whether he pays to end it, which goes with it
};

}
