#include "engine/SoundMediator.h"

#include "common/util/SoundUtil.h"

SoundMediator::SoundMediator()
    : Mediator("soundMediator", nullptr, "Engine")
{
    on("playBgSound", &SoundMediator::respondToPlayBgSound);
    on("stopBgSound", &SoundMediator::respondToStopBgSound);
    on("loadPartSound", &SoundMediator::respondToLoadPartSound);
    on("playPartSound", &SoundMediator::respondToPlayPartSound);
    on("playPkPartSound", &SoundMediator::respondToPlayPkPartSound);
}

void SoundMediator::respondToPlayBgSound(Value track)
{
    SoundUtil::playBackSound(track.none() ? 1 : track.integer());
}

void SoundMediator::respondToStopBgSound()
{
    SoundUtil::bgSoundStop();
}

void SoundMediator::respondToLoadPartSound()
{
    SoundUtil::loadPartSound();
}

void SoundMediator::respondToPlayPartSound(int effect)
{
    SoundUtil::playPartSound(effect);
}

void SoundMediator::respondToPlayPkPartSound(int play)
{
    SoundUtil::playPkPartSound(play);
}
