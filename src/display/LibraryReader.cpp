/*
 * Turns an SVG file into symbols: each top-level group with an id becomes one, with a list of
 * parts for drawing, text, nested groups and uses of other symbols. fillFrom reads a group's
 * settings and passes its children to add, which cuts them into runs of plain drawing and objects
 * and sends each to its method; addPart and addInside lead back into add for what lies deeper.
 * Surroundings carries looks, place, opacity and frames downwards, copied where a group changes
 * them, so siblings do not affect each other. Problems given to complain do not stop the reading.
 */
#include "display/LibraryReader.h"

#include "display/FigureReader.h"
#include "display/Markup.h"
#include "platform/Text.h"

#include <set>

namespace {

constexpr const char* labelAttribute = "inkscape:label";

// "16", "16 24" (above and below, left and right) or "top right bottom left".
Edges edgesOf(const std::string& text)
{
    std::vector<double> sides;
    for (const std::string& side : text::split(text, " "))
        if (!side.empty())
            sides.push_back(text::toInt(side));
    // The result is in the order left, top, right, bottom: "16 24" becomes 24, 16, 24, 16, and "1
    // 2 3 4" becomes 4, 1, 2, 3. Any other count, such as three, gives the default.
    switch (sides.size()) {
    case 1:
        return {sides[0], sides[0], sides[0], sides[0]};
    case 2:
        return {sides[1], sides[0], sides[1], sides[0]};
    case 4:
        return {sides[3], sides[0], sides[1], sides[2]};
    default:
        return {};
    }
}

// A guide stands where its rectangle does, so that its x and y can be read: the rectangle itself begins at 0.
SvgElement atOrigin(SvgElement guide)
{
    for (SvgElement& child : guide.children)
        std::erase_if(child.attributes, [](const auto& attribute) { return attribute.first == "x" || attribute.first == "y"; });
    return guide;
}

double numberOr(std::string_view text, double otherwise)
{
    // "12px" counts as 12; empty text, or text that toNumber answers with NaN, gives the other
    // value.
    if (text.ends_with("px"))
        text.remove_suffix(2);
    const double number = text::toNumber(text);
    return text.empty() || std::isnan(number) ? otherwise : number;
}

std::string textOf(const SvgElement& element)
{
    std::string all = element.text;
    for (const SvgElement& child : element.children)
        all += textOf(child);
    return all;
}

// Null both when there is none and when there are several, so a result means exactly one.
const SvgElement* only(const SvgElement& group, std::string_view name)
{
    const SvgElement* found = nullptr;
    for (const SvgElement& child : group.children)
        if (child.name == name) {
            if (found)
                return nullptr;
            found = &child;
        }
    return found;
}

Matrix shiftOf(const SvgElement& element)
{
    return {1, 0, 0, 1, numberOr(element["x"], 0), numberOr(element["y"], 0)};
}

std::string linkOf(const SvgElement& use)
{
    const std::string& link = use.link();
    return link.starts_with("#") ? link.substr(1) : link;
}

bool isFrame(const SvgElement& element)
{
    return element.name == "g" && element[labelAttribute].starts_with("frame ");
}

// A single shape with a label or with keys, as the group that it stands for.
SvgElement asGroup(SvgElement shape)
{
    SvgElement group {.name = "g"};
    // The predicate sorts as it erases: what places, names or moves the object goes to the group,
    // the rest stays with the shape. An opacity of 0 stays too, because addPart knows a guide by a
    // rectangle with that opacity.
    std::erase_if(shape.attributes, [&](const auto& attribute) {
        const auto& [name, value] = attribute;
        const bool ofGroup = name == labelAttribute || name == "transform" || name == "data-keys" || name == "data-edges"
            || (name == "opacity" && numberOr(value, 1) != 0);
        if (ofGroup)
            group.attributes.push_back(attribute);
        return ofGroup;
    });
    group.children.push_back(std::move(shape));
    return group;
}

// The groups that give drawing its look, and one more: without its place and opacity, which the objects take.
std::vector<SvgElement> withLooksOf(const SvgElement& group, std::vector<SvgElement> looks)
{
    SvgElement more {.name = "g"};
    // An id, a place, an opacity, data- settings and names with a prefix, such as inkscape:label,
    // are left out. A group with nothing else adds no level.
    for (const auto& [name, value] : group.attributes)
        if (name != "id" && name != "transform" && name != "opacity" && !name.starts_with("data-")
            && name.find(':') == std::string::npos)
            more.attributes.emplace_back(name, value);
    if (!more.attributes.empty())
        looks.push_back(std::move(more));
    return looks;
}

// What the groups around an element say of it, up to the symbol or part that it is a child of.
struct Surroundings {
    std::vector<SvgElement> looks;
    Matrix place {};
    double alpha = 1;
    // 1 and 0 stand outside frame groups; addFrame keeps to at or above from, so no label yields
    // this pair.
    int from = 1, to = 0;

