#pragma once

#include "common/kit/figures/Prize.h"
#include "modules/league/LeagueBox.h"
#include "modules/league/LeagueShopRow.h"

namespace league {

Prize prizeOf(const LeagueShopRow& ware);

// So many of a ware, for the club's activity points.
class LeagueBuyPanel final : public LeagueBox {
public:
    LeagueBuyPanel(DisplayObject& shop, const LeagueShopRow& ware);

private:
    int quantity() const;
    void buy();

    const LeagueShopRow ware_;
};

}
