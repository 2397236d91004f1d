#pragma once

#include "common/kit/lists/ClubRow.h"
#include "records/catalogue.h"

namespace rankTop {

class PlayerRow final : public ClubRow {
public:
    explicit PlayerRow(const PlayerData& player);
};

}
