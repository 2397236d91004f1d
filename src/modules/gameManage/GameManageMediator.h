#pragma once

#include "common/base/Mediator.h"
#include "modules/gameManage/SysSettingMC.h"
#include "records/generic.h"

namespace gameManage {

// The club's settings and its second password. Only the server knows the password; a setting counts from the moment it is
// saved, without waiting for the server.
class GameManageMediator final : public Mediator {
public:
    explicit GameManageMediator(const Ref<SysSettingMC>& view);
    void onRegister() override;

private:
    void rowPressed(int setting);
    void setSysSetting();
    void dropAlternateArt();

    void setSecondPwd();
    void setPwd(bool change);
    void updatePwd();
    void respondToSettingSecondLock(Ref<DefaultData> reply, const Echo& asked);
    void clearPwd();
    void respondToClearSecondPwd(Ref<DefaultData> reply);

    const Ref<SysSettingMC> screen_;
};

}
