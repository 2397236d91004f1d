#include "practice/Messages.h"
#include "records/catalogue.h"
#include "records/club.h"
#include "records/generic.h"
#include "records/items.h"
#include "records/social.h"

#include <gtest/gtest.h>

using namespace std::string_literals;

namespace {

template <class T>
std::string problemOf(std::string_view bytes)
{
    try {
        readRecord<T>(bytes);
        return "";
    } catch (const RecordError& problem) {
        return problem.what();
    }
}

std::string written(const Record& record)
{
    std::string bytes;
    record.writeExternal(bytes);
    return bytes;
}

}

TEST(Records, AbsentFieldsReadAsNeutralValues)
{
    const Ref<DefaultData> reply = readRecord<DefaultData>("\x0a\x01\x30");
    EXPECT_EQ(reply->val, "0");
    EXPECT_FALSE(reply->hasFlag());
    EXPECT_EQ(reply->flag, 0);
    EXPECT_FALSE(reply->hasGamedatetime());
    reply->flag = 7;
    reply->wareHouseTime = "x";
    EXPECT_TRUE(reply->hasFlag());
    reply->removeFlag();
    EXPECT_EQ(reply->flag, 0);
    EXPECT_EQ(written(*reply), "\x0a\x01\x30\x22\x01x");
}

TEST(Records, BadBytesSayWhatIsWrong)
{
    EXPECT_EQ(problemOf<DefaultData>(""), "Bad data format: DefaultData.val must be set.");
    EXPECT_EQ(problemOf<DefaultData>("\x0a\x01\x30\x0a\x01\x31"), "Bad data format: DefaultData.val cannot be set twice.");
    EXPECT_EQ(problemOf<DefaultData>("\x0b"), "Invalid wire type: 3");
    EXPECT_EQ(problemOf<DefaultData>("\x0a\x7f\x30"), "Bad data format: DefaultData ends in the middle of a value.");
    EXPECT_EQ(problemOf<DefaultData>("\x08\x01"), "Bad data format: DefaultData.val is of another type.");
    // Fields that it does not know are passed over, whatever their form, and the order is free.
    EXPECT_EQ(problemOf<DefaultData>("\x28\x05\x31\0\0\0\0\0\0\0\0\x3a\x02xx\x45\0\0\0\0\x1a\x01g\x0a\x01\x30"s), "");
    // A field whose name the language keeps for itself, and a fault inside a nested record.
    EXPECT_EQ(problemOf<PlayerCapData>("\x50\x01\x50\x01"), "Bad data format: PlayerCapData.__to cannot be set twice.");
    EXPECT_EQ(problemOf<PlayerList>("\x22\x14\x08\x01\x10\x01\x18\x01\x20\x01\x28\x01\x30\x01\x38\x01\x40\x01\x48\x01\x58\x01"),
        "Bad data format: PlayerCapData.__to must be set.");
    // What is missing is told by its number, not by its place in the record: jf stands before info, but has the number 12.
    EXPECT_EQ(problemOf<PropsData>("\x08\x01\x10\x01\x1a\x01x\x20\x01\x28\x01"), "Bad data format: PropsData.info must be set.");
}

TEST(Records, FieldsAreWrittenInTheOrderOfTheirRecord)
{
    TeamData club;
    club.moneyJF = 1;
    club.leagueTeamId = 2;
    club.equiLeager = 3;
    club.honorId = 4;
    EXPECT_EQ(written(club), "\x08\0\x12\0\x1a\0\x20\0\xd8\x01\x03\xc8\x01\x02\xd0\x01\x01\xe0\x01\x04"s);

    EquiData shoes;
    shoes.type = 5; // what the client keeps for itself stays with it
    EXPECT_EQ(written(shoes), "\x08\0\x10\0\x18\0\x20\0"s);
}

TEST(Records, NumbersOfAListComeOneByOneOrPackedOrBoth)
{
    const std::string single = practice::encode("FriendLineDataList", R"({"list": ["8001", "-5"]})");
    const std::string packed = "\x0a\x03\x07\xc1\x3e"s;
    const Ref<FriendLineDataList> online = readRecord<FriendLineDataList>(single + packed + single);
    EXPECT_EQ(practice::decode("FriendLineDataList", written(*online)), R"({"list":["8001","-5","7","8001","8001","-5"]})");
    EXPECT_EQ(
        problemOf<FriendLineDataList>("\x0a\x02\x07\xc1"), "Bad data format: FriendLineDataList ends in the middle of a value.");
}

TEST(Records, NoPayloadMakesMoreEntriesThanItsLimit)
{
    const std::string tooMuch = "Bad data format: more records than a message can hold.";
    const auto numbers = [](std::size_t count) { return "\x08\x01\x0a\x90\xa1\x0f" + std::string(count, 1); };
    EXPECT_EQ(problemOf<FriendLineDataList>(numbers(250'000)), tooMuch);
    EXPECT_EQ(problemOf<FriendLineDataList>(numbers(250'000).substr(2)), "");

    std::string rows; // the limit holds for all of them together, each in its own record
    for (int i = 0; i < 250'001; ++i)
        rows += "\x0a\0"s;
    EXPECT_EQ(problemOf<SysAtvListData>(rows), tooMuch);
}
