#include "modules/court/SentLineups.h"

#include "common/Service.h"
#include "common/base/LoginState.h"
#include "common/base/refusedInstead.h"
#include "common/base/underWay.h"
#include "common/stores/Player.h"
#include "modules/court/Lineup.h"

namespace court {

SentLineups& SentLineups::ofLogin()
{
    static Ref<SentLineups>& sent = perLogin<Ref<SentLineups>>();
    if (!sent)
        sent = make<SentLineups>();
    return *sent;
}

SentLineups::Starters SentLineups::starters()
{
    Starters starters;
    for (const Ref<TeamPlayerData>& entry : Player::myPlayers)
        if (entry->position != Spot::bench)
            starters[entry->position] = entry->playerId;
    return starters;
}

void SentLineups::send(const Mediator& asker, const std::string& lineup, const Starters& before)
{
    if (unrefused_.empty() || unrefused_.rbegin()->second != before) // the server has sent another roster since
        unrefused_ = {{++last_, before}};
    unrefused_[++last_] = starters();
    asker.ask(Service::SAVELINEUP, {{"position", lineup}}, Overlay::none,
        {this, [this, number = last_](const Bytes& answer) { answered(number, answer); }});
}

void SentLineups::show(const Starters& starters)
{
    for (const Ref<TeamPlayerData>& entry : Player::myPlayers)
        entry->position = Spot::bench;
    for (const auto& [slot, playerId] : starters)
        Player::changeMyPlayerPos(playerId, slot);
}

void SentLineups::holdNewest() const
{
    const Starters now = starters();
    const bool isOurs = std::ranges::any_of(unrefused_, [&](const auto& sent) { return sent.second == now; });
    if (!isOurs || !underWay(Service::SAVELINEUP))
        return;
    show(unrefused_.rbegin()->second);
    if (starters() != unrefused_.rbegin()->second)
        show(now); // one of them has left the club
}

void SentLineups::answered(int number, const Bytes& answer)
{
    const bool refused = refusedIn(answer);
    const auto sent = unrefused_.find(number);
    if (sent == unrefused_.end())
        return;
    if (!refused) {
        unrefused_.erase(unrefused_.begin(), sent);
        return;
    }
    const bool newest = std::next(sent) == unrefused_.end(), stillShown = sent->second == starters();
    unrefused_.erase(sent);
    if (!newest || !stillShown)
        return;
    show(unrefused_.rbegin()->second);
    tell("Court", "flushLineup");
}

}
