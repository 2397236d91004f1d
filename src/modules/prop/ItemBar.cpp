#include "modules/prop/ItemBar.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/HoverTip.h"
#include "common/util/ObjUtil.h"

namespace prop {

ItemBar::ItemBar(std::function<void(const Ref<PData>&)> use, Task shop, Task close)
    : View("Prop_ItemBar", "Prop")
    , use_(std::move(use))
    , pane_(add(TouchScrollPane::acrossOver(*part("pos"))))
    , entries_(make<Container>())
{
    name = "itemBar";
    write("txt", w("UseProp_pk"));
    addButton("shopBtn", w("store"), std::move(shop));
    onTap("mc_close", std::move(close));
    pane_->source(entries_);
}

void ItemBar::show(const List<Ref<PData>>& items)
{
    constexpr int apart = 130;
    entries_->clear();
    marks_.clear();
    for (const Ref<PData>& item : items) {
        const Ref<View> entry = make<View>("Prop_BarEntry");
        entry->name = "item";
        entry->x(entries_->count() * apart);
        const Ref<Clip> icon = CommonUIGet::getProp(item->id, {.showTip = false, .num = item->num});
        entry->put("iconPos", icon);
        entry->write("nameTxt", item->name);
        (marks_[item->id] = entry->part("mark"))->visible(false);
        ObjUtil::setButton(entry);
        ObjUtil::sinkWhenPressed(*entry, icon);
        HoverTip::on(
            entry, [item] { return item->info; }, 240);
        entries_->add(entry)->on(events::click, [this, item] { use_(item); });
    }
    sayEmpty("emptyTxt", items.empty(), w("barEmpty"));
    pane_->follow();
}

void ItemBar::mark(int item)
{
    for (const auto& [id, mark] : marks_)
        mark->visible(id == item);
}

}
