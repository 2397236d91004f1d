#include <gtest/gtest.h>

#include <cstdlib>

// Every source follows .clang-format. Another version of the tool would lay out some of them differently.
TEST(Style, IsThatOfTheHouse)
{
    if (std::system("clang-format --version 2>/dev/null | grep -q 'version 14\\.'") != 0)
        GTEST_SKIP() << "clang-format 14 is not installed";
    EXPECT_EQ(std::system("cd '" TEST_DATA "/../..' && find src practice tests fuzz tools -name '*.cpp' -o -name '*.h' |"
                          " xargs -P 4 -n 40 clang-format --dry-run -Werror"),
        0)
        << "Run clang-format -i on these files.";
}
