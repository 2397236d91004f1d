#include "common/kit/lists/GridMC.h"

#include "common/kit/lists/TouchScrollPane.h"
#include "display/Art.h"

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
        placeNext(rowArr[std::size_t(i)]);
    if (end == rowArr.count())
        return placeBlanks();
    showTimeId = later(showdelay, this, [this] {
        if (!stage())
            return;
        placeCells();
        scrollPane->update(false);
    });
}

void GridMC::placeBlanks()
{
    if (blankCell.empty() || rowArr.empty())
        return;
    const int inView = columns_ * int(part("scrollTxt")->height() / rowHeight_);
    while (cells_->count() < inView || cells_->count() % columns_ != 0)
        placeNext(art::make(blankCell));
}

void GridMC::placeNext(const Ref<DisplayObject>& cell)
{
    const int i = cells_->count();
    cells_->add(cell)->place(columnWidth_ * (i % columns_), rowHeight_ * (i / columns_));
}
