#pragma once

#include "common/base/RowMC.h"
#include "records/hall.h"

namespace pkHall {

// One table, as a small court between its two clubs. Outside the friends' room nobody sees who waits at it. A row never
// changes: a changed table gets a new one.
class TableRow final : public RowMC {
public:
    explicit TableRow(Ref<PKTableData> table);

    const Ref<PKTableData> pkData;

private:
    void showSide(int side, const std::string& club, const std::string& league, const std::string& logo);
    void showLogo(int side, const std::string& logo);
    void addAction(bool full);
};

}
