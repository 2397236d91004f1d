#include "modules/league/ApplyList.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/cards/LeagueSheet.h"
#include "modules/league/ask.h"

namespace league {

ApplyList::ApplyList()
    : LeagueLines("League_ApplyList", "applyList")
{
    bg = CommonUIGet::addCommBg(this, [this] { beClose(); });
    add(CommonUIGet::getTabs(
        {w("myApply"), w("myInvite")}, {[this] { select(true); }, [this] { select(false); }}, {.x = 28, .y = 19}));
    scrollDown();
}

void ApplyList::show(Ref<LeagerSignList> log)
{
    log_ = std::move(log);
    select(applications_);
}

void ApplyList::select(bool applications)
{
    constexpr int application = 1;
    applications_ = applications;
    clearAll();
    for (const Ref<LeagerSignData>& league : log_->leagerList)
        if ((league->type == application) == applications)
            addLeague(*league);
    showRows(w(applications ? "noApply" : "noInvite"));
}

void ApplyList::addLeague(const LeagerSignData& league)
{
    const Ref<RowMC> row = addRow("League_ApplyRow");
    row->part<Clip>("cloth")->stopAt(applications_ ? 1 : 2);
    row->put("logoTxt", LeagueSheet::logo(*league.leagerLogo));
    row->write("nameTxt", league.leagerName);
    row->write("stateTxt", w(applications_ ? "applied" : "invited", league.leagerAdminName));
    const int id = league.leagerId;
    if (!applications_)
        row->addButton("acceptBtn", Global::word("accpet"), {})->on(events::click, [id] {
            ask(Service::ACCEPTJOIN, {{"leagerId", id}});
        });
    row->addButton("cancelBtn", applications_ ? w("cancel") : Global::word("refuse"), {}, GeneralBtn::quiet)
        ->on(events::click, [id] {
            ask(Service::CANCELJOIN, {{"leagerId", id}}, Overlay::none);
            ask(Service::APPLYLOG);
        });
}

}
