#pragma once

#include "common/base/ListMC.h"
#include "records/signing.h"

namespace scouts {

// The signings between the club and its friends' clubs.
class ScoutLogBack final : public ListMC {
public:
    ScoutLogBack();
    void show(Container& screen, const List<Ref<LogMarketFdData>>& entries);
};

}
