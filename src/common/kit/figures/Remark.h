#pragma once

#include "common/base/View.h"

// A player's speech bubble: a golden line on what he did, and one of his sayings. Its origin is its tip. It pops up as it is
// made, and leaves by itself.
class Remark final : public View {
public:
    enum Mood { boast, sulk };
    Remark(const std::string& html, Mood mood, bool toTheLeft = false);

    static constexpr double reach = 238; // from its tip to its far side
};
