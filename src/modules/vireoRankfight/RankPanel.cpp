#include "modules/vireoRankfight/RankPanel.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/OtherClub.h"
#include "common/kit/lists/ClubRow.h"
#include "common/kit/lists/PageBar.h"

namespace vireoRankfight {

namespace {

constexpr int mostListed = 100;
constexpr int byRank = 1; // this list has no score

}

RankPanel::RankPanel(const VireoRankfightMediator& mediator)
    : ListMC("RFightRankPanel", "VireoRankfight")
    , mediator_(mediator)
{
    name = "RankPanel";
    addWindow();
    cur = 2;
    showdelay = 0;
    scrollDown();
    tabs_ = add(CommonUIGet::getTabs({w("rank1"), w("rank2"), w("rank3")},
        {[this] { showList(1); }, [this] { showList(2); }, [this] { showList(3); }},
        {.x = part("tabs")->x(), .y = part("tabs")->y()}));
    setPage(part("page")->x(), part("page")->y(), rowsAPage);
    for (const std::string title : {"rankTitle", "tnameTitle", "guidenameTitle"})
        write(title, w(title));
}

void RankPanel::open()
{
    tabs_->showTabs(0);
    showList(byRank);
}

void RankPanel::showList(int list)
{
    tIndex = list;
    write("gradeTitle", list == byRank ? "" : w(list == 2 ? "accumulateTitle" : "myTacPointTitle"));
    clearAllForCleanUp();
    pageBar->pageNo(1);
    flushPage(1);
}

void RankPanel::flushPage(int page)
{
    mediator_.rqsRank(tIndex, page);
}

void RankPanel::update(const PKAreanaRank& page, int list)
{
    if (list != tIndex)
        return;
    clearAllForCleanUp();
    for (const Ref<PKAreanaRankData>& club : page.rankList) {
        if (rowArr.count() == rowsAPage)
            break;
        const Ref<ClubRow> row = make<ClubRow>("RFightRankRow");
        row->showPlace("rank", club->rank);
        row->write("tname", *club->name);
        row->write("guidename", club->leagueName->empty() ? w("noLeague") : *club->leagueName);
        row->write("grade", tIndex == byRank ? "" : std::to_string(*club->sroce));
        row->part("own")->visible(OtherClub::isOwn(club->teamId));
        rowArr.push(row);
    }
    sayEmpty("scrollTxt", rowArr.empty(), w("nobody"));
    flush(false);
    pageBar->setPage(pageBar->pageNo(), (std::min(page.countSize, mostListed) + rowsAPage - 1) / rowsAPage);
}

}
