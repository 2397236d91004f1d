#include "drive/Script.h"

#include "common/base/Words.h"
#include "common/kit/windows/LoadingBar.h"
#include "display/Shape.h"
#include "display/TextField.h"
#include "drive/Roam.h"
#include "stage.h"

#include <sstream>

namespace {

struct Scripts : OnStage {
    Scripts()
        : script(stage, out)
    {
        for (int i = 0; i < 2; ++i) {
            const Ref<Container> row = stage->add(make<Container>());
            row->name = "row";
            row->place(20, 20 + 100 * i);
            row->add(make<Shape>())->rect({0, 0, 300, 60}, 0x16263d);
            const Ref<Container> button = row->add(make<Container>());
            button->name = "okBtn";
            button->x(200);
            button->add(make<Shape>())->rect({0, 0, 80, 60}, 0xff9f43);
            button->on(events::click, [this, i] { tapped += std::to_string(i); });
            const Ref<TextField> text = row->add(make<TextField>());
            text->name = "label";
            text->text(i == 0 ? "首发" : "首发 替补");
            text->size(150, 40);
        }
    }
    std::string problem(const std::string& line)
    {
        try {
            script.run(line);
            return "";
        } catch (const Script::Failed& failed) {
            return failed.what();
        }
    }
    std::ostringstream out;
    Script script;
    std::string tapped;
};

}

TEST_F(Scripts, FindWhatCanBeSeenAndTouchIt)
{
    script.run("tap row/okBtn");
    script.run("tap okBtn#2");
    EXPECT_EQ(tapped, "01");
    script.run("text \"替补\"");
    script.run("text \"首发\""); // the text itself goes before one that holds it
    EXPECT_EQ(out.str(), "首发 替补\n首发\n");
    stage->at(0)->visible(false);
    script.run("tap okBtn");
    EXPECT_EQ(tapped, "011");
    const Ref<Container> cover = stage->add(make<Container>());
    cover->name = "cover";
    cover->add(make<Shape>())->rect({0, 0, 960, 640}, 0, 0);
    EXPECT_EQ(problem("tap okBtn"), "okBtn cannot be touched: cover lies over it");
    EXPECT_EQ(problem("tap noBtn"), "there is no noBtn to be seen");
    EXPECT_EQ(problem("dance"), "there is no command dance");
}

TEST_F(Scripts, WaitOnTheClientsClock)
{
    const double start = Clock::now();
    later(
        3000, nullptr, [this] { stage->at(0)->name = "arrived"; }, Through::always);
    script.run("wait arrived");
    EXPECT_NEAR(Clock::now() - start, 3000, 70);
    EXPECT_EQ(problem("gone arrived 1"), "arrived did not go within 1 s");
    script.run("see 首发 替补");
    EXPECT_EQ(problem("see 教练 2"), "\"教练\" was not to be read within 2 s");
}

TEST_F(Scripts, SayWhatDoesNotHold)
{
    for (const char* const line : {"not see 教练", "not tap noBtn", "count row 2", "read row#2 替补", "not read row#1 替补"})
        EXPECT_EQ(problem(line), "") << line;
    EXPECT_EQ(problem("not see 首发"), "it does hold");
    EXPECT_EQ(problem("not dance"), "there is no command dance");
    EXPECT_EQ(problem("count row 3"), "there are 2");
    EXPECT_EQ(problem("read row#1/label 替补"), "row#1/label reads \"首发\"");
    EXPECT_NE(problem("gallery nothing"), "");
}

TEST_F(Scripts, TapTwiceOrDouble)
{
    stage->at(0)->on(events::doubleTap, [this] { tapped += "!"; });
    for (const char* const line : {"tap okBtn", "tap okBtn", "doubletap okBtn"})
        script.run(line);
    EXPECT_EQ(tapped, "0000!");
}

TEST_F(Scripts, TypeIntoTheFieldThatWasTapped)
{
    const Ref<TextField> field = stage->add(make<TextField>());
    field->name = "nameInput";
    field->place(500, 300);
    field->input(true);
    EXPECT_EQ(problem("type abc"), "no field has the focus");
    script.run("tap nameInput");
    script.run("type 澜星 一队");
    script.run("key backspace");
    EXPECT_EQ(field->text(), "澜星 一");
}

TEST_F(Scripts, RoamUntilSomethingIsWrong)
{
    const auto roam = [&]() -> std::string {
        try {
            Roam(script, stage, 1, {}).go(200, out);
            return "";
        } catch (const Script::Failed& failed) {
            return failed.what();
        }
    };
    const Ref<TextField> label = script.get("label").as<TextField>();
    label->text("一行放不下这么多字");
    EXPECT_EQ(roam(), "");
    EXPECT_NE(out.str().find("does not fit: label \"一行放不下"), std::string::npos);

    const std::pair<Task, std::string> faults[] = {
        {[&] { label->text("还差{1}级"); }, "\"还差{1}级\" can be read"},
        {[&] { label->text("<font color='#fff'>"); }, "\"<font color='#fff'>\" can be read"},
        {[&] { label->html("<u>¤澜星"); }, "label takes a tag from outside for formatting: \"¤澜星\""},
        {[&] { label->text(Words("Court")("lost")); }, "the word CourtWord.lost is missing"},
        {[&] { LoadingBar::loadUse = 1; }, "the overlay stays"},
        {[&] { stage->childrenDeaf = true; }, "nothing could be touched for a minute"},
    };
    for (const auto& [fault, told] : faults) {
        label->text("");
        LoadingBar::loadUse = 0;
        out.str("");
        const Listening button = script.get("okBtn#2")->on(events::click, fault);
        EXPECT_EQ(roam(), told);
        EXPECT_NE(out.str().find("# okBtn"), std::string::npos) << out.str();
    }
}
