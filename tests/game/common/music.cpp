#include "common/Global.h"
#include "common/util/SoundUtil.h"
#include "folder.h"
#include "platform/Files.h"
#include "records/club.h"

#include <gtest/gtest.h>

namespace {

class Music : public testing::Test {
protected:
    Music()
    {
        Loop::takeClockInHand();
        files::setFolders(APPLICATION_FILES, folder.path);
        Global::myTeamInfo = make<TeamData>();
        listening = Sound::onPlay.add([this](const std::string& path) { heard.push_back(path.substr(path.rfind('/') + 1)); });
    }
    ~Music() override
    {
        settings(0, 0);
        SoundUtil::bgSoundStop();
        Loop::pass(2000);
        Global::myTeamInfo = nullptr;
    }
    static void settings(int music, int effects)
    {
        Global::myTeamInfo->config = "{\"s6\":" + std::to_string(music) + ",\"s7\":" + std::to_string(effects) + "}";
    }
    std::vector<std::string> take() { return std::exchange(heard, {}); }
    static double volume() { return SoundUtil::bgSound->volume(); }

    Folder folder;
    std::vector<std::string> heard;
    Listening listening;
};

using Names = std::vector<std::string>;

}

TEST_F(Music, ATrackFadesInAndOutAndTheNextFollowsAfterAPause)
{
    SoundUtil::playBackSound(5, 0);
    Loop::settle();
    EXPECT_EQ(take(), Names {"beijing5.mp3"});
    EXPECT_EQ(volume(), 0);
    Loop::pass(2500);
    EXPECT_DOUBLE_EQ(volume(), 0.5);
    Loop::pass(2500);
    EXPECT_DOUBLE_EQ(volume(), 1);
    const double ticks = std::floor(SoundUtil::bgSound->length() / 50);
    Loop::pass(ticks * 50 - 5000 - 2500);
    EXPECT_DOUBLE_EQ(volume(), 0.5);
    Loop::pass(2600);
    EXPECT_FALSE(SoundUtil::bgSound);
    Loop::pass(19'800);
    EXPECT_EQ(take(), Names {});
    Loop::pass(200);
    EXPECT_EQ(take(), Names {"beijing1.mp3"});
    Loop::pass(120'000);
    EXPECT_EQ(take(), Names {"beijing2.mp3"});

    settings(0, 1); // what plays goes on, and nothing follows
    SoundUtil::playBackSound();
    EXPECT_TRUE(SoundUtil::bgSound);
    Loop::pass(200'000);
    EXPECT_EQ(take(), Names {});
}

TEST_F(Music, TheMatchTrackComesAgainAtOnce)
{
    SoundUtil::playBackSound(6);
    Loop::pass(59'990);
    EXPECT_EQ(take(), Names {"bisai.mp3"});
    Loop::pass(20);
    EXPECT_EQ(take(), Names {"bisai.mp3"});
    EXPECT_EQ(SoundUtil::curBgId, 6);
    for (int i = 0; i < 20; ++i) {
        SoundUtil::playBackSound();
        Loop::pass(2000);
        EXPECT_NE(take(), Names {"bisai.mp3"}) << "asked for one of the evening";
    }
}

TEST_F(Music, AStopFadesOutAndOnlyTheLastWishCounts)
{
    SoundUtil::playBackSound(6);
    Loop::pass(10'000);
    SoundUtil::bgSoundStop();
    Loop::pass(1000);
    EXPECT_DOUBLE_EQ(volume(), 0.5);
    SoundUtil::playBackSound(3, 0); // fades from full volume once more
    Loop::pass(20);
    EXPECT_DOUBLE_EQ(volume(), 0.99);
    Loop::pass(1000);
    take();
    SoundUtil::playBackSound(4, 0);
    Loop::pass(1999);
    EXPECT_EQ(take(), Names {});
    Loop::pass(1);
    EXPECT_EQ(take(), Names {"beijing4.mp3"});
    SoundUtil::playBackSound(2, 0);
    Loop::pass(1000);
    SoundUtil::bgSoundStop();
    Loop::pass(60'000);
    EXPECT_EQ(take(), Names {});
    EXPECT_FALSE(SoundUtil::bgSound);

    SoundUtil::playBackSound(2, 0);
    SoundUtil::playBackSound(1, 0); // the first was still loading
    Loop::settle();
    EXPECT_EQ(take(), Names {"beijing1.mp3"});
}

TEST_F(Music, EffectsSoundOnceTheyAreLoadedAndAllowed)
{
    SoundUtil::playPartSound(1);
    Loop::settle();
    EXPECT_EQ(take(), Names {}) << "not loaded yet";
    files::setFolders(folder.path, folder.path);
    SoundUtil::loadPartSound(); // no files there
    Loop::settle();
    files::setFolders(APPLICATION_FILES, folder.path);
    SoundUtil::loadPartSound(3);
    Loop::settle();
    for (const int id : {0, 1, 2, 3, 17, 18})
        SoundUtil::playPartSound(id);
    Loop::settle();
    EXPECT_EQ(take(), (Names {"upgrade.mp3", "boos.mp3"}));

    const std::vector<Names> plays {{"inball.mp3", "cheers.mp3", "dunk.mp3"}, {"playboard.mp3", "whistle.mp3"}, {"cap.mp3"},
        {"playboard.mp3"}, {"inball.mp3", "cheers.mp3"}, {"boos.mp3"}, {"whistle.mp3"}};
    const int kinds[] = {0, 0, 0, 0, 1, 2, 3, 4, 4, 4, 4, 1, 2, 3, 5, 5, 6, 6};
    for (int kind = 0; kind < 18; ++kind) {
        const Names& wanted = plays[static_cast<std::size_t>(kinds[kind])];
        Names found;
        for (int i = 0; i < 200 && (i < 8 || found.size() < wanted.size()); ++i) {
            SoundUtil::playPkPartSound(kind);
            Loop::pass(5000);
            const Names one = take();
            ASSERT_EQ(one.size(), 1u);
            EXPECT_NE(std::find(wanted.begin(), wanted.end(), one[0]), wanted.end()) << kind << one[0];
            if (std::find(found.begin(), found.end(), one[0]) == found.end())
                found.push_back(one[0]);
        }
        EXPECT_EQ(found.size(), wanted.size()) << kind;
    }
    for (int i = 0; i < 50; ++i) {
        SoundUtil::playPkPartSound(5);
        SoundUtil::playPkPartSound(14);
        SoundUtil::playPartSound(3);
    }
    Loop::settle();
    EXPECT_EQ(take(), (Names {"cap.mp3", "boos.mp3", "upgrade.mp3"})) << "the plays and news of half a minute, after a stall";
    Loop::pass(150);
    SoundUtil::playPartSound(3);
    Loop::settle();
    EXPECT_EQ(take(), Names {"upgrade.mp3"}) << "tapped anew at once";
    SoundUtil::playPkPartSound(18);
    SoundUtil::playPkPartSound(-1);
    settings(1, 0);
    SoundUtil::playPartSound(3);
    Global::myTeamInfo = nullptr;
    SoundUtil::playPartSound(3);
    SoundUtil::playBackSound();
    Loop::settle();
    EXPECT_EQ(take(), Names {});
    Global::myTeamInfo = make<TeamData>();
}
