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

Value deal(int playerId, double moment, int salary, int paid)
{
    return {{"tradeTime", PracticeServer::date(moment)}, {"playerId", playerId}, {"playerPrice", salary}, {"payPrice", paid},
        {"marketPrice", league::player(playerId)["price"]}};
}

}

int worth(int playerId)
{
    constexpr int fundCard = 118, fundsInIt = 1000;
    return league::player(playerId)["price"].integer() * league::item(fundCard)["fk"].integer() / fundsInIt;
}

List<Value> listings(PracticeServer& server)
{
    const List<Value> all = book(server, "listings");
    for (const Value& listing : all.copy())
        if (listing["until"].number() <= server.now())
            all.remove(listing);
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
        {"payPrice", price}, {"teamName", club.name()}, {"teamId", club.id()}, {"tp", from},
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

List<Value> deals(PracticeServer& server, int playerId)
{
    const List<Value> found;
    for (const Value& noted : book(server, "deals"))
        if (noted["playerId"] == playerId)
            found.insert(0, noted);
    const Value player = league::player(playerId);
    const int price = player["price"].integer();
    std::minstd_rand past(static_cast<unsigned>(playerId));
    const auto around = [&past](int value) { return value * static_cast<int>(85 + past() % 31) / 100; };
    double moment = (server.day() - 1) * PracticeServer::aDay;
    for (int left = player["grade"] == "X" ? 0 : 3 + playerId % 10; left > 0; --left) {
        moment -= around(100'000) * 1000.0;
        found.push(deal(playerId, moment, around(price), std::max(FreeBuyConst::minPrice, around(worth(playerId)))));
        found.last().set("marketPrice", around(price));
    }
    return found;
}

void noteDeal(PracticeServer& server, const Value& listing)
{
    book(server, "deals")
        .push(deal(listing["playerId"].integer(), server.now(), listing["playerPrice"].integer(), listing["payPrice"].integer()));
}

}
