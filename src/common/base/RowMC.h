#pragma once

#include "common/base/View.h"

// One row of a list, with a highlight under the pointer if it has one.
class RowMC : public View {
public:
    using View::View;

    bool isme = false; // it stands for the manager's own club, and goes first
    Ref<Clip> onBack;
    static constexpr double keep = -10000; // the highlight's own place
    void setBack(const Ref<Clip>& highlight, double x = keep, double y = keep, double width = 0, double height = 0);
};
