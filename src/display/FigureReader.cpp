/*
 * Turns SVG elements into a tree of figures. The constructor first notes all ids, so that an
 * element may name one that stands further down. Then each drawn element gets a fresh figure and a
 * copy of the style around it, its properties are applied to both, and its shape or children are
 * added; the finished figure goes into its group, whose reach grows with it. Gradients are read
 * when a shape first asks for them and then shared. What cannot be drawn faithfully ends the
 * reading with an exception.
 */
#include "display/FigureReader.h"

#include "display/Letters.h"
#include "platform/Text.h"

#include <charconv>
#include <stdexcept>

// What an element takes over from the groups around it.
struct FigureReader::Style {
    // The words are views into the attributes of the elements, so a style is cheap to copy but
    // must not outlive them. `line` is the paint of the stroke.
    std::string_view fill = "#000", line = "none", anchor;
    double fillAlpha = 1, lineAlpha = 1, fontSize = 12, letterSpacing = 0;
    bool evenOdd = false, bold = false;
    Figure::Stroke stroke;
};

namespace {

constexpr int deepest = 64; // a <use> or a gradient may name itself

[[noreturn]] void refuse(std::string_view what)
{
    throw std::runtime_error("art cannot have " + std::string(what));
}

bool isOneOf(std::string_view word, std::initializer_list<std::string_view> words)
{
    return std::ranges::find(words, word) != words.end();
}

// "12", "12px" or "50%".
double numberIn(std::string_view text, double otherwise = 0)
{
    // "50%" gives 0.5, and the unit in "12px" is passed over. A missing attribute arrives here as
    // an empty text and takes the default.
    return text.empty() ? otherwise : SvgNumbers(text).next() / (text.ends_with('%') ? 100 : 1);
}

double opacityIn(std::string_view text)
{
    return std::clamp(numberIn(text, 1), 0.0, 1.0);
}

unsigned colorIn(std::string_view text)
{
    if (text == "white" || text == "black" || text.empty())
        return text == "white" ? 0xffffff : 0;
    unsigned color = 0;
    // The digits have to be read right to the end, so "#12g" is refused rather than taken as 0x12.
    if (text[0] != '#' || (text.size() != 4 && text.size() != 7)
        || std::from_chars(text.begin() + 1, text.end(), color, 16).ptr != text.end())
        refuse("the colour " + std::string(text));
    // A short colour doubles each digit: #f80 is spread to 0x0f0800, and times 17 that is
    // 0xff8800.
    return text.size() == 7 ? color : ((color & 0xf00) << 8 | (color & 0xf0) << 4 | (color & 0xf)) * 17;
}

std::vector<double> dashesIn(std::string_view text)
{
    std::vector<double> dashes;
    for (SvgNumbers numbers(text); text != "none" && !numbers.ended();)
        dashes.push_back(std::abs(numbers.next()));
    // Cairo takes negative dashes, or nothing but zeros, for an error. Hence the absolute values
    // above, and a solid line when all are zero or there are none.
    return std::ranges::count(dashes, 0) == std::ssize(dashes) ? std::vector<double>() : dashes;
}

Outline outlineOf(const SvgElement& shape)
{
    const auto point = [&](const char* x, const char* y) { return Point {numberIn(shape[x]), numberIn(shape[y])}; };
    if (shape.name == "path")
        return Outline::ofPath(shape["d"]);
    if (shape.name == "rect") {
        const Point corner = point("x", "y"), size = point("width", "height");
        // A radius that is missing takes the value of the other: with ry="4" alone, both are 4.
        // With neither, the corners are square.
        return Outline::ofRect(
            {corner.x, corner.y, size.x, size.y}, point(shape["rx"].empty() ? "ry" : "rx", shape["ry"].empty() ? "rx" : "ry"));
    }
    if (shape.name == "circle" || shape.name == "ellipse")
        return Outline::ofEllipse(point("cx", "cy"), shape.name == "circle" ? point("r", "r") : point("rx", "ry"));
    // In path data, further pairs after an M are lines, so "0,0 4,0 4,3" needs only the M in
    // front, and a z to close a polygon.
    if (shape.name == "polygon" || shape.name == "polyline")
        return Outline::ofPath("M" + shape["points"] + (shape.name == "polygon" ? "z" : ""));
    if (shape.name != "line")
        refuse("<" + shape.name + ">");
    Outline line;
    line.move(point("x1", "y1"));
    line.line(point("x2", "y2"));
    return line;
}

std::string wordsOf(const SvgElement& label)
{
    std::string all;
    for (const SvgElement& child : label.children) {
        if (!child.name.empty())
            refuse("<" + child.name + "> in a text that is no field");
        all += child.text;
    }
    // Line breaks vanish and runs of spaces become one, with none left at the ends, so the
    // indentation of the file does not show in the label.
    std::erase(all, '\n');
    std::vector<std::string> words = text::split(all, " ");
    std::erase(words, "");
    return text::join(words, " ");
}

void adopt(Figure& group, Figure figure)
{
    // An empty reach means that nothing would be painted, so empty groups and shapes are left out
    // of the tree here.
    if (figure.reach.empty())
        return;
    // The figure's reach is in its own coordinates and has to be placed before it can widen that
    // of the group.
    group.reach = around(group.reach, figure.place.apply(figure.reach));
    group.inner.push_back(std::move(figure));
}

}

