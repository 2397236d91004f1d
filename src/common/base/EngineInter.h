#pragma once

#include "common/base/Request.h"
#include "common/base/tell.h"
#include "framework/Facade.h"
#include "platform/Signal.h"
#include "platform/Value.h"

#include <string>

class Container;
struct SocketVO;

struct PanelOptions {
    bool silent = false;
    Container* in = nullptr; // none: the panel that is shown
};

// Who waits for the manager in the room that is to open: so it is said, in markup, before he is asked to leave another.
struct Invitation {
    std::string reason;
    const Counted* host = nullptr; // the question goes with it
    Task declined {};
};

// What modules ask of the shell: requests to the game server, and opening and closing modules.
struct EngineInter {
    // Sends a request. The answer comes as the notification that the message type is registered under, to the module whose
    // facade this is, with these parameters as its echo. `version` is added to the caller's own table. Mediators `ask`, and
    // screens through their module's `Asker`.
    static void send(const Ref<Facade>& facade, Value params, RequestType type, Answer callback = {}, bool showLoading = true);
    // The shell's own way, for the login: nothing is added and nothing cleaned.
    static void sendEngine(
        const Ref<Facade>& facade, Value params, int service = 1, Answer callback = {}, bool showLoading = true);

    static inline Signal<const SocketVO&> onSent; // each request that goes out

    // A server may name a module that this client does not have: the manager is told then, and stays where he is.
    static bool canOpen(const std::string& module);
    // Lays a module over what is shown, or brings it to the front. False when it did not open.
    static bool openPanel(const std::string& name, const PanelOptions& options = {});
    static void openPanelAndTell(
        const std::string& name, const std::string& notification, const Value& body = {}, const PanelOptions& options = {});

    static bool closeModule(const std::string& name);
    static bool checkModule(const std::string& name);

    // The big modules; the shell does what these say (engine/BigModules.cpp).
    static inline std::string curBigModule;
    static inline std::string preBigModule; // closeBigModule may lead back there
    // A seat that costs something the manager leaves only by his own yes: until then nothing opens, and nothing is called back.
    static void openBigModule(const std::string& name, Callback callback = {}, bool preoPK = false, const Invitation& by = {});
    static void openBigModule2(const std::string& name, Callback callback = {}, bool preoPK = false);
    static void openAndTell(const std::string& bigModule, const std::string& notification, const Value& body = {});
    static bool hasSeat(); // in the big module that is open: others count on him there, or he has paid for it
    static bool holdsSeat(); // there, also as an onlooker or when all is settled: he comes back to it from a match
    // Leaves a big module for the one that the manager came from. The callback runs at once; of the match also when it is gone.
    static void closeBigModule(const std::string& name, Callback callback = {}, bool nextPK = false);
    static void init();

    // The link to the game server.
    static bool connected();
    static inline Signal<> onLost; // it broke, or there was none for a request
    // Whoever waits for an answer drops the owner when it comes. On a slow link it may take longer, as long as it is coming.
    static void afterSilence(double milliseconds, const Counted* owner, const Task& task);
};
