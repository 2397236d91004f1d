#pragma once

#include "common/base/Mediator.h"
#include "common/kit/windows/LoadingBar.h"
#include "platform/Loop.h"

// An answer of the game server that a screen cannot go on without. When none comes, or one that cannot be read, the manager
// may ask again or give up. While the link is down the shell has the word; once it is back, again() asks anew.
//
//     needed_->ask(Service::RANDOMPLAYERS, {{"playerId", 12}});
//     …
//     if (!needed_->came(Service::RANDOMPLAYERS))
//         return; // it came twice
class Needed final : public Counted {
public:
    // The mediator that asks holds this; nothing is offered once it is removed. Without a text, giving up is "cancel".
    explicit Needed(const Mediator& asker, Task giveUp = {}, std::string giveUpText = "");
    ~Needed() override { forget(); }

    void ask(int service, Value params = {}, Overlay overlay = Overlay::shown, double patience = LoadingBar::patience);
    void again(); // nothing when nothing is awaited
    bool waiting() const { return service_ != 0; }
    bool came(int service); // true for the one answer that was awaited
    void notYet() { ++asked_; } // the request was only acknowledged: the answer has the rest of its time
    void forget();

private:
    void offerAgain();

    const Mediator& asker_;
    const std::string giveUpText_;
    const Task giveUp_;
    Value params_;
    int service_ = 0;
    double patience_ = 0;
    Overlay overlay_ = Overlay::shown;
    Ref<Counted> turn_; // the server's, while he waits, and then his own, to say whether to ask again
    int asked_ = 0; // times
};
