#include "display/Bitmap.h"
#include "display/Shape.h"
#include "display/TextField.h"
#include "display/Tween.h"
#include "pixels.h"
#include "stage.h"

namespace {

Ref<Container> box(double width, double height)
{
    const Ref<Container> box = make<Container>();
    box->add(make<Bitmap>(make<Pixels>(int(width), int(height))));
    return box;
}

using Tree = OnStage;

}

TEST_F(Tree, ChildrenStandInTheirOrder)
{
    const Ref<Container> parent = make<Container>(), other = make<Container>();
    for (const char* name : {"a", "b", "c", "a"})
        parent->add(make<Container>())->name = name;
    const auto names = [&] {
        std::string names;
        for (const Ref<DisplayObject>& child : parent->children())
            names += child->name;
        return names;
    };
    const Ref<DisplayObject> first = parent->find("a");
    EXPECT_EQ(parent->indexOf(first.get()), 0);
    first->place(3, 4);
    parent->add(first); // to the top
    EXPECT_EQ(names(), "bcaa");
    parent->insert(first, 1);
    EXPECT_EQ(names(), "baca");
    other->add(first); // away from here
    EXPECT_EQ(names(), "bca");
    parent->insert(first, 99);
    EXPECT_EQ(other->count(), 0);
    first->leave();
    EXPECT_EQ((Point {first->x(), first->y()}), (Point {3, 4}));
    parent->remove(first.get()); // it is not there
    EXPECT_EQ(names(), "bca");
    EXPECT_THROW(other->add(other), std::logic_error);
}

TEST_F(Tree, ASizeIsTheUnionOfTheChildrenInTheSameCall)
{
    const Ref<Container> outer = make<Container>();
    const auto a = outer->add(box(100, 40)), b = outer->add(box(10, 10));
    b->place(150, -20);
    b->visible(false);
    EXPECT_EQ(outer->bounds(), (Rect {0, -20, 160, 60}));
    outer->width(80);
    EXPECT_EQ(outer->scaleX(), 0.5);
    outer->width(0);
    EXPECT_EQ(outer->width(), 0);
    outer->width(320);
    EXPECT_EQ(outer->scaleX(), 2);
    outer->scaleX(-1);
    EXPECT_EQ(outer->width(), 160);
    b->leave();
    EXPECT_EQ(outer->width(), 100);
    EXPECT_EQ(b->x(), 150);
    a->rotation(90);
    EXPECT_NEAR(outer->width(), 40, 1e-9);
    a->width(20); // of a turned object: its size on the screen
    EXPECT_NEAR(a->bounds().width, 20, 1e-9);
    EXPECT_NEAR(a->bounds().height, 100, 1e-9);
}

TEST_F(Tree, WhatIsNoNumberSpoilsNothingElse)
{
    const Ref<Container> panel = stage->add(make<Container>());
    const auto bar = panel->add(box(50, 10)), other = panel->add(box(100, 40));
    const double none = 0;
    bar->width(none / none);
    other->x(1 / none);
    EXPECT_EQ(panel->bounds(), (Rect {0, 0, 100, 40}));
    bar->width(30);
    EXPECT_EQ(bar->width(), 30);
}

TEST_F(Tree, AClipRectangleScrollsTheContentAndLimitsSizeAndTouch)
{
    const Ref<Container> pane = stage->add(make<Container>());
    const Ref<Container> content = pane->add(box(100, 1000));
    const Ref<Container> row = content->add(box(100, 50));
    row->y(500);
    pane->place(10, 10);
    pane->clipRect(Rect {0, 480, 100, 200});
    EXPECT_EQ(stage->extent(), (Rect {10, 10, 100, 200}));
    EXPECT_EQ(pane->extent().height, 1000);
    EXPECT_EQ(row->onStage({0, 0}), (Point {10, 30}));
    std::string touched;
    row->on(events::click, [&] { touched += "row "; });
    tap(20, 35);
    tap(20, 300);
    EXPECT_EQ(touched, "row ");
}

