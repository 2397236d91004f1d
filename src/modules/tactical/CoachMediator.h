#pragma once

#include "common/base/Needed.h"
#include "records/generic.h"
#include "records/tactics.h"

namespace tactical {

class TacticalBack;

// Signs, appoints and dismisses the coaches for the panel of the tactics screen.
class CoachMediator final : public Mediator {
public:
    explicit CoachMediator(const Ref<TacticalBack>& back);

    void rqsCoachData();
    void needCoachData(); // unless it is on its way
    bool coachDataComes() const { return needed_->waiting(); }
    void rqsCommission(int coachId, int status);
    void rqsCanCel(int coachId);
    void rqsUseCard(int coachId);

private:
    void respondToCoachMain(Ref<CoachDataList> reply);
    void respondToCommission(Ref<DefaultData> reply, const Echo& asked);
    void respondToCancel(Ref<DefaultData> reply, const Echo& asked);
    void respondToUseCard(Ref<DefaultData> reply);

    const Ref<TacticalBack> back_;
    const Ref<Needed> needed_;
};

}
