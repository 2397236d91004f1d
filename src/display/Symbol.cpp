#include "display/Symbol.h"

#include "display/Art.h"
#include "display/Markup.h"
#include "display/SvgSource.h"
#include "platform/Text.h"

namespace {

constexpr const char* labelAttribute = "inkscape:label";

// "16", "16 24" (above and below, left and right) or "top right bottom left".
Edges edgesOf(const std::string& text)
{
    std::vector<double> sides;
    for (const std::string& side : text::split(text, " "))
        if (!side.empty())
            sides.push_back(text::toInt(side));
    switch (sides.size()) {
    case 1: return {sides[0], sides[0], sides[0], sides[0]};
    case 2: return {sides[1], sides[0], sides[1], sides[0]};
    case 4: return {sides[3], sides[0], sides[1], sides[2]};
    default: return {};
    }
}

// A guide stands where its rectangle does, so that its x and y can be read: the rectangle itself begins at 0.
SvgElement atOrigin(SvgElement guide)
{
    for (SvgElement& child : guide.children)
        std::erase_if(child.attributes, [](const auto& attribute) { return attribute.first == "x" || attribute.first == "y"; });
    return guide;
}

// A property may stand in an attribute of its own or in the style.
std::string property(const SvgElement& element, std::string_view name)
{
    for (const std::string& entry : text::split(element["style"], ";")) {
        const std::size_t colon = entry.find(':');
        if (colon == std::string::npos)
            continue;
        std::string key = entry.substr(0, colon);
        std::erase(key, ' ');
        if (key == name)
            return entry.substr(entry.find_first_not_of(' ', colon + 1));
    }
    return element[name];
}

double numberOr(const std::string& text, double otherwise)
{
    std::string plain = text;
    if (plain.ends_with("px"))
        plain.resize(plain.size() - 2);
    const double number = text::toNumber(plain);
    return plain.empty() || std::isnan(number) ? otherwise : number;
}

bool isBlank(const SvgElement& element)
{
    return element.name.empty() && element.text.find_first_not_of(" \t\r\n") == std::string::npos;
}

std::string textOf(const SvgElement& element)
{
    std::string all = element.text;
    for (const SvgElement& child : element.children)
        all += textOf(child);
    return all;
}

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

class LibraryReader {
public:
    explicit LibraryReader(const SvgDefinitions& shared) : definitions_(std::make_shared<SvgDefinitions>(shared)) {}

    std::vector<Ref<Symbol>> read(const SvgElement& root)
    {
        definitions_->add(root);
        std::vector<Ref<Symbol>> symbols;
        for (const SvgElement& element : root.children) {
            if (element.name == "g" && !element["id"].empty()) {
                const Ref<Symbol> symbol = make<Symbol>();
                symbol->name = element["id"];
                symbols.push_back(symbol);
                fillFrom(element, "", *symbol);
            }
        }
        const std::string size = text::ofNumber(SvgSource::span), offset = text::ofNumber(-SvgSource::offset);
        std::string all;
        for (const Wanted& wanted : wanted_)
            all += wanted.drawing;
        all = "<svg xmlns=\"http://www.w3.org/2000/svg\" xmlns:xlink=\"http://www.w3.org/1999/xlink\" width=\"" + size + "\" height=\"" + size
            + "\" viewBox=\"" + offset + " " + offset + " " + size + " " + size + "\">" + definitions_->neededBy(all) + all + "</svg>";
        const SvgSource measured(SvgSource::plain(all));
        for (Wanted& wanted : wanted_)
            wanted.symbol->parts[wanted.part].ink
                = make<Ink>(wanted.guide ? "" : std::move(wanted.drawing), definitions_, measured.measure(wanted.id));
        return symbols;
    }

private:
    struct Wanted {
        Ref<Symbol> symbol;
        std::size_t part;
        std::string id;
        std::string drawing;
        bool guide = false; // it has a place, but no look
    };

