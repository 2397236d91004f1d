#pragma once

#include "common/base/ListMC.h"

namespace honor {

// The statistics, in the order of their ids, nine a page.
class CountListPane final : public ListMC {
public:
    CountListPane();

    void show(const std::map<int, int>& values); // by id
    void flushPage(int page) override;

private:
    std::vector<std::pair<int, int>> values_;
    List<Ref<RowMC>> poolsCount; // by their place on the page
};

}
