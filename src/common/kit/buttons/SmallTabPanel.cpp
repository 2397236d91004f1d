#include "common/kit/buttons/SmallTabPanel.h"

#include "common/GameEvent.h"

void SmallTabPanel::init(
    const std::vector<std::string>& names, std::vector<Hear> functions, int selected, double x, double y, bool isSelf)
{
    this->names = names;
    funs = std::move(functions);
    this->isSelf = isSelf;
    clear();
    showTabs(selected);
    place(x, y);
}

void SmallTabPanel::showTabs(int index)
{
    for (int i = 0; i < static_cast<int>(names.size()); ++i) {
        const std::string name = "Tab_" + std::to_string(i);
        Ref<SmallTab> tab = find(name).as<SmallTab>();
        if (!tab) {
            tab = add(makeTab(i));
            tab->name = name;
            tab->childrenDeaf = true;
            tab->title(names[static_cast<std::size_t>(i)]);
            tab->x(i * (tab->width() + 2));
        }
        tab->isGray(i != index);
        tab->button = i != index;
        if (i != index && !tab->hears(GameEvent::CLICK))
            tab->on(GameEvent::CLICK, this, [this, i](Event& event) { tapped(i, event); });
    }
}

void SmallTabPanel::tapped(int index, Event& event)
{
    if (isSelf)
        showTabs(index);
    if (static_cast<std::size_t>(index) >= funs.size())
        return;
    if (const Hear act = funs[static_cast<std::size_t>(index)])
        act(event);
}
