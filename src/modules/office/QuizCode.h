#pragma once

#include "platform/Text.h"

// How the right letter of a question travels: as a whole number that leaves the letter's character code when it is divided
// by 127. The server may add any multiple of that.
namespace office::QuizCode {

inline constexpr int divisor = 127;

inline std::string coded(char letter, int multiple)
{
    return std::to_string(letter + divisor * multiple);
}

// In upper case; empty when the code is no letter.
inline std::string letterOf(const std::string& result)
{
    const std::string letter = text::upper(std::string(1, char(std::max(0, text::toInt(result) % divisor))));
    return letter >= "A" && letter <= "Z" ? letter : "";
}

}
