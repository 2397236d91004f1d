/*
 * Wires up the controls through which a user picks a tab, searches or enters a number. The get
 * methods make a new control, pass their arguments to its init and return it. initNumChange
 * returns nothing: it makes an existing field open the shared keypad when clicked.
 */
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/SmallTabPanelPhone.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "common/kit/inputs/NumChange.h"
#include "common/kit/inputs/SearchBox.h"

Ref<TabPanel> CommonUIGet::getTabs(const std::vector<std::string>& names, std::vector<Hear> functions, const TabOptions& options)
{
    const auto tabs = make<TabPanel>();
    tabs->init(names, std::move(functions), options.selected, options.x, options.y, options.isSelf);
    return tabs;
}

Ref<SmallTabPanel> CommonUIGet::getSmallTabs(
    const std::vector<std::string>& names, std::vector<Hear> functions, const TabOptions& options)
{
    const auto tabs = make<SmallTabPanel>();
    tabs->init(names, std::move(functions), options.selected, options.x, options.y, options.isSelf);
    return tabs;
}

Ref<SmallTabPanelPhone> CommonUIGet::getSmallTabsPhone(
    const std::vector<std::string>& names, std::vector<Hear> functions, const TabOptions& options)
{
    const auto tabs = make<SmallTabPanelPhone>();
    tabs->init(names, std::move(functions), options.selected, options.x, options.y, options.isSelf);
    return tabs;
}

Ref<SearchBox> CommonUIGet::getSearchBox(
    std::function<void(const std::string&)> search, const std::string& hint, double x, double y)
{
    const auto box = make<SearchBox>();
    box->init(std::move(search), hint, x, y);
    return box;
}

Ref<NumChange> CommonUIGet::getNumChangeBtn(const Ref<TextField>& field, const StepperOptions& options)
{
    const auto stepper = make<NumChange>();
    stepper->init(field, options.min, options.max, options.x, options.y, options.pixelsPerStep, options.add, options.subtract,
        options.leaveLine);
    return stepper;
}

void CommonUIGet::initNumChange(const Ref<TextField>& field, KeypadOptions options)
{
    // This has to happen before the lambda copies options: a strong reference left in there would
    // close a ring of parent, field and handler, and none of them would be freed.
    const Weak<Container> parent = std::exchange(options.parent, nullptr); // it holds the field
    // The field is captured as a plain pointer because the handler is stored on that very field,
    // and a Ref would keep it alive. If the parent has gone by the time of the click, lock gives
    // null.
    field->on(events::click, [options, parent, field = field.get()] {
        DigitKeyboard::getInstance()->init(field, options.change, options.min, options.max, options.x, options.y, parent.lock());
    });
}
