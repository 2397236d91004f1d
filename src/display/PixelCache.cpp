#include "display/PixelCache.h"

#include <algorithm>
#include <list>
#include <unordered_map>

namespace {

struct KeptPixels {
    std::list<Ref<Pixels>> byUse; // the latest first
    std::unordered_map<const Pixels*, std::list<Ref<Pixels>>::iterator> places;
    std::size_t bytes = 0;
};

KeptPixels& keptPixels()
{
    static auto* kept = new KeptPixels;
    return *kept;
}

std::size_t bytesOf(const Pixels& pixels)
{
    return std::size_t(pixels.width()) * std::size_t(pixels.height()) * 4;
}

}

Ref<Pixels> pixelCache::used(Ref<Pixels> pixels)
{
    KeptPixels& kept = keptPixels();
    if (const auto place = kept.places.find(pixels.get()); place != kept.places.end()) {
        kept.byUse.splice(kept.byUse.begin(), kept.byUse, place->second);
        return pixels;
    }
    kept.byUse.push_front(pixels);
    kept.places[pixels.get()] = kept.byUse.begin();
    kept.bytes += bytesOf(*pixels);
    while (kept.bytes > mostBytes())
        forget(kept.byUse.back().get());
    return pixels;
}

void pixelCache::forget(const Pixels* pixels)
{
    KeptPixels& kept = keptPixels();
    if (const auto place = kept.places.extract(pixels)) {
        kept.bytes -= bytesOf(*pixels);
        kept.byUse.erase(place.mapped());
    }
}

std::size_t pixelCache::bytes()
{
    return keptPixels().bytes;
}

std::size_t pixelCache::mostBytes()
{
    constexpr double aboutADozenScreens = 32 << 20;
    return std::size_t(aboutADozenScreens * std::clamp(Screen::density() * Screen::density(), 1.0, 4.0));
}
