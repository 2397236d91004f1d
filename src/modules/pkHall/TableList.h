#pragma once

#include "common/base/ListMC.h"
#include "records/hall.h"

namespace pkHall {

// The tables of a room, four to a page. Only the page that shows has rows.
class TableList final : public ListMC {
public:
    TableList();

    void show(int room, const List<Ref<PKTableData>>& tables);
    void change(const Ref<PKTableData>& table); // it is new, has changed, or was closed
    void flushPage(int page) override;

private:
    int pages() const;
    bool pageHasRoom() const;

    List<Ref<PKTableData>> datas;
};

}
