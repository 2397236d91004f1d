#pragma once

#include "records/roster.h"

#include <string_view>
#include <vector>

namespace teamInfo {

// What the manager can do about a club, in the order of the buttons.
enum class Action { challenge, watch, message, trade, befriend, honours, equipment };
std::vector<Action> actionsFor(const TeamPlayerList& club);

// The best grade first; before it those whose grade nobody knows.
std::vector<Ref<TeamPlayerData>> byGrade(const List<Ref<TeamPlayerData>>& players);

}
