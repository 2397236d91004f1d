#pragma once

#include "display/Clip.h"
#include "display/TextField.h"

// A text field with a hint and a search button.
class SearchBox : public Container {
public:
    SearchBox();

    // The search gets the text, or nothing while the field shows the hint.
    void init(std::function<void(const std::string&)> search = {}, const std::string& hint = "", double x = 0, double y = 0);
    void onSearch();
    void onFocusIn();
    void onFocusOut();

    std::string text() const { return txt_->text(); }
    std::string keyword() const { return text() == defaultText ? "" : text(); }
    void text(const std::string& text);
    using DisplayObject::width;
    void width(double width) override; // the field gives or takes the room; the button keeps its size

    std::function<void(const std::string&)> searchFun;
    std::string defaultText; // the hint
    const Ref<Clip> u;

protected:
    Ref<TextField> txt_;

private:
    Ref<TextFormat> written_, hint_;
};
