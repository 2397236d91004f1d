#include "drive/Journey.h"
#include "platform/Files.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/PracticeServer.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <limits>
#include <memory>

namespace {

std::string newFolder()
{
    std::string name = std::filesystem::temp_directory_path() / "lanxing-XXXXXX";
    if (!::mkdtemp(name.data()))
        throw std::runtime_error("no folder can be made at " + name);
    return name;
}

// A device that is new each time, unless the caller keeps one; then the practice server keeps its clubs beside it.
struct Home {
    explicit Home(const std::string& kept)
        : path(kept.empty() ? newFolder() : kept)
        , own(kept.empty())
    {
    }
    ~Home()
    {
        std::error_code ignored;
        if (own)
            std::filesystem::remove_all(path, ignored);
    }
    const std::filesystem::path path;
    const bool own;
};

bool takeOption(Start& start, std::string_view name, const char* value)
{
    if (name != "--density")
        return start.option(name, value);
    const double density = text::toNumber(value ? value : "");
    Screen::density(density);
    return density >= 0.25 && density <= 4;
}

int play(std::istream& script, const std::string& file, const Start& start, PracticeServer* server)
{
    try {
        Journey journey(start, server, std::cout);
        journey.play(script, file);
        journey.expectNoTrouble();
        return 0;
    } catch (const Script::Failed& failed) {
        std::cerr << failed.what() << std::endl;
        return 1;
    }
}

}

// The client without a window, obeying a script. With its own practice server, time passes only as the script lets it;
// another server keeps its own time, and then so does the client.
int main(int count, char** arguments)
{
    ::setenv("SDL_AUDIODRIVER", "dummy", 1);
    Start start {APPLICATION_FILES, "", {}, Screen::Kind::memory};
    std::string file;
    for (int i = 1; i < count; ++i) {
        if (std::string_view(arguments[i]).starts_with("--")) {
            if (!takeOption(start, arguments[i], i + 1 < count ? arguments[i + 1] : nullptr)) {
                std::cerr << "drive [--set NAME=VALUE]... [--home DIR] [--density 2] [SCRIPT]\n";
                return 2;
            }
            ++i;
        } else {
            file = arguments[i];
        }
    }
    std::ifstream script(file);
    if (!file.empty() && !script) {
        std::cerr << "there is no script " << file << '\n';
        return 2;
    }
    const Home home(start.storage);
    start.storage = home.path;
    try {
        std::unique_ptr<PracticeServer> server;
        if (std::none_of(
                start.settings.begin(), start.settings.end(), [](const auto& setting) { return setting.first == "web"; })) {
            Loop::takeClockInHand();
            server = std::make_unique<PracticeServer>();
            start.settings.emplace_back("web", server->web());
            start.settings.emplace_back("serverPort", std::to_string(server->port()));
            start.settings.emplace_back("images", server->web() + "/images/");
            start.settings.emplace_back("store", "practice");
        }
        const std::string clubs = home.path / "practice.json";
        if (server && files::exists(clubs)) {
            server->goOn(json::read(files::read(clubs).value_or(""), std::numeric_limits<int>::max()));
            Loop::pass(1); // what it owes comes before the first login
        }
        const int result = play(file.empty() ? std::cin : script, file, start, server.get());
        if (server && !home.own)
            files::write(clubs, json::write(server->memory));
        return result;
    } catch (const std::exception& problem) {
        std::cerr << problem.what() << '\n';
        return 1;
    }
}
