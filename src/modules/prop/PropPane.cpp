#include "modules/prop/PropPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/belowClubBar.h"
#include "common/util/say.h"
#include "modules/prop/PropRules.h"
#include "records/club.h"

namespace prop {

namespace {

constexpr int itemTab = 0, equipmentTab = 1;

}

PropPane::PropPane()
    : GridMC("Prop_PropPane", "Prop", 4, 124)
{
    name = "PropPane";
    showNum = 12;
    blankCell = "Prop_FreePocket";
    standBelowClubBar(*this);
    write("titleTxt", w("title"));
    const Rect place = part("tabTxt")->bounds();
    const auto tab = [this](void (PropPane::*show)()) {
        return [this, show] {
            (this->*show)();
            scrollPane->refreshPane();
        };
    };
    tabs_ = add(CommonUIGet::getTabs(
        {w("prop"), w("equ")}, {tab(&PropPane::showItems), tab(&PropPane::showEquipment)}, {.x = place.x, .y = place.y}));
    addButton("addMoneyBtn", w("recharge"), ToShop::recharge);
    addButton(
        "moneyBtn", w("sellOff"),
        [this] {
            cleaning_ = !cleaning_;
            applySellMode();
        },
        GeneralBtn::quiet);
    showMoney();
}

void PropPane::showItems()
{
    list(PropRules::bagItems(), itemTab);
}

void PropPane::showEquipment()
{
    list(PropRules::bagEquipment(), equipmentTab);
}

bool PropPane::showsEquipment() const
{
    return tabs_->index() == equipmentTab;
}

void PropPane::showMoney()
{
    write("coupons/txt", *Global::myTeamInfo->moneyFK);
    write("funds/txt", say::millions(Global::myTeamInfo->moneyFP));
}

void PropPane::list(const List<Ref<PData>>& things, int tab)
{
    const double place = tabs_->index() == tab ? scrollPane->verticalScrollPosition() : 0;
    tabs_->showTabs(tab);
    clearAll2();
    for (const Ref<PData>& thing : things) {
        Ref<PropRow>& cell = cells_[{thing->type, thing->id, thing->info}];
        if (cell) {
            cell->update(thing);
            showdelay = 0;
        } else {
            cell = make<PropRow>(
                thing, [this](const Ref<PData>& one) { chosen(one); }, [this](const Ref<PData>& one) { sell(one); });
        }
        rowArr.push(cell);
    }
    part("empty")->visible(things.empty());
    write("empty/txt", w(tab == itemTab ? "noItems" : "noEquipment"));
    flush();
    applySellMode();
    scrollPane->verticalScrollPosition(place);
}

void PropPane::applySellMode()
{
    part<GeneralBtn>("moneyBtn")->text(w(cleaning_ ? "sellOn" : "sellOff"));
    for (const Ref<RowMC>& row : rowArr)
        row.as<PropRow>()->showSell(cleaning_);
}

void PropPane::chosen(const Ref<PData>& thing)
{
    if (!cleaning_)
        use(thing);
    else if (thing->type == PropRules::equipment || PropRules::checkSell(thing->id))
        sell(thing);
}

}
