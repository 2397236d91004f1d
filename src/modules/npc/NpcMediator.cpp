#include "modules/npc/NpcMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/base/refusedInstead.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/MatchCheck.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/NpcConst.h"
#include "common/stores/Prop.h"
#include "common/stores/RookieConst.h"
#include "modules/npc/KxlBack.h"
#include "modules/npc/ModeBack.h"
#include "modules/npc/NpcBack.h"
#include "modules/npc/NpcPane.h"
#include "modules/npc/VireoBack.h"
#include "platform/Text.h"

namespace npc {

NpcMediator::NpcMediator(const Ref<NpcBack>& view)
    : Mediator("npcMediator", view, "Npc")
    , npcBack(view)
    , phase_(make<Needed>(*this, [this] { giveUp(); }))
{
    hears(Service::KXLGAMEMAINDATA, "kxlgameMainData", &NpcMediator::respondToKxlgameMainData);
    hears(Service::KXLGAMEBEGIN, "kxlgameBegin", &NpcMediator::respondToKxlgameBegin);
    hears(Service::LEAGUEGAMESELECTTEAM, "selectTeam", nobody);
    hears(Service::LEAGUEGAMESHOWMAIN, "showMain", &NpcMediator::respondToShowMain);
    hears(Service::LEAGUEGAMESHOWFIXTURES, "showFixTures", &NpcMediator::respondToShowFixTures);
    hears(Service::LEAGUEGAMESTART, "startLeagueGame", &NpcMediator::respondToStartLeagueGame);
    hears(Service::LEAGUEGAMEREBACK, "rebackLeagueGame", &NpcMediator::respondToRebackLeagueGame);
    hears(Service::LEAGUEGAMESTARTPOSTSEASON, "startPostSeason", &NpcMediator::respondToStartPostSeason);
    hears(Service::LEAGUEGAMEPOSTSEASON, "postSeason", &NpcMediator::respondToPostSeason);
    hears(Service::LEAGUEGAMEPOSTSEASONSTART, "postSeasonStart", &NpcMediator::respondToPostSeasonStart);
    hears(Service::LEAGUEGAMERESTARTPOSTSEASION, "restartPostSeason", &NpcMediator::respondToRestartPostSeason);
    hears(Service::LEAGUEGAMESTARTWCMODE, "startWCMode", &NpcMediator::respondToStartWCMode);
    hears(Service::LEAGUERESTARTWCMODE, "restartWCMode", &NpcMediator::respondToRestartWCMode);
    hears(Service::SHOWNPC, "showNpc", &NpcMediator::respondToShowNpc);
    hears(Service::VIEWTEAM, "viewTeam", &NpcMediator::respondToViewTeam);
    hears(Service::PKNPC, "pkNpc", &NpcMediator::respondToPkNpc);
    hears(Service::PKVIREOTEAM, "pkVireoTeam", &NpcMediator::respondToPkNpc);
    hears(Service::LEAGUEGAMESTARTVIREOTEAM, "startVireoTeam", &NpcMediator::respondToStartVireoTeam);
    on("matchOver", &NpcMediator::respondToMatchOver);
    on("teamInfo", &NpcMediator::respondToTeamInfo);
}

NpcMediator::~NpcMediator() = default;

void NpcMediator::onRegister()
{
    if (Global::myTeamInfo->grade < RookieConst::kxlGameMd) {
        npcBack->showLadder(*this);
        return phase_->ask(Service::LEAGUEGAMESHOWMAIN);
    }
    showCampaign();
}

// --- The phase ------------------------------------------------------------------------------------------------------

void NpcMediator::showCampaign()
{
    npcBack->showFrame();
    isSelectLeagueTeam();
}

void NpcMediator::isSelectLeagueTeam()
{
    outdated_ = false;
    if (Global::myTeamInfo->leagueTeamId == 0)
        return showLeagueGamePage(make<LeagueGameBack>(*this, LeagueGameBack::Start::withCoach));
    phase_->ask(Service::LEAGUEGAMESHOWMAIN);
}

// He did not watch it. What is shown is from before: the day's next match has a price, and the next opponent a name.
void NpcMediator::respondToMatchOver()
{
    if (!npcBack->kxlBack && Global::myTeamInfo->leagueTeamId == 0)
        return;
    speed = speedAtFirst;
    outdated_ |= !phase_->waiting();
    phase_->ask(Service::LEAGUEGAMESHOWMAIN, {}, Overlay::none);
}

void NpcMediator::respondToTeamInfo()
{
    if (npcBack->kxlBack && Global::myTeamInfo->grade >= RookieConst::kxlGameMd && !phase_->waiting())
        respondToMatchOver();
}

// What is only outdated he may go on reading, where it leads on to the next match.
void NpcMediator::giveUp() const
{
    if (!outdated_ || (!season_ && !tour_))
        EngineInter::closeBigModule("Npc");
}

// The ladder and the later phases have no place on each other's screen. A club may outgrow the ladder while that is open.
bool NpcMediator::phaseCame(bool ofLadder)
{
    if (ofLadder == bool(npcBack->kxlBack)) {
        outdated_ = false;
        phase_->came(Service::LEAGUEGAMESHOWMAIN);
        return true;
    }
    if (!ofLadder && Global::myTeamInfo->grade >= RookieConst::kxlGameMd) {
        phase_->forget();
        tell("Main", "changeBigModule", "Npc"); // the campaign has other bars around it
        showCampaign();
    }
    return false;
}

void NpcMediator::showLeagueGamePage(const Ref<LeagueGameBack>& page)
{
    tour_ = nullptr;
    season_ = page;
    npcBack->show(page);
}

// --- A match and its price ------------------------------------------------------------------------------------------

void NpcMediator::countMatches(const DailyMatches& today)
{
    today_ = today;
    counts_.came();
}

void NpcMediator::startMatch(int service, const Value& params)
{
    if (outdated_ && !phase_->waiting()) // and so is `today_`
        return phase_->ask(Service::LEAGUEGAMESHOWMAIN);
    if (phase_->waiting())
        return LoadingBar::showLoading(false, false);
    if (!MatchCheck::passes({MatchCheck::playing}))
        return;
    // Where the page shows another day by now he looks at it first, and taps again. A tour's lies beneath the rival's window.
    const Task goOn = [this, service, params, read = today_.started] {
        if (tour_ || today_.started == read)
            startMatch(service, params);
    };
    if (today_.started > 0 && counts_.renew(Service::LEAGUEGAMESHOWMAIN, {}, goOn))
        return;
    if (today_.usedUp())
        return CommonUIGet::alertBox(w("noPkNum"));
    if (!MatchCheck::passes())
        return;
    const bool byItem = today_.started > 0 && Prop::getMyProp(DailyMatches::ticket);
    const int price = byItem ? 0 : today_.price();
    const std::string question = byItem ? w("propPay", today_.started + 1)
        : price > 0                     ? w("addPay", today_.started + 1, price)
                                        : w("freePay");
    CommonUIGet::confirmBox(question, this, [this, price, service, params] {
        if (price > 0 && Global::myTeamInfo->moneyFK < price)
            return CommonUIGet::alertBox(w("noMoney"));
        ask(spends(service), params);
    });
}

// --- The ladder -----------------------------------------------------------------------------------------------------

void NpcMediator::respondToKxlgameMainData(Ref<DefaultData> progress)
{
    if (phaseCame(true))
        npcBack->kxlBack->setTeamLogo(text::toInt(progress->val));
}

void NpcMediator::respondToKxlgameBegin(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    const bool begun = !refused(*reply);
    if (npcBack->kxlBack)
        npcBack->kxlBack->answered(begun);
}

// --- The regular season ---------------------------------------------------------------------------------------------

void NpcMediator::respondToShowMain(Ref<PKLeagueMain> overview)
{
    if (!phaseCame())
        return;
    countMatches({overview->todayPkNum, DailyMatches::payArr1});
    showLeagueGamePage(make<LeagueGameBack>(*this, overview));
}

void NpcMediator::respondToShowFixTures(Ref<PKLeagueVsList> fixtures, const Echo& asked)
{
    if (season_ && !asked.unasked())
        season_->showRelugarCalendar(asked["month"].integer(), *fixtures);
}

void NpcMediator::respondToStartLeagueGame(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply) && season_)
        std::exchange(season_, nullptr)->takeOff();
}

