#pragma once

#include "modules/league/LeagueBox.h"

namespace league {

// Leaving the league takes a code that has to be typed off.
class ExitLeagueBox final : public LeagueBox {
public:
    ExitLeagueBox(DisplayObject& pane, Task leave);

private:
    void checkCode();

    const Task leave_;
    std::string code_;
};

}
