#include "modules/league/ManageMenu.h"

#include "common/kit/inputs/SelectPane.h"
#include "common/util/StateUtil.h"

namespace league {

ManageMenu::ManageMenu(View& pane)
    : pane_(pane)
    , list_(pane.add(make<SelectPane>()))
{
    pane.write("mc_sel/face/txt", pane.w("manageBtn"));
    list_->setUI(pane.onTap("mc_sel", {}));
    list_->hideUI(true);
    list_->dirUp = true;
    list_->maxHeight = list_->gapH * 7;
    list_->on(
        SelectPane::LIST_SHOW, [list = list_.get(), x = pane.part("mc_sel")->x()] { list->back->x(x); }); // inside the window
}

ManageMenu::~ManageMenu() = default;

void ManageMenu::offer(std::vector<Entry> entries)
{
    std::erase_if(entries, [](const Entry& entry) { return !entry.offered; });
    Value labels = Value::emptyTable();
    for (std::size_t i = 0; i < entries.size(); ++i)
        labels.set(std::to_string(i), pane_.w(entries[i].word));
    list_->hide();
    list_->setData(labels);
    pane_.part("mc_sel")->filters(entries.empty() ? std::vector {StateUtil::grayFilter} : std::vector<Ref<Filter>> {});
    list_->selectedCall = [list = list_.get(), entries = std::move(entries)] {
        const auto chosen = std::size_t(list->val().integer());
        list->titleTxt->text(""); // an action does not stay marked
        entries.at(chosen).act();
    };
}

}
