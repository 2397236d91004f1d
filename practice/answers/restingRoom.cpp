#include "common/ConstantNames.h"
#include "common/stores/FreeBuyConst.h"
#include "modules/court/CourtConst.h"
#include "practice/Activities.h"
#include "practice/Market.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/Talents.h"
#include "practice/World.h"

// The resting room, and a club's own listings on the transfer market.
namespace practice {

namespace {

constexpr int sofas = 10;
constexpr int fromRoom = 2;

// --- The room ---

double rentedUntil(const Club& club)
{
    return club.kept("room")["until"].number();
}

const OnLoad rent([](const Club& club, Value& load) {
    if (rentedUntil(club) > 0)
        load.set("wareHouseTime", PracticeServer::date(rentedUntil(club)));
});

Reply hire(Guest& guest, const Value& asked)
{
    using court::rents;
    const Club& club = guest.club;
    const auto chosen = static_cast<std::size_t>(asked["tp"].integer());
    if (club.level() < court::CourtConst::MIN_LEVEL_USE_RESTINGROOM || chosen >= std::size(rents))
        return refused("106008");
    const bool reduced = activities::runs(club, ConstantNames::ACT_THANKDAY);
    if (!club.pay(coupons, reduced ? rents[chosen].reduced : rents[chosen].price, "租用休息室"))
        return tooLittle(coupons);
    club.kept("room").set("until", std::max(guest.server.now(), rentedUntil(club)) + rents[chosen].days * PracticeServer::aDay);
    club.did("rentRoom");
    return {"DefaultData", {{"val", "0"}, {"gamedatetime", PracticeServer::date(rentedUntil(club))}}};
}

Reply resting(Guest& guest, const Value&)
{
    return {"TeamPlayerList", {{"players", squad::room(guest.club)}, {"curDate", guest.server.date()}}};
}

// Who comes out takes the place of who goes in, or else a free one: on the court first.
int placeFor(const Club& club, const Value& goesIn)
{
    for (int slot = 1; goesIn.none() && slot <= 5; ++slot)
        if (std::ranges::none_of(club.players(), [slot](const Value& one) { return one["position"] == slot; }))
            return slot;
    return goesIn["position"].integer();
}

Reply exchange(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const List<Value> room = squad::room(club);
    const int id = asked["playerId"].integer(), index = asked["index"].integer();
    const Value goesIn = club.player(id);
    Value comesOut = index >= 0 && index < room.count() ? room[index] : Value();
    if (index < 0 || index >= sofas || (goesIn.none() && (id != 0 || comesOut.none())))
        return squad::noSuchPlayer();
    if (matches::of(guest.server, club.id()))
        return squad::inMatch();
    if (!goesIn.none() && rentedUntil(club) < guest.server.now())
        return refused("106009");
    if (!market::listingOf(club, id).none() || !market::listingOf(club, comesOut["playerId"].integer()).none())
        return market::stillListed();
    if (goesIn.none() && !club.hasSeat())
        return refused("106011");
    if (comesOut.none()) {
        if (!squad::canSpare(club, goesIn))
            return squad::tooFew();
        room.push(squad::letGo(club, id, "进入休息室"));
        room.last().set("position", 0);
        return done();
    }
    comesOut.set("position", placeFor(club, goesIn));
    comesOut.set("power", std::min(100, comesOut["power"].integer() + talents::worth(club, talents::restingRoom)));
    room.removeAt(index);
    if (!goesIn.none()) {
        room.insert(index, club.release(id, "进入休息室"));
        room[index].set("position", 0);
    }
    club.sign(comesOut["playerId"].integer(), comesOut["buyPrice"].integer(), "离开休息室", comesOut);
    club.did("recallPlayer");
    return done();
}

// --- Listings ---

Reply ownListings(Guest& guest, const Value&)
{
    std::string text;
    for (const Value& listing : market::listings(guest.server))
        if (listing["teamId"] == guest.club.id())
            text += listing["tp"].text() + ":" + listing["playerId"].text() + ",";
    return says(text);
}

// The tickets are taken now; the fee is a part of the price, and due when somebody buys.
Reply list(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int id = asked["playerId"].integer(), days = asked["day"].integer(), price = asked["payPrice"].integer();
    const bool rests = asked["tp"] == fromRoom;
    const Value player
        = rests ? squad::room(club).find([id](const Value& one) { return one["playerId"] == id; }) : club.player(id);
    if (player.none())
        return squad::noSuchPlayer();
    if (squad::locked(club, id))
        return squad::isLocked();
    if (!market::listingOf(club, id).none())
        return market::stillListed();
    if (league::player(id)["grade"] == "X" || player["fromType"] == squad::timeLimited)
        return refused("106012");
    if (days < 1 || days > market::mostDays || price < FreeBuyConst::minPrice || price > FreeBuyConst::maxPrice)
        return refused("106013");
    if (!rests && !squad::canSpare(club, player))
        return squad::tooFew();
    if (!club.take(FreeBuyConst::ticket, days, "挂牌出售球员"))
        return lacksItem();
    market::list(club, player, rests ? fromRoom : 1, price, days);
    club.did("listPlayer");
    return done();
}

Reply withdraw(Guest& guest, const Value& asked)
{
    const Value listing = market::listingOf(guest.club, asked["playerId"].integer());
    if (listing.none())
        return refused("106014");
    market::withdraw(guest.server, listing);
    return done();
}

Reply pastDeals(Guest& guest, const Value& asked)
{
    return {"TradeLogDataList", {{"tradeList", market::deals(guest.server, asked["playerId"].integer())}}};
}

const Answers answers = {
    {Service::HireRoom, hire},
    {Service::RoomPlayerInfo, resting},
    {Service::SwapRoomPlayer, exchange},
    {Service::MYTRADEPLAYER, ownListings},
    {Service::SENDTRADE, list},
    {Service::CANCELTRADE, withdraw},
    {Service::TRADELOG, pastDeals},
};

}
}
