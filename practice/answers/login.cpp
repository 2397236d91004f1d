#include "common/stores/newClubStars.h"
#include "platform/Text.h"
#include "practice/Accounts.h"
#include "practice/Clubs.h"
#include "practice/League.h"

namespace practice {

namespace {

Reply login(Guest& guest, const Value& asked)
{
    if (!accounts::letIn(guest.server, asked["accountId"].text(), asked["key"].text()))
        return refused("-1");
    guest.place = accounts::placeOf(asked["accountId"], asked["shardId"]);
    for (const Ref<Guest>& other : guest.server.guests())
        if (other.get() != &guest && other->place == guest.place)
            other->hangUp(); // a window that is still open would show what is true no more
    guest.club = Club(guest.server, guest.server.memory["clubs"][guest.place]);
    return {"DefaultData", {{"val", guest.club ? "1" : "0"}, {"gamedatetime", league::version()}}};
}

Reply catalogue(Guest&, const Value&)
{
    return {"PlayerList", league::catalogue()};
}

// --- A new club ---

Reply checkName(Guest& guest, const Value& asked)
{
    return says(clubs::named(guest.server, asked["teamName"]) ? "true" : "false");
}

// Nobody is injured, and at today's prices there is room for the first signing.
bool mayBegin(const std::string& squad)
{
    int salaries = 0;
    for (const std::string& seat : text::split(squad, ",")) {
        const int id = text::toInt(text::split(seat, ":").at(1));
        salaries += league::player(id)["price"].integer();
        if (league::injured(id))
            return false;
    }
    return salaries <= league::moneyOfANewClub;
}

Reply drawSquad(Guest& guest, const Value& asked)
{
    const int star = asked["playerId"].integer();
    if (std::ranges::count(newClubStars, star) == 0)
        return refused("100001");
    const int risen = league::player(star)["price"].integer() - league::priceOn(star, league::firstDay);
    std::string squad;
    do
        squad = league::squadAround(star, static_cast<unsigned>(guest.server.generator()), league::moneyOfANewClub - risen);
    while (!mayBegin(squad));
    return says(squad);
}

Reply foundClub(Guest& guest, const Value& asked)
{
    if (guest.place.empty() || guest.club || clubs::named(guest.server, asked["teamName"]))
        return refused("100002");
    guest.club
        = clubs::found(guest.server, guest.place, asked["teamName"].text(), asked["players"].text(), asked["sectyId"].integer());
    return done();
}

const Refusals refusals = {{Service::LOGIN, [](int) { return refused("-1"); }}};

const Answers answers = {
    {Service::LOGIN, login},
    {Service::SAVADATA, catalogue},
    {Service::EXISTSNAME, checkName},
    {Service::RANDOMPLAYERS, drawSquad},
    {Service::SAVETEAM, foundClub},
};

}
}