FigureReader::FigureReader(const SvgElement& file, const SvgElement& shared)
{
    // The order matters: the first element noted under an id keeps it, so the file's own wins over
    // a shared one. The map holds pointers into both trees, which therefore must not change
    // either.
    note(file);
    note(shared);
}

void FigureReader::note(const SvgElement& outer)
{
    for (const SvgElement& element : outer.children) {
        if (element.name == "style")
            refuse("a style sheet");
        if (const std::string& id = element["id"]; !id.empty())
            named_.emplace(id, &element);
        note(element);
    }
}

// "#press" or "url(#press)".
const SvgElement& FigureReader::named(std::string_view link) const
{
    // "url(#press)" loses all up to the # and then the bracket. "#press" has no bracket, and the
    // missing position keeps the whole rest.
    const std::string_view id = link.substr(link.find('#') + 1);
    const auto found = named_.find(id.substr(0, id.find(')')));
    if (found == named_.end())
        throw std::runtime_error("there is no " + std::string(link));
    return *found->second;
}

// --- Elements -------------------------------------------------------------------------------------------------------

Figure FigureReader::read(std::span<const SvgElement> elements, std::span<const SvgElement> groups)
{
    return read(elements, groups, {});
}

Figure FigureReader::read(std::span<const SvgElement> elements, std::span<const SvgElement> groups, const Style& style)
{
    Figure all;
    if (groups.empty()) {
        for (const SvgElement& element : elements)
            add(element, style, all);
        return all;
    }
    Style inside = style;
    // Peels off the outermost group and reads the rest inside it, so that its place, opacity and
    // clip hold for all that follows, and `inside` carries its style on.
    Figure group = begin(groups.front(), inside);
    adopt(group, read(elements, groups.subspan(1), inside));
    adopt(all, std::move(group));
    return all;
}

// The style is taken by value: what an element sets reaches its children, but not its neighbours.
void FigureReader::add(const SvgElement& element, Style style, Figure& group)
{
    const std::string& name = element.name;
    // These draw nothing where they stand. Gradients, clip paths and the contents of defs are
    // found by name instead.
    if (isOneOf(name,
            {"", "defs", "linearGradient", "radialGradient", "clipPath", "title", "desc", "metadata", "sodipodi:namedview"}))
        return;
    // Counts nested elements, <use> included, and refuses the 65th level. Without it, an element
    // that uses itself would recurse until the stack ran out.
    if (++depth_ > deepest)
        refuse("an element that holds itself");
    Figure figure = begin(element, style);
    const auto shift = [&] { return Matrix {1, 0, 0, 1, numberIn(element["x"]), numberIn(element["y"])}; };
    if (name == "g") {
        for (const SvgElement& child : element.children)
            add(child, style, figure);
    } else if (name == "use") {
        // The shift lies inside the element's own transform: x="10" under scale(2) moves the art
        // by 20.
        figure.place = figure.place * shift();
        // What is named is added as if it were a child, so it inherits the style of the <use> and
        // not that of the place where it is defined.
        add(named(element.link()), style, figure);
    } else if (name == "text") {
        // The part of the text's width that lies before x.
        const double before = style.anchor == "middle" ? 0.5 : style.anchor == "end" ? 1 : 0;
        Outline outline;
        // The letters are laid out at size 1 and scaled afterwards, so the spacing is divided by
        // the font size first: 3 at size 12 becomes 0.25. The font size is kept at 0.01 or more,
        // so this cannot divide by zero.
        outline.add(letters::outline(wordsOf(element), style.bold, style.letterSpacing / style.fontSize, before),
            shift() * Matrix {style.fontSize, 0, 0, style.fontSize, 0, 0});
        addShape(std::move(outline), style, figure);
    } else {
        addShape(outlineOf(element), style, figure);
    }
    --depth_;
    adopt(group, std::move(figure));
}

