#pragma once

#include "common/base/Renewed.h"
#include "modules/league/WarSide.h"

namespace league {

// The league's own buildings, and their repair.
class leaguePkDefendPanel final : public WarSide {
public:
    explicit leaguePkDefendPanel(WarMediator& mediator);
    void initData(const Ref<LeagueKickData>& war) override;

private:
    void tapped(int building) override;
    void repair(int building, int agreedPrice = 0);

    Ref<LeagueKickData> data;
    Renewed buildings_ {mediator_};
    int sId = 0; // the building that was chosen last
};

}
