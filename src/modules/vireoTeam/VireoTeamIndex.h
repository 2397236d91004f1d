#pragma once

#include "common/base/ListMC.h"
#include "modules/vireoTeam/VireoTeamMediator.h"

namespace vireoTeam {

// The choice among the combinations that the club has the players for.
class VireoTeamIndex final : public ListMC {
public:
    VireoTeamIndex(VireoTeamMediator& mediator, const std::vector<int>& groups);
};

}
