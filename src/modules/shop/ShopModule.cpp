#include "common/base/ModuleOf.h"
#include "modules/shop/ShopMediator.h"

ModuleMaker ShopModule = moduleOf<View, shop::ShopMediator>;
