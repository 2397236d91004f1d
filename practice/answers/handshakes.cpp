#include "modules/swap/SwapRules.h"
#include "practice/Debts.h"
#include "practice/Matches.h"
#include "practice/Party.h"
#include "practice/Swaps.h"
#include "practice/World.h"

// One club asks another for a match, a swap or a team. A neighbour answers after a while, as his temper is, and whoever
// stays silent for a minute has refused.
namespace practice {

namespace {

constexpr double thinking = 3000, patience = 60'000;
const std::string nobodyThere = "105101", askedAlready = "105102", tooYoungToSwap = "105103";

// The pushes of one kind of application.
struct Kind {
    int arrives, withdrawn, turnedDown;
};
constexpr Kind challenge {Service::RECEIVEPKAPPLY, Service::RECEIVECANELPKAPPLY, Service::RECEIVEREFUSEPKAPPLY};
constexpr Kind swap {Service::AcceptSwapApply, Service::AcceptCancelApply, Service::AcceptRefuseApply};

struct Application {
    int number;
    const Kind* kind;
    Club from, to;
};

struct Handshakes {
    std::vector<Application> pending;
    int lastNumber = 0;

    template <class Test>
    std::optional<Application> take(Test test)
    {
        const auto found = std::ranges::find_if(pending, test);
        if (found == pending.end())
            return {};
        const Application taken = *found;
        pending.erase(found);
        return taken;
    }
};

Handshakes& handshakesOf(const Club& club)
{
    return club.server().state<Handshakes>();
}

std::optional<Application> takeOwn(const Club& club, const Kind& kind, Club Application::*side)
{
    return handshakesOf(club).take([&](const Application& one) { return one.kind == &kind && one.*side == club; });
}

// Most say yes.
std::string temperOf(const Club& club)
{
    if (const Value ordered = club.kept("handshakes")["temper"]; !ordered.none())
        return ordered.text();
    return club.id() % 7 == 0 ? "refuse" : club.id() % 11 == 0 ? "silent" : "accept";
}

// --- Answers --------------------------------------------------------------------------------------------------------

void turnDown(const Application& one)
{
    one.from.push(one.kind->turnedDown, inShort(one.to));
}

// On both sides, though neither of them has said a word.
void lapse(const Application& one)
{
    turnDown(one);
    one.to.push(one.kind->withdrawn, inShort(one.from));
}

void withdraw(const Club& club, const Kind& kind)
{
    if (const auto one = takeOwn(club, kind, &Application::from))
        one->to.push(kind.withdrawn, inShort(club));
}

// Two who come together have nothing else to ask each other. When both had asked the same, there is nothing to tell.
void settle(const Application& agreed)
{
    const auto between = [&](const Application& open) {
        return (open.from == agreed.from && open.to == agreed.to) || (open.from == agreed.to && open.to == agreed.from);
    };
    while (const auto open = handshakesOf(agreed.from).take(between))
        if (open->kind != agreed.kind)
            lapse(*open);
}

void startMatch(const Application& one)
{
    settle(one);
    one.from.push(Service::RECEIVEAGREEPKAPPLY, done());
    if (!matches::start(one.to.server(), {.home = one.to, .away = one.from}))
        for (const Club& club : {one.from, one.to})
            club.push(Service::RECEIVEPKAGREEERROR, matches::busy());
}

Reply openSwapTable(const Application& one)
{
    settle(one);
    withdraw(one.to, swap); // a third club would call him away from this table
    const Reply table = says(std::to_string(swaps::open(one.from, one.to)));
    one.from.push(Service::AgreeSwapApply, table);
    return table;
}

void letAnswer(const Application& sent)
{
    const std::string temper = sent.to.neighbour() ? temperOf(sent.to) : "silent";
    sent.to.server().later(temper == "silent" ? patience : thinking, [sent, temper] {
        if (!handshakesOf(sent.to).take([&](const Application& one) { return one.number == sent.number; }))
            return;
        if (temper != "accept") {
            lapse(sent);
        } else if (sent.kind == &challenge) {
            startMatch(sent);
        } else {
            openSwapTable(sent);
        }
    });
}

// --- Applying -------------------------------------------------------------------------------------------------------

bool reachable(const Club& club, const Club& by)
{
    return club && !(club == by) && (club.neighbour() || club.online());
}

Reply apply(const Kind& kind, const Club& from, const Club& to)
{
    if (!reachable(to, from))
        return refused(nobodyThere);
    if (matches::of(from.server(), from.id()) || matches::of(from.server(), to.id()))
        return matches::busy();
    if (&kind == &swap && (swaps::seated(from) || swaps::seated(to)))
        return refused(askedAlready);
    if (&kind == &swap && std::min(from.level(), to.level()) < SwapRules::lowestLevel)
        return refused(tooYoungToSwap);
    withdraw(from, kind);
    Handshakes& all = handshakesOf(from);
    if (std::ranges::any_of(all.pending, [&](const Application& one) { return one.to == to; }))
        return refused(askedAlready);
    all.pending.push_back({++all.lastNumber, &kind, from, to});
    to.push(kind.arrives, inShort(from));
    letAnswer(all.pending.back());
    return done();
}

// Who has gone is no longer asked, and asks for nothing.
const OnLeave gone([](const Club& club) {
    for (const Kind* const kind : {&challenge, &swap}) {
        withdraw(club, *kind);
        while (const auto one = takeOwn(club, *kind, &Application::to))
            turnDown(*one);
    }
});

Answers::Answer applying(const Kind& kind, const char* field)
{
    return [&kind, field](Guest& guest, const Value& asked) {
        return apply(kind, guest.club, clubs::of(guest.server, asked[field].integer()));
    };
}

Answers::Answer withdrawing(const Kind& kind)
{
    return [&kind](Guest& guest, const Value&) {
        withdraw(guest.club, kind);
        return done();
    };
}

Answers::Answer refusing(const Kind& kind)
{
    return [&kind](Guest& guest, const Value&) {
        if (const auto one = takeOwn(guest.club, kind, &Application::to))
            turnDown(*one);
        return done();
    };
}

Reply agreeToMatch(Guest& guest, const Value&)
{
    if (const auto one = takeOwn(guest.club, challenge, &Application::to))
        startMatch(*one);
    return done();
}

Reply agreeToSwap(Guest& guest, const Value&)
{
    const auto one = takeOwn(guest.club, swap, &Application::to);
    return one ? openSwapTable(*one) : says("0");
}

// --- Teams of clubs -------------------------------------------------------------------------------------------------

Reply inviteToTeam(const Club& from, const Club& to, const Value& asked)
{
    if (!reachable(to, from))
        return refused(nobodyThere);
    to.push(Service::RECEIVETEAMINVITE,
        {"PKCombiationCallFor",
            {{"teamId", from.id()}, {"teamName", from.name()}, {"attack", asked["attack"].text()},
                {"defend", asked["defend"].text()}}});
    if (to.neighbour() && temperOf(to) == "accept")
        to.server().later(thinking, [from, to, asked] { openTeamRoom(from, asked, to, {}); });
    return done();
}

Reply joinTeam(Guest& guest, const Value& asked)
{
    const Club caller = clubs::of(guest.server, asked["callTeamId"].integer());
    if (!reachable(caller, guest.club))
        return refused(nobodyThere);
    return openTeamRoom(caller, {{"attack", asked["callAttack"]}, {"defend", asked["callDefend"]}}, guest.club, asked);
}

const Answers answers = {
    {Service::SENDPKAPPLY, applying(challenge, "pkTeamId")},
    {Service::CANCELPKAPPLY, withdrawing(challenge)},
    {Service::REFUSEPKAPPLY, refusing(challenge)},
    {Service::AGREEPKAPPLY, agreeToMatch},
    {Service::SendSwapApply, applying(swap, "swapTeamId")},
    {Service::CancelSwapApply, withdrawing(swap)},
    {Service::RefuseSwapApply, refusing(swap)},
    {Service::AgreeSwapApply, agreeToSwap},
    {Service::SENDINVITETEAM,
        [](Guest& guest, const Value& asked) {
            return inviteToTeam(guest.club, clubs::of(guest.server, asked["friendTeamId"].integer()), asked);
        }},
    {Service::ACCEPTTEAMINVITE, joinTeam},
};

// --- A neighbour's moves --------------------------------------------------------------------------------------------

// A notice on the board is read, and a while later a neighbour comes to talk. When he finds nobody he comes again.
constexpr double untilVisit = 2 * patience;
const Debt visit("noticeVisit", [](const Club& club, const Value&) {
    constexpr int keenest = 9021;
    if (apply(swap, clubs::of(club.server(), keenest), club).fields["val"] != "0")
        visit.owe(club, {}, untilVisit);
});

const OnDeed noticed([](const Club& club, const std::string& deed, int) {
    if (deed == "postNotice" && !club.neighbour())
        visit.owe(club, {}, untilVisit);
});

void withdrawAll(Order& order)
{
    for (const Kind* kind : {&challenge, &swap})
        withdraw(order.other(), *kind);
}

const Orders orders = {
    {"temper", "CLUB accept|refuse|silent: how that neighbour answers",
        [](Order& order) { order.other().kept("handshakes").set("temper", order.word(1)); }},
    {"challenge", "CLUB: it challenges the manager", [](Order& order) { mustPass(apply(challenge, order.other(), order.club)); }},
    {"ask-swap", "CLUB: it asks the manager for a swap", [](Order& order) { mustPass(apply(swap, order.other(), order.club)); }},
    {"withdraw", "CLUB: it takes its challenge or its wish to swap back", withdrawAll},
    {"invite-team", "CLUB: it invites the manager into a team",
        [](Order& order) {
            mustPass(inviteToTeam(order.other(), order.club, {{"attack", "850+30"}, {"defend", "420"}}));
        }},
};
}
}
