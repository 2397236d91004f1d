#pragma once

#include "display/Art.h"
#include "display/Shape.h"

namespace rookie {

// The spot to tap, with the hand that taps it. The script command `guided` taps there too.
class TapHint final : public Container {
public:
    explicit TapHint(bool withHand = true)
    {
        deaf = true;
        const Ref<Shape> spot = add(make<Shape>());
        spot->name = "spot";
        spot->rect({-1, -1, 2, 2}, {0xffffff, 0});
        if (withHand)
            add(art::make("Rookie_clickEffect"))->name = "Rookie_clickEffect";
    }
};

}
