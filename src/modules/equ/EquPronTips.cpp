/*
 * Shows an item's name and description with a button that runs the given task, in a panel
 * stretched to the text.
 */
#include "modules/equ/EquPronTips.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace equ {

EquPronTips::EquPronTips(const PropsData& item, Task choose)
    : View("source_EquPronTips")
{
    constexpr double gap = 10;
    name = "itemHint";
    const Ref<TextField> info = part<TextField>("info");
    info->html("<b>" + ObjUtil::swapColor(text::escaped(item.name), "#ff0000") + "</b><br/><br/>" + text::escaped(item.info));
    // Button and background are placed from the bottom of what stands above them, so the text's
    // height comes first.
    info->height(std::ceil(info->textHeight()) + 4);
    part("OkBtn")->y(info->bounds().bottom() + gap);
    part("back")->height(part("OkBtn")->bounds().bottom() + gap);
    addButton("OkBtn", Global::word("Ok"), std::move(choose));
}

}
