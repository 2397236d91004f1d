#pragma once

#include "common/base/View.h"

// Pulses while the club's match is on, and leads to it. Its caption names the kind of the match: "league_pk", "bei_pk" or
// "normal_pk" of the given words.
class OwnMatchButton final : public View {
public:
    explicit OwnMatchButton(Words captions);
};
