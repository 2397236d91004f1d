#pragma once

#include "modules/league/WarList.h"
#include "records/history.h"

namespace league {

// The matches of the league's attacks, or of its defence.
class LeaguePkRecordPanel final : public WarList {
public:
    LeaguePkRecordPanel();
    void updateComPoint(const List<Ref<PKInfoData>>& matches);
};

}
