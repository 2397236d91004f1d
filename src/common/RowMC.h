#pragma once

#include "display/Clip.h"

// One row of a list, with a highlight under the pointer if it has one.
class RowMC : public Clip {
public:
    RowMC() = default;
    explicit RowMC(std::string_view symbol) : Clip(symbol) {}

    bool isme = false; // it stands for the manager's own club, and goes first
    Ref<Clip> onBack;
    void setBack(const Ref<Clip>& highlight, double x = -10000, double y = -10000, double width = 0, double height = 0);
};
