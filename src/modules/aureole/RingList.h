#pragma once

#include "common/base/ListMC.h"
#include "modules/aureole/RingConfig.h"

namespace aureole {

// All kinds of ring, the best colour first.
class RingList final : public ListMC {
public:
    RingList();
    void flushPage(int page) override;

private:
    std::vector<RingConfig::Kind> list_;
};

}
