#include "modules/league/leaguePkLaunchPanel.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "records/club.h"

namespace league {

leaguePkLaunchPanel::leaguePkLaunchPanel(WarMediator& mediator)
    : WarSide("League_LeaguePkLaunch", mediator)
{
    name = "leaguePkLaunchPanel";
    addButton("recordBtn", w("leaguePkrecord"), {}, GeneralBtn::quiet)->on(events::click, [this] {
        mediator_.askRecords(WarConst::attack);
    });
    addButton("launchBtn", w("launchleaguePk"), {})->on(events::click, [this] { mediator_.openTargets(); });
}

void leaguePkLaunchPanel::initData(const Ref<LeagueKickData>& war)
{
    WarSide::initData(war);
    write("LeagueTabTxt", w("defenders", *war->leagueName));
    const int post = Global::myTeamInfo->leagerType; // which may be new
    part("launchBtn")->visible(post == LeagueConst::otherLead || post == LeagueConst::lead);
}

}
