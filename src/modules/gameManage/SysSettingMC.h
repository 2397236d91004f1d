#pragma once

#include "common/base/BaseMC.h"

namespace gameManage {

// The switches of the club's settings. They count only once they are saved.
class SysSettingMC final : public BaseMC {
public:
    SysSettingMC();

    bool isOn(int setting) const;
    void tick(int setting, bool on);
    std::string config() const; // as the club record keeps them

    std::function<void(int setting)> onRow;

private:
    std::map<int, Ref<DisplayObject>> hooks_;
};

}
