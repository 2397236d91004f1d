#pragma once

#include "modules/rankTop/RankPanel.h"

class TabPanel;

namespace rankTop {

// The window, its four tabs, and the panel of the one that is lit.
class RankTopBack final : public BaseMC {
public:
    enum Tab { players, clubs, leagues, rankFight };

    RankTopBack();
    void addTabs(std::vector<Hear> taps);
    void show(Tab lit, const Ref<RankPanel>& panel);
    void stay(); // what a tap on another tab or page has asked for has not come

private:
    Ref<TabPanel> tab;
    Ref<RankPanel> shown_;
    Tab lit_ = players; // that of the panel
};

}
