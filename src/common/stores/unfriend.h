#pragma once

#include "common/Service.h"
#include "common/base/refusedInstead.h"
#include "common/stores/Friend.h"

// The club goes from the list at once, and comes back when the server refuses. The mediator lives as long as the login.
inline void unfriend(double teamId, const Mediator& asker)
{
    const Ref<FriendUserData> club = Friend::checkFriend(teamId);
    Friend::delFriend(teamId);
    asker.ask(Service::DELFRIEND, {{"friendTeamId", teamId}}, Overlay::none, Answer(&asker, [club](const Bytes& answer) {
        if (!refusedIn(answer) || !club)
            return;
        Friend::addFriend(club);
        tell("Friend", "friendsChanged");
    }));
}
