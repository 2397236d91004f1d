#pragma once

#include "common/base/ListMC.h"
#include "records/hall.h"

namespace pkHall {

// All team rooms, the club's own on top.
class CombinationTableList final : public ListMC {
public:
    CombinationTableList();
    void flushAllRow(const List<Ref<PKCombinationTable>>& rooms);
};

}
