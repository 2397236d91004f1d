#include "common/kit/windows/ComparePane.h"

#include "common/Global.h"
#include "common/kit/figures/gradedName.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/stores/Player.h"
#include "common/util/ObjUtil.h"
#include "common/util/say.h"
#include "display/Art.h"
#include "platform/Text.h"

namespace {

// Other modules than the market show the window too.
std::string_view ofMarketArt(std::string_view symbol)
{
    art::load("freeBuy");
    return symbol;
}

}

ComparePane::ComparePane()
    : ListMC(ofMarketArt("FreeBuy_ComparePane"), "Deals")
{
    name = "comparePane";
    addMarketWindow(w("title"));
    for (const char* const column : {"timeTxt", "playerTxt", "sararyTxt", "priceTxt", "fkTxt"})
        write(column, w(column));
    scrollDown();
}

void ComparePane::show(const Ref<TradeLogDataList>& deals)
{
    if (!parent())
        Global::main->add(Ref(this));
    data = deals;
    clearAll();
    for (const Ref<TradeLogData>& deal : deals->tradeList)
        rowArr.push(make<CompareRow>(deal));
    sayEmpty("empty", rowArr.empty(), w("empty"));
    flush(false);
}

CompareRow::CompareRow(const Ref<TradeLogData>& deal)
    : RowMC(ofMarketArt("FreeBuy_CompareRow"))
    , data(deal)
{
    name = "compareRow";
    setBack(art::make("CompareRowOpen"));
    add(onBack); // the row's own ground would hide it
    write("timeTxt", deal->tradeTime);
    if (const Ref<PlayerData> player = Player::getSingleKXLPlayer(deal->playerId))
        writeHtml("playerTxt", gradedName(*player));
    write("sararyTxt", say::millions(deal->playerPrice));
    write("priceTxt", say::millions(deal->marketPrice));
    write("fkTxt", std::to_string(deal->payPrice) + text::replacedOnce(w("DQ"), " ", ""));
}
