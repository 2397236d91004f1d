#pragma once

#include "common/kit/lists/GridMC.h"
#include "modules/league/LeagueShopRow.h"

namespace league {

// The league's shop. The league's activity points open its wares, the club's own pay for them.
class LeagueShopPanel final : public GridMC {
public:
    explicit LeagueShopPanel(int leaguePoints);
    void showAct();

private:
    static constexpr int columns = 3, rowHeight = 132;

    void hideUnseen();
    void addWare(const LeagueShopRow& ware, bool sold);
};

}
