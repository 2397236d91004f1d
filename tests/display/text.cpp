#include "display/Art.h"
#include "display/Bitmap.h"
#include "display/Markup.h"
#include "display/TextField.h"
#include "pixels.h"
#include "stage.h"

#include <chrono>

namespace {

class Texts : public OnStage {
protected:
    Ref<TextField> field(const std::string& text = "")
    {
        const Ref<TextField> field = stage->add(make<TextField>());
        field->size(400, 40);
        field->text(text);
        return field;
    }
    Ref<TextField> input(const std::string& text = "")
    {
        const Ref<TextField> typed = field(text);
        typed->input(true);
        stage->focus(typed);
        return typed;
    }
    // Whether something is drawn in a part of the stage.
    bool inked(int x, int y, int width, int height)
    {
        stage->refresh();
        const Ref<Pixels> screen = Screen::picture();
        for (int row = y; row < y + height; ++row)
            for (int column = x; column < x + width; ++column)
                if ((colorAt(*screen, column, row) & 255) > 100)
                    return true;
        return false;
    }
};

}

TEST_F(Texts, MarkupReadsAsWhatAPersonSees)
{
    const struct {
        const char *markup, *text, *written;
    } cases[] {
        {"<font color='#ff0000' size='30'>红<b>队</b></font>&lt;1&gt;", "红队<1>",
            "<font color='#ff0000' size='30'>红</font><font color='#ff0000' size='30'><b>队</b></font>&lt;1&gt;"},
        {"a<br/>b<br>c", "a\nb\nc", "a<br/>b<br/>c"},
        {"<p>one</p><p>two</p>", "one\ntwo", "one<br/>two"},
        {"1 < 2 & 3 <3 <blink>", "1 < 2 & 3 <3 <blink>", "1 &lt; 2 &amp; 3 &lt;3 &lt;blink&gt;"},
        {"<a href='event:team,12'>go</a>", "go", "<a href='event:team,12'>go</a>"},
        {"<u>open</b> end", "open end", "<u>open end</u>"},
        {"&#20013;&#x4e2d;&bogus;&amp;lt;", "中中&bogus;&lt;", "中中&amp;bogus;&amp;lt;"},
    };
    const Ref<TextField> text = field();
    for (const auto& [markup, plain, written] : cases) {
        text->html(markup);
        EXPECT_EQ(text->text(), plain);
        EXPECT_EQ(text->html(), written);
    }
}

TEST_F(Texts, SizesAndLinesAreRightAtOnce)
{
    const Ref<TextField> text = field("一二三四五六七八九十");
    const double line = text->textHeight(), width = text->textWidth();
    EXPECT_NEAR(width, 240, 10);
    EXPECT_EQ(text->width(), 400);
    text->wraps(true);
    text->width(130);
    EXPECT_EQ(text->lines(), 2);
    EXPECT_EQ(text->lineOf(9), 1);
    text->autoSize("left");
    EXPECT_NEAR(text->height(), 2 * line + 4, 1);
    text->text("");
    EXPECT_EQ(text->lines(), 1);
    EXPECT_EQ(text->textWidth(), 0);
    EXPECT_NEAR(text->textHeight(), line, 1);

    const Ref<TextField> right = field();
    right->x(500);
    right->autoSize("right");
    const double edge = right->x() + right->width();
    right->text("longer");
    EXPECT_DOUBLE_EQ(right->x() + right->width(), edge);
}

TEST_F(Texts, AlignmentMayStandInTheMarkup)
{
    const Ref<TextField> text = field("x");
    const double left = text->place(0).x;
    text->html("<p align='center'>x</p>");
    EXPECT_NEAR(text->place(0).x + text->textWidth() / 2, 200, 1);
    const Ref<TextFormat> format = text->format()->copy();
    format->align = "right";
    text->format(format);
    EXPECT_NEAR(text->place(0).x + text->textWidth() / 2, 200, 1) << "what the markup says stays";
    text->text("x");
    EXPECT_GT(text->place(0).x, 300);
    EXPECT_LT(left, 10);
}

