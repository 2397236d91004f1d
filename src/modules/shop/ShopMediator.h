#pragma once

#include "common/base/Mediator.h"
#include "modules/shop/BuyPane.h"
#include "modules/shop/ShopPane.h"
#include "records/generic.h"

namespace shop {

// The shop. It checks the balance, asks, and says how it went; money and items change by the server's pushes alone.
class ShopMediator final : public Mediator {
public:
    explicit ShopMediator(const Ref<View>& view);
    void onRegister() override;

private:
    void respondToFindProp(int item, const std::string& category);
    void respondToShowRecoverTool();
    void respondToMoneyChange();
    void showProp();

    void showBuy(const Ware& ware);
    bool countIsGood(const Purchase& purchase) const;
    void offerRecharge();
    bool succeeded(const DefaultData& reply, const char* word) const;

    void buy(const Purchase& purchase);
    void respondToBuy(Ref<DefaultData> reply);
    void respondToBuyEqu(Ref<DefaultData> reply);
    void respondToConvertEqu(Ref<DefaultData> reply);
    void onSendGift(const Purchase& purchase);
    void respondToHandSelProp(Ref<DefaultData> reply);

    const Ref<ShopPane> pane_;
};

}
