/*
 * Shows stamina by a bar's colour and length: with w at 84, a stamina of 75 shows "tired", 63
 * wide.
 */
#include "common/kit/figures/PlayerBlood.h"

namespace {
constexpr double fresh = 80, tired = 60; // from here on
}

PlayerBlood::PlayerBlood(double width)
    : Clip("PlayerBlood")
    , w(width)
    , redblood_(child<Container>("redblood"))
{
    name = "blood";
    child<DisplayObject>("back")->width(w);
    power(100);
}

void PlayerBlood::power(double stamina)
{
    // The colour goes by the raw value and only the width is clamped.
    redblood_->find("fresh")->visible(stamina >= fresh);
    redblood_->find("tired")->visible(stamina >= tired && stamina < fresh);
    redblood_->find("spent")->visible(stamina < tired);
    redblood_->width(std::clamp(stamina, 0.0, 100.0) / 100 * w);
}
