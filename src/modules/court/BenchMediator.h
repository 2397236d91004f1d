#pragma once

#include "common/base/Mediator.h"
#include "modules/court/CourtBack.h"
#include "records/generic.h"

namespace court {

// Buys more room for the squad: a further seat, a higher salary cap.
class BenchMediator final : public Mediator {
public:
    explicit BenchMediator(const Ref<CourtBack>& back);

private:
    void activePos();
    void respondToActivePos(Ref<DefaultData> reply, const Echo& asked);
    void addBtnClick();
    void respondToTopChange(Value cap, const std::string& atItsHighest);

    const Ref<BenchSeat> bench_;
};

}
