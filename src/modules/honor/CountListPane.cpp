#include "modules/honor/CountListPane.h"

#include "common/kit/lists/PageBar.h"
#include "display/Art.h"

namespace honor {

namespace {

constexpr int countsAPage = 9;

}

CountListPane::CountListPane()
    : ListMC("Honor_CountListPane", "Honor")
{
    name = "countListPane";
    ix = int(part("scrollTxt")->x());
    iy = int(part("scrollTxt")->y());
    cur = 4;
    showdelay = 0;
    setPage(part("pos_page")->x(), part("pos_page")->y(), countsAPage);
    for (int place = 0; place < countsAPage; ++place) {
        const Ref<RowMC> row = make<RowMC>("Honor_CountRow");
        row->name = "countRow";
        row->setBack(art::make("CountRowOpen"));
        row->add(row->onBack);
        poolsCount.push(row);
    }
}

void CountListPane::show(const std::map<int, int>& values)
{
    values_.assign(values.begin(), values.end());
    sayEmpty("scrollTxt", values_.empty(), w("noCount"));
    flushPage(1);
}

void CountListPane::flushPage(int page)
{
    clearAll2();
    const int count = int(values_.size()), first = (pageBar->showPage(page, count) - 1) * countsAPage;
    for (int at = first; at < std::min(first + countsAPage, count); ++at) {
        const auto [id, value] = values_[std::size_t(at)];
        const Ref<RowMC> row = poolsCount[std::size_t(at - first)];
        row->write("infoTxt", w.raw("count")[std::to_string(id)]["info"]);
        row->write("valueTxt", value);
        rowArr.push(row);
    }
    flush(false);
}

}
