#include "display/Clip.h"
#include "display/Drag.h"
#include "display/Shape.h"
#include "display/TextField.h"
#include "pixels.h"
#include "stage.h"

namespace {

struct Fingers : OnStage {
    Fingers()
    {
        box->add(make<Shape>())->rect({0, 0, 200, 100}, 0xff0000);
        box->place(100, 100);
    }
    const Ref<Container> box = stage->add(make<Container>());
};

}

TEST_F(Fingers, ADoubleTapIsQuickAndAtOnePlace)
{
    int doubles = 0;
    box->on(events::doubleTap, [&] { ++doubles; });
    tap(110, 110);
    Loop::pass(500);
    tap(110, 110);
    tap(290, 110);
    EXPECT_EQ(doubles, 0);
    tap(285, 115);
    tap(285, 115); // the first of the next two
    EXPECT_EQ(doubles, 1);
}

TEST_F(Fingers, OneThatTapsOnPressesNothingThatHasComeUpUnderIt)
{
    std::string heard;
    const Ref<Container> question = make<Container>();
    question->add(make<Shape>())->rect({100, 100, 200, 100}, 0x0000ff);
    question->on(events::press, [&] { heard += "question "; });
    question->on(events::click, [&] { heard += "answered "; });
    box->on(events::press, [&] {
        heard += "box ";
        stage->add(question);
    });
    const auto tapAtOnce = [&](double x) {
        stage->pointerPressed(x, 110);
        stage->pointerReleased(x, 110);
    };
    for (int taps = 0; taps < 4; ++taps) {
        tapAtOnce(110);
        Loop::pass(200);
    }
    EXPECT_EQ(heard, "box ");
    tapAtOnce(250); // where it has not been
    EXPECT_EQ(heard, "box question answered ");
    tap(110, 110);
    EXPECT_EQ(heard, "box question answered question answered ");
}

TEST_F(Fingers, OneThatTapsOnStillPressesTheSameThingMadeAnew)
{
    std::vector<std::string> pressed;
    std::vector<std::string> rows {"water 3", "water 2", "water 1", "juice 3"};
    const std::function<void()> fill = [&] {
        box->clear();
        const Ref<Container> row = box->add(make<Container>());
        row->add(make<TextField>())->text(rows[pressed.size()]);
        const Ref<Container> button = row->add(make<Container>());
        button->name = "drink";
        button->add(make<Shape>())->rect({0, 0, 200, 100}, 0xff0000);
        button->on(events::click, [&] {
            pressed.push_back(rows[pressed.size()]);
            later(0, box.get(), fill);
        });
    };
    fill();
    for (int taps = 0; taps < 6; ++taps) {
        stage->pointerPressed(110, 110);
        stage->pointerReleased(110, 110);
        Loop::pass(150);
    }
    EXPECT_EQ(pressed, (std::vector<std::string> {"water 3", "water 2", "water 1"}));
}

TEST_F(Fingers, OneThatTapsOnPressesNothingThatItHasLaidBare)
{
    std::string heard;
    const auto addWindow = [&](const std::string& cross) {
        const Ref<Container> window = stage->add(make<Container>());
        window->add(make<Shape>())->rect({100, 100, 200, 100}, 0x0000ff);
        window->name = cross;
        window->on(events::press, [&heard, window = window.get()] {
            heard += window->name + " ";
            window->leave();
        });
    };
    box->name = "door";
    box->on(events::press, [&] { heard += "door "; });
    addWindow("btn_close");
    addWindow("closeBtn");
    for (int taps = 0; taps < 4; ++taps) {
        stage->pointerPressed(110, 110);
        stage->pointerReleased(110, 110);
        Loop::pass(200);
    }
    EXPECT_EQ(heard, "closeBtn btn_close ") << "the next window's cross is meant, by either name";
    tap(110, 110);
    EXPECT_EQ(heard, "closeBtn btn_close door ");
}

