#include "practice/Swaps.h"

#include "modules/swap/SwapRules.h"
#include "platform/Text.h"
#include "practice/Chat.h"
#include "practice/Market.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/World.h"

#include <numeric>

namespace practice {

Reply inShort(const Club& club)
{
    const Value league = club.team()["leagerName"];
    return {"TeamInfoShort",
        {{"teamId", club.id()}, {"teamName", club.name()}, {"logo", club.team()["teamLogo"]}, {"grade", club.level()},
            {"leagueName", league.none() ? "" : league.text()}}};
}

namespace {

constexpr double pondering = 2000;
constexpr int basicSeats = 9;
const std::string noSuchTable = "105104", notAgreed = "111001", notAllowed = "111002", cannotPay = "111003",
                  overTheCap = "111004";

using Offer = std::vector<int>;

struct Seat {
    Club club;
    Offer offer {};
    bool agreed = false, confirmed = false;
    bool taken = false; // its manager sees the table

    bool offers(int id) const { return std::ranges::count(offer, id) > 0; }
};

struct SwapTable {
    int id;
    Seat home, away;
    Club onlooker {};
    int moves = 0; // a neighbour answers only the last one

    Seat* seatOf(const Club& club) { return home.club == club ? &home : away.club == club ? &away : nullptr; }
    Seat& opposite(const Seat& seat) { return &seat == &home ? away : home; }
    PracticeServer& server() const { return home.club.server(); }
    void push(int service, const Reply& record) const
    {
        for (const Club& club : {home.club, away.club, onlooker})
            if (club)
                club.push(service, record);
    }
};

struct SwapTables {
    std::map<int, SwapTable> open;
    int lastId = 0;
};

SwapTable* tableOf(const Club& club)
{
    for (auto& [id, table] : club.server().state<SwapTables>().open)
        if (table.seatOf(club))
            return &table;
    return nullptr;
}

std::string written(const Offer& offer)
{
    std::string ids;
    for (const int id : offer)
        ids += (ids.empty() ? "" : ",") + std::to_string(id);
    return ids;
}

int priceOf(int playerId)
{
    return league::player(playerId)["price"].integer();
}

int valueOf(const Offer& offer)
{
    return std::accumulate(offer.begin(), offer.end(), 0, [](int sum, int id) { return sum + priceOf(id); });
}

// --- What the clubs are told ----------------------------------------------------------------------------------------

Value sideOf(const Club& club)
{
    List<Value> squad;
    for (const Value& player : club.players())
        squad.push({{"playerId", player["playerId"]}, {"buyPrice", player["buyPrice"]},
            {"fromType", player["fromType"].integer()}, {"power", player["power"]}});
    const Value team = club.team();
    return {{"teamId", club.id()}, {"teamName", club.name()}, {"logo", team["teamLogo"]}, {"grade", club.level()},
        {"moneyFP", team[funds]}, {"benchCount", team["benchCount"].integer()}, {"player", squad}};
}

void showRoom(const SwapTable& table, const Club& to)
{
    to.push(Service::SwapRoomBeginSwap,
        {"SwapTeamList",
            {{"home", sideOf(table.home.club)}, {"away", sideOf(table.away.club)}, {"tableId", table.id},
                {"homePlayer", written(table.home.offer)}, {"awayPlayer", written(table.away.offer)}}});
}

void tellState(const SwapTable& table)
{
    table.push(Service::SwapPlayerChange,
        {"SwapMoveData",
            {{"home", table.home.club.id()}, {"away", table.away.club.id()}, {"homePlayer", written(table.home.offer)},
                {"awayPlayer", written(table.away.offer)}, {"homeOk", int(table.home.agreed)},
                {"awayOk", int(table.away.agreed)}}});
}

void clearAway(SwapTable table, int service, const Reply& last)
{
    table.server().state<SwapTables>().open.erase(table.id);
    for (const Club& club : {table.home.club, table.away.club})
        chat::leave(table.server(), Service::TRADE, club.id());
    table.push(service, last);
}

void standUp(const Club& club)
{
    for (auto& [id, table] : club.server().state<SwapTables>().open)
        if (table.onlooker == club)
            table.onlooker = {};
    if (const SwapTable* const table = tableOf(club))
        clearAway(*table, Service::CancelSwap, inShort(club));
}

// --- The rules ------------------------------------------------------------------------------------------------------

bool mayGo(const Club& club, int id)
{
    const Value player = club.player(id);
    return !player.none() && league::player(id)["grade"] != "X" && player["fromType"] != squad::timeLimited
        && !squad::locked(club, id);
}

// Who leaves takes off his rings.
int moreSalaries(const Seat& seat, const Seat& other)
{
    int more = 0;
    for (const int id : other.offer)
        more += other.club.player(id)["buyPrice"].integer();
    for (const int id : seat.offer)
        more -= seat.club.salaryOf(seat.club.player(id));
    return more;
}

std::optional<Reply> objection(const Seat& seat, const Seat& other)
{
    const Club& club = seat.club;
    const int money = club.team()[funds].integer();
    int worth = money, regulars = 0;
    for (const Value& player : club.players()) {
        worth += priceOf(player["playerId"].integer());
        regulars += player["fromType"] != squad::timeLimited;
    }
    const int more = int(other.offer.size()) - int(seat.offer.size());
    if (matches::of(club.server(), club.id()))
        return squad::inMatch();
    if (std::ranges::any_of(seat.offer, [&](int id) { return !market::listingOf(club, id).none(); }))
        return market::stillListed();
    if (seat.offer.empty() || worth < SwapRules::leastWorth
        || !std::ranges::all_of(seat.offer, [&](int id) { return mayGo(club, id); })
        || std::ranges::any_of(other.offer, [&](int id) { return squad::has(club, id) && !seat.offers(id); })
        || regulars + more < SwapRules::fewestPlayers
        || club.players().count() + more > basicSeats + club.team()["benchCount"].integer())
        return refused(notAllowed);
    if (money + valueOf(seat.offer) < valueOf(other.offer))
        return refused(cannotPay);
    if (!club.capAllows(moreSalaries(seat, other)))
        return refused(overTheCap);
    return {};
}

// Of either club. It refuses the tick already: that can be given again, while a refused confirmation ends the swap.
std::optional<Reply> anyObjection(const Seat& seat, const Seat& other)
{
    const std::optional<Reply> own = objection(seat, other);
    return own ? own : objection(other, seat);
}

// Whoever gets the greater value pays the difference.
void carryOut(SwapTable& table)
{
    const std::string why = "交换球员";
    std::map<Seat*, std::vector<Value>> arriving;
    for (Seat* const seat : {&table.home, &table.away})
        for (const int id : seat->offer)
            arriving[&table.opposite(*seat)].push_back(seat->club.release(id, why));
    for (Seat* const seat : {&table.home, &table.away}) {
        const Club& club = seat->club;
        for (const Value& player : arriving[seat])
            club.sign(player["playerId"].integer(), player["buyPrice"].integer(), why, {{"power", player["power"]}});
        squad::fillCourt(club);
        if (const int gain = valueOf(seat->offer) - valueOf(table.opposite(*seat).offer); gain > 0)
            club.earn(funds, gain, why);
        else if (gain < 0)
            club.pay(funds, -gain, why);
        club.did("swapPlayers");
    }
    clearAway(table, Service::SwapSucess, done());
}

// --- Moves ----------------------------------------------------------------------------------------------------------

void letNeighbourThink(SwapTable& table, Seat& seat);

void putUp(SwapTable& table, Seat& seat, const Offer& offer)
{
    const std::set<int> distinct(offer.begin(), offer.end());
    if (offer.size() > SwapRules::mostOffered || distinct.size() != offer.size() || std::ranges::is_permutation(offer, seat.offer)
        || !std::ranges::all_of(offer, [&](int id) { return mayGo(seat.club, id); }))
        return;
    seat.offer = offer;
    for (Seat* const each : {&table.home, &table.away})
        each->agreed = each->confirmed = false;
    tellState(table);
}

void agree(SwapTable& table, Seat& seat, bool agreed = true)
{
    seat.agreed = agreed;
    seat.confirmed = false;
    tellState(table);
}

Reply confirm(SwapTable& table, Seat& seat)
{
    Seat& other = table.opposite(seat);
    if (!seat.agreed || !other.agreed)
        return refused(notAgreed);
    if (const auto refusal = anyObjection(seat, other))
        return *refusal;
    seat.confirmed = true;
    if (other.confirmed)
        carryOut(table);
    else
        letNeighbourThink(table, other);
    return done();
}

// For each player that it is offered, the one of its own who is nearest in value.
Offer counterTo(const Seat& seat, const Seat& other)
{
    Offer answer;
    for (const int offered : other.offer) {
        int best = 0;
        for (const Value& player : seat.club.players())
            if (const int id = player["playerId"].integer(); mayGo(seat.club, id) && !squad::has(other.club, id)
                && std::ranges::count(answer, id) == 0
                && (best == 0 || std::abs(priceOf(id) - priceOf(offered)) < std::abs(priceOf(best) - priceOf(offered))))
                best = id;
        if (best != 0)
            answer.push_back(best);
    }
    return answer;
}

void neighbourMoves(SwapTable& table, Seat& seat)
{
    Seat& other = table.opposite(seat);
    const Value ordered = seat.club.kept("swaps")["manner"];
    const std::string manner = !ordered.none() ? ordered.text() : seat.club.id() % 5 == 3 ? "leave" : "fair";
    if (manner == "still")
        return;
    if (manner == "leave" && other.agreed)
        return standUp(seat.club);
    if (other.confirmed) {
        if (const Club club = seat.club; confirm(table, seat).fields["val"] != "0")
            standUp(club);
    } else if (const Offer answer = counterTo(seat, other); !other.agreed && answer != seat.offer) {
        putUp(table, seat, answer);
        chat::say(seat.club, Service::TRADE, answer.empty() ? "想好了再放上来吧。" : "这样换，您看行不行？");
        letNeighbourThink(table, seat);
    } else if (manner == "fair" && !seat.agreed && !seat.offer.empty()) {
        agree(table, seat);
    }
}

void letNeighbourThink(SwapTable& table, Seat& seat)
{
    if (!seat.club.neighbour())
        return;
    table.server().later(pondering, [club = seat.club, id = table.id, move = ++table.moves] {
        if (SwapTable* const now = tableOf(club); now && now->id == id && now->moves == move)
            neighbourMoves(*now, *now->seatOf(club));
    });
}

// --- Answers --------------------------------------------------------------------------------------------------------

Answers::Answer atTable(Reply (*move)(SwapTable&, Seat&, const Value& asked))
{
    return [move](Guest& guest, const Value& asked) {
        SwapTable* const table = tableOf(guest.club);
        if (!table || table->id != asked["tableId"].integer())
            return refused(noSuchTable);
        return move(*table, *table->seatOf(guest.club), asked);
    };
}

Reply sitDown(SwapTable& table, Seat& seat, const Value&)
{
    const double thereAndBack = 2.0 * table.server().mischief.number("lag"); // what comes until then he did before he saw it
    table.server().later(thereAndBack, [club = seat.club] {
        if (SwapTable* const now = tableOf(club))
            now->seatOf(club)->taken = true;
    });
    showRoom(table, seat.club);
    return done();
}

Reply changeOffer(SwapTable& table, Seat& seat, const Value& asked)
{
    putUp(table, seat, text::integers(asked["players"].text()));
    letNeighbourThink(table, table.opposite(seat));
    return done();
}

Reply tick(SwapTable& table, Seat& seat, const Value& asked)
{
    if (text::integers(asked["players"].text()) != seat.offer)
        return refused(notAgreed);
    if (const auto refusal = anyObjection(seat, table.opposite(seat)))
        return *refusal;
    agree(table, seat);
    letNeighbourThink(table, table.opposite(seat));
    return done();
}

Reply leaveTable(Guest& guest, const Value&)
{
    standUp(guest.club);
    return done();
}

// Who has agreed to a swap and leaves the hall before he sees his table finds it all the same.
Reply leaveHall(Guest& guest, const Value& asked)
{
    SwapTable* const table = tableOf(guest.club);
    return table && !table->seatOf(guest.club)->taken ? done() : leaveTable(guest, asked);
}

const Answers answers = {
    {Service::StartSwap, atTable(sitDown)},
    {Service::SwapDragPlayer, atTable(changeOffer)},
    {Service::AgreeSwap, atTable(tick)},
    {Service::OkSwap, atTable([](SwapTable& table, Seat& seat, const Value&) { return confirm(table, seat); })},
    {Service::ExitSwapRoom, leaveTable},
    {Service::SwapExitHall, leaveHall},
};

const OnLeave gone(standUp);

// --- Orders ---------------------------------------------------------------------------------------------------------

std::function<void(Order&)> asNeighbour(void (*move)(SwapTable&, Seat&, const Order&))
{
    return [move](Order& order) {
        SwapTable* const table = tableOf(order.other());
        if (!table)
            throw std::invalid_argument("that club sits at no table");
        move(*table, *table->seatOf(order.other()), order);
    };
}

// The first club offers its last player, and the two go on by themselves.
void watch(Order& order)
{
    swaps::open(order.other(), order.other(1));
    SwapTable& table = *tableOf(order.other());
    putUp(table, table.home, {table.home.club.players().last()["playerId"].integer()});
    table.onlooker = order.club;
    showRoom(table, order.club);
    letNeighbourThink(table, table.away);
    order.server.later(3 * pondering, [club = table.home.club] {
        if (SwapTable* const now = tableOf(club)) {
            agree(*now, now->home);
            confirm(*now, now->home);
        }
    });
}

const Orders orders = {
    {"swap-with", "CLUB: the manager sits at a table with it at once",
        [](Order& order) {
            swaps::open(order.club, order.other());
            SwapTable& table = *tableOf(order.club);
            sitDown(table, table.home, {});
        }},
    {"swap-manner", "CLUB fair|leave|still: it agrees and confirms, leaves when the manager agrees, or does nothing",
        [](Order& order) { order.other().kept("swaps").set("manner", order.word(1)); }},
    {"swap-offer", "CLUB PLAYER,…: its offer",
        asNeighbour([](SwapTable& table, Seat& seat, const Order& order) { putUp(table, seat, text::integers(order.from(1))); })},
    {"swap-agree", "CLUB 1|0: it ticks its box, or takes the tick back",
        asNeighbour([](SwapTable& table, Seat& seat, const Order& order) { agree(table, seat, order.number(1) == 1); })},
    {"swap-leave", "CLUB: it leaves its table", [](Order& order) { standUp(order.other()); }},
    {"watch-swap", "CLUB CLUB: the manager looks on while these two swap", watch},
};
}

int swaps::open(const Club& home, const Club& away)
{
    standUp(home);
    standUp(away);
    SwapTables& all = home.server().state<SwapTables>();
    ++all.lastId;
    all.open.emplace(all.lastId, SwapTable {all.lastId, {home}, {away}});
    chat::open(home.server(), Service::TRADE, {home.id(), away.id()});
    return all.lastId;
}

bool swaps::seated(const Club& club)
{
    return tableOf(club);
}

}
