#include "drive/gauges.h"

#include "display/PixelCache.h"
#include "drive/Script.h"
#include "platform/Text.h"
#include "platform/Timings.h"

#include <cairo.h>

#include <ctime>
#include <ostream>

namespace {

constexpr double calmingDown = 4000, watchedFor = 4000, aPicture = 1000.0 / 60;

std::size_t screenDigest()
{
    const Ref<Pixels> picture = Screen::picture();
    const auto* const bytes = reinterpret_cast<const char*>(cairo_image_surface_get_data(picture->surface()));
    return std::hash<std::string_view>()({bytes, std::size_t(picture->width()) * std::size_t(picture->height()) * 4});
}

// In percent of one core: all threads, in the loop that the game itself runs in.
double costOfWaiting()
{
    const double began = timings::now();
    const std::clock_t before = std::clock();
    Loop::passSlowly(watchedFor);
    return 100 * (1000.0 * double(std::clock() - before) / CLOCKS_PER_SEC) / (timings::now() - began);
}

}

void gauges::memory(const std::string& name, std::ostream& out)
{
    out << name << ": " << text::fixed(timings::memory(), 1) << " MB; allocated " << text::fixed(timings::allocated(), 1)
        << ", kept pixels " << text::fixed(double(pixelCache::bytes()) / (1 << 20), 1) << "\n";
}

void gauges::rest(Stage& stage, const std::string& name, std::ostream& out)
{
    const bool painted = std::exchange(stage.paintsByItself, false);
    Loop::pass(calmingDown);
    stage.refresh();
    int pictures = 0, different = 0;
    std::size_t shown = screenDigest();
    for (double watched = 0; watched < watchedFor; watched += aPicture) {
        Loop::pass(aPicture);
        if (!stage.refresh())
            continue;
        ++pictures;
        const std::size_t before = std::exchange(shown, screenDigest());
        different += shown != before;
    }
    stage.paintsByItself = true;
    const double cost = costOfWaiting();
    stage.paintsByItself = painted;
    out << name << ": " << (different ? "moves" : "still") << ", " << pictures << " pictures (" << pictures - different
        << " needless), " << text::fixed(cost, 2) << " % of a core\n";
    if (pictures > 0 && different == 0)
        throw Script::Failed("nothing moves, and it is drawn");
}
