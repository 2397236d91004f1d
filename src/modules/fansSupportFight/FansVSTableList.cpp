#include "modules/fansSupportFight/FansVSTableList.h"

#include "common/Service.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "modules/fansSupportFight/MatchRow.h"

namespace fans {

FansVSTableList::FansVSTableList()
    : FansPage("FSF_FansVSTableList", "fansVSTableListMC")
{
    addWindow(w("tableTitle"));
    writeTitles({{"room", "room"}, {"home", "homeClub"}, {"away", "awayClub"}, {"status", "status"}});
    write("note", w("tableNote"));
    addPages(5);
    addRuleButton();
    refreshBtn = addButton("refreshBtn", w("refresh"), [this] { refresh(); });
}

void FansVSTableList::initData(const List<Ref<StarFansVSData>>& matches)
{
    showRows(matches.count(), w("noMatches"), [matches](int index) { return MatchRow::ofTable(*matches[index], index); });
}

void FansVSTableList::refresh()
{
    constexpr double rest = 2000;
    refreshBtn->visible(false);
    later(rest, this, [this] { refreshBtn->visible(true); });
    ask(Service::PKStarFansService_showMain);
}

}
