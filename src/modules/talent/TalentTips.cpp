#include "modules/talent/TalentTips.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/RookieConst.h"
#include "display/Art.h"
#include "modules/talent/TalentRules.h"

namespace talent {

namespace {

constexpr double tipsWidth = 340, paragraph = 8, margin = 16, betweenNeeds = 4;

}

TalentTips::TalentTips(const TalentConfig& talent, Task study)
    : View("Talent_TalentTips", "Talent")
    , next_(part("needCountTxt")->y())
{
    name = "tipsTalent";
    const int level = levelOf(talent);
    const auto pale = [](const std::string& effect) { return ObjUtil::swapColor(effect, "#cccccc"); };
    writeHtml("talentNameTxt", w("talentNameTxt", talent.name));
    writeHtml("gradeTxt", w("gradeTxt", level, talent.grade));
    if (level < talent.grade)
        addRequirements(talent);
    addLine("infoTxt", pale(level == 0 ? w("nostudy") : talent.getInfo()), paragraph);
    if (level < talent.grade) {
        addLine("nextGradeTxt", w("nextGradeTxt"), paragraph);
        addLine("nextInfoTxt", pale(talent.getInfo(true)));
    }
    part("studyBtn")->y(next_ + paragraph);
    const Ref<GeneralBtn> button = addButton("studyBtn", w("study"), [study = std::move(study)] {
        if (RookieConst::step() != RookieConst::talent) // the guide points here until the server has agreed
            close();
        study();
    });
    insert(CommonUIGet::getTipsBg(tipsWidth, button->y() + button->height() + margin), 0);
}

void TalentTips::addRequirements(const TalentConfig& talent)
{
    addRequirement("needCountTxt", tierIsOpen(talent), talent.needCount, w(treeOf(talent.type).shortName));
    addRequirement("needFPTxt", fundsSuffice(talent), talent.moneyFP);
    if (const Ref<TalentConfig> parent = Talent::list[talent.parentId])
        addRequirement("needParentTxt", talent.study, parent->name);
}

// One that is not met stands in red on a pale strip.
template <class... Args>
void TalentTips::addRequirement(const char* field, bool met, const Args&... args)
{
    addLine(field, w(field, met ? "#ffffff" : "#ff0000", args...), betweenNeeds);
    if (met)
        return;
    const Ref<Clip> strip = art::make("Talent_Lacking");
    strip->y(part(field)->y());
    insert(strip, 0);
}

void TalentTips::addLine(const char* field, const std::string& html, double gap)
{
    const Ref<TextField> line = part<TextField>(field);
    line->html(html);
    line->height(line->textHeight() + 4);
    line->y(next_ + gap);
    next_ = line->y() + line->height();
}

void TalentTips::openBeside(const DisplayObject& item)
{
    close();
    const Rect beside = item.boundsIn(Global::main.get());
    const double right = beside.x + beside.width;
    place(right + width() > Global::mainWidth ? beside.x - width() : right,
        std::min(beside.y, Global::mainHeight - height() - paragraph));
    Global::main->add(Ref(this));
}

void TalentTips::close()
{
    ObjUtil::closeMC(Global::main, "tipsTalent", false);
}

}
