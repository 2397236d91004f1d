#include "common/kit/windows/SaleForm.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/ToShop.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "common/stores/FreeBuyConst.h"
#include "common/stores/Listing.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/util/say.h"
#include "platform/Text.h"

SaleForm::SaleForm(std::string_view symbol, Words words, Acts acts, Point keypad)
    : BaseMC(symbol, std::move(words))
    , acts_(std::move(acts))
    , keypad_(keypad)
{
    centre();
    for (const char* const title :
        {"posTitle", "gradeTitle", "salaryTitle", "priceTitle", "askTitle", "feeTitle", "dayTitle", "useTitle"})
        write(title, w(title));
    for (const char* const unit : {"dq1", "dq2"})
        write(unit, Global::word("DQ"));
    put("ticket", CommonUIGet::getProp(FreeBuyConst::ticket));
    onTap("sellTouch", [this] { askForPrice(); });

    daySelect->name = "daySelect";
    daySelect->init({{"1", w("oneDay")}, {"2", w("twoDay")}, {"3", w("threeDay")}}, {{"1", w("oneDay")}}, 160, 40, true, false);
    daySelect->selectedCall = [this] { showTickets(); };
    add(daySelect)->place(part("dayPos")->x(), part("dayPos")->y());

    addButton("sellBtn", w("STARTSELL"), [this] { sendSell(); });
    addButton("revokeBtn", w("REVOKE"), acts_.revoke);
    addButton("lookPriceBtn", w("priceLook"), acts_.showLog, GeneralBtn::quiet);
    addButton(
        "cancelBtn", Global::word("Canel"), [this] { beClose(); }, GeneralBtn::quiet);
}

void SaleForm::show(const Ref<TeamPlayerData>& player, int from)
{
    const bool another = !selData || selData->playerId != player->playerId || from_ != from;
    selData = player;
    from_ = from;
    if (another)
        startPrice();
    showTickets();
    showPlayer();
}

void SaleForm::startPrice()
{
    write("sellTxt", FreeBuyConst::minPrice);
    write("fkTxt", FreeBuyConst::fee(FreeBuyConst::minPrice));
}

void SaleForm::showPlayer()
{
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(selData->playerId);
    const Ref<PlayerData> player = known ? known : make<PlayerData>();
    const std::string color = Player::getColorByGrade(player->grade);
    const Ref<PlayerFigure> head = CommonUIGet::getFiledPlayer(selData->playerId, {.faceid = selData->faceId});
    head->name = "selMc";
    put("head", head);
    writeHtml("nameTxt", ObjUtil::swapColor(text::escaped(player->name), color));
    writeHtml("gradeTxt", ObjUtil::swapColor(text::escaped(player->grade), color));
    write("posTxt", player->position);
    write("salaryTxt", say::millions(selData->buyPrice));
    write("priceTxt", say::millions(player->price));
}

void SaleForm::showListed(bool listed)
{
    part("sellBtn")->visible(selData && !listed);
    part("revokeBtn")->visible(selData && listed);
    part("lookPriceBtn")->visible(bool(selData));
    write("askTitle", w(listed ? "nextAsk" : "askTitle")); // what he asks now, only the market tells
}

void SaleForm::showTickets()
{
    const Ref<MyPropsData> tickets = Prop::getMyProp(FreeBuyConst::ticket);
    write("qiuquanTxt", days());
    write("ownTxt", w("owned", tickets ? int(tickets->num) : 0));
}

void SaleForm::askForPrice()
{
    DigitKeyboard::getInstance()->init(part<TextField>("sellTxt"), Callback(this, [this] { priceChange(); }),
        FreeBuyConst::minPrice, FreeBuyConst::maxPrice, keypad_.x, keypad_.y, this);
}

void SaleForm::priceChange()
{
    if (const int asked = text::toInt(price()); asked > 0)
        writeHtml("fkTxt", ObjUtil::swapColor(FreeBuyConst::fee(asked), "#ff0000"));
}

void SaleForm::sendSell()
{
    const Listing listing {selData, price(), days()};
    switch (listing.check()) {
    case Listing::Fault::price:
        return CommonUIGet::alertBox(w("fkBlank", FreeBuyConst::minPrice));
    case Listing::Fault::locked:
        return CommonUIGet::alertBox(Global::word("lockPlayer"));
    case Listing::Fault::gradeX:
        return CommonUIGet::alertBox(w("XSell"));
    case Listing::Fault::timeLimited:
        return CommonUIGet::alertBox(w("timePlayerSell"));
    case Listing::Fault::tickets:
        return ToShop::offer(FreeBuyConst::ticket, w("NoProp"));
    case Listing::Fault::none:
        return acts_.sell(listing.request(from_));
    }
}
