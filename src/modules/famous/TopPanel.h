#pragma once

#include "common/base/ListMC.h"
#include "records/fame.h"

namespace famous {

// A list of the hall, beside the trophy of its category. One row at most is lit.
class TopPanel : public ListMC {
protected:
    TopPanel(const std::string& name, int category);

    void addClub(const Ref<RowMC>& row, const Int64& id, const std::string& club); // a tap opens its profile
    void addRow(const Ref<RowMC>& row, Task tapped);
    void showRows(bool firstIsLit);

    const int category_;

private:
    const Ref<Clip> light_;
};

// The rows. Each has a place, a name, and its counts in the fields that its art has.
Ref<RowMC> teamTopRow(const TeamTopData& club);
Ref<RowMC> teamTopRow3(const HOFRankTopData& club, bool rankFight);
Ref<RowMC> teamTopRow5(const HOFRankTopData& entry);

}
