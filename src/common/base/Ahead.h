#pragma once

#include "common/base/refusedInstead.h"

#include <map>

// A value of the stores that shows as the manager has set it, before the server has said so. One that the server refuses gives
// way to the last that it did not, unless a newer one is on its way or the server has told another since, as it does at a login:
//
//     Ahead<int> worn([] { return *club->honorId; }, [](int title) { club->honorId = title; });
//     ask(Service::CHANGETITLE, {{"honorId", 12}}, Overlay::none, {nullptr, worn.show(12)});
template <class T>
class Ahead {
public:
    // `redraw` follows when an earlier value comes back.
    Ahead(std::function<T()> shown, std::function<void(const T&)> set, Callback redraw = {})
        : shown_(std::move(shown))
        , set_(std::move(set))
        , redraw_(std::move(redraw))
    {
    }

    // What it returns hears the answer.
    std::function<void(const Bytes&)> show(const T& next)
    {
        if (const T now = shown_(); unrefused_.empty() || newest() != now)
            unrefused_ = {{++last_, now}};
        unrefused_[++last_] = next;
        set_(next);
        return [this, number = last_](const Bytes& answer) { answered(number, refusedIn(answer)); };
    }

    // The server has told a value. One that was sent before the newest does not know of that yet: the newest goes on to show.
    void hold() const
    {
        const T told = shown_();
        if (std::ranges::none_of(unrefused_, [&](const auto& sent) { return sent.second == told; }))
            return;
        set_(newest());
        if (shown_() != newest())
            set_(told); // it is not possible any more
    }

private:
    const T& newest() const { return unrefused_.rbegin()->second; }

    void answered(int number, bool refused)
    {
        const auto sent = unrefused_.find(number);
        if (sent == unrefused_.end())
            return;
        if (!refused) {
            unrefused_.erase(unrefused_.begin(), sent);
            return;
        }
        const bool shows = std::next(sent) == unrefused_.end() && sent->second == shown_();
        unrefused_.erase(sent);
        if (!shows)
            return;
        set_(newest());
        redraw_();
    }

    const std::function<T()> shown_;
    const std::function<void(const T&)> set_;
    const Callback redraw_;
    std::map<int, T> unrefused_; // in the order in which they were sent; before them what the server has confirmed
    int last_ = 0;
};
