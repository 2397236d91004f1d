#pragma once

#include "display/Container.h"

#include <cmath>

namespace hub {

// Spreads things evenly on a circle around the middle of what it holds already, clockwise, the last one on the right.
class CircleBar final : public Container {
public:
    void setElement(const std::vector<Ref<DisplayObject>>& elements)
    {
        const double middle = std::trunc(width() / 2);
        for (const Ref<DisplayObject>& element : elements) {
            angle_ += 2 * M_PI / elements.size();
            element->place(std::round(middle + radiusW * std::cos(angle_) - element->width() / 2),
                std::round(middle + radiusH * std::sin(angle_) - element->height() / 2));
            add(element);
        }
    }

    double radiusW = 180, radiusH = 180;

private:
    double angle_ = 0;
};

}
