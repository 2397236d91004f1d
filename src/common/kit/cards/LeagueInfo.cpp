#include "common/kit/cards/LeagueInfo.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/base/Asker.h"
#include "common/kit/buttons/GeneralBtn.h"

const Ref<LeagueInfo>& LeagueInfo::getInstance()
{
    static const Ref<LeagueInfo> card = make<LeagueInfo>();
    return card;
}

LeagueInfo::LeagueInfo()
    : BaseMC("GameComm_LeagueInfo", "League")
{
    name = "LeagueInfo";
    addWindow(Global::word("GUILDINFO"));
    write("adviceLabel", w("infoTitle"));
    addButton("joinBtn", Global::word("APPLY"), [this] { apply(); });
}

void LeagueInfo::init(const Ref<LeagerData>& league, const Mediator* opener, const Ref<Container>& container)
{
    if (!league)
        return;
    leagueId_ = league->leagerId;
    opener_ = opener ? opener->moduleName : "";
    openerGoes_.remove();
    if (opener) // nobody would hear the answer then
        openerGoes_ = opener->viewComponent()->on(events::removed, this, [this] { Loop::post([this] { leave(); }); });
    sheet_->fill(*league);
    write("advice", league->info);
    if (container)
        ObjUtil::addMC(container, this);
    centre();
}

void LeagueInfo::apply()
{
    Asker {opener_.c_str()}(Service::APPLYLEAGUE, {{"leagerId", leagueId_}});
}
