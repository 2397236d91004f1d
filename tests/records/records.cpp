#include "records/generic.h"

#include <gtest/gtest.h>

namespace {

std::string problemOf(std::string_view bytes)
{
    try {
        readRecord<DefaultData>(bytes);
        return "";
    } catch (const RecordError& problem) {
        return problem.what();
    }
}

}

TEST(Records, AbsentFieldsReadAsNeutralValues)
{
    const Ref<DefaultData> reply = readRecord<DefaultData>("\x0a\x01" "0");
    EXPECT_EQ(reply->val, "0");
    EXPECT_FALSE(reply->hasFlag());
    EXPECT_EQ(reply->flag, 0);
    EXPECT_FALSE(reply->hasGamedatetime());
    reply->flag = 7;
    reply->wareHouseTime = "x";
    EXPECT_TRUE(reply->hasFlag());
    reply->removeFlag();
    EXPECT_EQ(reply->flag, 0);
    std::string written;
    reply->writeExternal(written);
    EXPECT_EQ(written, "\x0a\x01" "0" "\x22\x01" "x");
}

TEST(Records, BadBytesSayWhatIsWrong)
{
    EXPECT_EQ(problemOf(""), "Bad data format: DefaultData.val must be set.");
    EXPECT_EQ(problemOf("\x0a\x01" "0\x0a\x01" "1"), "Bad data format: DefaultData.val cannot be set twice.");
    EXPECT_EQ(problemOf("\x0b"), "Invalid wire type: 3");
    EXPECT_EQ(problemOf("\x0a\x7f" "0"), "Bad data format: DefaultData ends in the middle of a value.");
    EXPECT_EQ(problemOf("\x08\x01"), "Bad data format: DefaultData.val is of another type.");
    // Fields that it does not know are passed over, whatever their form, and the order is free.
    using namespace std::string_literals;
    EXPECT_EQ(problemOf("\x28\x05\x31\0\0\0\0\0\0\0\0\x3a\x02xx\x45\0\0\0\0\x1a\x01g\x0a\x01"s "0"), "");
}
