#pragma once

#include "display/Clip.h"

// One row of a list, with a highlight under the pointer if it has one.
class RowMC : public Clip {
public:
    RowMC() = default;
    explicit RowMC(std::string_view symbol) : Clip(symbol) {}

    bool isme = false; // it stands for the manager's own club, and goes first
    Ref<Clip> onBack;
    static constexpr double keep = -10000; // the highlight's own place
    void setBack(const Ref<Clip>& highlight, double x = keep, double y = keep, double width = 0, double height = 0);
};
