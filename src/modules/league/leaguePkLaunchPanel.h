#pragma once

#include "modules/league/WarSide.h"

namespace league {

// The enemy's buildings. The two leaders declare war from here.
class leaguePkLaunchPanel final : public WarSide {
public:
    explicit leaguePkLaunchPanel(WarMediator& mediator);
    void initData(const Ref<LeagueKickData>& war) override;
};

}
