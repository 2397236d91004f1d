#include "modules/main/MatchMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "common/util/LoaderUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/lessonIsShown.h"
#include "common/util/matchIsShown.h"
#include "modules/main/CombinationPKReport.h"
#include "modules/main/MessageTypes.h"
#include "modules/main/WpGameBadgeBack.h"
#include "platform/Text.h"
#include "records/club.h"
#include "records/pk.h"

namespace hub {

namespace {

constexpr int startMovieSetting = 4;
constexpr int knowsTheMatchButton = 10; // from this level on
constexpr double reopenMilliseconds = 500, tournamentResultMilliseconds = 4000;
constexpr int arenaReportSeconds = 60; // at most

void removeMatchReport()
{
    if (const Ref<Container> screen = Global::pkMain ? Global::pkMain->find("pkBack").as<Container>() : nullptr)
        ObjUtil::closeMC(screen, "PKReport", false);
}

}

MatchMediator::MatchMediator(const Ref<MainBack>& view)
    : SubMediator(NAME, view)
{
    MessageTypes::connect(*this);
    on("viewPk", &MatchMediator::respondToViewPk);
    on("showBadge", &MatchMediator::respondToShowBadge);
    on("rqsRfData", &MatchMediator::respondToRqsRfData);
}

// --- A match begins and ends ----------------------------------------------------------------------------------------

// The status is the kind of the club's match, "0" when that is over, or "-1" when there is nothing to say.
void MatchMediator::respondToPkStatus(Ref<DefaultData> status)
{
    if (status->val != "0" && status->val != "-1") {
        const int kind = text::toInt(status->val);
        const bool rankFight = Global::RFightPk = kind == ConstantNames::RankFight_Pk;
        if (!rankFight) {
            if (!Global::isPkNow)
                Player::pkPlayerPower.clear(); // of an earlier match; this one he may not watch
            Global::isPkNow = true;
            Global::pkType = kind;
        }
        if (!matchIsShown() && RookieConst::step() < RookieConst::useProp)
            return watchOwn();
        if (rankFight && !Global::VireoRankFightOpen)
            Global::RFightPk = false;
        else
            offerToWatch(rankFight);
    }
    if (Global::pkType == ConstantNames::Ladder_Pk)
        tell("LadderGame", "updateUI");
    if (status->val == "0") {
        offer_ = nullptr;
        Global::npcGameSpeed = 1;
        forgetOwnMatch();
        sendNotification("matchOver");
        if (Global::VireoRankFightOpen)
            tell("VireoRankfight", "matchOver");
    }
    refreshStatusBar();
}

void MatchMediator::forgetOwnMatch() const
{
    Global::isPkNow = Global::initiate = false;
    if (matchIsShown())
        return;
    Global::RFightPk = false; // or the next match that he watches would pass for a rank fight
    tell("Npc", "matchOver");
}

void MatchMediator::offerToWatch(bool rankFight)
{
    const Task watch = [this, rankFight] {
        watchOwn();
        if (rankFight)
            tell("VireoRankfight", "close");
    };
    const Task decline = [this] {
        if (Global::myTeamInfo->grade < knowsTheMatchButton)
            notice(w("pkNoViewInfo"), w("iknow"));
    };
    const Task close = [decline] {
        decline();
        Global::RFightPk = false;
    };
    offer_ = make<Counted>(); // the one before it goes
    CommonUIGet::confirmBox(
        w("pkStartInfo"), offer_.get(), watch, {.okText = w("ok"), .cancelText = w("no"), .cancel = decline, .close = close});
}

void MatchMediator::watchOwn() const
{
    sendNotification("viewPk", Global::myTeamId);
}

void MatchMediator::refreshStatusBar() const
{
    mainBack->insert(mainBack->statusBar, 0);
    mainBack->statusBar->setPkBtnStatus();
    tell("Pk", "pkStatus");
}

// --- Watching it ----------------------------------------------------------------------------------------------------

void MatchMediator::respondToViewPk(double teamId)
{
    wanted_ = teamId;
    const bool ownRankFight = teamId == Global::myTeamId && Global::isPkNow && Global::pkType == ConstantNames::RankFight_Pk;
    ask(Service::PKSTART, {{"pkTeamId", teamId}, {"tp", Global::RFightPk || ownRankFight ? 1 : 0}});
}

void MatchMediator::respondToPkStart(Bytes match, const Echo& asked)
{
    const double club = asked["pkTeamId"].number();
    if (reopening_ || wanted_ != club)
        return; // he has asked twice, or for another one since
    wanted_.reset();
    if (club == Global::myTeamId)
        offer_ = nullptr; // he comes without it
    if (!EngineInter::checkModule("Pk"))
        return openMatch(match, false);
    const Ref<PKMainData> next = readRecord<PKMainData>(match); // one that cannot be read does not close the match that is shown
    const bool rankFight = next->pkType.present() ? next->pkType == ConstantNames::RankFight_Pk : asked["tp"].integer() == 1;
    reopening_ = true;
    const Task closed = [this, match, rankFight] {
        if (EngineInter::checkModule("Pk"))
            return; // this is also called when the closing begins
        later(reopenMilliseconds, this, [this, match, rankFight] {
            reopening_ = false;
            Global::RFightPk = rankFight; // the closing forgot it
            openMatch(match, true);
        });
    };
    EngineInter::closeBigModule("Pk", Callback(this, closed), true);
}

void MatchMediator::openMatch(const Bytes& match, bool inPlace) const
{
    const Task opened = [match] {
        tell("Pk", "viewPk", match);
        if (ObjUtil::getMyGameConfig(startMovieSetting))
            LoaderUtil::loadModule("PkStartMovie");
    };
    EngineInter::openBigModule("Pk", Callback(this, opened), inPlace);
}

void MatchMediator::respondToPkError(Bytes, const Echo& asked)
{
    if (asked["pkTeamId"].number() == Global::myTeamId) {
        forgetOwnMatch();
        refreshStatusBar();
    }
    CommonUIGet::alertBox(w("pkNoExist"));
}

// --- Competitions ---------------------------------------------------------------------------------------------------

// The hall would cost a manager the seat that he holds in another room: he gets the result over that room.
void MatchMediator::respondToExtremePKEnd(Bytes result)
{
    if (EngineInter::holdsSeat())
        return EngineInter::openPanelAndTell("ExtremePK", "extremePKEnd", result, {.in = Global::centerMain.get()});
    const Value::Function handOn = [result](Value) { tell("Duplicate", "extremePK", result); };
    sendNotification("showModule", handOn, "Duplicate");
}

void MatchMediator::respondToWpGameResult(Ref<PKGroupStopData> result)
{
    later(tournamentResultMilliseconds, this, [this, result] {
        removeMatchReport();
        if (result->gift == 0 && result->rank > 0)
            return awaitNextRound(result);
        tell("WpGame", "wpGameOver");
        if (result->gift == 0 && result->rank == 0)
            notice(w("wpgamefail"));
        else
            sendNotification("showBadge", result);
    });
}

// The match that is over would hide the hall.
void MatchMediator::awaitNextRound(const Ref<PKGroupStopData>& result) const
{
    if (EngineInter::hasSeat() || lessonIsShown())
        return notice(w("wpgameNext"));
    if (matchIsShown() && !Global::isPkNow)
        tell("Pk", "exitPkRoom");
    EngineInter::openAndTell("WpGame", "openWpGameWait", result);
}

void MatchMediator::respondToShowBadge(Ref<PKGroupStopData> result)
{
    removeMatchReport();
    Global::engine->add(make<WpGameBadgeBack>(*result));
}

void MatchMediator::respondToReceiveReport()
{
    later(ObjUtil::getRandomInt(0, arenaReportSeconds) * 1000, this, [this] {
        ask(Service::ARENASHOWREPORT, {{"leagueId", *Global::myTeamInfo->leagerID}});
    });
}

void MatchMediator::respondToShowReport(Ref<ArenaStopGiftData>)
{
    ObjUtil::closeMC(Global::main, "ArenaFightAwardBack");
}

void MatchMediator::respondToStartArenaPk(Ref<DefaultData> push)
{
    if (push->val == "2")
        tell("ArenaFight", "arenaChange", "2");
    else if (push->val == "1")
        CommonUIGet::confirmBox(w("arenaPkStart"), this, [] {
            if (EngineInter::curBigModule == "ArenaFight")
                return tell("ArenaFight", "arenaChange", "1");
            EngineInter::openAndTell("ArenaFight", "arenaChange", "1");
        });
}

void MatchMediator::respondToCombinationReport(Ref<PKCombinationScoreList> scores)
{
    ObjUtil::closeMC(Global::main, CombinationPKReport::NAME, false);
    ObjUtil::addMC(Global::main, make<CombinationPKReport>(*scores));
}

void MatchMediator::respondToGameLose(Ref<DefaultData> push)
{
    notice(push->gamedatetime);
}

void MatchMediator::respondToGameWin(Bytes win)
{
    EngineInter::openPanelAndTell("FamousPK", "gameWin", std::move(win));
}

void MatchMediator::respondToRFightChallenge(Ref<DefaultData> result)
{
    const bool playsAlready = result->val == "103300" || result->val == "-1";
    if (!playsAlready && Mediator::refused(*result))
        return;
    Global::RFightPk = true;
    if (playsAlready)
        watchOwn();
    else
        Global::rfTime = Clock::now();
}

void MatchMediator::respondToRqsRfData()
{
    rankFightFrom_ = RunTime::getInstance().getMod(EngineInter::curBigModule);
    ask(Service::RFIGHT_MAINDATA);
}

void MatchMediator::respondToRFightMain(Ref<PKAreanaMainData> main)
{
    if (!std::exchange(rankFightFrom_, {}).lock() || Global::main != Global::centerMain)
        return; // he has gone on to another room or to the chat, or has it already
    Global::rfMainData = main;
    EngineInter::openPanel("VireoRankfight");
}

}
