#pragma once

#include "display/Clip.h"
#include "display/Drawing.h"
#include "display/KeyFrames.h"
#include "display/TextField.h"

// One child of an art symbol.
struct SymbolPart {
    enum class Kind { drawing, part, use, text } kind = Kind::drawing;
    std::string name;
    KeyFrames::Rest rest;
    KeyFrames keys;
    int from = 1, to = 0; // frames; to 0: all
    Ref<Ink> ink; // drawing
    Ref<Symbol> inner; // part
    std::string symbol; // use: the name of another symbol
    Rect box; // text: its size; use: the size that it is stretched to, where that is not 0
    Ref<TextFormat> format;
    std::string text;
    bool wraps = false;

    bool shownIn(int frame) const { return frame >= from && (to == 0 || frame <= to); }
};

// An art symbol as read from its library: what an instance is made of.
class Symbol final : public Counted {
public:
    // Gives a clip its art. Of art that it had before, the parts whose names come again stay the objects that they are.
    void fill(Clip& clip) const;
    // Makes the clip's children those of its frame. A part that the code took away stays away until the art brings it anew.
    static void showFrame(Clip& clip, int frameBefore);

    std::string name;
    std::vector<SymbolPart> parts; // from the bottom to the top
    int frames = 1;
    Clip::End end = Clip::End::goesRound;
    std::vector<Clip::Label> labels;
    Edges edges; // of its drawings
};
