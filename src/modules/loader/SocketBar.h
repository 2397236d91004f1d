#pragma once

#include "display/Clip.h"

namespace loader {

// Tells how far the loading is, as "1/2".
class SocketBar final : public Clip {
public:
    explicit SocketBar(const std::string& label);
    void show(int done, int all);

private:
    const Ref<Clip> u;
};

}