    // What a group gives its children beside its place: the start of a group with just that.
    static std::string looksOf(const SvgElement& group)
    {
        std::string looks;
        for (const auto& [name, value] : group.attributes)
            if (name != "id" && name != "transform" && name != "opacity" && !name.starts_with("data-") && name.find(':') == std::string::npos)
                looks += " " + name + "=\"" + text::escaped(value) + "\"";
        return looks.empty() ? "" : "<g" + looks + ">";
    }
    static std::string within(const std::string& looks, std::string drawing)
    {
        for (auto groups = std::count(looks.begin(), looks.end(), '<'); groups > 0; --groups)
            drawing += "</g>";
        return looks + drawing;
    }

    void fillFrom(const SvgElement& group, const std::string& outerLooks, Symbol& symbol)
    {
        symbol.edges = edgesOf(group["data-edges"]);
        add(group.children, outerLooks + looksOf(group), symbol, 1, 0);
        for (const Clip::Label& label : symbol.labels)
            symbol.frames = std::max(symbol.frames, label.frame);
        std::erase_if(symbol.labels, [](const Clip::Label& label) { return label.name.empty(); });
    }

    void add(const std::vector<SvgElement>& elements, const std::string& looks, Symbol& symbol, int from, int to)
    {
        std::string run;
        const auto endRun = [&] {
            if (run.empty())
                return;
            const std::string id = "drawing-" + std::to_string(wanted_.size());
            symbol.parts.push_back({Symbol::Part::Kind::drawing, "", {}, 1, from, to});
            wanted_.push_back({&symbol, symbol.parts.size() - 1, id, "<g id=\"" + id + "\">" + within(looks, run) + "</g>"});
            run.clear();
        };
        for (const SvgElement& element : elements) {
            if (isBlank(element))
                continue;
            const std::string& label = element[labelAttribute];
            if (element.name == "g" && label.starts_with("frame ")) {
                endRun();
                addFrame(element, label, looks, symbol);
            } else if (element.name == "use") {
                endRun();
                addUse(element, label, symbol, from, to);
            } else if (element.name == "g" && !label.empty()) {
                endRun();
                addPart(element, label, looks, symbol, from, to);
            } else {
                element.write(run);
            }
        }
        endRun();
    }

    // "frame 3", "frame 10-25", each with an optional label behind it.
    void addFrame(const SvgElement& group, const std::string& label, const std::string& looks, Symbol& symbol)
    {
        const std::string range = label.substr(6, label.find(' ', 6) - 6);
        const int from = std::max(1, text::toInt(range));
        const std::size_t dash = range.find('-');
        const int to = dash == std::string::npos ? from : std::max(from, text::toInt(std::string_view(range).substr(dash + 1)));
        const std::size_t name = label.find(' ', 6);
        symbol.labels.push_back({name == std::string::npos ? "" : label.substr(name + 1), from});
        symbol.labels.push_back({"", to});
        add(group.children, looks + looksOf(group), symbol, from, to);
    }

    void addUse(const SvgElement& use, const std::string& label, Symbol& symbol, int from, int to)
    {
        const std::string& link = use["href"].empty() ? use["xlink:href"] : use["href"];
        Symbol::Part part{Symbol::Part::Kind::use, label, readTransform(use["transform"]), numberOr(property(use, "opacity"), 1), from, to};
        part.place = part.place * Matrix{1, 0, 0, 1, numberOr(use["x"], 0), numberOr(use["y"], 0)};
        part.symbol = link.starts_with("#") ? link.substr(1) : link;
        symbol.parts.push_back(std::move(part));
    }

