#include "modules/freeBuy/TradeListPane.h"

#include "common/base/EngineInter.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/TabPanel.h"
#include "common/kit/lists/PageBar.h"
#include "common/stores/Player.h"

namespace freeBuy {

namespace {

constexpr int stallsInLine = 3;
constexpr double stallHeight = 150;
const std::string all = "0", unordered = "-1";

void clickSwapHall()
{
    EngineInter::openAndTell("Swap", "showNewSwapHall");
}

}

TradeListPane::TradeListPane(Acts acts)
    : GridMC("FreeBuy_TradeListPane", "FreeBuy", stallsInLine, stallHeight)
    , acts_(std::move(acts))
{
    name = "tradeListPane";
    showdelay = 0;
    fillScreen("marketBack");
    put("tabTxt", CommonUIGet::getTabs({w("freeBuyPlayer"), w("freeBuyBuy")}, {clickSwapHall, nullptr}, {.selected = 1}));
    put("pos_door", CommonUIGet::getDoor([] { EngineInter::closeBigModule("FreeBuy"); }));
    addButton("sellBtn", w("SELL"), acts_.sell);
    addRules("ruleBtn", w("rules"), w("freeBuyRules"));

    gradeSel = addFilter("gradeSel", {{all, w("grade")}, {"S", "S"}, {"A", "A"}, {"B", "B"}, {"C", "C"}, {"D", "D"}}, all);
    posSel = addFilter("posSel", {{all, w("pos")}, {"C", "C"}, {"PF", "PF"}, {"SF", "SF"}, {"SG", "SG"}, {"PG", "PG"}}, all);
    priceSel = addFilter("priceSel", {{unordered, w("price")}, {"0", w("asc")}, {"1", w("desc")}}, unordered);
    searchBar->name = "searchBar";
    searchBar->init({}, w("inputWord"));
    searchBar->getDataFun = Player::playerFilterByName;
    add(searchBar)->place(part("searchTxt")->x(), part("searchTxt")->y());
    setPage(part("pageTxt")->x(), part("pageTxt")->y(), pageSize);
    pageBar->name = "pageBar";
}

Ref<SelectPane> TradeListPane::addFilter(const std::string& filter, const Value& entries, const std::string& anyKey)
{
    const Ref<SelectPane> pane = make<SelectPane>();
    pane->name = filter;
    pane->maxHeight = pane->gapH * 6; // all entries show
    pane->init(entries, {{anyKey, entries[anyKey]}}, 152, 40, false, false);
    pane->selectedCall = [this] { filtersChanged(); };
    put(filter + "Txt", pane);
    return pane;
}

// A filter keeps the page, a keyword starts at the first.
void TradeListPane::filtersChanged()
{
    flushPage(query(1).has("playerName") ? 1 : pageBar->pageNo());
}

Value TradeListPane::query(int page) const
{
    Value asked {{"pageNo", page}, {"pageSize", pageSize}};
    if (gradeSel->val().text() != all)
        asked.set("playerGrade", gradeSel->val());
    if (posSel->val().text() != all)
        asked.set("playerPostion", posSel->val());
    if (priceSel->val().text() != unordered)
        asked.set("orderBy", priceSel->val());
    if (!ObjUtil::trim(searchBar->keyword()).empty())
        asked.set("playerName", searchBar->keyword());
    return asked;
}

void TradeListPane::show(const Ref<TradeList>& page)
{
    searchBar->searchFun = [this](const std::string&) { filtersChanged(); };
    data = page;
    clearAll();
    for (const Ref<TradeData>& listing : page->tradeList) {
        const Ref<TradeListRow> row = make<TradeListRow>(listing);
        row->on(events::click, this, [this, tapped = row.get()] { acts_.open(*tapped); });
        rowArr.push(row);
    }
    sayEmpty("empty", rowArr.empty(), w("noListings"));
    if (page->page)
        pageBar->setPage(page->page->currPage, page->page->pageSize);
    flush();
}

}
