#include "modules/act/WXSharePanel.h"

#include "common/Global.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/figures/Prize.h"
#include "engine/channels/InAppPurchase.h"
#include "modules/act/rewardTiers.h"

namespace act {

namespace {

void shareBy(const char* command)
{
    Global::WXshareType = 0;
    InAppPurchase::command({command});
}

}

WXSharePanel::WXSharePanel(Mediator& mediator)
    : BaseMC("WXBg", "Act")
{
    name = "WXSharePanel";
    centre();
    addCross(&mediator);
    write("caption", w("wxTitle"));
    write("txt", w("wxWord"));
    const Prize reward {Prize::item, shareReward};
    put("picTxt", reward.icon());
    writeHtml("nameTxt", reward.name());
    addButton("circleBtn", w("wxShareCircle"), [] { shareBy("sharetoWeChatAll"); });
    addButton("friendBtn", w("wxShareFriend"), [] { shareBy("sharetoWeChat"); });
}

}
