#pragma once

#include "platform/Screen.h"

#include <array>

// A filter changes how an object looks, not its size. One filter object can serve many display objects.
class Filter : public Counted {
public:
    // How far it draws beyond what it is given, in units, on each side.
    virtual double reach() const { return 0; }
    // Changes the pixels in place; scale is pixels a unit.
    virtual void apply(Pixels& pixels, double scale) const = 0;
};

class ColorMatrixFilter final : public Filter {
public:
    // Four rows (red, green, blue, alpha) of five factors (red, green, blue, alpha, 1 as 0 to 255).
    explicit ColorMatrixFilter(std::array<double, 20> matrix)
        : matrix(matrix)
    {
    }
    void apply(Pixels& pixels, double scale) const override;
    const std::array<double, 20> matrix;
};

class BlurFilter final : public Filter {
public:
    explicit BlurFilter(double blurX = 4, double blurY = 4, int quality = 1)
        : blurX(blurX)
        , blurY(blurY)
        , quality(quality)
    {
    }
    double reach() const override;
    void apply(Pixels& pixels, double scale) const override;
    const double blurX, blurY;
    const int quality; // how often it is blurred
};

class GlowFilter final : public Filter {
public:
    GlowFilter(unsigned color, double alpha, double blurX, double blurY, double strength, int quality = 1)
        : color(color)
        , alpha(alpha)
        , blurX(blurX)
        , blurY(blurY)
        , strength(strength)
        , quality(quality)
    {
    }
    double reach() const override;
    void apply(Pixels& pixels, double scale) const override;
    const unsigned color;
    const double alpha, blurX, blurY, strength;
    const int quality; // how often it is blurred
};

class DropShadowFilter final : public Filter {
public:
    explicit DropShadowFilter(double distance = 4, double degrees = 45, unsigned color = 0, double alpha = 1, double blurX = 4,
        double blurY = 4, double strength = 1, int quality = 1)
        : distance(distance)
        , degrees(degrees)
        , color(color)
        , alpha(alpha)
        , blurX(blurX)
        , blurY(blurY)
        , strength(strength)
        , quality(quality)
    {
    }
    double reach() const override;
    void apply(Pixels& pixels, double scale) const override;
    const double distance, degrees;
    const unsigned color;
    const double alpha, blurX, blurY, strength;
    const int quality;
};
