/*
 * Gathers four like articles for synthesis, asks for it and plays the outcome. take() tests each
 * article against the one in the slot before, if there is one, and the first pick brings up to
 * three more of its kind from the list. showSynthesis() flies the used-up articles together, and
 * showMade() follows a second later with the new article or the word of its loss.
 */
#include "modules/equ/EquSynPane.h"

#include "common/stores/Equ.h"
#include "common/util/ObjUtil.h"
#include "modules/equ/EquBack.h"
#include "modules/equ/EquRules.h"

namespace equ {

namespace {

// The reference is the article in the slot before, if there is one.
const char* synthesisRefusal(const EquConfig& picked, const Ref<EquiData>& reference)
{
    if (const Ref<EquConfig> like = reference ? Equ::configOf(*reference) : nullptr) {
        if (picked.type != like->type)
            return "typeWrong";
        if (picked.grade != like->grade)
            return "gradeWrong";
        if (picked.quality != like->quality)
            return "quaWrong";
    }
    if (picked.quality == rules::white)
        return "writeWrong";
    if (picked.quality == rules::orange)
        return "orangeWrong";
    // The count matters only for risky articles, purple ones of grade 30: with 11 precious ones of
    // the type the pick is refused, with 12 it passes.
    const bool tooFew = rules::risky(picked.quality, picked.grade) && preciousOfType(picked.type) < rules::keptForSynthesis;
    return tooFew ? "synEquNum" : nullptr;
}

}

EquSynPane::EquSynPane(EquBack& back)
    : Bench("Equ_EquSynPane", back)
    , result_(equipmentSlot("pos0"))
    , sources_ {equipmentSlot("pos1"), equipmentSlot("pos2"), equipmentSlot("pos3"), equipmentSlot("pos4")}
{
}

void EquSynPane::selEqu(const Ref<EquiData>& article)
{
    const List<Ref<EquiData>> listed = back_.listed();
    if (!take(article))
        return;
    // The picked article is already laid down, so three more fill the bench. The loop skips it by
    // its id and counts only articles of the same kind.
    int more = std::exchange(firstClick_, false) ? 3 : 0;
    for (const Ref<EquiData>& other : listed)
        if (other->equiId == article->equiId && other->id != article->id && more-- > 0)
            take(other);
    back_.flushEqu();
}

bool EquSynPane::take(const Ref<EquiData>& article)
{
    const auto free = std::ranges::find_if(sources_, [](const Ref<Slot>& one) { return !one->filled(); });
    const Ref<EquConfig> kind = Equ::configOf(*article);
    // The first slot has none before it, so nothing is compared there. On a full bench the
    // iterator stands at the end and free[-1] is the last slot, whose article the new one must
    // match and then replaces.
    if (refuses(synthesisRefusal(*kind, free == sources_.begin() ? nullptr : free[-1]->article())))
        return false;
    risky_ = rules::risky(kind->quality, kind->grade);
    (free == sources_.end() ? sources_.back() : *free)->fill(article);
    result_->empty();
    return true;
}

void EquSynPane::takenOff(Slot&)
{
    // Taking off one of several articles does not bring back the filling by one pick; only a bench
    // without sources starts afresh.
    if (std::ranges::none_of(sources_, [](const Ref<Slot>& one) { return one->filled(); }))
        firstClick_ = true;
}

void EquSynPane::count()
{
    back_.showCost(rules::synthesisCost, risky_ ? rules::riskyRate : 100);
}

Value EquSynPane::request() const
{
    Value asked;
    for (std::size_t i = 0; i < sources_.size(); ++i) {
        // Asks the store through article() and not filled(), so an article that has left the store
        // since it was laid down counts as missing.
        if (refuses(sources_[i]->article() ? nullptr : "numWrong"))
            return {};
        asked.set("id" + std::to_string(i + 1), sources_[i]->equId());
    }
    return asked;
}

void EquSynPane::showSynthesis(const Ref<EquiData>& made)
{
    firstClick_ = true;
    // An article that the store still has was not used up, so it stays in its slot.
    for (const Ref<Slot>& one : sources_)
        if (one->filled() && !Equ::getEquById(one->equId()))
            fly(*one, *result_, 1);
    // The wait of 1000 ms goes with the flight's 1 above; change both together, or the result
    // shows before the articles meet.
    later(1000, this, [this, made] { showMade(made); });
}

void EquSynPane::showMade(const Ref<EquiData>& made)
{
    flash(*result_, made ? "Equ_Glow" : "Equ_Smoke");
    if (refuses(made ? nullptr : "synLoss"))
        return back_.flushEqu(); // one that was taken out of its slot meanwhile is gone too
    if (!holds(*made))
        result_->fill(made);
    back_.flushEqu();
    spin(*result_, [this] { ObjUtil::addLight(result_, 1); });
}

}
