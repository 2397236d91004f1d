#include "common/kit/figures/Typewriter.h"

#include "game/screen.h"

namespace {

class Typing : public OnScreen {
protected:
    void type(const std::string& html)
    {
        typing.type(field, html, 30, [this] { ++done; });
    }

    const Ref<TextField> field = Global::main->add(make<TextField>());
    Typewriter typing;
    int done = 0;
};

TEST_F(Typing, OnlyLettersTakeTime)
{
    type("好<font color='#ff6600'>球&lt;</font>！");
    for (const char* const shown : {"好", "好球", "好球<", "好球<！"}) {
        EXPECT_EQ(done, 0);
        Loop::pass(30);
        EXPECT_EQ(field->text(), shown);
    }
    EXPECT_NE(field->html().find("#ff6600"), std::string::npos);
    Loop::pass(300);
    EXPECT_EQ(done, 1);
    type("");
    EXPECT_EQ(done, 2);
}

TEST_F(Typing, ItStopsWithItsField)
{
    type("好球");
    Loop::pass(30);
    field->leave();
    Loop::pass(300);
    EXPECT_EQ(field->text(), "好");
    EXPECT_EQ(done, 0);
}

}
