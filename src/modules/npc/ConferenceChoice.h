#pragma once

#include "common/base/View.h"

namespace npc {

class NpcMediator;

// The two halves of the map, of which the manager takes one.
class ConferenceChoice final : public View {
public:
    explicit ConferenceChoice(NpcMediator& mediator);
    static void guideOn();

private:
    void offer(const std::string& side, int teamId);
    void choose(int teamId);
    void start();

    NpcMediator& mediator_;
    int stid_ = 0; // the league team whose place the club would take
    bool opening_; // by a finger that is still down: where it lets go it does not point
};

}