void NpcMediator::respondToRebackLeagueGame(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply))
        showLeagueGamePage(make<LeagueGameBack>(*this, LeagueGameBack::Start::atOnce));
}

// --- The post-season ------------------------------------------------------------------------------------------------

void NpcMediator::respondToStartPostSeason(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        isSelectLeagueTeam();
}

void NpcMediator::respondToPostSeason(Ref<PKLeagueVsInfoList> bracket)
{
    if (!phaseCame())
        return;
    countMatches({bracket->todayPkNum, DailyMatches::payArr1});
    showLeagueGamePage(make<LeagueGameBack>(*this, *bracket));
}

void NpcMediator::respondToPostSeasonStart(Ref<DefaultData> reply)
{
    refused(*reply);
}

void NpcMediator::respondToRestartPostSeason(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply))
        ask(Service::LEAGUEGAMESTARTPOSTSEASON);
}

// The screen changes when the server tells of the next phase. After a refusal the coach, who has gone, has to come back.
void NpcMediator::respondToRestartWCMode(Bytes answer, const Echo& asked)
{
    if (!asked.unasked() && refusedIn(answer))
        phase_->ask(Service::LEAGUEGAMESHOWMAIN, {}, Overlay::none);
}

void NpcMediator::respondToStartWCMode(Ref<DefaultData> reply)
{
    if (refused(*reply))
        return;
    npcBack->remove(std::exchange(season_, nullptr).get());
    isSelectLeagueTeam();
}

