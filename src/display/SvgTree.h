#pragma once

#include "display/Geometry.h"

#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

// An element of an SVG file.
struct SvgElement {
    std::string name; // without a prefix; empty: text
    std::string text;
    std::vector<std::pair<std::string, std::string>> attributes;
    std::vector<SvgElement> children;

    const std::string& operator[](std::string_view attribute) const; // empty when it has none
    void write(std::string& into) const;
};

// Throws when the text is not well formed.
SvgElement readSvg(const std::string& text);

// "translate(…) rotate(…) scale(…) matrix(…)", in the order in which they stand.
Matrix readTransform(std::string_view transform);
