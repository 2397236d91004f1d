/*
 * Changes a cairo image in place: blurs it, recolours it through a matrix, or lays a blurred,
 * coloured copy of its outline beneath it. Each apply reaches the raw pixels through Grid, which
 * first flushes cairo's pending drawing, and ends with touched() after the last write. Pixels are
 * 32-bit words with opacity in the top byte and colours already multiplied by it, which the matrix
 * filter has to undo and restore. Glow and shadow share underlay; reach gives a margin in units,
 * while blurs and offsets are scaled to pixels in apply.
 */
#include "display/Filter.h"

#include <cairo.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <vector>

namespace {

struct Grid {
    explicit Grid(Pixels& pixels)
        : width(pixels.width())
        , height(pixels.height())
        , stride(cairo_image_surface_get_stride(pixels.surface()) / 4)
    {
        cairo_surface_flush(pixels.surface());
        data = reinterpret_cast<std::uint32_t*>(cairo_image_surface_get_data(pixels.surface()));
    }
    // The stride counts pixels, not bytes, and can exceed the width, so rows are found by stride.
    int width, height, stride;
    std::uint32_t* data;
};

// One pass along rows (step 1) or columns: each value becomes the mean of those within the radius.
void blurOnce(std::vector<float>& values, int count, int lines, int step, int lineStep, double blur)
{
    // A blur of 4 gives radius 2 and a window of 5 values; below 1 the radius is 0 and the values
    // stay as they are.
    const int radius = int(std::lround(blur / 2));
    if (radius < 1)
        return;
    std::vector<float> line(static_cast<std::size_t>(count));
    const float share = 1.0f / float(2 * radius + 1);
    for (int l = 0; l < lines; ++l) {
        float* const start = values.data() + std::ptrdiff_t(l) * lineStep;
        for (int i = 0; i < count; ++i)
            line[static_cast<std::size_t>(i)] = start[std::ptrdiff_t(i) * step];
        float sum = 0;
        // A running sum: at i it gains the value at i + radius and loses the one at i - radius -
        // 1, so a wide blur costs little more than a narrow one. Places beyond the ends count as 0
        // but still share in the mean: with radius 1, 9 0 0 becomes 3 3 0.
        for (int i = -radius; i < count + radius; ++i) {
            if (i + radius < count)
                sum += line[static_cast<std::size_t>(std::max(0, i + radius))] * float(i + radius >= 0);
            if (i - radius - 1 >= 0)
                sum -= line[static_cast<std::size_t>(i - radius - 1)];
            if (i >= 0 && i < count)
                start[std::ptrdiff_t(i) * step] = std::max(0.0f, sum) * share;
        }
    }
}

// Puts a blurred, coloured copy of the outline under the pixels.
void underlay(
    Pixels& pixels, double dx, double dy, unsigned color, double alpha, double blurX, double blurY, double strength, int quality)
{
    const Grid grid(pixels);
    std::vector<float> shape(static_cast<std::size_t>(grid.width) * static_cast<std::size_t>(grid.height));
    const int offsetX = int(std::lround(dx)), offsetY = int(std::lround(dy));
    // The limits keep both the place written and the place read inside the image: with offsetX 3
    // and a width of 10, x runs from 3 to 9 and reads 0 to 6. What the shifted outline leaves free
    // stays 0.
    for (int y = std::max(0, offsetY); y < std::min(grid.height, grid.height + offsetY); ++y)
        for (int x = std::max(0, offsetX); x < std::min(grid.width, grid.width + offsetX); ++x)
            shape[std::size_t(y) * std::size_t(grid.width) + std::size_t(x)]
                = float(grid.data[std::ptrdiff_t(y - offsetY) * grid.stride + x - offsetX] >> 24) / 255;
    for (int i = 0; i < std::max(1, quality); ++i) {
        blurOnce(shape, grid.width, grid.height, 1, grid.width, blurX);
        blurOnce(shape, grid.height, grid.width, grid.width, 1, blurY);
    }
    const float red = float(color >> 16 & 255), green = float(color >> 8 & 255), blue = float(color & 255);
    for (int y = 0; y < grid.height; ++y)
        for (int x = 0; x < grid.width; ++x) {
            std::uint32_t& pixel = grid.data[std::ptrdiff_t(y) * grid.stride + x];
            // Strength works before the cap and alpha after it: coverage 0.4 at strength 2 gives
            // 0.8, at strength 5 gives 1. The last factor lets the copy show only as far as the
            // pixel above it is transparent.
            const float under = std::min(1.0f, shape[std::size_t(y) * std::size_t(grid.width) + std::size_t(x)] * float(strength))
                * float(alpha) * (1 - float(pixel >> 24) / 255);
            if (under <= 0)
                continue;
            const auto add = [&](int shift, float value) {
                return std::uint32_t(std::min(255.0f, float(pixel >> shift & 255) + value * under + 0.5f)) << shift;
            };
            pixel = add(24, 255) | add(16, red) | add(8, green) | add(0, blue);
        }
    pixels.touched();
}

}

