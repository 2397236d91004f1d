/*
 * Checks what depends on time: dates and durations in words, cool-downs, a countdown, a rolling
 * number and the playing of clips. Loop::pass lets a given time go by while callbacks count or
 * write down what happens, so the expected values follow from the milliseconds passed. The clips
 * come from a small film that is drawn here.
 */
#include "common/Global.h"
#include "common/util/DateFormatUtil.h"
#include "common/util/EffectUtil.h"
#include "common/util/MCTool.h"
#include "common/util/SecondTicks.h"
#include "common/util/StateUtil.h"
#include "display/Art.h"
#include "folder.h"
#include "platform/Files.h"
#include "platform/Uptime.h"
#include "stage.h"

#include <ctime>

namespace {

// Sets the time zone for the process, so that the expected hours hold on a machine anywhere, and
// gives the units one-letter words, so that 65 seconds read 1m5s. The words are shared with the
// client and are emptied at the end.
class Times : public OnStage {
protected:
    Times()
    {
        ::setenv("TZ", "Asia/Shanghai", 1);
        ::tzset();
        Global::publicWord = {{"Day", "d"}, {"Hour", "h"}, {"Minute", "m"}, {"Second", "s"}};
    }
    ~Times() override { Global::publicWord = Value::emptyTable(); }
    const Folder folder;
};

constexpr double hour = 3'600'000;

}

TEST_F(Times, ADateInEachPattern)
{
    const double date = 1709600823000; // 5 March 2024, 09:07:03
    for (const auto& [pattern, text] : std::map<std::string, std::string> {
             {"yyyy-MM-dd", "2024-03-05"},
             {"yyyy-MM-dd HH:mm", "2024-03-05 09:07"},
             {"yyyy-MM-dd HH:mm:ss", "2024-03-05 09:07:03"},
             {"MM月dd日", "03月05日"},
             {"MM月dd日 HH:mm", "03月05日 09:07"},
             {"yyyy年MM月dd日", "2024年03月05日"},
             {"HH:mm", "09:07"},
             {"MM-dd", "03-05"},
             {"HH:mm:ss", "09:07:03"},
             {"yyyy", "date Valifdate"},
         })
        EXPECT_EQ(DateFormatUtil(pattern).format(date), text);
    EXPECT_EQ(DateFormatUtil("HH:mm").format(1e300).size(), 5U);
    std::string parts;
    for (int part = 0; part <= 7; ++part)
        parts += std::to_string(DateFormatUtil::getDatePart(date, part)) + " ";
    EXPECT_EQ(parts, "0 2024 3 5 9 7 3 0 ");
}

