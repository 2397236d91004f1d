#include "modules/rankTop/RankTopBack.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/TabPanel.h"

namespace rankTop {

RankTopBack::RankTopBack()
    : BaseMC("RankTopBack", "RankTop")
{
    addWindow();
}

void RankTopBack::addTabs(std::vector<Hear> taps)
{
    tab = add(CommonUIGet::getTabs({w("PlayerRank"), w("PersonalRank"), w("LeagueRank"), w("RFightRank")}, std::move(taps),
        {.x = part("tabs")->x(), .y = part("tabs")->y()}));
}

void RankTopBack::show(Tab lit, const Ref<RankPanel>& panel)
{
    lit_ = lit;
    tab->showTabs(lit);
    if (shown_)
        shown_->visible(false);
    shown_ = add(panel);
    panel->visible(true);
}

void RankTopBack::stay()
{
    tab->showTabs(lit_);
    shown_->showItsPage();
}

}
