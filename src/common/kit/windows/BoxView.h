#pragma once

#include "common/base/View.h"

// A dialog that stands in the modal box, with its buttons in the box's own row. They do not close the box by themselves.
class BoxView : public View {
public:
    using View::View;

    void open(const Value& title = 1);
    void close() const; // unless the box shows something else by now

protected:
    void addBoxButton(const std::string& name, const std::string& caption, Task act, std::string_view art = "Source_GeneralBtn");

private:
    std::vector<Ref<DisplayObject>> buttons_;
};
