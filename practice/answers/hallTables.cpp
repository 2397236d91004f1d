// The tables of the match hall. Neighbours are at the tables of a room only while a manager is there; one of them soon sits
// down with whoever waits.
#include "common/ConstantNames.h"
#include "modules/pkHall/PKHallConst.h"
#include "practice/HotNumbers.h"
#include "practice/Party.h"
#include "practice/Squad.h"
#include "practice/World.h"

#include <list>

namespace practice::hallTables {

namespace {

constexpr int paidMatches = 17; // a day: the hub of events offers that many
constexpr int tablesWaiting = 4, beatsUntilGuest = 3;
const std::string tableGone = "118011", sitsAlready = "118012", notHisRoom = "118013", nobodyWaits = "118014";

struct Table {
    int id, room;
    Club home, away {};
    int beats = 0;

    bool seats(const Club& club) const { return home == club || away == club; }
    bool ofNeighbours() const { return home.neighbour() && (!away || away.neighbour()); }
};

struct Hall {
    std::list<Table> tables;
    std::map<int, int> roomOf; // by manager
    int lastId = 0, beats = 0;
    bool lively = false;

    bool visited(int room) const
    {
        return std::ranges::any_of(roomOf, [room](const auto& one) { return one.second == room; });
    }
    Table* tableOf(const Club& club)
    {
        const auto found = std::ranges::find_if(tables, [&](const Table& table) { return table.seats(club); });
        return found == tables.end() ? nullptr : &*found;
    }
};

Value recordOf(const Table& table)
{
    Value record {{"tableId", table.id}, {"room", table.room}};
    const auto side = [&](const Club& club, const char* id, const char* name, const char* logo, const char* league) {
        if (!club)
            return;
        record.set(id, club.id());
        record.set(name, club.name());
        record.set(logo, club.team()["teamLogo"]);
        record.set(league, club.team()["leagerID"].truth() ? club.team()["leagerName"] : Value(""));
    };
    side(table.home, "teamId", "teamName", "logId", "leagueName");
    side(table.away, "otherTeamId", "otherTeamName", "otherLogId", "otherLeagueName");
    return record;
}

// --- A table's life ---------------------------------------------------------------------------------------------------

void tell(PracticeServer& server, const Table& table)
{
    for (const auto& [manager, room] : server.state<Hall>().roomOf)
        if (room == table.room)
            clubs::of(server, manager).push(Service::FLUSHTABLE, {"PKTableData", recordOf(table)});
}

Table& open(const Club& club, int room)
{
    Hall& hall = club.server().state<Hall>();
    hall.lastId = hall.lastId % 999 + 1;
    Table& table = hall.tables.emplace_back(Table {hall.lastId, room, club});
    tell(club.server(), table);
    return table;
}

void close(PracticeServer& server, int id, int room)
{
    if (std::erase_if(server.state<Hall>().tables, [id](const Table& table) { return table.id == id; }))
        tell(server, {id, room, Club()});
}

Value rewards(Match& match, const Club& club)
{
    const bool paid = club.today("deeds")["hallMatch"].integer() < paidMatches;
    return paid ? matches::usualRewards(match, club) : Value {{"moneyRP", 0}, {"moneyFP", 0}};
}

// False when one of the two cannot play; the table is gone then.
bool play(Table& table, const Club& guest)
{
    const bool counts = table.room != PKHallConst::friendRoom;
    Fixture fixture {.home = table.home, .away = guest, .kind = counts ? ConstantNames::Timely_Pk : ConstantNames::Friends_Pk};
    if (counts) {
        fixture.rewards = rewards;
        fixture.homeStrength = matches::strengthOf(table.home, guest);
        fixture.awayStrength = matches::strengthOf(guest, table.home);
    }
    fixture.ended = [counts, id = table.id, room = table.room](Match& match) {
        close(match.server, id, room);
        if (!counts)
            return;
        match.fixture.home.did("hallMatch");
        match.fixture.away.did("hallMatch");
        match.winner().club.did("hallWin");
    };
    if (!matches::start(guest.server(), fixture)) {
        close(guest.server(), table.id, table.room);
        return false;
    }
    table.away = guest;
    tell(guest.server(), table);
    return true;
}

// --- The neighbours ---------------------------------------------------------------------------------------------------

Club regular(PracticeServer& server, int level)
{
    return regulars::oneIdle(server, level, [&](const Club& club) { return server.state<Hall>().tableOf(club) != nullptr; });
}

int levelOf(int room, const Club& manager)
{
    static const std::map<int, int> middle {{2, 10}, {3, 18}, {4, 25}, {5, 35}, {6, 45}};
    return middle.contains(room) && room != PKHallConst::getRoomType(manager.level()) ? middle.at(room) : manager.level();
}

// One match to watch, and some who wait; at most so many new tables.
void furnish(const Club& manager, int room, int most)
{
    PracticeServer& server = manager.server();
    const auto count = [&](bool playing) {
        return std::ranges::count_if(server.state<Hall>().tables,
            [&](const Table& table) { return table.room == room && table.ofNeighbours() && bool(table.away) == playing; });
    };
    for (; most > 0 && (count(true) == 0 || count(false) < tablesWaiting); --most) {
        const Club host = regular(server, levelOf(room, manager));
        if (!host)
            return;
        Table& table = open(host, room);
        if (const Club guest = count(true) == 0 && count(false) > 2 ? regular(server, host.level()) : Club())
            play(table, guest);
    }
}

void clearEmptyRooms(PracticeServer& server)
{
    Hall& hall = server.state<Hall>();
    for (const Table& table : std::list(hall.tables)) {
        if (!table.ofNeighbours() || hall.visited(table.room))
            continue;
        if (const Ref<Match> match = table.away ? matches::of(server, table.home.id()) : nullptr)
            regulars::sendHome(*match);
        close(server, table.id, table.room);
    }
}

// Somebody of his own strength, who may have waited at a table himself.
void joinManager(Table& table)
{
    PracticeServer& server = table.home.server();
    Hall& hall = server.state<Hall>();
    const auto plays = [&](const Club& club) {
        const Table* const his = hall.tableOf(club);
        return his && his->away;
    };
    const Club guest = regulars::oneIdle(server, table.home.level(), plays);
    if (!guest)
        return;
    if (const Table* const left = hall.tableOf(guest))
        close(server, left->id, left->room);
    play(table, guest);
}

bool beat(PracticeServer& server)
{
    Hall& hall = server.state<Hall>();
    Table* waits = nullptr;
    for (Table& table : hall.tables)
        if (!table.away && !table.home.neighbour() && ++table.beats >= beatsUntilGuest)
            waits = &table;
    if (waits)
        joinManager(*waits);
    if (++hall.beats % 5 == 0)
        for (const auto& [manager, room] : hall.roomOf)
            furnish(clubs::of(server, manager), room, 1);
    return !hall.roomOf.empty();
}

// --- What a manager asks ----------------------------------------------------------------------------------------------

void leaveRoom(const Club& club)
{
    Hall& hall = club.server().state<Hall>();
    hall.roomOf.erase(club.id());
    if (const Table* const table = hall.tableOf(club); table && !table->away)
        close(club.server(), table->id, table->room);
    clearEmptyRooms(club.server());
}

Reply list(Guest& guest, const Value& asked)
{
    Hall& hall = guest.server.state<Hall>();
    const int room = asked["type"].integer();
    if (const auto before = hall.roomOf.find(guest.club.id()); before == hall.roomOf.end() || before->second != room)
        OnHallLeft::run(guest.club);
    hall.roomOf.erase(guest.club.id()); // the list itself tells him of the new tables
    furnish(guest.club, room, tablesWaiting + 1);
    hall.roomOf[guest.club.id()] = room;
    regulars::keepBusy(guest.server, hall.lively, [&server = guest.server] { return beat(server); });
    const List<Value> records;
    for (const Table& table : hall.tables)
        if (table.room == room)
            records.insert(table.seats(guest.club) ? 0 : records.size(), recordOf(table));
    return {"PKTableList", {{"tableList", records}}};
}

// A club may play in the rooms above its own, but not in those below.
std::optional<Reply> refusalFor(const Club& club, int room)
{
    const int own = PKHallConst::getRoomType(club.level());
    if (club.server().state<Hall>().tableOf(club))
        return refused(sitsAlready);
    if (room == PKHallConst::friendRoom)
        return matches::of(club.server(), club.id()) ? std::optional(matches::busy()) : std::nullopt;
    if (room != own && (own == PKHallConst::noRoom || room < own))
        return refused(notHisRoom);
    return squad::unfitFor(club);
}

Reply noTable(int)
{
    return {"PKTableData", {{"tableId", 0}, {"room", 0}}};
}

Reply create(Guest& guest, const Value& asked)
{
    const int room = asked["type"].integer();
    return refusalFor(guest.club, room) ? noTable(0) : Reply {"PKTableData", recordOf(open(guest.club, room))};
}

Reply join(Guest& guest, const Value& asked)
{
    const int id = asked["tableId"].integer(), room = asked["type"].integer();
    if (const std::optional<Reply> no = refusalFor(guest.club, room))
        return *no;
    for (Table& table : guest.server.state<Hall>().tables)
        if (table.room == room && !table.away && (id == 0 ? !matches::of(guest.server, table.home.id()) : table.id == id))
            return play(table, guest.club) ? done() : matches::busy();
    return refused(id == 0 ? nobodyWaits : tableGone);
}

Reply standUp(Guest& guest, const Value&)
{
    const Table* const table = guest.server.state<Hall>().tableOf(guest.club);
    if (!table || table->away)
        return table ? matches::busy() : refused(tableGone);
    close(guest.server, table->id, table->room);
    return done();
}

Reply leaveHall(Guest& guest, const Value&)
{
    if (guest.club)
        OnHallLeft::run(guest.club);
    return done();
}

const Answers answers = {{Service::SHOWTABLE, list}, {Service::CREATETABLE, create}, {Service::JOINTABLE, join},
    {Service::EXITTABLE, standUp}, {Service::SHUTPKHALL, leaveHall}};
const Refusals refusals = {{Service::CREATETABLE, noTable}};

const OnHallLeft left(leaveRoom);
const OnLeave gone([](const Club& club) { OnHallLeft::run(club); });
const OnHotNumbers allowance([](const Club& club, List<Value>& numbers) {
    numbers.push({{"id", 6}, {"max", paidMatches}, {"curr", std::min(paidMatches, club.today("deeds")["hallMatch"].integer())}});
});

}
}
