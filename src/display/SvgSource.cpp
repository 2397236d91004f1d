#include "display/SvgSource.h"

#include <librsvg/rsvg.h>

namespace {
const RsvgRectangle everything{0, 0, Ink::Source::span, Ink::Source::span};

std::string taken(GError* problem)
{
    const std::string what = problem ? problem->message : "unknown problem";
    g_clear_error(&problem);
    return what;
}
}

Ink::Source::Source(const std::string& svg)
{
    GError* problem = nullptr;
    handle_ = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &problem);
    if (!handle_)
        throw std::runtime_error(taken(problem));
}

Ink::Source::~Source()
{
    g_object_unref(handle_);
}

Rect Ink::Source::measure(const std::string& id) const
{
    RsvgRectangle ink{}, logical{};
    GError* problem = nullptr;
    if (!rsvg_handle_get_geometry_for_layer(handle_, ("#" + id).c_str(), &everything, &ink, &logical, &problem)) {
        report("an art drawing cannot be measured: " + taken(problem));
        return {};
    }
    return ink.width > 0 && ink.height > 0 ? Rect{ink.x - offset, ink.y - offset, ink.width, ink.height} : Rect{};
}

Ref<Pixels> Ink::Source::draw(const std::string& id, const Rect& area, double scale) const
{
    const Ref<Pixels> pixels = make<Pixels>(int(std::ceil(area.width * scale)), int(std::ceil(area.height * scale)));
    cairo_t* const cairo = cairo_create(pixels->surface());
    cairo_scale(cairo, pixels->width() / area.width, pixels->height() / area.height);
    cairo_translate(cairo, -area.x - offset, -area.y - offset);
    GError* problem = nullptr;
    if (!rsvg_handle_render_layer(handle_, cairo, ("#" + id).c_str(), &everything, &problem))
        report("an art drawing cannot be drawn: " + taken(problem));
    cairo_destroy(cairo);
    pixels->touched();
    return pixels;
}
