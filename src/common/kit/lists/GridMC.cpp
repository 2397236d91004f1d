#include "common/kit/lists/GridMC.h"

#include "common/kit/lists/TouchScrollPane.h"

GridMC::GridMC(std::string_view symbol, Words words, int columns, double rowHeight)
    : ListMC(symbol, std::move(words))
    , columns_(columns)
    , columnWidth_(std::trunc(part("scrollTxt")->width() / columns))
    , rowHeight_(rowHeight)
{
    scrollPane->name = "grid";
    scrollPane->isHideBar = false; // whole rows may fill the window, and nothing else would tell of more
    scrollDown();
}

void GridMC::flush(bool, const std::string&, int)
{
    cancel(showTimeId);
    cells_ = make<Container>();
    placeCells();
    scrollPane->source(cells_);
}

void GridMC::placeCells()
{
    const int end = showdelay == 0 ? rowArr.count() : std::min(cells_->count() + int(showNum), rowArr.count());
    for (int i = cells_->count(); i < end; ++i)
        cells_->add(rowArr[std::size_t(i)])->place(columnWidth_ * (i % columns_), rowHeight_ * (i / columns_));
    if (end == rowArr.count())
        return;
    showTimeId = later(showdelay, this, [this] {
        if (!stage())
            return;
        placeCells();
        scrollPane->update(false);
    });
}
