#pragma once

#include "common/base/RowMC.h"
#include "modules/shop/Ware.h"

namespace shop {

// The picture of a ware over a guide of a view.
void showPicture(View& view, const char* guide, const Ware& ware);

// One ware on its piece of shelf. It keeps its picture from one category to the next.
class ShopRow final : public RowMC {
public:
    ShopRow(const Ware& ware, std::function<void(const Ware&)> tapped);

    void initData(const Ware& ware);
    void light();

private:
    Ware ware_;
};

}
