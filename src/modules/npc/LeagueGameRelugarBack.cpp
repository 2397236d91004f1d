#include "modules/npc/LeagueGameRelugarBack.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Module.h"
#include "common/base/tell.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/SmallTabPanelPhone.h"
#include "common/stores/NpcConst.h"
#include "common/stores/Player.h"
#include "common/util/Cookie.h"
#include "modules/npc/LeagueGameCalendarMC.h"
#include "modules/npc/LeagueGameRankBack.h"
#include "modules/npc/NpcBack.h"
#include "modules/npc/NpcMediator.h"
#include "modules/npc/Season.h"

namespace npc {

namespace {

bool inTheEast()
{
    return NpcConst::ownTeam() == NpcConst::eastTeamId;
}

std::string placeOf(const PKLeagueRank& own)
{
    const Words w("Npc");
    const Value numeral = Global::publicWord["num" + std::to_string(own.rank)];
    return w(inTheEast() ? "east" : "west") + w("rankname", numeral.none() ? Value(*own.rank) : numeral);
}

}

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
    writeHtml("gamenum", DailyMatches {data->todayPkNum}.label());
    addButton(
        "dayBtn", w("dateRecord"), [this] { showCalendar(data_->month, data_->vsList, data_->maxDayNum); }, GeneralBtn::quiet);
    const Ref<PKLeagueRank> own = addTables();
    part("bar")->visible(bool(own));
    part("versus")->visible(own && nextTeamId != 0);
    if (own)
        showStanding(*own);
    if (own && nextTeamId == 0)
        showEnd(*own);
    else
        offerGame(bool(own));
    if (!make<Cookie>()->isCookieExist("rookie_npc"))
        tell("Rookie", "npc");
}

LeagueGameRelugarBack::~LeagueGameRelugarBack() = default;

Ref<PKLeagueRank> LeagueGameRelugarBack::addTables()
{
    const bool east = inTheEast();
    put("rankTabBtn",
        CommonUIGet::getSmallTabsPhone({w("east"), w("west")}, {[this] { initRankTabs(true); }, [this] { initRankTabs(false); }},
            {.selected = east ? 0 : 1}));
    return initRankTabs(east);
}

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

void LeagueGameRelugarBack::showStanding(const PKLeagueRank& own)
{
    const int played = own.win + own.loss;
    write("record", Season::recordOf(own));
    write("rank", placeOf(own));
    write("process", std::to_string(played) + "/" + std::to_string(Season::games));
    part("bar")->scaleX(std::clamp(double(played) / Season::games, 0.0, 1.0));
}

// --- The next game, or the end --------------------------------------------------------------------------------------

void LeagueGameRelugarBack::offerGame(bool known)
{
    addSpeedChoice(*this, mediator_.speed);
    const Task start = [this] { mediator_.startMatch(Service::LEAGUEGAMESTART, {{"speedLev", mediator_.speed}}); };
    addButton("startBtn", w("startPk"), known ? start : Task());
    if (known)
        showOpponent();
}

void LeagueGameRelugarBack::showOpponent()
{
    write("versus/againstTitle", w("againstTitle"));
    write("versus/own", std::string(Global::myTeamInfo->teamName));
    write("versus/against", Player::getKXLTeamName(nextTeamId));
    put("versus/ownLogo", CommonUIGet::getTeamLogo(Global::myTeamInfo->teamLogo));
    put("versus/againstLogo", CommonUIGet::getTeamLogo(std::to_string(nextTeamId)));
}

void LeagueGameRelugarBack::showEnd(const PKLeagueRank& own)
{
    const bool through = own.rank <= Season::placesThatGoOn;
    for (const char* const place : {"startBtn", "speedPos"})
        part(place)->leave();
    put("endLogo", CommonUIGet::getTeamLogo(Global::myTeamInfo->teamLogo));
    writeHtml("msgtxt", w(through ? "relugarSuc" : "relugarFail", ObjUtil::swapColor(placeOf(own), "#ff6600")));
    const char* const step = through ? "ContinueGameBtn" : "NextSeasonBtn";
    addButton("btntxt", w(step), [this, through] { through ? mediator_.ask(Service::LEAGUEGAMESTARTPOSTSEASON) : startAgain(); })
        ->name
        = step;
}

void LeagueGameRelugarBack::startAgain()
{
    mediator_.ask(spends(Service::LEAGUEGAMEREBACK), {}, [](Ref<DefaultData> reply) {
        if (reply->val == "0")
            Global::myTeamInfo->leagueTeamId = 0;
    });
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
