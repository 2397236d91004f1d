#include "platform/Files.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Clubs.h"
#include "practice/Matches.h"
#include "practice/Saving.h"

#include <algorithm>
#include <csignal>
#include <iostream>
#include <limits>
#include <system_error>

namespace {

int portOf(const std::string& address)
{
    return text::toInt(text::split(address, ":").back());
}

constexpr const char* usage = R"(practice-server [FILE]

Plays the account server and the game server at the addresses of the client's settings, until it is told to end.
What managers did is kept in FILE, for the next time.
)";

constexpr double keepEvery = 10'000; // milliseconds: what a killed server loses at most

void quit(int)
{
    Loop::quit();
}

void goOn(PracticeServer& server, const std::string& memory)
{
    try {
        server.goOn(json::read(files::read(memory).value_or(""), std::numeric_limits<int>::max()));
    } catch (const std::exception& problem) {
        throw std::runtime_error("its memory " + memory + " cannot be read: " + problem.what());
    }
}

}

int main(int count, char** words)
{
    if (std::any_of(words + 1, words + count, [](std::string_view word) { return word.starts_with('-'); })) {
        const bool asked = words[1] == std::string_view("--help");
        (asked ? std::cout : std::cerr) << usage;
        return asked ? 0 : 2;
    }
    const std::string memory = count > 1 ? words[1] : "";
    std::signal(SIGPIPE, SIG_IGN); // it goes on when nobody reads its reports any more
    try {
        const Value settings = json::read(*files::read(APPLICATION_FILES "/settings.json"));
        PracticeServer server(portOf(settings["web"].text()), settings["serverPort"].integer());
        server.keepsRecord = false;
        if (!memory.empty() && files::exists(memory))
            goOn(server, memory);
        server.order("calendar");
        practice::clubs::ready(server, practice::clubs::sampleAccount, "澜星", 25);
        practice::clubs::ready(server, practice::clubs::seasonedAccount, "澜星元老", 40);
        std::cout << "The practice server is there: " << server.web() << " and port " << server.port() << ".\n"
                  << "The accounts \"manager\" and \"veteran\" have ready clubs, at first with the password \"secret\"."
                  << std::endl;
        server.generator.seed(std::random_device()()); // or every evening would bring the same luck
        const auto keep = [&] {
            if (!memory.empty())
                practice::save(server, memory);
        };
        server.every(keepEvery, keep);
        Loop::post([] { // until then a signal ends the program at once: the loop would forget it
            for (const int end : {SIGINT, SIGTERM, SIGHUP})
                std::signal(end, quit);
        });
        Loop::run();
        server.hangUp(); // who is still there, as when the terminal closes, has not seen his match to its end
        for (const Ref<practice::Match>& match : practice::matches::running(server))
            match->finish(); // who ends the game in the middle of one finds it in the history
        keep();
    } catch (const std::system_error& problem) {
        std::cerr << problem.what()
                  << ".\nIf another ./play has it, this game shares its clubs. If not, end the program that has it." << std::endl;
        return 1;
    } catch (const std::exception& problem) {
        std::cerr << "The practice server cannot start: " << problem.what() << std::endl;
        return 1;
    }
}
