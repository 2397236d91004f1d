#include "modules/swap/NewSwapHallBack.h"

#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/lists/PageBar.h"

namespace swapping {

NewSwapHallBack::NewSwapHallBack(Acts acts)
    : ListMC("Swap_NewSwapHallBack", "Swap")
    , acts_(std::move(acts))
{
    name = "NewSwapHallBack";
    fillScreen("marketBack");
    const auto toMarket = [] { EngineInter::openBigModule("FreeBuy"); };
    put("tabTxt", CommonUIGet::getTabs({w("freeSwapPlayer"), w("freeSwapBuy")}, {nullptr, toMarket}));
    put("pos_door", CommonUIGet::getDoor(acts_.exit));
    addButton("sellBtn", w("sellBtn"), acts_.post);
    addRules("ruleBtn", w("rulesBtn"), w("rulesText"));

    operate->name = "operate";
    operate->init({{"0", w("op0")}, {"1", w("op1")}, {"2", w("op2")}, {"3", w("op3")}}, {{"0", w("op0")}}, 146, 40, true, false);
    put("operateTxt", operate);
    search_->name = "searchBar";
    search_->init([this](const std::string&) { flushPage(1); }, w("InputContent"));
    put("searchTxt", search_);
    setPage(part("pageTxt")->x(), part("pageTxt")->y(), pageSize);
    pageBar->name = "pageBar";
    ix = int(part("listTxt")->x());
    iy = int(part("listTxt")->y());
}

void NewSwapHallBack::showSwapList(const Ref<FreeTradeDataList>& page)
{
    data = page;
    if (!page->page)
        return;
    pageBar->setPage(page->page->currPage, page->page->pageSize);
    clearAll();
    for (const Ref<FreeTradeData>& notice : page->freeTradeDataList)
        rowArr.push(make<NewRoomRow>(notice, acts_.onOwn));
    sayEmpty("empty", rowArr.empty(), w("noNotices"));
    flush();
}

void NewSwapHallBack::flushPage(int page)
{
    acts_.ask(search_->keyword(), operate->val().integer(), page);
}

}
