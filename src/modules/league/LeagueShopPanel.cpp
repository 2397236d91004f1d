#include "modules/league/LeagueShopPanel.h"

#include "common/Global.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "modules/league/LeagueBuyPanel.h"
#include "records/club.h"

namespace league {

LeagueShopPanel::LeagueShopPanel(int leaguePoints)
    : GridMC("League_LeagueShopPanel", "League", columns, rowHeight)
{
    name = "leagueShopPanel";
    showNum = 6;
    writeHtml("leagueActTxt", w("leagueAtc", leaguePoints));
    write("zhuTxt", w("zhu"));
    showAct();
    for (const LeagueShopRow& ware : shopTable)
        if (!prizeOf(ware).name().empty())
            addWare(ware, leaguePoints >= ware.leagueAtc);
    scrollPane->onVerticalOffset = [this](double) { hideUnseen(); };
    hideUnseen();
}

// The sheen of precious equipment would have the screen drawn all the time, also from below the window.
void LeagueShopPanel::hideUnseen()
{
    const double bottom = scrollPane->verticalScrollPosition() + part("scrollTxt")->height();
    for (int i = 0; i < rowArr.count(); ++i)
        rowArr[std::size_t(i)]->visible(i / columns * rowHeight < bottom + rowHeight);
}

void LeagueShopPanel::showAct()
{
    writeHtml("myselfActTxt", w("myselfAtc", *Global::myTeamInfo->liveCount));
}

void LeagueShopPanel::addWare(const LeagueShopRow& ware, bool sold)
{
    const Ref<RowMC> cell = make<RowMC>("League_PropRow", w);
    const Prize prize = prizeOf(ware);
    const Ref<Container> picture = prize.picture(cell->part("picBtn/picTxt")->width());
    rowArr.push(cell);
    cell->name = (prize.kind == Prize::item ? "item" : "equipment") + std::to_string(ware.id);
    cell->put("picBtn/picTxt", picture);
    cell->writeHtml("nameBtn/nameTxt", prize.name());
    cell->write("priceTxt", std::to_string(ware.price) + " " + w("dot"));
    cell->write("needLabel", w("needLabel"));
    cell->writeHtml("activeNeedTxt", ObjUtil::swapColor(std::to_string(ware.leagueAtc) + w("dot"), sold ? "#5fe39a" : "#ff8678"));
    cell->write("picBtn/open/txt", Words("Shop")("huan"));
    cell->part("picBtn/open")->visible(sold);
    cell->part("picBtn/lock")->visible(!sold);
    cell->onTap("nameBtn", [prize] { prize.showCard(); });
    if (sold)
        cell->onTap("picBtn", [this, ware] { make<LeagueBuyPanel>(*this, ware)->show(0); });
    else
        picture->filters({StateUtil::grayFilter});
}

}
