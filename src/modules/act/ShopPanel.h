#pragma once

#include "common/ConstantNames.h"
#include "modules/act/EventPanel.h"
#include "modules/act/eventParts.h"

namespace act {

// The picture of what the shop offers during its event.
class ShopPanel final : public EventPanel {
public:
    explicit ShopPanel(Mediator& mediator)
        : EventPanel(mediator, "ActShopBg", "shop", mediator.w("actTitle104"))
    {
        name = "ShopPanel";
        showBanner("", runTimeOf(ConstantNames::ACT_SHOP));
        write("signTxt", w("shopSign"));
        banner->write("hint", w("hint_shop"));
        for (const std::string offer : {"offer1", "offer2", "offer3"}) {
            write(offer + "/name", w(offer));
            write(offer + "/info", w(offer + "Info"));
        }
    }
};

}
