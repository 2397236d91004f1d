// Every text that the code asks for by name stands in the language file.
#include "platform/Files.h"
#include "platform/Json.h"
#include "platform/Text.h"

#include <gtest/gtest.h>

#include <filesystem>

namespace {

namespace fs = std::filesystem;

struct Asked {
    std::string table, key;
    bool piece; // put together, as "equType" + number
};

bool inName(char character)
{
    return std::isalnum(static_cast<unsigned char>(character)) || character == '_';
}

// What a call is given, without what stands in parentheses there.
std::vector<std::string> argumentsAt(std::string_view code)
{
    std::vector<std::string> arguments(1);
    bool quoted = false;
    int depth = 0;
    for (const char character : code) {
        quoted ^= character == '"';
        const bool opens = !quoted && (character == '(' || character == '[');
        const bool closes = !quoted && (character == ')' || character == ']');
        if (closes && depth == 0)
            break;
        depth += opens - closes;
        if (depth > 0 || closes)
            continue;
        if (!quoted && character == ',')
            arguments.emplace_back();
        else
            arguments.back() += character;
    }
    return arguments;
}

std::vector<std::string> quotedIn(const std::string& code)
{
    const std::vector<std::string> pieces = text::split(code, "\"");
    std::vector<std::string> quoted;
    for (std::size_t i = 1; i < pieces.size(); i += 2)
        if (!pieces[i - 1].ends_with("== "))
            quoted.push_back(pieces[i]);
    return quoted;
}

using Sources = std::map<std::string, std::string>; // by file name

Sources sourcesIn(const fs::path& folder)
{
    Sources sources;
    for (const auto& file : fs::directory_iterator(folder))
        if (file.is_regular_file())
            sources[file.path().filename()] = files::read(file.path()).value();
    return sources;
}

// The folder with CityModule.cpp has its texts in CityWord.
std::string tableOf(const Sources& module)
{
    for (const auto& [file, code] : module)
        if (file.ends_with("Module.cpp"))
            return file == "Module.cpp" ? "" : text::replaced(file, "Module.cpp", "Word");
    return "";
}

// The keys that a file names. Its own table is that of its module.
std::vector<Asked> askedIn(const std::string& code, const std::string& own)
{
    const std::pair<std::string, std::string> ways[] {
        {"Global::word(", "PublicWord"}, // or Global::word("CityWord", …)
        {"Global::publicWord[", "PublicWord"},
        {"Global::error(", "ErrorCode"},
        {"w(", own},
        {"w.raw(", own},
    };
    std::vector<Asked> asked;
    for (const auto& [call, shared] : ways)
        for (std::size_t at = code.find(call); at != std::string::npos; at = code.find(call, at + 1)) {
            if ((at > 0 && inName(code[at - 1])) || std::string_view(code).substr(0, at).ends_with("Words "))
                continue;
            const std::vector<std::string> arguments = argumentsAt(std::string_view(code).substr(at + call.size()));
            const bool namesTable = call == "Global::word(" && arguments.size() > 1;
            const std::vector<std::string> named = namesTable ? quotedIn(arguments[0]) : std::vector {shared};
            const std::string& key = arguments[namesTable];
            if (!named.empty() && !named[0].empty())
                for (const std::string& text : quotedIn(key))
                    asked.push_back({named[0], text, key.find('+') != std::string::npos});
        }
    return asked;
}

bool has(const Value& table, const Asked& asked)
{
    if (!asked.piece)
        return table.has(asked.key);
    const Ref<Table> entries = table.table();
    return std::any_of(
        entries->begin(), entries->end(), [&](const auto& entry) { return entry.first.find(asked.key) != std::string::npos; });
}

}

TEST(Words, ThatTheCodeAsksForAreInTheLanguageFile)
{
    const Value words = json::read(files::read(APPLICATION_FILES "/all.js").value());
    int count = 0;
    for (const auto& folder : fs::recursive_directory_iterator(TEST_DATA "/../../src")) {
        if (!folder.is_directory())
            continue;
        const Sources sources = sourcesIn(folder);
        for (const auto& [file, code] : sources)
            for (const Asked& asked : askedIn(code, tableOf(sources))) {
                ++count;
                EXPECT_TRUE(has(words[asked.table], asked)) << file << " asks for \"" << asked.key << "\" of " << asked.table;
            }
    }
    EXPECT_GT(count, 40);
}
