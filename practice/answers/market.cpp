#include "practice/Market.h"

#include "common/stores/FreeBuyConst.h"
#include "platform/Text.h"
#include "practice/Chat.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/World.h"

// The transfer market: what is on offer, and buying. Neighbours keep it stocked, and buy what is not too dear.
namespace practice {

namespace {

constexpr int stock = 42, sellers = 12;
constexpr int fromRoom = 2;

Club trader(PracticeServer& server)
{
    return clubs::of(server, clubs::neighbours()[server.random(sellers)]["teamId"].integer());
}

// What a neighbour lists comes out of its resting room, so its squad stays as it is.
Value listSpare(const Club& club, int playerId, int salary, int price, int days)
{
    squad::room(club).push({{"playerId", playerId}, {"buyPrice", salary}, {"position", 0}, {"power", 100}});
    return market::list(club, squad::room(club).last(), fromRoom, price, days);
}

// Who has found no buyer, or came from one of the managers, goes on to another club. Else they would have everybody one day, and
// nobody to offer.
void clearRooms(PracticeServer& server)
{
    for (int seller = 0; seller < sellers; ++seller) {
        const Club club = clubs::of(server, clubs::neighbours()[seller]["teamId"].integer());
        const List<Value> room = squad::room(club);
        for (const Value& player : room.copy())
            if (market::listingOf(club, player["playerId"].integer()).none())
                room.remove(player);
    }
}

void restock(PracticeServer& server)
{
    if (market::listings(server).count() >= stock / 2)
        return;
    clearRooms(server);
    while (market::listings(server).count() < stock) {
        const Club club = trader(server);
        const Value player = league::players()[server.random(league::players().count())];
        const int id = player["playerid"].integer();
        if (player["grade"] == "X" || squad::has(club, id) || market::worth(id) < FreeBuyConst::minPrice)
            continue;
        const int salary = player["price"].integer() * (85 + server.random(31)) / 100;
        const int price = market::worth(id) * (102 + server.random(25)) / 100 + 1;
        Value listing = listSpare(club, id, salary, price, 1 + server.random(3));
        listing.set("until", listing["until"].number() - server.random(20 * 3600) * 1000.0);
    }
}

bool wanted(const Value& listing, const Value& asked)
{
    const Value player = league::player(listing["playerId"].integer());
    const auto holds = [&](const char* field, const char* filter) {
        return !asked.has(filter)
            || text::lower(player[field].text()).find(text::lower(asked[filter].text())) != std::string::npos;
    };
    return holds("grade", "playerGrade") && holds("position", "playerPostion")
        && (holds("name", "playerName") || holds("shortName", "playerName"));
}

Reply browse(Guest& guest, const Value& asked)
{
    restock(guest.server);
    const List<Value> found;
    for (const Value& one : market::listings(guest.server))
        if (wanted(one, asked))
            found.insert(0,
                {{"tradeId", one["tradeId"]}, {"playerId", one["playerId"]}, {"playerPrice", one["playerPrice"]},
                    {"payPrice", one["payPrice"]}, {"teamName", one["teamName"]}, {"teamId", one["teamId"]},
                    {"stopTime", std::floor(one["until"].number() - guest.server.now())}});
    if (!asked.has("orderBy"))
        return {"TradeList", market::pageOf(found, "tradeList", asked)};
    std::vector<Value> sorted(found.begin(), found.end());
    const int direction = asked["orderBy"].integer() == 1 ? -1 : 1;
    std::ranges::stable_sort(sorted, {}, [direction](const Value& one) { return direction * one["payPrice"].integer(); });
    found.clear();
    for (const Value& one : sorted)
        found.push(one);
    return {"TradeList", market::pageOf(found, "tradeList", asked)};
}

// The seller gets the price less the fee. A neighbour's new player goes to its resting room.
Reply buy(const Club& buyer, const Value& listing)
{
    if (listing.none())
        return refused("106014");
    PracticeServer& server = buyer.server();
    const Club seller = clubs::of(server, listing["teamId"].integer());
    const int id = listing["playerId"].integer(), price = listing["payPrice"].integer();
    const Value inSquad = seller.player(id);
    if (buyer.level() < FreeBuyConst::buyGrade)
        return refused("100306");
    if (buyer == seller)
        return refused("111020");
    if (squad::has(buyer, id))
        return refused("111021");
    if (!buyer.neighbour() && !buyer.hasSeat())
        return refused("106011");
    if (!buyer.neighbour() && !buyer.capAllows(listing["playerPrice"].integer()))
        return refused("111023");
    if (!squad::has(seller, id) || (!inSquad.none() && (!squad::canSpare(seller, inSquad) || matches::of(server, seller.id()))))
        return refused("111022");
    if (!buyer.neighbour() && !buyer.pay(coupons, price, "买入球员"))
        return tooLittle(coupons);

    market::withdraw(server, listing);
    market::noteDeal(server, listing);
    Value player = squad::room(seller).find([id](const Value& one) { return one["playerId"] == id; });
    if (!squad::room(seller).remove(player))
        player = squad::letGo(seller, id, "卖出球员");
    seller.earn(coupons, price - FreeBuyConst::fee(price), "卖出球员");
    chat::notify(seller,
        text::escaped(buyer.name()) + "买走了" + league::player(id)["name"].text() + "，我们收到"
            + std::to_string(price - FreeBuyConst::fee(price)) + "球券。");
    if (buyer.neighbour())
        squad::room(buyer).push(player);
    else
        buyer.sign(id, listing["playerPrice"].integer(), "买入球员");
    seller.did("sellPlayer");
    buyer.did("buyPlayer");
    return done();
}

Reply buyListing(Guest& guest, const Value& asked)
{
    const int tradeId = asked["tradeId"].integer();
    return buy(
        guest.club, market::listings(guest.server).find([tradeId](const Value& one) { return one["tradeId"] == tradeId; }));
}

const Answers answers = {
    {Service::TRADELIST, browse},
    {Service::BUYPLAYER, buyListing},
};

void awaitLook(const Club& club, const Value& listing);

// A neighbour looks at what a manager offers, once, and buys what is not too dear. If that cannot be now, the next one will.
void lookAt(const Club& club, Value listing)
{
    const int id = listing["playerId"].integer(), worth = market::worth(id);
    if (!(market::listingOf(club, id) == listing) || listing["seen"].truth())
        return;
    const Club buyer = trader(club.server());
    const std::string name = league::player(id)["name"].text();
    if (!market::sells(id))
        chat::whisper(buyer, club, name + "在市场上不好卖，还是留着自己用吧。");
    else if (listing["payPrice"].integer() > worth)
        chat::whisper(buyer, club, name + "我想要，不过最多出" + std::to_string(worth) + "球券。");
    else if (buy(buyer, listing).fields["val"] != "0")
        return awaitLook(club, listing);
    listing.set("seen", true);
}

void awaitLook(const Club& club, const Value& listing)
{
    club.server().later(market::untilSomebodyLooks, [club, listing] { lookAt(club, listing); });
}

const OnDeed listed([](const Club& club, const std::string& deed, int) {
    if (deed == "listPlayer")
        awaitLook(club, market::listings(club.server()).last());
});

// Whoever ended the game sooner hears of a buyer when he comes back.
const OnReturn looksMissed([](PracticeServer& server) {
    for (const Value& listing : server.memory["market"]["listings"].list())
        if (const Club club = clubs::of(server, listing["teamId"].integer()); !club.neighbour() && !listing["seen"].truth())
            server.later(0, [club, listing] { lookAt(club, listing); });
});

const Orders orders = {
    {"list-player", "CLUB PLAYER PRICE: that neighbour offers him for a day",
        [](Order& order) {
            const int id = order.number(1);
            listSpare(clubs::of(order.server, order.number(0)), id, league::player(id)["price"].integer(), order.number(2), 1);
        }},
    {"buy-listing", "CLUB PLAYER: that neighbour buys the manager's listed player",
        [](Order& order) {
            const Value said
                = buy(clubs::of(order.server, order.number(0)), market::listingOf(order.club, order.number(1))).fields["val"];
            if (said != "0")
                throw std::invalid_argument("refused with " + said.text());
        }},
};

}
}
