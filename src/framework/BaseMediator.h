#pragma once

#include "display/DisplayObject.h"
#include "framework/Facade.h"

#include <functional>
#include <unordered_map>

// Stands between a view and the rest: it hears notifications by name and acts on the view.
//
//     on("firePlayer", &CourtMediator::respondToFirePlayer);
//
// The handler's parameters say how to read the notification. The first is the body: a record (read from a reply's
// payload), Bytes (the payload unread), a Value, text, number, list or object, or the Notification as a whole. The second
// is its type: `const Echo&` for the parameters of the request that was answered, or a text. Both may be left out.
class BaseMediator : public Counted {
public:
    BaseMediator(std::string name, Ref<DisplayObject> view)
        : name(std::move(name))
        , view_(std::move(view))
    {
    }

    const std::string name;
    Facade* facade = nullptr; // set while it is registered
    const Ref<DisplayObject>& viewComponent() const { return view_; }

    virtual void onRegister() { }
    virtual void onRemove() { }

    void sendNotification(const std::string& name, Value body = {}, const std::string& type = {}) const;
    void routeNotification(
        const std::string& name, Value body = {}, const std::string& type = {}, const std::string& address = {}) const;

protected:
    void unused() override;

    void ignore() { }
    static constexpr auto nobody = &BaseMediator::ignore; // hears what reaches the module and is of no use to it

    template <class M>
    void on(const std::string& notification, void (M::*handler)())
    {
        handlers_[notification] = [this, handler](const Notification&) { (static_cast<M*>(this)->*handler)(); };
    }
    template <class M, class Body>
    void on(const std::string& notification, void (M::*handler)(Body))
    {
        handlers_[notification]
            = [this, handler](const Notification& n) { (static_cast<M*>(this)->*handler)(detail::taken<Body>(n)); };
    }
    template <class M, class Body, class Type>
    void on(const std::string& notification, void (M::*handler)(Body, Type))
    {
        handlers_[notification] = [this, handler](const Notification& n) {
            (static_cast<M*>(this)->*handler)(detail::taken<Body>(n), detail::takenType<Type>(n));
        };
    }

private:
    friend class Facade;
    std::unordered_map<std::string, std::function<void(const Notification&)>> handlers_;
    Ref<DisplayObject> view_;
};