TEST_F(Tree, EventsGoDownToTheTargetAndUpAgain)
{
    const Ref<Container> outer = stage->add(make<Container>()), inner = outer->add(box(50, 50));
    std::string order;
    stage->onCapture(events::press, nullptr, [&] { order += "1"; });
    inner->on(events::press, [&] { order += "2"; });
    Listener second = inner->on(events::press, [&](Event& event) {
        order += "3";
        inner->on(events::press, [&] { order += "x"; }); // joins too late for this one
        inner->leave(); // the path stands
        event.stop();
    });
    inner->on(events::press, [&] { order += "4"; });
    outer->on(events::press, [&] { order += "5"; });
    stage->pointerPressed(10, 10);
    EXPECT_EQ(order, "1234");
    outer->add(inner);
    second.remove();
    order.clear();
    Loop::pass(400); // no quick second tap
    stage->pointerPressed(10, 10);
    EXPECT_EQ(order, "124x5");
    stage->pointerPressed(900, 10); // on the stage itself
    EXPECT_EQ(order, "124x51");
}

TEST_F(Tree, AClickNeedsPressAndReleaseOnTheSameTarget)
{
    const auto a = stage->add(box(50, 50)), b = stage->add(box(50, 50));
    b->x(100);
    std::string clicked;
    a->on(events::click, [&] { clicked += "a"; });
    b->on(events::click, [&] { clicked += "b"; });
    stage->pointerPressed(10, 10);
    stage->pointerReleased(110, 10);
    EXPECT_EQ(clicked, "");
    tap(110, 10);
    EXPECT_EQ(clicked, "b");
    b->x(0); // now above a
    b->deaf = true;
    tap(10, 10);
    EXPECT_EQ(clicked, "ba");
    stage->childrenDeaf = true;
    tap(10, 10);
    EXPECT_EQ(clicked, "ba");
}

TEST_F(Tree, ATouchGoesThroughWhatIsEmpty)
{
    const auto below = stage->add(box(100, 100)), above = stage->add(make<Container>());
    above->add(box(20, 20));
    above->add(box(20, 20))->place(80, 80);
    std::string touched;
    below->on(events::press, [&] { touched += "below "; });
    above->on(events::press, [&](Event& event) { touched += event.target == above.get() ? "above " : "in it "; });
    const auto press = [&] {
        touched.clear();
        for (const double place : {10.0, 50.0, 90.0})
            stage->pointerPressed(place, place);
        return touched;
    };
    EXPECT_EQ(press(), "in it below in it ") << "clear pictures catch it, the room between them does not";
    above->childrenDeaf = true;
    EXPECT_EQ(press(), "above below above ");
    above->visible(false);
    EXPECT_EQ(press(), "below below below ");
}

TEST_F(Tree, MovesAreToldOnceATick)
{
    std::string heard;
    stage->on(events::move, [&](Event& event) { heard += std::to_string(int(event.at.x)) + " "; });
    for (int x = 1; x <= 9; ++x) {
        stage->pointerMoved(x, 10);
        if (x % 3 == 0)
            Loop::pass(34);
    }
    stage->pointerMoved(20, 10);
    stage->pointerPressed(20, 10); // a press comes behind the way to it
    EXPECT_EQ(heard, "3 6 9 20 ");
}

TEST_F(Tree, AListenerMayEndItsOwnPanel)
{
    struct Panel final : Container {
        explicit Panel(std::string& heard)
            : heard(heard)
        {
            const auto button = add(box(50, 50));
            button->on(events::click, [this](Event& event) {
                leave();
                event.stopAtOnce();
                this->heard += "closed ";
            });
            button->on(events::click, [this] { this->heard += "never "; });
        }
        ~Panel() override { heard += "gone "; }
        std::string& heard;
    };
    std::string heard;
    stage->add(make<Panel>(heard));
    Loop::event("tap", [&] { tap(10, 10); });
    tap(10, 10);
    EXPECT_EQ(heard, "closed gone ");
}

