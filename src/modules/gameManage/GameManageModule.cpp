#include "common/base/ModuleOf.h"
#include "modules/gameManage/GameManageMediator.h"

ModuleMaker GameManageModule = moduleOf<gameManage::SysSettingMC, gameManage::GameManageMediator>;
