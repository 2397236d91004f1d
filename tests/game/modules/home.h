/*
 * Puts a club on the practice server, logs it in and gives tests short ways to open modules and to
 * see what appeared. enter comes first, since the home screen and the club are there only after
 * it. standIn can then replace a module by one that records what it is told, and show asks Main to
 * open it.
 */
#pragma once

#include "common/base/EngineInter.h"
#include "common/stores/RookieConst.h"
#include "game/modules/road.h"
#include "modules/main/MainBack.h"
#include "records/club.h"

// A club on its home screen.
class Home : public OnTheRoad {
protected:
    using Heard = std::vector<std::string>;

    void enter(int level)
    {
        club = practice::clubs::ready(server, "wang", "澜星", level);
        logIn();
        act({"wait cityBack", "pass 1.5"});
    }
    // A module that is not open, in place of the real one.
    Ref<Hearing> standIn(const std::string& name, std::vector<std::string> hears = {})
    {
        // The real module is closed first, and the new one leaves the stage again, so that show
        // has to bring it in.
        EngineInter::closeModule(name);
        const Ref<Hearing> module = open(name, std::move(hears));
        module->leave();
        return module;
    }
    static void tell(
        const std::string& notification, const Value& body = {}, const std::string& type = {}, const std::string& to = "Main")
    {
        ::tell(to, notification, body, type);
    }
    static void show(const std::string& entry, const Value& argument = {}) { tell("showModule", argument, entry); }
    bool seen(const std::string& object) { return !Script(client->stage, std::cout).find(object).empty(); }
    static hub::MainBack& back() { return *Global::centerMain->child<hub::MainBack>("mainBack"); }

    practice::Club club;
};
