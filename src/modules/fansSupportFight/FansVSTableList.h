#pragma once

#include "modules/fansSupportFight/FansPage.h"

namespace fans {

// The matches of those who support a group without being its members. Nothing is pushed here: the manager asks anew.
class FansVSTableList final : public FansPage {
public:
    FansVSTableList();
    void initData(const List<Ref<StarFansVSData>>& matches);

private:
    void refresh();

    Ref<GeneralBtn> refreshBtn;
};

}
