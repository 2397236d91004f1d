#include "modules/npc/LeagueGameCalendarMC.h"

#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/NpcConst.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "modules/npc/NpcMediator.h"

namespace npc {

LeagueGameCalendarMC::LeagueGameCalendarMC(NpcMediator& mediator, const CalendarPage& page, Task close)
    : View("Npc_LeagueGameCalendarMC", "Npc")
    , mediator_(mediator)
{
    constexpr int week = 7;
    name = "LeagueGameCalendarMC";
    centre();
    write("month", w("dt", page.year, page.month));
    onTap("closeBtn", std::move(close));
    offerMonth("mc_left", page.before);
    offerMonth("mc_right", page.after);
    for (int day = 0; day < week; ++day)
        write("weekday" + std::to_string(day), w.raw("weekdays")[day]);

    const Rect first = part("dayTxt")->bounds();
    for (int at = 0; at < int(page.cells.size()); ++at)
        if (const CalendarPage::Cell& cell = page.cells[std::size_t(at)]; cell.day != 0)
            add(cellOf(cell))->place(first.x + at % week * (first.width + 1), first.y + at / week * (first.height + 1));
}

void LeagueGameCalendarMC::offerMonth(const char* arrow, int month)
{
    if (month != 0) {
        onTap(arrow, [this, month] { mediator_.ask(Service::LEAGUEGAMESHOWFIXTURES, {{"month", month}}); })->leadsOn = true;
        return;
    }
    part(arrow)->filters({StateUtil::grayFilter});
    part(arrow)->alpha(0.4);
}

Ref<View> LeagueGameCalendarMC::cellOf(const CalendarPage::Cell& cell)
{
    constexpr double greyAfter = 300;
    const Ref<View> day = make<View>("CalendarDateMC");
    day->name = cell.next ? "nextGame" : "day" + std::to_string(cell.day);
    day->writeHtml("day", ObjUtil::swapColor(cell.day, cell.next ? "#ff6600" : "#ffffff"));
    day->part("bg")->visible(cell.next);
    day->part("game")->visible(cell.opponent != 0);
    day->part("played")->visible(!cell.score.empty());
    if (cell.opponent == 0)
        return day;
    const Ref<Clip> logo = CommonUIGet::getTeamLogo(std::to_string(cell.opponent));
    day->put("logo", logo);
    logo->alpha(cell.next ? 0.5 : 1);
    day->write("game/tn", Player::getKXLTeamName(cell.opponent));
    day->write("played/scores", cell.score);
    if (!cell.score.empty())
        later(greyAfter, logo.get(), [logo = logo.get()] { logo->filters({StateUtil::grayFilter}); });
    ObjUtil::partButton(day, [this, id = cell.opponent] { mediator_.viewTeam(NpcConst::idOf(NpcConst::season, id)); });
    return day;
}

}
