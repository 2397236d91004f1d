#include "common/util/HitUtil.h"
#include "display/Shape.h"
#include "stage.h"

using Hits = OnStage;

TEST_F(Hits, BoundsMayOverlapWhereNothingDrawnDoes)
{
    const Ref<Shape> disc = stage->add(make<Shape>()), box = stage->add(make<Shape>());
    disc->circle({50, 50}, 50, 0xff0000);
    box->rect({0, 0, 40, 40}, 0x00ff00);
    box->place(90, 90);
    EXPECT_NEAR(HitUtil::intersectionRectangle(*disc, *box).width, 10, 0.1);
    EXPECT_FALSE(HitUtil::complexHitTestObject(*disc, *box));
    box->place(40, 40);
    EXPECT_EQ(HitUtil::complexIntersectionRectangle(*disc, *box, 0.5), (Rect {40, 40, 40, 40}));
    box->leave();
    EXPECT_EQ(HitUtil::intersectionRectangle(*disc, *box), Rect());
}