void FigureReader::addShape(Outline outline, const Style& style, Figure& figure)
{
    // The figure keeps its empty reach, and adopt() drops it.
    if (outline.empty())
        return;
    // Taken before the outline is moved into the shape, which leaves nothing to measure.
    const Rect box = outline.box();
    const Figure::Stroke& stroke = style.stroke;
    Figure::Painted shape {std::move(outline), paintOf(style.fill, style.fillAlpha, box),
        paintOf(stroke.width > 0 ? style.line : "none", style.lineAlpha, box), stroke, style.evenOdd};
    // How far a stroke can go beyond the outline, in halves of its width. A pointed corner goes as
    // far as its limit, and the corner of a square end √2. With width 2 and limit 4 that is 4 on
    // each side; a larger reach than needed does no harm, a smaller one would cut the stroke off.
    const double widths = std::max(stroke.corners == Figure::Stroke::Corner::pointed ? stroke.longestPoint : 1, M_SQRT2);
    const double beyond = shape.line ? widths * stroke.width / 2 : 0;
    figure.reach = {box.x - beyond, box.y - beyond, box.width + 2 * beyond, box.height + 2 * beyond};
    figure.shape = std::make_shared<const Figure::Painted>(std::move(shape));
}

// --- Properties -----------------------------------------------------------------------------------------------------

Figure FigureReader::begin(const SvgElement& element, Style& style)
{
    Figure figure;
    // Properties that pass to children go into the style, those of the element as a whole into the
    // figure. The caller's style is changed, so it has to be a copy.
    element.eachProperty([&](std::string_view property, std::string_view value) { apply(property, value, figure, style); });
    return figure;
}

void FigureReader::apply(std::string_view property, std::string_view value, Figure& figure, Style& style)
{
    using Stroke = Figure::Stroke;
    // Short names such as x, rx or id are no style; those that matter are read elsewhere. With
    // "inherit", what came from the groups stays.
    if (property.size() <= 2 || value == "inherit")
        return;
    // Opacity multiplies while display="none" sets it to 0, so the element stays hidden whichever
    // comes first. In paint-order a missing word counts as last: "stroke" alone puts the line
    // beneath the fill, "normal" does not.
    if (property == "fill")
        style.fill = value;
    else if (property == "fill-opacity")
        style.fillAlpha = opacityIn(value);
    else if (property == "fill-rule")
        style.evenOdd = value == "evenodd";
    else if (property == "stroke")
        style.line = value;
    else if (property == "stroke-opacity")
        style.lineAlpha = opacityIn(value);
    else if (property == "stroke-width")
        style.stroke.width = numberIn(value);
    else if (property == "stroke-linecap")
        style.stroke.ends = value == "round" ? Stroke::End::round : value == "square" ? Stroke::End::square : Stroke::End::flat;
    else if (property == "stroke-linejoin")
        style.stroke.corners = value == "round" ? Stroke::Corner::round
            : value == "bevel"                  ? Stroke::Corner::cut
                                                : Stroke::Corner::pointed;
    else if (property == "stroke-miterlimit")
        style.stroke.longestPoint = numberIn(value);
    else if (property == "stroke-dasharray")
        style.stroke.dashes = dashesIn(value);
    else if (property == "stroke-dashoffset")
        style.stroke.firstDash = numberIn(value);
    else if (property == "paint-order")
        style.stroke.beneathFill = value.find("stroke") < value.find("fill");
    else if (property == "font-size")
        style.fontSize = std::max(0.01, numberIn(value));
    else if (property == "font-weight")
        style.bold = value == "bold" || text::toInt(value) >= 600;
    else if (property == "letter-spacing")
        style.letterSpacing = value == "normal" ? 0 : numberIn(value);
    else if (property == "text-anchor")
        style.anchor = value;
    else if (property == "transform")
        figure.place = readTransform(value);
    else if (property == "opacity")
        figure.opacity *= opacityIn(value);
    else if (property == "display" && value == "none")
        figure.opacity = 0;
    else if (property == "data-shade")
        figure.shade = value == "yes";
    else if (property == "clip-path" && value != "none")
        figure.clip = clipOf(named(value));
    else if (isOneOf(property, {"filter", "mask", "mix-blend-mode"}) || property.starts_with("marker"))
        if (value != "none" && value != "normal")
            refuse("a " + std::string(property));
}

