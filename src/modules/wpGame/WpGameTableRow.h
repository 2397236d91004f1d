#pragma once

#include "common/base/RowMC.h"
#include "records/tournaments.h"

namespace wpGame {

// One pairing, with the way into its match. A club without an opponent has a bye, and nothing to watch.
class WpGameTableRow final : public RowMC {
public:
    explicit WpGameTableRow(const PKGroupVsData& table);

private:
    void showSide(const std::string& side, const Ref<PKGroupUserData>& club);
};

}
