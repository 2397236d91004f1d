#pragma once

#include "display/Container.h"
#include "display/Tween.h"

#include <vector>

// A thin progress bar. Its fill is the child "RebShape"; owners may change its width.
class GradualBar final : public Container {
public:
    GradualBar() { name = "Progress_Bar"; }
    void init(int percent, double width = 85, double height = 4, bool animate = true, bool withBack = true,
        const std::vector<unsigned>& colors = {});

private:
    Ref<Tween> growing_;
};
