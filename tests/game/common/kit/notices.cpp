/*
 * Checks what appears above the screens: toasts, the loading overlay, modal boxes, the exit button
 * and the question for the second password. The windows are shared single objects, so each test
 * opens them through CommonUIGet or LoadingBar, lets the loop pass some time and looks for them on
 * the stage by name. An area beneath counts the presses that get through, which shows whether a
 * window blocks input. Actions record when they run, because their order relative to the closing
 * matters.
 */
#include "common/kit/CommonUIGet.h"
#include "common/kit/buttons/ExitBtn.h"
#include "common/kit/buttons/GeneralBtn.h"
#include "common/kit/windows/AlertBox.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/kit/windows/MSGalertBox.h"
#include "common/kit/windows/PopBox.h"
#include "common/kit/windows/SecondPwdBox.h"
#include "common/stores/Player.h"
#include "common/util/RunTime.h"
#include "common/util/StateUtil.h"
#include "display/Shape.h"
#include "engine/PadTest.h"
#include "game/screen.h"
#include "records/club.h"
#include "records/generic.h"
#include "records/roster.h"

namespace {

class Notices : public OnScreen {
protected:
    // The windows outlive a test, so they are closed here, even when an assertion has ended the
    // test early.
    ~Notices() override
    {
        LoadingBar::closeAll();
        PopBox::closeAll();
    }
    bool shows(const std::string& name) const { return stage->find(name) != nullptr; }
    // Searches depth first, the object itself before its children, and returns the first of type T
    // that fits, or null.
    template <class T>
    static Ref<T> find(const Ref<DisplayObject>& object, const std::function<bool(T&)>& fits)
    {
        if (const auto wanted = object.as<T>(); wanted && fits(*wanted))
            return wanted;
        if (const auto container = object.as<Container>())
            for (const auto& child : container->children())
                if (const auto found = find<T>(child, fits))
                    return found;
        return nullptr;
    }
    // Taps the first button with this caption. If there is none, the assertion leaves only this
    // method, and the test goes on.
    void press(const std::string& caption)
    {
        const auto button = find<GeneralBtn>(stage, [&](GeneralBtn& one) { return one.text() == caption; });
        ASSERT_TRUE(button) << "no button " << caption;
        const Rect box = button->boundsIn(stage.get());
        tap(box.x + box.width / 2, box.y + box.height / 2);
    }
    // Covers the whole stage of 960 by 640, so a tap anywhere counts unless something above takes
    // it.
    Ref<Container> beneath()
    {
        const auto area = Global::main->add(make<Container>());
        area->add(make<Shape>())->rect({0, 0, 960, 640}, 0x102030);
        area->on(events::press, [this] { ++pressedBeneath; });
        return area;
    }
    int pressedBeneath = 0;
};

}

TEST_F(Notices, AToastFloatsUpStaysAndGoesAndTheNewestWins)
{
    beneath();
    AlertBox& toast = AlertBox::getInstance();
    CommonUIGet::alertBox("一");
    CommonUIGet::mgsAlertBox("聊天", 2000, 400);
    EXPECT_EQ(toast.alpha(), 0);
    Loop::pass(300);
    CommonUIGet::alertBox("二");
    // The second text starts the same toast over: it is transparent again before it rises by 100
    // within 510.
    EXPECT_EQ(toast.alpha(), 0);
    const double start = toast.y();
    Loop::pass(510);
    EXPECT_EQ(toast.alpha(), 1);
    EXPECT_EQ(toast.y(), start - 100);
    EXPECT_TRUE(shows("MSGalertBox"));
    EXPECT_EQ(MSGalertBox::getInstance().y(), 400);
    // A toast takes no input, so the tap in the middle reaches the area beneath.
    tap(480, 320);
    EXPECT_EQ(pressedBeneath, 1);
    // This is 2790 after the first text and 2490 after the second. Another 520 later, at 3310,
    // both notices are gone.
    Loop::pass(1980);
    EXPECT_EQ(toast.alpha(), 1) << "the first one's time ends the second";
    Loop::pass(520);
    EXPECT_FALSE(shows("AlertBoxBack"));
    EXPECT_FALSE(shows("MSGalertBox"));
    EXPECT_EQ(sounds, (std::vector {2, 2}));
}

