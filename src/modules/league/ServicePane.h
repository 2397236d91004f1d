#pragma once

#include "common/base/BaseMC.h"
#include "records/league.h"

namespace league {

// The six buildings on their campus. A tap on one opens what it gives and what its next grade costs.
class ServicePane final : public BaseMC {
public:
    explicit ServicePane(std::function<void(int type, int grade)> upgrade); // from the grade that its card shows
    static std::string getName(int type); // its key word; empty for a type that there is not

    Ref<LeagerServiceList> data;
    int gradeOf(int type) const; // 0: there is no such building
    void initData();
    void clearAll();
    void showInfo(int type);
    void closeInfo();
    void raised(int type); // its card shows the grade from before

private:
    Ref<LeagerServiceData> building(int type) const;
    void showWelfare();
    void showEffects(int type, int grade);
    void showConditions(int type);
    void showCosts(int type, int grade);

    const std::function<void(int, int)> upgrade_;
    Ref<BaseMC> info_;
    int infoType_ = 0; // the building that it shows, or showed last
};

}
