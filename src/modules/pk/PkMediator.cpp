#include "modules/pk/PkMediator.h"

#include "common/ConstantNames.h"
#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/cards/PlayerTips.h"
#include "common/stores/RookieConst.h"
#include "common/stores/TacticsInfo.h"
#include "common/util/LoaderUtil.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "modules/pk/ForPlayersMediator.h"
#include "modules/pk/HeadPanel.h"
#include "modules/pk/LiveText.h"
#include "modules/pk/OperateBack.h"
#include "modules/pk/PkBack.h"
#include "modules/pk/PlayEffects.h"
#include "modules/pk/TechCount.h"
#include "platform/Text.h"

namespace pk {

namespace {

constexpr int matchMusic = 6, startSound = 7, endSound = 8;
constexpr int introSetting = 4;
constexpr int shortestRecord = 6;

// What other modules read of a match must not reach into the next one.
void forgetTheMatch()
{
    Global::tacticalObj = {};
    Global::isPkSleep = false;
    Global::changePos = false;
}

// "out:in,out:in,": what stands behind the last comma is no pair.
std::vector<std::vector<std::string>> swapPairs(const std::string& list)
{
    std::vector<std::vector<std::string>> pairs;
    for (const std::string& pair : text::split(list, ","))
        pairs.push_back(text::split(pair, ":"));
    if (!pairs.empty())
        pairs.pop_back();
    return pairs;
}

std::string upTo(const std::string& text, std::string_view mark)
{
    return text.substr(0, text.find(mark));
}

}

PkMediator::PkMediator(const Ref<PkBack>& view)
    : Mediator(NAME, view, "Pk")
    , back(view.get())
{
    hears(Service::PKROUNDINFO, "pkRoundInfo", &PkMediator::respondToPkRoundInfo);
    hears(Service::PKSIMPLEINFO, "pkSimpleInfo", &PkMediator::respondToPkSimpleInfo);
    hears(Service::PKCOMBINATIONSCOREDETAIL, "pkScoreListChange", &PkMediator::respondToPkScoreListChange);
    hears(Service::PKTECHSTAT, "techStat", &PkMediator::respondToTechStat);
    hears(Service::PKREPORT, "pkGiftData", &PkMediator::respondToPkGiftData);
    hears(Service::PKVOTE, "pkVote", &PkMediator::respondToPkVote);
    hears(Service::PKCHANGETACTICAL, "changeTactical", &PkMediator::respondToChangeTactical);
    hears(Service::TACTICALLIST, "tacticalList", &PkMediator::respondToTacticalList);
    on("viewPk", &PkMediator::respondToViewPk);
    on("reviceTactical", &PkMediator::respondToReviceTactical);
    on("changeEnTac", &PkMediator::respondToChangeEnTac);
    on("showSecSkill", &PkMediator::respondToShowSecSkill);
    on("pkStopUpdatePlayer", &PkMediator::respondToPkStopUpdatePlayer);
    on("pkStatus", &PkMediator::respondToPkStatus);
    on("msg", &PkMediator::respondToMsg);
    on("freezePropBtn", &PkMediator::respondToFreezePropBtn);
    on("exitPkRoom", &PkMediator::respondToExitPkRoom);
    on("openTac", &PkMediator::respondToOpenTac);
    on("useProp", &PkMediator::respondToUseProp);
    TacticsInfo::init();
    forgetTheMatch();
}

PkMediator::~PkMediator() = default;

void PkMediator::onRegister()
{
    forPlayersMedia = make<ForPlayersMediator>(*this);
    facade->registerMediator(forPlayersMedia);
    LoaderUtil::loadModule("Effect", Global::main, [](Ref<Module>) { tell("Effect", "showPkLight"); });
}

void PkMediator::onRemove()
{
    back->removeTimerEvent();
    if (opened())
        back->liveText->hideBoxScore();
    StateUtil::stopPkTimer->stop();
    forgetTheMatch();
}

// --- Opening --------------------------------------------------------------------------------------------------------

void PkMediator::respondToViewPk(Bytes record)
{
    if (opened())
        return;
    const auto leave = [this] {
        CommonUIGet::alertBox(w("cannotShow"));
        EngineInter::closeBigModule("Pk");
    };
    if (text::length(record) < shortestRecord)
        return leave();
    Ref<PKMainData> match;
    try {
        match = readRecord<PKMainData>(record);
    } catch (const RecordError&) {
        leave();
        throw;
    }
    if (!match->homeTeamInfo || !match->awayTeamInfo)
        return leave();
    if (ObjUtil::getMyGameConfig(introSetting) == 1)
        LoaderUtil::loadModule(
            "PkStartMovie", Global::engine, [&](Ref<Module>) { tell("PkStartMovie", "showPkStartMovie", match); });
    else
        tell("Engine", "playBgSound", matchMusic);
    forPlayersMedia->initParentBack(*back);
    back->init(*this, match);
}

// Until then the screen has no parts, and what comes is dropped.
bool PkMediator::opened() const
{
    return bool(back->match);
}

// --- The stream -----------------------------------------------------------------------------------------------------

// A play of the match that the manager watched before this one may still be under way.
void PkMediator::respondToPkRoundInfo(Ref<PKWordData> play)
{
    if (!opened() || !play->round || !play->stepRound)
        return;
    const Match& match = *back->match;
    if (match.of(ObjUtil::toNumber(play->homeTeamId)) && match.of(ObjUtil::toNumber(play->awayTeamId)))
        back->updateEachRound(play);
}

void PkMediator::respondToPkSimpleInfo(Ref<PKTopicMsgData> event)
{
    using Handler = void (PkMediator::*)(const PKTopicMsgData&);
    static const std::map<std::string, Handler> handlers {
        {"pk_match", &PkMediator::talentWorks},
        {"pk_vote", &PkMediator::cheered},
        {"pk_see", &PkMediator::spectator},
        {"pk_info", &PkMediator::info},
        {"pk_tactics", &PkMediator::tacticChanged},
        {"pk_tip", &PkMediator::playerInTheLight},
        {"pk_tip_rand", &PkMediator::remark},
        {"pk_pf", &PkMediator::fouledOut},
        {"pk_update_pos", &PkMediator::placesChanged},
        {"pk_props", &PkMediator::itemUsed},
        {"pk_sleep", &PkMediator::timeOut},
        {"pk_stop", &PkMediator::stopped},
        {"pk_sys_tip", &PkMediator::nothing},
    };
    if (!opened())
        return;
    const auto known = handlers.find(event->type);
    (this->*(known == handlers.end() ? &PkMediator::batchOfSwaps : known->second))(*event);
}

void PkMediator::talentWorks(const PKTopicMsgData& event)
{
    back->liveText->addTalentText(ObjUtil::toNumber(event.teamId));
}

void PkMediator::cheered(const PKTopicMsgData& event)
{
    back->headPanel->receiveVote(event);
}

void PkMediator::spectator(const PKTopicMsgData& event)
{
    if (back->operateMc)
        back->operateMc->updateViewNum(event.msg, event.teamId, event.temp);
}

void PkMediator::playerInTheLight(const PKTopicMsgData& event)
{
    back->effects->showLight(ObjUtil::toNumber(event.teamId), event.msg, event.temp);
}

void PkMediator::remark(const PKTopicMsgData& event)
{
    back->effects->playerSpeak(event.msg, event.temp);
}

void PkMediator::fouledOut(const PKTopicMsgData& event)
{
    forPlayersMedia->beginChangePlayer(ObjUtil::toNumber(event.teamId), event.msg, event.temp, 1);
    lineupChanged();
}

void PkMediator::placesChanged(const PKTopicMsgData& event)
{
    const double club = ObjUtil::toNumber(event.teamId);
    forPlayersMedia->beginChangePlayer(club, event.msg, event.temp);
    if (back->operateMc)
        back->operateMc->updateChangePlayerState(club);
    lineupChanged();
}

void PkMediator::itemUsed(const PKTopicMsgData& event)
{
    back->liveText->addPropText(event.msg);
    if (back->operateMc)
        back->operateMc->updatePropState(ObjUtil::toNumber(event.teamId));
}

void PkMediator::info(const PKTopicMsgData& event)
{
    Global::isPkSleep = false;
    back->liveText->addInfoText(event.msg);
    if (*event.temp == "1")
        tell("Engine", "playPartSound", startSound);
}

void PkMediator::timeOut(const PKTopicMsgData& event)
{
    const Match& match = *back->match;
    const double club = ObjUtil::toNumber(event.teamId);
    Global::isPkSleep = true;
    if (club == match.me.id)
        match.me.info->stopNum = match.me.info->stopNum + 1;
    back->liveText->addPkStopText(club);
    if (back->operateMc && !match.isStandBy)
        back->operateMc->updatePkStopState();
    const int ofSmallerId = text::toInt(*event.msg), ofLargerId = text::toInt(*event.temp);
    if (match.me.id < match.opp.id)
        back->headPanel->updateMorale(ofSmallerId, ofLargerId);
    else
        back->headPanel->updateMorale(ofLargerId, ofSmallerId);
}

// Whose list is whose is told by the players of the first. Side 0 leaves it to the event's club.
void PkMediator::batchOfSwaps(const PKTopicMsgData& event)
{
    const Match& match = *back->match;
    const double club = ObjUtil::toNumber(event.teamId);
    const auto first = swapPairs(event.msg);
    const bool own = std::ranges::all_of(first, [&](const auto& pair) {
        return std::ranges::all_of(pair, [&](const std::string& id) { return bool(match.me.player(text::toInt(id))); });
    });
    const auto apply = [&](const auto& pairs, int side) {
        for (const std::vector<std::string>& pair : pairs)
            if (pair.size() > 1)
                forPlayersMedia->beginChangePlayer(club, pair[1] + ":false", pair[0] + ":true", 0, first.empty() ? 0 : side);
    };
    apply(first, own ? 1 : 2);
    apply(swapPairs(event.type), own ? 2 : 1);
    if (back->operateMc)
        back->operateMc->updateChangePlayerState(club);
    lineupChanged();
}

void PkMediator::lineupChanged()
{
    back->headPanel->showAttAndDef();
    updateAttDefIcon();
}

void PkMediator::respondToPkScoreListChange(Ref<PKCombinationScoreList> games)
{
    if (opened())
        back->showCombinationScoreList(games->scoreList);
}

void PkMediator::stopped(const PKTopicMsgData&)
{
    running = nullptr;
    tell("Engine", "stopBgSound");
    tell("Engine", "playPartSound", endSound);
    back->stopped();
}

// --- Box scores and the report --------------------------------------------------------------------------------------

void PkMediator::sendViewTechStat(int pkId, double clubId)
{
    const Match& match = *back->match;
    if (Global::isPkNow || (match.isStandBy && match.curPkState == 1) || match.rankFight())
        ask(Service::PKTECHSTAT, {{"pkId", pkId}, {"pkTeamId", clubId}});
    else
        showBoxScore(clubId);
}

// Those of the own match, which may end while the manager watches another, must not call up that one's report.
void PkMediator::respondToTechStat(Ref<PKPlayerScoreDataList> box, const Echo& asked)
{
    const double club = ObjUtil::toNumber(box->teamId);
    if (!opened() || !back->match->of(club))
        return;
    scoreData_[club] = box;
    showBoxScore(club);
    if (back->match->isStandBy && asked["pkId"].integer() == 0 && ++techCount_ == 2) {
        techCount_ = 0;
        back->showPkReport(scoreData_, nullptr);
    }
}

void PkMediator::showBoxScore(double teamId)
{
    if (const auto kept = scoreData_.find(teamId); kept != scoreData_.end() && back->liveText->techmc)
        back->liveText->techmc->showData(*kept->second);
}

// The own match may end while the manager watches another: its rewards do not belong on that one's screen.
void PkMediator::respondToPkGiftData(Ref<PKWinData> rewards)
{
    if (opened() && !back->match->isStandBy)
        back->showPkReport(scoreData_, rewards);
}

// --- Cheers ---------------------------------------------------------------------------------------------------------

void PkMediator::respondToPkVote(Ref<DefaultData> reply, const Echo& asked)
{
    if (!opened() || asked["pkId"].integer() != back->match->pkData->pkid)
        return; // he has gone on to another match
    if (reply->val == ConstantNames::ErrorCode_PkVoteNum) {
        if (!running)
            return;
        const Value again {{"pkId", asked["pkId"].integer()}, {"pkTeamId", asked["pkTeamId"].number()}, {"flag", 1}};
        CommonUIGet::confirmBox(w("pkVoteConfirm"), running.get(), [this, again] { ask(spends(Service::PKVOTE), again); });
    } else if (!refused(*reply)) {
        CommonUIGet::alertBox(w("VoteSuc"));
        back->headPanel->voted();
    }
}

// --- The club's tactics ---------------------------------------------------------------------------------------------

void PkMediator::respondToTacticalList(Ref<TacticsList> reply)
{
    TacticsInfo::fill(*reply);
    if (opened())
        updateAttDefIcon();
}

void PkMediator::updateAttDefIcon()
{
    const Ref<PKTeamInfoData> own = back->match->me.info;
    back->showMyAttOrDef(TacticsInfo::attack, own->tacticsJG);
    back->showMyAttOrDef(TacticsInfo::defence, own->tacticsFS);
}

void PkMediator::respondToReviceTactical(Value chosen)
{
    ask(Service::PKCHANGETACTICAL,
        {{"tacticsType", chosen["type"]}, {"tactics", chosen["tacticsid"]}, {"sec", StateUtil::getChangeTacticalTime()}},
        Overlay::none);
}

// The new tactic itself comes as an event. The tutorial goes on even when it does not.
void PkMediator::respondToChangeTactical(Ref<DefaultData> reply)
{
    refused(*reply);
    if (RookieConst::step() <= RookieConst::tacticlChange)
        tell("Rookie", "go");
}

void PkMediator::tacticChanged(const PKTopicMsgData& event)
{
    const double club = ObjUtil::toNumber(event.teamId);
    if (back->operateMc)
        back->operateMc->updateTactical(club, event.temp, event.msg);
    back->liveText->addTacticalText(club, event.temp, event.msg);
    if (club == Global::myTeamId)
        return;
    if (!back->match->isStandBy)
        back->match->opponentChanged(text::toInt(*event.temp), text::toInt(*event.msg));
    Global::tacticalObj = {};
    tell("Tactical", "changeEnTac", {{"enAtt", ""}, {"enDef", ""}});
}

// --- The opponent's tactics -----------------------------------------------------------------------------------------

// "洞悉敌情：对方的进攻战术：内线强攻，防守战术：三二联防"
void PkMediator::respondToChangeEnTac(std::string told)
{
    const std::vector<std::string> parts = text::split(told, "：");
    if (!opened() || parts.size() < 3 || text::length(parts[2]) < 5)
        return;
    Match& match = *back->match;
    match.learn(text::part(parts[2], 0, 4), parts.size() > 3 ? parts[3] : "");
    Global::tacticalObj = {{"enAtt", match.tacEnAtt}, {"enDef", match.tacEnDef}};
    if (Global::tactivalPK)
        tell("Tactical", "changeEnTac", Global::tacticalObj);
}

// "秘书：对方的战术是：进攻：内线强攻战术、防守：三二联防</font>"
void PkMediator::respondToShowSecSkill(std::string told)
{
    if (!opened() || back->match->isStandBy)
        return;
    back->liveText->addText(told, LiveText::system);
    const std::vector<std::string> parts = text::split(told, "：");
    if (parts.size() < 5 || parts[2] != "进攻" || parts[4].empty())
        return;
    back->match->learn(upTo(upTo(parts[3], "、"), "战"), upTo(parts[4], "<"));
    CommonUIGet::alertBox(w("secSkill"));
}

// --- What other modules say -----------------------------------------------------------------------------------------

void PkMediator::respondToPkStopUpdatePlayer()
{
    if (opened() && !back->match->isStandBy)
        back->pkStopUpdatePlayerPower();
}

// Of the own match, which may begin and end while the manager watches another.
void PkMediator::respondToPkStatus()
{
    if (back->operateMc && back->match->isStandBy)
        back->operateMc->offerOwnMatch();
}

void PkMediator::respondToMsg(std::string line)
{
    if (opened())
        back->showChatLine(line);
}

void PkMediator::respondToFreezePropBtn()
{
    if (back->operateMc)
        back->operateMc->freezeProp();
}

void PkMediator::respondToExitPkRoom()
{
    if (opened())
        back->exitPkRoom();
}

// The guide shows what each control does. The figures must not lie over it.
void PkMediator::respondToOpenTac(std::string which)
{
    if (!back->operateMc || back->match->isStandBy)
        return;
    back->liveText->hideBoxScore();
    if (which == "1")
        back->operateMc->showBenchPlayer();
    else if (which == "2")
        back->operateMc->applyStop();
    else
        back->operateMc->changeTactical();
}

void PkMediator::respondToUseProp()
{
    if (!back->operateMc || back->match->isStandBy)
        return;
    back->liveText->hideBoxScore();
    back->operateMc->useProp();
}

// --- For the parts of the screen ------------------------------------------------------------------------------------

void PkMediator::clickChangePlayerBtn()
{
    Global::changePos = true;
    PlayerTips::removePlayerTips();
    forPlayersMedia->showBenchPlayers();
}
}
