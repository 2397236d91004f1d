#pragma once

#include "display/Clip.h"

namespace buildTeam {

// The ground that the screens of club creation stand on, as large as a panel.
class BuildTeamBack final : public Clip {
public:
    BuildTeamBack();
};

}
