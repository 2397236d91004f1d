#pragma once

#include "common/base/Mediator.h"
#include "records/catalogue.h"
#include "records/generic.h"
#include "records/roster.h"

// Letting one of the club's players go, from the court or from the roster: whether he may, what the club gets back, the
// question and the request. Its words are the court's.
class Firing {
public:
    explicit Firing(int playerId);

    std::string refusal() const; // empty: he may go
    bool timeLimited() const;
    std::string question() const;

    void ask(const Mediator& asker) const; // says why not, or asks and sends
    void send(const Mediator& asker) const;
    static bool answered(const DefaultData& reply); // tells the manager; true when he is gone

private:
    Ref<TeamPlayerData> entry_;
    Ref<PlayerData> player_;
};
