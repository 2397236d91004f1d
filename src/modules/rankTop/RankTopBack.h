#pragma once

#include "common/base/BaseMC.h"

class TabPanel;

namespace rankTop {

// The window, its four tabs, and the panel of the one that is lit.
class RankTopBack final : public BaseMC {
public:
    enum Tab { players, clubs, leagues, rankFight };

    RankTopBack();
    void addTabs(std::vector<Hear> taps);
    void show(Tab lit, const Ref<View>& panel);
    void lightShown(); // a tap has lit another tab, and its panel has not come

private:
    Ref<TabPanel> tab;
    Ref<View> shown_;
    Tab lit_ = players; // that of the panel
};

}
