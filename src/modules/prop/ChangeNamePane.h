#pragma once

#include "common/kit/windows/BoxView.h"

namespace prop {

// What the modal box shows to rename the club.
class ChangeNamePane final : public BoxView {
public:
    ChangeNamePane();

    Signal<const std::string&> onName; // one that may be asked for
    void showError(const std::string& text) { write("errorTxt", text); }

private:
    void check();
};

}
