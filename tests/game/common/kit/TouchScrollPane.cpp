#include "common/kit/lists/TouchScrollPane.h"

#include "game/screen.h"
#include "platform/Text.h"

namespace {

class ScrollPane : public OnScreen {
protected:
    ScrollPane()
    {
        pane = stage->add(make<TouchScrollPane>());
        pane->moveFinish = [this] { ++finished; };
    }
    // Content that is one large button.
    void fill(double width, double height, double paneWidth = 200, double paneHeight = 400)
    {
        const Ref<Container> content = make<Container>(), button = content->add(make<Container>());
        button->add(make<Bitmap>(make<Pixels>(10, 10)))->size(width, height);
        button->on(events::click, [this] { ++clicked; });
        pane->setScroll(0, 0, paneWidth, paneHeight);
        pane->source(content);
    }
    // Each step is told by a move of its own.
    void press(double x, double y) { stage->pointerPressed(finger.x = x, finger.y = y); }
    void steps(int count, double dx, double dy)
    {
        for (int i = 0; i < count; ++i) {
            stage->pointerMoved(finger.x += dx, finger.y += dy);
            Loop::pass(1000.0 / 30);
        }
    }
    void release() { stage->pointerReleased(finger.x, finger.y); }

    Ref<TouchScrollPane> pane;
    Point finger;
    int clicked = 0, finished = 0;
};

}

TEST_F(ScrollPane, ADragBeginsWithAStepOfFivePixelsAndIsNoClick)
{
    fill(200, 2000);
    press(100, 300);
    steps(10, 0, -4);
    release();
    EXPECT_EQ(pane->verticalScrollPosition(), 0);
    EXPECT_EQ(clicked, 1);
    EXPECT_EQ(finished, 0);
    press(100, 300);
    EXPECT_TRUE(pane->lock);
    steps(1, 0, -5);
    steps(1, 0, -1);
    EXPECT_EQ(pane->verticalScrollPosition(), 6);
    release();
    EXPECT_EQ(clicked, 1);
    EXPECT_EQ(finished, 1);
    EXPECT_FALSE(pane->lock);
}

TEST_F(ScrollPane, RestsOnceItLeavesTheStage)
{
    fill(200, 2000);
    press(100, 300);
    steps(3, 0, -20);
    pane->leave();
    const double place = pane->verticalScrollPosition();
    steps(2, 0, -20);
    release();
    stage->add(pane);
    press(100, 300);
    steps(3, 0, -20);
    release();
    pane->leave();
    Loop::pass(460);
    EXPECT_EQ(pane->verticalScrollPosition(), place * 2);
    EXPECT_EQ(finished, 0);
}

TEST_F(ScrollPane, AFingerThatRestedBeforeItLeftFlicksNothing)
{
    fill(200, 2000);
    press(100, 300);
    steps(3, 0, -40);
    Loop::pass(300);
    release();
    Loop::pass(460);
    EXPECT_EQ(pane->verticalScrollPosition(), 120);
    EXPECT_EQ(finished, 1);
}

TEST_F(ScrollPane, AFlickGlidesByTheSquareOfTheLastStep)
{
    fill(200, 2000);
    press(100, 300);
    steps(3, 0, -20);
    release();
    EXPECT_EQ(finished, 0);
    Loop::pass(460);
    EXPECT_NEAR(pane->verticalScrollPosition(), 100, 0.01);
    EXPECT_EQ(finished, 1);

    // It is as strong whenever the finger leaves, also between two moves.
    for (const int extra : {0, 9, 17, 26}) {
        press(100, 390);
        for (int i = 0; i < 100 + extra; ++i) {
            stage->pointerMoved(100, finger.y -= 0.6);
            Loop::pass(1);
        }
        release();
        const double before = pane->verticalScrollPosition();
        Loop::pass(460);
        EXPECT_NEAR(pane->verticalScrollPosition() - before, 40, 4) << extra;
        pane->refreshPane();
    }

    press(100, 200);
    steps(1, 0, 100);
    release();
    Loop::pass(500);
    EXPECT_EQ(pane->verticalScrollPosition(), 0);
}

