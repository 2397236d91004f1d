#pragma once

#include "common/base/BaseMC.h"
#include "modules/vireoRankfight/VireoRankfightMediator.h"

namespace vireoRankfight {

// The blessings that the club's rank allows, for attack or for defence, and the way to the royal club's free one.
class BlessPanel final : public BaseMC {
public:
    explicit BlessPanel(const VireoRankfightMediator& mediator);
    void followRank();
    void update(const std::string& counts); // "2,0,…", by slot
    void addBless(int slot, int amount);

private:
    void showTab(int tab);
    void showRows();
    Ref<View> makeRow(int index);
    void showPrice(int index);
    void showCounts();
    void buy(int index);
    void showRoyal();
    int slotOf(int index) const;
    int amountOf(int index) const;

    const VireoRankfightMediator& mediator_;
    int tIndex = 0; // 0 attack, 1 defence
    std::map<int, int> timesObj; // empty until the server has told
    std::vector<Ref<View>> rows_;
    Ref<BaseMC> royal_;
};

}
