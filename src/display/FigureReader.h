#pragma once

#include "display/Figure.h"
#include "display/SvgTree.h"

#include <map>
#include <span>

// Makes figures of the elements of one SVG file. It knows shapes, paths, groups, <use>, plain texts, straight and round
// gradients, opacity and clip paths. It throws at what else would change the look: filters, masks, patterns, style sheets.
class FigureReader {
public:
    // Elements may name what stands in their file, and else in the shared one. Both have to outlive the reader.
    FigureReader(const SvgElement& file, const SvgElement& shared);

    // Elements as they look in these groups, the outermost first.
    Figure read(std::span<const SvgElement> elements, std::span<const SvgElement> groups = {});

private:
    struct Style;
    struct Colors {
        std::shared_ptr<const Gradient> gradient;
        Matrix place;
        bool ofBox; // its coordinates are parts of the shape's box
    };
    void note(const SvgElement& outer);
    const SvgElement& named(std::string_view link) const;
    Figure read(std::span<const SvgElement> elements, std::span<const SvgElement> groups, const Style& style);
    Figure begin(const SvgElement& element, Style& style);
    void apply(std::string_view property, std::string_view value, Figure& figure, Style& style);
    void add(const SvgElement& element, Style style, Figure& group);
    void addShape(Outline outline, const Style& style, Figure& figure);
    std::optional<Figure::Paint> paintOf(std::string_view paint, double alpha, const Rect& box);
    const Colors& colorsOf(const SvgElement& gradient);
    std::shared_ptr<const Outline> clipOf(const SvgElement& clipPath) const;

    std::map<std::string_view, const SvgElement*> named_;
    std::map<const SvgElement*, Colors> colors_;
    int depth_ = 0;
};
