/*
 * Checks in which order timers, events and background work run on the loop, and how long objects
 * live meanwhile. The tests on the Time fixture take the clock in hand and move it with
 * Loop::pass, so due times are exact; callbacks append to a string or raise a counter, which is
 * compared at the end. The clock stays in hand for later tests of the process, so the last test,
 * which needs real time, skips itself then.
 */
#include "platform/Background.h"
#include "platform/Timer.h"

#include <gtest/gtest.h>

namespace {

struct Thing : Counted {
    explicit Thing(int& alive)
        : alive(alive)
    {
        ++alive;
    }
    ~Thing() override { --alive; }
    // An object that loses its last holder goes to the loop for deletion, so alive falls later
    // than the release itself.
    void unused() override { Loop::bury(this); }
    int& alive;
};

struct Time : testing::Test {
    Time() { Loop::takeClockInHand(); }
};

}

TEST_F(Time, TimersRunInTheOrderInWhichTheyAreDue)
{
    std::string order;
    later(20, nullptr, [&] { order += "b"; });
    later(10, nullptr, [&] {
        order += "a";
        later(10, nullptr, [&] { order += "d"; });
    });
    later(20, nullptr, [&] { order += "c"; });
    const TimerId never = later(5, nullptr, [&] { order += "x"; });
    cancel(never);
    Loop::pass(19);
    EXPECT_EQ(order, "a");
    // At 20, b, c and d are due together and run in the order they were booked; d comes last
    // because it was booked from inside the callback at 10.
    Loop::pass(1);
    EXPECT_EQ(order, "abcd");
}

TEST_F(Time, ARepeatingTimerEndsWithItsOwner)
{
    int alive = 0, ticks = 0;
    Ref<Thing> owner = make<Thing>(alive);
    every(10, owner.get(), [&] { ++ticks; });
    // Covers the ticks at 10, 20 and 30. The one due at 40 must not come, as its owner is gone by
    // then.
    Loop::pass(35);
    owner = nullptr;
    Loop::pass(100);
    EXPECT_EQ(ticks, 3);
    EXPECT_EQ(alive, 0);
}

TEST_F(Time, WhatAnEventLetsGoOfLastsUntilItsEnd)
{
    int alive = 0;
    Ref<Thing> thing = make<Thing>(alive);
    const Weak<Thing> seen = thing;
    Loop::event("test", [&] {
        Thing* const raw = thing.get();
        thing = nullptr;
        EXPECT_EQ(alive, 1);
        EXPECT_FALSE(seen);
        // The count goes up to 1 and down to 0 again, so the object is given up twice within one
        // event. It must still be deleted once: alive ends at 0, not -1.
        const Ref<Thing> again(raw); // held once more, and let go again
    });
    EXPECT_EQ(alive, 0);
}

TEST_F(Time, AProblemEndsItsOwnEventOnly)
{
    std::vector<std::string> reports;
    reportTo([&](const std::string& line) { reports.push_back(line); });
    bool reached = false;
    // Using an empty Ref fails inside the callback. The loop reports that under the event's name,
    // and the timer due at 2 still runs.
    later(1, nullptr, [] { Ref<Timer>()->start(); });
    later(2, nullptr, [&] { reached = true; });
    Loop::pass(5);
    // The reporter refers to a local of this test, so it has to be taken off before the test
    // returns.
    reportTo({});
    EXPECT_TRUE(reached);
    EXPECT_EQ(reports, std::vector<std::string> {"timer: no Timer here"});
}

TEST_F(Time, ACountdownTellsEachTickAndItsEnd)
{
    const Ref<Timer> timer = make<Timer>(1000, 3);
    std::string heard;
    timer->onTick.add([&] { heard += std::to_string(timer->currentCount()); });
    timer->onComplete.add([&] { heard += "!"; });
    timer->start();
    // Ticks at 1000 and 2000 have come, the third is outstanding, so the timer still runs.
    Loop::pass(2500);
    EXPECT_TRUE(timer->running());
    Loop::pass(5000);
    EXPECT_EQ(heard, "123!");
    timer->reset();
    timer->start();
    EXPECT_EQ(timer->currentCount(), 0);
    EXPECT_TRUE(timer->running());
}

TEST(Signals, AListenerMayEndWhoTellsIt)
{
    struct Teller : Counted {
        Signal<int> told;
    };
    Ref<Teller> teller = make<Teller>();
    std::string heard;
    Listener second;
    teller->told.add([&](int number) {
        heard += "a" + std::to_string(number);
        // Lets go of the object whose signal is just being told. The telling must go on
        // regardless: b is removed before its turn and stays silent, c is still heard.
        teller = nullptr;
        second.remove();
    });
    second = teller->told.add([&](int) { heard += "b"; });
    teller->told.add([&](int) { heard += "c"; });
    teller->told(1);
    EXPECT_EQ(heard, "a1c");
}

TEST_F(Time, ANewLoginCancelsTheOneShotsOfModules)
{
    std::string ran;
    later(10, nullptr, [&] { ran += "module"; });
    later(
        10, nullptr, [&] { ran += "shell"; }, Through::always);
    cancelUntilLogin();
    Loop::pass(20);
    EXPECT_EQ(ran, "shell");
}

TEST_F(Time, WorkInTheBackgroundIsDoneInOrderAndHoldsTheClock)
{
    const auto found = std::make_shared<std::string>();
    std::string heard;
    later(1, nullptr, [&] { heard += "late "; });
    for (const char* name : {"a", "b", "c"})
        inBackground([=] { *found += name; }, [&, found] { heard += *found + " "; });
    Loop::pass(1);
    // The callbacks of a and b may already see later letters, so only the end is certain: the last
    // one sees "abc", and the timer due at 1 waits for all three.
    EXPECT_TRUE(heard.ends_with("abc late ")) << heard;
}

TEST(RealTime, InputIsAskedForBetweenPicturesThatTakeTooLong)
{
    if (Clock::byHand())
        GTEST_SKIP() << "an earlier test has taken the clock in hand";
    static int asked = 0;
    // The function stays with the loop after the test, so what it counts in is static and not a
    // local.
    Loop::ask([] { ++asked; });
    int pictures = 0;
    const TimerId drawing = every(2, nullptr, [&] {
        // Each picture takes 5 while one is due every 2, so the loop is always behind. Input must
        // get its turn all the same.
        for (const double end = Clock::now() + 5; Clock::now() < end;) { }
        if (++pictures == 20)
            Loop::quit();
    });
    Loop::run();
    cancel(drawing);
    EXPECT_GE(asked, 8);
}
