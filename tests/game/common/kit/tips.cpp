#include "common/kit/CommonUIGet.h"
#include "common/kit/windows/Common_Tip.h"
#include "display/Shape.h"
#include "game/screen.h"

namespace {

class Tips : public OnScreen {
protected:
    Tips() { box(960, 640); }
    // Bare, so that nothing but its rectangle shows.
    Ref<Container> box(double width, double height, const Ref<Container>& into = Global::main)
    {
        const auto box = make<Container>();
        box->add(make<Shape>())->rect({0, 0, width, height}, 0x304050);
        return into ? into->add(box) : box;
    }
};

}

TEST_F(Tips, TheBubbleFitsItsTextAndThereIsOne)
{
    stage->pointerPressed(100, 50);
    const Ref<Common_Tip> tip = CommonUIGet::getTips(210, 30, "短");
    EXPECT_EQ(tip->width(), std::ceil(tip->msgTxt->textWidth()) + 25);
    EXPECT_EQ(tip->height(), std::ceil(tip->msgTxt->textHeight()) + 23);
    const double oneLine = tip->height();
    EXPECT_EQ(tip->x(), 200);

    stage->pointerMoved(700, 630);
    Loop::pass(40);
    EXPECT_EQ(CommonUIGet::getTips(210, 30, "这是一段比气泡宽得多的文字，所以要换行。"), tip);
    EXPECT_EQ(tip->width(), 235);
    EXPECT_GT(tip->height(), oneLine);
    EXPECT_EQ(tip->x() + tip->width(), 600);
    EXPECT_EQ(tip->y() + tip->height(), 640);
    tap(tip->x() + 20, tip->y() + 20);
    EXPECT_TRUE(tip->stage());
    tap(20, 20);
    EXPECT_FALSE(tip->stage());

    EXPECT_EQ(CommonUIGet::getTips(210, 30, "只填写", {.show = false})->parent(), nullptr);
    const auto ground = make<Common_Tip>(300, 120);
    EXPECT_EQ(ground->width(), 300);
    EXPECT_EQ(ground->height(), 120);
}

TEST_F(Tips, ATipOpenedByAPressStaysUntilTheNextOneElsewhere)
{
    const auto icon = box(50, 50);
    icon->on(events::press, [] { CommonUIGet::getTips(200, 30, "体力"); });
    tap(20, 20);
    const auto tip = CommonUIGet::getTips(200, 30, "体力", {.show = false});
    EXPECT_TRUE(tip->stage());
    tap(900, 600);
    EXPECT_FALSE(tip->stage());
}

TEST_F(Tips, AHoverBubbleHangsBelowItsObject)
{
    const auto icon = box(50, 50);
    icon->place(400, 100);
    CommonUIGet::setTips(icon, "积分");
    stage->pointerMoved(420, 120);
    Loop::pass(40);
    const auto tip = Global::main->find("tips");
    ASSERT_TRUE(tip);
    EXPECT_EQ(tip->x(), 400 - tip->width() / 2);
    EXPECT_EQ(tip->y(), 150);
    stage->pointerMoved(700, 500);
    Loop::pass(40);
    EXPECT_FALSE(Global::main->find("tips"));
    tap(420, 120);
    EXPECT_TRUE(Global::main->find("tips"));
    tap(700, 500);
    EXPECT_FALSE(Global::main->find("tips"));
    for (const bool open : {true, false, true}) {
        tap(420, 120);
        EXPECT_EQ(bool(Global::main->find("tips")), open);
    }
    icon->leave();
    EXPECT_FALSE(Global::main->find("tips"));
}

TEST_F(Tips, APressOutsideClosesACard)
{
    stage->pointerPressed(481, 200);
    const auto card = box(100, 100, nullptr);
    CommonUIGet::setTipsPos(card, true, true);
    EXPECT_EQ(card->x(), 281);
    tap(300, 220);
    EXPECT_TRUE(card->parent());
    tap(600, 20);
    EXPECT_FALSE(card->parent());

    int asked = 0;
    stage->pointerPressed(480, 200);
    CommonUIGet::setTipsPos(card, true, true, [&] { ++asked; });
    EXPECT_EQ(card->x(), 580);
    tap(600, 220);
    EXPECT_EQ(asked, 0);
    tap(20, 20);
    tap(20, 20);
    EXPECT_EQ(asked, 2);
}

TEST_F(Tips, AGroundCanCarryACross)
{
    int closed = 0;
    const auto cross = [](const Ref<Container>& ground) { return ground->at(1)->boundsIn(Global::stage.get()); };
    const auto plain = CommonUIGet::getTipsBg(300, 200, true, 10, 20);
    EXPECT_EQ(plain->bounds(), (Rect {10, 20, 300, 200}));
    const auto calls = Global::main->add(CommonUIGet::getTipsBg(300, 200, false, 10, 20, [&] { ++closed; }));
    const Rect one = cross(calls);
    EXPECT_EQ(one.right(), 300);
    tap(one.x + 24, one.y + 24);
    EXPECT_EQ(closed, 1);
    const auto card = box(400, 400);
    const auto removes = card->add(CommonUIGet::getTipsBg(300, 200, true, 0, 0, card));
    tap(cross(removes).x + 24, cross(removes).y + 24);
    EXPECT_FALSE(card->parent());
}
