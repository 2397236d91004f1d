#pragma once

#include <string>
#include <string_view>
#include <vector>

// Texts are UTF-8. What is counted or cut is characters, never bytes; a byte that is no UTF-8 counts as one character.
namespace text {

std::u32string characters(std::string_view utf8);
std::string ofCharacters(std::u32string_view characters);

int length(std::string_view utf8);
// A stretch by characters; what lies outside the text is left out.
std::string part(std::string_view utf8, int start, int count = -1);
// The place of the first occurrence at or behind a character, or -1.
int find(std::string_view utf8, std::string_view piece, int from = 0);

std::vector<std::string> split(std::string_view text, std::string_view separator);
std::vector<int> integers(std::string_view joined); // "3,5,": those between commas; an empty place is none
std::string join(const std::vector<std::string>& pieces, std::string_view separator);
std::string replaced(std::string text, std::string_view piece, std::string_view by); // every occurrence
std::string replacedOnce(std::string text, std::string_view piece, std::string_view by);
std::string lower(std::string_view utf8); // letters of every script
std::string upper(std::string_view utf8);
std::string upperFirst(std::string_view text); // the first letter, when it is an ASCII one
std::string lowerFirst(std::string_view text);
std::string_view trimmed(std::string_view text); // without ASCII blanks at its ends
bool blank(char32_t character);

// The shortest decimal that reads back as the same number, never with an exponent.
std::string ofNumber(double number);
std::string fixed(double number, int decimals); // always with so many; a half goes up
std::string twoDigits(long long number); // "07"
// A text that as a whole is a number ("12", " 3.5 ", "0x1f"); not-a-number for any other, 0 for a blank one.
double toNumber(std::string_view text);
// The whole number at the start of a text, as far as it goes; 0 when there is none.
int toInt(std::string_view text);
// Cut toward 0; what does not fit 32 bits wraps, and what is no number is 0.
int toInt(double number);

// Outside text for use inside markup.
std::string escaped(std::string_view text);

}
