#pragma once

#include "platform/Ref.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

struct _cairo_surface;

// Finished pixels (premultiplied ARGB).
class Pixels final : public Counted {
public:
    Pixels(int width, int height); // clear
    explicit Pixels(_cairo_surface* taken);
    ~Pixels() override;
    static Ref<Pixels> uncleared(int width, int height); // for whoever writes all of them

    int width() const { return width_; }
    int height() const { return height_; }
    _cairo_surface* surface() const { return surface_; }
    const std::uint32_t* row(int y) const;
    void touched(); // they were drawn into: what is known of them is out of date
    std::uint64_t edition() const { return edition_; } // no other pixels have it, nor these after they were touched

    // Without what is clear at the sides: drawing without a graphics chip pays for every pixel.
    struct Part {
        int x = 0, y = 0, width = 0, height = 0;
        bool solid = false; // all of it covers what lies beneath
    };
    const Part& seen() const;

    // Reads PNG and JPEG; none when the bytes are neither, end early, or claim more than 4 million pixels.
    static Ref<Pixels> decode(std::string_view bytes);
    std::string png() const;

private:
    _cairo_surface* surface_;
    int width_;
    int height_;
    std::uint64_t edition_;
    mutable std::optional<Part> seen_;
};
