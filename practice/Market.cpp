#include "practice/Market.h"

#include "common/stores/FreeBuyConst.h"
#include "practice/World.h"

namespace practice::market {

namespace {

List<Value> book(PracticeServer& server, const char* name)
{
    if (!server.memory.has("market"))
        server.memory.set("market", {{"listings", List<Value>()}, {"deals", List<Value>()}, {"lastId", 0}});
    return server.memory["market"][name].list();
}

// As TradeLogData, and the moment.
Value deal(int playerId, double at, int salary, int paid, int price)
{
    return {{"at", at}, {"tradeTime", PracticeServer::date(at)}, {"playerId", playerId}, {"playerPrice", salary},
        {"payPrice", paid}, {"marketPrice", price}};
}

int couponsFor(int price)
{
    constexpr int fundCard = 118, fundsInIt = 1000;
    return price * league::item(fundCard)["fk"].integer() / fundsInIt;
}

// Now and then one that the books do not hold, at what a neighbour would have paid on that day.
Value pastDeal(int playerId, int day)
{
    enum Kind { happened = 95, hour, salary, haggling }; // of luck
    const auto luck = [&](Kind what) { return league::luck(playerId, day, what); };
    if (luck(happened) < 0.1)
        return {};
    const int price = league::priceOn(playerId, day);
    return deal(playerId, (day + 0.3 + 0.3 * luck(hour)) * PracticeServer::aDay, int(price * (1 + 0.1 * luck(salary))),
        std::max(FreeBuyConst::minPrice, int(couponsFor(price) * (0.9 + 0.05 * luck(haggling)))), price);
}

}

int worth(int playerId)
{
    return couponsFor(league::player(playerId)["price"].integer());
}

List<Value> listings(PracticeServer& server)
{
    const List<Value> all = book(server, "listings");
    for (Value listing : all.copy()) {
        const double latest = server.now() + mostDays * PracticeServer::aDay; // the device's clock may have been ahead
        listing.set("until", std::min(listing["until"].number(), latest));
        if (listing["until"].number() > server.now())
            continue;
        if (listing["seen"].truth() || clubs::of(server, listing["teamId"].integer()).neighbour())
            all.remove(listing);
        else
            listing.set("until", server.now() + 10 * untilSomebodyLooks);
    }
    return all;
}

Value listingOf(const Club& club, int playerId)
{
    return listings(club.server()).find([&](const Value& one) {
        return one["teamId"] == club.id() && one["playerId"] == playerId;
    });
}

Value list(const Club& club, const Value& player, int from, int price, int days)
{
    PracticeServer& server = club.server();
    const List<Value> all = listings(server);
    Value books = server.memory["market"];
    increase(books, "lastId");
    all.push({{"tradeId", books["lastId"]}, {"playerId", player["playerId"]}, {"playerPrice", player["buyPrice"]},
        {"payPrice", price}, {"teamName", club.name()}, {"teamId", club.id()}, {"tp", from}, {"since", server.now()},
        {"until", server.now() + days * PracticeServer::aDay}});
    return all.last();
}

void withdraw(PracticeServer& server, const Value& listing)
{
    listings(server).remove(listing);
}

Value pageOf(const List<Value>& rows, const std::string& name, const Value& asked)
{
    const PageOfRows found(rows, asked, 50);
    return {{name, found.rows}, {"page", found.page}};
}

Reply stillListed()
{
    return refused("106010");
}

bool sells(int playerId)
{
    return league::player(playerId)["grade"] != "X" && worth(playerId) >= FreeBuyConst::minPrice;
}

List<Value> deals(PracticeServer& server, int playerId)
{
    constexpr int daysBack = 15;
    std::vector<Value> found;
    for (const Value& noted : book(server, "deals"))
        if (noted["playerId"] == playerId)
            found.push_back(noted.copy());
    for (int ago = 1; ago < daysBack && sells(playerId); ++ago)
        if (const Value past = pastDeal(playerId, server.day() - ago); !past.none())
            found.push_back(past);
    std::ranges::stable_sort(found, std::greater(), [](const Value& one) { return one["at"].number(); });
    const List<Value> rows;
    for (const Value& one : found) {
        one.table()->remove("at");
        rows.push(one);
    }
    return rows;
}

void noteDeal(PracticeServer& server, const Value& listing)
{
    const int id = listing["playerId"].integer();
    book(server, "deals")
        .push(deal(id, server.now(), listing["playerPrice"].integer(), listing["payPrice"].integer(),
            league::player(id)["price"].integer()));
}

}
