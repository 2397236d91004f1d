#pragma once

#include "common/base/View.h"
#include "records/items.h"

namespace hub {

// The club's timed bonuses. It also runs their clocks: `stopTime` of a service is always the time that is really left, and
// one that is over leaves the store.
class BuffRow final : public View {
public:
    BuffRow();
    void update(); // the store has other services, or one was lengthened

private:
    void tick();
    void spendTime();

    List<Ref<ServiceData>> running_;
    double spentUntil_ = 0;
    TimerId clock_ = 0;
};

}