TEST_F(Times, DurationsInWords)
{
    struct Case {
        double milliseconds;
        const char *less, *minute, *count;
    };
    // Parts of a second are dropped, and a time below zero counts as none. The second and third
    // form leave out whole hours: 49 hours and 61 seconds are 2d1h1m1s in the first, but 1m1s and
    // 1:1 in the others.
    for (const Case& one : {
             Case {0, "0s", "0m0s", "0:0"},
             Case {-65'000, "0s", "0m0s", "0:0"},
             Case {7'000, "7s", "7s", "7"},
             Case {65'999, "1m5s", "1m5s", "1:5"},
             Case {120'000, "2m0s", "2m", "2"},
             Case {hour, "1h0m0s", "0m0s", "0:0"},
             Case {24 * hour, "1d0h0m0s", "0m0s", "0:0"},
             Case {49 * hour + 61'000, "2d1h1m1s", "1m1s", "1:1"},
             Case {1e300, "100000000d0h0m0s", "0m0s", "0:0"},
         }) {
        EXPECT_EQ(DateFormatUtil::getLessTime(one.milliseconds), one.less);
        EXPECT_EQ(DateFormatUtil::getCountMinute(one.milliseconds), one.minute);
        EXPECT_EQ(DateFormatUtil::getLessCountTime(one.milliseconds), one.count);
    }
    EXPECT_EQ(DateFormatUtil::getMinuteSecond(125'000) + DateFormatUtil::getMinuteSecond(125'000, 2)
            + DateFormatUtil::getMinuteSecond(125'000, 3),
        "25");
}

TEST_F(Times, UntilADayAfterAMoment)
{
    const double now = Clock::date();
    EXPECT_EQ(DateFormatUtil::getCountDown(now - 24 * hour), "已过期");
    // A whole day left shows as one second less. Minutes and seconds are filled up to two digits,
    // the hours are not.
    EXPECT_EQ(DateFormatUtil::getCountDown(now), "23h59m59s");
    EXPECT_EQ(DateFormatUtil::getCountDown(now - 21 * hour + 65'000), "3h01m05s");
}

TEST_F(Times, CoolDownsAreNewAfterALogin)
{
    StateUtil::changePlayerTimer->repeatCount = StateUtil::ctimeCount;
    StateUtil::changePlayerTimer->start();
    StateUtil::isInputPwd = true;
    StateUtil::secondPwd = "secret";
    Loop::pass(3000);
    EXPECT_EQ(StateUtil::changePlayerTimer->currentCount(), 3);
    EXPECT_EQ(StateUtil::getChangePlayerTime(), 20);
    // Stops the timer in the middle of its count and forgets the second password, so neither
    // reaches the next login.
    StateUtil::init();
    EXPECT_FALSE(StateUtil::changePlayerTimer->running());
    EXPECT_EQ(StateUtil::getChangePlayerTime(), 0);
    EXPECT_EQ(StateUtil::stopPkTimer->repeatCount, 10);
    EXPECT_FALSE(StateUtil::isInputPwd);
    EXPECT_EQ(StateUtil::secondPwd, "");
}

TEST_F(Times, ACountdownGoesOnWhileTheDeviceSleeps)
{
    SecondTicks countdown;
    std::string seen;
    // The callback gets the seconds passed, not the number of calls. After 2 seconds, 300 asleep
    // and 1 more it hears 303, with 600 - 303 = 297 left; the long sleep overshoots and is cut to
    // 600, and the end comes once.
    countdown.start(
        stage.get(), 600, [&](int passed) { seen += std::to_string(passed) + " "; }, [&] { seen += "end "; });
    Loop::pass(2000);
    Uptime::sleep(300'000);
    Loop::pass(1000);
    EXPECT_EQ(countdown.left(), 297);
    Uptime::sleep(3'600'000);
    Loop::pass(3000);
    EXPECT_EQ(seen, "0 1 2 303 600 end ");
}

TEST_F(Times, ANumberRollsToItsTarget)
{
    files::setFolders(APPLICATION_FILES, folder.path);
    art::load("common");
    const Ref<TextField> field = stage->add(make<TextField>());
    int ends = 0;
    const auto shown = [&](int steps) {
        std::string texts;
        for (; steps > 0; --steps) {
            Loop::pass(10);
            texts += field->text() + " ";
        }
        return texts;
    };
    const auto roll
        = [&](int from, int to) { return EffectUtil::numScroll(field, from, to, "万", "#ffffff", 100, 20, [&] { ++ends; }); };
    // Strides of 100 are taken as long as they do not pass the target, then steps of 1: after 202
    // another 48 steps reach 250.
    roll(0, 250);
    EXPECT_EQ(field->text(), "0万");
    EXPECT_EQ(shown(4), "100万 200万 201万 202万 ");
    field->text("other"); // it does not read its number there
    shown(48);
    EXPECT_EQ(field->text(), "250万");
    EXPECT_EQ(ends, 1);
    const TimerId down = roll(250, -7);
    EXPECT_EQ(shown(3), "150万 50万 49万 ");
    cancel(down);
    EXPECT_EQ(shown(1), "49万 ");
    EXPECT_EQ(roll(5, 5), 0u);
    EXPECT_EQ(ends, 1);
    // 600 strides of 100 would cover just 60,000, so a way as long as this needs longer ones.
    roll(9'000'000, 3);
    shown(600);
    EXPECT_EQ(field->text(), "3万");
}

namespace {

// Ten frames, with labels at 1, 4 and 8, and another clip inside from frame 4 on.
Ref<Clip> film(const Folder& folder)
{
    // The folders are set for each test, but a loaded film outlasts the test, so it is written and
    // loaded once.
    files::setFolders(folder.path, folder.path + "/storage");
    if (!art::has("Film")) {
        // The layer names tell the frames: "frame 8-10" makes the film ten frames long, and the
        // ball, with five frames of its own, is there from 4 to 10.
        folder.write("art/films/library.svg", R"svg(<svg xmlns="http://www.w3.org/2000/svg" xmlns:inkscape="i"><g id="Film">
            <g inkscape:label="frame 1 run"/><g inkscape:label="frame 4 jump"/><g inkscape:label="frame 8-10 land"/>
            <g inkscape:label="frame 4-10"><g inkscape:label="ball"><g inkscape:label="frame 1-5"/></g></g></g></svg>)svg");
        art::load("films");
    }
    return art::make("Film");
}

}

TEST_F(Times, ClipsPlayThroughAndRest)
{
    const Ref<Clip> clip = stage->add(film(folder));
    int ends = 0;
    MCTool::playMC(clip, 2, [&] { ++ends; });
    // Two rounds of ten frames are 19 steps, about 633 ms at 30 frames a second; 20 ms before that
    // the end is not yet due.
    Loop::pass(19 * 1000 / 30.0 - 20);
    EXPECT_EQ(ends, 0);
    Loop::pass(60);
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(clip->frame(), 1);
    EXPECT_FALSE(clip->playing());
    // Zero rounds means playing on without an end, so after 30 frames the clip still runs.
    MCTool::playMC(clip, 0);
    Loop::pass(1000);
    EXPECT_TRUE(clip->playing());
    EXPECT_EQ(ends, 1);
}

TEST_F(Times, ClipsPlayFromFrameToFrame)
{
    const Ref<Clip> clip = stage->add(film(folder));
    EXPECT_EQ(MCTool::getFrames(clip), (std::map<std::string, int> {{"run", 3}, {"jump", 7}, {"land", 10}}));
    EXPECT_EQ(MCTool::getLabelNames(clip), (std::vector<std::string> {"run", "jump", "land"}));
    EXPECT_EQ(MCTool::getFrame(clip, "12"), 12);
    EXPECT_EQ(MCTool::getFrame(clip, "jump"), 4);
    EXPECT_EQ(MCTool::getFrame(clip, ""), 0);
    EXPECT_FALSE(MCTool::hasLabel(clip, ""));

    int ends = 0;
    const auto count = [&](Ref<Clip>) { ++ends; };
    EXPECT_FALSE(MCTool::addFrameListener(clip, 11, count));
    EXPECT_FALSE(MCTool::playAct(clip, "land"));
    EXPECT_EQ(clip->frame(), 8);
    EXPECT_TRUE(MCTool::playAct(clip, "jump", 6, count));
    Loop::pass(1000);
    EXPECT_EQ(ends, 1) << "once only";

    EXPECT_TRUE(MCTool::playChildAct(clip, 1, 0, count)); // the inner clip comes at frame 4
    Loop::pass(100);
    EXPECT_EQ(ends, 1);
    // Frame 5 shows the inner clip, and 200 ms are six frames, enough for its five.
    clip->stopAt(5);
    Loop::pass(200);
    EXPECT_EQ(ends, 2);
    EXPECT_THROW(MCTool::playChildAct(clip, 5, 6, count), std::invalid_argument);
    MCTool::startsMC(clip);
    // Depth 0 stops the outer clip alone; without a depth the inner one stops as well.
    MCTool::stopsMC(clip, 0);
    EXPECT_FALSE(clip->playing());
    EXPECT_TRUE(MCTool::getChildMC(clip)->playing());
    MCTool::stopsMC(clip);
    EXPECT_FALSE(MCTool::getChildMC(clip)->playing());
}
