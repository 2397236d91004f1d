#pragma once

#include "modules/rankTop/RankPanel.h"
#include "records/rankings.h"

namespace rankTop {

// The ranking of all clubs.
class PersonalTopBack final : public RankPanel {
public:
    explicit PersonalTopBack(Ask ask);
    void initData(const TeamList& page);
};

}
