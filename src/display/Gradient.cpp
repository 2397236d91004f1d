/*
 * Paints a gradient by computing its pixels and handing them to cairo as an image source. paint
 * inverts the device matrix, tabulates the colours, then fills one stripe of rows after another
 * with fillRow and calls draw for each, clipped to that stripe. So draw runs once per stripe: it
 * must draw the same each time and leave the source that it finds.
 */
#include "display/Gradient.h"

#include <cairo.h>

namespace {

constexpr int stripePixels = 1 << 17; // what the processor keeps at hand

// The colours from 0 to 1, multiplied with their opacity.
std::vector<std::uint32_t> tableOf(const std::vector<Gradient::Stop>& stops, int size, double alpha)
{
    std::vector<std::uint32_t> table(static_cast<std::size_t>(size));
    std::size_t next = 0;
    for (int i = 0; i < size; ++i) {
        const double at = double(i) / (size - 1);
        while (next < stops.size() && stops[next].at <= at)
            ++next;
        // next is the first stop beyond at, so a is the last one reached and b the one ahead; past
        // either end both are the same stop and part is 0. With stops at 0.2 and 0.6, at = 0.4
        // gives part 0.5. next need not go back, since at only rises.
        const Gradient::Stop &a = stops[next ? next - 1 : 0], &b = stops[std::min(next, stops.size() - 1)];
        const double part = b.at > a.at ? (at - a.at) / (b.at - a.at) : 0,
                     opacity = alpha * (a.alpha + (b.alpha - a.alpha) * part);
        const auto mixed = [&](int shift) {
            const double from = a.color >> shift & 255, to = b.color >> shift & 255;
            return std::uint32_t((from + (to - from) * part) * opacity + 0.5) << shift;
        };
        table[std::size_t(i)] = std::uint32_t(255 * opacity + 0.5) << 24 | mixed(16) | mixed(8) | mixed(0);
    }
    return table;
}

// Along a row of pixels, which begins at a point of the gradient and goes on by a step. Two simple loops, which the compiler
// does for several pixels at once.
void fillRow(std::uint32_t* row, int count, Point from, Point step, bool round, const std::vector<std::uint32_t>& table)
{
    const auto last = float(table.size() - 1), x = float(from.x), y = float(from.y), dx = float(step.x), dy = float(step.y);
    const auto entry = [last](float at) { return std::uint32_t(int(std::min(1.0f, std::max(0.0f, at)) * last + 0.5f)); };
    if (!round && dx == 0)
        return void(std::fill_n(row, count, table[entry(x)]));
    // The row first holds table indices; the second loop swaps them for colours in the same
    // memory.
    for (int i = 0; i < count; ++i) {
        const float across = x + dx * float(i), down = y + dy * float(i);
        row[i] = entry(round ? std::sqrt(across * across + down * down) : across);
    }
    const std::uint32_t* const colors = table.data();
    for (int i = 0; i < count; ++i)
        row[i] = colors[row[i]];
}

}

void Gradient::paint(
    cairo_t* cairo, const Matrix& toDevice, const Rect& area, double alpha, const std::function<void()>& draw) const
{
    if (area.empty() || toDevice.flat())
        return;
    const Matrix own = toDevice.inverse();
    // Four table entries for each device pixel of the gradient's length, within 16 and 1024: 100
    // pixels give 400.
    const double length = std::max(std::hypot(toDevice.a, toDevice.b), round ? std::hypot(toDevice.c, toDevice.d) : 0);
    const std::vector<std::uint32_t> table = tableOf(stops, int(std::clamp(4 * length, 16.0, 1024.0)), alpha);
    const bool opaque = std::ranges::all_of(table, [](std::uint32_t color) { return color >> 24 == 255; });
    const int width = int(area.width), height = int(area.height), rows = std::clamp(stripePixels / width, 1, height);
    const std::unique_ptr<std::uint32_t[]> stripe(new std::uint32_t[std::size_t(width) * std::size_t(rows)]);
    cairo_matrix_t user;
    cairo_get_matrix(cairo, &user);
    for (int top = 0; top < height; top += rows) {
        const int count = std::min(rows, height - top);
        for (int y = 0; y < count; ++y)
            fillRow(&stripe[std::size_t(y * width)], width, own.apply(Point {area.x + 0.5, area.y + top + y + 0.5}),
                {own.a, own.b}, round, table);
        // The surface uses the stripe's memory without copying it, so it is released before the
        // next turn overwrites the stripe. An opaque table takes the format without alpha, which
        // spares cairo the blending.
        cairo_surface_t* const source = cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(stripe.get()),
            opaque ? CAIRO_FORMAT_RGB24 : CAIRO_FORMAT_ARGB32, width, count, width * 4);
        cairo_save(cairo);
        cairo_identity_matrix(cairo);
        cairo_rectangle(cairo, area.x, area.y + top, width, count);
        cairo_clip(cairo);
        // Set while the identity matrix holds, the source stays fixed to device pixels; the user's
        // matrix returns only afterwards, for draw.
        cairo_set_source_surface(cairo, source, area.x, area.y + top);
        cairo_set_matrix(cairo, &user);
        draw();
        cairo_restore(cairo);
        cairo_surface_destroy(source);
    }
}
