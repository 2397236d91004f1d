#pragma once

#include "common/base/BaseMC.h"

namespace office {

// The club's favourite and his team. Changing him takes a card.
class TeamTalentMC final : public BaseMC {
public:
    explicit TeamTalentMC(Task change);
    void showLoveTeamAndPlayer();
};

}
