/*
 * Gathers one article, its stones and two optional extras, shows the cost and chance of
 * strengthening, and builds the request. A pick by hand withdraws the offer to continue, because
 * the bench has changed. After an answer showResult() clears the item slots, and offerContinue()
 * may keep a set of items that onContinue() lays out again as far as the stock allows.
 */
#include "modules/equ/EquStrongPane.h"

#include "common/Global.h"
#include "common/base/tell.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "modules/equ/EquBack.h"
#include "modules/equ/EquRules.h"
#include "records/club.h"

namespace equ {

namespace {

constexpr std::size_t stoneSlots = 3, luckSlot = 3, blessingSlot = 4;

}

EquStrongPane::EquStrongPane(EquBack& back)
    : Bench("Equ_EquStrongPane", back)
    , equPos_(equipmentSlot("equPos"))
    , ec_ {itemSlot("ec1"), itemSlot("ec2"), itemSlot("ec3"), itemSlot("ec4"), itemSlot("ec5")}
{
    addButton(
        "continueBtn", w("continue"), [this] { onContinue(); }, GeneralBtn::quiet)
        ->visible(false);
}

void EquStrongPane::selEqu(const Ref<EquiData>& article)
{
    equPos_->fill(article, true);
    offerContinue({});
    back_.flushEqu();
    if (RookieConst::rookieMask)
        tell("Rookie", "go");
}

void EquStrongPane::selProp(int item)
{
    place(item);
    offerContinue({});
    back_.flushProp();
    if (EquBack::guided(RookieConst::strong))
        tell("Rookie", "go");
}

void EquStrongPane::place(int item)
{
    // Each extra has one slot, so a new pick replaces the old one. Stones take the first free of
    // three slots, and a fourth is ignored.
    if (!rules::isStone(item))
        return ec_[item == rules::luck ? luckSlot : blessingSlot]->fill(item);
    for (std::size_t i = 0; i < stoneSlots; ++i)
        if (!ec_[i]->filled())
            return ec_[i]->fill(item);
}

void EquStrongPane::count()
{
    const Ref<EquiData> article = equPos_->article();
    // Empty slots read as item 0, which adds nothing. If the stones add up to 30, luck makes it
    // floor(30 * 1.25 + 0.5) = 38, and a league bonus of 5 percent adds ceil(1.5) = 2, so 40 is
    // shown.
    const rules::Attempt attempt = !article
        ? rules::Attempt {}
        : rules::strengthening(article->grade, {ec_[0]->item(), ec_[1]->item(), ec_[2]->item()}, ec_[luckSlot]->filled(),
            Global::myTeamInfo->equiLeager);
    back_.showCost(attempt.cost, attempt.rate);
}

Value EquStrongPane::request() const
{
    const bool stones = ec_[0]->filled() || ec_[1]->filled() || ec_[2]->filled();
    if (refuses(!equPos_->article() ? "noEqu" : !stones ? "noStone" : nullptr))
        return {};
    Value asked = {{"id", equPos_->equId()}};
    // These names follow the order of ec_; if one order changes, the other must too. Empty slots
    // send no field.
    constexpr const char* fields[] = {"propId1", "propId2", "propId3", "luck", "bless"};
    for (std::size_t i = 0; i < ec_.size(); ++i)
        if (ec_[i]->filled())
            asked.set(fields[i], ec_[i]->item());
    return asked;
}

void EquStrongPane::showResult(Outcome outcome, int equId)
{
    // Items fly only towards the article that was worked on. After a refusal, or when another
    // article lies here by now, the slots are simply emptied.
    const bool seen = outcome != Outcome::refused && equPos_->equId() == equId;
    for (const Ref<Slot>& one : ec_)
        seen && one->filled() ? fly(*one, *equPos_, 0.3) : one->empty();
    if (seen)
        later(300, this, [this, outcome] { flash(*equPos_, outcome == Outcome::success ? "Equ_Glow" : "Equ_Smoke"); });
    equPos_->showLevel();
}

void EquStrongPane::offerContinue(std::vector<int> items)
{
    kept_ = std::move(items);
    part("continueBtn")->visible(!kept_.empty());
}

void EquStrongPane::onContinue()
{
    for (const int item : kept_) {
        const Ref<MyPropsData> stack = Prop::getMyProp(item);
        // What already lies on the bench counts against the stock: with 2 owned and 2 placed, a
        // third is refused. Then all items are cleared, so that no partial set remains.
        if (refuses(!stack || stack->num <= placed(item) ? "tooFewItems" : nullptr)) {
            for (const Ref<Slot>& one : ec_)
                one->empty();
            break;
        }
        // Calls place() and not selProp(), which would withdraw the offer and so empty kept_ while
        // this loop walks it.
        place(item);
    }
    offerContinue({});
    back_.flushProp();
}

}
