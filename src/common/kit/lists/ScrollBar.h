#pragma once

#include "display/Clip.h"

// A thin bar of three pieces that grows in the middle. It stands; turned by a quarter, it lies.
class ScrollBar final : public Container {
public:
    // An art symbol with the parts mc_top, mc_middle and mc_bottom, one below the other.
    explicit ScrollBar(std::string_view art);

    double thickness() const { return thickness_; }
    double length() const { return length_; }
    void length(double length);

private:
    Ref<Clip> middle_, bottom_;
    double thickness_ = 0, cap_ = 0, full_ = 0, length_ = -1;
};
