#include "platform/Text.h"
#include "practice/Chat.h"
#include "practice/World.h"

namespace practice {

namespace {

enum Relation { blackList, oneWay, twoWay };
enum Refusal { noSuchClub = 104601, ownClub = 104602, listFull = 104603 };

Reply no(int why)
{
    return {"FriendResponseData", {{"stat", why}}};
}

Value entryOf(const Club& club, int otherId)
{
    return club.friends().find([otherId](const Value& known) { return known["teamId"] == otherId; });
}

Value summary(const Club& club, int relation)
{
    const Value team = club.team();
    return {{"teamId", club.id()}, {"teamName", club.name()}, {"teamLogo", team["teamLogo"]}, {"grade", club.level()},
        {"type", relation}, {"online", chat::present(club)}, {"description", team.has("description") ? team["description"] : ""}};
}

// What the other has of it follows. Neighbours are everybody's friends.
void relate(const Club& club, const Club& other, std::optional<Relation> wanted)
{
    Value theirs = entryOf(other, club.id());
    const bool liked = !theirs.none() && !(theirs["type"] == blackList);
    club.friends().remove(entryOf(club, other.id()));
    if (wanted)
        club.friends().push(summary(other, wanted == oneWay && (liked || other.neighbour()) ? twoWay : *wanted));
    if (!liked)
        return;
    theirs.set("type", int(wanted == oneWay ? twoWay : oneWay));
    other.push(Service::FRIENDCHANGE, {"FriendUserData", summary(club, theirs["type"].integer())});
}

Reply enter(const Club& club, const Club& other, Relation relation)
{
    if (!other)
        return no(noSuchClub);
    if (other == club)
        return no(ownClub);
    if (entryOf(club, other.id()).none() && club.friends().size() >= (club.level() >= 40 ? 40u : 30u))
        return no(listFull);
    relate(club, other, relation);
    return {"FriendResponseData", {{"stat", 0}, {"friend", entryOf(club, other.id())}}};
}

Reply addFriend(Guest& guest, const Value& asked)
{
    const int id = asked["friendTeamId"].integer();
    const Reply reply
        = enter(guest.club, id != 0 ? clubs::of(guest.server, id) : clubs::named(guest.server, asked["teamName"]), oneWay);
    if (reply.fields["stat"] == 0)
        guest.club.did("addFriend");
    return reply;
}

// A block from the menu of a club changes the client's list by the push only.
Reply block(Guest& guest, const Value& asked)
{
    const Reply reply = enter(guest.club, clubs::of(guest.server, asked["friendTeamId"].integer()), blackList);
    if (reply.fields["stat"] == 0)
        guest.push(Service::FRIENDCHANGE, {"FriendUserData", reply.fields["friend"]});
    return reply;
}

Reply removeFriend(Guest& guest, const Value& asked)
{
    if (const Club other = clubs::of(guest.server, asked["friendTeamId"].integer()))
        relate(guest.club, other, {});
    return done();
}

Reply whoIsOnline(Guest& guest, const Value& asked)
{
    List<Value> online;
    for (const std::string& id : text::split(asked["friendTeamId"].text(), ","))
        if (const Club club = clubs::of(guest.server, text::toInt(id)); club && chat::present(club))
            online.push(club.id());
    return {"FriendLineDataList", {{"list", online}}};
}

Reply changeMotto(Guest& guest, const Value& asked)
{
    const std::string motto = asked.has("des") ? asked["des"].text() : "";
    guest.club.team().set("description", motto);
    for (const Club& other : clubs::all(guest.server))
        if (Value known = entryOf(other, guest.club.id()); !known.none())
            known.set("description", motto);
    return done();
}

Reply shortInfo(Guest& guest, const Value& asked)
{
    const Club club = clubs::of(guest.server, asked["teamId"].integer());
    if (!club)
        return {"TeamInfoShort", {{"teamId", asked["teamId"]}, {"teamName", ""}, {"logo", "-1"}, {"grade", -1}}};
    return {"TeamInfoShort",
        {{"teamId", club.id()}, {"teamName", club.name()}, {"logo", club.team()["teamLogo"]}, {"grade", club.level()}}};
}

// A club's name, badge and level are those of today, also in the lists of others.
const OnLoad asTheyAreNow([](const Club& club, Value& load) {
    const List<Value> friends;
    for (const Value& known : club.friends()) {
        const Club other = clubs::of(club.server(), known["teamId"].integer());
        friends.push(other ? summary(other, known["type"].integer()) : known);
    }
    load.set("friendList", {{"friendList", friends}});
});

const OnDeed changed([](const Club& club, const std::string& deed, int) {
    if (deed != "levelUp" && deed != "changeLogo" && deed != "rename")
        return;
    for (const Ref<Guest>& guest : club.server().guests())
        if (const Value known = guest->club ? entryOf(guest->club, club.id()) : Value(); !known.none())
            guest->push(Service::FRIENDCHANGE, {"FriendUserData", summary(club, known["type"].integer())});
});

const Refusals refusals = {{Service::ADDFRIEND, no}, {Service::BLACKOP, no}};

const Answers answers = {
    {Service::ADDFRIEND, addFriend},
    {Service::BLACKOP, block},
    {Service::DELFRIEND, removeFriend},
    {Service::FRIENDONLINE, whoIsOnline},
    {Service::FRIENDCHANGESTR, changeMotto},
    {Service::SHOWTEAMINFO, shortInfo},
};

const Orders orders = {
    {"befriend", "COUNT: so many neighbours are the manager's friends, from his next login on",
        [](Order& order) {
            for (const Value& row : clubs::neighbours())
                if (order.club.friends().count() < order.number(0))
                    relate(order.club, clubs::of(order.server, row["teamId"].integer()), oneWay);
        }},
};

}
}
