#include "common/MCUtil.h"

namespace {

// Tells the filter that was laid over a picture from those that it has of its own.
class Overlay final : public Filter {
public:
    explicit Overlay(Ref<Filter> filter)
        : filter(std::move(filter))
    {
    }
    double reach() const override { return filter->reach(); }
    void apply(Pixels& pixels, double scale) const override { filter->apply(pixels, scale); }
    const Ref<Filter> filter;
};

}

void MCUtil::setFilter(const Ref<Container>& container, const Ref<Filter>& filter, const Ref<DisplayObject>& picture, int index)
{
    const bool isDrawing = !container->symbol.empty() && index == 0;
    const Ref<DisplayObject> shown = picture ? picture : isDrawing ? Ref<DisplayObject>(container) : container->at(index);
    std::vector<Ref<Filter>> looks = shown->filters();
    const auto laid = std::find_if(looks.begin(), looks.end(), [](const Ref<Filter>& look) { return look.as<Overlay>(); });
    if (laid != looks.end()) {
        if (laid->as<Overlay>()->filter == filter)
            return;
        looks.erase(laid);
    } else if (!filter) {
        return;
    }
    if (filter)
        looks.push_back(make<Overlay>(filter));
    shown->filters(std::move(looks));
}
