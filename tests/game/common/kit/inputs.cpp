/*
 * Checks the input controls: the search box, the field that proposes names and the number stepper.
 * Taps are given in the coordinates of the control and turned into places on the stage, and
 * callbacks write into the string heard, so one comparison covers both their number and their
 * order. The stepper tests share a text field whose change events are counted.
 */
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/PlayerPromptBox.h"
#include "common/kit/inputs/NumChange.h"
#include "game/screen.h"

namespace {

class Inputs : public OnScreen {
protected:
    void tapAt(const Ref<DisplayObject>& object, double x, double y)
    {
        const Point at = object->onStage({x, y});
        tap(at.x, at.y);
    }
    std::string heard;
};

class Stepper : public Inputs {
protected:
    Stepper()
    {
        field->on(events::change, [this] { ++changes; });
    }
    // Sets the starting value through the stepper and then clears the counter, so that only later
    // steps count as changes.
    void make(int min, int max, unsigned value)
    {
        number = stage->add(CommonUIGet::getNumChangeBtn(field,
            {.min = min, .max = max, .x = 100, .y = 100, .add = [this] { heard += "+"; }, .subtract = [this] { heard += "-"; }}));
        number->num(value);
        changes = 0;
    }
    // With the stepper at 100, 100 the buttons lie at 130, 120 and 362, 120 on the stage; the test
    // of the held button uses the latter directly.
    void minus() { tapAt(number, 30, 20); }
    void plus() { tapAt(number, 262, 20); }

    // The :: is needed because the method make above hides the function template of that name.
    const Ref<TextField> field = stage->add(::make<TextField>());
    Ref<NumChange> number;
    int changes = 0;
};

}

TEST_F(Inputs, AHintIsNoSearch)
{
    const auto search = [this](const std::string& text) { heard += "[" + text + "]"; };
    const auto box = stage->add(CommonUIGet::getSearchBox(search, "球员", 100, 100));
    tapAt(box, 290, 20);
    tapAt(box, 40, 20);
    EXPECT_EQ(box->text(), "");
    tapAt(box, 290, 20); // the field loses the focus
    EXPECT_EQ(box->text(), "球员");
    tapAt(box, 40, 20);
    stage->typed("后卫");
    stage->keyPressed("enter");
    // The button stays at the right edge: it moves with the width from about 290 to 470, and the
    // text is kept.
    box->width(500);
    tapAt(box, 470, 20);
    EXPECT_EQ(heard, "[][][后卫][后卫]");
}

TEST_F(Inputs, NamesAreProposedWhileTyping)
{
    const auto box = stage->add(make<PlayerPromptBox>());
    box->init({}, "球员", 100, 100);
    box->getDataFun = [](const std::string& text) {
        List<Ref<PlayerData>> all;
        for (int i = 0; i < (text == "a" ? 10 : 0); ++i) {
            all.push(make<PlayerData>());
            all.last()->shortName = "<b>" + std::to_string(i);
        }
        return all;
    };
    tapAt(box, 40, 20);
    stage->typed("a");
    EXPECT_TRUE(box->sp->inStage());
    // Ten names are found, but the list offers six at most.
    EXPECT_EQ(box->sp->datas().table()->size(), 6u);
    tapAt(box->sp->scollPane, 40, 90);
    EXPECT_EQ(box->text(), "<b>1");
    tapAt(box, 40, 20);
    stage->typed("b");
    // No match takes the list off the stage instead of leaving it empty.
    EXPECT_FALSE(box->sp->inStage());
}

TEST_F(Stepper, StepsStayWithinTheBounds)
{
    make(1, 3, 1);
    minus();
    EXPECT_EQ(heard, "");
    for (int i = 0; i < 4; ++i)
        plus();
    EXPECT_EQ(field->text(), "3");
    // From 1 to 3 there are two steps; the other two presses hit the bound and neither call back
    // nor change the field.
    EXPECT_EQ(heard, "++");
    EXPECT_EQ(changes, 2);
    number->minNum = 0;
    for (int i = 0; i < 4; ++i)
        minus();
    EXPECT_EQ(number->num(), 0u);
    EXPECT_FALSE(number->setNum(-5));
}

TEST_F(Stepper, AHeldButtonRunsToTheBound)
{
    make(1, 99, 10);
    stage->pointerPressed(362, 120);
    // Short of 300 a press is not yet a run. The run then speeds up: between 12 and 39 after 799
    // in all, and at 99 after 1799.
    Loop::pass(299);
    EXPECT_EQ(number->num(), 10u);
    Loop::pass(500);
    EXPECT_GT(number->num(), 11u);
    EXPECT_LT(number->num(), 40u); // slowly at first
    Loop::pass(1000);
    EXPECT_EQ(number->num(), 99u);
    // A whole run is reported once, not for every number it passes.
    EXPECT_EQ(heard, "+");
    stage->pointerReleased(362, 120);
    number->num(98);
    number->start(NumChange::up);
    EXPECT_EQ(number->num(), 99u);
    EXPECT_EQ(heard, "++");
}

TEST_F(Stepper, AFingerMovesTheNumberAlongTheLine)
{
    make(1, 99, 10);
    const auto moveTo = [this](double x) {
        stage->pointerMoved(x, 125);
        Loop::pass(34);
    };
    moveTo(200); // nothing is pressed
    moveTo(240);
    EXPECT_EQ(number->num(), 10u);
    stage->pointerPressed(240, 125);
    moveTo(241);
    EXPECT_EQ(number->num(), 10u); // where it begins
    moveTo(249);
    // Nine to the right of the press make two steps, while 40 to the left end at the lower bound
    // 1.
    EXPECT_EQ(number->num(), 12u);
    moveTo(200);
    EXPECT_EQ(number->num(), 1u);
}
