#include "modules/famous/clubPanels.h"

#include "common/kit/lists/PageBar.h"
#include "modules/famous/categories.h"

namespace famous {

namespace {

constexpr int topTen = 10;

}

FamousPanel::FamousPanel(const TeamTopDataList& list)
    : TopPanel("FamousPanel", category::overall)
{
    write("zhuTxt", w("zhuTxt"));
    write("weiTxt", w("weiTxt"));
    for (const Ref<TeamTopData>& club : list.topList)
        addClub(teamTopRow(*club), club->teamId, club->teamName);
    showRows(bool(list.top1));
}

FamousPanel3::FamousPanel3(const Ref<HOFRankData>& list, int category)
    : TopPanel("FamousPanel3", category)
    , list_(list)
{
    write("top10Txt", w(category == category::kings ? "rfightKing" : "top10"));
    if (category == category::kings && list->topList.count() > topTen) {
        setPage(part("pos_page")->x(), part("pos_page")->y(), topTen);
        pageBar->showPage(1, list->topList.count());
    }
    flushPage(1);
}

void FamousPanel3::flushPage(int page)
{
    clearAll();
    for (int at = (page - 1) * topTen; at < std::min(page * topTen, list_->topList.count()); ++at) {
        const HOFRankTopData& club = *list_->topList[std::size_t(at)];
        addClub(teamTopRow3(club, category_ == category::kings), club.id, club.name);
    }
    showRows(page == 1 && list_->top1);
}

FamousPanel5::FamousPanel5(const HOFRankData& list, int category)
    : TopPanel("FamousPanel5", category)
{
    for (const Ref<HOFRankTopData>& club : list.topList)
        if (rowArr.count() < topTen)
            addClub(teamTopRow5(*club), club->id, club->name);
    showRows(bool(list.top1));
}

}
