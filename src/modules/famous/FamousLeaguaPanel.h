#pragma once

#include "modules/famous/TopPanel.h"
#include "records/league.h"

namespace famous {

// The leagues by their first, second and third places, and the card of one of them.
class FamousLeaguaPanel final : public TopPanel {
public:
    explicit FamousLeaguaPanel(const HOFRankLeagueData& hall);

    std::function<void(double leagueId)> askLeague, apply;
    void showData(const LeagerData& league);

private:
    int shown_ = 0;
};

}
