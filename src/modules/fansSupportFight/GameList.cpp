#include "modules/fansSupportFight/GameList.h"

#include "modules/fansSupportFight/MatchRow.h"

namespace fans {

GameList::GameList(const StarFansVSList& schedule)
    : FansPage("FSF_GameList", "gamelist")
{
    addWindow(w("gameBtn"));
    writeTitles({{"contributionRank", "startsAt"}, {"num", "clubs"}});
    addPages(7);
    showRows(schedule.vsList.count(), w("noMatches"),
        [matches = schedule.vsList](int index) { return MatchRow::ofSchedule(*matches[index]); });
}

}
