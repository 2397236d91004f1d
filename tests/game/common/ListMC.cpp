/*
 * Checks a list that brings its rows on stage in batches, with its scroll pane, page bar and head
 * texts. The fixture keeps one list on the stage: fill() changes only rowArr, and flush() then
 * lays the rows out. Further batches come as Loop::pass() lets time go by, and shown() reads the
 * result from the rows that have a stage. The list also notes the pages it is asked for, so
 * requests can be compared as one string.
 */
#include "common/base/ListMC.h"

#include "common/kit/lists/PageBar.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "display/Bitmap.h"
#include "display/TextField.h"
#include "game/screen.h"

namespace {

// The bitmap gives a row its height of 50, from which the positions and scroll ranges below are
// worked out.
struct Row final : RowMC {
    explicit Row(int number)
        : number(number)
    {
        add(make<Bitmap>(make<Pixels>(100, 50)))->name = "mark";
    }
    int number;
};

struct Pages final : ListMC {
    void flushPage(int page) override { asked += std::to_string(page) + " "; }
    std::string asked;
};

class Lists : public OnScreen {
protected:
    void fill(int count)
    {
        list->clearAll();
        for (int i = 0; i < count; ++i)
            list->rowArr.push(make<Row>(i));
    }
    std::string shown() const
    {
        std::string all;
        for (const Ref<RowMC>& row : list->rowArr)
            if (row->stage())
                all += std::to_string(row.as<Row>()->number) + " ";
        return all;
    }
    // Counts the spaces, as shown() writes exactly one after each number.
    int countShown() const
    {
        const std::string all = shown();
        return static_cast<int>(std::count(all.begin(), all.end(), ' '));
    }
    const Ref<Pages> list = stage->add(make<Pages>());
};

}

TEST_F(Lists, FillInBatches)
{
    fill(15);
    // The gap between rows: row 6 stands at 6 * (50 + 4).
    list->cur = 4;
    list->flush();
    EXPECT_EQ(countShown(), 7);
    EXPECT_EQ(list->rowArr[6]->y(), 6 * 54);
    // Seven rows come at once, the next seven after a wait of about 450, later ones after 150.
    Loop::pass(449);
    EXPECT_EQ(countShown(), 7);
    Loop::pass(2);
    EXPECT_EQ(countShown(), 14);
    Loop::pass(150);
    EXPECT_EQ(countShown(), 15);
    fill(15);
    list->flush();
    Loop::pass(151);
    EXPECT_EQ(countShown(), 14); // only the very first wait is longer

    // The old fill still has a row to come; it must not turn up among the new three.
    fill(3); // while the other fill goes on
    list->flush();
    Loop::pass(1000);
    EXPECT_EQ(shown(), "0 1 2 ");
    // Without a delay flush() shows all rows itself, with no batches.
    list->showdelay = 0;
    fill(40);
    list->flush();
    EXPECT_EQ(countShown(), 40);
    fill(0);
    list->flush();
    EXPECT_EQ(list->height(), 0);
}

TEST_F(Lists, TheOwnRowComesFirstAndStaysThere)
{
    fill(4);
    list->rowArr[2]->isme = true;
    list->flush(false);
    EXPECT_EQ(shown(), "0 1 2 3 ");
    list->flush(true, "mark");
    EXPECT_EQ(shown(), "2 0 1 3 ");
    // Row 0, now second, has lost its "mark": the named child is taken from rows that are not
    // one's own.
    EXPECT_FALSE(list->rowArr[1]->find("mark"));
    // The move changed rowArr itself, so a plain flush() keeps the new order.
    list->flush(false);
    EXPECT_EQ(shown(), "2 0 1 3 ");
}

TEST_F(Lists, AScrollingListKeepsItsPlaceWhileItFills)
{
    list->setScrollPane(10, 20, 100, 200);
    fill(20);
    list->flush();
    // Seven rows of 50 in a pane 200 high leave 350 - 200 = 150 to scroll; all twenty leave 800.
    EXPECT_EQ(list->scrollPane->maxVerticalScrollPosition, 150);
    list->scrollPane->verticalScrollPosition(100);
    Loop::pass(1000);
    EXPECT_EQ(list->scrollPane->verticalScrollPosition(), 100);
    EXPECT_EQ(list->scrollPane->maxVerticalScrollPosition, 800);
    // Two rows fit into the pane, so the position goes back to 0.
    fill(2);
    list->flush();
    EXPECT_EQ(list->scrollPane->verticalScrollPosition(), 0);
    list->clearAllForCleanUp();
    EXPECT_EQ(countShown(), 0);
}

TEST_F(Lists, ThePageBarAsksForPages)
{
    Global::publicWord = {{"thePage", "第"}, {"page", "页"}};
    list->setPage(100, 500, 10);
    const auto text = [&] { return list->pageBar->pg->child<TextField>("txt")->text(); };
    EXPECT_EQ(text(), "1/1");
    list->pageBar->setPage(1, 3);
    EXPECT_EQ(text(), "1/3");
    EXPECT_EQ(list->asked, "");
    // Page 5 of 3 is brought down to 3, and that page is asked for, since the rows at hand belong
    // to another one.
    list->pageBar->setPage(5, 3);
    EXPECT_EQ(text(), "3/3");
    EXPECT_EQ(list->asked, "3 ");
    list->pageBar->setPage(5, 3); // a server that only knows this answer is not asked for ever
    EXPECT_EQ(text() + " " + list->asked, "3/3 3 ");
    tap(110, 510);
    tap(174, 500 - 8 - 90); // the second of three
    EXPECT_EQ(text(), "2/3");
    // Pages outside 1 to 3 are ignored and ask for nothing.
    list->pageBar->goPage(4);
    list->pageBar->goPage(0);
    EXPECT_EQ(list->asked, "3 2 ");
    list->pageBar->setPage(5, 5);
    list->pageBar->setPage(5, 3); // it shrinks, and again until the answer is there
    list->pageBar->setPage(3, 2);
    EXPECT_EQ(text() + " " + list->asked, "2/2 3 2 3 2 ");
    // No pages at all still reads "1/1", without a request.
    list->pageBar->setPage(2, 0);
    EXPECT_EQ(text() + " " + list->asked, "1/1 3 2 3 2 ");
    list->pageBar->setPage(7, std::numeric_limits<int>::max());
    tap(110, 510); // lists only the pages around it, or would never come back
    EXPECT_EQ(text(), "7/2147483647");
}

TEST_F(Lists, HeadsTakeTheirTextsFromTheModule)
{
    Global::langObject = {{"CityWord", {{"nameTxt", "球员"}, {"price", "身价"}}}};
    for (const char* name : {"nameTxt", "priceTxt"})
        list->add(make<TextField>())->name = name;
    const auto mediator = make<Mediator>("cityMediator", nullptr, "City");
    list->setHead({"nameTxt"}, mediator);
    // With no key given the field's own name is looked up in the module's words; here "price"
    // replaces "priceTxt".
    list->setHead({"priceTxt"}, mediator, {"price"});
    EXPECT_EQ(list->child<TextField>("nameTxt")->text() + list->child<TextField>("priceTxt")->text(), "球员身价");
}
