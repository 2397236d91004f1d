#pragma once

#include "common/base/ListMC.h"
#include "records/tournaments.h"

namespace wpGame {

// The pairings of a round as they were when they were asked for, ten a page, the club's own first.
class WpGamePkListBack final : public ListMC {
public:
    WpGamePkListBack(const std::string& tournament, const List<Ref<PKGroupVsData>>& tables);

    void flushPage(int page) override;

private:
    const List<Ref<PKGroupVsData>> tables_;
};

}
