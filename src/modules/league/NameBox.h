#pragma once

#include "modules/league/LeagueBox.h"

namespace league {

// Asks for a name: of the club to invite, or the league's new one. It stays open until the server has agreed.
class NameBox final : public LeagueBox {
public:
    // `take` gets the name without blanks at its ends, and gives what is wrong with it.
    NameBox(
        std::string name, DisplayObject& pane, const std::string& prompt, std::function<std::string(const std::string&)> take);
    void say(const std::string& problem); // as a toast when the box has gone
};

}
