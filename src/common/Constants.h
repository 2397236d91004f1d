#pragma once

#include "common/base/BigModule.h"
#include "framework/Facade.h"

#include <map>
#include <string>
#include <vector>

// Which module hears which message of the server, and the fixed tables of the modules.
struct Constants {
    static constexpr const char* KEY = "Ω"; // between the parameters of a request
    static constexpr const char* SOCKET_BACK = "socketBack";
    static constexpr const char* ENGINE_SOCKET_ERROR = "engineSocketError";

    static inline std::map<int, std::string> socketEvent; // message type to notification
    static inline std::map<int, std::string> eventModule; // message type to the module that gets what was not asked for
    // The first module that registers a type under a name keeps its pushes; a new name takes the type over.
    static void regSocket(int type, const std::string& notification, const std::string& module);
    // The name under which a module hears a registered type: its own for it, else that of whoever gets the pushes.
    static const std::string& replyName(int type, const std::string& module);
    static void unRegSocket(int type, const std::string& module); // changes nothing: a later registration takes over
    static void init();
    // False for the few requests that a server may leave without an answer: what they do comes as a push, or shows at once.
    static bool isQuestion(int type);

    static inline Ref<Router> applicationRouter;
    static inline std::string defaultRouteAddress;

    // Of these only one is open at a time, beside the match.
    static const std::vector<BigModule> bigModule;
    static const BigModule& bigModuleOf(const std::string& name); // without a name, when there is no such one
    // Background pictures that go with a module.
    static const std::map<std::string, std::vector<std::string>> modulePic;
};
