/*
 * Lays down one article that is bound to a player and offers the kinds of the same type that are
 * bound to other players. Laying an article down rebuilds the target list, and every rebuild
 * forgets the earlier choice, so request() pairs the article with a target from its own list.
 * After the answer, showConversion() takes the article off if it still lies there.
 */
#include "modules/equ/EquOrangePane.h"

#include "common/kit/CommonUIGet.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "modules/equ/EquBack.h"
#include "modules/equ/EquRules.h"
#include "platform/Text.h"

namespace equ {

namespace {

bool isBound(const EquConfig& kind)
{
    return text::toInt(kind.playerId) != 0;
}

}

EquOrangePane::EquOrangePane(EquBack& back)
    : Bench("Equ_EquOrangePane", back)
    , equPos_(equipmentSlot("equPos"))
    , targets_(add(make<ListMC>()))
{
    targets_->name = "targets";
    targets_->cur = 4;
    targets_->scrollPane->horizontalScrollPolicy = TouchScrollPane::OFF;
    targets_->setScroolPaneFromMc(part("plist"));
    flushPlayer(nullptr);
}

void EquOrangePane::selEqu(const Ref<EquiData>& article)
{
    const Ref<EquConfig> kind = Equ::configOf(*article);
    if (refuses(isBound(*kind) ? nullptr : "notorange"))
        return;
    equPos_->fill(article, true);
    flushPlayer(kind);
    back_.flushEqu();
}

void EquOrangePane::takenOff(Slot&)
{
    flushPlayer(nullptr);
}

void EquOrangePane::flushPlayer(const Ref<EquConfig>& source)
{
    // The old choice belongs to the old list; if it were kept, request() could send it with an
    // article of another type.
    target_ = 0;
    targets_->clearAll2();
    for (const auto& [id, kind] : Equ::list) {
        // With no source every kind is skipped, so the list ends up empty and the hint asks for an
        // article instead of saying there are no targets.
        if (!source || !isBound(*kind) || kind->type != source->type || kind->playerId == source->playerId)
            continue;
        const Ref<PlayerData> player = Player::getSingleKXLPlayer(text::toInt(kind->playerId));
        const Ref<RowMC> row = make<RowMC>("Equ_OrangeRow");
        row->name = "target";
        row->write("txt", player ? player->name : kind->name);
        row->put("iconPos", CommonUIGet::getEqu(id, {.showTip = false}));
        row->part("open")->visible(false);
        ObjUtil::setButton(row);
        row->on(events::click, [this, row = row.get(), kind = id] { selPlayer(*row, kind); });
        targets_->rowArr.push(row);
    }
    targets_->flush(false);
    write("hintTxt", !source ? w("orangeHint") : targets_->rowArr.empty() ? w("noTargets") : "");
}

void EquOrangePane::selPlayer(const RowMC& row, int kind)
{
    target_ = kind;
    for (const Ref<RowMC>& one : targets_->rowArr)
        one->part("open")->visible(one == &row);
}

void EquOrangePane::count()
{
    back_.showCouponCost(rules::conversionCoupons);
}

Value EquOrangePane::request() const
{
    // A missing article is reported before a missing target, since there are no targets to choose
    // from without one.
    if (refuses(!equPos_->article() ? "notEqu" : target_ == 0 ? "notPlayer" : nullptr))
        return {};
    return {{"id", equPos_->equId()}, {"newId", target_}};
}

void EquOrangePane::showConversion(int equId)
{
    // The answer may come when another article lies here; that one was not converted and has to
    // stay.
    if (equPos_->equId() != equId)
        return;
    flash(*equPos_);
    takeOffEqu(*equPos_);
}

}
