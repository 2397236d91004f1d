#include "display/SvgSource.h"

#include "display/SvgTree.h"
#include "platform/Text.h"

#include <librsvg/rsvg.h>

namespace {

std::string taken(GError* problem)
{
    const std::string what = problem ? problem->message : "unknown problem";
    g_clear_error(&problem);
    return what;
}

bool onlyLooks(std::string_view property)
{
    return property == "opacity" || property == "filter" || property == "mask" || property == "mix-blend-mode";
}

void takeLooks(SvgElement& element)
{
    std::erase_if(element.children, [](const SvgElement& child) { return child["data-shade"] == "yes"; });
    std::erase_if(element.attributes, [](const auto& attribute) { return onlyLooks(attribute.first); });
    for (auto& [name, value] : element.attributes) {
        if (name != "style")
            continue;
        std::vector<std::string> entries = text::split(value, ";");
        std::erase_if(entries, [](std::string entry) {
            entry.resize(std::min(entry.size(), entry.find(':')));
            std::erase(entry, ' ');
            return onlyLooks(entry);
        });
        value = text::join(entries, ";");
    }
    for (SvgElement& child : element.children)
        takeLooks(child);
}

}

SvgSource::SvgSource(const std::string& svg)
{
    GError* problem = nullptr;
    handle_ = rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(svg.data()), svg.size(), &problem);
    if (!handle_)
        throw std::runtime_error(taken(problem));
}

SvgSource::~SvgSource()
{
    g_object_unref(handle_);
}

Rect SvgSource::measure(const std::string& id) const
{
    const RsvgRectangle everything{0, 0, span, span};
    RsvgRectangle ink{}, logical{};
    GError* problem = nullptr;
    if (!rsvg_handle_get_geometry_for_layer(handle_, ("#" + id).c_str(), &everything, &ink, &logical, &problem)) {
        report("an art drawing cannot be measured: " + taken(problem));
        return {};
    }
    return ink.width > 0 && ink.height > 0 ? Rect{ink.x - offset, ink.y - offset, ink.width, ink.height} : Rect{};
}

void SvgSource::draw(cairo_surface_t* surface) const
{
    cairo_t* const cairo = cairo_create(surface);
    const RsvgRectangle all{0, 0, double(cairo_image_surface_get_width(surface)), double(cairo_image_surface_get_height(surface))};
    GError* problem = nullptr;
    const bool drawn = rsvg_handle_render_document(handle_, cairo, &all, &problem);
    cairo_destroy(cairo);
    if (!drawn)
        throw std::runtime_error("an art drawing cannot be drawn: " + taken(problem));
}

std::string SvgSource::plain(const std::string& svg)
{
    SvgElement element = readSvg(svg);
    takeLooks(element);
    std::string result;
    element.write(result);
    return result;
}
