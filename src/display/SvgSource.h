#pragma once

#include "display/Drawing.h"

#include <map>
#include <string>

struct _RsvgHandle;

// The drawings of one library file, each a layer of one document.
struct Ink::Source {
    explicit Source(const std::string& svg);
    ~Source();
    Source(const Source&) = delete;
    Source& operator=(const Source&) = delete;

    Rect measure(const std::string& id) const;
    Ref<Pixels> draw(const std::string& id, const Rect& area, double scale) const;
    // How far filters draw beyond the measure.
    double reach(const std::string& id) const { return filtered.count(id) ? 32 : 0; }

    std::map<std::string, bool> filtered;
    // Art may lie left of and above its origin; the document's origin is moved so that nothing is cut.
    static constexpr double offset = 4000, span = 12000;

private:
    _RsvgHandle* handle_;
};
