#include "common/kit/windows/BoxQueue.h"

#include <gtest/gtest.h>

namespace {

class BoxQueues : public testing::Test {
protected:
    using enum BoxQueue::Comes;
    void ask(const std::string& name, BoxQueue::Comes comes, const Counted* owner = nullptr)
    {
        queue.ask({.show = {owner, [=, this] { told += name + " "; }},
                      .decline = {owner, [=, this] { told += "-" + name + " "; }},
                      .about = owner},
            comes);
    }
    void answer()
    {
        queue.end();
        queue.next();
    }
    std::string heard()
    {
        Loop::settle();
        return std::exchange(told, "");
    }
    BoxQueue queue;
    std::string told;
};

TEST_F(BoxQueues, WhatComesByItselfWaitsAndNothingIsLost)
{
    ask("warning", byItself);
    ask("challenge", byItself);
    ask("swap", byItself);
    EXPECT_EQ(heard(), "warning ");
    ask("leave?", urgently);
    ask("sure?", byHand); // in its place
    EXPECT_EQ(heard(), "leave? sure? -leave? ");
    queue.end();
    ask("then", byItself); // what that answer leads to
    EXPECT_EQ(heard(), "then ");
    for (const char* const next : {"warning ", "challenge ", "swap ", ""}) {
        answer();
        EXPECT_EQ(heard(), next);
    }
}

TEST_F(BoxQueues, AQuestionEndsWithItsOwner)
{
    Ref<Counted> open = make<Counted>(), waiting = make<Counted>();
    ask("open", byItself, open.get());
    ask("called off", byItself, waiting.get());
    ask("last", byItself);
    waiting = nullptr;
    EXPECT_FALSE(queue.orphaned());
    open = nullptr;
    EXPECT_TRUE(queue.orphaned());
    answer();
    EXPECT_EQ(heard(), "open last ");
}

TEST_F(BoxQueues, OneThatCannotBeShownHoldsNobodyUp)
{
    int reports = 0;
    reportTo([&](const std::string&) { ++reports; });
    ask("open", byItself);
    queue.ask({.show = {nullptr, [] { throw std::runtime_error("no such club"); }}}, byItself);
    ask("last", byItself);
    answer();
    EXPECT_EQ(heard(), "open last ");
    EXPECT_EQ(reports, 1);
    reportTo({});
}

TEST_F(BoxQueues, AWindowIsWithdrawnOpenOrWaiting)
{
    const Ref<Counted> window = make<Counted>();
    ask("open", byItself, window.get());
    ask("waiting", byItself, window.get());
    EXPECT_TRUE(queue.withdraw(*window));
    EXPECT_FALSE(queue.waits() || queue.withdraw(*window));
}

}