    Surroundings inside(const SvgElement& group) const
    {
        return {withLooksOf(group, looks), place * readTransform(group["transform"]), alpha * numberOr(group["opacity"], 1), from,
            to};
    }
};

class LibraryReader {
public:
    LibraryReader(const SvgElement& root, const SvgElement& shared)
        : figures_(root, shared)
    {
        for (const SvgElement* file : {&root, &shared})
            for (const SvgElement& element : file->children)
                noteShapes(element);
    }

    std::vector<Ref<Symbol>> read(const SvgElement& root)
    {
        std::vector<Ref<Symbol>> symbols;
        for (const SvgElement& element : root.children) {
            if (element.name != "g" || element["id"].empty())
                continue;
            const Ref<Symbol> symbol = symbols.emplace_back(make<Symbol>());
            symbol->name = element["id"];
            if (!element["data-keys"].empty())
                complain(*symbol, "has keys itself: they belong to what is in it");
            // withLooksOf drops the group's opacity, so it enters here as the starting alpha. Its
            // transform is not read: the parts keep the coordinates they have within the group.
            fillFrom(element, {.alpha = numberOr(element["opacity"], 1)}, *symbol);
        }
        return symbols;
    }

private:
    static void complain(const Symbol& symbol, const std::string& problem)
    {
        report("the art symbol " + symbol.name + " " + problem);
    }

    // Takes the ids below outer but not outer's own. As the constructor starts from the top-level
    // elements, their ids are not taken from there, and a use of a symbol counts as an instance.
    void noteShapes(const SvgElement& outer)
    {
        for (const SvgElement& element : outer.children) {
            if (!element["id"].empty())
                shapes_.insert(element["id"]);
            noteShapes(element);
        }
    }

    bool isInstance(const SvgElement& element) const { return element.name == "use" && !shapes_.contains(linkOf(element)); }
    bool isObject(const SvgElement& element) const
    {
        return isInstance(element) || !element[labelAttribute].empty() || !element["data-keys"].empty();
    }
    bool holdsObjects(const SvgElement& group) const
    {
        return std::ranges::any_of(
            group.children, [this](const SvgElement& child) { return isObject(child) || holdsObjects(child); });
    }

    void fillFrom(const SvgElement& group, Surroundings outer, Symbol& symbol)
    {
        symbol.edges = edgesOf(group["data-edges"]);
        const std::string& once = group["data-once"];
        symbol.end = once == "yes" ? Clip::End::stays : once == "leave" ? Clip::End::leaves : Clip::End::goesRound;
        outer.looks = withLooksOf(group, std::move(outer.looks));
        add(group.children, outer, symbol);
    }

