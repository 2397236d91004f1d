#pragma once

#include "modules/league/WarList.h"
#include "modules/league/WarMediator.h"

namespace league {

// The leagues that war can be declared on. It stays open whatever the answer is.
class LeaguePkListPanel final : public WarList {
public:
    static constexpr int rowsAPage = 10;

    explicit LeaguePkListPanel(const WarMediator& mediator);
    void initData(const LeagerSignList& targets, const Value& searched);
    void flushPage(int page) override;

private:
    Ref<RowMC> makeRow(const LeagerSignData& target);

    const WarMediator& mediator_;
};

}
