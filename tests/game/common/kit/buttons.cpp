#include "common/kit/GeneralBtn.h"

#include "game/screen.h"

using Buttons = OnScreen;

TEST_F(Buttons, ATextButtonFitsItsCaptionAndActsOnThePress)
{
    int pressed = 0;
    const auto button = Global::main->add(make<GeneralBtn>());
    button->init("确定", [&] { ++pressed; }, 100, 100);
    const double width = button->width();
    EXPECT_EQ(width, std::ceil(button->txt->textWidth()) + 25);
    button->text("确定要购买吗");
    EXPECT_EQ(button->width(), std::ceil(button->txt->textWidth()) + 25);
    EXPECT_GT(button->width(), width);

    stage->pointerPressed(120, 120);
    EXPECT_EQ(pressed, 1);
    EXPECT_EQ(button->height(), 56);
    stage->pointerReleased(120, 120);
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