TEST_F(ScrollPane, PastAnEndTheContentFollowsAtHalfSpeedAndSpringsBack)
{
    fill(200, 2000);
    pane->verticalScrollPosition(10);
    press(100, 100);
    steps(2, 0, 45);
    EXPECT_EQ(pane->verticalScrollPosition(), -40);
    steps(1, 0, -100); // back to where the finger began, and on
    EXPECT_EQ(pane->verticalScrollPosition(), 20);
    steps(2, 0, 50);
    steps(1, 0, 2);
    EXPECT_EQ(pane->verticalScrollPosition(), -41);
    release();
    Loop::pass(370);
    EXPECT_EQ(pane->verticalScrollPosition(), 0);
    EXPECT_EQ(finished, 1);
}

TEST_F(ScrollPane, BetweenTwoMovesThePictureIsWhereTheFingerIs)
{
    fill(200, 2000);
    const Ref<DisplayObject> content = pane->source();
    press(100, 300);
    steps(2, 0, -20);
    const double before = content->onStage({0, 0}).y;
    stage->pointerMoved(100, 252); // the next tick is a whole picture away
    Loop::pass(17);
    EXPECT_EQ(content->onStage({0, 0}).y, before - 8);
    EXPECT_EQ(pane->verticalScrollPosition(), 40);
    Loop::pass(17);
    EXPECT_EQ(pane->verticalScrollPosition(), 48);
}

TEST_F(ScrollPane, AFingerThatCatchesFlyingContentPressesNothing)
{
    fill(200, 9000);
    press(100, 390);
    steps(3, 0, -100);
    release();
    Loop::pass(100);
    tap(100, 100);
    const double caught = pane->verticalScrollPosition();
    Loop::pass(1000);
    EXPECT_EQ(pane->verticalScrollPosition(), caught);
    EXPECT_EQ(clicked, 0);
    tap(100, 100);
    EXPECT_EQ(clicked, 1);
}

TEST_F(ScrollPane, PagesSnapAndShowTheirDots)
{
    pane->verticalScrollPolicy = TouchScrollPane::OFF;
    pane->pointMove(true);
    fill(1000, 100, 480, 100);
    const auto dots = pane->at(pane->count() - 1).as<Container>();
    EXPECT_EQ(dots->count(), 3);
    EXPECT_EQ(pane->maxPos(), 2);
    struct {
        double drag;
        int page;
        double position;
    } const cases[] = {{-250, 1, 480}, {250, 0, 0}, {-230, 0, 0}, {-600, 1, 480}};
    for (const auto& [drag, page, position] : cases) {
        press(drag < 0 ? 470 : 10, 50);
        steps(2, drag / 2, 0);
        steps(1, 1, 0); // the finger rests
        release();
        Loop::pass(900);
        EXPECT_EQ(pane->pos(), page) << drag;
        EXPECT_EQ(pane->horizontalScrollPosition(), position) << drag;
    }
    press(10, 50);
    steps(2, 150, 0); // a flick beyond the first page
    release();
    Loop::pass(900);
    EXPECT_LT(pane->pos(), 0);
    EXPECT_EQ(pane->horizontalScrollPosition(), 0);
    pane->horizontalScrollPosition(520);
    pane->pointMove(true);
    EXPECT_EQ(dots->at(2).as<Clip>()->frame(), 2);
    EXPECT_EQ(dots->at(1).as<Clip>()->frame(), 1);
    pane->pos(2);
    EXPECT_EQ(pane->horizontalScrollPosition(), 480);
    fill(485, 100, 480, 100);
    EXPECT_FALSE(dots->parent());
}

