#include "modules/duplicate/DuplicateMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Player.h"
#include "records/club.h"

namespace duplicate {

namespace {

// Over the hall, also while a match is in view: what lies over a match would close with it.
void openOverHall(const char* module, const std::string& notification = "", const Value& body = {})
{
    EngineInter::openPanelAndTell(module, notification, body, {.in = Global::centerMain.get()});
}

}

DuplicateMediator::DuplicateMediator(const Ref<DuplicateBack>& view)
    : Mediator("duplicateMediator", view, "Duplicate")
    , back_(view)
{
    hears(Service::FAMOUSPK_ASKIF_HAVE_REWARD, "askifHaveFamousReward", &DuplicateMediator::respondToAskifHaveFamousReward);
    hears(Service::VIREOTEAMSTARTPK, "vireoTeamStartPk", &DuplicateMediator::respondToVireoTeamStartPk);
    on("extremePK", &DuplicateMediator::respondToExtremePK);
    on("removeRewardBtn", &DuplicateMediator::respondToRemoveRewardBtn);
}

void DuplicateMediator::onRegister()
{
    back_->onGate = [this](Entry entry) {
        if (entry != fans || Global::lang != "zh-cn")
            showTip(entry);
        if (entry == fans)
            enter(entry);
    };
    ask(Service::FAMOUSPK_ASKIF_HAVE_REWARD);
}

// --- The gates --------------------------------------------------------------------------------------------------------

void DuplicateMediator::showTip(Entry entry)
{
    const Ref<View> tip = back_->showTip(entry);
    if (entry != famous) {
        tip->addButton("enterBtnTxt", w("enter"), [this, entry] { enter(entry); });
        return;
    }
    tip->addButton("enterBtnTxt1", w("enter"), [this] { enterFamous("initWarmUp"); });
    tip->addButton("enterBtnTxt2", w("enter"), [this] { enterFamous("initGroup"); });
    tip->addButton("rewardBtnTxt", w("draw"), [this] { enterFamous("initShowRewrad"); })->visible(haveFamousReward);
}

void DuplicateMediator::enter(Entry entry)
{
    if (entry == fans)
        return openOverHall("FansSupportFight", "init");
    if (entry == superTeams && !Player::getVireoTeam().empty())
        return openOverHall("VireoTeam", "showVireoTeamIndex");
    back_->closeTip();
    if (entry == superTeams)
        CommonUIGet::alertBox(w("hasVireoGroup"));
    else if (entry == myTeam)
        openOverHall("VireoTeam", "showMyVireoTeamIndex");
    else if (hasLevel(extremeLevel, "grade"))
        openOverHall("ExtremePK");
}

void DuplicateMediator::enterFamous(const char* notification)
{
    if (hasLevel(famousLevel, "grade30"))
        openOverHall("FamousPK", notification);
}

bool DuplicateMediator::hasLevel(int level, const char* otherwise) const
{
    if (Global::myTeamInfo->grade < level)
        CommonUIGet::alertBox(w(otherwise));
    return Global::myTeamInfo->grade >= level;
}

// --- From the rooms behind them -----------------------------------------------------------------------------------------

void DuplicateMediator::respondToAskifHaveFamousReward(Ref<DefaultData> reply)
{
    haveFamousReward |= reply->val == "0";
}

void DuplicateMediator::respondToRemoveRewardBtn()
{
    back_->hideRewardButton();
}

// A super team's screen has closed by the time that the server answers the start of its match.
void DuplicateMediator::respondToVireoTeamStartPk(Ref<DefaultData> reply)
{
    refused(*reply);
}

void DuplicateMediator::respondToExtremePK(Bytes result)
{
    openOverHall("ExtremePK", "extremePKEnd", std::move(result));
}

}
