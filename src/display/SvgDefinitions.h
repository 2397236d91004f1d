#pragma once

#include "display/SvgTree.h"

// The colours, gradients, filters and styles that drawings may name.
class SvgDefinitions {
public:
    // Takes what stands in the <defs> and <style> elements directly under the root.
    void add(const SvgElement& root);
    bool has(const std::string& id) const;
    // What a piece of SVG names, and what that names in turn. Most name little, and a short document is read fast.
    std::string neededBy(const std::string& svg) const;

private:
    struct Definition {
        std::string reference; // "#press"; empty: always needed
        std::string markup;
    };
    std::vector<Definition> all_;
};