TEST_F(ScrollPane, ContentThatBeganEmptyStaysInsideTheWindow)
{
    const auto content = make<Container>();
    pane->setScroll(0, 0, 200, 400);
    pane->source(content);
    content->add(make<Bitmap>(make<Pixels>(10, 10)))->size(200, 2000);
    pane->update(false);
    ASSERT_TRUE(content->parent()->clipRect());
    EXPECT_EQ(content->parent()->clipRect()->height, 400);
}

TEST_F(ScrollPane, TheRangeFollowsTheContent)
{
    fill(200, 2000);
    const auto content = pane->source().as<Container>();
    EXPECT_EQ(pane->maxVerticalScrollPosition, 1600);
    EXPECT_EQ(pane->maxHorizontalScrollPosition, 0);
    pane->verticalScrollPosition(5000);
    EXPECT_EQ(pane->verticalScrollPosition(), 1600);
    content->height(1000);
    pane->update(false);
    EXPECT_EQ(pane->verticalScrollPosition(), 1600); // until it is moved
    pane->follow();
    EXPECT_EQ(pane->verticalScrollPosition(), 600) << "else there would be nothing to see";
    pane->source(content);
    EXPECT_EQ(pane->verticalScrollPosition(), 0);
    EXPECT_EQ(pane->maxVerticalScrollPosition, 600);
    pane->setSize(0, 300);
    EXPECT_EQ(pane->height(), 400);
    content->height(0);
    pane->update();
    EXPECT_EQ(pane->maxVerticalScrollPosition, 600);
}

TEST_F(ScrollPane, WithBothDirectionsOffADragOnlyKeepsFromPressing)
{
    pane->horizontalScrollPolicy = pane->verticalScrollPolicy = "off";
    fill(200, 2000);
    press(100, 300);
    steps(3, 0, -20);
    release();
    Loop::pass(1000);
    EXPECT_EQ(clicked, 0);
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(pane->source()->onStage({0, 0}).y, 0);
    tap(100, 600); // nothing of it is clipped
    EXPECT_EQ(clicked, 1);
}

TEST_F(ScrollPane, TellsEveryChangeOfPosition)
{
    fill(900, 900);
    std::string heard;
    pane->dispatchEvents = true;
    pane->onHorizontalPosOffset = [&](double delta) { heard += "x" + text::ofNumber(delta) + " "; };
    pane->on(events::scroll, [&](Event& e) { heard += e.data["direction"].text() + e.data["position"].text() + " "; });
    pane->horizontalScrollPosition(10);
    pane->verticalScrollPosition(20);
    pane->onVerticalOffset = [&](double delta) { heard += "y" + text::ofNumber(delta) + " "; };
    pane->verticalScrollPosition(15);
    EXPECT_EQ(heard, "x10 horizontal10 vertical20 y-5 ");
}

TEST_F(ScrollPane, AMousesWheelMovesItAndPressesNothing)
{
    fill(200, 2000);
    stage->pointerMoved(100, 300);
    for (const double notches : {1.0, 2.0, -0.5})
        stage->wheelTurned(notches);
    Loop::pass(1000);
    EXPECT_EQ(pane->verticalScrollPosition(), 200);
    EXPECT_EQ(clicked, 0);
    EXPECT_FALSE(pane->lock);
    pane->moveGap = 480;
    for (int turn = 0; turn < 3; ++turn)
        stage->wheelTurned(1); // of many in one page's time
    Loop::pass(1000);
    EXPECT_EQ(pane->verticalScrollPosition(), 480);
}

TEST_F(ScrollPane, APictureIsDraggedInPlaceOfTheContent)
{
    pane->cacheAsBitmap2(true);
    fill(200, 2000);
    press(100, 300);
    steps(2, 0, -20);
    EXPECT_FALSE(pane->source()->visible());
    EXPECT_EQ(pane->verticalScrollPosition(), 40);
    release();
    Loop::pass(1000);
    EXPECT_TRUE(pane->source()->visible());
    pane->cacheAsBitmap2(false);
}
