#include "common/kit/lists/ScrollBar.h"

#include "display/Art.h"

ScrollBar::ScrollBar(std::string_view art)
{
    deaf = true;
    const Ref<Clip> skin = add(art::make(art));
    const auto top = skin->child<Clip>("mc_top");
    middle_ = skin->child<Clip>("mc_middle");
    bottom_ = skin->child<Clip>("mc_bottom");
    thickness_ = top->width();
    cap_ = top->height();
    full_ = middle_->extent().height;
}

// The middle is cut off where it may be: a piece that is stretched has to be drawn anew at each length.
void ScrollBar::length(double length)
{
    if (length == length_)
        return;
    length_ = length;
    const double middle = std::max(0.0, length - 2 * cap_);
    const Rect whole = middle_->extent();
    middle_->clipRect(Rect {whole.x, whole.y, whole.width, std::min(middle, full_)});
    middle_->scaleY(std::max(1.0, middle / full_));
    bottom_->y(middle_->y() + middle);
}
