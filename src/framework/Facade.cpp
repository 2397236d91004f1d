#include "framework/Facade.h"

#include "framework/BaseMediator.h"
#include "platform/Json.h"
#include "platform/Loop.h"

Echo::Echo(const std::string& json, Value asked)
    : fields_(json.empty() ? Value::emptyTable() : json::read(json))
    , asked_(std::move(asked))
{
}

void Proxy::unused()
{
    Loop::bury(this);
}

void BaseMediator::unused()
{
    Loop::bury(this);
}

void BaseMediator::sendNotification(const std::string& name, Value body, const std::string& type) const
{
    if (facade)
        facade->sendNotification(name, std::move(body), type);
}

void BaseMediator::routeNotification(
    const std::string& name, Value body, const std::string& type, const std::string& address) const
{
    if (facade)
        facade->routeNotification(name, std::move(body), type, address);
}

void Router::route(const Notification& notification, const std::string& address)
{
    std::vector<Ref<Facade>> reached;
    for (Facade* facade : facades_)
        if (address == "*" || address == facade->applicationName() + "/*")
            reached.push_back(facade);
    for (const Ref<Facade>& facade : reached) {
        if (address != "*" && !facade->mediators_.empty() && !facade->hears(notification.name))
            onUnheard(facade->applicationName(), notification.name);
        facade->tell(notification);
    }
}

Facade::Facade(std::string module)
    : module_(std::move(module))
{
}

Facade::~Facade()
{
    dispose();
}

void Facade::connect(Ref<Router> router, std::string defaultAddress)
{
    if (router_)
        std::erase(router_->facades_, this);
    router_ = std::move(router);
    defaultAddress_ = std::move(defaultAddress);
    if (router_)
        router_->facades_.push_back(this);
}

void Facade::registerProxy(Ref<Proxy> proxy)
{
    removeProxy(proxy->name);
    proxies_[proxy->name] = proxy;
    proxy->facade = this;
    proxy->onRegister();
}

void Facade::removeProxy(const std::string& name)
{
    const auto found = proxies_.find(name);
    if (found == proxies_.end())
        return;
    const Ref<Proxy> proxy = found->second;
    proxies_.erase(found);
    proxy->onRemove();
    proxy->facade = nullptr;
}

void Facade::registerMediator(Ref<BaseMediator> mediator)
{
    removeMediator(mediator->name);
    mediators_.push_back(mediator);
    mediator->facade = this;
    mediator->onRegister();
}

void Facade::removeMediator(const std::string& name)
{
    const auto found = std::find_if(mediators_.begin(), mediators_.end(), [&](const auto& one) { return one->name == name; });
    if (found == mediators_.end())
        return;
    const Ref<BaseMediator> mediator = *found;
    mediators_.erase(found);
    mediator->onRemove();
    mediator->facade = nullptr;
}

Ref<BaseMediator> Facade::mediator(const std::string& name) const
{
    for (const auto& one : mediators_)
        if (one->name == name)
            return one;
    return nullptr;
}

void Facade::sendNotification(const std::string& name, Value body, const std::string& type)
{
    tell({name, std::move(body), type});
}

void Facade::routeNotification(const std::string& name, Value body, const std::string& type, const std::string& address)
{
    route({name, std::move(body), type}, address.empty() ? defaultAddress_ : address);
}

void Facade::route(const Notification& notification, const std::string& address)
{
    if (const Ref<Router> router = router_)
        router->route(notification, address);
}

bool Facade::hears(const std::string& notification) const
{
    return std::ranges::any_of(mediators_, [&](const auto& one) { return one->handlers_.contains(notification); });
}

void Facade::tell(const Notification& notification)
{
    const Ref<Facade> alive(this);
    const auto mediators = mediators_;
    for (const Ref<BaseMediator>& mediator : mediators) {
        if (mediator->facade != this)
            continue; // removed by an earlier one
        const auto handler = mediator->handlers_.find(notification.name);
        if (handler != mediator->handlers_.end()
            && !Loop::event(module_ + " " + notification.name, [&] { handler->second(notification); }))
            onFailed();
    }
}

void Facade::dispose()
{
    while (!mediators_.empty())
        removeMediator(mediators_.back()->name);
    while (!proxies_.empty())
        removeProxy(std::string(proxies_.begin()->first));
    connect(nullptr, {});
}
