#include "modules/league/LeagueBuyPanel.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/inputs/CountField.h"
#include "common/stores/Equ.h"
#include "common/stores/Prop.h"
#include "modules/league/ask.h"
#include "platform/Text.h"
#include "records/club.h"
#include "records/generic.h"

namespace league {

Prize prizeOf(const LeagueShopRow& ware)
{
    return {ware.type == LeagueShopRow::item ? Prize::item : Prize::equipment, ware.id};
}

LeagueBuyPanel::LeagueBuyPanel(DisplayObject& shop, const LeagueShopRow& ware)
    : LeagueBox("League_LeagueBuyPanel", "leagueBuyPanel", shop)
    , ware_(ware)
{
    const Prize prize = prizeOf(ware);
    put("picBtn/picTxt", prize.picture(part("picBtn/picTxt")->width()));
    onTap("picBtn", [this, prize] { prize.showCardOver(*this); });
    writeHtml("nameTxt", prize.name());
    write("infoTxt", prize.kind == Prize::item ? Prop::getProp(ware.id)->info : Equ::list[ware.id]->info);
    const Words shopWords("Shop");
    for (const char* const label : {"priceLabel", "numLabel", "totalLabel"})
        write(label, shopWords(label));
    for (const char* const field : {"moneyTypeTxt", "totalMoneyTypeTxt"})
        write(field, w("dot"));
    for (const char* const field : {"priceTxt", "totalTxt"})
        write(field, ware.price);
    takeCount(part<TextField>("numTxt"), 2, mostWaresAtOnce, {-298, 20}, [this] { write("totalTxt", ware_.price * quantity()); });
    addBoxButton("buyBtn", shopWords("huan"), [this] { buy(); });
}

int LeagueBuyPanel::quantity() const
{
    return text::toInt(part<TextField>("numTxt")->text());
}

void LeagueBuyPanel::buy()
{
    if (quantity() > 0 && ware_.price * quantity() > *Global::myTeamInfo->liveCount)
        return CommonUIGet::alertBox(w("erorr"));
    close();
    // A shop that was opened since has been told what is left.
    const auto pay = [cost = ware_.price * quantity()](Ref<DefaultData> reply) {
        if (reply->val == "0")
            Global::myTeamInfo->liveCount = *Global::myTeamInfo->liveCount - cost;
    };
    ask(spends(Service::LEAGUEBUY), {{"id", ware_.id}, {"tp", ware_.type}, {"num", quantity()}, {"price", ware_.price}},
        {pane_.lock().get(), pay});
}

}
