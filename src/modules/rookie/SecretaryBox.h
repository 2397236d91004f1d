#pragma once

#include "common/base/View.h"

namespace rookie {

// A box out of which the club's secretary speaks.
class SecretaryBox : public View {
public:
    static std::string secName();

    void keepClearOf(const Rect& taken); // it stands in the middle of the screen, or as far from that as it must

protected:
    explicit SecretaryBox(std::string_view symbol);
    void say(std::string_view field, const std::string& html); // in the middle of the field's height
};

}
