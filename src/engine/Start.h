#pragma once

#include "display/Stage.h"
#include "platform/Passwords.h"

#include <string>
#include <utility>
#include <vector>

class PadTest;

// What a program decides before the client starts.
struct Start {
    std::string application; // the folder of the client's own files
    std::string storage; // where it keeps what it remembers
    std::vector<std::pair<std::string, std::string>> settings; // in place of those in assets/settings.json
    Screen::Kind screen = Screen::Kind::window;
    Vault vault = {}; // for the key of the remembered passwords; none: a file

    // Takes --home DIR or --set NAME=VALUE from the command line; false when it is neither.
    bool option(std::string_view name, const char* value);
};

// The running client, from the stage to the login screen. It goes with this object.
class Client {
public:
    explicit Client(const Start& start);
    ~Client();
    Client(const Client&) = delete;
    Client& operator=(const Client&) = delete;

    const Ref<Stage> stage;
    const Ref<PadTest> application;
};
