#pragma once

#include "common/base/ListMC.h"
#include "modules/court/UseWarterMC.h"

class CheckBox_Btn;

namespace court {

// The window in which drinks of the bag are poured into the club's jar.
class AutoAddWarterBack final : public ListMC {
public:
    using Pour = std::function<void(const std::string& info)>; // "134:3,131:2"
    explicit AutoAddWarterBack(Pour pour);

    void showStock(); // as it is now: the players drink while he looks

private:
    void initDrinkProp();
    int countWarter();
    void chooseAll(CheckBox_Btn& box);
    void charge();
    void showShop();

    const Pour pour_;
    std::vector<Ref<UseWarterMC>> umcArr;
};

}
