/*
 * Builds goods by hand in Prop::propList and turns a category of the shop into one string,
 * id=price with badge, so that a single comparison covers choice, order, price and badge.
 */
#include "game/common/Stores.h"
#include "modules/shop/Ware.h"

namespace {

class Shelf : public Stores {
protected:
    static Ref<PropsData> item(int id, int type = 2, int coupons = 5)
    {
        const Ref<PropsData> row = make<PropsData>();
        row->id = id;
        row->type = type;
        row->fk = coupons;
        Prop::propList.push(row);
        return row;
    }
};

}

TEST_F(Shelf, ShowsWhatIsOnSaleWithOneBadge)
{
    item(1)->isHot = true;
    Prop::getProp(1)->isLimit = true;
    item(2)->isLimit = true;
    Prop::getProp(2)->isTop = true;
    item(3, 2, 0)->jf = 40;
    item(4, 2, 0)->fp = 9;
    item(160);
    const auto shelf = [](int category, int first = -1) {
        std::string shown;
        for (const shop::Ware& ware : shop::Ware::of(shop::Category::of(category), first))
            shown += std::to_string(ware.id) + "=" + std::to_string(ware.price) + ware.badge + " ";
        return shown;
    };
    // Ware 4 has no coupon price, but it is asked for first and so leads at 0. Ware 3, also
    // without one, and ware 160 stay out.
    EXPECT_EQ(shelf(2, 4), "4=0 1=5Hot_SHOP 2=5NumLess_SHOP ");
    EXPECT_EQ(shelf(5), "1=5NumLess_SHOP ");
    EXPECT_EQ(shelf(4), "4=9 ");
    EXPECT_EQ(shelf(8), "");
    // With activity 5 in the list, 160 can be put first.
    Global::activityArr.push(make<SysAtvData>());
    Global::activityArr.last()->sysAtvId = 5;
    EXPECT_TRUE(shelf(2, 160).starts_with("160=5 "));
}