    void add(const std::vector<SvgElement>& elements, const Surroundings& outer, Symbol& symbol)
    {
        const SvgElement* run = elements.data(); // where the drawing since the last object begins
        for (const SvgElement& element : elements) {
            if (!isObject(element) && !holdsObjects(element))
                continue;
            // Closes the run of drawing before this object and starts the next behind it: rect,
            // rect, part, path gives a drawing of two, the part and a drawing of one. Parts thus
            // keep the document's order.
            addDrawing({std::exchange(run, &element + 1), &element}, outer, symbol);
            // Asked first, since a frame group has a label and would pass for a part.
            if (isFrame(element))
                addFrame(element, outer, symbol);
            else if (isInstance(element))
                addUse(element, outer, symbol);
            else if (isObject(element))
                addPart(element.name == "g" ? element : asGroup(element), outer, symbol);
            else
                addInside(element, outer, symbol);
        }
        addDrawing({run, elements.data() + elements.size()}, outer, symbol);
    }

    void addDrawing(std::span<const SvgElement> run, const Surroundings& outer, Symbol& symbol)
    {
        if (run.empty())
            return;
        SymbolPart& part = symbol.parts.emplace_back();
        part.rest.alpha = outer.alpha;
        part.from = outer.from;
        part.to = outer.to;
        Figure figure = figures_.read(run, outer.looks);
        // The place goes into the figure and not into part.rest, which has scale and rotation but
        // no slant; so drawing can be slanted.
        figure.place = outer.place;
        part.ink = make<Ink>(std::move(figure));
    }

    // A group that is no object itself: what is in it are children of the symbol.
    void addInside(const SvgElement& group, const Surroundings& outer, Symbol& symbol)
    {
        if (holdsObjects(group))
            for (const char* effect : {"clip-path", "mask", "filter"})
                if (!group.property(effect).empty())
                    complain(symbol, std::string("has a ") + effect + " around parts or instances: it holds only for drawing");
        add(group.children, outer.inside(group), symbol);
    }

    // "frame 3", "frame 10-25", each with an optional label behind it.
    void addFrame(const SvgElement& group, Surroundings outer, Symbol& symbol)
    {
        const std::string& label = group[labelAttribute];
        // 6 is the length of "frame ". In "frame 10-25 jump" the space is found at 11, the range
        // is "10-25" and the label "jump" belongs to frame 10. Without a label, name is npos and
        // the range runs to the end.
        const std::size_t name = label.find(' ', 6);
        const std::vector<std::string> range = text::split(label.substr(6, name - 6), "-");
        outer.from = std::max(1, text::toInt(range.front()));
        outer.to = std::max(outer.from, text::toInt(range.back()));
        if (name != std::string::npos)
            symbol.labels.push_back({label.substr(name + 1), outer.from});
        symbol.frames = std::max(symbol.frames, outer.to);
        if (!group["data-keys"].empty())
            complain(symbol, "has keys on \"" + label + "\": they belong to what is in it");
        addInside(group, outer, symbol);
    }

    static SymbolPart objectOf(const SvgElement& element, const Matrix& shift, const Surroundings& outer, Symbol& symbol)
    {
        SymbolPart part;
        part.name = element[labelAttribute];
        part.from = outer.from;
        part.to = outer.to;
        // Read from the right: the shift of the element's x and y, its own transform, then the
        // groups around it.
        const Matrix m = outer.place * readTransform(element["transform"]) * shift;
        part.rest = {m.tx, m.ty, m.a, m.d, 0, outer.alpha * numberOr(element.property("opacity"), 1)};
        // Undoes Matrix::of: the lengths of the columns are the scales, and a mirror goes to
        // scaleY through the sign of the area. For a = 0, b = 2, c = -2, d = 0 that is 2, 2 and 90
        // degrees. Without b and c, a and d serve as they are, signs included.
        if (m.b != 0 || m.c != 0) {
            part.rest.scaleX = std::hypot(m.a, m.b);
            part.rest.scaleY = std::copysign(std::hypot(m.c, m.d), m.a * m.d - m.b * m.c);
            part.rest.rotation = std::atan2(m.b, m.a) * 180 / M_PI;
        }
        // The sum is 0 while the axes stand at right angles; the tolerance lets rounding through.
        if (std::abs(m.a * m.c + m.b * m.d) > 0.01 || element["transform"].find("skew") != std::string::npos)
            complain(symbol, "slants a part or an instance: only drawing can be slanted");
        try {
            // A throw leaves part.keys empty: the part stays, without motion.
            part.keys = KeyFrames(element["data-keys"]);
        } catch (const std::runtime_error& problem) {
            complain(symbol, std::string("has keys that cannot be read: ") + problem.what());
        }
        symbol.frames = std::max(symbol.frames, part.keys.lastFrame());
        return part;
    }

