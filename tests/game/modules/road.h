#pragma once

#include "client.h"
#include "common/Service.h"
#include "drive/Script.h"
#include "practice/Accounts.h"
#include "practice/Clubs.h"
#include "server.h"

#include <iostream>

// The client and the practice server, on the road from a manager's login to his club.
class OnTheRoad : public OnClient {
protected:
    OnTheRoad() { start({{"web", server.web()}, {"serverPort", std::to_string(server.port())}}); }
    void logIn() { shell().start(practice::accounts::letIn(server, "wang")); }
    void act(std::initializer_list<const char*> lines)
    {
        for (const char* const line : lines)
            Script(client->stage, std::cout).run(line);
    }
    // The message types that the game server was asked since the last call, up to the hub's first word.
    std::vector<int> asked()
    {
        std::vector<int> services;
        for (const auto& one : std::exchange(server.asked, {})) {
            services.push_back(one.service);
            if (one.service == Service::SEND_DVICEID)
                break;
        }
        return services;
    }

    StrictServer server;
};
