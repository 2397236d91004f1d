#include "modules/famous/FamousMediator.h"

#include "common/Service.h"
#include "common/base/Module.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/ObjUtil.h"
#include "common/util/RunTime.h"
#include "modules/famous/FamousBack.h"
#include "modules/famous/FamousLeaguaPanel.h"
#include "modules/famous/categories.h"
#include "modules/famous/clubPanels.h"

namespace famous {

FamousMediator::FamousMediator(const Ref<FamousBack>& view)
    : Mediator("famousMediator", view, "Famous")
    , back_(view)
{
    hears(Service::FAMOUS, "rankList", &FamousMediator::respondToRankList);
    hears(Service::FAMOUSCOMMON, "commonRankList", &FamousMediator::respondToCommonRankList);
    hears(Service::FAMOUSCOMMONB, "showLeaguaList", &FamousMediator::respondToShowLeaguaList);
    hears(Service::FAMOUSLEAGUEINFO, "showLeaguaInfo", &FamousMediator::respondToShowLeaguaInfo);
    hears(Service::APPLYLEAGUE, "applyLeague", &FamousMediator::respondToApplyLeague);
}

FamousMediator::~FamousMediator() = default;

void FamousMediator::onRegister()
{
    back_->choose = [this](int category) { choose(category); };
    tell("Main", "hidePart", {{"hd", false}, {"bt", true}, {"sta", false}});
    // Over another room its cross would lead out of that one too.
    if (const Ref<Module> city = RunTime::getInstance().getMod("City"))
        city->on(events::removed, this, [this] { later(0, this, [this] { beRemove(); }); });
    choose(category::first);
}

// --- The lists ------------------------------------------------------------------------------------------------------

void FamousMediator::choose(int category)
{
    show(nullptr, category);
    if (category == category::overall)
        ask(Service::FAMOUS);
    else
        ask(Service::FAMOUSCOMMON, {{"id", category}});
}

void FamousMediator::show(const Ref<TopPanel>& panel, int category)
{
    back_->light(category);
    if (shown_)
        shown_->leave();
    if ((shown_ = panel))
        ObjUtil::addMC(back_, panel, {.x = 0, .y = 0});
}

void FamousMediator::respondToRankList(Ref<TeamTopDataList> reply, const Echo& asked)
{
    if (!asked.unasked())
        show(make<FamousPanel>(*reply), category::overall);
}

void FamousMediator::respondToCommonRankList(Ref<HOFRankData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    const int id = asked["id"].integer();
    if (category::countsThreePlaces(id))
        show(make<FamousPanel5>(*reply, id), id);
    else
        show(make<FamousPanel3>(reply, id), id);
}

// --- The leagues ----------------------------------------------------------------------------------------------------

void FamousMediator::respondToShowLeaguaList(Ref<HOFRankLeagueData> reply, const Echo& asked)
{
    if (asked.unasked())
        return;
    leagueHall_ = make<FamousLeaguaPanel>(*reply);
    leagueHall_->askLeague = [this](double id) { ask(Service::FAMOUSLEAGUEINFO, {{"leagerId", id}}); };
    leagueHall_->apply = [this](double id) { ask(Service::APPLYLEAGUE, {{"leagerId", id}}); };
    show(leagueHall_, category::leagues);
}

void FamousMediator::respondToShowLeaguaInfo(Ref<LeagerData> league)
{
    if (leagueHall_)
        leagueHall_->showData(*league);
}

void FamousMediator::respondToApplyLeague(Ref<DefaultData> reply)
{
    if (!refused(*reply))
        CommonUIGet::alertBox(w("ApplyLeagueResult"));
}

}
