/*
 * Walks UTF-8 strings character by character and converts between texts, numbers and lists of
 * pieces. Decoding goes through next() and encoding through append(); changed() joins the two for
 * changes of case, and byteOf() turns a character position into a byte offset for part() and
 * find(). Searching, splitting and replacing work on plain bytes, which fits because a valid UTF-8
 * piece can't match from the middle of another character. No state is kept between calls.
 * trimmed() returns a view into its argument, which must outlive it.
 */
#include "platform/Text.h"

#include <charconv>
#include <cmath>
#include <cstdint>
#include <cwctype>
#include <limits>

namespace text {

namespace {

// Reads one character and moves the place behind it.
char32_t next(std::string_view utf8, std::size_t& at)
{
    const auto byte = [&](std::size_t i) { return static_cast<unsigned char>(utf8[i]); };
    const unsigned char first = byte(at++);
    if (first < 0x80)
        return first;
    // The number of follower bytes that the first byte announces. 0xc0, 0xc1 and 0xf5 upwards
    // start no valid character and so get 0, as a stray follower does.
    const int more = first >= 0xf0 && first < 0xf5 ? 3
        : first >= 0xe0 && first < 0xf0            ? 2
        : first >= 0xc2 && first < 0xe0            ? 1
                                                   : 0;
    // The place has moved by just the one byte here, as it has when a follower turns out wrong
    // below. The next call tries again at the byte behind it, so a loop over broken text still
    // comes to its end.
    if (more == 0 || at + static_cast<std::size_t>(more) > utf8.size())
        return 0xfffd;
    // The mask keeps the payload of the first byte: 5, 4 or 3 bits for 1, 2 or 3 followers. 0xc3
    // 0xa9 gives 3, then 3 << 6 | 0x29, which is 0xe9.
    char32_t character = first & (0x3f >> more);
    for (int i = 0; i < more; ++i) {
        const unsigned char follower = byte(at + static_cast<std::size_t>(i));
        if ((follower & 0xc0) != 0x80)
            return 0xfffd;
        character = character << 6 | (follower & 0x3f);
    }
    // Moved only now that every follower has proved right.
    at += static_cast<std::size_t>(more);
    return character;
}

// The reverse of next(): 0xe9 becomes 0xc3 0xa9. A broken byte that was read as 0xfffd is written
// as three bytes, so a text can grow on its way through both.
void append(std::string& utf8, char32_t c)
{
    if (c < 0x80) {
        utf8 += static_cast<char>(c);
    } else if (c < 0x800) {
        utf8 += static_cast<char>(0xc0 | c >> 6);
        utf8 += static_cast<char>(0x80 | (c & 0x3f));
    } else if (c < 0x10000) {
        utf8 += static_cast<char>(0xe0 | c >> 12);
        utf8 += static_cast<char>(0x80 | (c >> 6 & 0x3f));
        utf8 += static_cast<char>(0x80 | (c & 0x3f));
    } else {
        utf8 += static_cast<char>(0xf0 | c >> 18);
        utf8 += static_cast<char>(0x80 | (c >> 12 & 0x3f));
        utf8 += static_cast<char>(0x80 | (c >> 6 & 0x3f));
        utf8 += static_cast<char>(0x80 | (c & 0x3f));
    }
}

template <class Change>
std::string changed(std::string_view utf8, Change change)
{
    std::string result;
    result.reserve(utf8.size());
    for (std::size_t at = 0; at < utf8.size();)
        append(result, change(next(utf8, at)));
    return result;
}

// Letters with a case of their own in the scripts that the game shows: Latin, Greek and Cyrillic.
char32_t lowerOf(char32_t c)
{
    // In these blocks the small letter lies 32 behind the capital. 0xd7 is the multiplication sign
    // in the midst of the Latin letters and has no case.
    if ((c >= 'A' && c <= 'Z') || (c >= 0xc0 && c <= 0xde && c != 0xd7) || (c >= 0x391 && c <= 0x3a9)
        || (c >= 0x410 && c <= 0x42f))
        return c + 32;
    if (c >= 0x400 && c <= 0x40f)
        return c + 80;
    // Here capitals and small letters alternate. The excluded ones have no partner next to them,
    // such as the dotted and dotless i.
    if (c >= 0x100 && c <= 0x17e && c != 0x130 && c != 0x131 && c != 0x138 && c != 0x149 && c != 0x178)
        return ((c >= 0x139 && c <= 0x148) || c >= 0x179) ? (c % 2 ? c + 1 : c) : (c % 2 ? c : c + 1);
    return c;
}

char32_t upperOf(char32_t c)
{
    // 0xf7 is the division sign. 0x3c2, the sigma at the end of a word, stays as it is, since 32
    // before it there is no capital.
    if ((c >= 'a' && c <= 'z') || (c >= 0xe0 && c <= 0xfe && c != 0xf7) || (c >= 0x3b1 && c <= 0x3c9 && c != 0x3c2)
        || (c >= 0x430 && c <= 0x44f))
        return c - 32;
    if (c >= 0x450 && c <= 0x45f)
        return c - 80;
    // Asks lowerOf() whether the character before is the capital of this one, so the pairs and
    // their exceptions are listed in one place.
    if (c > 0x100 && c <= 0x17e && lowerOf(c - 1) == c)
        return c - 1;
    return c;
}

// The byte at which a character starts.
std::size_t byteOf(std::string_view utf8, int character)
{
    // A position behind the end gives the size of the text and a negative one gives 0, so the
    // result can be handed to substr() without throwing.
    std::size_t at = 0;
    for (; character > 0 && at < utf8.size(); --character)
        next(utf8, at);
    return at;
}

}

std::u32string characters(std::string_view utf8)
{
    std::u32string result;
    result.reserve(utf8.size());
    for (std::size_t at = 0; at < utf8.size();)
        result += next(utf8, at);
    return result;
}

std::string ofCharacters(std::u32string_view characters)
{
    std::string result;
    // Three bytes cover each character below 0x10000; with rarer ones the string may have to grow.
    result.reserve(characters.size() * 3);
    for (const char32_t c : characters)
        append(result, c);
    return result;
}

int length(std::string_view utf8)
{
    int count = 0;
    for (std::size_t at = 0; at < utf8.size(); ++count)
        next(utf8, at);
    return count;
}

std::string part(std::string_view utf8, int start, int count)
{
    const std::size_t from = byteOf(utf8, start);
    const std::string_view rest = utf8.substr(from);
    // The count is measured from the start of the rest: for "aéb", 1 and 1, the rest is "éb" and
    // its first character ends at byte 2. A negative count takes everything.
    return std::string(count < 0 ? rest : rest.substr(0, byteOf(rest, count)));
}

int find(std::string_view utf8, std::string_view piece, int from)
{
    const std::size_t found = utf8.find(piece, byteOf(utf8, from));
    // The byte offset becomes a character position by counting what lies before it: "a" in "éa" is
    // found at byte 2, which is character 1.
    return found == std::string_view::npos ? -1 : length(utf8.substr(0, found));
}

std::vector<std::string> split(std::string_view text, std::string_view separator)
{
    std::vector<std::string> pieces;
    std::size_t start = 0;
    // An empty separator would be found at every place without moving on; the text then stays one
    // piece.
    while (!separator.empty()) {
        const std::size_t found = text.find(separator, start);
        if (found == std::string_view::npos)
            break;
        pieces.emplace_back(text.substr(start, found - start));
        start = found + separator.size();
    }
    // What lies behind the last separator is a piece even when empty, so "a,b," gives three pieces
    // and an empty text gives one.
    pieces.emplace_back(text.substr(start));
    return pieces;
}

std::vector<int> integers(std::string_view joined)
{
    std::vector<int> numbers;
    for (const std::string& piece : split(joined, ","))
        if (!piece.empty())
            numbers.push_back(toInt(piece));
    return numbers;
}

std::string join(const std::vector<std::string>& pieces, std::string_view separator)
{
    std::string result;
    for (std::size_t i = 0; i < pieces.size(); ++i) {
        if (i > 0)
            result += separator;
        result += pieces[i];
    }
    return result;
}

std::string replaced(std::string text, std::string_view piece, std::string_view by)
{
    if (piece.empty())
        return text;
    // The search goes on behind what was put in, so a replacement that contains the piece is not
    // replaced again: "aa" with "a" by "aa" ends as "aaaa".
    for (std::size_t at = text.find(piece); at != std::string::npos; at = text.find(piece, at + by.size()))
        text.replace(at, piece.size(), by);
    return text;
}

std::string replacedOnce(std::string text, std::string_view piece, std::string_view by)
{
    // Unlike in replaced(), an empty piece is found at 0 here, which puts the replacement in
    // front.
    if (const std::size_t at = text.find(piece); at != std::string::npos)
        text.replace(at, piece.size(), by);
    return text;
}

std::string lower(std::string_view utf8)
{
    return changed(utf8, lowerOf);
}

std::string upper(std::string_view utf8)
{
    return changed(utf8, upperOf);
}

std::string upperFirst(std::string_view text)
{
    std::string result(text);
    // Looking at one byte is enough, as the bytes of longer characters lie outside the ASCII
    // letters.
    if (!result.empty() && result[0] >= 'a' && result[0] <= 'z')
        result[0] = static_cast<char>(result[0] - 32);
    return result;
}

std::string lowerFirst(std::string_view text)
{
    std::string result(text);
    if (!result.empty() && result[0] >= 'A' && result[0] <= 'Z')
        result[0] = static_cast<char>(result[0] + 32);
    return result;
}

bool blank(char32_t c)
{
    return c == ' ' || (c >= '\t' && c <= '\r') || c == 0xa0 || c == 0x3000 || c == 0xfeff || (c >= 0x2000 && c <= 0x200a)
        || c == 0x2028 || c == 0x2029;
}

std::string ofNumber(double number)
{
    if (std::isnan(number))
        return "NaN";
    if (std::isinf(number))
        return number > 0 ? "Infinity" : "-Infinity";
    // Also catches negative zero, which would otherwise keep its sign.
    if (number == 0)
        return "0";
    // Room for the longest fixed notation of a double: about 309 digits for the largest, and
    // somewhat more for the smallest with its zeros behind the point.
    char digits[400];
    const auto end = std::to_chars(digits, digits + sizeof digits, number, std::chars_format::fixed).ptr;
    return std::string(digits, end);
}

std::string fixed(double number, int decimals)
{
    const double step = std::pow(10, decimals);
    std::array<char, 340> digits;
    // Rounded before printing, because printf would take an exact half to the even digit: 0.125
    // with 2 decimals becomes 12.5, then 13, then 0.13 and not 0.12. std::round takes halves away
    // from zero, so -0.125 gives -0.13.
    const int length = std::snprintf(digits.data(), digits.size(), "%.*f", decimals, std::round(number * step) / step);
    // snprintf returns the length that it would have needed, which can exceed the array; the last
    // place holds the terminator.
    return std::string(digits.data(), std::min(digits.size() - 1, std::size_t(length)));
}

std::string_view trimmed(std::string_view text)
{
    const auto isBlank = [](char c) { return c == ' ' || (c >= '\t' && c <= '\r'); };
    while (!text.empty() && isBlank(text.front()))
        text.remove_prefix(1);
    while (!text.empty() && isBlank(text.back()))
        text.remove_suffix(1);
    return text;
}

std::string twoDigits(long long number)
{
    return (number < 10 ? "0" : "") + std::to_string(number);
}

double toNumber(std::string_view text)
{
    text = trimmed(text);
    if (text.empty())
        return 0;
    const char* const end = text.data() + text.size();
    // "0x" alone is too short for this branch and fails below, where reading stops at the x.
    // Hexadecimal digits beyond 64 bits give not-a-number.
    if (text.size() > 2 && text[0] == '0' && (text[1] == 'x' || text[1] == 'X')) {
        std::uint64_t whole = 0;
        const auto read = std::from_chars(text.data() + 2, end, whole, 16);
        return read.ec == std::errc() && read.ptr == end ? static_cast<double>(whole) : std::numeric_limits<double>::quiet_NaN();
    }
    // from_chars takes no leading plus, so it is skipped, but not in "+-5", which must stay no
    // number.
    const char* const start = text.data() + (text.size() > 1 && text[0] == '+' && text[1] != '-' ? 1 : 0);
    double number = 0;
    const auto read = std::from_chars(start, end, number);
    const bool whole = read.ptr == end && (read.ec == std::errc() || read.ec == std::errc::result_out_of_range);
    // from_chars also reads "inf" and "nan"; a decimal number doesn't end in a letter, so these
    // are turned away by their last one.
    return whole && !std::isalpha(static_cast<unsigned char>(*(end - 1))) ? number : std::numeric_limits<double>::quiet_NaN();
}

int toInt(std::string_view text)
{
    text = trimmed(text);
    bool minus = false;
    if (!text.empty() && (text[0] == '-' || text[0] == '+')) {
        minus = text[0] == '-';
        text.remove_prefix(1);
    }
    // Added up as a double, so that many digits don't overflow an int on the way; the overload
    // below does the wrapping. "-7.9" stops at the point and gives -7, "4294967297" gives 1.
    double number = 0;
    for (const char c : text) {
        if (c < '0' || c > '9')
            break;
        number = number * 10 + (c - '0');
    }
    return toInt(minus ? -number : number);
}

int toInt(double number)
{
    if (!std::isfinite(number))
        return 0;
    // The remainder by 2^32 fits 64 bits, so the casts are defined. 3000000000 passes through
    // unsigned 32 bits and comes out as -1294967296.
    const double wrapped = std::fmod(std::trunc(number), 4294967296.0);
    return static_cast<std::int32_t>(static_cast<std::uint32_t>(static_cast<std::int64_t>(wrapped)));
}

std::string escaped(std::string_view text)
{
    std::string result;
    result.reserve(text.size());
    // Goes over the source once, so the ampersands that it writes are not escaped again. Both
    // kinds of quotes are replaced so that the result also fits inside an attribute's value.
    for (const char c : text) {
        // clang-format off
        switch (c) {
        case '&': result += "&amp;"; break;
        case '<': result += "&lt;"; break;
        case '>': result += "&gt;"; break;
        case '"': result += "&quot;"; break;
        case '\'': result += "&#39;"; break;
        default: result += c;
        }
        // clang-format on
    }
    return result;
}

}
