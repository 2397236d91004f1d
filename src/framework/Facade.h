#pragma once

#include "framework/Notification.h"
#include "platform/Signal.h"

#include <map>
#include <string>
#include <vector>

class BaseMediator;
class Facade;

// Holds data of a module for its mediators.
class Proxy : public Counted {
public:
    explicit Proxy(std::string name)
        : name(std::move(name))
    {
    }
    const std::string name;
    Facade* facade = nullptr; // set while it is registered
    virtual void onRegister() { }
    virtual void onRemove() { }

protected:
    void unused() override;
};

// Carries notifications between modules.
class Router final : public Counted {
public:
    // "City/*" reaches the module City, "*" every module; an address that nobody has reaches nobody. Everything has been
    // handled when the call returns.
    void route(const Notification& notification, const std::string& address);
    // An open module was told something by name that none of its mediators hears: the module and the notification.
    static inline Signal<const std::string&, const std::string&> onUnheard;

private:
    friend class Facade;
    std::vector<Facade*> facades_;
};

// The inside of one module: its proxies, its mediators and the notifications between them.
class Facade final : public Counted {
public:
    explicit Facade(std::string module);
    ~Facade() override;

    const std::string& applicationName() const { return module_; }
    // From now on the module hears what is routed to its name, and what it routes without an address goes to the default.
    void connect(Ref<Router> router, std::string defaultAddress);

    void registerProxy(Ref<Proxy> proxy); // an earlier one of the name goes
    void removeProxy(const std::string& name);
    template <class T>
    Ref<T> proxy(const std::string& name) const
    {
        const auto found = proxies_.find(name);
        return found == proxies_.end() ? nullptr : found->second.template as<T>();
    }
    void registerMediator(Ref<BaseMediator> mediator);
    void removeMediator(const std::string& name);
    Ref<BaseMediator> mediator(const std::string& name) const;
    bool hears(const std::string& notification) const; // one of its mediators does
    const std::vector<Ref<BaseMediator>>& mediators() const { return mediators_; }

    // To the mediators of this module, at once, in the order of their registration. A handler that throws ends its own
    // hearing only.
    void sendNotification(const std::string& name, Value body = {}, const std::string& type = {});
    // To another module: "City/*". Without an address, to the default one.
    void routeNotification(
        const std::string& name, Value body = {}, const std::string& type = {}, const std::string& address = {});
    void route(const Notification& notification, const std::string& address);

    static inline Signal<> onFailed; // a handler threw, and that has just been reported

    // Removes every mediator and proxy and leaves the router.
    void dispose();

private:
    friend class Router;
    void tell(const Notification& notification);

    std::string module_;
    Ref<Router> router_;
    std::string defaultAddress_;
    std::map<std::string, Ref<Proxy>> proxies_;
    std::vector<Ref<BaseMediator>> mediators_;
};
