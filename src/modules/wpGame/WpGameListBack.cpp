#include "modules/wpGame/WpGameListBack.h"

#include "common/Global.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "modules/wpGame/Tournaments.h"
#include "modules/wpGame/WpGameRow.h"

namespace wpGame {

WpGameListBack::WpGameListBack(WpGameMediator& mediator, OpenRules openRules)
    : BaseMC("Wp_WpGameListBack", "WpGame")
    , mediator_(mediator)
    , openRules_(std::move(openRules))
    , pane_(add(TouchScrollPane::downOver(*part("scrollTxt"))))
{
    name = "WpGameListBack";
    pane_->source(rows_);
}

WpGameListBack::~WpGameListBack() = default;

void WpGameListBack::showListData(const List<Ref<PKGroupData>>& tournaments)
{
    constexpr double rowStep = 92;
    const Ref<WpGameRow> before = selected_.lock();
    WpGameRow* chosen = nullptr;
    sortForHall(tournaments);
    rows_->clear();
    for (const Ref<PKGroupData>& tournament : tournaments) {
        if (!isListed(*tournament, *Global::myTeamInfo))
            continue;
        const Ref<WpGameRow> row = make<WpGameRow>(mediator_, *tournament, *ruleOf(tournament->pkId));
        row->y(rows_->count() * rowStep);
        row->on(events::click, [this, row = row.get()] { select(row); });
        row->onTap("titleArea", [this, tournament] { openRules_(tournament); });
        rows_->add(row);
        if (before && row->name == before->name && row->btn->name == before->btn->name)
            chosen = row.get();
    }
    pane_->follow();
    sayEmpty("scrollTxt", rows_->count() == 0, w("noGames"));
    select(chosen);
}

void WpGameListBack::select(WpGameRow* row)
{
    if (const Ref<WpGameRow> before = std::exchange(selected_, row).lock())
        before->part("chosen")->visible(false);
    put("rowActBtn", row ? row->btn : nullptr);
    write("hint", row || rows_->count() == 0 ? "" : w("chooseGame"));
    write("chosenName", row ? row->title : "");
    if (row)
        row->part("chosen")->visible(true);
}

}
