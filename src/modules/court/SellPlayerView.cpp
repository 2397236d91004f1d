#include "modules/court/SellPlayerView.h"

#include "common/stores/Listing.h"

namespace court {

// The keypad covers the player, so that price and fee stay in sight.
SellPlayerView::SellPlayerView(Acts acts)
    : SaleForm("Court_SellPlayerView", "Court", std::move(acts), {108, 250})
{
    name = "SellPlayerView";
    write("title", w("sellTitle"));
    onTap("closeBtn", [this] { beClose(); });
}

void SellPlayerView::leftStage()
{
    SaleForm::leftStage();
    selData = nullptr;
}

void SellPlayerView::setData(const Ref<TeamPlayerData>& player, bool unSelling)
{
    show(player, Listing::fromRoom);
    showListed(!unSelling);
}

}
