#include "modules/tactical/TacticalInfoTips.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/GradualBar.h"
#include "common/stores/TacticsInfo.h"
#include "common/util/ImageUtil.h"
#include "common/util/ObjUtil.h"
#include "display/Art.h"

namespace tactical {

namespace {

constexpr double tipWidth = 320, shortTip = 410, longTip = 600, tipMargin = 10;
const std::vector<unsigned> greyBar {0x333333, 0x666666};

const char* colourOf(int percent)
{
    return percent > 100 ? "#ff0000" : percent < 100 ? "#00ff00" : "#ffffff";
}

}

TacticalInfoTips::TacticalInfoTips(int type, int id, bool inMatch)
    : type_(type)
    , id_(id)
    , body_(make<View>("Tac_TacticalInfoTips", "Tactical"))
{
    name = "tacticalTip";
    const Words& w = body_->w;
    const TacticsInfo::Tactic& tactic = *TacticsInfo::getTacticalById(type, id);
    const int grade = std::clamp(tactic.curgrade, 0, TacticsInfo::topGrade);
    const bool showsNext = !inMatch && grade > 0 && grade < TacticsInfo::topGrade;
    add(art::make("Source_Common_Tip"))->size(tipWidth, showsNext ? longTip : shortTip);
    add(body_)->place(tipMargin, tipMargin);

    body_->write("tn", tactic.nm + "(" + w("Grade" + std::to_string(grade)) + ")");
    body_->write("shuliandu",
        w("tacticalKnack") + " " + std::to_string(tactic.val) + "/"
            + std::to_string(TacticsInfo::getMaxProByTactical(type, id, grade)));
    body_->write("curtitle", w(grade == 0 ? "NextGradeMsg" : type == TacticsInfo::attack ? "AttEffect" : "DefEffect"));
    showEffects({"cp", "p", "bar", "mark"}, std::max(grade, 1), grade > 0);
    body_->write("advice/remark", tactic.remark);
    if (showsNext) {
        body_->write("next/nexttitle", w("NextGradeMsg"));
        showEffects({"next/np", "next/n", "next/bar", "next/mark"}, grade + 1, false);
    } else {
        body_->part("advice")->y(body_->part("next")->y());
        body_->part("next")->leave();
    }
}

void TacticalInfoTips::showEffects(const Rows& rows, int grade, bool learned)
{
    const std::vector<TacticsInfo::Effect> effects = TacticsInfo::getPosInfoByGrade(type_, id_);
    const int largest = std::ranges::max(effects, {}, &TacticsInfo::Effect::val).val;
    const Rect first = body_->part(rows.bar + "1")->bounds();
    const Ref<DisplayObject> mark = body_->part(rows.mark); // of 100 %
    mark->x(first.x + first.width * 100 / (100 + largest));
    for (std::size_t i = 0; i < effects.size(); ++i) {
        const std::string number = std::to_string(i + 1);
        const int percent = 100 + effects[i].val * TacticsInfo::tacticalGrade[grade - 1] / 100;
        const std::string value = std::to_string(percent) + "%";
        body_->write(rows.label + number, effects[i].pn);
        body_->writeHtml(rows.value + number, learned ? ObjUtil::swapColor(value, colourOf(percent)) : value);

        const Ref<DisplayObject> track = body_->part(rows.bar + number);
        const Ref<GradualBar> bar = ImageUtil::getGradualBar(std::min(100, percent * 100 / (100 + largest)), track->width(),
            track->height(), false, false, learned ? std::vector<unsigned>() : greyBar);
        mark->parent()->insert(bar, mark->parent()->indexOf(mark.get()));
        bar->place(track->x(), track->y());
    }
}

void TacticalInfoTips::offerChoice(Task choose)
{
    body_->addButton("tipBtnSel", body_->w("tacticalSel"), std::move(choose));
}

}
