/*
 * Fixture that starts the events before the club arrives, opens the Act panel for a notification,
 * and resets the shared language when a test ends.
 */
#pragma once

#include "game/modules/road.h"

// A club while every event runs.
class Events : public OnTheRoad {
protected:
    Events()
    {
        server.order("activities all");
        club = arrive(25);
    }
    ~Events() override { Global::lang = "zh-cn"; }
    void show(const char* notification)
    {
        EngineInter::openPanel("Act");
        tell("Act", notification);
        Loop::settle();
    }
    long timesAsked(int service) { return std::ranges::count(server.asked, service, &PracticeServer::Asked::service); }

    practice::Club club;
};
