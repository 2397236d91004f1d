#include "practice/Accounts.h"

namespace practice {

namespace {

Reply login(Guest& guest, const Value& asked)
{
    if (!accounts::letIn(guest.server, asked["accountId"].text(), asked["key"].text()))
        return refused("-1");
    const std::string place = asked["accountId"].text() + "@" + asked["shardId"].text();
    guest.club = guest.server.memory["clubs"][place];
    return { "DefaultData", { { "val", guest.club.none() ? "0" : "1" }, { "gamedatetime", "2024-03-01 04:00:00" } } };
}

const Answers answers = {
    { Service::LOGIN, login },
};

}
}
