#include "common/util/MCUtil.h"

namespace {

// Tells the filter that was laid over a picture from those that it has of its own.
class LaidOver final : public Filter {
public:
    explicit LaidOver(Ref<Filter> filter)
        : filter(std::move(filter))
    {
    }
    double reach() const override { return filter->reach(); }
    void apply(Pixels& pixels, double scale) const override { filter->apply(pixels, scale); }
    const Ref<Filter> filter;
};

// Lays the filter over the picture in place of an earlier one; none takes that away.
void overlay(DisplayObject& picture, const Ref<Filter>& filter)
{
    std::vector<Ref<Filter>> looks = picture.filters();
    const auto laid = std::find_if(looks.begin(), looks.end(), [](const Ref<Filter>& look) { return look.as<LaidOver>(); });
    if (laid != looks.end()) {
        if (laid->as<LaidOver>()->filter == filter)
            return;
        looks.erase(laid);
    } else if (!filter) {
        return;
    }
    if (filter)
        looks.push_back(make<LaidOver>(filter));
    picture.filters(std::move(looks));
}

}

void MCUtil::setFilter(const Ref<Container>& container, const Ref<Filter>& filter, const Ref<DisplayObject>& picture, int index)
{
    if (picture)
        return overlay(*picture, filter);
    const bool isDrawing = !container->symbol.empty() && index == 0;
    if (filter)
        return overlay(isDrawing ? *container : *container->at(index), filter);
    // Who named the picture to filter it need not name it again.
    if (isDrawing)
        overlay(*container, nullptr);
    if (index < container->count())
        overlay(*container->at(index), nullptr);
}
