#include "modules/act/TierPanel.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "modules/act/eventParts.h"

namespace act {

namespace {

constexpr double tierPitch = 85, withoutGiftName = 92;

}

const std::vector<TierEvent>& tierEvents()
{
    using enum TierEvent::Kind;
    using N = ConstantNames;
    static const std::vector<TierEvent> all = {
        {"showCharge", "ChargePanel", N::ACT_CHARGE, chargeTiers, amounts, "charge", "actTitle100", "charge"},
        {"showBigCharge", "BigChargePanel", N::ACT_BIGCHARGE, bigChargeTiers, amounts, "bigCharge", "actTitle101", "charge"},
        {"showConsume", "ActConsumePanel", N::ACT_CONSUME, consumeTiers, amounts, "consume", "actTitle102", "actConsume"},
        {"showDayConsume1", "DayConsume1", N::ACT_DAYCONSUME1, dayConsumeTiers1, amounts, "daily", "actTitle103", "actConsume",
            "strongrule1"},
        {"showDayConsume2", "DayConsume2", N::ACT_DAYCONSUME2, dayConsumeTiers2, amounts, "daily", "actTitle103", "actConsume",
            "strongrule2"},
        {"showFirstPay", "ActFirstPayPanel", N::ACT_FirstPay, firstPayTiers, firstPay, "firstPay", "title"},
        {"showStrong1", "ActStrong", N::ACT_Strong1, strongTiers1, strengthening, "strong"},
        {"showStrong2", "ActStrong", N::ACT_Strong2, strongTiers2, strengthening, "strong"},
    };
    return all;
}

TierPanel::TierPanel(ActMediator& mediator, const TierEvent& event)
    : EventPanel(mediator, "Act_Tiers", event.theme, event.title.empty() ? "强化活动" : mediator.w(event.title))
{
    name = event.panel;
    banner->write("hint", w("hint_" + event.theme));
    if (event.kind == TierEvent::firstPay) {
        showBanner(w("firstPayStrip"), "");
        banner->addButton("btnTxt", w("charge"), ToShop::recharge);
    } else if (event.kind == TierEvent::strengthening) {
        closesModule(nullptr);
        showBanner(w("strongStrip"), "");
        if (activityOf(event.activity))
            banner->writeHtml("time", "活动时间：" + runTimeOf(event.activity, "  --  "));
    } else {
        showBanner(w(event.strip), runTimeOf(event.activity));
    }
    if (!event.rules.empty())
        banner->addRules("btnTxt", "规则", w(event.rules));

    const Ref<Container> rows = make<Container>();
    for (const Tier& tier : event.kind == TierEvent::firstPay && Global::lang != "zh-cn" ? firstPayTiersAbroad : event.tiers)
        rows->add(rowOf(tier, rows->count(), event.kind));
    add(TouchScrollPane::downOver(*part("txt")))->source(rows);
}

Ref<View> TierPanel::rowOf(const Tier& tier, int index, TierEvent::Kind kind) const
{
    const Ref<View> row = make<View>(index % 2 == 0 ? "Act_ChargeCell1" : "Cat_ChargeCell2");
    row->name = "tier" + std::to_string(index);
    row->y(index * tierPitch);
    row->write("money", tier.text);
    row->write("unit", w(kind == TierEvent::strengthening ? "unitGrade" : "unitCoupons"));
    if (kind == TierEvent::firstPay)
        row->write("giftName", w("10006") + w("1000" + std::to_string(index)));
    else if (kind == TierEvent::strengthening)
        row->write("giftName", "强化礼包");

    std::vector<Prize> prizes = Prize::listed(Prize::equipment, tier.equipment);
    std::ranges::copy(Prize::listed(Prize::item, tier.items), std::back_inserter(prizes));
    for (std::size_t k = 1; const Prize& prize : prizes) {
        const std::string number = std::to_string(k++);
        row->put("prizes/pic" + number, Prize {prize.kind, prize.id}.icon());
        row->write("prizes/num" + number, "X" + std::to_string(prize.count));
    }
    row->part("mark")->visible(prizes.size() < 4);
    if (kind == TierEvent::amounts)
        row->part("prizes")->x(row->part("prizes")->x() - withoutGiftName);
    return row;
}

}
