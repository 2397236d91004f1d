#include "modules/prop/SellPropPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/inputs/CountField.h"
#include "display/Stage.h"
#include "platform/Text.h"

namespace prop {

SellPropPane::SellPropPane(const PData& stack)
    : BoxView("Prop_SellPropPane", "Prop")
{
    name = "SellPropPane";
    put("picPos", CommonUIGet::getProp(stack.id, {.showTip = false, .num = stack.num}));
    writeHtml("confirmTxt", w("confirmSell", text::escaped(stack.name)));
    write("confirmNumTxt", w("propNum"));
    takeText(part<TextField>("propNumTxt"));
    takeCount(part<TextField>("propNumTxt"), 3, std::max(1, stack.num), {-284, -28});
    addBoxButton("okBtn", w("ok"), [this, owned = stack.num] { confirm(owned); });
    addBoxButton(
        "cancelBtn", w("cancel"), [this] { close(); }, GeneralBtn::quiet);
}

void SellPropPane::confirm(int owned)
{
    const int count = text::toInt(part<TextField>("propNumTxt")->text());
    if (count < 1 || count > owned)
        return write("errorTxt", w("sellCount", owned));
    close();
    onSell(count);
}

}
