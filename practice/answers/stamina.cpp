// Stamina comes back with time. kept("stamina")["since"]: the moment from which the club's rest is counted.
#include "practice/Bonuses.h"
#include "practice/Matches.h"
#include "practice/Talents.h"
#include "practice/World.h"

namespace practice {

namespace {

constexpr double aMinute = 60'000, aStep = 5 * aMinute;

int pointsAStep(const Club& club)
{
    return 10 + (bonuses::runs(club, bonuses::cheerleaders) ? 5 : 0) + talents::worth(club, talents::physiotherapy)
        + club.team()["powerLeager"].integer();
}

// The steps that pass during a match are given after it.
void rest(const Club& club)
{
    Value kept = club.kept("stamina");
    const double now = club.server().now();
    if (matches::of(club.server(), club.id()))
        return;
    const bool ahead = kept["since"].number() > now; // the device's clock was, and has been put right
    if (!kept.has("since") || ahead
        || std::ranges::all_of(club.players(), [](const Value& one) { return one["power"].integer() >= 100; }))
        kept.set("since", now);
    const double steps = std::floor((now - kept["since"].number()) / aStep);
    if (steps < 1)
        return;
    kept.set("since", kept["since"].number() + steps * aStep);
    for (Value player : club.players())
        player.set("power", std::min(100.0, player["power"].number() + steps * pointsAStep(club)));
    club.tellPlayers();
}

struct RestClock {
    explicit RestClock(PracticeServer& server)
    {
        server.every(aMinute, [&server] {
            for (const Ref<Guest>& guest : server.guests())
                if (guest->club)
                    rest(guest->club);
        });
    }
};

const OnLogin rested([](const Club& club) {
    club.server().state<RestClock>();
    rest(club);
});

const OnDeed afterTheGame([](const Club& club, const std::string& deed, int) {
    if (deed == "backFromMatch")
        rest(club);
});

}

}
