#include "common/kit/buttons/TabPanel.h"

#include "common/GameEvent.h"
#include "common/kit/buttons/Tab.h"
#include "display/TextField.h"

void TabPanel::init(
    const std::vector<std::string>& names, std::vector<Hear> functions, int selected, double x, double y, bool isSelf)
{
    place(x, y);
    curIndex = -1;
    if (names.empty())
        return;
    for (std::size_t surplus = names.size(); surplus < this->names.size(); ++surplus)
        remove(find("Tab" + std::to_string(surplus)).get());
    this->names = names;
    funs = std::move(functions);
    this->isSelf = isSelf;
    showTabs(selected);
}

Ref<Tab> TabPanel::tab(int index)
{
    const std::string name = "Tab" + std::to_string(index);
    if (const Ref<Tab> there = find(name).as<Tab>())
        return there;
    const Ref<Tab> fresh = add(make<Tab>(index));
    fresh->name = name;
    fresh->childrenDeaf = true;
    for (const events::Type type : {GameEvent::MOUSE_DOWN, GameEvent::CLICK})
        fresh->on(type, this, [this, index](Event& event) { tapped(index, event); });
    return fresh;
}

void TabPanel::showTabs(int index)
{
    if (index == curIndex)
        return;
    curIndex = index;
    double x = 0;
    for (int i = 0; i < static_cast<int>(names.size()); ++i) {
        const Ref<Tab> tab = this->tab(i);
        const bool open = i == index;
        const auto title = tab->ui->child<TextField>("title");
        title->text(names[static_cast<std::size_t>(i)]);
        title->width(std::max(90.0, std::ceil(title->textWidth()) + 5));
        title->alpha(open ? 1 : 0.8);
        const auto front = tab->ui->child<Clip>("bg"), behind = tab->ui->child<Clip>("bg2");
        front->width(title->width() + 20);
        behind->width(title->width() + 20);
        front->visible(open);
        behind->visible(!open);
        tab->button = !open;
        tab->x(x);
        x += tab->ui->width() + gap;
    }
}

void TabPanel::tapped(int index, Event& event)
{
    if (isSelf) {
        if (index == curIndex)
            return;
        showTabs(index);
    }
    if (static_cast<std::size_t>(index) >= funs.size())
        return;
    if (const Hear act = funs[static_cast<std::size_t>(index)])
        act(event);
}
