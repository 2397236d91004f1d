#include "modules/activeInfo/ActiveUpdateMC.h"

#include "common/Global.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/kit/windows/HoverTip.h"
#include "common/util/ImageUtil.h"
#include "modules/activeInfo/ActiveQuickRow.h"

namespace activeInfo {

namespace {

std::string setting(std::string_view key)
{
    return Global::word("ActiveInfoWord", key);
}

}

ActiveUpdateMC::ActiveUpdateMC(const Go& go)
    : View("Active_ActiveUpdateMC", "ActiveInfo")
{
    name = "ActiveUpdateMC";
    if (setting("flag") == "0")
        showQuickTips(Global::quickTipObj, go);
    else
        showPicture();
}

void ActiveUpdateMC::showQuickTips(const Value& store, const Go& go)
{
    write("title/txt", w("quickTitle"));
    const Ref<Container> rows = make<Container>();
    rows->name = "QuickPane";
    for (const Todo& tip : quickTipsOf(store)) {
        const Ref<ActiveQuickRow> row = make<ActiveQuickRow>(tip, [go, place = tip.place] { go(place); });
        row->y(rows->count() * row->height());
        rows->add(row);
    }
    add(TouchScrollPane::downOver(*part("scrollTxt")))->source(rows);
    sayEmpty("scrollTxt", rows->count() == 0, w("noTips"));
}

void ActiveUpdateMC::showPicture()
{
    part("title")->visible(false);
    if (!setting("imgUrl").empty())
        ImageUtil::loadImg(setting("imgUrl"), [panel = Weak<View>(this)](const Ref<DisplayObject>& picture) {
            if (const Ref<View> open = panel.lock())
                open->put("picTxt", picture);
        });
    if (setting("link").empty())
        return;
    ObjUtil::partButton(Ref<Clip>(this), [] { ObjUtil::link(setting("link")); });
    HoverTip::whileOver(*this, "clickMore", w("clickMore"), 100);
}

}