    void addPart(const SvgElement& group, const std::string& label, const std::string& looks, Symbol& symbol, int from, int to)
    {
        Symbol::Part part{Symbol::Part::Kind::part, label, readTransform(group["transform"]), numberOr(property(group, "opacity"), 1), from, to};
        const SvgElement* const box = only(group, "rect");
        const SvgElement* const text = only(group, "text");
        const auto elements = std::count_if(group.children.begin(), group.children.end(), [](const SvgElement& child) { return !child.name.empty(); });
        if (box && text && elements == 2) {
            part.kind = Symbol::Part::Kind::text;
            part.box = {numberOr((*box)["x"], 0), numberOr((*box)["y"], 0), numberOr((*box)["width"], 0), numberOr((*box)["height"], 0)};
            part.text = textOf(*text);
            part.wraps = group["data-wrap"] == "yes" || (*text)["data-wrap"] == "yes";
            part.format = make<TextFormat>();
            part.format->size = numberOr(property(*text, "font-size"), 24);
            const std::string color = property(*text, "fill"), anchor = property(*text, "text-anchor"), weight = property(*text, "font-weight");
            part.format->color = color == "white" || color.empty() ? 0xffffff : colorOf(color);
            part.format->bold = weight == "bold" || numberOr(weight, 400) >= 600;
            part.format->align = anchor == "middle" ? "center" : anchor == "end" ? "right" : "left";
            part.format->leading = numberOr((*text)["data-leading"], 0);
        } else {
            part.inner = make<Symbol>();
            part.inner->name = symbol.name + "/" + label;
            if (box && elements == 1 && numberOr(property(*box, "opacity"), 1) == 0) {
                part.place = part.place * Matrix{1, 0, 0, 1, numberOr((*box)["x"], 0), numberOr((*box)["y"], 0)};
                fillFrom(atOrigin(group), looks, *part.inner);
                wanted_.back().guide = true;
            } else {
                fillFrom(group, looks, *part.inner);
            }
        }
        symbol.parts.push_back(std::move(part));
    }

    const std::shared_ptr<SvgDefinitions> definitions_;
    std::vector<Wanted> wanted_;
};

void place(DisplayObject& object, const Matrix& m)
{
    const double scaleX = std::hypot(m.a, m.b);
    const double scaleY = std::hypot(m.c, m.d) * (m.a * m.d - m.b * m.c < 0 ? -1 : 1);
    object.place(m.tx, m.ty);
    if (m.b == 0 && m.c == 0) {
        object.scale(m.a, m.d);
        return;
    }
    object.scale(scaleX, scaleY);
    object.rotation(std::atan2(m.b, m.a) * 180 / M_PI);
}

}

Ref<DisplayObject> Symbol::build(const Part& part) const
{
    Ref<DisplayObject> object;
    Matrix at = part.place;
    switch (part.kind) {
    case Part::Kind::drawing:
        object = make<Drawing>(part.ink, edges);
        break;
    case Part::Kind::use:
        object = art::make(part.symbol);
        break;
    case Part::Kind::part: {
        const Ref<Clip> clip = make<Clip>();
        part.inner->fill(*clip);
        object = clip;
        break;
    }
    case Part::Kind::text: {
        const Ref<TextField> field = make<TextField>();
        field->format(part.format->copy());
        field->wraps(part.wraps);
        field->size(part.box.width, part.box.height);
        field->text(part.text);
        at = at * Matrix{1, 0, 0, 1, part.box.x, part.box.y};
        object = field;
        break;
    }
    }
    place(*object, at);
    object->alpha(part.alpha);
    object->name = part.name;
    return object;
}

void Symbol::fill(Clip& clip) const
{
    clip.symbol = name;
    clip.frames_ = frames;
    clip.labels_ = labels;
    int depth = 0;
    for (const Part& part : parts) {
        const Ref<DisplayObject> object = build(part);
        const int to = part.to == 0 ? frames : part.to;
        if (frames > 1)
            clip.spans_.push_back({part.from, to, object, depth++});
        if (part.from == 1)
            clip.add(object);
    }
}

std::vector<Ref<Symbol>> readLibrary(const std::string& svg, const SvgDefinitions& sharedDefinitions)
{
    return LibraryReader(sharedDefinitions).read(readSvg(svg));
}
