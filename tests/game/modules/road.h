#pragma once

#include "client.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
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
    // A ready club of that level, logged in and at rest in its city.
    practice::Club arrive(int level)
    {
        const practice::Club club = practice::clubs::ready(server, "wang", "澜星", level);
        logIn();
        act({"wait mainBack", "pass 2"});
        return club;
    }
    // In place of the guide: it hears what the rooms tell that.
    Ref<Hearing> standInForGuide(std::vector<std::string> hears = {"go"})
    {
        EngineInter::closeModule("Rookie");
        return open("Rookie", std::move(hears));
    }
    bool wasAsked(int service) { return std::ranges::count(server.asked, service, &PracticeServer::Asked::service) > 0; }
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
