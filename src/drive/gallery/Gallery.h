#pragma once

#include "display/Clip.h"

class GeneralBtn;

// Shows every piece of the interface kit in each of its states, a page a family, to be looked at and tapped.
//
// A new page is a function in one of the Gallery….cpp files that puts its pieces down, and a line in the table of pages.
class Gallery final : public Clip {
public:
    Gallery();
    static std::vector<std::string> pages();
    void open(const std::string& page);

    // Puts a piece at the next free place, from left to right and from the top down, with its state written below.
    template <class T>
    Ref<T> show(const std::string& state, const Ref<T>& piece)
    {
        put(state, piece);
        return piece;
    }
    void newLine();
    static Ref<GeneralBtn> button(const std::string& text, const char* art = "Source_GeneralBtn");

    std::vector<Ref<DisplayObject>> shown; // the pieces of the page

private:
    void put(const std::string& state, const Ref<DisplayObject>& piece);
    double x_ = 0, y_ = 0, bottom_ = 0;
};
