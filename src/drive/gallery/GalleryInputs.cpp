#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/SmallTabPanelPhone.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/inputs/NumChange.h"
#include "common/kit/inputs/SearchBox.h"
#include "common/kit/inputs/SelectPane.h"
#include "drive/gallery/Gallery.h"

void galleryInputs(Gallery& page)
{
    const std::vector<Hear> none;
    page.show("tabs", CommonUIGet::getTabs({"阵容", "战术", "联盟战争记录"}, none));
    page.show("small tabs", CommonUIGet::getSmallTabs({"全部", "后卫", "前锋", "小前锋和大前锋"}, none));
    page.show("of the player screen", CommonUIGet::getSmallTabsPhone({"球鞋", "护腕", "球衣"}, none));
    page.newLine();
    page.show("drop-down list", make<SelectPane>())->init({{"1", "常规赛"}, {"2", "季后赛"}, {"3", "总决赛"}}, {{"1", "常规赛"}});
    Value many;
    for (int i = 1; i <= 12; ++i)
        many.set(std::to_string(i), "第 " + std::to_string(i) + " 赛区联盟排行榜");
    const auto longer = make<SelectPane>();
    longer->init(many, {{"2", "第 2 赛区联盟排行榜"}});
    page.show("with many rows", longer);
    page.newLine();
    page.show("search", CommonUIGet::getSearchBox({}, "球员名字"));
    const auto number = make<TextField>();
    number->size(60, 40);
    const auto stepper = make<Container>();
    stepper->add(CommonUIGet::getNumChangeBtn(number));
    stepper->add(number)->place(304, 8);
    page.show("stepper", stepper);
}
