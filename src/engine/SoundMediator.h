#pragma once

#include "common/base/Mediator.h"

// Plays the music and the effects that modules ask "Engine/*" for.
class SoundMediator final : public Mediator {
public:
    SoundMediator();
    void respondToPlayBgSound(Value track); // none: any of the evening's
    void respondToStopBgSound();
    void respondToLoadPartSound();
    void respondToPlayPartSound(int effect);
    void respondToPlayPkPartSound(int play);
};
