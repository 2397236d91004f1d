#pragma once

#include "display/Clip.h"
#include "display/TextField.h"

// One choice of a RadioGroup.
class Radio final : public Clip {
public:
    // Width 0: as wide as the label.
    Radio(const std::string& label, Value value, const std::string& color = "#ffffff", double width = 0);

    const Ref<Clip> u;
    const std::string key; // the label
    const Value val;
    const Ref<DisplayObject> check; // the tick
};
