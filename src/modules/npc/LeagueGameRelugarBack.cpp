#include "modules/npc/LeagueGameRelugarBack.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Module.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/SmallTabPanelPhone.h"
#include "common/stores/Player.h"
#include "common/util/Cookie.h"
#include "modules/npc/LeagueGameCalendarMC.h"
#include "modules/npc/LeagueGameRankBack.h"
#include "modules/npc/NpcBack.h"
#include "modules/npc/NpcConst.h"
#include "modules/npc/NpcMediator.h"
#include "modules/npc/Season.h"
#include "modules/npc/speedChoice.h"

namespace npc {

LeagueGameRelugarBack::LeagueGameRelugarBack(NpcMediator& mediator, const Ref<PKLeagueMain>& data)
    : View("Npc_LeagueGameRelugarBack", "Npc")
    , nextTeamId(int(ObjUtil::toNumber(data->nextTeamId)))
    , mediator_(mediator)
    , data_(data)
    , title_(mediator.npcBack->title)
{
    name = "LeagueGameRelugarBack";
    for (const char* const heading : {"regularSeason", "recordTitle", "rankTitle", "processTitle"})
        write(heading, w(heading));
    const DailyMatches today {data->todayPkNum, DailyMatches::payArr1};
    writeHtml("gamenum", today.label());
    addButton(
        "dayBtn", w("dateRecord"), [this] { showCalendar(data_->month, data_->vsList, data_->maxDayNum); }, GeneralBtn::quiet);
    const Ref<GeneralBtn> start = addButton("startBtn", w("startPk"), {});
    const Ref<SelectPane> speed = addSpeedChoice(*this);
    if (!make<Cookie>()->isCookieExist("rookie_npc"))
        tell("Rookie", "npc");

    const bool east = NpcConst::ownTeam() == NpcConst::eastTeamId;
    put("rankTabBtn",
        CommonUIGet::getSmallTabsPhone({w("east"), w("west")}, {[this] { initRankTabs(true); }, [this] { initRankTabs(false); }},
            {.selected = east ? 0 : 1, .isSelf = true}));
    const Ref<PKLeagueRank> own = initRankTabs(east);
    part("versus")->visible(own && nextTeamId != 0);
    part("bar")->visible(bool(own));
    if (!own)
        return;
    const Value numeral = Global::publicWord["num" + std::to_string(own->rank)];
    const std::string place = w(east ? "east" : "west") + w("rankname", numeral.none() ? Value(*own->rank) : numeral);
    showStanding(*own, place);
    if (nextTeamId != 0) {
        start->callBack([this, today, speed = speed.get()] {
            mediator_.startMatch(today, Service::LEAGUEGAMESTART, {{"speedLev", speed->val()}});
        });
        return;
    }
    start->visible(false);
    speed->visible(false);
    showEnd(own->rank, place);
}

LeagueGameRelugarBack::~LeagueGameRelugarBack() = default;

Ref<PKLeagueRank> LeagueGameRelugarBack::initRankTabs(bool east)
{
    remove(table_.get());
    const Ref<DisplayObject> room = part("ranktxt");
    table_ = make<LeagueGameRankBack>(mediator_, room->bounds());
    insert(table_, indexOf(room.get()) + 1);
    table_->showData(east ? data_->east : data_->west);
    sayEmpty("noStandings", table_->rowArr.empty(), w("noStandings"));
    return table_->meData;
}

void LeagueGameRelugarBack::showStanding(const PKLeagueRank& own, const std::string& place)
{
    const int played = own.win + own.loss;
    write("record", Season::recordOf(own));
    write("rank", place);
    write("process", std::to_string(played) + "/" + std::to_string(Season::games));
    part("bar")->scaleX(std::clamp(double(played) / Season::games, 0.0, 1.0));
    if (nextTeamId == 0)
        return;
    write("versus/againstTitle", w("againstTitle"));
    write("versus/own", std::string(Global::myTeamInfo->teamName));
    write("versus/against", Player::getKXLTeamName(nextTeamId));
    put("versus/ownLogo", CommonUIGet::getTeamLogo(Global::myTeamInfo->teamLogo));
    put("versus/againstLogo", CommonUIGet::getTeamLogo(std::to_string(nextTeamId)));
}

void LeagueGameRelugarBack::showEnd(int rank, const std::string& place)
{
    const bool through = rank <= Season::placesThatGoOn;
    put("endLogo", CommonUIGet::getTeamLogo(Global::myTeamInfo->teamLogo));
    writeHtml("msgtxt", w(through ? "relugarSuc" : "relugarFail", ObjUtil::swapColor(place, "#ff6600")));
    const char* const step = through ? "ContinueGameBtn" : "NextSeasonBtn";
    addButton("btntxt", w(step),
        [this, through] { mediator_.ask(through ? Service::LEAGUEGAMESTARTPOSTSEASON : spends(Service::LEAGUEGAMEREBACK)); })
        ->name
        = step;
}

// --- The calendar ---------------------------------------------------------------------------------------------------

void LeagueGameRelugarBack::showCalendar(int month, const List<Ref<PKLeagueVsDate>>& fixtures, int days)
{
    const CalendarPage page(month, fixtures, days, nextTeamId, nextPkDate_);
    nextPkDate_ = page.nextPkDate;
    closeCalendar();
    calendar_ = Global::centerMain->add(make<LeagueGameCalendarMC>(mediator_, page, [this] { closeCalendar(); }));
    visible(false);
    if (title_.peek())
        title_.peek()->visible(false);
}

void LeagueGameRelugarBack::closeCalendar()
{
    if (calendar_)
        std::exchange(calendar_, nullptr)->leave();
    visible(true);
    if (title_.peek())
        title_.peek()->visible(true);
}

void LeagueGameRelugarBack::leftStage()
{
    closeCalendar();
    View::leftStage();
}

}