void ColorMatrixFilter::apply(Pixels& pixels, double) const
{
    const Grid grid(pixels);
    for (int y = 0; y < grid.height; ++y)
        for (int x = 0; x < grid.width; ++x) {
            std::uint32_t& pixel = grid.data[std::ptrdiff_t(y) * grid.stride + x];
            const double opacity = double(pixel >> 24);
            // With no opacity the inputs are all 0, so only the constant in the alpha row,
            // matrix[19], could make the pixel visible.
            if (opacity == 0 && matrix[19] == 0)
                continue;
            const double unmultiply = opacity > 0 ? 255 / opacity : 0;
            const double in[4] = {double(pixel >> 16 & 255) * unmultiply, double(pixel >> 8 & 255) * unmultiply,
                double(pixel & 255) * unmultiply, opacity};
            double out[4];
            for (std::size_t row = 0; row < 4; ++row) {
                out[row] = matrix[row * 5 + 4];
                for (std::size_t i = 0; i < 4; ++i)
                    out[row] += matrix[row * 5 + i] * in[i];
                out[row] = std::clamp(out[row], 0.0, 255.0);
            }
            const auto part = [&](double value) { return std::uint32_t(value * out[3] / 255 + 0.5); };
            pixel = std::uint32_t(out[3] + 0.5) << 24 | part(out[0]) << 16 | part(out[1]) << 8 | part(out[2]);
        }
    pixels.touched();
}

double BlurFilter::reach() const
{
    return std::ceil(std::max(blurX, blurY) * std::max(1, quality) / 2 + 1);
}

void BlurFilter::apply(Pixels& pixels, double scale) const
{
    const Grid grid(pixels);
    // Sized by stride, so that one index fits both the image and the buffer; padding is carried
    // along unblurred.
    std::vector<float> values(static_cast<std::size_t>(grid.stride) * static_cast<std::size_t>(grid.height));
    for (const int shift : {0, 8, 16, 24}) {
        for (std::size_t i = 0; i < values.size(); ++i)
            values[i] = float(grid.data[i] >> shift & 255);
        for (int i = 0; i < std::max(1, quality); ++i) {
            blurOnce(values, grid.width, grid.height, 1, grid.stride, blurX * scale);
            blurOnce(values, grid.height, grid.width, grid.stride, 1, blurY * scale);
        }
        for (std::size_t i = 0; i < values.size(); ++i)
            grid.data[i] = (grid.data[i] & ~(255u << shift)) | std::uint32_t(std::min(255.0f, values[i] + 0.5f)) << shift;
    }
    pixels.touched();
}

double GlowFilter::reach() const
{
    return std::ceil(std::max(blurX, blurY) * std::max(1, quality) / 2 + 1);
}

void GlowFilter::apply(Pixels& pixels, double scale) const
{
    // A blur of 2 pixels gives radius 1. Without this minimum a small scale could bring the radius
    // to 0, and the copy would lie exactly under the outline.
    underlay(pixels, 0, 0, color, alpha, std::max(2.0, blurX * scale), std::max(2.0, blurY * scale), strength, quality);
}

double DropShadowFilter::reach() const
{
    return std::ceil(std::abs(distance) + std::max(blurX, blurY) * std::max(1, quality) / 2 + 1);
}

void DropShadowFilter::apply(Pixels& pixels, double scale) const
{
    const double angle = degrees * M_PI / 180;
    // underlay rounds the offset to whole pixels: distance 4 at 45 degrees and scale 1 is 2.83
    // each way, thus 3.
    underlay(pixels, distance * std::cos(angle) * scale, distance * std::sin(angle) * scale, color, alpha, blurX * scale,
        blurY * scale, strength, quality);
}
