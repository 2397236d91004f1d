#pragma once

#include "modules/league/LeagueBox.h"
#include "records/league.h"

namespace league {

// The leader gives a member another post.
class GivePane final : public LeagueBox {
public:
    GivePane(DisplayObject& pane, const LeagerTeamData& member);

private:
    void choose(int post);

    int post_ = 0;
};

}
