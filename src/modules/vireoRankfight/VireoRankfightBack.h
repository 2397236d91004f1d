#pragma once

#include "common/base/BaseMC.h"
#include "common/kit/lists/ClubRow.h"
#include "common/util/SecondTicks.h"
#include "modules/vireoRankfight/BlessPanel.h"
#include "modules/vireoRankfight/RankPanel.h"

class TouchScrollPane;

namespace vireoRankfight {

// The own club with its log on the left, five rivals on the right. The lists and the blessings open over it.
class VireoRankfightBack final : public BaseMC {
public:
    VireoRankfightBack();
    void init(VireoRankfightMediator& mediator);
    void update(const Ref<PKAreanaMainData>& data);
    std::string chosenId() const { return light_->stage() ? selectedId_ : ""; } // the rival's, whom the light is on

    void showChallenge(bool playing); // its button, and how many are left
    void clearCool();
    void convetSec(); // the points of one conversion are gone
    void updateRank(const PKAreanaRank& page, int list);
    void updateBless(const std::string& counts);
    void addBless(int slot, int amount);

private:
    void showCool(int seconds);
    void showLog();
    void showRivals();
    void showRival(const Ref<ClubRow>& row, const PKAreanaTeamData& rival);
    void select(View& row, const std::string& rivalId);
    void askToClear();
    void openRank();
    void openBless();

    VireoRankfightMediator* mediator_ = nullptr;
    Ref<PKAreanaMainData> data_;
    std::string selectedId_;
    const Ref<Container> rivals_ = make<Container>();
    Ref<TouchScrollPane> logPane_;
    SecondTicks coolDown_;
    Ref<Counted> clearing_; // the question whether he pays to end it, which goes with it
    const Ref<DisplayObject> light_;
    Ref<RankPanel> rankPanel_;
    Ref<BlessPanel> blessPanel_;
};

}
