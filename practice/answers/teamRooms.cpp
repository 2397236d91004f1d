// The team rooms of the match hall, for three clubs each. Neighbours fill a manager's room and get ready; one who owns it
// starts as soon as all are.
#include "common/ConstantNames.h"
#include "modules/pkHall/PKHallConst.h"
#include "practice/Chat.h"
#include "practice/HotNumbers.h"
#include "practice/Party.h"
#include "practice/Ratings.h"
#include "practice/Squad.h"
#include "practice/World.h"

namespace practice::teamRooms {

namespace {

constexpr std::size_t slots = 3;
constexpr int paidMatches = 5; // a day
constexpr double searchTime = 3000, untilReport = 3000;
const std::string neighboursPassword = "2333";
const std::string roomGone = "118021", inRoomAlready = "118022", wrongPassword = "118023", notNow = "118024", notOwner = "118025",
                  notAllReady = "118026", noOpenRoom = "118027";

struct Room : Party {
    std::string password;
    bool searching = false;
    std::vector<Club> rivals;
    List<Value> scores; // of its pairs
    std::map<int, Value> says; // by manager: his attack and defence

    bool started() const { return searching || !games.empty(); }
    int status() const
    {
        return !games.empty() ? PKHallConst::playing
            : searching       ? PKHallConst::searching
            : full()          ? PKHallConst::closed
                              : PKHallConst::open;
    }
};

struct Rooms : Parties<Room> {
    std::map<int, bool> atList; // by manager in the hall; else he looks at his room

