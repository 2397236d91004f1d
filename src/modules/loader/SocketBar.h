#pragma once

#include "common/base/View.h"

namespace loader {

// Tells how far the loading is, as "1/2".
class SocketBar final : public View {
public:
    SocketBar();
    void show(int done, int all);
};

}
