// The carnival's auction. Every bid has its price, and a lot goes to whoever bid last when its time is up.
#include "common/ConstantNames.h"
#include "modules/act/rewardTiers.h"
#include "practice/Activities.h"
#include "practice/Chat.h"
#include "practice/Debts.h"
#include "practice/World.h"

#include <algorithm>

namespace practice::carnival {

namespace {

enum Status { ready, bidding, ended };
constexpr double lengthOf[] = {20'000, 90'000, 15'000}, afterBid = 15'000, aTick = 1000;
constexpr int priceOfBid = 2, pushesKey = 21, rivalsOfLot = 3;
// By id and type: none can be sold again for more than about a bid costs.
constexpr std::pair<int, int> wares[] = {{233, 1}, {608, 2}, {222, 1}, {305, 1}, {127, 1}, {108, 2}, {307, 1}};

// A manager who leads when the server ends has won.
const Debt won("carnivalLot", [](const Club& club, const Value& ware) {
    const int id = ware["id"].integer();
    const bool isItem = ware["type"] == 1;
    if (isItem)
        club.give(id, act::getPropNum(id), "嘉年华竞拍");
    else
        club.giveEquipment(id, "嘉年华竞拍");
    if (!club.online())
        chat::notify(club,
            "嘉年华竞拍落槌了，" + (isItem ? league::item(id) : league::article(id))["name"].text() + "归我们了，已经放进背包。");
});

struct Lot {
    int pid = 0;
    Status status = ready;
    double left = 0; // milliseconds
    Club leader {};
    Value owed {}; // to him, if he is a manager
    int rivalBids = 0;

    const auto& ware() const { return wares[pid % std::size(wares)]; }
    Value record() const
    {
        return {{"pid", pid}, {"propsId", ware().first}, {"propsType", ware().second}, {"status", int(status)},
            {"lastTime", left}, {"curTeamId", leader ? leader.id() : 0}, {"curTeamName", leader ? leader.name() : ""}};
    }
};

// It opens when the first manager looks.
class Auction {
public:
    explicit Auction(PracticeServer& server)
        : server_(server)
    {
        lots = {{1, bidding, 60'000}, {2, bidding, 90'000}, {3, ready, 20'000}, {4, ready, 45'000}};
        server.every(aTick, [this] { tick(); });
    }

    void bid(Lot& lot, const Club& club)
    {
        Debt::cancel(server_, lot.owed);
        lot.leader = club;
        lot.owed = club.neighbour() ? Value() : won.owe(club, {{"id", lot.ware().first}, {"type", lot.ware().second}});
        lot.left = std::max(lot.left, afterBid);
        increase(bids, std::to_string(club.id()));
        tell(Service::Auction_Current, {"BidPropsData", lot.record()});
    }

    void advance(Lot& lot)
    {
        if (lot.status == ended) {
            const int old = std::exchange(lot, {++lastPid_, ready, lengthOf[ready]}).pid;
            return tell(
                Service::Auction_Update, {"ReplaceBidPropsData", {{"newBidPropsData", lot.record()}, {"oldBidPropsId", old}}});
        }
        lot.status = Status(lot.status + 1);
        lot.left = lengthOf[lot.status];
        Debt::settle(server_, lot.owed);
        tell(Service::Auction_Current, {"BidPropsData", lot.record()});
    }

    Club rival() const { return clubs::of(server_, clubs::neighbours()[server_.random(6)]["teamId"].integer()); }

    std::vector<Lot> lots;
    Value bids = Value::emptyTable(); // by club
    std::set<int> watchers;
    bool rivalsBid = true;

private:
    void tick()
    {
        for (Lot& lot : lots) {
            lot.left -= aTick;
            if (lot.left <= 0) {
                advance(lot);
            } else if (rivalsBid && !watchers.empty() && lot.status == bidding && lot.rivalBids < rivalsOfLot
                && server_.chance(4)) {
                ++lot.rivalBids;
                bid(lot, rival());
            }
        }
    }

    void tell(int service, const Reply& news) const
    {
        for (const int id : watchers)
            clubs::of(server_, id).push(service, news);
    }

    PracticeServer& server_;
    int lastPid_ = 4;
};

Reply showAuction(Guest& guest, const Value&)
{
    Auction& auction = guest.server.state<Auction>();
    auction.watchers.insert(guest.club.id());
    const List<Value> lots;
    for (const Lot& lot : auction.lots)
        lots.push(lot.record());
    return {"BidPropsMain",
        {{"bidPropsList", lots}, {"bidRank", {{"val", activities::ranking(guest.server, auction.bids)}}},
            {"bidCount", auction.bids[std::to_string(guest.club.id())].integer()}}};
}

Reply placeBid(Guest& guest, const Value& asked)
{
    Auction& auction = guest.server.state<Auction>();
    const auto lot = std::ranges::find(auction.lots, asked["pid"].integer(), &Lot::pid);
    if (!activities::runs(guest.club, ConstantNames::ACT_Carnival))
        return activities::notRunning();
    if (lot == auction.lots.end() || lot->status != bidding || lot->leader == guest.club)
        return refused("123106");
    if (!guest.club.pay(coupons, priceOfBid, "嘉年华竞拍"))
        return tooLittle(coupons);
    auction.bid(*lot, guest.club);
    return done();
}

const OnUnfollow looksAway([](const Club& club, int key) {
    if (key == pushesKey)
        club.server().state<Auction>().watchers.erase(club.id());
});

// From then on the neighbours bid only when they are told to.
Lot& lotOf(Order& order)
{
    Auction& auction = order.server.state<Auction>();
    auction.rivalsBid = false;
    return auction.lots.at(order.number(0));
}

const Answers answers = {{Service::Auction_Info, showAuction}, {Service::Auction_Prop, placeBid}};

const Orders orders = {
    {"lot-outbid", "PLACE: a neighbour bids for that lot of the carnival, from 0",
        [](Order& order) { order.server.state<Auction>().bid(lotOf(order), order.server.state<Auction>().rival()); }},
    {"lot-on", "PLACE: its time is up", [](Order& order) { order.server.state<Auction>().advance(lotOf(order)); }},
};

}

}
