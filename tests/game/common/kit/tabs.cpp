#include "common/kit/buttons/SmallTabPanelPhone.h"
#include "common/kit/buttons/Tab.h"
#include "common/kit/buttons/TabPanel.h"
#include "display/TextField.h"
#include "game/screen.h"

namespace {

class Tabs : public OnScreen {
protected:
    std::vector<Hear> functions()
    {
        return {[this] { ran += "a"; }, [this] { ran += "b"; }, nullptr};
    }
    void tap(const Ref<DisplayObject>& object)
    {
        const Rect place = object->boundsIn(stage.get());
        OnScreen::tap(place.x + 20, place.y + 20);
    }
    std::string ran;
};

}

TEST_F(Tabs, ALargeRowSwitchesItselfOrLeavesItToTheFunctions)
{
    const auto row = stage->add(make<TabPanel>());
    row->init({}, {});
    EXPECT_EQ(row->index(), -1);
    row->init({"阵容", "一个很长很长的标题", "战术"}, functions(), 0, 10, 10, true);
    const auto tab = [&](int i) { return row->find("Tab" + std::to_string(i)).as<Tab>(); };
    EXPECT_EQ(tab(0)->ui->width(), 110);
    EXPECT_GT(tab(1)->ui->width(), 200);
    EXPECT_EQ(tab(1)->x(), 120);
    tap(tab(0));
    tap(tab(1));
    EXPECT_EQ(ran, "b");
    tap(tab(2));
    EXPECT_EQ(row->index(), 2);
    EXPECT_TRUE(tab(2)->ui->find("bg")->visible());
    EXPECT_FALSE(tab(1)->ui->find("bg")->visible());

    ran.clear();
    const auto badge = row->add(make<Container>()); // the owner's own
    row->init({"一", "二"}, functions());
    EXPECT_FALSE(tab(2));
    EXPECT_EQ(badge->parent(), row.get());
    EXPECT_EQ(tab(0)->ui->child<TextField>("title")->text(), "一");
    tap(tab(1));
    EXPECT_EQ(ran, "bb"); // on the press and on the click
    EXPECT_EQ(row->index(), 0);
}

TEST_F(Tabs, ASmallTabHearsFromTheTimeWhenAnotherWasOpened)
{
    for (const Ref<SmallTabPanel>& row : {make<SmallTabPanel>(), Ref<SmallTabPanel>(make<SmallTabPanelPhone>())}) {
        ran.clear();
        stage->add(row)->init({"全部", "后卫"}, functions(), 0, 10, 10, true);
        const auto first = row->find("Tab_0").as<SmallTab>(), second = row->find("Tab_1").as<SmallTab>();
        tap(first);
        EXPECT_EQ(ran, "");
        tap(second);
        tap(first);
        tap(first);
        EXPECT_EQ(ran, "baa");
        EXPECT_EQ(first->u->frame(), 2);
        EXPECT_EQ(second->u->frame(), 1);
        row->leave();
    }
}
