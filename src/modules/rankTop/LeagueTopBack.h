#pragma once

#include "modules/rankTop/RankPanel.h"
#include "records/league.h"

namespace rankTop {

// The ranking of the leagues of clubs. Its rows are used again from page to page, and by the next panel.
class LeagueTopBack final : public RankPanel {
public:
    explicit LeagueTopBack(Ask ask);
    void initData(const LeagerList& page);
};

}
