// The player auction: bidding and a pause, round and round from the first look on. The lowest price that only one club bid
// wins. memory["auction"]: the current and the previous auction; a lot's bids are a list of prices for each club.
#include "common/ConstantNames.h"
#include "modules/auctionPlayer/BidRules.h"
#include "practice/Chat.h"
#include "practice/Signing.h"
#include "practice/Squad.h"
#include "practice/World.h"

namespace practice {

namespace {

constexpr double biddingLasts = 10 * 60'000, pauseLasts = 2 * 60'000;
constexpr int lots = 6, rivals = 3;
constexpr int fundsAToken = 50; // for the five coupons that it costs

// The rivals crowd the low prices. The last of them goes on for so long that to outbid him takes more tokens than it saves.
// They leave the last lot alone: a player for whom the lowest price is a fair one.
Value newAuction(PracticeServer& server, int bidId)
{
    std::vector<int> drawn = signing::draw(server, lots, 800, 1700);
    drawn.back() = signing::draw(server, 1, BidRules::lowest, BidRules::lowest + fundsAToken).front();
    List<Value> players;
    for (const int id : drawn) {
        const int saved = league::player(id)["price"].integer() - BidRules::lowest;
        Value bids = Value::emptyTable();
        for (int rival = 0; rival < rivals && players.size() + 1 < lots; ++rival) {
            List<Value> prices;
            int last = BidRules::lowest + 4 + 3 * rival + server.random(3);
            if (rival + 1 == rivals)
                last += saved / fundsAToken;
            for (int price = BidRules::lowest; price <= last; ++price)
                prices.push(price);
            bids.set(clubs::neighbours()[8 * rival + server.random(8)]["teamId"].text(), prices);
        }
        players.push({{"bidPlayerId", id}, {"bids", bids}});
    }
    return {{"bidId", bidId}, {"lots", players}};
}

void hammer(Value lot)
{
    std::map<int, std::vector<int>> bidders;
    for (const auto& [club, prices] : *lot["bids"].table())
        for (const Value& price : prices.list())
            bidders[price.integer()].push_back(std::stoi(club));
    for (const auto& [price, clubs] : bidders)
        if (clubs.size() == 1) {
            lot.set("winTeamId", clubs.front());
            return lot.set("winPrice", price);
        }
}

void nextPhase(PracticeServer& server)
{
    Value house = server.memory["auction"];
    const bool wasBidding = house["status"] == int(BidRules::bidding);
    if (wasBidding) {
        std::map<int, std::string> won; // by club: a notice takes the place of the one before
        for (const Value& lot : house["current"]["lots"].list()) {
            hammer(lot);
            if (lot.has("winTeamId"))
                won[lot["winTeamId"].integer()] += "我们以" + lot["winPrice"].text() + "万拍得了"
                    + league::player(lot["bidPlayerId"].integer())["name"].text() + "！<br/>";
        }
        const std::string until = server.date(server.now() + pauseLasts + biddingLasts); // he may read this only later
        for (const auto& [club, players] : won)
            chat::notify(clubs::of(server, club), players + "请在" + until.substr(5, until.rfind(':') - 5) + "前签约。");
    } else {
        if (house.has("current"))
            house.set("previous", house["current"]);
        house.set("current", newAuction(server, house["current"]["bidId"].integer() + 1));
    }
    house.set("status", int(wasBidding ? BidRules::pausing : BidRules::bidding));
    house.set("ends", server.now() + (wasBidding ? pauseLasts : biddingLasts));
}

double timeLeft(PracticeServer& server)
{
    const Value house = server.memory["auction"];
    return server.left(house["ends"].number(), house["status"] == int(BidRules::bidding) ? biddingLasts : pauseLasts);
}

void moveOn(PracticeServer& server)
{
    nextPhase(server);
    server.push(Service::AUCTIONPLYERRFLUSH, done());
}

struct AuctionClock {
    explicit AuctionClock(PracticeServer& server)
    {
        if (!server.memory.has("auction")) {
            server.memory.set("auction", Value::emptyTable());
            nextPhase(server);
        }
        server.every(1000, [&server] {
            if (timeLeft(server) == 0)
                moveOn(server);
        });
    }
};

Value houseOf(PracticeServer& server)
{
    server.state<AuctionClock>();
    return server.memory["auction"];
}

Value lotOf(PracticeServer& server, const Value& bidId, const Value& playerId)
{
    const Value house = houseOf(server);
    const Value auction = house["current"]["bidId"] == bidId ? house["current"] : house["previous"];
    if (auction["bidId"] != bidId)
        return {};
    return auction["lots"].list().find([&](const Value& lot) { return lot["bidPlayerId"] == playerId; });
}

Value resultOf(PracticeServer& server, const Value& lot)
{
    const Club winner = lot.has("winTeamId") ? clubs::of(server, lot["winTeamId"].integer()) : Club();
    return {{"bidPlayerId", lot["bidPlayerId"].integer()}, {"winTeamId", lot["winTeamId"].integer()},
        {"winPrice", lot["winPrice"].integer()}, {"winTeamName", winner ? winner.name() : ""}};
}

List<Value> pricesOf(const Club& club, const Value& lot)
{
    return lot["bids"][std::to_string(club.id())].list();
}

Value shown(const Club& club, const Value& auction)
{
    List<Value> players;
    for (const Value& lot : auction["lots"].list()) {
        std::size_t all = 0;
        for (const auto& [bidder, prices] : *lot["bids"].table())
            all += prices.list().size();
        Value player = resultOf(club.server(), lot);
        player.set("price", league::player(lot["bidPlayerId"].integer())["price"]);
        player.set("bidCount", pricesOf(club, lot).size());
        player.set("totalCount", all);
        player.set("isGet", lot["isGet"].integer());
        players.push(player);
    }
    return {{"bidId", auction["bidId"]}, {"playerList", players}};
}

Reply entry(Guest& guest, const Value&)
{
    const Value house = houseOf(guest.server);
    Value list {{"status", house["status"]}, {"surplusTime", std::floor(timeLeft(guest.server))},
        {"currBidPlayerData", shown(guest.club, house["current"])}};
    if (house.has("previous"))
        list.set("preBidPlayerData", shown(guest.club, house["previous"]));
    return {"BidPlayerDataList", list};
}

Reply myBids(Guest& guest, const Value& asked)
{
    const Value lot = lotOf(guest.server, asked["bidId"], asked["playerId"]);
    std::vector<int> prices;
    for (const Value& price : pricesOf(guest.club, lot))
        prices.push_back(price.integer());
    std::ranges::sort(prices);
    Value mine = resultOf(guest.server, lot);
    mine.set("bidPlayerId", asked["playerId"].integer());
    mine.set("priceList", signing::joined(prices));
    return {"MyBidPlayerMoneyData", mine};
}

Reply bid(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const Value house = houseOf(guest.server);
    const Value lot = lotOf(guest.server, house["current"]["bidId"], asked["playerId"]);
    if (house["status"] != int(BidRules::bidding) || lot.none())
        return refused("102120");
    if (squad::has(club, asked["playerId"].integer()))
        return refused("102102");
    const int start = asked["startPrice"].integer(), end = asked["endPrice"].integer();
    if (start < BidRules::lowest || end > BidRules::highest || end < start)
        return refused("102121");
    List<Value> prices = pricesOf(club, lot).copy();
    const std::size_t before = prices.size();
    for (int price = start; price <= end; ++price) {
        if (std::ranges::count(prices, Value(price)) == 0)
            prices.push(price);
        if (prices.size() - before > BidRules::mostAtOnce)
            return refused("102121");
    }
    if (prices.size() > before && !club.take(ConstantNames::Prop_BidToken, int(prices.size() - before), "球员竞拍"))
        return lacksItem();
    lot["bids"].set(std::to_string(club.id()), prices);
    club.did("auctionBid");
    return done();
}

Reply signUp(Guest& guest, const Value& asked)
{
    Value lot = lotOf(guest.server, asked["bidId"], asked["playerId"]);
    if (lot["winTeamId"] != guest.club.id() || lot["isGet"].truth())
        return refused("102122");
    const int playerId = asked["playerId"].integer();
    if (const auto refusal
        = signing::sign(guest.club, playerId, lot["winPrice"].integer(), league::player(playerId)["price"].integer(), "竞拍签约"))
        return *refusal;
    lot.set("isGet", 1);
    guest.club.did("auctionSign");
    return done();
}

const Orders orders = {
    {"auction-next", "the player auction's hammer falls, or the next one begins",
        [](Order& order) {
            houseOf(order.server);
            moveOn(order.server);
        }},
};

const Answers answers = {
    {Service::AUCTIONPLAYERENTRY, entry},
    {Service::AUCTIONMYBID, myBids},
    {Service::AUCTIONPLAYERBID, bid},
    {Service::AUCTIONPLAYERSIGNUP, signUp},
};

}
}
