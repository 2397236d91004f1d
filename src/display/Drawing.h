#pragma once

#include "display/DisplayObject.h"
#include "display/SettlingScale.h"

#include <array>
#include <map>
#include <memory>

struct Figure;

// How much of a drawing at each side keeps its size when the part that it stands in is stretched: the corners of a frame
// stay round, and only what lies between them grows.
struct Edges {
    double left = 0, top = 0, right = 0, bottom = 0;
    bool any() const { return left > 0 || top > 0 || right > 0 || bottom > 0; }
};

// One run of drawing of an art library. All its instances share the finished pixels.
class Ink final : public Counted {
public:
    // Without a box it is as large as the figure. A guide has only its box: nothing of it is drawn, and it is touched everywhere.
    explicit Ink(Figure figure, std::optional<Rect> box = {});
    explicit Ink(const Rect& guide);
    ~Ink() override; // nobody can ask for its pixels any more: they leave the cache
    const Rect& box() const; // what it covers, without its shades
    Rect area() const; // what its pixels cover
    Ref<Pixels> at(Point scale); // along x and y
    void atLater(Point scale, std::function<void(const Ref<Pixels>&)> then); // drawn in the background
    // Of a size in pixels, with the edges as they are at the scale.
    Ref<Pixels> stretched(int width, int height, const Edges& edges, double scale);
    bool covers(Point own);
    bool guide() const { return !figure_; }

private:
    using Size = std::array<int, 2>;
    Size sizeAt(Point scale) const;
    Ref<Pixels> keep(const Ref<Pixels>& pixels);

    std::shared_ptr<const Figure> figure_;
    double reach_ = 0; // of its shades
    mutable std::optional<Rect> box_; // most of a library is never asked
    // By size in pixels, and the stretched ones by scale too. Those who show them hold them, and the pixel cache.
    std::map<Size, Weak<Pixels>> made_;
    std::map<std::array<int, 3>, Weak<Pixels>> stretched_;
    std::optional<bool> clear_; // nothing of it can be seen: it is touched everywhere
};

class Drawing final : public DisplayObject {
public:
    explicit Drawing(Ref<Ink> ink, Edges edges = {})
        : ink_(std::move(ink))
        , edges_(edges)
    {
    }

protected:
    Rect measure() const override { return ink_->box(); }
    void paint(Canvas& canvas) override;
    bool covers(Point own) const override { return ink_->covers(own); }
    bool wantsTicks() const override { return scale_.rough() || DisplayObject::wantsTicks(); }
    void ticked() override;

private:
    void paintStretched(Canvas& canvas, double scaleX, double scaleY);

    Ref<Ink> ink_;
    Edges edges_;
    Ref<Pixels> shown_;
    SettlingScale scale_;
};
