#pragma once

#include "common/kit/lists/ClubRow.h"
#include "records/fans.h"

namespace fans {

// One match between a club of each group, in its three looks.
class MatchRow final : public ClubRow {
public:
    static Ref<RowMC> ofWar(const StarFansVSData& match, int index);
    static Ref<RowMC> ofTable(const StarFansVSData& match, int index);
    static Ref<RowMC> ofSchedule(const StarFansVSData& match);

    using ClubRow::ClubRow;

private:
    void showClubs(const StarFansVSData& match, const std::string& color, const std::vector<std::string>& actions);
    void showScore(const StarFansVSData& match);
    void showStatus(const std::string& control, const StarFansVSData& match);
};

}
