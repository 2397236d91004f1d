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

// Nothing but single straight strokes: "M4 2H30", "M0 0L9 9M9 0l-9 9".
bool enclosesNothing(const std::string& path)
{
    int numbers = 0, most = 0; // of the stroke that is being read
    for (const char* at = path.c_str(); *at;) {
        if (std::isalpha(static_cast<unsigned char>(*at))) {
            const int command = std::tolower(*at++);
            if (command == 'm')
                numbers = 0;
            else if (command == 'h' || command == 'v')
                ++numbers; // the coordinate that stays
            else if (command != 'l')
                return false;
            continue;
        }
        char* end = nullptr;
        g_ascii_strtod(at, &end);
        most = std::max(most, numbers += end != at);
        at = std::max<const char*>(end, at + 1);
    }
    return most == 4;
}

// The measure of a shape without an inside would reach to the origin: it gets a hook too small to see.
void giveAnInside(SvgElement& element)
{
    if (element.name == "line") {
        element.name = "path";
        const auto at = [&](const char* name) { return " " + (element[name].empty() ? "0" : element[name]); };
        element.attributes.emplace_back("d", "M" + at("x1") + at("y1") + at("x2") + at("y2"));
    }
    if (element.name != "path" || !enclosesNothing(element["d"]))
        return;
    std::ranges::find(element.attributes, "d", [](const auto& one) { return one.first; })->second += "l.05 .03";
    std::erase_if(element.attributes, [](const auto& one) { return one.first == "stroke-linejoin"; });
    element.attributes.emplace_back("stroke-linejoin", "bevel");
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
    giveAnInside(element);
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
