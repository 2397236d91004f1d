#pragma once

#include "common/base/View.h"

namespace hub {

// The buttons of the main features. Those that the club's level has opened share its width.
class BottomBar final : public View {
public:
    BottomBar();

    void fit(double width);
    void updateBtns();
    void showGuideButton(bool show);

private:
    bool guide_ = false;
};

}
