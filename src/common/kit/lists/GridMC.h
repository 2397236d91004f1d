#pragma once

#include "common/base/ListMC.h"

// A list panel whose cells stand side by side, over the area "scrollTxt" of its art. It fills in batches, as ListMC does.
class GridMC : public ListMC {
public:
    GridMC(std::string_view symbol, Words words, int columns, double rowHeight);

    void flush(bool = true, const std::string& = "", int = 0) override;

protected:
    std::string blankCell; // the art that fills up the last row and the window; none while there are no cells at all

private:
    void placeCells();
    void placeBlanks();
    void placeNext(const Ref<DisplayObject>& cell);

    const int columns_;
    const double columnWidth_, rowHeight_;
    Ref<Container> cells_;
};
