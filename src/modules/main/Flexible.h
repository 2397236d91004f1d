#pragma once

#include "display/Container.h"
#include "display/Tween.h"

#include <array>

namespace hub {

// A switch with panels that slide out from behind it, one a side. It starts closed; a tap during a slide does nothing.
class Flexible final : public Container {
public:
    enum Side { right, left, down, up };

    explicit Flexible(Ref<DisplayObject> handle);
    void set(Side side, const Ref<DisplayObject>& panel);

    void startOpen(); // without a slide
    void open() { slide(true); }
    void close() { slide(false); }
    void switchCtrol() { slide(!open_); }
    bool isOpen() const { return open_; }

    const Ref<DisplayObject> switchDis;
    double gap = 10, duration = 1;
    Ease easeOpen = Ease::standard, easeClose = Ease::standard;
    Task onChange;

private:
    void slide(bool open);
    void reveal(double share);

    std::array<Ref<DisplayObject>, 4> panels_;
    bool open_ = false, sliding_ = false;
};

}
