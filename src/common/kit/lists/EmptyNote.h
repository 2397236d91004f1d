#pragma once

#include "common/base/View.h"

// What a list says in place of rows. It can be read on any ground, and takes no touch. Screens get it by View::sayEmpty.
class EmptyNote final : public View {
public:
    EmptyNote(const std::string& text, double widest); // a longer text gets smaller letters
};
