/*
 * Measures our painting of SVG against that of librsvg, and the box of a curve against numbers
 * worked out by hand. The same text is painted by both onto surfaces of the same size, and
 * difference() gives the part of the painted pixels that do not match. Each test allows its own
 * share, as edges and letters need not be smoothed alike by the two.
 */
#include "display/FigureReader.h"
#include "pixels.h"
#include "platform/Files.h"

#include <librsvg/rsvg.h>

namespace {

// The part of the pixels in which our painting of a file differs visibly from that of a full SVG library.
double difference(const std::string& svg, int width, int height)
{
    // The second element stays empty: the file has to bring all its definitions along.
    const SvgElement root = readSvg(svg), shared;
    const Ref<Pixels> ours = make<Pixels>(width, height), theirs = make<Pixels>(width, height);
    FigureReader(root, shared).read(root.children).paint(ours->surface(), {0, 0, double(width), double(height)});

    RsvgHandle* const file = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), nullptr);
    cairo_t* const cairo = cairo_create(theirs->surface());
    // The whole surface, the same area that our painting was given.
    const RsvgRectangle all {0, 0, double(width), double(height)};
    EXPECT_TRUE(rsvg_handle_render_document(file, cairo, &all, nullptr));
    cairo_destroy(cairo);
    g_object_unref(file);

    int painted = 0, different = 0;
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const unsigned a = colorAt(*ours, x, y), b = colorAt(*theirs, x, y);
            // Counts the pixels that at least one of the two has painted, so that empty ground
            // does not make the difference look smaller.
            painted += a || b;
            // A pixel counts once, however many of its four channels are off by more than 24 of
            // 255. The channels become int before they are subtracted, as unsigned numbers would
            // wrap around below zero.
            different += std::ranges::any_of(std::array {0, 8, 16, 24},
                [&](int shift) { return std::abs(int(a >> shift & 255) - int(b >> shift & 255)) > 24; });
        }
    // If neither paints anything, this is 0.0 / 0, which is not a number and fails EXPECT_LT, so
    // two empty pictures do not pass as alike.
    return double(different) / painted;
}

}

TEST(Figures, LookAsInAnSvgEditor)
{
    const std::string definitions = R"svg(<defs>
        <linearGradient id="down" x2="0" y2="1"><stop offset=".2" stop-color="#f00"/><stop offset="80%" style="stop-color:#00f;stop-opacity:.2"/></linearGradient>
        <linearGradient id="placed" href="#down" gradientUnits="userSpaceOnUse" x1="20" x2="90" y2="40" gradientTransform="rotate(20)"/>
        <radialGradient id="round" cx=".3" r=".7"><stop stop-color="#fff"/><stop offset=".5" stop-color="#0f0"/><stop offset="1"/></radialGradient>
        <clipPath id="hole"><circle cx="40" cy="40" r="30" transform="scale(1.5 1)"/></clipPath><rect id="tile" width="30" height="20"/></defs>)svg";
    // Several paths are written as tightly as SVG allows: -20-.5.5 is three numbers, and in A9 9 0
    // 0050 95 the first two zeros of 0050 are the flags and 50 is the x. Pairs that follow a move
    // without a letter are lines.
    for (const char* content :
        {
            "<path d='M10 10h40v20L90 5l-5 60 -20-.5.5 20zm5 60 30 0 0 25z'/>",
            "<path d='M5 50C5 0 40 0 40 50s40 50 50-10Q70 0 60 20t-9 9T5 9' fill='none' stroke='#fff' stroke-width='6' "
            "stroke-linecap='square'/>",
            "<path d='M20 50a30 20 30 1 1 40 9A9 9 0 0050 95a20 20 0 1 0-9-30A40 30 0 0 1 20 50' fill-rule='evenodd'/>",
            "<rect x='9' y='9' width='80' height='40' rx='30' fill='url(#down)' stroke='url(#round)' stroke-width='12' "
            "paint-order='stroke'/>",
            "<ellipse cx='50' cy='50' rx='45' ry='20' fill='url(#round)'/>",
            "<ellipse cx='50' cy='50' rx='45' ry='20' fill='url(#placed)' transform='rotate(30 50 50) skewX(9)'/>",
            "<polygon points='5,5 95,20 40,95' fill='url(#placed)' fill-opacity='.7'/>",
            "<polyline points='9 60 30 20 50 90' fill='none' stroke='#f80' stroke-width='14'/>",
            "<circle cx='50' cy='50' r='40' fill='none' stroke='#fff' stroke-width='9' stroke-dasharray='20 9' "
            "stroke-dashoffset='7'/>",
            "<g opacity='.5' fill='#f00'><use href='#tile' x='9' y='9'/><use href='#tile' x='20' y='20' style='fill: #0f0'/></g>",
            "<rect x='20' y='20' width='50' height='50' fill='#f00' stroke='#00f' stroke-width='20' opacity='.5'/>",
            "<g clip-path='url(#hole)' transform='translate(-9 9)'><rect width='70' height='90' fill='url(#down)'/></g>",
        })
        EXPECT_LT(
            difference(
                "<svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'>" + definitions + content + "</svg>", 100, 100),
            0.02)
            << content;
}

TEST(Figures, ABackgroundAndALabelLookAsInAnSvgEditor)
{
    // APPLICATION_FILES is joined to the path as one literal, so it has to be a string literal
    // itself. Here one painted pixel in a thousand may differ, in the label below 15 in a hundred.
    EXPECT_LT(difference(*files::read(APPLICATION_FILES "/art/back/cityBack.svg"), 1136, 640), 0.001);
    EXPECT_LT(
        difference(R"svg(<svg xmlns="http://www.w3.org/2000/svg" width="400" height="120"><text x="200" y="90" font-size="96"
        font-family="WenQuanYi Micro Hei" font-weight="bold" letter-spacing="6" text-anchor="middle" stroke="#fff" stroke-width="9"
        paint-order="stroke"> 6 犯 </text></svg>)svg",
            400, 120),
        0.15);
}

TEST(Figures, ACurveIsAsLargeAsWhereItTurns)
{
    // The curve turns halfway, at 2 * 0.5 * 0.5 * -20 = -10, not at its control point at -20. So
    // it is 20 wide and 10 high, and the quarter turn swaps the two.
    const SvgElement plain = readSvg("<svg><g transform='rotate(90)'><path d='M0 0Q10 -20 20 0'/></g></svg>"), shared;
    const Rect box = FigureReader(plain, shared).read(plain.children).box();
    EXPECT_NEAR(box.width, 10, 0.01);
    EXPECT_NEAR(box.height, 20, 0.01);
}
