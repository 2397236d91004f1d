#include "display/SvgTree.h"

#include "platform/Text.h"

#include <glib.h>

#include <charconv>
#include <stdexcept>

const std::string& SvgElement::operator[](std::string_view attribute) const
{
    static const std::string none;
    for (const auto& [name, value] : attributes)
        if (name == attribute)
            return value;
    return none;
}

void SvgElement::eachProperty(const std::function<void(std::string_view, std::string_view)>& take) const
{
    for (const auto& [name, value] : attributes)
        take(name, value);
    for (std::string_view rest = (*this)["style"]; !rest.empty();) {
        const std::string_view entry = rest.substr(0, rest.find(';'));
        rest.remove_prefix(std::min(rest.size(), entry.size() + 1));
        if (const std::size_t colon = entry.find(':'); colon != entry.npos)
            take(text::trimmed(entry.substr(0, colon)), text::trimmed(entry.substr(colon + 1)));
    }
}

std::string_view SvgElement::property(std::string_view wanted) const
{
    std::string_view found;
    eachProperty([&](std::string_view name, std::string_view value) { found = name == wanted ? value : found; });
    return found;
}

const std::string& SvgElement::link() const
{
    return (*this)[(*this)["href"].empty() ? "xlink:href" : "href"];
}

bool SvgNumbers::ended()
{
    while (!rest_.empty() && (g_ascii_isspace(rest_[0]) || rest_[0] == ',' || rest_[0] == '+'))
        rest_.remove_prefix(1);
    return rest_.empty();
}

char SvgNumbers::letter()
{
    if (ended() || !g_ascii_isalpha(rest_[0]))
        return 0;
    return std::exchange(rest_, rest_.substr(1))[0];
}

double SvgNumbers::first(std::size_t characters)
{
    double number = NAN;
    if (!ended()) {
        const char* const end = std::from_chars(rest_.data(), rest_.data() + std::min(characters, rest_.size()), number).ptr;
        rest_.remove_prefix(std::size_t(end - rest_.data()));
    }
    if (!std::isfinite(number))
        throw std::runtime_error("a number is missing in \"" + std::string(all_) + "\"");
    return number;
}

double SvgNumbers::next()
{
    return first(rest_.size());
}

bool SvgNumbers::flag()
{
    return first(1) != 0;
}

namespace {

struct Reading {
    std::vector<SvgElement> open {1};
};

constexpr std::size_t deepest = 200;

void started(GMarkupParseContext*, const gchar* name, const gchar** names, const gchar** values, gpointer data, GError** problem)
{
    if (static_cast<Reading*>(data)->open.size() > deepest)
        return g_set_error_literal(problem, G_MARKUP_ERROR, G_MARKUP_ERROR_INVALID_CONTENT, "its elements nest too deep");
    SvgElement element;
    element.name = name;
    if (element.name.starts_with("svg:"))
        element.name.erase(0, 4);
    element.attributes.reserve(g_strv_length(const_cast<gchar**>(names)));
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
    SvgElement& outer = static_cast<Reading*>(data)->open.back();
    // Blanks between elements mean something only in a text.
    if (outer.name == "text" || outer.name == "tspan" || !text::trimmed({text, length}).empty())
        outer.children.emplace_back().text.assign(text, length);
}

}

SvgElement readSvg(const std::string& text)
{
    const GMarkupParser parser {started, ended, wrote, nullptr, nullptr};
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
        for (SvgNumbers numbers(transform.substr(open + 1, close - open - 1)); !numbers.ended();)
            v.push_back(numbers.next());
        const auto at = [&](std::size_t i, double otherwise) { return i < v.size() ? v[i] : otherwise; };
        if (name == "translate") {
            result = result * Matrix {1, 0, 0, 1, at(0, 0), at(1, 0)};
        } else if (name == "scale") {
            result = result * Matrix {at(0, 1), 0, 0, at(1, at(0, 1)), 0, 0};
        } else if (name == "rotate") {
            const double x = at(1, 0), y = at(2, 0);
            result = result * Matrix {1, 0, 0, 1, x, y} * Matrix::of(0, 0, 1, 1, at(0, 0)) * Matrix {1, 0, 0, 1, -x, -y};
        } else if (name == "skewX" || name == "skewY") {
            const double slant = std::tan(at(0, 0) * M_PI / 180);
            result = result * Matrix {1, name == "skewY" ? slant : 0, name == "skewX" ? slant : 0, 1, 0, 0};
        } else if (name == "matrix") {
            result = result * Matrix {at(0, 1), at(1, 0), at(2, 0), at(3, 1), at(4, 0), at(5, 0)};
        }
        transform.remove_prefix(close + 1);
    }
}
