#pragma once

#include "display/Clip.h"
#include "display/Drawing.h"
#include "display/SvgDefinitions.h"
#include "display/TextField.h"

// An art symbol as read from its library: what an instance is made of.
class Symbol final : public Counted {
public:
    // Fills a clip that has no art of its own yet.
    void fill(Clip& clip) const;

    struct Part {
        enum class Kind { drawing, part, use, text } kind;
        std::string name;
        Matrix place;
        double alpha = 1;
        int from = 1, to = 0; // frames; to 0: all
        Ref<Ink> ink;         // drawing
        Ref<Symbol> inner;    // part
        std::string symbol;   // use: the name of another symbol
        Rect box;             // text
        Ref<TextFormat> format;
        std::string text;
        bool wraps = false;
    };
    std::string name;
    std::vector<Part> parts; // from the bottom to the top
    int frames = 1;
    std::vector<Clip::Label> labels;
    Edges edges; // of its drawings

private:
    Ref<DisplayObject> build(const Part& part) const;
};

// Reads the symbols of a library file.
std::vector<Ref<Symbol>> readLibrary(const std::string& svg, const SvgDefinitions& sharedDefinitions);
