#pragma once

#include "common/base/ListMC.h"
#include "common/kit/inputs/SearchBox.h"
#include "common/kit/inputs/SelectPane.h"
#include "modules/swap/NewRoomRow.h"

namespace swapping {

// The board with a page of notices. Its filter and its keyword count for the next search or page, and outlast a reload.
class NewSwapHallBack final : public ListMC {
public:
    static constexpr int pageSize = 5;
    struct Acts {
        std::function<void(const std::string& keyword, int type, int page)> ask;
        Task post, exit;
        NewRoomRow::Acts onOwn;
    };
    explicit NewSwapHallBack(Acts acts);

    void showSwapList(const Ref<FreeTradeDataList>& page);
    void flushPage(int page) override;

    Ref<FreeTradeDataList> data;

private:
    const Acts acts_;
    const Ref<SelectPane> operate = make<SelectPane>();
    const Ref<SearchBox> search_ = make<SearchBox>();
};

}