    Room* openToAll()
    {
        return first([](const Room& room) { return room.status() == PKHallConst::open && room.password.empty(); });
    }
};

// --- Records ----------------------------------------------------------------------------------------------------------

Value slotOf(const Room& room, std::size_t seat, const Club& club)
{
    if (!club)
        return {{"teamId", 0}};
    double attack = 0, defence = 0;
    std::string starters;
    for (const Athlete& one : Team(club).squad) {
        const ratings::Rating shown = ratings::full(club, one.id); // as his profile has it, and not as a match measures him
        attack += shown.attack;
        defence += shown.defence;
        if (one.slot > 0)
            starters += std::to_string(one.id) + "_" + std::to_string(one.slot) + ",";
    }
    const Value team = club.team(), says = room.says.contains(club.id()) ? room.says.at(club.id()) : Value();
    const Ref<Match> match = seat < room.games.size() ? room.games[seat] : nullptr;
    const Team* const side = match ? match->game.teamOf(club.id()) : nullptr;
    return {{"teamId", club.id()}, {"teamName", club.name()}, {"teamLogo", team["teamLogo"]}, {"allWin", team["allWin"]},
        {"allLoss", team["allLoss"]}, {"grade", club.level()}, {"players", starters},
        {"attack", says["attack"].truth() ? says["attack"].text() : std::to_string(int(attack))},
        {"defend", says["defend"].truth() ? says["defend"].text() : std::to_string(int(defence))}, {"leagerId", team["leagerID"]},
        {"leagerName", team["leagerID"].truth() ? team["leagerName"] : Value("")}, {"isRoomOwner", club == room.owner},
        {"isReady", room.isReady(club)}, {"isPking", side && !match->game.over()}, {"pkScore", side ? side->score() : 0}};
}

Reply recordOf(const Room& room, int event = 0)
{
    const List<Value> home, away;
    for (std::size_t seat = 0; seat < slots; ++seat) {
        home.push(slotOf(room, seat, room.seats[seat]));
        if (!room.games.empty())
            away.push(slotOf(room, seat, room.rivals[seat]));
    }
    return {"PKCombinationTable",
        {{"roomId", room.id}, {"status", room.status()}, {"roomUserCount", int(slots)},
            {"passwd", room.password.empty() ? "" : "*"}, {"pkUserInfo", {{"homeUserList", home}, {"awayUserList", away}}},
            {"eventId", event}}};
}

Reply noRoom(int event)
{
    Room none;
    none.seats.resize(slots);
    return recordOf(none, event);
}

Reply listOf(const Rooms& rooms)
{
    const List<Value> records;
    for (const Room& room : rooms.all)
        records.push(recordOf(room).fields);
    return {"PKCombinationTableList", {{"tableList", records}}};
}

// Each gets news of what he looks at, as the other would take its place.
void tell(PracticeServer& server, const Room* changed)
{
    const Rooms& rooms = server.state<Rooms>();
    for (const auto& [id, atList] : rooms.atList)
        if (const Club manager = clubs::of(server, id); atList)
            manager.push(Service::PKCONBINATIONTABLECHANGE, listOf(rooms));
        else if (changed && changed->has(manager))
            manager.push(Service::PKCONBINATIONROOMCHANGE, recordOf(*changed));
}

void membersChanged(PracticeServer& server, const Room& room)
{
    room.openChat(Service::TEAM);
    tell(server, &room);
}

// --- A room's life ----------------------------------------------------------------------------------------------------

std::function<bool(const Club&)> seated(PracticeServer& server)
{
    return [&server](const Club& club) { return server.state<Rooms>().of(club) != nullptr; };
}

Room& open(const Club& owner)
{
    return owner.server().state<Rooms>().open(owner, slots);
}

void stand(Room& room, const Club& club, int event = 0)
{
    PracticeServer& server = club.server();
    Rooms& rooms = server.state<Rooms>();
    room.stand(club);
    chat::leave(server, Service::TEAM, club.id());
    if (const auto looks = rooms.atList.find(club.id()); event != 0 && looks != rooms.atList.end() && !looks->second)
        club.push(Service::PKCONBINATIONROOMCHANGE, recordOf(room, event));
    if (room.owner)
        return tell(server, &room);
    rooms.remove(room.id);
    tell(server, nullptr);
}

Value payOf(const Club& manager, bool won)
{
    if (manager.today("deeds")["teamMatch"].integer() >= paidMatches)
        return Value::emptyTable();
    return {{experience, matches::experienceOf(manager, won)}, {funds, matches::drinksAfterwards()}, {points, won ? 30 : 10}};
}

void report(const Club& manager, const Room& room)
{
    const bool won = 2 * room.wins() > int(slots);
    Value rewards = payOf(manager, won);
    if (const Ref<Match> own = room.games[std::size_t(std::ranges::find(room.seats, manager) - room.seats.begin())])
        own->raise(rewards, manager);
    for (const char* const money : {experience, funds, points})
        manager.earn(money, rewards[money].integer(), "组队赛");
    manager.did("teamMatch");
    manager.server().later(untilReport, [=, scores = room.scores] {
        if (!manager.online())
            return chat::notify(manager, won ? "组队赛打完了，我们赢了！" : "组队赛打完了，这场没拿下来。");
        manager.push(Service::PKCOMBINATIONREPORT,
            {"PKCombinationScoreList",
                {{"scoreList", scores}, {"moneySW", rewards[experience].integer()}, {"moneyJF", rewards[points].integer()}}});
    });
}

void dissolve(PracticeServer& server, int id)
{
    Room* const room = server.state<Rooms>().withId(id);
    if (!room)
        return;
    for (const Club& manager : room->managers())
        report(manager, *room);
    const std::vector<Club> members = room->members();
    std::map<int, bool>& atList = server.state<Rooms>().atList;
    server.state<Rooms>().remove(id);
    for (const Club& club : members) {
        chat::leave(server, Service::TEAM, club.id());
        if (atList.contains(club.id()) && !atList[club.id()])
            club.push(Service::PKCONBINATIONROOMCHANGE, noRoom(0));
    }
    tell(server, nullptr);
}

// Without enough rivals, or with a manager who plays elsewhere by now, the room waits again.
void play(PracticeServer& server, Room& room)
{
    room.searching = false;
    room.rivals = regulars::idle(server, room.level(), slots, seated(server));
    if (room.rivals.size() < slots || !room.mayKickOff())
        return;
    room.kickOff(
        [&room](std::size_t seat) {
            return Fixture {.away = room.rivals[seat],
                .kind = ConstantNames::Group_Pk,
                .siblings = room.scores,
                .rewards = [](Match&, const Club&) { return Value::emptyTable(); }};
        },
        [&server, id = room.id] { dissolve(server, id); });
}

void search(PracticeServer& server, Room& room)
{
    room.searching = true;
    tell(server, &room);
    server.later(searchTime, [&server, id = room.id] {
        if (Room* const waiting = server.state<Rooms>().withId(id)) {
            play(server, *waiting);
            tell(server, waiting);
        }
    });
}

// --- The neighbours ---------------------------------------------------------------------------------------------------

Room* openFor(PracticeServer& server, int level, std::size_t count)
{
    const std::vector<Club> friends = regulars::idle(server, level, count, seated(server));
    if (friends.empty())
        return nullptr;
    Room& room = open(friends.front());
    for (std::size_t at = 1; at < friends.size(); ++at)
        room.gather(friends[at]);
    return &room;
}

// Rooms to join, a locked one, and one that plays.
void furnish(PracticeServer& server, int level)
{
    Rooms& rooms = server.state<Rooms>();
    if (!rooms.hasNeighboursRoom()) {
        openFor(server, level, 2);
        openFor(server, level, 1);
        if (Room* const locked = openFor(server, level, 2))
            locked->password = neighboursPassword;
        if (Room* const playing = openFor(server, level + 12, slots)) {
            playing->gather(Club());
            play(server, *playing);
        }
    }
    if (!rooms.openToAll())
        openFor(server, level, 1);
}

bool beat(PracticeServer& server)
{
    Rooms& rooms = server.state<Rooms>();
    for (Room& room : rooms.all) {
        if (room.managers().empty() || room.started())
            continue;
        if (room.gather(room.full() ? Club() : regulars::oneIdle(server, room.level(), seated(server))))
            membersChanged(server, room);
        else if (room.owner.neighbour() && room.mayKickOff())
            search(server, room);
    }
    return !rooms.atList.empty();
}

void looksAt(const Club& manager, bool list)
{
    Rooms& rooms = manager.server().state<Rooms>();
    rooms.atList[manager.id()] = list;
    regulars::keepBusy(manager.server(), rooms.lively, [&server = manager.server()] { return beat(server); });
}

void leaveRooms(const Club& club)
{
    Rooms& rooms = club.server().state<Rooms>();
    if (!rooms.atList.erase(club.id()))
        return;
    if (Room* const room = rooms.of(club); room && !room->started())
        stand(*room, club);
    if (!rooms.atList.empty())
        return;
    std::vector<Ref<Match>> unwatched;
    for (const Room& room : rooms.all)
        if (room.managers().empty())
            unwatched.insert(unwatched.end(), room.games.begin(), room.games.end());
    std::erase_if(rooms.all, [](const Room& room) { return room.managers().empty(); });
    for (const Ref<Match>& match : unwatched)
        if (match)
            regulars::sendHome(*match);
}

// --- What a manager asks ----------------------------------------------------------------------------------------------

Reply list(Guest& guest, const Value&)
{
    if (!guest.server.state<Rooms>().atList.contains(guest.club.id()))
        OnHallLeft::run(guest.club);
    furnish(guest.server, guest.club.level());
    looksAt(guest.club, true);
    return listOf(guest.server.state<Rooms>());
}

Reply show(Guest& guest, const Value&)
{
    looksAt(guest.club, false);
    const Room* const own = guest.server.state<Rooms>().of(guest.club);
    return own ? recordOf(*own) : noRoom(PKHallConst::noMemberAnyMore);
}

std::optional<Reply> refusalFor(const Club& club)
{
    return club.server().state<Rooms>().of(club) ? refused(inRoomAlready) : squad::unfitFor(club);
}

// He asks for the room next, and hears nothing until then.
Reply welcome(Room& room, const Club& club, const Value& says)
{
    room.says[club.id()] = says;
    club.server().state<Rooms>().atList.erase(club.id());
    membersChanged(club.server(), room);
    looksAt(club, false);
    return done();
}

Reply create(Guest& guest, const Value& asked)
{
    if (const std::optional<Reply> no = refusalFor(guest.club))
        return *no;
    Room& room = open(guest.club);
    room.password = asked["passwd"].text();
    return welcome(room, guest.club, asked);
}

Reply join(Guest& guest, const Value& asked)
{
    if (const std::optional<Reply> no = refusalFor(guest.club))
        return *no;
    const int id = asked["tableId"].integer();
    Room* const room = id == 0 ? guest.server.state<Rooms>().openToAll() : guest.server.state<Rooms>().withId(id);
    if (!room || room->status() != PKHallConst::open)
        return refused(id == 0 ? noOpenRoom : roomGone);
    if (!room->password.empty() && room->password != asked["passwd"].text()) {
        if (room->owner.neighbour())
            chat::whisper(room->owner, guest.club, "想一起打？密码是" + room->password);
        return refused(wrongPassword);
    }
    room->sit(guest.club);
    return welcome(*room, guest.club, asked);
}

// What a member may do until the room has started.
Answers::Answer inRoom(std::function<Reply(Room&, const Club&, const Value&)> act)
{
    return [act](Guest& guest, const Value& asked) {
        Room* const room = guest.server.state<Rooms>().of(guest.club);
        return !room ? refused(roomGone) : room->started() ? refused(notNow) : act(*room, guest.club, asked);
    };
}

template <bool ready>
Reply setReady(Room& room, const Club& club, const Value&)
{
    room.setReady(club, ready);
    tell(club.server(), &room);
    return done();
}

Reply leave(Room& room, const Club& club, const Value&)
{
    stand(room, club);
    return done();
}

Reply kick(Room& room, const Club& club, const Value& asked)
{
    const Club member = clubs::of(club.server(), asked["kickTeamId"].integer());
    if (room.owner != club)
        return refused(notOwner);
    if (member && member != club && room.has(member))
        stand(room, member, PKHallConst::noMemberAnyMore);
    return done();
}

Reply start(Room& room, const Club& club, const Value&)
{
    if (room.owner != club)
        return refused(notOwner);
    if (!room.mayKickOff())
        return room.allReady() ? matches::busy() : refused(notAllReady);
    search(club.server(), room);
    return done();
}

const Answers answers = {{Service::PKCOMBINATIONTABLELIST, list}, {Service::PKCONBINATIONSHOWROOM, show},
    {Service::PKCOMBINATIONCREATETABLE, create}, {Service::PKCONBINATIONJOINROOM, join}, {Service::PKCONBINATIONQUICKJOIN, join},
    {Service::PKCONBINATIONSTARTREADY, inRoom(setReady<true>)}, {Service::PKCONBINATIONCANCELREADY, inRoom(setReady<false>)},
    {Service::PKCONBINATIONEXITROOM, inRoom(leave)}, {Service::PKCONBINATIONKICKUSER, inRoom(kick)},
    {Service::PKCONBINATIONSATRTPK, inRoom(start)}};

const OnHallLeft left(leaveRooms);
const OnHotNumbers allowance([](const Club& club, List<Value>& numbers) {
    numbers.push({{"id", 7}, {"max", paidMatches}, {"curr", std::min(paidMatches, club.today("deeds")["teamMatch"].integer())}});
});

void throwOut(Order& order)
{
    Room* const room = order.server.state<Rooms>().of(order.club);
    if (!room || room->started())
        throw std::invalid_argument(order.club.name() + " waits in no team room");
    stand(*room, order.club, PKHallConst::noMemberAnyMore);
}

const Orders orders = {{"team-kick", ": the manager is thrown out of his team room", throwOut}};

}
}

practice::Reply practice::openTeamRoom(const Club& owner, const Value& ownerSays, const Club& guest, const Value& guestSays)
{
    using namespace teamRooms;
    Rooms& rooms = owner.server().state<Rooms>();
    for (const Club& club : {owner, guest})
        if (const Room* const before = rooms.of(club); before && before->started())
            return refused(notNow);
    for (const Club& club : {guest, owner}) {
        if (!rooms.atList.contains(club.id()))
            OnHallLeft::run(club);
        if (Room* const before = rooms.of(club); before && (club == guest || before->full()))
            stand(*before, club);
    }
    Room& room = rooms.of(owner) ? *rooms.of(owner) : teamRooms::open(owner);
    room.sit(guest);
    for (const auto& [club, says] : {std::pair {owner, ownerSays}, {guest, guestSays}})
        room.says[club.id()] = says;
    for (const Club& club : {owner, guest})
        if (!club.neighbour()) {
            looksAt(club, false);
            club.push(Service::RECEIVEOPENTEAMGROUPROOM, recordOf(room));
        }
    membersChanged(owner.server(), room);
    return done();
}
