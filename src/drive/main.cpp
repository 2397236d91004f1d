#include "common/base/EngineInter.h"
#include "common/base/SocketVO.h"
#include "drive/Script.h"
#include "engine/Start.h"
#include "platform/Files.h"
#include "platform/Json.h"
#include "practice/PracticeServer.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <memory>

namespace {

std::string serviceName(int service)
{
    static constexpr std::pair<int, const char*> names[] = {
#include "services.inc"
    };
    for (const auto& [number, name] : names)
        if (number == service)
            return name;
    return "?";
}

// What no print may show.
Value withoutSecrets(const Value& parameters)
{
    Value shown = parameters.copy();
    for (const char* secret : {"key", "pwd", "oldPwd", "password"})
        if (shown.has(secret))
            shown.set(secret, "•••");
    return shown;
}

// A device that is new each time, unless the caller keeps one; then the practice server keeps its clubs beside it.
struct Home {
    explicit Home(const std::string& kept)
        : path(kept.empty() ? std::filesystem::temp_directory_path() / ("lanxing-" + std::to_string(::getpid())) : std::filesystem::path(kept)),
          own(kept.empty())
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

int play(std::istream& script, const Start& start)
{
    const Client client(start);
    Script player(client.stage, std::cout);
    const Listening sent = EngineInter::onSent.add([&](const SocketVO& asked) {
        player.requests.push_back({asked.service, serviceName(asked.service), json::write(withoutSecrets(asked.params))});
    });
    int number = 0;
    for (std::string line; std::getline(script, line);) {
        ++number;
        try {
            player.run(line);
            std::cout.flush();
        } catch (const std::exception& problem) {
            std::cerr << "line " << number << ": " << line << "\n    " << problem.what() << std::endl;
            return 1;
        }
    }
    return 0;
}

}

// The client without a window, obeying a script. With its own practice server, time passes only as the script lets it;
// another server keeps its own time, and then so does the client.
int main(int count, char** arguments)
{
    Start start{APPLICATION_FILES, "", {}, Screen::Kind::memory};
    std::string file;
    for (int i = 1; i < count; ++i) {
        if (std::string_view(arguments[i]).starts_with("--")) {
            if (!start.option(arguments[i], i + 1 < count ? arguments[i + 1] : nullptr)) {
                std::cerr << "drive [--set NAME=VALUE]... [--home DIR] [SCRIPT]\n";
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
        if (std::none_of(start.settings.begin(), start.settings.end(), [](const auto& setting) { return setting.first == "web"; })) {
            Loop::takeClockInHand();
            server = std::make_unique<PracticeServer>();
            start.settings.emplace_back("web", server->web());
            start.settings.emplace_back("serverPort", std::to_string(server->port()));
        }
        const std::string clubs = home.path / "practice.json";
        if (server && files::exists(clubs))
            server->memory = json::read(files::read(clubs).value_or("{}"));
        const int result = play(file.empty() ? std::cin : script, start);
        if (server && !home.own)
            files::write(clubs, json::write(server->memory));
        return result;
    } catch (const std::exception& problem) {
        std::cerr << problem.what() << '\n';
        return 1;
    }
}
