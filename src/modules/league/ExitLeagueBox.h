#pragma once

#include "modules/league/LeagueBox.h"

namespace league {

// Leaving the league takes a code that has to be typed off.
class ExitLeagueBox final : public LeagueBox {
public:
    explicit ExitLeagueBox(DisplayObject& pane);

private:
    void leaveLeague();

    std::string code_;
};

}
