#include "modules/wpGame/WpGamePkListBack.h"

#include "common/kit/lists/PageBar.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "modules/wpGame/Tournaments.h"
#include "modules/wpGame/WpGameTableRow.h"

namespace wpGame {

namespace {

constexpr int tablesOfPage = 10;

}

WpGamePkListBack::WpGamePkListBack(const std::string& tournament, const List<Ref<PKGroupVsData>>& tables)
    : ListMC("Wp_WpGamePkListBack", "WpGame")
    , tables_(tables)
{
    name = "WpGamePkListBack";
    addWindow(w("tablesTitle"));
    write("pkname", tournament);
    std::stable_partition(
        tables_.begin(), tables_.end(), [](const Ref<PKGroupVsData>& one) { return isOwn(one->home) || isOwn(one->away); });
    showNum = tablesOfPage;
    cur = 4;
    scrollDown();
    setPage(part("pagePos")->x(), part("pagePos")->y(), tablesOfPage);
    pageBar->setPage(1, std::max(1, (tables_.count() + tablesOfPage - 1) / tablesOfPage));
    flushPage(1);
    sayEmpty("scrollTxt", tables_.empty(), w("noTables"));
}

void WpGamePkListBack::flushPage(int page)
{
    clearAll();
    for (int i = (page - 1) * tablesOfPage; i < std::min(page * tablesOfPage, tables_.count()); ++i)
        rowArr.push(make<WpGameTableRow>(*tables_[std::size_t(i)]));
    flush();
}

}
