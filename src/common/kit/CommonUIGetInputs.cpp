#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/SmallTabPanelPhone.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "common/kit/inputs/NumChange.h"
#include "common/kit/inputs/SearchBox.h"

Ref<TabPanel> CommonUIGet::getTabs(const std::vector<std::string>& names, std::vector<Hear> functions, int selected, double x,
    double y, bool isSelf)
{
    const auto tabs = make<TabPanel>();
    tabs->init(names, std::move(functions), selected, x, y, isSelf);
    return tabs;
}

Ref<SmallTabPanel> CommonUIGet::getSmallTabs(const std::vector<std::string>& names, std::vector<Hear> functions, int selected,
    double x, double y, bool isSelf)
{
    const auto tabs = make<SmallTabPanel>();
    tabs->init(names, std::move(functions), selected, x, y, isSelf);
    return tabs;
}

Ref<SmallTabPanelPhone> CommonUIGet::getSmallTabsPhone(const std::vector<std::string>& names, std::vector<Hear> functions,
    int selected, double x, double y, bool isSelf)
{
    const auto tabs = make<SmallTabPanelPhone>();
    tabs->init(names, std::move(functions), selected, x, y, isSelf);
    return tabs;
}

Ref<SearchBox> CommonUIGet::getSearchBox(std::function<void(const std::string&)> search, const std::string& hint, double x,
    double y)
{
    const auto box = make<SearchBox>();
    box->init(std::move(search), hint, x, y);
    return box;
}

Ref<NumChange> CommonUIGet::getNumChangeBtn(const Ref<TextField>& field, int min, int max, double x, double y,
    double pixelsPerStep, Task add, Task subtract, Task leaveLine)
{
    const auto stepper = make<NumChange>();
    stepper->init(field, min, max, x, y, pixelsPerStep, std::move(add), std::move(subtract), std::move(leaveLine));
    return stepper;
}

void CommonUIGet::initNumChange(const Ref<TextField>& field, int min, int max, double x, double y, Task change,
    const Ref<Container>& parent)
{
    field->on(events::click, [=, field = field.get(), parent = Weak<Container>(parent)] {
        DigitKeyboard::getInstance()->init(field, change, min, max, x, y, parent.lock());
    });
}
