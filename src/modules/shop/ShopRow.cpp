#include "modules/shop/ShopRow.h"

#include "common/kit/figures/Prize.h"
#include "common/stores/Equ.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

namespace shop {

void showPicture(View& view, const char* guide, const Ware& ware)
{
    view.put(guide, Prize {ware.category.equipment ? Prize::equipment : Prize::item, ware.id}.picture(view.part(guide)->width()));
}

ShopRow::ShopRow(const Ware& ware, std::function<void(const Ware&)> tapped)
    : RowMC("Shop_ShopRow")
    , ware_(ware)
{
    name = "ware";
    showPicture(*this, "picTxt", ware);
    part<Clip>("spot")->stopAt(ware.category.equipment ? std::clamp(Equ::list[ware.id]->quality, 1, 5) : 1);
    ObjUtil::setButton(this);
    ObjUtil::sinkWhenPressed(*this, part("pic"));
    on(events::click, [this, tapped = std::move(tapped)] { tapped(ware_); });
}

void ShopRow::initData(const Ware& ware)
{
    ware_ = ware;
    write("nameTxt", ware.name);
    write("priceTxt", std::to_string(ware.price) + " " + wordOf(ware.category.money));
    part<Clip>("coin")->stopAt(int(ware.category.money) + 1);
    const Ref<Clip> badge = ware.badge.empty() ? nullptr : art::make(ware.badge);
    if (badge)
        badge->name = ware.badge;
    put("badgePos", badge);
}

void ShopRow::light()
{
    ObjUtil::addLight(part("lightPos"), 2);
}

}
