#pragma once

#include "common/base/BaseMC.h"
#include "records/league.h"

namespace league {

// The six buildings on their campus. A tap on one opens what it gives and what its next grade costs.
class ServicePane final : public BaseMC {
public:
    explicit ServicePane(std::function<void(int type)> upgrade);
    static std::string getName(int type); // its key word; empty for a type that there is not

    Ref<LeagerServiceList> data;
    void initData();
    void clearAll();
    void closeInfo();

private:
    Ref<LeagerServiceData> building(int type) const;
    void showWelfare();
    void showInfo(int type);
    void showEffects(int type, int grade);
    void showConditions(int type);
    void showCosts(int type, int grade);

    const std::function<void(int)> upgrade_;
    Ref<BaseMC> info_;
};

}
