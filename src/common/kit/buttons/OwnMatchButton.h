#pragma once

#include "common/base/View.h"

// Pulses while the club's match is on, and leads to it. Without a caption it names the kind of the match.
class OwnMatchButton final : public View {
public:
    explicit OwnMatchButton(const std::string& caption = "");
};
