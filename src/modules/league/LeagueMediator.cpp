#include "modules/league/LeagueMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/cards/LeagueInfo.h"
#include "common/util/ObjUtil.h"
#include "modules/league/ApplyList.h"
#include "modules/league/CreateForm.h"
#include "modules/league/LeagueListPane.h"
#include "records/club.h"

namespace league {

LeagueMediator::LeagueMediator(Ref<LeagueBack> view)
    : Mediator("leagueMediator", view, "League")
    , back_(view)
{
    hears(Service::LEAGUELIST, "leagueList", &LeagueMediator::respondToLeagueList);
    hears(Service::APPLYLEAGUE, "applyLeague", &LeagueMediator::respondToApplyLeague);
    hears(Service::APPLYLOG, "applyLog", &LeagueMediator::respondToApplyLog);
    hears(Service::ACCEPTJOIN, "accpetJoin", &LeagueMediator::respondToAccpetJoin);
    hears(Service::CHECKLEAGUENAME, "checkLeagueName", &LeagueMediator::respondToCheckLeagueName);
    hears(Service::CREATELEAGUE, "createLeague", &LeagueMediator::respondToCreateLeague);
    on("showLeagueList", &LeagueMediator::respondToShowLeagueList);
    on("leagueChange", &LeagueMediator::respondToLeagueChange);
    on("getLeague", &LeagueMediator::respondToGetLeague);
    on("getMoney", &LeagueMediator::respondToGetMoney);
}

LeagueMediator::~LeagueMediator() = default;

void LeagueMediator::onRegister()
{
    back_->closesModule(this);
    showFace();
}

void LeagueMediator::showFace()
{
    sendNotification(Global::myTeamInfo->leagerID != 0 ? "showLeagueInfo" : "showLeagueList");
}

void LeagueMediator::respondToLeagueChange()
{
    if (leagueList_)
        LeagueInfo::getInstance()->leave();
    leagueList_ = nullptr;
    needed_->forget();
    sendNotification("dropTabs");
    showFace();
}

// --- The list, and asking to join -----------------------------------------------------------------------------------

void LeagueMediator::respondToShowLeagueList()
{
    if (needed_->waiting())
        return;
    back_->closeOther("");
    CommonUIGet::setCommTitle(back_->bg, w("basketball_title"));
    leagueList_ = make<LeagueListPane>(*this);
    needed_->ask(Service::LEAGUELIST, leagueList_->firstPage(""));
}

void LeagueMediator::respondToLeagueList(Ref<LeagerList> page, const Echo& asked)
{
    if (!leagueList_ || asked.unasked())
        return;
    needed_->came(Service::LEAGUELIST);
    back_->show(leagueList_);
    leagueList_->show(*page, asked["leagerName"]);
}

void LeagueMediator::respondToApplyLeague(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("applySuccess"));
}

void LeagueMediator::showApplyLog()
{
    if (!applyList_)
        applyList_ = make<ApplyList>();
    applyList_->awaited = true;
    ask(Service::APPLYLOG);
}

void LeagueMediator::respondToApplyLog(Ref<LeagerSignList> log, const Echo& asked)
{
    if (!leagueList_ || !applyList_ || asked.unasked() || !applyList_->opensOver(*leagueList_))
        return;
    ObjUtil::addMC(leagueList_, applyList_);
    applyList_->show(log);
}

void LeagueMediator::respondToAccpetJoin(Ref<DefaultData> reply, const Echo& asked)
{
    if (!asked.unasked() && !refused(*reply))
        CommonUIGet::alertPopBox(w("accpetSuccess"), this, [this] { beRemove(); });
}

// --- Founding -------------------------------------------------------------------------------------------------------

void LeagueMediator::showCreate()
{
    if (!createForm_)
        createForm_ = make<CreateForm>();
    createForm_->init();
    ObjUtil::addMC(leagueList_, createForm_);
}

void LeagueMediator::respondToGetLeague()
{
    if (createForm_)
        createForm_->getLeague();
}

void LeagueMediator::respondToGetMoney()
{
    if (createForm_)
        createForm_->getMoney();
}

void LeagueMediator::respondToCheckLeagueName(Ref<DefaultData> reply)
{
    if (createForm_)
        createForm_->sayTaken(reply->val == "true");
}

void LeagueMediator::respondToCreateLeague(Ref<DefaultData> reply)
{
    if (reply->val != "0" && createForm_ && createForm_->stage())
        return createForm_->say(whyRefused(*reply));
    if (refused(*reply))
        return;
    ObjUtil::closeMC(nullptr, createForm_, false);
    CommonUIGet::alertBox(w("createSuccess"));
}

}
