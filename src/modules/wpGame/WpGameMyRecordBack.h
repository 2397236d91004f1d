#pragma once

#include "common/base/ListMC.h"
#include "records/tournaments.h"

namespace wpGame {

// The places that the club has reached, the best first.
class WpGameMyRecordBack final : public ListMC {
public:
    explicit WpGameMyRecordBack(const List<Ref<PKGroupResultData>>& results);
};

}
