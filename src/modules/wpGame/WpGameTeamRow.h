#pragma once

#include "common/base/RowMC.h"
#include "records/tournaments.h"

namespace wpGame {

// A club of the column. Another club's logo opens its profile, and its name the club menu.
class WpGameTeamRow final : public RowMC {
public:
    explicit WpGameTeamRow(const Ref<PKGroupUserData>& club);
};

}
