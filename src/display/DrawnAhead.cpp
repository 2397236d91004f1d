/*
 * Plays an object through its frames on a canvas that shows nothing, so that its art is painted
 * before it is wanted. Art offered as undrawn is ordered in the background and kept when it comes;
 * finished pixels are kept at once. Playing steps the object itself, not a copy.
 */
#include "display/DrawnAhead.h"

#include "display/Art.h"
#include "display/Canvas.h"
#include "display/Drawing.h"

#include <set>

namespace {

// True while it or a clip in it has frames to come.
bool stepAhead(DisplayObject& object)
{
    bool more = false;
    if (const Ref<Clip> clip = Ref(&object).as<Clip>()) {
        // Asked before the step: a clip of 3 frames gives true, true, false, so add() draws three
        // times.
        more = clip->frame() < clip->frames();
        clip->stopAt(clip->frame() + 1);
    }
    // `|=` steps every child, even after one has said true.
    if (const Ref<Container> container = Ref(&object).as<Container>())
        for (const Ref<DisplayObject>& child : container->children())
            more |= stepAhead(*child);
    return more;
}

}

class DrawnAhead::Nowhere final : public Canvas {
public:
    explicit Nowhere(DrawnAhead& owner)
        : Canvas(Screen::density(), {-4096, -4096, 8192, 8192})
        , owner_(owner)
    {
    }

    bool takesUndrawn(Ink& ink, Point scale) override
    {
        // One order for each ink and scale, however many frames show it. The owner is held weakly,
        // so pixels that come after its end are dropped.
        if (ordered_.emplace(&ink, scale.x, scale.y).second)
            ink.atLater(scale, [owner = Weak<DrawnAhead>(&owner_)](const Ref<Pixels>& pixels) {
                if (const Ref<DrawnAhead> there = owner.lock())
                    there->keep(pixels);
            });
        return true;
    }

private:
    void put(Pixels& pixels, const Rect&, const Layer&) override { owner_.keep(Ref(&pixels)); }

    DrawnAhead& owner_;
    std::set<std::tuple<Ink*, double, double>> ordered_;
};

void DrawnAhead::add(std::string_view symbol, double scale)
{
    const Ref<Clip> clip = art::make(symbol);
    clip->scale(scale);
    add(*clip);
}

void DrawnAhead::add(DisplayObject& object)
{
    constexpr int mostFrames = 300;
    Nowhere nowhere(*this);
    int frames = 0;
    do
        object.draw(nowhere);
    while (stepAhead(object) && ++frames < mostFrames);
}

void DrawnAhead::keep(const Ref<Pixels>& pixels)
{
    if (std::ranges::find(drawn_, pixels) != drawn_.end())
        return;
    Screen::prepare(*pixels);
    drawn_.push_back(pixels);
}
