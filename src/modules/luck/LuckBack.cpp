#include "modules/luck/LuckBack.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "common/kit/windows/LoadingBar.h"
#include "display/Stage.h"

namespace luck {

namespace {

constexpr int loginDaysShown = 7, drawTiers = 3;
constexpr double cellSize = 50, besideCell = 2, prizeSize = 96;

bool canShare()
{
    return Global::flg == channel::nd91 && Global::deviceType == device::ios;
}

}

LuckBack::LuckBack()
    : BaseMC("Luck_Veil", "Luck")
    , u(add(make<View>("Luck_LuckBack")))
{
    centre();
    u->place(part("cabinet")->x(), part("cabinet")->y());
    u->write("titleTxt", w("title"));
    u->part("select")->visible(false);
    u->part("select")->deaf = true;
    showDays(0, 0);
    on(events::removed, [this] {
        if (childrenDeaf)
            holdInput(false);
    });
}

void LuckBack::wire(const Ref<Mediator>& mediator, Task start, Task share)
{
    addCross(mediator);
    u->addButton("startBtn", w("start"), std::move(start));
    u->addButton("shareBtn", w("share"), std::move(share));
    u->addButton(
        "backBtn", w("back"), [this] { cm.lock()->beRemove("1"); }, GeneralBtn::quiet);
    if (!canShare())
        u->part("backBtn")->x(u->part("startBtn")->x() + (u->part("startBtn")->width() - u->part("backBtn")->width()) / 2);
    setBtns(true);
}

void LuckBack::init(const std::vector<int>& ring, const TeamLoginDayData& state)
{
    for (int at = 0; at < std::min<long>(std::ssize(ring), ringCells); ++at) {
        const Prize prize {Prize::item, ring[at]};
        const Ref<View> cell = u->add(make<View>("Luck_PropPos"));
        cell->name = "prop" + std::to_string(at);
        cell->put("pic", prize.picture(cellSize));
        cell->place(placeOf(at).x, placeOf(at).y);
        ObjUtil::partButton(cell, [prize] { prize.showCard(); });
    }
    u->add(u->part("select"));
    u->write("daytipsTxt", w("daytipsTxt"));
    showCounts(state);
    showDays(state.maxNum, state.loginDay);
}

void LuckBack::showCounts(const TeamLoginDayData& state)
{
    u->writeHtml("countTxt", w("countTxt", int(state.currNum), int(state.maxNum)));
    u->writeHtml("daysTxt", w("daysTxt", int(state.loginDay)));
    setBtns(state.currNum < state.maxNum || Global::lang != "zh-cn");
}

void LuckBack::showDays(int tier, int loginDays)
{
    for (int day = 1; day <= loginDaysShown; ++day)
        u->part<Clip>("dayBack/day" + std::to_string(day))->stopAt(day <= loginDays ? 1 : 2);
    for (int k = 1; k <= drawTiers; ++k)
        u->writeHtml("dayBack/time" + std::to_string(k) + "/txt", w("countTips", k == tier ? "#ff0000" : "#ffffff", k));
}

void LuckBack::setBtns(bool drawsLeft)
{
    u->part("startBtn")->visible(drawsLeft);
    u->part("backBtn")->visible(!drawsLeft);
    u->part("shareBtn")->visible(!drawsLeft && canShare());
}

// --- The spin -------------------------------------------------------------------------------------------------------

void LuckBack::spin(int cell, int prize, Task landed)
{
    round = phasesTo(cell);
    cur = 0;
    prize_ = prize;
    landed_ = std::move(landed);
    holdInput(true);
    move(0);
}

void LuckBack::move(std::size_t phase)
{
    if (phase == round.size())
        return setSelect();
    timeId = every(round[phase].milliseconds, this, [this, phase] {
        u->part("select")->visible(true);
        u->part("select")->place(placeOf(cur).x - besideCell, placeOf(cur).y - besideCell);
        cur = (cur + 1) % ringCells;
        if (--round[phase].steps > 0)
            return;
        cancel(timeId);
        move(phase + 1);
    });
}

void LuckBack::setSelect()
{
    const Prize prize {Prize::item, prize_};
    const Ref<View> target = make<View>("TargetPic_LUCK");
    target->name = "won";
    target->put("pic", prize.picture(prizeSize));
    u->part("center/pic")->visible(false);
    u->put("wonTxt", target);
    u->writeHtml("nameTxt", prize.name());
    Tween::to(
        target, 1, {.rotation = 360}, Ease::standard, {this, [this] { ObjUtil::addLight(u->part("wonTxt"), 1, "0xff6600"); }});
    holdInput(false);
    landed_();
}

// Any answer of the server gives the stage its input back, so the cabinet holds its own too.
void LuckBack::holdInput(bool held)
{
    childrenDeaf = held;
    if (Global::stage)
        Global::stage->childrenDeaf = held || LoadingBar::blocking;
}

}
