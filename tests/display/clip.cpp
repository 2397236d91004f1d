/*
 * Checks how clips keep time: playing, stopping, going to frames and labels, and running the steps
 * that are tied to frames. The fixture loads one small library, and each test makes a clip from it
 * and moves the loop's clock on by whole ticks. The last test lets real time pass instead, to see
 * that a slow device still plays at full speed.
 */
#include "display/Art.h"
#include "folder.h"
#include "platform/Files.h"
#include "stage.h"

#include <numeric>
#include <thread>

namespace {

// Four frames, a tick each: a dot from 1 to 2, a flag from 3 on, and a clip of two frames inside.
class Clips : public OnStage {
protected:
    Clips()
    {
        files::setFolders(folder.path, folder.path + "/storage");
        folder.write("art/clips/library.svg", R"(<svg xmlns='http://www.w3.org/2000/svg' xmlns:inkscape='i'>
            <g id="TestInner"><g inkscape:label="frame 1"><rect width="4" height="4"/></g><g inkscape:label="frame 2"><rect width="8" height="4"/></g></g>
            <g id="TestClip">
              <g inkscape:label="frame 1-2 start"><g inkscape:label="dot"><rect width="4" height="4"/></g></g>
              <g inkscape:label="frame 3-4 waving"><g inkscape:label="flag"><rect width="4" height="4"/></g></g>
              <use href="#TestInner" inkscape:label="inner"/>
            </g></svg>)");
        EXPECT_TRUE(art::load("clips"));
    }
    const Folder folder;
    // Thirty ticks make a second.
    static void tick(int times = 1) { Loop::pass(times * 1000.0 / 30); }
};

}

TEST_F(Clips, PlayRoundAndRoundWhileTheyAreShown)
{
    const Ref<Clip> clip = art::make("TestClip");
    // The clip is not on the stage yet, so its time stands still.
    tick(3);
    EXPECT_EQ(clip->frame(), 1);
    EXPECT_EQ(clip->frames(), 4);
    stage->add(clip);
    std::string shown;
    for (int i = 0; i < 5; ++i) {
        tick();
        shown += std::to_string(clip->frame()) + (clip->find("dot") ? "d" : "") + (clip->find("flag") ? "f" : "")
            + std::to_string(clip->child<Clip>("inner")->frame()) + " ";
    }
    // The outer clip starts anew after frame 4, the inner one after frame 2, so the inner number
    // alternates: 2, 1, 2, 1, 2.
    EXPECT_EQ(shown, "2d2 3f1 4f2 1d1 2d2 ");
    clip->stop();
    // Three more ticks take the inner clip from 2 over 1 and 2 to 1.
    tick(3);
    EXPECT_EQ(clip->frame(), 2);
    EXPECT_EQ(clip->child<Clip>("inner")->frame(), 1) << "what is inside runs its own time";
}

TEST_F(Clips, GoToFramesAndLabels)
{
    const Ref<Clip> clip = stage->add(art::make("TestClip"));
    clip->stopAt("waving");
    EXPECT_TRUE(clip->find("flag"));
    EXPECT_EQ(clip->frame(), 3);
    // A number behind the end means the last frame.
    clip->stopAt(99);
    EXPECT_EQ(clip->frame(), 4);
    clip->playFrom("nowhere"); // plays on from where it is
    tick();
    EXPECT_EQ(clip->frame(), 1);
    clip->playFrom(2);
    tick();
    EXPECT_EQ(clip->frame(), 3);
    // The flag lies below the inner clip, as in the art.
    EXPECT_LT(clip->indexOf(clip->find("flag").get()), clip->indexOf(clip->find("inner").get()));
}

TEST_F(Clips, AStepRunsOnceAnArrival)
{
    const Ref<Clip> clip = stage->add(art::make("TestClip"));
    int arrived = 0;
    // The step stops the clip from within, so the ten ticks below reach frame 3 only once.
    clip->atFrame(3, [&] {
        ++arrived;
        clip->stop();
    });
    tick(10);
    EXPECT_EQ(arrived, 1);
    clip->stopAt(3); // it is there
    EXPECT_EQ(arrived, 1);
    clip->stopAt(1);
    clip->stopAt(3);
    EXPECT_EQ(arrived, 2);
    // An empty function takes the step away. The ten ticks that follow come by frame 3 three
    // times.
    clip->atFrame(3, {});
    clip->playFrom(1);
    tick(10);
    EXPECT_EQ(arrived, 2);
}

TEST_F(Clips, TakeNoLongerOnASlowDeviceAndSkipNoStep)
{
    const Ref<Clip> clip = stage->add(art::make("TestClip"));
    int ticks = 0;
    std::array<int, 4> arrived {};
    // Makes every tick cost a tenth of a second, in which three frames are due.
    clip->on(events::frame, [&] {
        ++ticks;
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
    });
    for (int frame = 1; frame <= 4; ++frame)
        clip->atFrame(frame, [&, frame] { ++arrived[std::size_t(frame - 1)]; });
    const double began = Clock::now();
    while (ticks < 8)
        Loop::passSlowly(50);
    const int played = std::accumulate(arrived.begin(), arrived.end(), 0);
    EXPECT_GE(played, 20); // of 24 in so many milliseconds; the first ticks only see that the device is slow
    EXPECT_LE(played, (Clock::now() - began) * 30 / 1000 + 2);
    // Whole rounds raise all four counts alike, and a round that is not finished adds at most one.
    // A step that was skipped time and again would fall behind.
    const auto [least, most] = std::ranges::minmax(arrived);
    EXPECT_LE(most - least, 1);
}
