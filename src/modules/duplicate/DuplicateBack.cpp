#include "modules/duplicate/DuplicateBack.h"

#include "common/Global.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/figures/Prize.h"
#include "records/club.h"

namespace duplicate {

namespace {

struct Gate {
    std::string name;
    int level;
};
const std::map<Entry, Gate> gates {{superTeams, {"superTream", 0}}, {myTeam, {"myTream", 0}},
    {extreme, {"extremePK", extremeLevel}}, {famous, {"famousPK", famousLevel}}, {fans, {"fansSupport", 0}}};

}

DuplicateBack::DuplicateBack()
    : BaseMC("Duplicate_DuplicateBack", "Duplicate")
{
    fillScreen("vireoBack");
    write("title/txt", w("hall"));
    for (const auto& [entry, gate] : gates)
        addGate(entry);
    light(0);
    const Ref<ExitBtn> exit = CommonUIGet::getExitBtn([] { EngineInter::closeBigModule("Duplicate"); });
    exit->name = "exitBtn";
    put("exit", exit);
}

void DuplicateBack::addGate(Entry entry)
{
    const Gate& gate = gates.at(entry);
    const std::string number = std::to_string(entry);
    const bool locked = Global::myTeamInfo->grade < gate.level;
    write(gate.name + "/face/txt", w("title" + number));
    write(gate.name + "/face/note", locked ? w("fromLevel", gate.level) : w("note" + number));
    part(gate.name + "/face/lock")->visible(locked);
    onTap(gate.name, [this, entry] { onGate(entry); });
}

void DuplicateBack::light(int lit)
{
    for (const auto& [entry, gate] : gates)
        part(gate.name + "/light")->visible(entry == lit);
}

Ref<View> DuplicateBack::showTip(Entry entry)
{
    closeTip();
    light(entry);
    const std::string number = std::to_string(entry);
    tip_ = add(make<View>(entry == famous ? "FamousePKtip" : "Dup_Tip"));
    tip_->name = "gateTip";
    const Rect gate = part(gates.at(entry).name + "/light")->boundsIn(this);
    tip_->part("point")->x(gate.x + gate.width / 2);
    tip_->write("tip_title", w("title" + number));
    tip_->writeHtml("tip_text", w("text" + number));
    tip_->onTap("closeBtn", [this] { closeTip(); });
    if (entry == famous) {
        tip_->writeHtml("freeHotTxt", w("freeHoyTxt"));
        tip_->writeHtml("realGroupTxt", w("realGroupTxt"));
    }
    const std::vector<Prize> prizes = Prize::coded(w("reward" + number));
    tip_->write("rewardTitle", prizes.empty() ? "" : w("rewardTitle"));
    tip_->add(Prize::row(prizes, *tip_->part("propTxt")));
    return tip_;
}

void DuplicateBack::closeTip()
{
    light(0);
    if (const Ref<View> tip = std::exchange(tip_, nullptr))
        tip->leave();
}

void DuplicateBack::hideRewardButton()
{
    if (const Ref<DisplayObject> button = tip_ ? tip_->find("rewardBtnTxt") : nullptr)
        button->visible(false);
}

}
