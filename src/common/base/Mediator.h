#pragma once

#include "common/base/Request.h"
#include "common/base/Words.h"
#include "common/base/tell.h"
#include "framework/BaseMediator.h"

class DefaultData;
class Module;

// Base of every module's mediator. It hears the notifications of its module, and the server's messages by type:
//
//     hears(Service::FIREPLAYER, "firePlayer", &CourtMediator::respondToFirePlayer);
class Mediator : public BaseMediator {
public:
    Mediator(std::string name, Ref<DisplayObject> view, std::string module);

    const std::string moduleName;
    const Words w; // the module's texts

    // Asks the game server. The answer comes as the notification that the message type is registered under, with these
    // parameters as its echo; `then`, if any, runs before.
    void ask(RequestType type, Value params = {}, Overlay overlay = Overlay::shown, Answer then = {}) const;
    void ask(RequestType type, Value params, Answer then) const;

    // True when the server said no; the manager has been told why then.
    static bool refused(const DefaultData& reply);
    static bool refused(int code); // of a record that carries its result as a number
    static std::string whyRefused(const DefaultData& reply);

    // Of a big module: he comes back to it from a match, as leaving it for the city would cost him his place in it.
    virtual bool holdsSeat() const { return false; }
    // Of a big module: none, unless others count on him in it or he has paid for it. Then it is what he is asked before another
    // room opens; "" where that costs him nothing that he has to be asked for.
    virtual std::optional<std::string> leavingAsks() const { return std::nullopt; }

    // Closes the module. Mediators with scenes of their own take them apart first.
    virtual void beRemove(const std::string& flag = "0", std::function<void(Ref<Module>)> callback = {});
    void respondToBeRemove(Value flag);

protected:
    template <class Handler>
    void hears(int messageType, const std::string& notification, Handler handler)
    {
        hears(messageType, notification);
        on(notification, handler);
    }
    void hears(int messageType, const std::string& notification) const; // another mediator of the module handles it
};
