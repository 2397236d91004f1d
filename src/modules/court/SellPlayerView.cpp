#include "modules/court/SellPlayerView.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/inputs/DigitKeyboard.h"
#include "common/stores/FreeBuyConst.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "platform/Text.h"

namespace court {

SellPlayerView::SellPlayerView(const Acts& acts)
    : BaseMC("Court_SellPlayerView", "Court")
{
    name = "SellPlayerView";
    centre();
    write("title", w("sellTitle"));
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

    addButton("sellBtn", w("STARTSELL"), acts.sell);
    addButton("revokeBtn", w("REVOKE"), acts.revoke);
    addButton("lookPriceBtn", w("priceLook"), acts.showLog, GeneralBtn::quiet);
    addButton(
        "cancelBtn", Global::word("Canel"), [this] { beClose(); }, GeneralBtn::quiet);
    onTap("closeBtn", [this] { beClose(); });
}

void SellPlayerView::setData(const Ref<TeamPlayerData>& player, bool unSelling)
{
    sellData = player;
    part("sellBtn")->visible(unSelling);
    part("revokeBtn")->visible(!unSelling);
    write("sellTxt", FreeBuyConst::minPrice);
    write("fkTxt", FreeBuyConst::fee(FreeBuyConst::minPrice));
    describe(*player);
    showTickets();
}

void SellPlayerView::describe(const TeamPlayerData& entry)
{
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(entry.playerId);
    const Ref<PlayerData> player = known ? known : make<PlayerData>();
    const std::string color = Player::getColorByGrade(player->grade);
    put("head", CommonUIGet::getFiledPlayer(entry.playerId, {.faceid = entry.faceId}));
    writeHtml("nameTxt", ObjUtil::swapColor(text::escaped(player->name), color));
    writeHtml("gradeTxt", ObjUtil::swapColor(text::escaped(player->grade), color));
    write("posTxt", player->position);
    write("salaryTxt", std::to_string(entry.buyPrice) + Global::word("Million"));
    write("priceTxt", std::to_string(player->price) + Global::word("Million"));
}

// The keypad covers the player, so that price and fee stay in sight.
void SellPlayerView::askForPrice()
{
    DigitKeyboard::getInstance()->init(part<TextField>("sellTxt"), Callback(this, [this] { priceChange(); }),
        FreeBuyConst::minPrice, FreeBuyConst::maxPrice, 108, 250, this);
}

void SellPlayerView::priceChange()
{
    if (const int asked = text::toInt(price()); asked > 0)
        writeHtml("fkTxt", ObjUtil::swapColor(FreeBuyConst::fee(asked), "#ff0000"));
}

void SellPlayerView::showTickets()
{
    const Ref<MyPropsData> tickets = Prop::getMyProp(FreeBuyConst::ticket);
    write("qiuquanTxt", days());
    write("ownTxt", w("owned", tickets ? int(tickets->num) : 0));
}

}
