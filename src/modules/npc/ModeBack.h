#pragma once

#include "modules/npc/TourMap.h"

namespace npc {

// The world tour: the thirty teams of the league in any order, and then the world team.
class ModeBack final : public TourMap {
public:
    explicit ModeBack(NpcMediator& mediator);

private:
    void showStages(const PkNpcDataList& list, const std::set<int>& beaten) override;
};

}
