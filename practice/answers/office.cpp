#include "common/ConstantNames.h"
#include "platform/Text.h"
#include "practice/Honours.h"
#include "practice/World.h"

// The office: the secretary and her reports, the favourite, the titles.
namespace practice {

namespace {

constexpr const char *noSuchPlayer = "115101", *favouriteAlready = "115102", *noSuchSecretary = "115103", *titleNotWon = "115105";

// --- The daily reports, newest line first ---------------------------------------------------------------------------

Answers::Answer report(const char* book, const char* message, Value (*entryOf)(const Value& line))
{
    return [=](Guest& guest, const Value& asked) {
        const List<Value> entries;
        for (const Value& line : guest.club.ledger(book, asked["day"].integer()))
            entries.insert(0, entryOf(line));
        return Reply {message, {{"list", entries}}};
    };
}

Value ofMoney(const Value& line)
{
    return {{"type", line["why"]}, {"money", line["change"]}, {"currMoney", line["value"]}, {"time", line["time"]}};
}

Value ofThing(const Value& line, const char* idField, const char* moreField, const Value& more)
{
    return {{idField, line["id"]}, {moreField, more}, {"flag", line["change"].integer() < 0 ? -1 : 1}, {"temp", line["why"]},
        {"time", line["time"]}};
}

Value ofPlayer(const Value& line)
{
    return ofThing(line, "playerId", "price", line["value"]);
}

Value ofItem(const Value& line)
{
    return ofThing(line, "propsId", "size", std::abs(line["change"].integer()));
}

Value ofEquipment(const Value& line)
{
    return ofThing(line, "equiId", "size", std::abs(line["change"].integer()));
}

// In the book "cards" the id is the player, the value the stars.
Value ofCard(const Value& line)
{
    return ofThing(line, "playerId", "grade", line["value"]);
}

// --- Changes --------------------------------------------------------------------------------------------------------

Reply changeFavourite(Guest& guest, const Value& asked)
{
    const int id = asked["talentTeamId"].integer(), before = guest.club.team()["talentTeamId"].integer();
    if (league::players().find([id](const Value& row) { return row["playerid"] == id; }).none())
        return refused(noSuchPlayer);
    if (id == before)
        return refused(favouriteAlready);
    if (before != 0 && !guest.club.take(ConstantNames::Prop_ResetTalent, 1, "更换当家球星"))
        return lacksItem();
    guest.club.team().set("talentTeamId", id);
    guest.club.did("chooseFavourite");
    return done();
}

Reply changeSecretary(Guest& guest, const Value& asked)
{
    const int id = asked["sectyId"].integer();
    if (id < ConstantNames::First_Secretary || id > ConstantNames::Last_Secretary || guest.club.team()["sectyId"] == id)
        return refused(noSuchSecretary);
    if (!guest.club.take(ConstantNames::Prop_ChangeSecretary, 1, "更换秘书"))
        return lacksItem();
    guest.club.team().set("sectyId", id);
    return done();
}

// --- Titles ---------------------------------------------------------------------------------------------------------

Reply wearTitle(Guest& guest, const Value& asked)
{
    const int id = asked["honorId"].integer();
    if (id != 0 && !honours::has(guest.club, id))
        return refused(titleNotWon);
    guest.club.team().set("honorId", id);
    return done();
}

const Answers answers = {
    {Service::MONEYFKLIST, report(coupons, "TeamMoneyList", ofMoney)},
    {Service::MONEYFPLIST, report(funds, "TeamMoneyList", ofMoney)},
    {Service::EXPLIST, report(experience, "TeamMoneyList", ofMoney)},
    {Service::PLAYERCHANGELIST, report("players", "LogTeamPlayerList", ofPlayer)},
    {Service::PROPCHANGELIST, report("items", "LogTeamPropsList", ofItem)},
    {Service::EQUCHANGELIST, report("equipment", "LogTeamEquiList", ofEquipment)},
    {Service::PLAYERCARDLIST, report("cards", "PlayerCardLogListData", ofCard)},
    {Service::CHANGETEAMTALENT, changeFavourite},
    {Service::CHANGETITLE, wearTitle},
    {Service::UPDATESEC, changeSecretary},
};

}
}
