#include "modules/league/LeagueLines.h"

#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/kit/inputs/SearchBox.h"
#include "common/kit/lists/PageBar.h"
#include "display/Art.h"
#include "display/Stage.h"

namespace league {

LeagueLines::LeagueLines(std::string_view symbol, std::string name)
    : ListMC(symbol, "League")
{
    this->name = std::move(name);
    cur = 5;
}

bool LeagueLines::opensOver(const DisplayObject& pane)
{
    const bool wanted = std::exchange(awaited, false) && pane.stage();
    return wanted || parent();
}

void LeagueLines::addSearch(const std::string& hint, std::function<void(const std::string&)> search)
{
    searchBar = CommonUIGet::getSearchBox(std::move(search), hint);
    searchBar->name = "search";
    put("searchTxt", searchBar);
}

// The box says it too, unless he is writing: after a decision everybody is listed again.
bool LeagueLines::foundBy(const Value& name)
{
    const std::string before = std::exchange(found_, name.none() ? "" : name.text());
    if (!Global::stage->focus())
        searchBar->text(found_.empty() ? searchBar->defaultText : found_);
    return found_ != before;
}

void LeagueLines::addPages(int rowsAPage)
{
    setPage(part("pageTxt")->x(), part("pageTxt")->y(), rowsAPage);
    pageBar->name = "pageBar";
}

Ref<RowMC> LeagueLines::addRow(std::string_view symbol)
{
    const Ref<RowMC> row = make<RowMC>(symbol, w);
    row->name = "row";
    row->part<Clip>("back")->stopAt(1);
    row->setBack(art::make("League_RowLight"), 0, 0, row->part("back")->width(), row->part("back")->height() - 2);
    row->insert(row->onBack, 1); // over its ground
    rowArr.push(row);
    return row;
}

void LeagueLines::showRows(const std::string& whenEmpty)
{
    flush(false);
    sayEmpty("scrollTxt", rowArr.empty(), whenEmpty);
    if (pageBar)
        add(pageBar);
}

void LeagueLines::highlight(const RowMC* picked)
{
    for (const Ref<RowMC>& row : rowArr)
        row->part<Clip>("back")->stopAt(row.get() == picked ? 2 : 1);
}

}
