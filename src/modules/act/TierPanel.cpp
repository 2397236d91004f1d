#include "modules/act/TierPanel.h"

#include "common/Global.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "modules/act/eventParts.h"

namespace act {

namespace {

constexpr double tierPitch = 85, withoutGiftName = 92;

}

TierPanel::TierPanel(Mediator& mediator, const TierEvent& event)
    : EventPanel(mediator, "Act_Tiers", event.theme, mediator.w(event.title))
{
    name = event.panel;
    banner->write("hint", w(std::string("hint_") + event.theme));
    showBanner(w(event.strip), event.countsCoupons() ? runTimeOf(event.activity) : "");
    if (event.counts == TierEvent::firstPayment) {
        banner->addButton("btnTxt", w("charge"), ToShop::recharge);
    } else if (event.counts == TierEvent::strengthening) {
        closesModule(nullptr);
        if (activityOf(event.activity))
            banner->writeHtml("time", w("strongTime", runTimeOf(event.activity, "  --  ")));
    }
    if (*event.rules)
        banner->addRules("btnTxt", w("rules"), w(event.rules));

    const Ref<Container> rows = make<Container>();
    for (const Tier& tier :
        event.counts == TierEvent::firstPayment && Global::lang != "zh-cn" ? firstPayTiersAbroad : event.tiers)
        rows->add(rowOf(tier, rows->count(), event.counts));
    add(TouchScrollPane::downOver(*part("txt")))->source(rows);
}

Ref<View> TierPanel::rowOf(const Tier& tier, int index, TierEvent::Counts counts) const
{
    const Ref<View> row = make<View>(index % 2 == 0 ? "Act_ChargeCell1" : "Cat_ChargeCell2");
    row->name = "tier" + std::to_string(index);
    row->y(index * tierPitch);
    row->write("money", tier.text);
    row->write("unit", w(counts == TierEvent::strengthening ? "unitGrade" : "unitCoupons"));
    if (counts == TierEvent::firstPayment)
        row->write("giftName", w("10006") + w("1000" + std::to_string(index)));
    else if (counts == TierEvent::strengthening)
        row->write("giftName", w("strongGift"));

    std::vector<Prize> prizes = Prize::listed(Prize::equipment, tier.equipment);
    std::ranges::copy(Prize::listed(Prize::item, tier.items), std::back_inserter(prizes));
    for (std::size_t k = 1; const Prize& prize : prizes) {
        const std::string number = std::to_string(k++);
        row->put("prizes/pic" + number, Prize {prize.kind, prize.id}.icon());
        row->write("prizes/num" + number, "X" + std::to_string(prize.count));
    }
    row->part("mark")->visible(prizes.size() < 4);
    if (counts == TierEvent::recharged || counts == TierEvent::spent)
        row->part("prizes")->x(row->part("prizes")->x() - withoutGiftName);
    return row;
}

}
