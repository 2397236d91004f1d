#include "modules/shop/ShopRow.h"

#include "common/kit/CommonUIGet.h"
#include "common/stores/Equ.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

namespace shop {

void showPicture(View& view, const char* guide, const Ware& ware)
{
    const Rect place = view.part(guide)->bounds();
    const Ref<Container> holder = make<Container>();
    holder->name = "pic";
    (ware.category.equipment ? ImageUtil::loadEqu : ImageUtil::loadProp)(
        ware.id, place.width, place.height, 0, 0, holder, 0, "img", {});
    view.put(guide, holder);
    if (ware.category.equipment)
        CommonUIGet::addEquFluxay(ware.id, holder, 0, 0, place.width, place.height);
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
