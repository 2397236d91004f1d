#pragma once

#include "common/base/View.h"

// A dialog that stands in the modal box, with its buttons in the box's own row. They do not close the box by themselves.
class BoxView : public View {
public:
    using View::View;

    void open(const Counted* owner, const Value& title = 1); // in its turn; it goes with the owner
    void close() const; // also while it waits

protected:
    void addBoxButton(const std::string& name, const std::string& caption, Task act, std::string_view art = "Source_GeneralBtn");
    void takeText(const Ref<TextField>& field); // has the keyboard as soon as the box shows

private:
    std::vector<Ref<DisplayObject>> buttons_;
};