TEST_F(Notices, TheOverlayCountsItsUsesAndGivesInputBackAtTheFirstClose)
{
    beneath();
    const auto pressed = [&] {
        const int before = pressedBeneath;
        tap(100, 100);
        return pressedBeneath > before;
    };
    // Closing without an open use must leave the count at 0; below it, the next showLoading would
    // not balance.
    LoadingBar::closeLoading();
    EXPECT_EQ(LoadingBar::loadUse, 0);

    LoadingBar::showLoading(false, false);
    LoadingBar::showLoading();
    EXPECT_FALSE(pressed());
    LoadingBar::closeLoading();
    // The first close already gives the input back, though one use is open and the overlay still
    // stands as second child of the stage. Only the second close removes it.
    EXPECT_TRUE(pressed());
    EXPECT_EQ(stage->count(), 2);
    LoadingBar::closeLoading();
    EXPECT_EQ(stage->count(), 1);

    // A reply that never comes: after five seconds the manager can go on, however many are missing.
    LoadingBar::showLoading();
    LoadingBar::showLoading();
    Loop::pass(4900);
    EXPECT_FALSE(pressed());
    Loop::pass(200);
    EXPECT_TRUE(pressed());
    EXPECT_EQ(stage->count(), 1);

    LoadingBar::showLoading();
    LoadingBar::showLoading();
    // Drops all uses at once, however many are open.
    LoadingBar::closeAll();
    EXPECT_EQ(LoadingBar::loadUse, 0);
    EXPECT_TRUE(pressed());
    EXPECT_EQ(stage->count(), 1);
}

TEST_F(Notices, AButtonThatBringsUpTheOverlayComesBackUp)
{
    const auto button = Global::main->add(make<GeneralBtn>());
    button->init("购买", [] { LoadingBar::showLoading(); });
    // Measured before the tap, since the overlay comes up during the press and the button must
    // return to this very place.
    const Rect atRest = button->u->boundsIn(stage.get());
    press("购买");
    EXPECT_EQ(button->u->boundsIn(stage.get()), atRest);
    EXPECT_FALSE(button->u->find("bg2")->visible()) << "still lit";
}

TEST_F(Notices, AModalBoxClosesBeforeItsActionsRun)
{
    beneath();
    std::string done;
    // Each action notes its word only if the box is already gone; otherwise "early" gets into the
    // result.
    const auto act = [&](const char* what) { return [&done, what, this] { done += shows("PopBox") ? "early " : what; }; };

    CommonUIGet::confirmBox("确定吗？", nullptr, act("ok "), {.cancel = act("cancel "), .close = act("close ")});
    EXPECT_TRUE(PadTest::masking);
    // A tap beside the box must not reach the area beneath either.
    tap(5, 5);
    EXPECT_EQ(pressedBeneath, 0);
    press("确定");
    EXPECT_FALSE(PadTest::masking);
    CommonUIGet::confirmBox("确定吗？", nullptr, act("ok "), {.cancel = act("cancel "), .close = act("close ")});
    press("取消");
    CommonUIGet::confirmBox("确定吗？", nullptr, act("ok "), {.cancel = act("cancel "), .close = act("close ")});
    PopBox::getInstance()->myCloseFun();
    EXPECT_EQ(done, "ok cancel close ");

    // An action may open the next box.
    CommonUIGet::alertPopBox(
        "一", nullptr, [] { CommonUIGet::alertPopBox("二", nullptr, [] {}, {.okText = "好的", .title = 2}); });
    // The first box must be closed completely before its action runs; closing afterwards would
    // take the second one away.
    press("确定");
    EXPECT_TRUE(shows("PopBox"));
    press("好的");
    EXPECT_FALSE(shows("PopBox"));
}