TEST_F(Fingers, OneThatTapsOnMeansWhatTheButtonSaid)
{
    const Ref<TextField> caption = box->add(make<TextField>());
    caption->text("ready");
    box->button = true;
    int steps = 0;
    box->on(events::click, [&] { caption->text(caption->text() == "ready" ? "not yet" : "step " + std::to_string(++steps)); });
    const auto tapThrice = [&] {
        for (int taps = 0; taps < 3; ++taps) {
            stage->pointerPressed(110, 110);
            stage->pointerReleased(110, 110);
            Loop::pass(150);
        }
    };
    tapThrice();
    EXPECT_EQ(caption->text(), "not yet");
    caption->text("step 0");
    Loop::pass(400);
    tapThrice();
    EXPECT_EQ(caption->text(), "step 3");
}

TEST_F(Fingers, OneThatTapsOnWhileNothingCanBeTouchedPressesWhatItFoundThere)
{
    int pressed = 0;
    box->on(events::press, [&] { ++pressed; });
    for (int taps = 0; taps < 4; ++taps) {
        stage->childrenDeaf = taps < 2; // an answer is on its way
        stage->pointerPressed(110, 110);
        stage->pointerReleased(110, 110);
        Loop::pass(200);
    }
    EXPECT_EQ(pressed, 2);
}

TEST_F(Fingers, OneThatTapsOnMayRoll)
{
    std::string heard;
    box->on(events::press, [&] {
        heard += "box ";
        const Ref<Container> question = stage->add(make<Container>());
        question->add(make<Shape>())->rect({100, 100, 200, 100}, 0x0000ff);
        question->on(events::press, [&] { heard += "question "; });
    });
    for (int taps = 0; taps < 2; ++taps) {
        stage->pointerPressed(150, 150);
        stage->pointerMoved(165, 150);
        Loop::pass(60);
        stage->pointerReleased(165, 150);
        Loop::pass(100);
    }
    EXPECT_EQ(heard, "box ");
}

// On a slow line the question comes up only with the answer, long after the tap that asked for it.
TEST_F(Fingers, OneThatGrowsImpatientPressesNothingThatHasJustComeUpUnderIt)
{
    for (const bool deaf : {true, false}) {
        std::string heard;
        const Ref<Container> question = make<Container>();
        question->add(make<Shape>())->rect({100, 100, 200, 100}, 0x0000ff);
        question->on(events::click, [&] { heard += "answered "; });
        const Listening asking = box->on(events::click, [&] {
            heard += "box ";
            stage->childrenDeaf = deaf;
            later(700, stage.get(), [&] {
                stage->childrenDeaf = false;
                stage->add(question);
            });
        });
        const auto tapAfter = [&](double milliseconds) {
            Loop::pass(milliseconds);
            stage->pointerPressed(110, 110);
            stage->pointerReleased(110, 110);
        };
        tapAfter(1000);
        if (deaf)
            tapAfter(400);
        tapAfter(deaf ? 400 : 800);
        EXPECT_EQ(heard, "box ");
        tapAfter(400);
        EXPECT_EQ(heard, "box answered ");
        question->leave();
    }
}

TEST_F(Fingers, OneThatHadToWaitGoesOnWithWhatLayThere)
{
    int taps = 0;
    box->on(events::click, [&] {
        ++taps;
        stage->childrenDeaf = true;
        later(400, stage.get(), [&] { stage->childrenDeaf = false; });
    });
    for (int i = 0; i < 4; ++i) {
        stage->pointerPressed(110, 110);
        stage->pointerReleased(110, 110);
        Loop::pass(450);
    }
    EXPECT_EQ(taps, 4);
}

// He taps again because nothing has happened, and at that moment the answer comes.
TEST_F(Fingers, OneThatGrowsImpatientPaysOnceAndThenForWhatItHasSeen)
{
    int paid = 0;
    box->on(events::click, [&] {
        ++paid;
        later(700, stage.get(), [this, asked = Clock::now()] { stage->answered(asked); });
    });
    const auto tap = [&](double rests) {
        stage->pointerPressed(110, 110);
        Loop::pass(rests);
        stage->pointerReleased(110, 110);
    };
    tap(0);
    Loop::pass(650);
    tap(80); // the answer comes beneath it
    Loop::pass(100);
    tap(80);
    EXPECT_EQ(paid, 1);
    Loop::pass(150);
    tap(80);
    EXPECT_EQ(paid, 2);
}

