#pragma once

#include "modules/npc/TourMap.h"

namespace npc {

// The all-star tour: eleven teams on one path. A stage opens when the one before it is beaten.
class VireoBack final : public TourMap {
public:
    explicit VireoBack(NpcMediator& mediator);

private:
    void showStages(const PkNpcDataList& list, const std::set<int>& beaten) override;
};

}
