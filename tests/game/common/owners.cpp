#include "client.h"
#include "common/kit/windows/PopBox.h"
#include "display/Tween.h"

namespace {

// A panel that waits for everything that a panel can wait for.
struct Waiting final : Clip {
    explicit Waiting(std::string& heard)
        : heard(heard)
    {
    }
    void wait()
    {
        later(100, this, [this] { heard += "timer "; });
        Tween::to(this, 0.2, {.x = 10}, Ease::linear, {this, [this] { heard += "moved "; }});
        Tween::number(
            this, 0, 1, 0.3, [this](double now) { alpha(now); }, Ease::linear, [this] { heard += "counted "; });
        CommonUIGet::confirmBox("确定吗？", this, [this] { heard += "ok "; });
    }
    std::string& heard;
};

class Owners : public OnClient {
protected:
    Owners() { start(); }
    void openWaiting() { open("Court", {})->add(make<Waiting>(heard))->wait(); }
    std::string heard;
};

TEST_F(Owners, AnOpenPanelHearsOfAllItWaitsFor)
{
    openWaiting();
    Loop::pass(400);
    PopBox::getInstance()->myOkFun();
    EXPECT_EQ(heard, "timer moved counted ok ");
}

TEST_F(Owners, AClosedPanelHearsNothingAndItsQuestionGoes)
{
    openWaiting();
    laterAnyway(100, [this] { heard += "anyway "; });
    Loop::pass(50);
    ASSERT_TRUE(Global::stage->find("PopBox"));
    RunTime::getInstance().removeModule("Court");
    Loop::pass(400);
    EXPECT_FALSE(Global::stage->find("PopBox"));
    PopBox::getInstance()->myOkFun();
    EXPECT_EQ(heard, "anyway ");
}

}
