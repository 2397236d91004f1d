#include "modules/main/DaySignMC.h"

#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/ObjUtil.h"
#include "modules/main/GetAwardMC.h"

namespace hub {

namespace {

constexpr int daysAWeek = 7, calendarRows = 6;

}

DaySignMC::DaySignMC(const SignMonth& month, Task sign, std::function<void(int step)> claim)
    : BaseMC("Main_DaySignBack", "Main")
    , claim_(std::move(claim))
{
    name = "DaySignMC";
    addWindow(w("meiriqiandao"));
    writeHtml("numTxt", w("daySginTotalNum", month.year, month.month, month.today, month.signedDays()));
    showDays(month);
    for (int index = 0; index < int(SignReward::all.size()); ++index)
        showReward(month, index);

    const bool done = month.isSigned(month.today);
    addButton("signBtnTxt", w("daySignBtn"), std::move(sign))->visible(!done);
    write("doneTxt", done ? w("daySignDone") : "");
    addRules("ruleBtnTxt", w("daySignRuleBtn"), w("daySignRuleTxt"));
}

void DaySignMC::showDays(const SignMonth& month)
{
    const Rect grid = part("blockTxt")->bounds();
    const double across = grid.width / daysAWeek, down = grid.height / calendarRows;
    for (int column = 0; column < daysAWeek; ++column) {
        const Ref<View> head = add(make<View>("Main_Weekday"));
        head->write("txt", w.raw("weekdays")[column]);
        head->place(grid.x + column * across, grid.y - head->height());
    }
    for (int cell = 0; cell < daysAWeek * calendarRows; ++cell) {
        const int day = month.dayInCell(cell);
        const Ref<View> block = add(make<View>("Main_DayBlock"));
        block->place(grid.x + cell % daysAWeek * across, grid.y + cell / daysAWeek * down);
        block->part("sign")->visible(month.isSigned(day));
        block->part("DayBlockOn")->visible(day == month.today);
        block->alpha(day == 0 ? 0.25 : 1);
        if (day == 0)
            continue;
        block->name = "day" + std::to_string(day);
        block->write("dayTxt", day);
    }
}

void DaySignMC::showReward(const SignMonth& month, int index)
{
    using enum SignMonth::Reward;
    const SignReward& reward = SignReward::all[index];
    const SignMonth::Reward state = month.reward(index);
    const std::string week = "week" + std::to_string(index + 1);
    const int days = month.signedDays();

    write(week + "/txt", w("daySginWeek", reward.days));
    write(week + "/note",
        state == waits         ? w("weekCanGet")
            : state == claimed ? w("weekHaveGet")
                               : w("weekMissing", reward.days - days));
    part(week + "/canGet")->visible(state == waits);
    part(week + "/haveGet")->visible(state == claimed);
    part(week + "/progress")->scaleX(std::min(1.0, double(days) / reward.days));
    put(week + "/gift", make<Clip>("Main_Gift" + std::to_string(index + 1)));

    const Ref<Clip> panel = onTap(week, [this, &reward, state, index] {
        const Task claim = [this, index] { claim_(index + 1); };
        add(make<GetAwardMC>(reward, state == waits ? claim : Task()));
    });
    ObjUtil::lightUnderPointer(*panel, *panel->child<DisplayObject>("light"));
}

}
