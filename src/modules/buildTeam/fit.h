#pragma once

#include "common/kit/CommonUIGet.h"

namespace buildTeam {

// Puts a player into a place of the art: as wide as it, with his frame on its lower edge.
void fit(Container& screen, const Ref<PlayerFigure>& player, const char* place);

}
