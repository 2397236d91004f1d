#pragma once

#include "common/base/BaseMC.h"
#include "modules/draft/DraftRules.h"

namespace draft {

class DraftHouseMediator;

// The hall: a corridor of doors that the finger slides along, under the day's allowance.
class DraftHouseBack final : public BaseMC {
public:
    explicit DraftHouseBack(DraftHouseMediator& hall);
    void beClose() override;

    void showAllowance(const Allowance& allowance);
    void showDoors(const std::map<int, Ref<DraftData>>& rooms); // once; afterwards they change one by one
    void changeDoor(const Ref<DraftData>& room);

private:
    void addDraftTabs();

    DraftHouseMediator& hall_;
    Ref<Container> strip_;
};

}
