#pragma once

#include "common/kit/cards/PlayerPromptBox.h"
#include "common/kit/lists/GridMC.h"
#include "modules/freeBuy/TradeListRow.h"

namespace freeBuy {

// The market hall: a page of listings, each a stall, under the filters.
class TradeListPane final : public GridMC {
public:
    static constexpr int pageSize = 12;
    struct Acts {
        std::function<void(const Value& query)> ask;
        std::function<void(const TradeListRow&)> open;
        Task sell;
    };
    explicit TradeListPane(Acts acts);

    Value query(int page) const; // for TRADELIST, with what the filters and the search box show
    void show(const Ref<TradeList>& page);
    void flushPage(int page) override { acts_.ask(query(page)); }

    Ref<TradeList> data;

private:
    Ref<SelectPane> addFilter(const std::string& filter, const Value& entries, const std::string& anyKey);
    void filtersChanged();

    const Acts acts_;
    Ref<SelectPane> gradeSel, posSel, priceSel;
    const Ref<PlayerPromptBox> searchBar = make<PlayerPromptBox>();
};

}
