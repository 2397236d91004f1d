#include "modules/shop/ShopPane.h"

#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/belowClubBar.h"
#include "display/Art.h"

namespace shop {

ShopPane::ShopPane(std::function<void(const Ware&)> tapped)
    : GridMC("Shop_ShopPane", "Shop", 4, 198)
    , tapped_(std::move(tapped))
    , categories_(add(make<SelectPane>()))
{
    name = "ShopPane";
    showNum = 8;
    blankCell = "Shop_BareShelf";
    standBelowClubBar(*this);
    addButton("addMoneyBtn", w("recharge"), ToShop::recharge);
    add(art::make("Shop_Awning"))->deaf = true;

    Value entries;
    for (const Category& one : Category::all().first(Category::all().size() - 1))
        entries.set(std::to_string(one.number), w(one.name));
    categories_->name = "categories";
    categories_->maxHeight = 480;
    categories_->setUI(onTap("title", {}), part<TextField>("title/txt"));
    categories_->init(entries);
    categories_->selectedCall = [this] { showShop(categories_->val().integer()); };
}

void ShopPane::showShop(int category, int itemId)
{
    category_ = Category::of(category);
    part<TextField>("title/txt")->text(w(category_.name));
    showMoney();
    clearAll2();
    for (const Ware& ware : Ware::of(category_, itemId)) {
        const Ref<ShopRow> cell = cellOf(ware);
        cell->initData(ware);
        if (ware.id == itemId && !category_.equipment)
            cell->light();
        rowArr.push(cell);
    }
    sayEmpty("emptyTxt", rowArr.empty(), w("empty"));
    flush();
    scrollPane->refreshPane();
}

Ref<ShopRow> ShopPane::cellOf(const Ware& ware)
{
    Ref<ShopRow>& cell = cells_[{ware.category.equipment, ware.id}];
    if (cell)
        showdelay = 0;
    else
        cell = make<ShopRow>(ware, tapped_);
    return cell;
}

void ShopPane::showMoney()
{
    const Money second = category_.exchanges() ? category_.money : Money::funds;
    part("coupons")->visible(second != Money::medals);
    write("coupons/txt", balance(Money::coupons));
    part<Clip>("other/coin")->stopAt(int(second) + 1);
    write("other/txt", std::to_string(balance(second)) + wordOf(second));
}

}