TEST_F(Tree, RollingDiffersFromPassingOverChildren)
{
    const Ref<Container> outer = stage->add(make<Container>());
    const auto a = outer->add(box(50, 50)), b = outer->add(box(50, 50));
    b->x(50);
    std::string heard;
    outer->on(events::rollOver, [&] { heard += "in "; });
    outer->on(events::rollOut, [&] { heard += "out "; });
    outer->on(events::over, [&] { heard += "over "; });
    for (const double x : {10.0, 60.0, 500.0}) {
        stage->pointerMoved(x, 10);
        Loop::pass(40);
    }
    EXPECT_EQ(heard, "over in over out ");

    stage->pointerMoved(10, 10);
    Loop::pass(40);
    heard.clear();
    outer->clear(); // what was under the pointer goes, and so does the pointer
    stage->pointerMoved(500, 10);
    Loop::pass(40);
    EXPECT_EQ(heard, "out ");
}

TEST_F(Tree, EnteringTheStageReachesTheWholeSubtreeAtOnce)
{
    const Ref<Container> outer = make<Container>(), inner = outer->add(make<Container>());
    std::string heard;
    inner->on(events::added, [&] { heard += inner->stage() ? "+" : "?"; });
    inner->on(events::removed, [&] { heard += inner->stage() ? "?" : "-"; });
    stage->add(outer);
    stage->add(outer); // only to the top
    outer->leave();
    EXPECT_EQ(heard, "+-");
}

TEST_F(Tree, AnAnimationEndsExactlyWhereItShould)
{
    const auto a = stage->add(box(50, 50));
    std::string ended;
    Tween::to(a, 0.5, {.x = 100, .alpha = 0.25}, Ease::backOut, {nullptr, [&] { ended += "x"; }});
    Loop::pass(250);
    EXPECT_GT(a->x(), 50);
    Loop::pass(260);
    EXPECT_EQ(a->x(), 100);
    EXPECT_EQ(a->alpha(), 0.25);
    EXPECT_EQ(ended, "x");

    const Ref<Tween> stopped = Tween::to(a, 1, {.y = 10}, Ease::linear, {nullptr, [&] { ended += "y"; }});
    Loop::pass(500);
    stopped->stop();
    const Ref<Tween> finished = Tween::to(a, 1, {.x = 0}, Ease::linear, {nullptr, [&] { ended += "z"; }});
    finished->finish();
    finished->finish();
    Loop::pass(2000);
    EXPECT_NEAR(a->y(), 5, 0.5);
    EXPECT_EQ(a->x(), 0);
    EXPECT_EQ(ended, "xz");
}

TEST_F(Tree, AnimationsMoveAnyNumberSixtyTimesASecond)
{
    for (int ease = int(Ease::standard); ease <= int(Ease::bounceOut); ++ease) {
        EXPECT_NEAR(eased(Ease(ease), 0), 0, 1e-9) << ease;
        EXPECT_NEAR(eased(Ease(ease), 1), 1, 1e-9) << ease;
    }
    EXPECT_GT(eased(Ease::backOut, 0.8), 1);
    const auto a = stage->add(box(100, 100));
    int steps = 0;
    Tween::to(a, 1, {.width = 300, .rotation = 0, .alpha = 0.5, .clipRect = Rect {0, 50, 100, 50}}, Ease::linear)->onStep
        = [&] { ++steps; };
    Loop::pass(500);
    EXPECT_NEAR(a->width(), 200, 5);
    EXPECT_NEAR(a->alpha(), 0.75, 0.02);
    EXPECT_NEAR(a->clipRect()->y, 25, 1);
    Loop::pass(510);
    EXPECT_EQ(*a->clipRect(), (Rect {0, 50, 100, 50}));
    EXPECT_NEAR(steps, 60, 1);
}

