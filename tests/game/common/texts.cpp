/*
 * Checks the helpers for text, numbers and settings with small inputs and whole results. Some
 * helpers read shared statics instead of arguments: the refused words, the chat words and the
 * club's data. A test that fills one of these empties it again at its end, since statics outlive a
 * test and would change what a later one sees.
 */
#include "common/Global.h"
#include "common/kit/CommonUIGet.h"
#include "common/util/Long.h"
#include "common/util/ObjUtil.h"
#include "common/util/StateUtil.h"
#include "records/club.h"

#include <gtest/gtest.h>

TEST(Texts, ThatTheManagerTypesAreChecked)
{
    EXPECT_EQ(ObjUtil::trim(" \t\n ab  "), "ab  ");
    EXPECT_EQ(ObjUtil::trim("   "), "");
    // Two for the Latin letters and two for each Chinese one: 2 + 2 * 2 = 6, which is neither the
    // 4 characters nor the 8 bytes of UTF-8.
    EXPECT_EQ(ObjUtil::getStrLen("ab中国"), 6);
    for (const char* good : {"äb", "中国123", "aZ09öüß"})
        EXPECT_TRUE(ObjUtil::isChOrCharOrNum(good)) << good;
    for (const char* bad : {"", "a b", "a_b", "Äb", "é", "\xff"})
        EXPECT_FALSE(ObjUtil::isChOrCharOrNum(bad)) << bad;
}

TEST(Texts, RefusedWordsAreFoundInAnyCase)
{
    // The empty word must be passed over, or it would be found in "good" too. The result is the
    // word as the list spells it, not as the text does.
    KeyWords::keywords = {"x", "", "Bad", "Größe"};
    EXPECT_EQ(ObjUtil::filterKeyWord("a bad day"), "Bad");
    EXPECT_EQ(ObjUtil::filterKeyWord("GRÖßE"), "Größe");
    EXPECT_EQ(ObjUtil::filterKeyWord("good"), "");
    KeyWords::keywords.clear();
    EXPECT_EQ(ObjUtil::filterKeyWord("a bad day"), "");
}

TEST(Texts, ChatWordsAreMasked)
{
    struct Case {
        const char *word, *line, *masked;
    };
    // A word must first stand in the line as spelled; then its first match as a pattern, in either
    // case, becomes three stars. So "BAD" alone stays, while in "BAD bad" the second word opens
    // the way and the first is masked.
    for (const Case& one : {
             Case {"bad", "BAD bad", "*** bad"},
             Case {"bad", "BAD", "BAD"},
             Case {"bad", "bad bad", "*** bad"},
             Case {"坏人", "你是坏人吗", "你是***吗"},
             Case {"b(d", "say b(d", "say ***"}, // no pattern
             Case {"a$$", "pay a$$", "pay ***"}, // a pattern that does not fit its own text
             Case {"b.d", "bed b.d", "*** b.d"},
         }) {
        ObjUtil::filter = {"", one.word};
        EXPECT_EQ(ObjUtil::filterChatWord(one.line), one.masked) << one.word;
    }
    ObjUtil::filter = {};
    EXPECT_EQ(ObjUtil::filterChatWord("bad"), "bad");
}

TEST(Texts, PatternsAreReplacedEverywhere)
{
    EXPECT_EQ(ObjUtil::replaceStringAll("1Ω2Ω3", "Ω", ";"), "1;2;3");
    EXPECT_EQ(ObjUtil::replaceStringAll("a {X} b {X}", "{X}", "$1"), "a $1 b $1");
    EXPECT_EQ(ObjUtil::replaceStringAll("{1} of {1}", "{1}", "中"), "中 of 中");
    EXPECT_EQ(ObjUtil::replaceStringAll("a1b22", "[0-9]+", "$&"), "a$&b$&");
    EXPECT_EQ(ObjUtil::replaceStringAll("aab", "a{2}", "c"), "cb");
    // The dot takes a whole character, not one of its three bytes, so two characters give two x.
    EXPECT_EQ(ObjUtil::replaceStringAll("中国", ".", "x"), "xx");
    EXPECT_EQ(ObjUtil::swapColor(12, "#ff0000"), "<font color='#ff0000'>12</font>");
    EXPECT_EQ(ObjUtil::getHonorColor(5) + ObjUtil::getHonorColor(0), "#fe00e9#ffffff");
}

