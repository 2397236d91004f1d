#include "modules/shop/ShopMediator.h"

#include "common/Global.h"
#include "common/Service.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/stores/Prop.h"
#include "platform/Text.h"

namespace shop {

ShopMediator::ShopMediator(const Ref<View>& view)
    : Mediator("shopMediator", view, "Shop")
    , pane_(view->add(make<ShopPane>([this](const Ware& ware) { showBuy(ware); })))
{
    hears(Service::BUY, "buy", &ShopMediator::respondToBuy);
    hears(Service::BUYEQU, "buyEqu", &ShopMediator::respondToBuyEqu);
    hears(Service::CONVERTEQU, "convertEqu", &ShopMediator::respondToConvertEqu);
    hears(Service::HANDSELPROP, "handSelProp", &ShopMediator::respondToHandSelProp);
    on("findProp", &ShopMediator::respondToFindProp);
    on("showRecoverTool", &ShopMediator::respondToShowRecoverTool);
    on("moneyChange", &ShopMediator::respondToMoneyChange);
    on("propChange", &ShopMediator::respondToMoneyChange); // medals are an item
}

void ShopMediator::onRegister()
{
    pane_->setClose(this, "0", 0, 876, 12);
    pane_->addButton(
        "propBtn", w("bag"), [this] { showProp(); }, GeneralBtn::quiet);
    pane_->showShop(Category::hot);
}

// --- The shelves ----------------------------------------------------------------------------------------------------

void ShopMediator::respondToFindProp(int item, const std::string& category)
{
    if (!category.empty())
        return pane_->showShop(text::toInt(category));
    if (const Ref<PropsData> wanted = Prop::getProp(item))
        return pane_->showShop(wanted->type, item);
    CommonUIGet::alertBox(w("notSold"));
}

void ShopMediator::respondToShowRecoverTool()
{
    pane_->showShop(Category::recovery);
}

void ShopMediator::respondToMoneyChange()
{
    pane_->showMoney();
}

void ShopMediator::showProp()
{
    tell("Main", "showModule", {}, "Prop");
    beRemove();
}

// --- What buying and giving share -----------------------------------------------------------------------------------

void ShopMediator::showBuy(const Ware& ware)
{
    const auto act = [self = Weak<ShopMediator>(this)](void (ShopMediator::*step)(const Purchase&)) {
        return [self, step](const Purchase& purchase) {
            if (const Ref<ShopMediator> shop = self.lock())
                (*shop.*step)(purchase);
        };
    };
    make<BuyPane>(ware, act(&ShopMediator::buy), act(&ShopMediator::onSendGift))->open(this, w("buyTitle"));
}

bool ShopMediator::countIsGood(const Purchase& purchase) const
{
    if (purchase.total() < 1)
        CommonUIGet::alertBox(w("buyBlank"));
    else if (purchase.count > Ware::mostAtOnce)
        CommonUIGet::alertBox(w("maxNum", Ware::mostAtOnce));
    else
        return true;
    return false;
}

void ShopMediator::offerRecharge()
{
    CommonUIGet::confirmBox(w("askRecharge"), this, ToShop::recharge, {.okText = w("recharge")});
}

bool ShopMediator::succeeded(const DefaultData& reply, const char* word) const
{
    if (refused(reply))
        return false;
    CommonUIGet::alertBox(w(word));
    return true;
}

// --- Buying ---------------------------------------------------------------------------------------------------------

void ShopMediator::buy(const Purchase& purchase)
{
    const Category& category = purchase.ware.category;
    if (balance(category.money) < purchase.total()) {
        if (category.money == Money::coupons && Global::flg != channel::nd91)
            return offerRecharge();
        return CommonUIGet::alertBox(w("notmoney" + std::to_string(int(category.money) + 1)));
    }
    if (!countIsGood(purchase))
        return;
    Value asked = {{category.equipment ? "equiId" : "propsId", purchase.ware.id}};
    if (category.money != Money::medals) {
        asked.set("moneyType", category.moneyType);
        asked.set("num", purchase.count);
    }
    ask(spends(category.service), asked);
}

void ShopMediator::respondToBuy(Ref<DefaultData> reply)
{
    if (!succeeded(*reply, "buySuccess"))
        return;
    tell("Prop", "propChange", "porp");
    tell("League", "getLeague");
    tell("LadderGame", "updateUI");
}

void ShopMediator::respondToBuyEqu(Ref<DefaultData> reply)
{
    if (!succeeded(*reply, "buyEquSuc"))
        return;
    tell("Prop", "propChange", "equ");
    tell("LadderGame", "updateUI");
}

void ShopMediator::respondToConvertEqu(Ref<DefaultData> reply)
{
    if (succeeded(*reply, "buyEquSuc"))
        pane_->showMoney();
}

// --- Giving ---------------------------------------------------------------------------------------------------------

// The server checks the whole price.
void ShopMediator::onSendGift(const Purchase& purchase)
{
    if (balance(Money::coupons) < purchase.ware.price)
        return offerRecharge();
    if (!countIsGood(purchase))
        return;
    const Value asked = {{"propsId", purchase.ware.id}, {"num", purchase.count}, {"friendTeamId", purchase.friendId}};
    CommonUIGet::confirmBox(
        w("confirmText", text::escaped(purchase.ware.name), purchase.count, text::escaped(purchase.friendName)), this,
        [this, asked] { ask(spends(Service::HANDSELPROP), asked); });
}

void ShopMediator::respondToHandSelProp(Ref<DefaultData> reply)
{
    succeeded(*reply, "handSelPropSuc");
}

}