std::shared_ptr<const Outline> FigureReader::clipOf(const SvgElement& clipPath) const
{
    if (clipPath["clipPathUnits"] == "objectBoundingBox")
        refuse("a clip path in parts of a box");
    const auto all = std::make_shared<Outline>();
    // All shapes go into one outline, each with its own transform inside that of the clip path. A
    // group or a <use> in it is refused by outlineOf().
    for (const SvgElement& shape : clipPath.children)
        if (!shape.name.empty())
            all->add(outlineOf(shape), readTransform(clipPath["transform"]) * readTransform(shape["transform"]));
    return all;
}

// --- Paints ---------------------------------------------------------------------------------------------------------

std::optional<Figure::Paint> FigureReader::paintOf(std::string_view paint, double alpha, const Rect& box)
{
    if (paint == "none")
        return {};
    if (!paint.starts_with("url("))
        return Figure::Paint {.color = colorIn(paint), .alpha = alpha};
    const Colors& colors = colorsOf(named(paint));
    // Coordinates that are parts of a box are stretched over the box of this shape: with x 10 and
    // width 200, 0.5 lands at 110. This is done here and not in colorsOf(), because shapes with
    // different boxes share the same colours.
    const Matrix units = colors.ofBox ? Matrix {box.width, 0, 0, box.height, box.x, box.y} : Matrix {};
    return Figure::Paint {.gradient = colors.gradient, .place = units * colors.place, .alpha = alpha};
}

const FigureReader::Colors& FigureReader::colorsOf(const SvgElement& element)
{
    // Read once for each element. Entries of a map stay where they are when others are added, so
    // the reference that is returned remains good.
    if (const auto known = colors_.find(&element); known != colors_.end())
        return known->second;
    if (!element.name.ends_with("Gradient"))
        refuse("<" + element.name + ">");
    // What it does not say itself, it takes from the one that it names.
    SvgElement all = element;
    const SvgElement* last = &element;
    // Follows the chain of links, at most 64 of them, so that a gradient that names itself comes
    // to an end.
    for (int links = 0; !last->link().empty() && links < deepest; ++links) {
        last = &named(last->link());
        all.attributes.insert(all.attributes.end(), last->attributes.begin(), last->attributes.end());
        // Stops are taken whole from the nearest one that has children and are not mixed: once
        // there are some, the range is empty.
        all.children.insert(
            all.children.end(), last->children.begin(), all.children.empty() ? last->children.end() : last->children.begin());
    }
    const auto gradient = std::make_shared<Gradient>();
    double at = 0;
    for (const SvgElement& stop : all.children)
        if (stop.name == "stop")
            gradient->stops.push_back({at = std::clamp(numberIn(stop["offset"]), at, 1.0), colorIn(stop.property("stop-color")),
                opacityIn(stop.property("stop-opacity"))});
    gradient->round = all.name == "radialGradient";
    // These defaults are those of SVG, as parts of the box: a circle that fills it, or a line from
    // left to right.
    const Point centre {numberIn(all["cx"], 0.5), numberIn(all["cy"], 0.5)}, from {numberIn(all["x1"]), numberIn(all["y1"])};
    const Point along {numberIn(all["x2"], 1) - from.x, numberIn(all["y2"]) - from.y};
    const double radius = numberIn(all["r"], 0.5);
    // A focus is accepted where it is the same as the centre, which is also its default.
    if (gradient->stops.empty() || !isOneOf(all["spreadMethod"], {"", "pad"})
        || centre != Point {numberIn(all["fx"], centre.x), numberIn(all["fy"], centre.y)})
        refuse("a gradient without colours, one that repeats, or one with a focus: " + all["id"]);
    // Gradients are kept in a unit form: the circle of radius 1, or the line from 0 to 1 along x.
    // For a line from 10,0 to 10,50 the matrix takes 1,0 to 10,50, and its second axis stands
    // square to the line.
    const Matrix place = gradient->round ? Matrix {radius, 0, 0, radius, centre.x, centre.y}
                                         : Matrix {along.x, along.y, -along.y, along.x, from.x, from.y};
    return colors_[&element]
        = {gradient, readTransform(all["gradientTransform"]) * place, all["gradientUnits"] != "userSpaceOnUse"};
}
