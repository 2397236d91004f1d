#include "modules/buildTeam/BuildTeamBack.h"

#include "common/Global.h"
#include "common/util/ImageUtil.h"
#include "common/util/RunTime.h"

namespace buildTeam {

BuildTeamBack::BuildTeamBack()
{
    name = "BuildTeamBack";
    add(ImageUtil::getColorPic(Global::mainWidth, Global::mainHeight));
    constexpr int pictureWidth = 1136;
    RunTime::getInstance().setPicBack("loadBack", this, (Global::mainWidth - pictureWidth) / 2);
}

}