TEST_F(Tree, AnAnimationHoldsNothingAndEndsForWhoIsStillThere)
{
    struct Dot final : Container {
        explicit Dot(int& alive)
            : alive(alive)
        {
            ++alive;
        }
        ~Dot() override { --alive; }
        int& alive;
    };
    int alive = 0, steps = 0;
    bool ended = false;
    {
        const Ref<Dot> dot = stage->add(make<Dot>(alive));
        Tween::to(dot, 0.5, {.x = 100}, Ease::linear, {nullptr, [&] { ended = true; }});
        const Ref<Tween> counted = Tween::to(dot, 0.5, {.y = 100});
        counted->onStep = [&steps, counted] {
            if (++steps == 3)
                counted->stop();
        };
        dot->leave();
    }
    Loop::pass(400);
    EXPECT_EQ(alive, 0);
    Loop::pass(200);
    EXPECT_TRUE(ended);
    EXPECT_EQ(alive, 0);
    EXPECT_EQ(steps, 3);
}

TEST_F(Tree, TheScreenIsDrawnOnlyWhenSomethingChanged)
{
    const Ref<Pixels> red = make<Pixels>(10, 10);
    const auto dot = stage->add(make<Bitmap>(red));
    stage->paintsByItself = true;
    Loop::pass(100);
    const int before = stage->timings().pictures;
    Loop::pass(1000);
    EXPECT_EQ(stage->timings().pictures, before);
    dot->x(5);
    Loop::pass(1000);
    EXPECT_EQ(stage->timings().pictures, before + 1);
    dot->visible(false);
    EXPECT_TRUE(stage->refresh());
    const auto hidden = stage->add(make<Container>());
    hidden->add(dot)->visible(true);
    hidden->visible(false);
    stage->refresh();
    dot->x(9);
    EXPECT_FALSE(stage->refresh());
}

TEST_F(Tree, WhatChangesOutOfSightAsksForNoPicture)
{
    const auto beneath = stage->add(box(10, 10));
    const auto screen = stage->add(make<Container>());
    const Ref<Pixels> opaque = make<Pixels>(960, 640);
    std::fill_n(cairo_image_surface_get_data(opaque->surface()), 960 * 640 * 4, 255);
    opaque->touched();
    const auto inKept = screen->add(box(10, 10)), faded = stage->add(box(10, 10)), above = stage->add(box(10, 10));
    const auto ground = screen->add(make<Bitmap>(opaque));
    faded->alpha(0);
    const auto drawnAfterMoving = [&](const Ref<DisplayObject>& object) {
        stage->refresh();
        object->x(object->x() + 1);
        return stage->refresh();
    };
    EXPECT_FALSE(drawnAfterMoving(beneath));
    EXPECT_FALSE(drawnAfterMoving(beneath->at(0)));
    EXPECT_FALSE(drawnAfterMoving(faded->at(0)));
    EXPECT_TRUE(drawnAfterMoving(above));
    screen->add(inKept);
    screen->kept(true);
    EXPECT_TRUE(drawnAfterMoving(inKept));
    ground->alpha(0.5);
    EXPECT_TRUE(drawnAfterMoving(beneath));
    faded->alpha(1);
    EXPECT_TRUE(stage->refresh());
}

TEST_F(Tree, WhoWantsTicksOnAStillScreenGetsThem)
{
    const auto inner = stage->add(box(10, 10))->add(box(10, 10));
    stage->refresh();
    Loop::pass(1000);
    int ticks = 0, pictures = 0;
    inner->on(events::frame, [&] { ++ticks; });
    stage->onPicture.add([&] { ++pictures; });
    Loop::pass(1000);
    EXPECT_NEAR(ticks, 30, 1);
    EXPECT_NEAR(pictures, 60, 3);
}

TEST_F(Tree, TheCaretGoesWithTheFocus)
{
    const auto field = stage->add(make<TextField>());
    field->input(true);
    field->size(200, 40);
    field->text("caret");
    stage->refresh();
    const std::string without = Screen::picture()->png();
    stage->focus(field);
    stage->refresh();
    EXPECT_NE(Screen::picture()->png(), without);
    stage->focus(nullptr);
    stage->refresh();
    EXPECT_EQ(Screen::picture()->png(), without);
}

TEST_F(Tree, AMissingPartIsNamed)
{
    const Ref<Container> panel = make<Container>();
    panel->symbol = "Source_Login";
    panel->add(make<Container>())->name = "okBtn";
    EXPECT_TRUE(panel->child<Container>("okBtn"));
    try {
        panel->child<Container>("noBtn");
        FAIL();
    } catch (const std::logic_error& problem) {
        EXPECT_STREQ(problem.what(), "the part \"noBtn\" of Source_Login is missing");
    }
}

