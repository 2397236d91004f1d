/*
 * Checks letterOf: 98 gives a capital B, 127068 the letter of its ending 68, unusable codes
 * nothing.
 */
#include "modules/office/QuizCode.h"

#include <gtest/gtest.h>

TEST(Quiz, TheCodeGivesALetterOrNone)
{
    const std::pair<const char*, const char*> cases[] {
        {"65", "A"}, {"127068", "D"}, {"98", "B"}, {"", ""}, {"-65", ""}, {"60", ""}};
    for (const auto& [code, letter] : cases)
        EXPECT_EQ(office::QuizCode::letterOf(code), letter) << code;
}
