#include "common/kit/inputs/SelectPane.h"

#include "display/Art.h"
#include "game/screen.h"

namespace {

class DropDownList : public OnScreen {
protected:
    DropDownList()
    {
        pane = stage->add(make<SelectPane>());
        pane->place(300, 100);
        pane->selectedCall = [this] { chosen += pane->val().text() + " "; };
        pane->on(SelectPane::LIST_SHOW, [this] { heard += "+"; });
        pane->on(SelectPane::LIST_HIDE, [this] { heard += "-"; });
    }
    void tapField() { tap(pane->x() + 10, pane->y() + 10); }
    void tapRow(int row)
    {
        const Point at = pane->scollPane->onStage({20, row * 60.0 + 30});
        tap(at.x, at.y);
    }

    Ref<SelectPane> pane;
    std::string chosen, heard;
};

}

TEST_F(DropDownList, OpensAndKeepsWhatWasChosen)
{
    pane->init({{"7", "常规赛"}, {"8", "季后赛"}, {"9", "季后赛"}}, {{"7", "常规赛"}});
    EXPECT_EQ(pane->titleTxt->text(), "常规赛");
    EXPECT_EQ(pane->val(), Value(7));
    EXPECT_FALSE(pane->inStage());
    tapField();
    EXPECT_TRUE(pane->inStage());
    EXPECT_EQ(pane->scollPane->height(), 180);
    EXPECT_FALSE(pane->scollPane->scrollEnable);
    tapRow(1);
    EXPECT_FALSE(pane->inStage());
    EXPECT_EQ(pane->val(), Value(8)); // not that of the other row with this label
    tapField();
    tapRow(2);
    EXPECT_EQ(chosen, "8 9 ");
    EXPECT_EQ(heard, "+-+-");
    pane->val("常规赛");
    EXPECT_EQ(pane->val(), Value(7));
    pane->val("总决赛");
    EXPECT_EQ(pane->val(), Value(7));
    pane->setData({{"1", "季后赛"}, {"2", "常规赛"}});
    EXPECT_EQ(pane->val(), Value(2)); // the title's key among the new rows
}

TEST_F(DropDownList, APressOutsideClosesIt)
{
    pane->init({{"1", "一"}, {"2", "二"}}, {{"5", "五"}});
    EXPECT_EQ(pane->val(), Value(5));
    tapField();
    stage->pointerPressed(900, 600);
    EXPECT_FALSE(pane->inStage());
    stage->pointerReleased(900, 600);
    tapField();
    stage->pointerPressed(pane->x() + 10, pane->y() + 10);
    EXPECT_FALSE(pane->inStage());
    stage->pointerReleased(pane->x() + 10, pane->y() + 10);
    EXPECT_FALSE(pane->inStage()) << "a second tap on the field closes the list";
    tapField();
    EXPECT_TRUE(pane->inStage());
    pane->leave(); // its list goes with it
    EXPECT_FALSE(pane->inStage());
}

TEST_F(DropDownList, StaysOnTheScreen)
{
    Value many = Value::emptyTable();
    for (int i = 0; i < 20; ++i)
        many.set(std::to_string(i), "第 " + std::to_string(i) + " 页");
    pane->init(many, {{"0", "第 0 页"}});
    EXPECT_EQ(pane->scollPane->height(), pane->maxHeight);
    EXPECT_TRUE(pane->scollPane->scrollEnable);
    for (const Point corner : {Point {0, 0}, Point {920, 600}, Point {400, 600}}) {
        pane->place(corner.x, corner.y);
        pane->show();
        const Rect list = pane->back->child<Clip>("mc_bg")->boundsIn(stage.get());
        EXPECT_GE(list.x, 0);
        EXPECT_LE(list.right(), 960);
        EXPECT_LE(list.bottom(), 640);
        pane->hide();
    }
    pane->dirUp = true;
    pane->place(300, 560);
    pane->show();
    EXPECT_LE(pane->back->bounds().bottom(), 560);
}

TEST_F(DropDownList, WithoutEntriesItStaysClosed)
{
    pane->init({{"1", "一"}}, {{"1", "一"}});
    pane->setData(Value::emptyTable());
    pane->show();
    EXPECT_FALSE(pane->inStage());
    EXPECT_TRUE(pane->val().none());
    EXPECT_FALSE(pane->titleTxt->visible());
}

TEST_F(DropDownList, AnotherObjectCanOpenIt)
{
    const auto opener = stage->add(art::make("Source_Select_item"));
    opener->place(600, 300);
    const auto title = stage->add(make<TextField>());
    pane->setUI(opener, title);
    pane->selectedCall = nullptr;
    pane->on(events::change, [this] { chosen += pane->val().text(); });
    pane->init({{"1", "一"}, {"2", "二"}});
    tap(620, 320);
    EXPECT_EQ(pane->back->parent(), stage.get());
    EXPECT_GE(pane->back->y(), 360);
    tapRow(1);
    EXPECT_EQ(title->text(), "二");
    EXPECT_EQ(chosen, "2");
}
