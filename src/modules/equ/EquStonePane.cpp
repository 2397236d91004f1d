/*
 * Gathers four equal stones, asks for their merging and plays the result. The first pick after a
 * clearing or a merge fills as many slots as the stack allows, and later picks add one stone each.
 * When a merge succeeds, showMerge() flies the stones together and hands over to showStone().
 */
#include "modules/equ/EquStonePane.h"

#include "common/stores/Prop.h"
#include "common/util/ObjUtil.h"
#include "modules/equ/EquBack.h"
#include "modules/equ/EquRules.h"

namespace equ {

EquStonePane::EquStonePane(EquBack& back)
    : Bench("Equ_EquStonePane", back)
    , result_(slot("ec0"))
{
    for (const char* const guide : {"ec1", "ec2", "ec3", "ec4"})
        inputs_.push_back(itemSlot(guide, [this] { takeOffAllProp(); }));
}

void EquStonePane::selProp(int item)
{
    const Ref<MyPropsData> stack = Prop::getMyProp(item);
    if (!rules::isStone(item) || !stack)
        return;
    const bool mixed
        = std::ranges::any_of(inputs_, [item](const Ref<Slot>& one) { return one->filled() && one->item() != item; });
    if (refuses(item == rules::bestStone ? "propbest" : mixed ? "propNum" : nullptr))
        return;
    result_->empty();
    // On an empty bench a stack of 3 fills three slots with the first pick; a later pick fills
    // one. The flag is used up only here, so a refused pick does not spend it.
    int left = std::exchange(firstClick_, false) ? stack->num : 1;
    // The test for a free slot comes first, so filled slots do not use up the count.
    for (const Ref<Slot>& one : inputs_)
        if (!one->filled() && left-- > 0)
            one->fill(item);
    back_.flushProp();
}

void EquStonePane::takeOffAllProp()
{
    for (const Ref<Slot>& one : inputs_)
        one->empty();
    firstClick_ = true;
    back_.flushProp();
}

void EquStonePane::count()
{
    back_.showCost(rules::mergeCost, 100);
}

Value EquStonePane::request() const
{
    Value asked;
    for (std::size_t i = 0; i < inputs_.size(); ++i) {
        if (refuses(inputs_[i]->filled() ? nullptr : "propNum"))
            return {};
        asked.set("id" + std::to_string(i + 1), inputs_[i]->item());
    }
    return asked;
}

void EquStonePane::showMerge(int newStone)
{
    firstClick_ = true;
    // Only the last slot's flight carries the follow-up; otherwise showStone() would run once for
    // each stone.
    for (const Ref<Slot>& one : inputs_)
        fly(*one, *result_, 1, one == inputs_.back() ? [this, newStone] { showStone(newStone); } : Task());
}

void EquStonePane::showStone(int stone)
{
    if (!Prop::getMyProp(stone))
        return;
    result_->fill(stone);
    flash(*result_);
    spin(*result_, [this] {
        ObjUtil::addLight(result_, 1);
        later(2000, result_->picture().get(), [this] { result_->empty(); });
    });
}

}
