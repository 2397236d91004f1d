#pragma once

#include "framework/Notification.h"
#include "platform/Loop.h"

#include <functional>

enum class Overlay { none, shown };

// The message type of a request, and whether it may cost the club money, an item, an article or a player. Such a request says
// so where it is sent:
//
//     ask(spends(Service::FIREPLAYER), {{"playerId", 12}});
//
// It never goes out twice for one tap, and the manager hears of it when it comes to nothing.
struct RequestType {
    constexpr RequestType(int service, bool spends = false)
        : service(service)
        , spends(spends)
    {
    }
    int service;
    bool spends;
};

constexpr RequestType spends(int service, bool indeed = true)
{
    return {service, indeed};
}

// What happens with the answer to one request, before the module's handler hears it, and also when that module has closed:
//
//     ask(spends(Service::BUY), {{"id", 12}}, [](Ref<DefaultData> reply, const Echo& asked) { … });
//
// It reads the answer as a handler does, and only the first. What it touches beyond the stores is its owner's, and it is silent
// once that is gone: `{this, [this](Ref<DefaultData> reply) { … }}`. Without parameters it runs whatever comes back.
class Answer {
public:
    Answer() = default;
    template <class Then>
    Answer(Then then) requires(std::is_empty_v<Then>)
        : Answer(nullptr, std::move(then))
    {
    }
    template <class Then>
    Answer(const Counted* owner, Then then)
        : owned_(owner != nullptr)
        , owner_(owner)
    {
        take(std::function(std::move(then)));
    }

    bool reads() const { return reads_; }
    void operator()(const Notification& came) const
    {
        const Ref<const Counted> alive = owner_.lock();
        if (then_ && (alive || !owned_))
            then_(came);
    }

private:
    void take(Task then)
    {
        if (then)
            then_ = [then = std::move(then)](const Notification&) { then(); };
    }
    template <class Body>
    void take(std::function<void(Body)> then)
    {
        reads_ = true;
        then_ = [then = std::move(then)](const Notification& came) { then(detail::taken<Body>(came)); };
    }
    template <class Body, class Type>
    void take(std::function<void(Body, Type)> then)
    {
        reads_ = true;
        then_ = [then](const Notification& came) { then(detail::taken<Body>(came), detail::takenType<Type>(came)); };
    }

    bool reads_ = false;
    bool owned_ = false;
    Weak<const Counted> owner_;
    std::function<void(const Notification&)> then_;
};
