#pragma once

#include "common/base/Mediator.h"
#include "records/generic.h"
#include "records/roster.h"

namespace hub {

// A tree of talents is reset at once, and comes back when the server refuses. Nothing makes the manager wait for that answer,
// so it is heard here, where it still arrives when he has left the talents.
class TalentResetMediator final : public Mediator {
public:
    explicit TalentResetMediator(const Ref<DisplayObject>& view);

private:
    void respondToResetTalents(Value tree);
    void respondToClearTalent(Ref<DefaultData> reply, const Echo& asked);
    void tellChange();

    std::map<int, List<Ref<TeamTalentData>>> cleared_; // by tree, until the server has answered
};

}
