#include "practice/Chat.h"

#include "common/ConstantNames.h"
#include "platform/Json.h"
#include "practice/Matches.h"
#include "practice/World.h"

namespace practice::chat {

namespace {

constexpr double thinking = 2500; // milliseconds until a neighbour answers
constexpr double untilTheCityIsThere = 2000;

// Neighbours talk by turns and not by chance: what they say must not change what the generator gives to others.
struct Talk {
    std::map<std::pair<int, int>, int> roomOf; // by channel and club
    int rooms = 0;
    std::set<int> worldOff, listening; // the latter: managers whose client has its first load, and hears pushes
    std::size_t answers = 0, smallTalk = 0;
    bool chatter = true;
    TimerId next = 0;
};

const Value& phrases()
{
    static const Value all = json::read(data("chat"));
    return all;
}

Value lineOf(const Club& club, const std::string& text)
{
    return {{"teamId", club.id()}, {"teamName", club.name()}, {"msg", text}, {"logo", club.team()["teamLogo"]},
        {"grade", club.level()}, {"honorId", club.team()["honorId"].integer()}, {"createTime", club.server().date()}};
}

// The match that it watches, or else its own.
Ref<Match> matchOf(const Club& club)
{
    for (const Ref<Match>& match : matches::running(club.server()))
        if (match->watchedBy(club.id()))
            return match;
    return matches::of(club.server(), club.id());
}

// 0: it is in none.
int roomOf(const Club& club, int channel)
{
    Talk& talk = club.server().state<Talk>();
    if (channel == Service::WORLD)
        return 1;
    if (channel == Service::LEAGUE)
        return club.team()["leagerID"].integer();
    if (const Ref<Match> match = channel == Service::PK ? matchOf(club) : nullptr)
        return -match->id;
    const auto named = talk.roomOf.find({channel, club.id()});
    return named == talk.roomOf.end() ? 0 : named->second;
}

std::vector<Club> othersWith(const Club& club, int channel)
{
    const int room = roomOf(club, channel);
    std::vector<Club> others = clubs::all(club.server());
    std::erase_if(others, [&](const Club& other) { return room == 0 || other == club || roomOf(other, channel) != room; });
    return others;
}

// --- Neighbours -----------------------------------------------------------------------------------------------------

std::string answerTo(PracticeServer& server, const std::string& text)
{
    for (const Value& cue : phrases()["cues"].list())
        if (text.find(cue[0].text()) != text.npos)
            return cue[1].text();
    const List<Value> any = phrases()["answers"].list();
    return any[server.state<Talk>().answers++ % any.size()].text();
}

void answerIn(int channel, const Club& manager, const std::string& text)
{
    PracticeServer& server = manager.server();
    std::vector<Club> listeners = othersWith(manager, channel);
    if (channel == Service::WORLD)
        listeners = {clubs::of(server, phrases()["talkative"].integer())};
    const auto neighbour = std::ranges::find_if(listeners, &Club::neighbour);
    if (neighbour != listeners.end() && server.state<Talk>().chatter)
        server.later(thinking, [club = *neighbour, channel, answer = answerTo(server, text)] { say(club, channel, answer); });
}

// Lively at first, then now and again.
void smallTalk(PracticeServer& server, double wait)
{
    Talk& talk = server.state<Talk>();
    cancel(talk.next);
    talk.next = server.later(wait, [&server, &talk, wait] {
        if (!talk.chatter || server.guests().empty())
            return;
        const List<Value> lines = phrases()["smallTalk"].list();
        const Value line = lines[talk.smallTalk++ % lines.size()];
        Value said = clubs::neighbours()[static_cast<std::size_t>(line[0].integer())];
        said = {{"teamId", said["teamId"]}, {"teamName", said["teamName"]}, {"msg", line[1]}, {"createTime", server.date()}};
        for (const Ref<Guest>& guest : server.guests())
            if (guest->club && !talk.worldOff.contains(guest->club.id()))
                guest->push(Service::WORLD, {"ChatData", said});
        smallTalk(server, std::min(wait + 2000, 40'000.0));
    });
}

const OnLogin arrives([](const Club& club) {
    Talk& talk = club.server().state<Talk>();
    talk.worldOff.erase(club.id());
    talk.listening.insert(club.id());
    smallTalk(club.server(), 4000);
    if (club.kept("chat").has("notices"))
        club.server().later(untilTheCityIsThere, [club] {
            const Value waited = club.kept("chat")["notices"];
            club.kept("chat").table()->remove("notices");
            if (!waited.none()) // or he has them already: the link broke, and this is the second login's
                notify(club, waited.text());
        });
});

// --- What a manager sends. A line gets no reply. ----------------------------------------------------------------------

template <int channel>
Reply line(Guest& guest, const Value& asked)
{
    say(guest.club, channel, asked["msg"].text());
    answerIn(channel, guest.club, asked["msg"].text());
    return nothing;
}

Reply privateLine(Guest& guest, const Value& asked)
{
    const Club peer = clubs::of(guest.server, asked["teamId"].integer());
    if (!peer)
        return nothing;
    whisper(guest.club, peer, asked["msg"].text());
    if (peer.neighbour() && present(peer) && guest.server.state<Talk>().chatter)
        guest.server.later(thinking, [peer, manager = guest.club, answer = answerTo(guest.server, asked["msg"].text())] {
            whisper(peer, manager, answer);
        });
    return nothing;
}

Reply speak(Guest& guest, const Value& asked)
{
    if (!guest.club.take(ConstantNames::Prop_Trumpet, 1, "喊话"))
        return lacksItem();
    guest.server.later(0, [club = guest.club, text = asked["msg"].text()] { shout(club, text); });
    return done();
}

Reply switchWorld(Guest& guest, const Value& asked)
{
    std::set<int>& off = guest.server.state<Talk>().worldOff;
    off.erase(guest.club.id());
    if (asked["config"] == 0)
        off.insert(guest.club.id());
    return done();
}

const Answers answers = {
    {Service::WORLD, line<Service::WORLD>},
    {Service::LEAGUE, line<Service::LEAGUE>},
    {Service::PK, line<Service::PK>},
    {Service::DRAFT, line<Service::DRAFT>},
    {Service::TRADE, line<Service::TRADE>},
    {Service::TEAM, line<Service::TEAM>},
    {Service::TEAMFAMOUS, line<Service::TEAMFAMOUS>},
    {Service::FansSupportPK, line<Service::FansSupportPK>},
    {Service::PRIVATE, privateLine},
    {Service::SPEAK, speak},
    {Service::CHATOPEN, switchWorld},
};

const OnLeave leaves([](const Club& club) { club.server().state<Talk>().listening.erase(club.id()); });

const OnLoad waitingLines([](const Club& club, Value& load) {
    load["statData"].set("chatList", club.kept("chat")["waiting"].list());
    club.kept("chat").set("waiting", List<Value>());
});

const Orders orders = {
    {"say", "CLUB CHANNEL TEXT: a line in a channel (19 the world, 21 its match)",
        [](Order& order) { say(order.other(), order.number(1), order.from(2)); }},
    {"shout", "CLUB TEXT: a line by loudspeaker", [](Order& order) { shout(order.other(), order.from(1)); }},
    {"whisper", "CLUB TEXT: a private line to the manager",
        [](Order& order) { whisper(order.other(), order.club, order.from(1)); }},
    {"announce", "MARKUP: a notice in the chat", [](Order& order) { announce(order.server, order.from(0)); }},
    {"room", "CHANNEL CLUB: the manager and that club share a room of the channel",
        [](Order& order) {
            open(order.server, order.number(0), {order.club.id(), clubs::of(order.server, order.number(1)).id()});
        }},
    {"flood", "COUNT: so many numbered lines in the world",
        [](Order& order) {
            const Club writer = clubs::of(order.server, phrases()["talkative"].integer());
            for (int line = 1; line <= order.number(0); ++line)
                say(writer, Service::WORLD, "第" + std::to_string(line) + "句/01");
        }},
    {"chatter", "on|off: whether neighbours talk and answer by themselves",
        [](Order& order) {
            order.server.state<Talk>().chatter = order.word(0) == "on";
            smallTalk(order.server, 4000);
        }},
};
}

void open(PracticeServer& server, int channel, const std::vector<int>& clubIds)
{
    Talk& talk = server.state<Talk>();
    ++talk.rooms;
    for (const int club : clubIds)
        talk.roomOf[{channel, club}] = talk.rooms;
}

void leave(PracticeServer& server, int channel, int clubId)
{
    server.state<Talk>().roomOf.erase({channel, clubId});
}

void say(const Club& club, int channel, const std::string& text)
{
    for (const Club& other : othersWith(club, channel))
        if (channel != Service::WORLD || !club.server().state<Talk>().worldOff.contains(other.id()))
            other.push(channel, {"ChatData", lineOf(club, text)});
}

void shout(const Club& club, const std::string& text)
{
    club.server().push(Service::SPEAKER, {"ChatData", lineOf(club, text)});
}

void whisper(const Club& from, const Club& to, const std::string& text)
{
    if (!to.friends().find([&](const Value& known) { return known["teamId"] == from.id() && known["type"] == 0; }).none())
        return;
    if (to.neighbour() || to.server().state<Talk>().listening.contains(to.id()))
        return to.push(Service::PRIVATE, {"ChatData", lineOf(from, text)});
    const List<Value> waiting = to.kept("chat")["waiting"].list();
    waiting.insert(0, lineOf(from, text)); // the first load has the latest first
    to.kept("chat").set("waiting", waiting);
}

void announce(PracticeServer& server, const std::string& markup)
{
    server.push(Service::SYS, {"ChatData", {{"teamId", 0}, {"teamName", ""}, {"msg", markup}, {"createTime", server.date()}}});
}

void notify(const Club& club, const std::string& markup)
{
    if (club.neighbour())
        return;
    const Value before = club.kept("chat")["notices"]; // if he has just come, he gets them in a moment, all in one
    if (before.none() && club.server().state<Talk>().listening.contains(club.id()))
        return club.push(Service::SYSTEMMSG, says(markup));
    club.kept("chat").set("notices", before.none() ? markup : before.text() + "<br/>" + markup);
}

bool present(const Club& club)
{
    return club.online() || (club.neighbour() && club.id() % 7 != 4);
}

}
