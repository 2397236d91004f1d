#pragma once

#include "common/base/View.h"
#include "modules/npc/Bracket.h"

namespace npc {

class NpcMediator;

// The bracket of the post-season, with the champion's place and the start of the club's next game.
class PostSeasonBack final : public View {
public:
    PostSeasonBack(NpcMediator& mediator, const Bracket& bracket, int todayPkNum);

private:
    void showSide(const std::string& place, const Bracket::Side& side, const Bracket::Side& other);
    void showTeam(View& box, int team);

    NpcMediator& mediator_;
};

}
