#pragma once

#include "display/DisplayObject.h"

#include <map>
#include <memory>

// One run of drawing of an art library. All its instances share the finished pixels.
class Ink final : public Counted {
public:
    // Draws the layer of that id; sizes are known without drawing.
    struct Source;
    Ink(std::shared_ptr<Source> source, std::string id);
    const Rect& box() const { return box_; }   // what it covers, without the reach of its filters
    const Rect& area() const { return area_; } // what its pixels cover
    Ref<Pixels> at(double scale);
    bool covers(Point own);

private:
    std::shared_ptr<Source> source_;
    std::string id_;
    Rect box_, area_;
    std::map<int, Ref<Pixels>> made_; // by scale in hundredths
    Ref<Pixels> shape_;               // for the touch
    bool clear_ = false;              // nothing of it can be seen: a guide, which is touched everywhere
};

class Drawing final : public DisplayObject {
public:
    explicit Drawing(Ref<Ink> ink) : ink_(std::move(ink)) {}

protected:
    Rect measure() const override { return ink_->box(); }
    void paint(Canvas& canvas) override;
    bool covers(Point own) const override { return ink_->covers(own); }

private:
    Ref<Ink> ink_;
};
