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

// Watchers and a timer know its address, and still it is found.
TEST_F(Owners, APanelThatItsOwnListenerHoldsFailsTheLeakCheck)
{
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const auto leak = [this] {
        Loop::event("opening", [this] {
            const Ref<Clip> panel = open("Court", {})->add(make<Clip>());
            panel->on(events::release, [panel] { panel->leave(); });
            every(100, panel.get(), [panel = panel.get()] { panel->x(1); });
            static const Weak<Clip> watcher = panel;
        });
        Loop::pass(200);
        RunTime::getInstance().removeModule("Court");
        Loop::pass(200);
        std::filesystem::remove_all(home);
        std::exit(0);
    };
    EXPECT_DEATH(leak(), "LeakSanitizer: detected memory leaks");
}

}
