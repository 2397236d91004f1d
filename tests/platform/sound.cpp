/*
 * Checks loading, length, playing and stopping of sounds against MP3 files from the test data
 * folder. The clock is in hand, so a sound's end is reached by passing time and not by waiting.
 * Tests load through the fixture, which settles the loop before handing out the sound.
 */
#include "platform/Sound.h"
#include "platform/Loop.h"

#include <gtest/gtest.h>

namespace {

struct Sounds : testing::Test {
    Sounds() { Loop::takeClockInHand(); }
    static Ref<Sound> load(const std::string& path, Sound::Kind kind = Sound::Kind::effect)
    {
        Ref<Sound> loaded;
        Sound::load(path, kind, [&](const Ref<Sound>& sound) { loaded = sound; });
        // The callback comes from the loop and not from inside load, so the loop has to settle
        // first. When loading fails, an empty Ref is returned.
        Loop::settle();
        return loaded;
    }
    static inline const std::string folder = TEST_DATA "/";
};

}

TEST_F(Sounds, KnowTheirLength)
{
    EXPECT_NEAR(load(folder + "exact.mp3")->length(), 750, 0.1);
    // Frames of many sizes and no table of contents: only counting helps.
    EXPECT_NEAR(load(folder + "untagged.mp3")->length(), 792, 0.1);
}

TEST_F(Sounds, ThatAreMissingOrBrokenAreNamed)
{
    // This source file serves as the one that exists but holds no sound.
    for (const std::string& path : {folder + "none.mp3", std::string(__FILE__)}) {
        std::string reported;
        reportTo([&](const std::string& line) { reported += line; });
        EXPECT_FALSE(load(path));
        reportTo({});
        EXPECT_NE(reported.find(path), std::string::npos) << reported;
    }
}

TEST_F(Sounds, LastAsLongAsTheFile)
{
    std::string heard;
    // Nobody holds this sound after the line. It must keep itself alive while it plays and still
    // tell its end.
    load(folder + "exact.mp3")->play(1, [&] { heard += "first "; });
    const Ref<Sound> second = load(folder + "exact.mp3");
    Loop::pass(100);
    EXPECT_TRUE(second->play(0.5, [&] { heard += "second "; }));
    EXPECT_FALSE(second->play(1, {})) << "it plays already";
    const Ref<Sound> stopped = load(folder + "exact.mp3");
    stopped->play(1, [&] { heard += "stopped "; });
    // 100 + 649 = 749, just short of the length of 750; 2 more reach the end of the first. The
    // second began at 100 and ends at 850.
    Loop::pass(649);
    EXPECT_EQ(heard, "");
    Loop::pass(2);
    EXPECT_EQ(heard, "first ");
    // Stopped at 751, before its own end at 850, so its callback must never run.
    stopped->stop();
    Loop::pass(1000);
    EXPECT_EQ(heard, "first second ");
}

TEST_F(Sounds, OneMusicTrackAtATime)
{
    const Ref<Sound> one = load(folder + "exact.mp3", Sound::Kind::music), two = load(folder + "exact.mp3", Sound::Kind::music);
    EXPECT_TRUE(one->play(1, {}));
    // Only music is limited to one at a time; an effect may play beside it.
    EXPECT_TRUE(load(folder + "exact.mp3")->play(1, {}));
    EXPECT_FALSE(two->play(1, {}));
    one->stop();
    EXPECT_TRUE(two->play(1, {}));
    two->stop();
}

TEST_F(Sounds, AStoppedOneNeverTellsThatItIsLoaded)
{
    bool told = false;
    Sound::load(folder + "exact.mp3", Sound::Kind::music, [&](const Ref<Sound>&) { told = true; })->stop();
    Loop::settle();
    EXPECT_FALSE(told);
}
