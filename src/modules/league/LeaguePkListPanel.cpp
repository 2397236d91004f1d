#include "modules/league/LeaguePkListPanel.h"

#include "common/Global.h"
#include "common/kit/cards/LeagueSheet.h"
#include "common/kit/lists/ClubRow.h"
#include "common/kit/lists/PageBar.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "modules/league/WarConst.h"
#include "records/club.h"

namespace league {

LeaguePkListPanel::LeaguePkListPanel(const WarMediator& mediator)
    : WarList("League_LeaguePkListPane", "LeaguePkListPanel", "warTargets")
    , mediator_(mediator)
{
    addSearch(w("InputleagueName"), [this](const std::string& wanted) { mediator_.askTargets(1, wanted); });
    addPages(rowsAPage);
    showTitles("targetColumns");
    write("hint", w("targetHint"));
}

void LeaguePkListPanel::flushPage(int page)
{
    mediator_.askTargets(page, found_);
}

void LeaguePkListPanel::initData(const LeagerSignList& targets, const Value& searched)
{
    foundBy(searched);
    clearAllForCleanUp();
    targets.leagerList.sort([](const auto& a, const auto& b) { return a->grade > b->grade; });
    for (const Ref<LeagerSignData>& target : targets.leagerList)
        if (target->leagerId != Global::myTeamInfo->leagerID)
            rowArr.push(makeRow(*target));
    showRows(w("noTargets"));
    if (targets.page)
        pageBar->setPage(targets.page->currPage, targets.page->pageSize);
}

Ref<RowMC> LeaguePkListPanel::makeRow(const LeagerSignData& target)
{
    const Ref<ClubRow> row = make<ClubRow>("League_LeaguePkRow");
    row->write("leagueName", target.leagerName);
    row->put("logo", LeagueSheet::logo(target.leagerLogo));
    row->put("gradeTxt", LeagueSheet::stars(target.grade));
    row->showPlace("rank", *target.rank);
    row->write("numTxt", std::to_string(target.currNum) + "/" + std::to_string(target.maxNum));
    row->write("chief", target.leagerAdminName);
    row->write("record", say::record(target.allWin, target.allLoss));
    row->setBack(art::make("Source_ListRowLit"), 0, 0, row->width(), row->height());
    row->add(row->onBack);
    ObjUtil::partButton(row, [this, id = target.leagerId] {
        CommonUIGet::confirmBox(w("confirmExLaunchPk"), this, [this, id] { mediator_.declareWar(id); });
    });
    return row;
}

}
