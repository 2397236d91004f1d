/*
 * Fixes the rules by which a Value turns into text, number or integer, when two are equal, and how
 * the text functions count. Tables are shared by assignment and separated by copy(). Conversions
 * do not fail: what cannot be read becomes NaN, 0, an empty text or none.
 */
#include "platform/Text.h"
#include "platform/Value.h"

#include <gtest/gtest.h>

#include <limits>

TEST(Values, NumbersReadAsTheShortestDecimalWithoutExponent)
{
    EXPECT_EQ(Value(12).text(), "12");
    EXPECT_EQ(Value(0.1).text(), "0.1");
    EXPECT_EQ(Value(-0.0).text(), "0");
    EXPECT_EQ(Value(1e21).text(), "1000000000000000000000");
    EXPECT_EQ(Value(9007199254740991.0).text(), "9007199254740991");
    EXPECT_EQ(Value().text(), "null");
    EXPECT_EQ(Value(List<Value> {1, "b", true}).text(), "1,b,true");
}

TEST(Values, TextsReadAsNumbersOnlyWhenTheyAreOne)
{
    EXPECT_EQ(Value(" 3.5 ").number(), 3.5);
    EXPECT_EQ(Value("0x1F").number(), 31);
    EXPECT_EQ(Value("").number(), 0);
    // NaN is the only number that differs from itself, so this asks for NaN.
    for (const char* text : {"12abc", "inf", "nan", "0x", "--1", "+-1"})
        EXPECT_NE(Value(text).number(), Value(text).number()) << text;
    EXPECT_EQ(text::toInt("12abc"), 12);
    EXPECT_EQ(text::toInt("-7"), -7);
    // 4294967297 is 2^32 + 1; integer() wraps around at 32 bits and leaves 1.
    EXPECT_EQ(Value(4294967297.0).integer(), 1);
    EXPECT_EQ(Value(std::numeric_limits<double>::quiet_NaN()).integer(), 0);
}

TEST(Values, TablesAreSharedAndKeepTheirOrder)
{
    Value row {{"id", 7}, {"name", "后卫"}};
    const Value same = row;
    row.set("id", 8);
    for (int i = 0; i < 40; ++i)
        row.set("field" + std::to_string(i), i);
    EXPECT_EQ(same["id"].integer(), 8);
    EXPECT_EQ(same["field39"].integer(), 39);
    EXPECT_TRUE(row.table()->remove("name"));
    EXPECT_FALSE(same.has("name"));
    EXPECT_EQ(same["field39"].integer(), 39);
    // "id" stays first, and with "name" removed "field0" moves up to the second place. Lookups by
    // key must still hit after that shift.
    EXPECT_EQ(same.table()->begin()[1].first, "field0");

    const Value own = row.copy();
    row.set("id", 9);
    EXPECT_EQ(own["id"].integer(), 8);
    // Looking into something missing gives none again at every step, so chains need no checks
    // between.
    EXPECT_TRUE(own["no"]["such"][3].none());
}

TEST(Values, ANumberEqualsItsText)
{
    EXPECT_EQ(Value(2), Value("2"));
    // A number is compared by its text, but two texts are compared as they stand.
    EXPECT_NE(Value("02"), Value("2"));
    EXPECT_NE(Value(), Value(0));
    // Two lists are different things even when both are empty.
    EXPECT_NE(Value(List<Value>()), Value(List<Value>()));
}

TEST(Texts, AreCountedAndCutByCharacters)
{
    const std::string team = "上海 sharks 队";
    EXPECT_EQ(text::length(team), 11);
    EXPECT_EQ(text::part(team, 1, 2), "海 ");
    EXPECT_EQ(text::part(team, 10), "队");
    EXPECT_EQ(text::part(team, 20), "");
    EXPECT_EQ(text::find(team, "队"), 10);
    // The stray byte and the two bytes of an unfinished character count one each: 1 + 1 + 2 = 4.
    EXPECT_EQ(text::length("a\xff\xe4\xb8"), 4); // broken UTF-8 still has a length
    EXPECT_EQ(text::lower("ÄB中Щ"), "äb中щ");
    EXPECT_EQ(text::escaped("<b>'&'"), "&lt;b&gt;&#39;&amp;&#39;");
    // integers passes over empty pieces, while split keeps them.
    EXPECT_EQ(text::integers("3,,0,12,"), (std::vector {3, 0, 12}));
    EXPECT_EQ(text::split("a,,b", ","), (std::vector<std::string> {"a", "", "b"}));
}
