#pragma once

#include "display/Clip.h"
#include "display/TextField.h"

// A button with a skin of its own for each of its two states. Its owner listens for the click and selects one button of its
// set at a time.
class BaseButton final : public Clip {
public:
    void upSkin(const Ref<DisplayObject>& skin); // shown at once
    void overSkin(const Ref<DisplayObject>& skin); // while it is selected
    void text(const std::string& html);
    void setTxtPos(double x = 0, double y = 0);
    void selected(bool selected);

    int index = 0; // the owner's own

private:
    Ref<DisplayObject> upSkin_, overSkin_;
    Ref<Clip> caption_;
};
