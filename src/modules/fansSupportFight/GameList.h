#pragma once

#include "modules/fansSupportFight/FansPage.h"

namespace fans {

// Every match of the two groups: when it starts, and how it ended.
class GameList final : public FansPage {
public:
    explicit GameList(const StarFansVSList& schedule);
};

}
