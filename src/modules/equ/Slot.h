#pragma once

#include "common/base/View.h"
#include "records/items.h"

namespace equ {

// A place for one article of equipment or one item, on a bench or in a list. What it looks like empty is drawn beneath it.
class Slot final : public View {
public:
    explicit Slot(double size);

    void fill(const Ref<EquiData>& article, bool sheen = false);
    void fill(int item, int count = 0);
    void empty();
    void showLevel();
    void showCount(int count); // 0: none

    int equId() const { return equId_; } // 0: none
    int item() const { return item_; } // 0: none
    Ref<EquiData> article() const; // as the store has it now
    bool filled() const { return equId_ != 0 || item_ != 0; }

    // The picture, about its middle; none while it is empty.
    const Ref<Container>& picture() const { return picture_; }
    Point middle() const; // in the parent's coordinates

private:
    Ref<Container> newPicture();
    void label(const std::string& html);

    const double size_;
    int equId_ = 0, item_ = 0;
    Ref<Container> picture_;
};

}
