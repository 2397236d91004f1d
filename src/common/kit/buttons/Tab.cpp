#include "common/kit/buttons/Tab.h"

#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "display/TextField.h"

Tab::Tab(int index)
    : index(index)
    , ui(add(art::make("Source_Tab")))
{
    ui->child<TextField>("title")->filters({StateUtil::textShade});
}
