#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/buttons/RadioGroup.h"
#include "common/kit/inputs/CountField.h"
#include "common/kit/inputs/DigitKeyboard.h"

#include "game/screen.h"

using Buttons = OnScreen;

TEST_F(Buttons, ATextButtonFitsItsCaptionAndActsOnThePress)
{
    int pressed = 0;
    const auto button = Global::main->add(make<GeneralBtn>());
    button->init(
        "确定", [&] { ++pressed; }, 100, 100);
    const double width = button->width();
    EXPECT_EQ(width, std::ceil(button->txt->textWidth()) + 25);
    button->text("确定要购买吗");
    EXPECT_EQ(button->width(), std::ceil(button->txt->textWidth()) + 25);
    EXPECT_GT(button->width(), width);

    const auto lit = [&] { return !button->u->child<DisplayObject>("bg1")->visible(); };
    stage->pointerPressed(120, 120);
    EXPECT_EQ(pressed, 1);
    EXPECT_EQ(button->height(), 56);
    EXPECT_TRUE(lit());
    stage->pointerReleased(120, 120);
    EXPECT_FALSE(lit());
    button->callBack([&] { pressed += 10; });
    tap(120, 120);
    EXPECT_EQ(pressed, 11);
    button->isGray(true);
    tap(120, 120);
    EXPECT_EQ(pressed, 11);
    button->isGray(false);
    tap(120, 120);
    EXPECT_EQ(pressed, 21);
}

TEST_F(Buttons, ABlinkThatWasClearedStaysStill)
{
    const auto button = Global::main->add(make<GeneralBtn>(false));
    button->init("世界");
    const auto face = button->u->child<DisplayObject>("bg1");
    button->splashBtn();
    Loop::pass(1000);
    EXPECT_NEAR(face->alpha(), 0.2, 0.05);
    button->clearSplash();
    button->select(false);
    Loop::pass(1000);
    EXPECT_EQ(face->alpha(), 1);
    EXPECT_TRUE(face->visible());
}

TEST_F(Buttons, TheKeypadStaysWithinItsMaximum)
{
    const auto field = Global::main->add(CommonUIGet::getText("", {.w = 100, .h = 40, .x = 800}));
    std::string seen;
    const Ref<DigitKeyboard>& keys = DigitKeyboard::getInstance();
    keys->init(
        field, [&] { seen += field->text() + " "; }, 1, 99, 100, 100);
    const auto press = [&](const char* key) {
        const Rect box = keys->child<Clip>(key)->boundsIn(stage.get());
        tap(box.x + box.width / 2, box.y + box.height / 2);
    };
    for (const char* key : {"num_5", "num_7", "num_8", "btn_del", "btn_del", "btn_del", "num_0", "num_3"})
        press(key);
    EXPECT_EQ(seen, "0 5 57 99 9 0 0 3 ");
    EXPECT_EQ(keys->val(), 3);
    for (const char* key : {"backspace", "4", "f1", "keypad 2"})
        stage->keyPressed(key);
    EXPECT_EQ(keys->val(), 42);
    tap(900, 600);
    EXPECT_FALSE(keys->stage());
    stage->keyPressed("backspace");
    EXPECT_EQ(keys->val(), 42);
}

TEST_F(Buttons, ADigitTypedWhileTheKeypadIsOpenCountsOnce)
{
    const auto field = Global::main->add(CommonUIGet::getText("", {.w = 100, .h = 40, .x = 800}));
    field->deaf = false;
    takeCount(field, 3, 200, {100, 100});
    stage->focus(field);
    const auto typeOne = [&] { // as a real keyboard tells it
        stage->keyPressed("1");
        stage->typed("1");
        return field->text();
    };
    field->select(0, 1);
    EXPECT_EQ(typeOne(), "1");
    tap(820, 20);
    EXPECT_EQ(typeOne(), "1");
    EXPECT_EQ(typeOne(), "11");
}

TEST_F(Buttons, ARadioGroupTellsOfEveryChoice)
{
    std::string told;
    const auto group = Global::main->add(make<RadioGroup>(100, 100, [&](const Value& value) { told += value.text(); }));
    for (int i = 0; i < 3; ++i)
        group->radios.push(make<Radio>("选项", i));
    const auto ticked = [&] {
        std::string all;
        for (const auto& radio : group->radios)
            all += radio->check->visible() ? "x" : "-";
        return all;
    };
    const auto press = [&](int index) {
        const Rect box = group->radios[std::size_t(index)]->boundsIn(stage.get());
        tap(box.x + 20, box.y + 20);
    };
    group->init("1");
    EXPECT_EQ(ticked() + told, "-x-");
    press(2);
    press(2);
    EXPECT_EQ(ticked() + told, "--x22");
    group->val(7);
    EXPECT_EQ(ticked() + told, "---22");
    EXPECT_TRUE(group->val().none());
}