    static void addUse(const SvgElement& use, const Surroundings& outer, Symbol& symbol)
    {
        SymbolPart& part = symbol.parts.emplace_back(objectOf(use, shiftOf(use), outer, symbol));
        part.kind = SymbolPart::Kind::use;
        part.symbol = linkOf(use);
        part.box = {0, 0, numberOr(use["width"], 0), numberOr(use["height"], 0)};
    }

    static void addText(
        const SvgElement& group, const SvgElement& box, const SvgElement& text, const Surroundings& outer, Symbol& symbol)
    {
        // The rectangle's corner becomes the object's origin, which is why the box itself begins
        // at 0.
        SymbolPart& part = symbol.parts.emplace_back(objectOf(group, shiftOf(box), outer, symbol));
        part.kind = SymbolPart::Kind::text;
        part.box = {0, 0, numberOr(box["width"], 0), numberOr(box["height"], 0)};
        part.text = textOf(text);
        part.wraps = group["data-wrap"] == "yes" || text["data-wrap"] == "yes";
        part.format = make<TextFormat>();
        part.format->size = numberOr(text.property("font-size"), 24);
        const std::string_view color = text.property("fill"), anchor = text.property("text-anchor"),
                               weight = text.property("font-weight");
        // Text without a fill is white here, not black as in SVG.
        part.format->color = color == "white" || color.empty() ? 0xffffff : colorOf(color);
        part.format->bold = weight == "bold" || numberOr(weight, 400) >= 600;
        part.format->align = anchor == "middle" ? "center" : anchor == "end" ? "right" : "left";
        part.format->leading = numberOr(text["data-leading"], 0);
    }

    void addPart(const SvgElement& group, const Surroundings& outer, Symbol& symbol)
    {
        const std::string& label = group[labelAttribute];
        const SvgElement* const box = only(group, "rect");
        const SvgElement* const text = only(group, "text");
        const auto elements = std::ranges::count_if(group.children, [](const SvgElement& child) { return !child.name.empty(); });
        // A text field needs a label and nothing but one rectangle and one text; children without
        // a name are not counted.
        if (!label.empty() && box && text && elements == 2)
            return addText(group, *box, *text, outer, symbol);
        const bool guide = box && elements == 1 && numberOr(box->property("opacity"), 1) == 0;
        const Ref<Symbol> inner = make<Symbol>();
        inner->name = symbol.name + "/" + label;
        SymbolPart& part = symbol.parts.emplace_back(objectOf(group, guide ? shiftOf(*box) : Matrix {}, outer, symbol));
        part.kind = SymbolPart::Kind::part;
        part.inner = inner;
        // In both cases only the looks go on into the inner symbol. Place, opacity and frames
        // already stand in the part that objectOf made and would otherwise count twice.
        if (guide) {
            fillFrom(atOrigin(group), {.looks = outer.looks}, *inner);
            inner->parts.back().ink = make<Ink>(inner->parts.back().ink->box());
        } else {
            fillFrom(group, {.looks = outer.looks}, *inner);
        }
        if (label.empty() && std::ranges::any_of(inner->parts, [](const SymbolPart& one) { return !one.name.empty(); }))
            complain(symbol, "has named parts in a moving group without a label: nobody finds them");
    }

    FigureReader figures_;
    std::set<std::string> shapes_; // the file's ids that are no symbols: a <use> of one is drawing
};

}

std::vector<Ref<Symbol>> readLibrary(const std::string& svg, const SvgElement& sharedDefinitions)
{
    // The tree has to last as long as the reading, which works with pointers and spans into it.
    const SvgElement root = readSvg(svg);
    return LibraryReader(root, sharedDefinitions).read(root);
}
