#pragma once

#include "platform/Record.h"
#include "platform/Value.h"

#include <string>
#include <type_traits>

// What the objects of a module tell each other, and modules tell modules.
struct Notification {
    std::string name;
    Value body;
    std::string type;
    Value asked {}; // of a reply: the parameters of its request
};

// The parameters of the request that a reply answers, with `type`, the message type of the reply.
class Echo {
public:
    explicit Echo(const std::string& json, Value asked = {});
    Value operator[](std::string_view parameter) const { return fields_[parameter]; }
    Value sent(std::string_view parameter) const { return asked_[parameter]; } // also the request's own "type"
    const Value& fields() const { return fields_; }
    // It answers no request that is open: it is a push, or the reply came before.
    bool unasked() const { return !fields_.has("version"); }

private:
    Value fields_;
    Value asked_;
};

namespace detail {

// How a handler's parameter is read from a notification: a record from the payload of a reply, anything else from the
// body as it is.
template <class Wanted>
struct Taken {
    static Wanted from(const Value& body)
    {
        if constexpr (std::is_same_v<Wanted, Value>)
            return body;
        else if constexpr (std::is_same_v<Wanted, Bytes>)
            return body.bytes();
        else if constexpr (std::is_same_v<Wanted, std::string>)
            return body.none() ? std::string() : body.text();
        else if constexpr (std::is_same_v<Wanted, bool>)
            return body.truth();
        else if constexpr (std::is_integral_v<Wanted>)
            return static_cast<Wanted>(body.integer());
        else
            return static_cast<Wanted>(body.number());
    }
};

template <class T>
struct Taken<Ref<T>> {
    static Ref<T> from(const Value& body)
    {
        if constexpr (std::is_base_of_v<Record, T>)
            if (body.kind() == Value::Kind::bytes)
                return readRecord<T>(body.bytes());
        if constexpr (std::is_same_v<T, Table>)
            return body.table();
        else
            return body.object<T>();
    }
};

template <class T>
struct Taken<List<T>> {
    static List<T> from(const Value& body)
    {
        static_assert(std::is_same_v<T, Value>, "a body holds a list of values");
        return body.list();
    }
};

template <class Parameter>
decltype(auto) taken(const Notification& notification)
{
    using Wanted = std::remove_cvref_t<Parameter>;
    if constexpr (std::is_same_v<Wanted, Notification>)
        return (notification);
    else
        return Taken<Wanted>::from(notification.body);
}

template <class Parameter>
auto takenType(const Notification& notification)
{
    using Wanted = std::remove_cvref_t<Parameter>;
    if constexpr (std::is_same_v<Wanted, Echo>)
        return Echo(notification.type, notification.asked);
    else
        return Wanted(notification.type);
}

}
