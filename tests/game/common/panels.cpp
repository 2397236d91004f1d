#include "common/util/ObjUtil.h"
#include "display/Shape.h"
#include "game/screen.h"

namespace {

Ref<Container> box(double width, double height)
{
    const Ref<Shape> shape = make<Shape>();
    shape->rect({0, 0, width, height}, 0xffffff);
    const Ref<Container> box = make<Container>();
    box->add(shape);
    return box;
}

struct Panels : OnScreen {
    const Ref<Container> main = Global::main;
    Ref<Container> panel = box(301, 100);
};

}

TEST_F(Panels, OpenCentredWithASoundAndComeToTheTopTheSecondTime)
{
    int opened = 0;
    const auto open = [&] { ObjUtil::addMC(main, panel, {.centre = true, .callback = [&] { ++opened; }}); };
    open();
    EXPECT_EQ(panel->x(), 329);
    EXPECT_EQ(panel->y(), 270);
    panel->place(5, 5);
    main->add(box(10, 10));
    open();
    EXPECT_EQ(main->at(1), panel);
    EXPECT_EQ(panel->x(), 5);
    EXPECT_EQ(opened, 1);
    EXPECT_EQ(sounds, std::vector {1});

    ObjUtil::addMC(main, box(1001, 10), {.centre = true, .sound = false, .index = 1});
    EXPECT_EQ(main->at(1)->x(), -21) << "wider than the panel";
    const Ref<Container> placed = box(10, 10);
    ObjUtil::addMC(main, placed, {.sound = false, .x = 40});
    EXPECT_EQ(placed->x(), 0) << "half a place is none";
    ObjUtil::addMC(panel, placed, {.sound = false, .x = 40, .y = 50});
    EXPECT_EQ(placed->parent(), panel.get());
    EXPECT_EQ(placed->y(), 50);
    EXPECT_EQ(sounds, std::vector {1});
}

TEST_F(Panels, CloseByObjectOrByName)
{
    int closed = 0;
    const auto count = [&] { ++closed; };
    panel->name = "shop";
    main->add(panel);
    ObjUtil::closeMC(main, "bag", true, count);
    ObjUtil::closeMC(nullptr, "shop", true, count);
    EXPECT_EQ(panel->parent(), main.get());
    ObjUtil::closeMC(main, "shop", false, count);
    ObjUtil::closeMC(main, panel, true, count);
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(sounds, std::vector<int>());
    stage->add(panel);
    ObjUtil::closeMC(main, panel, true, count);
    EXPECT_EQ(panel->parent(), nullptr);
    EXPECT_EQ(closed, 2);
    EXPECT_EQ(sounds, std::vector {1});
}

TEST_F(Panels, SpreadSeveralItemsAndCentreOne)
{
    const Ref<Container> frame = box(500, 100);
    const Ref<Container> one = box(100, 50), two = box(100, 20);
    ObjUtil::setMiddlePos({one, two}, main, frame);
    EXPECT_EQ(one->x(), 100);
    EXPECT_EQ(two->x(), 300);
    EXPECT_EQ(two->y(), 40);
    EXPECT_EQ(two->parent(), main.get());
    ObjUtil::setMiddlePos({one}, nullptr, frame);
    EXPECT_EQ(one->x(), 200);
}

TEST_F(Panels, UnfoldAndFold)
{
    int ends = 0;
    const Ref<Tween> unfold = ObjUtil::expandMC(main, panel, 0, 20, 30, {nullptr, [&] { ++ends; }});
    EXPECT_EQ(panel->height(), 0);
    unfold->finish();
    EXPECT_EQ(panel->height(), 100);
    EXPECT_EQ(ends, 1);
    ObjUtil::expandMC(main, panel, 1, -1, -1, {nullptr, [&] { ++ends; }});
    Loop::pass(250);
    EXPECT_EQ(panel->parent(), nullptr);
    EXPECT_EQ(panel->y(), 30);
    EXPECT_EQ(ends, 2);
}

TEST_F(Panels, BlinkUntilStoppedOrGone)
{
    main->add(panel);
    const Ref<ObjUtil::Blink> blink = ObjUtil::hideOrShowMc(panel, 1, 1, 0.2);
    Loop::pass(1000);
    EXPECT_NEAR(panel->alpha(), 0.2, 0.01);
    Loop::pass(1000);
    EXPECT_NEAR(panel->alpha(), 1, 0.01);
    blink->stop();
    const double alpha = panel->alpha();
    Loop::pass(3000);
    EXPECT_EQ(panel->alpha(), alpha);

    ObjUtil::hideOrShowMc(panel, 1, 1, 0);
    const Weak<Container> seen = panel;
    panel->leave();
    panel = nullptr;
    Loop::pass(2000);
    EXPECT_FALSE(seen) << "the blink holds nobody";
    EXPECT_EQ(ObjUtil::hideOrShowMc(nullptr), nullptr);
}

TEST_F(Panels, ABlinkRestsBeneathAWindow)
{
    const Ref<Container> button = box(301, 100), window = box(960, 640);
    button->add(panel);
    main->add(button);
    ObjUtil::hideOrShowMc(panel, 1, 1, 0.2);
    main->add(window);
    Loop::pass(900);
    EXPECT_EQ(panel->alpha(), 1);
    window->leave();
    Loop::pass(100);
    EXPECT_NEAR(panel->alpha(), 0.2, 0.01);
}

TEST_F(Panels, HighlightAndFade)
{
    ObjUtil::addLight(panel);
    EXPECT_EQ(main->count(), 0);
    panel->place(50, 60);
    main->add(panel);
    ObjUtil::addLight(panel, 3, "#ff0000");
    ObjUtil::addLight(panel, 3, "0xff6600", 80, 20);
    EXPECT_EQ(main->at(1).as<Clip>()->symbol, "Light_red");
    EXPECT_EQ(main->at(1)->x(), 45);
    EXPECT_DOUBLE_EQ(main->at(1)->width(), 311);
    EXPECT_EQ(main->at(2).as<Clip>()->symbol, "Light_red_border");
    EXPECT_DOUBLE_EQ(main->at(2)->width(), 90);
    Loop::pass(3100);
    EXPECT_EQ(main->count(), 1);
    ObjUtil::hideMC(panel, 1, {}, 0.5, 1);
    Loop::pass(1100);
    EXPECT_EQ(panel->alpha(), 0.5);
    ObjUtil::hideMC(panel);
    Loop::pass(1100);
    EXPECT_EQ(main->count(), 0);
}

TEST_F(Panels, SlideInFromBelow)
{
    main->add(box(960, 640));
    ObjUtil::scollEffect(panel, main, 1);
    EXPECT_EQ(panel->x(), 329);
    EXPECT_EQ(panel->y(), 540);
    Loop::pass(600);
    EXPECT_EQ(panel->y(), 270);
}
