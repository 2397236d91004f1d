#include "common/base/ListMC.h"

#include "common/kit/lists/PageBar.h"
#include "common/kit/lists/TouchScrollPane.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"

ListMC::ListMC()
    : scrollPane(make<TouchScrollPane>())
{
}
ListMC::ListMC(std::string_view symbol, Words words)
    : BaseMC(symbol, std::move(words))
    , scrollPane(make<TouchScrollPane>())
{
}
ListMC::~ListMC() = default;

void ListMC::setScrollPane(double x, double y, double width, double height)
{
    scrollPane->setScroll(x, y, width == 0 ? this->width() : width, height == 0 ? this->height() : height);
    add(scrollPane);
    hasScroll = true;
}

void ListMC::setScroolPaneFromMc(const Ref<DisplayObject>& placeholder)
{
    setScrollPane(placeholder->x(), placeholder->y(), placeholder->width(), placeholder->height());
}

void ListMC::scrollDown(std::string_view guide)
{
    scrollPane->horizontalScrollPolicy = TouchScrollPane::OFF;
    setScroolPaneFromMc(part(guide));
}

void ListMC::scrollAcross(std::string_view guide)
{
    scrollPane->verticalScrollPolicy = TouchScrollPane::OFF;
    setScroolPaneFromMc(part(guide));
}

void ListMC::setPage(double x, double y, int pageSize, bool)
{
    pageBar = make<PageBar>(this);
    pageBar->place(x, y);
    pageBar->pageSize = static_cast<unsigned>(pageSize);
    pageBar->setPageTxt();
    add(pageBar);
}

void ListMC::setHead(const std::vector<std::string>& fields, const Ref<Mediator>& mediator, const std::vector<std::string>& keys)
{
    for (std::size_t i = 0; i < fields.size(); ++i) {
        const auto field = child<TextField>(fields[i]);
        field->html(ObjUtil::swapColor(mediator->w(i < keys.size() ? keys[i] : fields[i]), "#ffffff"));
        field->filters({StateUtil::glow_black});
    }
}

void ListMC::flushPage(int) { }

// --- The rows -------------------------------------------------------------------------------------------------------

void ListMC::flush(bool ownRowFirst, const std::string& strip, int)
{
    clearAll(false);
    if (ownRowFirst) {
        const int own = rowArr.indexOf(rowArr.find([](const Ref<RowMC>& row) { return row->isme; }));
        if (own > 0)
            rowArr.insert(0, rowArr.removeAt(static_cast<std::size_t>(own)));
    }
    cancel(showTimeId);
    curNum = 0;
    ax = ix;
    ay = iy;
    if (rows_)
        rows_->leave();
    rows_ = make<Container>();
    placeBatch(strip);
    if (hasScroll)
        scrollPane->source(rows_);
    else
        add(rows_);
    if (pageBar)
        pageBar->setPageTxt();
}

void ListMC::placeBatch(const std::string& strip)
{
    const std::size_t end = showdelay == 0 ? rowArr.size() : std::min<std::size_t>(curNum + showNum, rowArr.size());
    for (; curNum < end; ++curNum) {
        const Ref<RowMC>& row = rowArr[curNum];
        if (const Ref<DisplayObject> unwanted = strip.empty() ? nullptr : row->find(strip))
            unwanted->leave();
        row->place(ax, ay);
        rows_->add(row);
        ay += row->height() + cur;
    }
    if (curNum >= rowArr.size())
        return;
    showTimeId = later(showdelay * (std::exchange(firstFlsuh, false) ? 3 : 1), this, [this, strip] {
        placeBatch(strip);
        if (hasScroll)
            scrollPane->update(false);
    });
}

void ListMC::clearAll(bool empty)
{
    for (const Ref<RowMC>& row : rowArr)
        if (row->stage())
            row->leave();
    if (!empty)
        return;
    rowArr.clear();
    cancel(showTimeId);
}

void ListMC::clearAll2(bool empty)
{
    for (const Ref<RowMC>& row : rowArr)
        row->leave();
    clearAll(empty);
}

void ListMC::clearAllForCleanUp()
{
    clearAll();
    if (const Ref<Container> rows = hasScroll ? scrollPane->source().as<Container>() : nullptr)
        rows->clear();
}
