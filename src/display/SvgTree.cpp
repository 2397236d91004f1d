#include "display/SvgTree.h"

#include "platform/Text.h"

#include <glib.h>

#include <stdexcept>

const std::string& SvgElement::operator[](std::string_view attribute) const
{
    static const std::string none;
    for (const auto& [name, value] : attributes)
        if (name == attribute)
            return value;
    return none;
}

void SvgElement::write(std::string& into) const
{
    if (name.empty()) {
        into += text::escaped(text);
        return;
    }
    into += "<" + name;
    for (const auto& [attribute, value] : attributes)
        if (attribute.find(':') == std::string::npos || attribute.starts_with("xlink:") || attribute.starts_with("xml:"))
            into += " " + attribute + "=\"" + text::escaped(value) + "\"";
    into += ">";
    for (const SvgElement& child : children)
        child.write(into);
    into += "</" + name + ">";
}

namespace {

struct Reading {
    std::vector<SvgElement> open{1};
};

void started(GMarkupParseContext*, const gchar* name, const gchar** names, const gchar** values, gpointer data, GError**)
{
    SvgElement element;
    element.name = name;
    if (element.name.starts_with("svg:"))
        element.name.erase(0, 4);
    for (; *names; ++names, ++values)
        element.attributes.emplace_back(*names, *values);
    static_cast<Reading*>(data)->open.push_back(std::move(element));
}

void ended(GMarkupParseContext*, const gchar*, gpointer data, GError**)
{
    auto& open = static_cast<Reading*>(data)->open;
    SvgElement done = std::move(open.back());
    open.pop_back();
    open.back().children.push_back(std::move(done));
}

void wrote(GMarkupParseContext*, const gchar* text, gsize length, gpointer data, GError**)
{
    SvgElement element;
    element.text.assign(text, length);
    static_cast<Reading*>(data)->open.back().children.push_back(std::move(element));
}

}

SvgElement readSvg(const std::string& text)
{
    const GMarkupParser parser{started, ended, wrote, nullptr, nullptr};
    Reading reading;
    GError* problem = nullptr;
    GMarkupParseContext* const context = g_markup_parse_context_new(&parser, G_MARKUP_TREAT_CDATA_AS_TEXT, &reading, nullptr);
    const bool whole = g_markup_parse_context_parse(context, text.data(), static_cast<gssize>(text.size()), &problem)
        && g_markup_parse_context_end_parse(context, &problem);
    g_markup_parse_context_free(context);
    if (!whole) {
        const std::string what = problem->message;
        g_error_free(problem);
        throw std::runtime_error(what);
    }
    for (SvgElement& element : reading.open.front().children)
        if (element.name == "svg")
            return std::move(element);
    throw std::runtime_error("there is no <svg> in it");
}

Matrix readTransform(std::string_view transform)
{
    Matrix result;
    while (true) {
        const std::size_t open = transform.find('('), close = transform.find(')');
        if (open == std::string_view::npos || close == std::string_view::npos || close < open)
            return result;
        std::string name(transform.substr(0, open));
        std::erase_if(name, [](char c) { return !std::isalpha(static_cast<unsigned char>(c)); });
        std::vector<double> v;
        for (const std::string& piece : text::split(text::replaced(std::string(transform.substr(open + 1, close - open - 1)), ",", " "), " "))
            if (!piece.empty())
                v.push_back(text::toNumber(piece));
        const auto at = [&](std::size_t i, double otherwise) { return i < v.size() ? v[i] : otherwise; };
        if (name == "translate") {
            result = result * Matrix{1, 0, 0, 1, at(0, 0), at(1, 0)};
        } else if (name == "scale") {
            result = result * Matrix{at(0, 1), 0, 0, at(1, at(0, 1)), 0, 0};
        } else if (name == "rotate") {
            const double x = at(1, 0), y = at(2, 0);
            result = result * Matrix{1, 0, 0, 1, x, y} * Matrix::of(0, 0, 1, 1, at(0, 0)) * Matrix{1, 0, 0, 1, -x, -y};
        } else if (name == "matrix") {
            result = result * Matrix{at(0, 1), at(1, 0), at(2, 0), at(3, 1), at(4, 0), at(5, 0)};
        }
        transform.remove_prefix(close + 1);
    }
}
