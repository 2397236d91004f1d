#include "common/Global.h"
#include "common/util/Long.h"
#include "common/util/ObjUtil.h"
#include "platform/App.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "records/club.h"

#include <cmath>
#include <optional>
#include <random>
#include <regex>

namespace {

// Patterns work on characters, so that one stands for one.
std::wstring wide(std::string_view text)
{
    const std::u32string characters = text::characters(text);
    return {characters.begin(), characters.end()};
}

std::string narrow(const std::wstring& text)
{
    return text::ofCharacters(std::u32string(text.begin(), text.end()));
}

// A brace that repeats nothing stands for itself.
std::wstring withPlainBraces(const std::wstring& pattern)
{
    static const std::wregex repetition(L"\\{\\d+(,\\d*)?\\}");
    std::wstring result;
    for (auto at = pattern.begin(); at != pattern.end(); ++at) {
        if (*at == L'{'
            && (at == pattern.begin()
                || !std::regex_search(at, pattern.end(), repetition, std::regex_constants::match_continuous)))
            result += L'\\';
        result += *at;
        if (*at == L'\\' && at + 1 != pattern.end())
            result += *++at;
    }
    return result;
}

// None when the text is no valid pattern.
std::optional<std::wregex> patternOf(std::string_view text, bool anyCase)
{
    try {
        return std::wregex(
            withPlainBraces(wide(text)), anyCase ? std::regex::ECMAScript | std::regex::icase : std::regex::ECMAScript);
    } catch (const std::regex_error&) {
        return std::nullopt;
    }
}

bool isPlain(std::string_view pattern)
{
    return pattern.find_first_of("\\^$.|?*+()[]{}") == std::string_view::npos;
}

bool isWordCharacter(char32_t c)
{
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') || c == U'ä' || c == U'ö' || c == U'ü'
        || c == U'ß' || (c >= 0x4e00 && c <= 0x9fa5);
}

}

// --- Texts --------------------------------------------------------------------------------------------------------

std::string ObjUtil::trim(const std::string& text)
{
    const std::u32string all = text::characters(text);
    return text::ofCharacters(std::u32string(std::find_if_not(all.begin(), all.end(), text::blank), all.end()));
}

int ObjUtil::getStrLen(const std::string& text)
{
    int width = 0;
    for (const char32_t c : text::characters(text))
        width += c >= 10000 ? 2 : 1;
    return width;
}

bool ObjUtil::isChOrCharOrNum(const std::string& text)
{
    const std::u32string all = text::characters(text);
    return !all.empty() && std::all_of(all.begin(), all.end(), isWordCharacter);
}

std::string ObjUtil::replaceStringAll(const std::string& text, const std::string& pattern, const std::string& by)
{
    if (isPlain(pattern))
        return text::replaced(text, pattern, by);
    const std::optional<std::wregex> valid = patternOf(pattern, false);
    if (!valid)
        return text::replaced(text, pattern, by);
    const std::string literal = text::replaced(by, "$", "$$");
    return narrow(std::regex_replace(wide(text), *valid, wide(literal)));
}

std::string ObjUtil::swapColor(const Value& value, const std::string& color)
{
    return "<font color='" + color + "'>" + value.text() + "</font>";
}

std::string ObjUtil::filterKeyWord(const std::string& text)
{
    const std::string lower = text::lower(text);
    for (const std::string& word : KeyWords::keywords)
        if (!word.empty() && lower.find(text::lower(word)) != std::string::npos)
            return word;
    return "";
}

// A listed word counts only as it is written; what is masked then is the first place that its pattern fits in any case.
std::string ObjUtil::filterChatWord(const std::string& text)
{
    constexpr const char* mask = "***";
    std::string result = text;
    for (const Value& entry : filter) {
        const std::string word = entry.text();
        const std::size_t exact = result.find(word);
        if (word.empty() || exact == std::string::npos)
            continue;
        const std::optional<std::wregex> pattern = patternOf(word, true);
        const std::wstring all = wide(result);
        std::wsmatch found;
        if (pattern && std::regex_search(all, found, *pattern) && found.length() > 0)
            result = narrow(found.prefix().str()) + mask + narrow(found.suffix().str());
        else
            result.replace(exact, word.size(), mask);
    }
    return result;
}

std::string ObjUtil::getHonorColor(int level)
{
    switch (level) {
    case 2:
        return "#02bc18";
    case 3:
        return "#3f87ff";
    case 4:
    case 5:
        return "#fe00e9";
    case 6:
        return "#ff0000";
    default:
        return "#ffffff";
    }
}

// --- The rest -----------------------------------------------------------------------------------------------------

void ObjUtil::link(const std::string& address, const std::string&)
{
    App::browse(address);
}

double ObjUtil::toNumber(const Int64& id)
{
    return Long::newLong(static_cast<std::uint32_t>(id.high), id.low).toNumber();
}

Int64 ObjUtil::toInt64(const std::string& text)
{
    const Long whole(text);
    return {whole._u0, static_cast<std::int32_t>(whole._u1)};
}

namespace {

double randomPart()
{
    static std::mt19937 chance {Clock::byHand() ? 1 : std::random_device {}()}; // a script plays the same each time
    return std::uniform_real_distribution<double>()(chance);
}

}

int ObjUtil::getRandomInt(int low, int high)
{
    return low + static_cast<int>(std::floor(randomPart() * (high - low) + 0.5));
}

int ObjUtil::getEvenRandomInt(int low, int high)
{
    return low + static_cast<int>(std::floor(randomPart() * (high - low + 1)));
}

int ObjUtil::getMyGameConfig(int setting)
{
    if (!Global::myTeamInfo || setting < 1 || setting > 11)
        return 0;
    const int otherwise = setting == 3 || setting >= 10 ? 0 : 1;
    const std::string& config = Global::myTeamInfo->config;
    if (config.empty())
        return otherwise;
    try {
        const Value value = json::read(config)["s" + std::to_string(setting)];
        return value.none() ? otherwise : value.integer();
    } catch (const std::exception&) {
        return otherwise; // no JSON
    }
}
