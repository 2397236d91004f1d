#pragma once

#include "display/Geometry.h"
#include "platform/Screen.h"

#include <string>

struct _RsvgHandle;

// An SVG document that can be measured and drawn. Whatever is looked at through opacity, a filter or a mask costs memory of
// the whole document's size while it is drawn or measured: so drawings get documents of their own, and what is measured
// goes through plain() first.
class SvgSource {
public:
    explicit SvgSource(const std::string& svg); // throws when it cannot be read
    ~SvgSource();
    SvgSource(const SvgSource&) = delete;
    SvgSource& operator=(const SvgSource&) = delete;

    // What an element covers, without the reach of filters.
    Rect measure(const std::string& id) const;
    void draw(_cairo_surface* surface) const; // fills it, on any thread; throws when it cannot

    // The same shapes without opacity, filters, masks and shades.
    static std::string plain(const std::string& svg);
    // Art may lie left of and above its origin; a document to measure in starts this far before it.
    static constexpr double offset = 4000, span = 12000;

private:
    _RsvgHandle* handle_;
};