TEST_F(Notices, AModalBoxTakesFormsAndGrowsWithLongTexts)
{
    CommonUIGet::alertPopBox("短");
    const double height = PopBox::getInstance()->height(), top = PopBox::getInstance()->y();
    std::string longText;
    for (int i = 0; i < 12; ++i)
        longText += "一行<br/>";
    PopBox::closeAll();
    CommonUIGet::confirmBox(longText, nullptr, {});
    EXPECT_GT(PopBox::getInstance()->height(), height + 100);

    int closed = 0;
    const auto take = make<GeneralBtn>();
    // Adds 1 if the box still stands while the action runs, and 100 if not. So a button passed in
    // by the caller acts before the box closes, the reverse of the box's own buttons.
    take->init("领取", [&] { closed += shows("PopBox") ? 1 : 100; });
    const auto form = make<Clip>();
    form->add(make<Shape>())->rect({0, 0, 100, 100}, 0xffffff);
    PopBox::closeAll();
    CommonUIGet::alertPopBox2(form, nullptr, 9, {take});
    // The long text before made the shared box taller; a form must find it at its normal height
    // and place again.
    EXPECT_EQ(PopBox::getInstance()->height(), height);
    EXPECT_EQ(PopBox::getInstance()->y(), top);
    press("领取");
    EXPECT_EQ(closed, 1);
    EXPECT_FALSE(shows("PopBox"));

    CommonUIGet::alertPopBox2(form, nullptr, {}, {}, true, true);
    EXPECT_EQ(form->parent()->name, "PopBox");
    // The form of width 100 is centred on the stage: (960 - 100) / 2 = 430.
    EXPECT_EQ(form->x(), 430);
}

TEST_F(Notices, AnExitCallsItsOwner)
{
    int left = 0;
    const auto exit = CommonUIGet::getExitBtn([&] { ++left; }, {.x = 800, .y = 20, .parent = Global::main});
    tap(820, 40);
    EXPECT_EQ(left, 1);

    // The least that can be registered as a module: a name, and no command to start.
    struct Room final : Module {
        Room()
            : Module("Court")
        {
        }
        Ref<StartupCommand> getStartupCommand() override { return nullptr; }
    };
    RunTime::getInstance().addModule("Court", make<Room>());
    // With a module name and no callback the same button now removes that module. The -1 leave it
    // where it was, so the same tap hits it.
    exit->init({}, -1, -1, "", "Court");
    tap(820, 40);
    Loop::pass(200);
    EXPECT_FALSE(RunTime::getInstance().hasModule("Court"));
}

TEST_F(Notices, TheSecondPasswordIsAskedOnceALogin)
{
    int done = 0;
    const auto act = [&] { ++done; };
    CommonUIGet::alertInputPwd(nullptr, act);
    EXPECT_EQ(done, 1) << "the club has none";

    Global::langObject.set("GameManageWord", {{"pwdError", "错误"}});
    Global::myTeamInfo = make<TeamData>();
    // Together with the flag below this makes the club one that has a second password, so the next
    // call has to ask.
    Global::myTeamInfo->config = R"({"s11": 1})";
    Player::teamInfo = make<TeamPlayerList>();
    Player::teamInfo->teamPwd = make<TeamPwdData>();
    Player::teamInfo->teamPwd->flag = 1;
    // Plays the server: takes the overlay away, which would block later taps, and hands the box
    // the reply as bytes.
    const auto answer = [&](const char* val) {
        LoadingBar::closeAll();
        DefaultData reply;
        reply.val = val;
        const auto box = find<SecondPwdBox>(stage, [](SecondPwdBox&) { return true; });
        ASSERT_TRUE(box);
        Bytes bytes;
        reply.writeExternal(bytes);
        box->dispatch(Event("testSecondLock", bytes));
    };
    CommonUIGet::alertInputPwd(nullptr, act);
    stage->typed("ab12345");
    stage->keyPressed("enter");
    answer("1");
    // The reply "1" is a refusal: the action waits, and the message has to be confirmed. The
    // password box remains for the next reply, where "0" lets the action run.
    EXPECT_EQ(done, 1);
    press("确定");
    answer("0");
    EXPECT_EQ(done, 2);
    // Seven characters were typed, but only the first six are kept.
    EXPECT_EQ(StateUtil::secondPwd, "ab1234");
    EXPECT_FALSE(shows("PopBox"));
    CommonUIGet::alertInputPwd(nullptr, act);
    // The password is remembered, so the action runs at once without a question.
    EXPECT_EQ(done, 3);
    // These stores are static; left filled, they would make later tests ask for a password too.
    StateUtil::init();
    Player::teamInfo = nullptr;
    Global::myTeamInfo = nullptr;
}
