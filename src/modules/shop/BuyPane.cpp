#include "modules/shop/BuyPane.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/cards/EquTips.h"
#include "common/kit/cards/PropTips.h"
#include "common/kit/figures/Prize.h"
#include "common/kit/inputs/CountField.h"
#include "common/kit/inputs/SelectPane.h"
#include "common/stores/Friend.h"
#include "common/util/ObjUtil.h"
#include "display/Stage.h"
#include "modules/shop/ShopRow.h"
#include "platform/Text.h"

namespace shop {

BuyPane::BuyPane(const Ware& ware, Act buy, Act give)
    : BoxView("Shop_BuyPane", "Shop")
    , ware_(ware)
    , count_(child<TextField>("numTxt"))
{
    name = "BuyPane";
    showPicture(*this, "picTxt", ware);
    const bool hasCard = ware.category.money != Money::medals;
    if (hasCard)
        part("pic")->on(events::click, [this] { showTip(); });
    write("nameTxt", ware.name);
    write("infoTxt", ware.category.equipment && hasCard ? ware.info + "\n" + w("tapForFigures") : ware.info);
    const Ref<TextField> info = part<TextField>("infoTxt");
    info->y(info->y() + std::floor((info->height() - info->textHeight()) / 2));
    for (const char* const label : {"priceLabel", "numLabel", "totalLabel"})
        write(label, w(label));
    write("priceTxt", ware.price);
    for (const char* const field : {"moneyTypeTxt", "totalMoneyTypeTxt"})
        write(field, wordOf(ware.category.money));

    takeCount(count_, 2, Ware::mostAtOnce, {-304, 20}, [this] { moneyChange(); });
    if (ware.category.equipment || ware.category.exchanges())
        count_->html(ObjUtil::swapColor("1", "#9d9d9d"));
    write("totalTxt", ware.price);

    addBoxButton("buyBtn", ware.category.exchanges() ? w("huan") : Global::word("BUY"), [this, buy] { act(buy); });
    if (ware.category.gifts())
        offerGift(std::move(give));
    else
        part("giftPlace")->leave();
}

void BuyPane::offerGift(Act give)
{
    Value entries = {{"0", w("sendgift")}};
    for (const Ref<FriendUserData>& club : Friend::friendArr)
        if (club->type != FriendUserData::FRIEND_TYPE_BLACK_LIST)
            entries.set(text::ofNumber(ObjUtil::toNumber(club->teamId)), text::escaped(club->teamName));
    const Rect place = part("giftPlace")->bounds();
    friends_ = add(make<SelectPane>());
    friends_->name = "friends";
    friends_->init(entries, {{"0", w("sendgift")}}, 246, 40, true, false);
    friends_->place(place.x, place.y + 2);

    const Ref<GeneralBtn> button = addButton(
        "giftPlace/giftBtn", w("gift"), [this, give] { act(give); }, GeneralBtn::quiet);
    button->visible(false);
    friends_->selectedCall = [this, button = button.get()] { button->visible(friends_->val().number() != 0); };
}

Purchase BuyPane::purchase() const
{
    Purchase chosen {ware_, text::toInt(count_->text())};
    if (friends_) {
        chosen.friendId = friends_->val().text();
        chosen.friendName = friends_->titleTxt->text();
    }
    return chosen;
}

void BuyPane::act(const Act& step)
{
    close();
    step(purchase());
}

void BuyPane::moneyChange()
{
    if (ware_.category.equipment)
        count_->html(ObjUtil::swapColor("1", "#9d9d9d"));
    write("totalTxt", purchase().total());
}

void BuyPane::showTip()
{
    Prize {ware_.category.equipment ? Prize::equipment : Prize::item, ware_.id}.showCardOver(*this);
}

}