TEST_F(Tree, WhoStartsToListenDuringAnEventDoesNotHearIt)
{
    int heard = 0;
    const auto button = stage->add(box(100, 100));
    button->on(events::press, [&] { stage->on(events::press, [&] { ++heard; }); });
    stage->pointerPressed(50, 50);
    EXPECT_EQ(heard, 0);
    stage->pointerPressed(50, 50);
    EXPECT_EQ(heard, 1);
}

// The screen leaves out what is clear at a picture's sides; the rest must stay where it belongs, however it is turned.
TEST_F(Tree, APictureWithClearSidesStandsWhereItShould)
{
    const Ref<Pixels> pixels = make<Pixels>(40, 20);
    const auto paint = [&](int x, int y) {
        cairo_t* const cairo = cairo_create(pixels->surface());
        cairo_set_operator(cairo, CAIRO_OPERATOR_CLEAR);
        cairo_paint(cairo);
        cairo_set_operator(cairo, CAIRO_OPERATOR_OVER);
        cairo_rectangle(cairo, x, y, 4, 4);
        cairo_set_source_rgb(cairo, 1, 0, 0);
        cairo_fill(cairo);
        cairo_destroy(cairo);
        pixels->touched();
    };
    paint(30, 2);
    const auto picture = stage->add(make<Bitmap>(pixels));
    picture->place(300, 300);
    struct {
        double scaleX, scaleY, degrees;
        int x, y; // the middle of the red square
    } const cases[] = {
        {1, 1, 0, 332, 304},
        {-1, 1, 0, 268, 304},
        {1, -1, 0, 332, 296},
        {1, 1, 90, 296, 332},
        {-1, 1, 90, 296, 268},
        {1, 1, 180, 268, 296},
        {2, 2, 0, 364, 308},
    };
    const auto redAt = [](int x, int y) { return (colorAt(*Screen::picture(), x, y) >> 16 & 255) > 200; };
    for (const auto& [scaleX, scaleY, degrees, x, y] : cases) {
        SCOPED_TRACE(std::to_string(scaleX) + " " + std::to_string(scaleY) + " " + std::to_string(degrees));
        picture->scale(scaleX, scaleY);
        picture->rotation(degrees);
        stage->refresh();
        EXPECT_TRUE(redAt(x, y));
        EXPECT_FALSE(redAt(x + 6 * int(scaleY * scaleY), y));
    }
    picture->scale(1);
    picture->rotation(0);
    paint(2, 12); // other sides are clear now
    picture->x(301);
    stage->refresh();
    EXPECT_TRUE(redAt(305, 314));
    EXPECT_FALSE(redAt(332, 304));
}

TEST_F(Tree, OnlyWhatCoversTheWholeScreenHidesAllBeneath)
{
    const auto colored = [this](const Rect& place, unsigned color, double alpha = 1) {
        const auto shape = stage->add(make<Shape>());
        shape->rect(place, Shape::Paint(color, alpha));
        return shape;
    };
    const Rect whole {0, 0, 960, 640};
    colored(whole, 0xff0000);
    const auto redAt = [this](int x, int y) {
        stage->refresh();
        return int(colorAt(*Screen::picture(), x, y) >> 16 & 255);
    };
    const auto cover = colored(whole, 0x0000ff);
    EXPECT_EQ(redAt(10, 10), 0);
    cover->alpha(0.5);
    EXPECT_NEAR(redAt(10, 10), 127, 2);
    cover->alpha(1);
    cover->y(20);
    EXPECT_EQ(redAt(10, 10), 255);
    cover->y(0);
    cover->clipRect(Rect {0, 0, 960, 600});
    EXPECT_EQ(redAt(10, 620), 255);
    cover->leave();
    colored(whole, 0x0000ff, 0.5);
    EXPECT_NEAR(redAt(10, 10), 127, 2);
}
