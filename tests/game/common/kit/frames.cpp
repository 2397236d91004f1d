/*
 * Checks the frames and helpers that CommonUIGet puts around a panel: window, title, header bar,
 * text field, kept background and drag mask. Each test works on a new panel under Global::main and
 * repeats a call where a second one must reuse what the first made. Results are read from the
 * children of the panel and from what a tap sets off.
 */
#include "common/kit/CommonUIGet.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/util/RunTime.h"
#include "display/Shape.h"
#include "engine/PadTest.h"
#include "game/screen.h"

namespace {

class Frames : public OnScreen {
protected:
    Ref<Container> panel = Global::main->add(make<Container>());
    // Taps the middle of the object as it lies on the stage, so the object must be on the stage
    // and uncovered there.
    void press(const Ref<DisplayObject>& object)
    {
        const Rect box = object->boundsIn(stage.get());
        tap(box.x + box.width / 2, box.y + box.height / 2);
    }
};

}

TEST_F(Frames, APanelHasOneWindowWhoseButtonClosesIt)
{
    // This shape is child 0, and the window has to slip in right above it, at index 1, or it would
    // hide the panel's content.
    panel->add(make<Shape>())->rect({0, 0, 10, 10}, 0);
    const Ref<CommBg> frame = CommonUIGet::addCommBg(panel, panel, "球员");
    // A second call returns the same window with a new title. It names nothing to close, yet the
    // button must still take the panel away.
    EXPECT_EQ(CommonUIGet::addCommBg(panel, {}, "球队"), frame);
    EXPECT_EQ(panel->count(), 3) << "the background, the window and the content";
    EXPECT_EQ(panel->indexOf(frame.get()), 1);
    EXPECT_EQ(frame->mc_title->child<TextField>("txt")->text(), "球队");
    // The marker serves only for measuring: it has a size but is not shown.
    EXPECT_FALSE(frame->pos_center->parent());
    EXPECT_GT(frame->pos_center->width(), 800);
    press(frame->btn_close);
    EXPECT_FALSE(panel->parent());

    int closed = 0;
    const auto market = CommonUIGet::addCommBgSF(
        Global::main, [&] { ++closed; }, "市场");
    press(market->btn_close);
    EXPECT_EQ(closed, 1);
    // Without a parent the window is made but put nowhere.
    EXPECT_FALSE(CommonUIGet::addCommBgSF()->parent());
}

TEST_F(Frames, ATitleIsATextOrAListOfPages)
{
    const auto frame = CommonUIGet::addCommBg(panel);
    // A list title is looked for first, then a plain one that is in place; a title taken off its
    // parent counts as none.
    const auto shown = [&] {
        const auto face = frame->find("Source_TitlerSel").as<Clip>();
        return face                     ? "list " + face->child<TextField>("txt")->text()
            : frame->mc_title->parent() ? frame->mc_title->child<TextField>("txt")->text()
                                        : "none";
    };
    EXPECT_EQ(shown(), "none");
    // A single page leaves nothing to choose, so it appears as plain text.
    CommonUIGet::setCommTitle(frame, List<Value> {"一页"});
    EXPECT_EQ(shown(), "一页");
    int page = 0;
    CommonUIGet::setCommTitle(frame, List<Value> {"成员", "建筑", "日志"}, {{}, [&] { page = 1; }, [&] { page = 2; }}, 1);
    EXPECT_EQ(shown(), "list 建筑");
    press(frame->find("Source_TitlerSel"));
    const auto list = frame->find("Source_TitlerSel_SelectPane").as<SelectPane>();
    ASSERT_TRUE(list->inStage());
    Loop::pass(200);
    const Rect rows = list->scollPane->boundsIn(stage.get());
    // Rows are gapH high, so 2.5 rows down is the middle of the third, index 2, whose action sets
    // page to 2.
    tap(rows.x + rows.width / 2, rows.y + 2.5 * list->gapH);
    EXPECT_EQ(page, 2);
    EXPECT_EQ(shown(), "list 日志");
    CommonUIGet::setCommTitle(frame, "联盟");
    EXPECT_EQ(shown(), "联盟");
    CommonUIGet::setCommTitle(frame, List<Value> {""});
    EXPECT_EQ(shown(), "none");
}

TEST_F(Frames, AHeaderBarNamesTheColumns)
{
    const auto row = make<Container>();
    for (int i = 0; i < 3; ++i)
        row->add(CommonUIGet::getText("", {.w = 100, .h = 30, .x = i * 110.0}));
    const auto bar = CommonUIGet::addCommHeader(row, {"球员", "工资"}, panel, 50, 60);
    // The bar starts 2 left of the wanted 50, so that the row inside it does not.
    EXPECT_EQ(bar->x(), 48);
    EXPECT_EQ(row->at(1).as<TextField>()->text(), "工资");
    const int parts = bar->count();
    EXPECT_EQ(parts, 4) << "the bar, the row and two lines";
    // The row already has a bar: the call finds it again and adds no second set of lines.
    EXPECT_EQ(CommonUIGet::addCommHeader(row, {}, panel), bar);
    EXPECT_EQ(bar->count(), parts);
}

TEST_F(Frames, TextsTakeTheSizeTheyNeedAndInput)
{
    const auto line = panel->add(CommonUIGet::getText("工资帽", {.w = 200, .x = 10, .y = 20}));
    // No height was given, so it follows from the text, rounded up, plus 4.
    EXPECT_EQ(line->height(), std::ceil(line->textHeight()) + 4);
    int left = 0;
    CommonUIGet::setTextInput(line, [&] { ++left; });
    stage->typed("!");
    EXPECT_EQ(line->text(), "工资帽!");
    // While typing, the panel holds one more child than the text. A tap outside removes it and
    // reports the end once.
    EXPECT_EQ(panel->count(), 2);
    tap(900, 600);
    EXPECT_EQ(left, 1);
    EXPECT_EQ(panel->count(), 1);
    EXPECT_EQ(CommonUIGet::getColorStr("光环", 4), "<font color='#ff6600'>光环</font>");
    EXPECT_EQ(CommonUIGet::getColorStr("光环", 5), "光环");
}

TEST_F(Frames, TheKeptBackOutlivesThePanelThatShowedIt)
{
    const Ref<Container> back = panel->add(CommonUIGet::getSingleModeBack(0, 0.5));
    RunTime::getInstance().removeAllChildFormMc(panel);
    // The second call asks for another colour and opacity but gets the kept object unchanged,
    // still with one child at 0.5.
    EXPECT_EQ(CommonUIGet::getSingleModeBack(0xffffff, 1), back);
    ASSERT_EQ(back->count(), 1);
    EXPECT_EQ(back->at(0)->alpha(), 0.5);
}

TEST_F(Frames, ADragKeepsThePanelsStillForAMomentLonger)
{
    CommonUIGet::startDrag();
    CommonUIGet::stopDrag();
    Loop::pass(300);
    // The second drag begins 300 after the first ended. A release left over from the first must
    // not lift the mask 600 later, in the middle of this drag.
    CommonUIGet::startDrag();
    Loop::pass(600);
    EXPECT_TRUE(PadTest::masking);
    CommonUIGet::stopDrag();
    Loop::pass(600);
    EXPECT_FALSE(PadTest::masking);
}
