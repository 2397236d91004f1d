#pragma once

#include "platform/List.h"

#include <functional>
#include <memory>

// A listener's place in whatever it listens to. Dropping the handle keeps the listener; remove() ends it.
class Listener {
public:
    Listener() = default;
    explicit Listener(std::shared_ptr<bool> active)
        : active_(std::move(active))
    {
    }
    void remove()
    {
        if (active_)
            *active_ = false;
        active_.reset();
    }
    explicit operator bool() const { return active_ && *active_; }

private:
    std::shared_ptr<bool> active_;
};

// A listener that goes with whoever holds it.
class Listening {
public:
    Listening() = default;
    Listening(Listener listener)
        : listener_(std::move(listener))
    {
    }
    Listening(Listening&& other) noexcept
        : listener_(std::exchange(other.listener_, {}))
    {
    }
    Listening& operator=(Listening&& other) noexcept
    {
        if (this != &other) {
            listener_.remove();
            listener_ = std::exchange(other.listener_, {});
        }
        return *this;
    }
    ~Listening() { listener_.remove(); }
    void remove() { listener_.remove(); }
    explicit operator bool() const { return static_cast<bool>(listener_); }

private:
    Listener listener_;
};

// Something that happens again and again and that others hear of, in the order in which they asked. Who joins while it
// is told does not hear that one. A listener with an owner is silent once the owner is gone.
template <class... Args>
class Signal {
public:
    using Hear = std::function<void(Args...)>;

    Signal() = default;
    Signal(const Signal&) = delete;

    Listener add(Hear hear) { return join(nullptr, false, std::move(hear)); }
    Listener add(const Counted* owner, Hear hear) { return join(owner, true, std::move(hear)); }

    void operator()(Args... args) const
    {
        const auto hearers = hearers_; // a listener may end what the signal belongs to
        const auto all = *hearers;
        for (const auto& one : all) {
            const Ref<const Counted> owner = one.owner.lock();
            if (*one.active && (owner || !one.owned))
                one.hear(args...);
        }
        forgetGone(*hearers);
    }
    void clear() { hearers_->clear(); }
    bool heard() const
    {
        for (const auto& one : *hearers_)
            if (*one.active)
                return true;
        return false;
    }

private:
    struct Hearer {
        std::shared_ptr<bool> active;
        Weak<const Counted> owner;
        bool owned;
        Hear hear;
    };
    Listener join(const Counted* owner, bool owned, Hear hear)
    {
        if (hearers_->size() == hearers_->capacity())
            forgetGone(*hearers_); // a signal that is never told would keep them all
        auto active = std::make_shared<bool>(true);
        hearers_->push_back({active, Weak<const Counted>(owner), owned, std::move(hear)});
        return Listener(active);
    }
    static void forgetGone(std::vector<Hearer>& hearers)
    {
        std::erase_if(hearers, [](const Hearer& one) { return !*one.active || (one.owned && !one.owner); });
    }
    const std::shared_ptr<std::vector<Hearer>> hearers_ = std::make_shared<std::vector<Hearer>>();
};
