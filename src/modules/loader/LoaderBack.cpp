#include "modules/loader/LoaderBack.h"

#include "common/Global.h"
#include "common/util/RunTime.h"

namespace loader {

LoaderBack::LoaderBack()
{
    name = "loaderBack";
    constexpr int pictureWidth = 1136;
    RunTime::getInstance().setPicBack("loadBack", this, (Global::mainWidth - pictureWidth) / 2);
}

}