TEST_F(Texts, ALinkTellsWhatItNames)
{
    const Ref<TextField> text = field();
    text->html("no <a href='event:court'>court</a>");
    std::string followed;
    text->on(events::link, [&](Event& event) { followed += event.text + " "; });
    const auto tapOn = [&](int character) {
        const Rect place = text->place(character);
        tap(place.x + place.width / 2, place.y + place.height / 2);
    };
    tapOn(0);
    tapOn(4);
    tap(390, 10);
    EXPECT_EQ(followed, "court ");
}

TEST_F(Texts, ShowWhatComesIntoTheirBox)
{
    const Ref<TextField> text = field("一\n二\n三");
    EXPECT_FALSE(inked(0, 44, 100, 60));
    text->height(100);
    EXPECT_TRUE(inked(0, 44, 100, 60));
    text->height(40);
    EXPECT_FALSE(inked(0, 44, 100, 60));
    text->scrollLine(2);
    EXPECT_TRUE(inked(0, 0, 100, 30));
    EXPECT_TRUE(text->place(0).empty());
}

TEST_F(Texts, AVeryLongTextShowsUpToItsEnd)
{
    const Ref<Container> pane = stage->add(make<Container>());
    const Ref<TextField> text = pane->add(make<TextField>());
    std::string lines;
    for (int i = 0; i < 2000; ++i)
        lines += "一二三\n";
    text->autoSize("left");
    text->text(lines + "end");
    for (const double place : {0.0, 0.3, 0.9, 1.0, 0.5}) {
        pane->clipRect(Rect {0, place * (text->height() - 600), 400, 600});
        EXPECT_TRUE(inked(0, 0, 100, 60)) << place;
        EXPECT_TRUE(inked(0, 540, 100, 60)) << place;
    }
}

TEST_F(Texts, ALongNameStandsInTheMiddleOfItsLine)
{
    const Ref<TextField> name = field("");
    const auto middle = [&] {
        const Rect letter = name->place(0);
        return letter.y + letter.height / 2;
    };
    name->fit("一");
    const double ofShort = middle();
    const std::string wide(30, 'W');
    name->fit(wide);
    EXPECT_NEAR(middle(), ofShort, 0.6);
    name->fitHtml("<b>" + wide + "</b>");
    EXPECT_NEAR(middle(), ofShort, 0.6);
    name->text("一");
    EXPECT_EQ(middle(), ofShort);
}