TEST(Texts, LongNumbersKeepEveryDigit)
{
    struct Case {
        const char* text;
        std::uint32_t high, low;
        double number;
    };
    constexpr std::uint32_t all = 0xffffffff;
    // Reading stops at the first character that is no digit. 2^53 + 1 has the halves 0x200000 and
    // 1, but a double rounds it to 2^53; 2^64 - 1 fills both halves and so reads as -1.
    for (const Case& one : {
             Case {"", 0, 0, 0},
             Case {"-", 0, 0, 0},
             Case {"-0", 0, 0, 0},
             Case {"000123", 0, 123, 123},
             Case {"12abc", 0, 12, 12},
             Case {"-1", all, all, -1},
             Case {"4294967296", 1, 0, 4294967296},
             Case {"-2147483648", all, 0x80000000, -2147483648.0},
             Case {"123456789012", 0x1c, 0xbe991a14, 123456789012},
             Case {"9007199254740993", 0x200000, 1, 9007199254740992},
             Case {"9223372036854775807", 0x7fffffff, all, 9223372036854775808.0},
             Case {"-9223372036854775808", 0x80000000, 0, -9223372036854775808.0},
             Case {"18446744073709551615", all, all, -1},
         }) {
        const Long read(one.text);
        EXPECT_EQ(read, Long::newLong(one.high, one.low)) << one.text;
        EXPECT_EQ(read.toNumber(), one.number) << one.text;
    }
    // 2^63 has no place among signed 64-bit numbers, so negating the smallest one gives it back.
    EXPECT_EQ(Long("-9223372036854775808").negate(), Long::MIN_VALUE);
    EXPECT_EQ(Long("7fffffffffffffff", 16), Long::MAX_VALUE);
    EXPECT_EQ(Long("1y2p0ij32e8e7", 36), Long::MAX_VALUE);
    EXPECT_EQ(Long("1" + std::string(32, '0'), 2), Long::newLong(1, 0));
    EXPECT_EQ(ObjUtil::toNumber(ObjUtil::toInt64("-8000000012")), -8000000012.0);
}

TEST(Texts, RandomNumbersReachBothEnds)
{
    std::map<int, int> times;
    for (int i = 0; i < 4000; ++i)
        ++times[ObjUtil::getRandomInt(1, 5)];
    EXPECT_EQ(times.size(), 5u);
    EXPECT_EQ(times.begin()->first, 1);
    // The ends are rarer, as with an even spread from 1 to 5 that is rounded: about 500 of 4000
    // for an end and 1000 for an inner number.
    EXPECT_LT(times[1], times[2]);
    EXPECT_LT(times[5], times[4]);
}

TEST(Texts, SettingsOfTheClub)
{
    const auto all = [] {
        std::string values;
        for (int setting = 0; setting <= 12; ++setting)
            values += std::to_string(ObjUtil::getMyGameConfig(setting));
        return values;
    };
    // The digit at place n, counted from 0, is setting n, so 1, 2 and 4 to 9 are on by default.
    const std::string defaults = "0110111111000";
    EXPECT_EQ(all(), "0000000000000");
    Global::myTeamInfo = make<TeamData>();
    for (const char* config : {"", "{}", "no JSON", "[1]", R"({"s1":null})"}) {
        Global::myTeamInfo->config = std::string(config);
        EXPECT_EQ(all(), defaults) << config;
    }
    // s11 counts though it is text, and s12 changes nothing.
    Global::myTeamInfo->config = std::string(R"({"s1":0,"s3":1,"s11":"1","s12":1})");
    EXPECT_EQ(all(), "0011111111010");
    Global::myTeamInfo = nullptr;
}

TEST(Texts, FormatsTakeTheKitsValuesForWhatIsOutOfRange)
{
    const auto sized = [](double size, double leading) {
        return CommonUIGet::setTextFormat({.color = "#00ff00", .size = size, .leading = leading});
    };
    // Sizes from 5 to 500 and leadings from 0 to 50 are kept, both ends included; others become 24
    // and 5.
    EXPECT_EQ(sized(4, -1)->size, 24);
    EXPECT_EQ(sized(501, 51)->size, 24);
    EXPECT_EQ(sized(5, 0)->size, 5);
    EXPECT_EQ(sized(500, 50)->leading, 50);
    EXPECT_EQ(sized(5, 51)->leading, 5);
    EXPECT_EQ(sized(5, 0)->leading, 0);
    const Ref<TextFormat> format = make<TextFormat>();
    EXPECT_EQ(CommonUIGet::setTextFormat({.format = format, .color = "0x00ff00"}), format);
    EXPECT_EQ(format->color, sized(0, 0)->color);
    EXPECT_EQ(format->font, "宋体");
}
