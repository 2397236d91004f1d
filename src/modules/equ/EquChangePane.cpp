#include "modules/equ/EquChangePane.h"

#include "common/base/tell.h"
#include "common/stores/RookieConst.h"
#include "modules/equ/EquBack.h"
#include "modules/equ/EquRules.h"

namespace equ {

EquChangePane::EquChangePane(EquBack& back)
    : Bench("Equ_EquChangePane", back)
    , source_(equipmentSlot("equ0"))
    , target_(equipmentSlot("equ1"))
{
}

void EquChangePane::selEqu(const Ref<EquiData>& article)
{
    (source_->filled() && !target_->filled() ? target_ : source_)->fill(article, true);
    back_.flushEqu();
    if (RookieConst::rookieMask)
        tell("Rookie", "go");
}

void EquChangePane::count()
{
    back_.showCost(source_->article() ? source_->article()->grade * rules::transferCostALevel : 0, 100);
}

Value EquChangePane::request() const
{
    const Ref<EquiData> high = source_->article(), low = target_->article();
    if (refuses(!high ? "nounull0" : !low ? "nounull1" : high->grade < low->grade ? "wrongpos" : nullptr))
        return {};
    return {{"low", low->id}, {"high", high->id}};
}

void EquChangePane::showTransfer()
{
    source_->showLevel();
    target_->showLevel();
    flash(*target_);
}

}