// Each would take minutes if the whole text were read again for every tag, or laid out again for every character.
TEST_F(Texts, AHostileTextTakesNoTime)
{
    const auto start = std::chrono::steady_clock::now();
    for (const std::string piece : {"<b ", "<font color='"}) {
        std::string tags;
        while (tags.size() < 210'000)
            tags += piece;
        EXPECT_EQ(readMarkup(tags, {}).size(), 1u);
    }
    const Ref<TextField> line = field("");
    line->fit(std::string(20'000, 'W'));
    EXPECT_TRUE(line->text().ends_with("W…"));
    EXPECT_LE(line->textWidth(), line->width());
    line->wraps(true);
    int made = 0;
    line->text("");
    line->pictures({"W"}, [&](const std::string&) {
        ++made;
        return make<Bitmap>(make<Pixels>(30, 30));
    });
    line->text(std::string(1'000'000, 'W'));
    EXPECT_EQ(line->length(), 20'000);
    EXPECT_EQ(made, 200);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(20));
}

TEST_F(Texts, ALongOneIsSelectedAtOnce)
{
    const Ref<TextField> line = input(std::string(20'000, 'W'));
    const auto start = std::chrono::steady_clock::now();
    line->select(0, line->length());
    stage->refresh();
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(2));
}

TEST_F(Texts, OnlyWhatIsSelectedLightsUp)
{
    const Ref<TextField> text = input("一\n二二\n三");
    const Ref<TextFormat> centred = text->format()->copy();
    centred->align = "center";
    text->format(centred);
    text->wraps(true);
    text->height(100);
    text->select(2, 4);
    stage->refresh();
    const Ref<Pixels> screen = Screen::picture();
    const auto lit = [&](double x, double y) { return (colorAt(*screen, int(x), int(y)) >> 16 & 255) > 50; };
    EXPECT_TRUE(lit(text->place(2).x + 1, text->place(2).y + 2));
    for (const int line : {0, 2, 5}) {
        EXPECT_FALSE(lit(20, text->place(line).y + 2)) << line;
        EXPECT_FALSE(lit(380, text->place(line).y + 2)) << line;
    }
}

TEST_F(Texts, TypingKeepsToTheLimits)
{
    const Ref<TextField> text = input("ab");
    int changes = 0;
    text->on(events::change, [&] { ++changes; });
    text->maxCharacters(4);
    text->allowed("0-9a-c中");
    stage->typed("zx1");
    stage->typed("\n");
    stage->typed("中2");
    EXPECT_EQ(text->text(), "ab1中");
    EXPECT_EQ(changes, 2);
    text->text("set by code");
    EXPECT_EQ(changes, 2);

    text->maxCharacters(0);
    text->text("abc");
    for (const char* key : {"left", "left", "backspace", "delete", "end", "delete", "home", "backspace"})
        stage->keyPressed(key);
    EXPECT_EQ(text->text(), "c");
    stage->keyPressed("a", false, true);
    stage->keyPressed("x", false, true);
    stage->keyPressed("v", false, true);
    stage->keyPressed("v", false, true);
    EXPECT_EQ(text->text(), "cc");
    text->masked(true);
    EXPECT_EQ(text->text(), "cc");
}

TEST_F(Texts, TheInputMethodWritesBeforeItIsDone)
{
    const Ref<TextField> text = input("a");
    const double width = text->textWidth();
    stage->composing("ni hao", 6);
    EXPECT_GT(text->textWidth(), width);
    stage->keyPressed("backspace"); // the input method's
    EXPECT_EQ(text->text(), "a");
    stage->typed("你好");
    EXPECT_EQ(text->text(), "a你好");

    text->maxCharacters(4);
    stage->composing("吗吗", 2);
    stage->focus(nullptr); // he has read it there, so it counts, as far as the field takes it
    EXPECT_EQ(text->text(), "a你好吗");

    text->maxCharacters(0);
    text->masked(true);
    stage->focus(text);
    stage->composing("wo ai ni", 8);
    stage->focus(nullptr); // behind dots he would not see the spaces, nor that only the rest is there
    EXPECT_EQ(text->text(), "");
}

TEST_F(Texts, AFingerSelectsWhenItMovesNotWhenItRolls)
{
    const Ref<TextField> text = input("澜星");
    const auto typeAfter = [&](double from, double by) {
        const double y = text->y() + 5;
        stage->pointerPressed(text->x() + from, y);
        stage->pointerMoved(text->x() + from + by, y);
        stage->pointerReleased(text->x() + from + by, y);
        stage->typed("a");
        return text->text();
    };
    const double middle = text->place(0).x + text->place(0).width / 2;
    EXPECT_EQ(typeAfter(middle - 3, 6), "a澜星");
    EXPECT_EQ(typeAfter(1, 100), "a");
}

TEST_F(Texts, WhoLeavesTheStageLosesTheFocus)
{
    const Ref<TextField> text = field();
    text->input(true);
    std::string heard;
    text->on(events::focusIn, [&] { heard += "in "; });
    text->on(events::focusOut, [&] { heard += "out "; });
    tap(5, 5);
    const Ref<Container> panel = stage->add(make<Container>());
    panel->add(text); // it stays on the stage
    EXPECT_TRUE(text->focused());
    panel->leave();
    EXPECT_FALSE(stage->focus());
    EXPECT_EQ(heard, "in out ");
}

TEST_F(Texts, PicturesStandInALine)
{
    const Ref<TextField> text = input();
    text->pictures({":)", ":(", ":?"}, [](const std::string& code) -> Ref<DisplayObject> {
        if (code == ":?")
            return nullptr;
        return make<Bitmap>(make<Pixels>(30, 30));
    });
    stage->typed("a:");
    stage->typed(")b:?");
    EXPECT_EQ(text->text(), "a:)b:?");
    EXPECT_EQ(text->length(), 5);
    EXPECT_EQ(text->caret(), 5);
    EXPECT_EQ(text->place(1).width, 30);
    text->select(2, 2);
    stage->keyPressed("backspace");
    EXPECT_EQ(text->text(), "ab:?");
}
