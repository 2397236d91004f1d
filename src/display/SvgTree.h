#pragma once

#include "display/Geometry.h"

#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// An element of an SVG file.
struct SvgElement {
    std::string name; // without a prefix; empty: the letters in a <text>
    std::string text;
    std::vector<std::pair<std::string, std::string>> attributes;
    std::vector<SvgElement> children;

    const std::string& operator[](std::string_view attribute) const; // empty when it has none
    // A property may stand in an attribute of its own or in the style, which comes last and holds.
    void eachProperty(const std::function<void(std::string_view name, std::string_view value)>& take) const;
    std::string_view property(std::string_view name) const; // empty when it has none
    const std::string& link() const; // its href
};

// Reads the numbers of a path or a list one after another. Throws where one is wanted and none stands.
class SvgNumbers {
public:
    explicit SvgNumbers(std::string_view text)
        : all_(text)
        , rest_(text)
    {
    }
    bool ended();
    char letter(); // takes the letter that comes next; 0 when something else does
    double next();
    bool flag(); // one digit

private:
    double first(std::size_t characters);

    std::string_view all_, rest_;
};

// Throws when the text is not well formed, or nests deeper than 200 elements.
SvgElement readSvg(const std::string& text);

// "translate(…) rotate(…) scale(…) skewX(…) matrix(…)", in the order in which they stand.
Matrix readTransform(std::string_view transform);
