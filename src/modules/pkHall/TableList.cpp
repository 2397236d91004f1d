#include "modules/pkHall/TableList.h"

#include "common/kit/OtherClub.h"
#include "common/kit/lists/PageBar.h"
#include "modules/pkHall/HallRules.h"
#include "modules/pkHall/PKHallConst.h"
#include "modules/pkHall/TableRow.h"

namespace pkHall {

namespace {

constexpr int tablesAPage = 4;

}

TableList::TableList()
    : ListMC("PkHall_pkheader", "PkHall")
{
    name = "TableList";
    for (const char* const title : {"number", "home", "away"})
        write(title, w(title));
    ix = int(part("empty")->x());
    iy = int(part("empty")->y());
    cur = 4;
    setPage(part("pages")->x(), part("pages")->y(), tablesAPage);
}

void TableList::show(int room, const List<Ref<PKTableData>>& tables)
{
    write("room", w(room == PKHallConst::noRoom ? "topRoom" : "room" + std::to_string(room)));
    datas = tables;
    flushPage(1);
}

void TableList::change(const Ref<PKTableData>& table)
{
    const int known = datas.indexOf(datas.find([&](const Ref<PKTableData>& one) { return one->tableId == table->tableId; }));
    const bool closed = isNobody(table->teamId) && isNobody(table->otherTeamId);
    int page = pageBar->pageNo();
    if (known >= 0) {
        datas.removeAt(std::size_t(known));
        if (!closed)
            datas.insert(std::size_t(known), table);
    } else if (closed) {
        return;
    } else if (OtherClub::isOwn(table->teamId) && !pageHasRoom()) {
        datas.insert(0, table);
        page = 1;
    } else {
        datas.push(table);
    }
    flushPage(std::clamp(page, 1, std::max(1, pages())));
}

// A row whose table is as it was stays: a finger may be on it.
void TableList::flushPage(int page)
{
    const List<Ref<RowMC>> before = rowArr.copy();
    clearAll();
    for (int at = (page - 1) * tablesAPage; at < std::min(page * tablesAPage, datas.count()); ++at) {
        const Ref<PKTableData>& table = datas[std::size_t(at)];
        const Ref<RowMC> same = before.find([&](const Ref<RowMC>& row) { return row.as<TableRow>()->pkData == table; });
        rowArr.push(same ? same : Ref<RowMC>(make<TableRow>(table)));
    }
    pageBar->setPage(page, pages());
    pageBar->visible(!datas.empty());
    flush(false);
    add(pageBar); // its list of pages opens over the rows
    sayEmpty("empty", datas.empty(), w("noTables"));
}

int TableList::pages() const
{
    return (datas.count() + tablesAPage - 1) / tablesAPage;
}

bool TableList::pageHasRoom() const
{
    return datas.count() < pageBar->pageNo() * tablesAPage;
}

}