// --- The tours ------------------------------------------------------------------------------------------------------

void NpcMediator::respondToShowNpc(Ref<PkNpcDataList> tour)
{
    if (!phaseCame())
        return;
    const bool ofStars = tour->type == NpcConst::starTour;
    if (ofStars && !vireoBack_)
        vireoBack_ = make<VireoBack>(*this);
    if (!ofStars && !modeBack_)
        modeBack_ = make<ModeBack>(*this);
    tour_ = ofStars ? vireoBack_ : modeBack_;
    season_ = nullptr;
    countMatches({tour->maxDayNum, DailyMatches::payArr2});
    npcBack->show(tour_);
    tour_->initData(tour);
}

void NpcMediator::showNpcPane(int teamId) const
{
    ask(Service::VIEWTEAM, {{"teamId", teamId}});
}

void NpcMediator::viewTeam(int teamId) const
{
    ask(Service::VIEWTEAM, {{"teamId", teamId}, {"flag", 1}});
}

void NpcMediator::respondToViewTeam(Ref<TeamPlayerList> team, const Echo& asked)
{
    if (asked.unasked())
        return;
    if (!team->team)
        return CommonUIGet::alertBox(w("noSuchTeam"));
    if (!npcPane_) {
        npcPane_ = make<NpcPane>([this] { pkStart(); });
        npcPane_->leavesWith(*npcBack);
    }
    using Form = NpcPane::Form;
    const bool toChallenge = asked["flag"].integer() != 1 && tour_;
    npcPane_->initData(*team,
        !toChallenge                                   ? Form::viewOnly
            : tour_->isOpen(asked["teamId"].integer()) ? Form::open
                                                       : Form::closed);
    if (!npcPane_->stage())
        Global::centerMain->add(npcPane_);
}

void NpcMediator::pkStart()
{
    if (tour_)
        startMatch(tour_ == vireoBack_ ? Service::PKVIREOTEAM : Service::PKNPC,
            {{"npcTeamId", npcPane_->teamId()}, {"speedLev", npcPane_->speed}});
}

void NpcMediator::respondToPkNpc(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked() || refused(*reply))
        return;
    if (npcPane_)
        npcPane_->close();
    if (tour_)
        tour_->showPlain(asked["npcTeamId"].integer());
}

void NpcMediator::respondToStartVireoTeam(Ref<DefaultData> reply)
{
    if (refused(*reply))
        return;
    if (tour_)
        tour_->dismissCoach();
    isSelectLeagueTeam();
}

}
