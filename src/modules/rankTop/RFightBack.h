#pragma once

#include "modules/rankTop/RankPanel.h"
#include "records/rankFight.h"

namespace rankTop {

// The ranking of the rank fight. Its replies do not say which page they are.
class RFightBack final : public RankPanel {
public:
    explicit RFightBack(Ask ask);
    void initData(const PKAreanaRank& ranking, int page);
};

}