TEST_F(Fingers, AMousePressesAtOnceWhatItsWheelHasBroughtThere)
{
    std::string clicked;
    const Ref<Container> next = stage->add(make<Container>());
    next->add(make<Shape>())->rect({0, 0, 200, 100}, 0x0000ff);
    next->place(100, 200);
    next->on(events::click, [&] { clicked += "next "; });
    box->on(events::click, [&] { clicked += "box "; });
    stage->on(events::wheel, [&] {
        box->y(0);
        next->y(100);
    });
    for (int notch = 0; notch < 2; ++notch) {
        stage->pointerPressed(110, 110);
        stage->pointerReleased(110, 110);
        stage->wheelTurned(1);
        Loop::pass(100);
    }
    EXPECT_EQ(clicked, "box next ");
}

TEST_F(Fingers, OneThatRollsMeansWhatItCameDownOn)
{
    std::string clicked;
    const Ref<Container> next = stage->add(make<Container>());
    next->add(make<Shape>())->rect({0, 0, 200, 100}, 0x0000ff);
    next->place(300, 100);
    const auto roll = [&](double by) {
        clicked.clear();
        stage->pointerPressed(296, 150);
        stage->pointerMoved(296 + by, 150);
        Loop::pass(80);
        stage->pointerReleased(296 + by, 150);
        return clicked;
    };
    next->on(events::over, [&] { clicked += "next "; });
    box->on(events::click, [&](Event& click) { clicked += "at " + std::to_string(int(click.at.x)); });
    EXPECT_EQ(roll(8), "at 296");
    EXPECT_EQ(roll(12), "next ");
    box->on(events::press, [&] { box->x(90); });
    EXPECT_EQ(roll(8), "next "); // it does not lie there any more
}

TEST_F(Fingers, WhatIsDraggedStaysOnTheScreen)
{
    std::string told;
    Drag::by(box, box, {[&] { told += "<"; }, [&] { told += ">"; }});
    stage->pointerPressed(110, 110);
    stage->pointerReleased(950, 50);
    EXPECT_EQ(box->bounds(), (Rect {760, 40, 200, 100}));
    tap(5, 5);
    EXPECT_EQ(box->x(), 760);
    stage->pointerPressed(800, 60);
    box->leave();
    EXPECT_EQ(told, "<><>");
}

TEST_F(Fingers, AKeyCanBeKeptFromTheField)
{
    const auto field = stage->add(make<TextField>());
    field->input(true);
    field->multiline(true);
    stage->focus(field);
    stage->keyPressed("enter");
    stage->on(events::key, [](Event& key) { key.keepFromField(); });
    stage->keyPressed("enter");
    EXPECT_EQ(field->text(), "\n");
}

TEST_F(Fingers, ABlurSpreadsTheColour)
{
    box->filters({make<BlurFilter>(8, 8)});
    stage->refresh();
    const auto red = [](int x) { return int(colorAt(*Screen::picture(), x, 150) >> 16 & 255); };
    EXPECT_EQ(red(200), 255);
    EXPECT_NEAR(red(100), 140, 20);
    EXPECT_GT(red(97), 0);
    EXPECT_EQ(red(90), 0);
}

TEST_F(Fingers, OneThatIsLostLeavesWhatItHeldAndTapsNothing)
{
    std::string heard;
    Drag::by(box, box, {[&] { heard += "<"; }, [&] { heard += "> "; }});
    box->on(events::release, [&] { heard += "let go "; });
    box->on(events::click, [&] { heard += "tapped "; });
    stage->pointerPressed(110, 110);
    stage->pointerMoved(150, 110);
    stage->pointerLost(); // the window is left
    EXPECT_FALSE(stage->pointerDown());
    EXPECT_EQ(heard, "<> ");
    stage->pointerReleased(600, 400); // its end may still come
    EXPECT_EQ(box->x(), 140);
    tap(150, 110);
    EXPECT_EQ(heard, "<> <> let go tapped ");
}
