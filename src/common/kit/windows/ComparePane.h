#pragma once

#include "common/base/ListMC.h"
#include "records/deals.h"

// The past deals of one player on the transfer market. Whoever asks for them (TRADELOG) keeps a window of his own and shows
// each answer in it.
class ComparePane final : public ListMC {
public:
    ComparePane();
    void show(const Ref<TradeLogDataList>& deals); // on the main panel, in the server's order

    Ref<TradeLogDataList> data;
};

class CompareRow final : public RowMC {
public:
    explicit CompareRow(const Ref<TradeLogData>& deal);

    const Ref<TradeLogData> data;
};
