#include "modules/equ/EquDisPane.h"

#include "common/stores/Equ.h"
#include "common/util/ObjUtil.h"
#include "display/Tween.h"
#include "modules/equ/EquBack.h"
#include "modules/equ/EquRules.h"
#include "platform/Text.h"

namespace equ {

EquDisPane::EquDisPane(EquBack& back)
    : Bench("Equ_EquDisPane", back)
    , source_(equipmentSlot("equ0"))
    , preview_(slot("equ1"))
{
}

void EquDisPane::selEqu(const Ref<EquiData>& article)
{
    const Ref<EquConfig> kind = Equ::configOf(*article);
    const bool tooFew = kind->quality == rules::purple && preciousOfType(kind->type) < rules::keptForDismantling;
    if (refuses(kind->quality == rules::white    ? "disWriteWrong"
                : kind->quality == rules::orange ? "disOrangeWrong"
                : tooFew                         ? "disEquNum"
                                                 : nullptr))
        return;
    source_->fill(article);
    const rules::Yield yield = rules::dismantlingYield(kind->quality, kind->grade);
    yield.stone == 0 ? preview_->empty() : preview_->fill(yield.stone, yield.count);
    back_.flushEqu();
}

void EquDisPane::takenOff(Slot&)
{
    preview_->empty();
}

void EquDisPane::count()
{
    back_.showCost(source_->article() ? rules::dismantlingCost(Equ::configOf(*source_->article())->quality) : 0, 100);
}

Value EquDisPane::request() const
{
    if (refuses(source_->article() ? nullptr : "notEquDis"))
        return {};
    return {{"equiId", source_->equId()}};
}

std::string EquDisPane::equName() const
{
    const Ref<EquConfig> kind = Equ::configOf(*source_->article());
    const std::string colour = Equ::getColor(kind->quality, 1);
    return ObjUtil::swapColor(text::escaped(kind->name), colour.empty() ? "#ffffff" : colour);
}

void EquDisPane::showDismantling(int equId, int stone, int count)
{
    if (source_->equId() != equId)
        return;
    ObjUtil::closeMC(source_, source_->picture());
    source_->empty();
    flash(*source_, "Equ_Smoke");
    if (!rules::isStone(stone))
        return preview_->empty();
    preview_->fill(stone);
    spin(*preview_, [this, count] {
        const Ref<Container> picture = preview_->picture();
        preview_->showCount(count);
        flash(*preview_);
        picture->filters({make<GlowFilter>(0xff0000, 1, 15, 15, 3)});
        picture->scale(0.7);
        Tween::to(picture, 1, {.scaleX = 1, .scaleY = 1}, Ease::bounceOut, {picture.get(), [this] { preview_->empty(); }});
    });
}

}
