#include "modules/office/OfficeMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/stores/Honor.h"
#include "common/stores/Player.h"
#include "common/stores/RookieConst.h"
#include "modules/office/ChangeTeamTalentMC.h"
#include "modules/office/FightHistory.h"
#include "modules/office/OfficeBack.h"
#include "modules/office/PKHistoryDetail.h"
#include "modules/office/TeamTalentMC.h"
#include "records/club.h"

namespace office {

namespace {

constexpr int quizLevel = 6; // its button comes a level later

}

OfficeMediator::OfficeMediator(const Ref<OfficeBack>& view)
    : Mediator("officeMediator", view, "Office")
    , officeBack(view)
{
    hears(Service::PKHISTORY, "pkHistory", &OfficeMediator::respondToPkHistory);
    hears(Service::PKHISTORYDETAIL, "pkHistoryDetail", &OfficeMediator::respondToPkHistoryDetail);
    hears(Service::CHANGETEAMTALENT, "changeTeamTalent", &OfficeMediator::respondToChangeTeamTalent);
    on("showAnswer", &OfficeMediator::showAsk);
    on("showTalent", &OfficeMediator::showTeamTalent);
    on("showPKInfo", &OfficeMediator::showPKInfo);
    on("withoutChangeTeamTalent", &OfficeMediator::showChangeTeamTalent);
    on("teamInfo", &OfficeMediator::respondToTeamInfo);
    on("topChange", &OfficeMediator::respondToTopChange);
    on("playersChanged", &OfficeMediator::respondToPlayerPriceUpdate);
    on("playerPriceUpdate", &OfficeMediator::respondToPlayerPriceUpdate);
    on("honorChange", &OfficeMediator::respondToHonorChange);

    // For the secretary.
    for (const int money : {Service::MONEYFKLIST, Service::MONEYFPLIST, Service::EXPLIST})
        hears(money, "report");
    hears(Service::PLAYERCHANGELIST, "playerList");
    hears(Service::PROPCHANGELIST, "propList");
    hears(Service::EQUCHANGELIST, "equList");
    hears(Service::PLAYERCARDLIST, "cardList");
    hears(Service::ENTERSECANSWER, "enterSecAnswer");
    hears(Service::STARTANSWER, "startAnswer");
    hears(Service::UPDATESEC, "changeSecty");
}

OfficeMediator::~OfficeMediator() = default;

void OfficeMediator::onRegister()
{
    const auto opens = [](const char* module) { return [module] { tell("Main", "showModule", {}, module); }; };
    officeBack->wire("talentBtn", "talentSkill", opens("Talent"));
    officeBack->wire("kxlGameBtn", "todayfixture", opens("GameData"));
    officeBack->wire("honourBtn", "teamHonor", opens("Honor"));
    officeBack->wire("willBtn", "vireoGroup", opens("TeamWill"));
    officeBack->wire("playerBtn", "playermanage", [this] { myPlayerManage(); });
    officeBack->wire("askBtn", "answers", [this] { showAsk(); });
    officeBack->teamPane->titleChosen = [this](int honorId) { Honor::wear(honorId, *this); };
}

// --- The room -------------------------------------------------------------------------------------------------------

void OfficeMediator::myPlayerManage()
{
    EngineInter::openPanelAndTell("MyTeamPlayer", "viewTeamPlayer");
}

void OfficeMediator::showAsk()
{
    if (Global::myTeamInfo->grade < quizLevel)
        return CommonUIGet::alertBox(w("notgrade"));
    ask(Service::ENTERSECANSWER);
}

void OfficeMediator::respondToTeamInfo()
{
    officeBack->teamPane->showRecord();
}

void OfficeMediator::respondToTopChange()
{
    officeBack->showSalaryCap();
}

void OfficeMediator::respondToPlayerPriceUpdate()
{
    officeBack->showSums();
    officeBack->teamPane->updateAttDef();
}

void OfficeMediator::respondToHonorChange()
{
    officeBack->teamPane->showHonors();
}

// --- The favourite --------------------------------------------------------------------------------------------------

void OfficeMediator::showTeamTalent()
{
    const int favourite = Global::myTeamInfo->talentTeamId;
    if (favourite == 0 || !Player::getSingleKXLPlayer(favourite))
        return showChangeTeamTalent();
    if (!teamTalentMc)
        teamTalentMc = make<TeamTalentMC>(Callback(this, [this] { showChangeTeamTalent(); }));
    teamTalentMc->showLoveTeamAndPlayer();
    if (!teamTalentMc->parent())
        officeBack->showOver(teamTalentMc);
}

void OfficeMediator::showChangeTeamTalent()
{
    if (!changeTeamTalentMc)
        changeTeamTalentMc = make<ChangeTeamTalentMC>();
    officeBack->showOver(changeTeamTalentMc);
}

void OfficeMediator::respondToChangeTeamTalent(Ref<DefaultData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    if (!refused(*reply)) {
        CommonUIGet::alertBox(w("changeTeamTalentSuc"));
        const auto isOpen = [](const auto& pane) { return pane && pane->stage(); };
        if (isOpen(changeTeamTalentMc) || isOpen(teamTalentMc)) { // he may be elsewhere by now
            ObjUtil::closeMC(Global::main, changeTeamTalentMc);
            showTeamTalent();
        }
    }
    if (RookieConst::step() != RookieConst::changeTalent)
        return;
    const Ref<Mediator> alive(this); // the guide may open another room
    tell("Rookie", "go");
    beRemove();
}

// --- Past matches ---------------------------------------------------------------------------------------------------

void OfficeMediator::showPKInfo()
{
    ask(Service::PKHISTORY);
}

void OfficeMediator::respondToPkHistory(Ref<PKInfoDataList> matches)
{
    officeBack->showReport(make<FightHistory>(*matches));
}

void OfficeMediator::respondToPkHistoryDetail(Ref<PKInfoScoreStepData> match)
{
    officeBack->showReport(make<PKHistoryDetail>(match));
}

}
