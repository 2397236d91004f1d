#pragma once

#include "common/base/Mediator.h"
#include "records/roster.h"

namespace hub {

// A tree of talents is reset at once, and comes back when the server refuses. Nothing makes the manager wait for that answer,
// so it is heard here, where it still arrives when he has left the talents.
class TalentResetMediator final : public Mediator {
public:
    explicit TalentResetMediator(const Ref<DisplayObject>& view);

private:
    void respondToResetTalents(Value of);
    void answered(int tree, int time, bool refused);
    void tellChange();

    struct Reset {
        int times = 0;
        List<Ref<TeamTalentData>> cleared; // until the server has answered
    };
    std::map<int, Reset> resets_; // by tree
};

}
