/*
 * Checks a value that is shown before the server has answered: show writes it at once and returns
 * a function that takes the reply, and a refusal brings back the newest earlier value not refused.
 * Ahead reads and writes the fixture's stored, so a test sets it directly to play the server's
 * part.
 */
#include "common/base/Ahead.h"
#include "client.h"
#include "records/generic.h"

namespace {

class AheadOfTheServer : public OnClient {
protected:
    AheadOfTheServer() { start(); }
    static Bytes answer(const std::string& val)
    {
        DefaultData reply;
        reply.val = val;
        std::string bytes;
        reply.writeExternal(bytes);
        return Bytes(bytes);
    }

    int stored = 1;
    Ahead<int> value {[this] { return stored; }, [this](int next) { stored = next; }};
    const Bytes granted = answer("0"), refused = answer("100001");
};

TEST_F(AheadOfTheServer, TheLastValueThatWasNotRefusedShows)
{
    const auto second = value.show(2), third = value.show(3);
    second(refused);
    EXPECT_EQ(stored, 3);
    // 2 was refused before, so this goes back past it to 1.
    third(refused);
    EXPECT_EQ(stored, 1);

    const auto fourth = value.show(4), fifth = value.show(5);
    fifth(refused); // the answers come out of order
    EXPECT_EQ(stored, 4);
    fourth(granted);
    const auto sixth = value.show(6), seventh = value.show(7);
    seventh(granted);
    sixth(refused);
    EXPECT_EQ(stored, 7);

    value.show(8); // stays without an answer
    value.show(9)(refused);
    EXPECT_EQ(stored, 8);
}

TEST_F(AheadOfTheServer, WhatTheServerHasToldSinceIsNotTakenBack)
{
    const auto second = value.show(2);
    stored = 7; // a push, or a new login after the link was lost
    second(refused);
    EXPECT_EQ(stored, 7);
    // Goes back to the 7 the server told, not to the 1 before it.
    value.show(8)(refused);
    EXPECT_EQ(stored, 7);
}

TEST_F(AheadOfTheServer, APushThatAnswersAnEarlierValueLeavesTheNewest)
{
    value.show(2);
    value.show(3);
    stored = 2;
    // 2 is an earlier value still without an answer, so 3 is put back. The 7 below matches nothing
    // shown and stays.
    value.hold();
    EXPECT_EQ(stored, 3);
    stored = 7;
    value.hold();
    EXPECT_EQ(stored, 7);
}

}
