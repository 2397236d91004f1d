#pragma once

#include "platform/Sound.h"

// The music and the sound effects of the whole client. One track plays at a time: the five of the club's evening after
// each other, with a pause between them, or the match track again and again. The club's setting 6 allows music, setting 7
// effects.
struct SoundUtil {
    static void playBackSound(int id = 1, int random = 1); // 1 to 5, by default any of them; 6 is the match track
    static void bgSoundStop(Task then = {}); // fades out first; a later call takes the place of `then`

    static void playPartSound(int id = 1);
    static void playPkPartSound(int kind); // one of the effects that suit a play of a match
    static void loadPartSound(int id = 1); // makes this effect and all behind it ready to be played

    static inline int curBgId = 0; // the track that was asked for
    static inline Ref<Sound> bgSound; // the track that loads or plays
};
