#pragma once

#include "common/kit/lists/GridMC.h"
#include "modules/shop/ShopRow.h"

class SelectPane;

namespace shop {

// The shelves of one category, with the drop-down of all and the club's balance. A ware's cell is made once.
class ShopPane final : public GridMC {
public:
    explicit ShopPane(std::function<void(const Ware&)> tapped);

    void showShop(int category, int itemId = -1); // that item stands first, and is lit
    void showMoney();

private:
    Ref<ShopRow> cellOf(const Ware& ware);

    const std::function<void(const Ware&)> tapped_;
    const Ref<SelectPane> categories_;
    Category category_ = Category::of(Category::hot);
    std::map<std::pair<bool, int>, Ref<ShopRow>> cells_; // by whether it is equipment, and its id
};

}
