// The draft: ten rooms that go round on the clock, a step a second, from the first look into the hall on. Neighbours fill the
// seats and pick, though their squads stay as they are. today("draft"): the club's free and paid entries.
// kept("draftEntries"): those that it is not through with, by room.
#include "practice/Draft.h"

#include "common/ConstantNames.h"
#include "modules/draft/DraftConst.h"
#include "practice/Chat.h"
#include "practice/HotNumbers.h"
#include "practice/Matches.h"
#include "practice/Signing.h"
#include "practice/Talents.h"
#include "practice/World.h"

namespace practice {

namespace {

using Door = DraftConst::Door;
using Stage = DraftConst::Stage;

// In seconds. A room waits for a manager so long; once one is in, the neighbours hurry.
constexpr int openFor = DraftConst::clockedSeconds, drawLasts = 12, cardsLie = 3, pickLasts = 30, neighbourThinks = 3;
constexpr int closedFor = 30, opensAfter = 150;
constexpr int listed = 40; // players in a room
constexpr int dozingSeat = 2; // the neighbour of this turn lets his time run out

bool holds(const std::vector<int>& ids, int id)
{
    return std::ranges::count(ids, id) > 0;
}

struct Room {
    int id, min, max;
    Door door = Door::opensLater;
    Stage stage = Stage::waiting;
    int left = 0; // seconds of what is going on
    std::vector<int> clubs {}; // from the draw on in the order of their picks
    std::vector<int> audience {}, pool {}, gaveUp {};
    std::vector<int> admitted {}; // who is not through with his entry; he may leave and come back while the room waits
    using Pair = std::pair<int, int>;
    std::vector<Pair> cards {}, picks {}; // a club with its card, and with its player
    int turn = 0;

    bool has(int club) const { return holds(clubs, club); }
    bool hasDrawn(int club) const { return std::ranges::count(cards, club, &Pair::first) > 0; }
    bool isTurned(int card) const { return std::ranges::count(cards, card, &Pair::second) > 0; }
    bool isTaken(int player) const { return std::ranges::count(picks, player, &Pair::second) > 0; }
    int picker() const { return stage == Stage::picking ? clubs[turn] : 0; }
};

class Hall {
public:
    explicit Hall(PracticeServer& server)
        : server_(server)
    {
        constexpr int levels[][2] {{6, 50}, {6, 50}, {6, 50}, {6, 15}, {10, 30}, {6, 50}, {15, 40}, {20, 50}, {6, 50}, {30, 50}};
        for (const auto& [min, max] : levels) {
            Room& room = rooms.emplace_back(Room {int(rooms.size()) + 1, min, max});
            room.left = 25 * room.id;
            if (room.id % 3 == 1)
                open(room);
            if (room.id % 6 == 3)
                startPicking(room);
        }
        server.every(1000, [this] {
            for (Room& room : rooms)
                tick(room);
        });
    }

    std::vector<Room> rooms;
    std::set<int> visitors;
    int nextPlace = 0; // of the manager in the next draw; 0: by chance

    Room* find(int id) { return id >= 1 && id <= int(rooms.size()) ? &rooms[id - 1] : nullptr; }

    static Value doorOf(const Room& room)
    {
        return {{"roomId", room.id}, {"state", int(room.door)}, {"teamNum", room.clubs.size()}, {"min", room.min},
            {"max", room.max}, {"neetTime", room.door == Door::opensLater ? room.left * 1000 : 0}};
    }

    Reply inside(const Room& room) const
    {
        List<Value> teams, picks;
        std::vector<int> taken;
        for (const int id : room.clubs) {
            const Value team = teamOf(id);
            teams.push(
                {{"teamId", id}, {"teamName", team["teamName"]}, {"teamLogo", team["teamLogo"]}, {"grade", team["grade"]}});
        }
        for (const auto& [club, player] : room.picks) {
            picks.push({{"teamId", club}, {"playerId", player}});
            taken.push_back(player);
        }
        return {"DraftOneData",
            {{"roomId", room.id}, {"state", int(room.stage)}, {"teamOrder", signing::joined(room.clubs)},
                {"currTeamId", room.picker()}, {"currOrder", room.turn + 1}, {"currOrdertime", room.left * 1000},
                {"allPlayer", signing::joined(room.pool)}, {"selPlayer", signing::joined(taken)}, {"teamList", teams},
                {"cancelTeam", signing::joined(room.gaveUp)}, {"selList", picks}}};
    }

    // --- Who has paid ---

    void admit(Room& room, const Club& club, const char* kind)
    {
        improvePool(room, talents::worth(club, talents::draftEye));
        room.admitted.push_back(club.id());
        club.kept("draftEntries").set(std::to_string(room.id), {{"kind", kind}, {"day", server_.day()}});
        join(room, club.id());
    }

    // He has had his turn, or gave it up.
    void useEntry(Room& room, int club)
    {
        if (std::erase(room.admitted, club) > 0)
            clubs::of(server_, club).kept("draftEntries").table()->remove(std::to_string(room.id));
    }

    // --- A room's round ---

    void shut(Room& room, int seconds)
    {
        room = {room.id, room.min, room.max};
        room.left = seconds;
        tellDoor(room);
    }

    void open(Room& room)
    {
        room.door = Door::open;
        room.left = openFor;
        fillPool(room);
        changed(room);
    }

    void join(Room& room, int club)
    {
        fillPool(room);
        room.clubs.push_back(club);
        if (room.door == Door::open && room.clubs.size() == DraftConst::seats)
            return startDraw(room);
        changed(room);
    }

    void turnCard(Room& room, int club, int card)
    {
        room.cards.emplace_back(club, card);
        tellCards(room);
    }

    void startPicking(Room& room)
    {
        fillPool(room);
        for (const int club : std::vector(room.admitted))
            if (!room.has(club))
                useEntry(room, club);
        while (room.clubs.size() < DraftConst::seats)
            room.clubs.push_back(newcomer(room));
        room.door = Door::underWay;
        room.stage = Stage::picking;
        room.turn = -1;
        nextTurn(room);
        tellDoor(room);
    }

    void pick(Room& room, int player)
    {
        room.picks.emplace_back(room.picker(), player);
        nextTurn(room);
    }

    void leave(Room& room, int club)
    {
        std::erase(room.audience, club);
        chat::leave(server_, Service::DRAFT, club);
        if (!room.has(club) || room.stage == Stage::ended)
            return;
        if (room.stage == Stage::waiting) {
            std::erase(room.clubs, club);
            return changed(room);
        }
        useEntry(room, club);
        if (std::ranges::find(room.clubs, club) - room.clubs.begin() >= room.turn && !holds(room.gaveUp, club))
            room.gaveUp.push_back(club);
        if (room.picker() == club)
            nextTurn(room);
    }

    void tellCards(const Room& room) const
    {
        List<Value> cards;
        for (const auto& [club, card] : room.cards)
            cards.push({{"teamId", club}, {"num", card}});
        tell(room.audience, Service::DRAFTCARDCHANGE, {"DraftCarList", {{"carList", cards}}});
    }

    void gatherChat(const Room& room) const
    {
        std::vector<int> members = room.audience;
        if (const auto other = std::ranges::find_if(room.clubs, isNeighbour); other != room.clubs.end())
            members.push_back(*other);
        chat::open(server_, Service::DRAFT, members);
    }

private:
    static Value neighbourRow(int id)
    {
        return clubs::neighbours().find([id](const Value& row) { return row["teamId"] == id; });
    }
    static bool isNeighbour(int id) { return !neighbourRow(id).none(); }
    Value teamOf(int id) const { return isNeighbour(id) ? neighbourRow(id) : clubs::of(server_, id).team(); }

    int newcomer(const Room& room) const
    {
        std::vector<int> fitting;
        for (const Value& row : clubs::neighbours())
            if (const int level = row["grade"].integer(); level >= room.min - 2 && level <= room.max + 3)
                if (!room.has(row["teamId"].integer()))
                    fitting.push_back(row["teamId"].integer());
        return fitting[server_.random(int(fitting.size()))];
    }

    // Dearest first, as the neighbours like them.
    void fillPool(Room& room) const
    {
        if (room.pool.empty())
            enlist(room, listed);
    }

    // Who has an eye for talent finds more names, and the least of the list make room for them.
    void improvePool(Room& room, int percent) const
    {
        if (percent == 0)
            return;
        fillPool(room);
        enlist(room, listed * percent / 100);
        room.pool.resize(listed);
    }

    void enlist(Room& room, int more) const
    {
        for (const int player : signing::draw(server_, int(room.pool.size()) + more, 100, 700 + 20 * room.max))
            if (more > 0 && !holds(room.pool, player)) {
                room.pool.push_back(player);
                --more;
            }
        std::ranges::stable_sort(room.pool, std::greater(), [](int id) { return league::player(id)["price"].integer(); });
    }

    void tick(Room& room)
    {
        --room.left;
        if (room.door == Door::opensLater && room.left <= 0)
            open(room);
        else if (room.door == Door::closed && room.left <= 0)
            shut(room, room.id == DraftConst::clockedRoom ? 5 : opensAfter);
        else if (room.door == Door::open)
            gather(room);
        else if (room.stage == Stage::drawing)
            draw(room);
        else if (room.stage == Stage::picking)
            think(room);
    }

    // The first room never begins without a manager.
    void gather(Room& room)
    {
        const bool hurry
            = !std::ranges::all_of(room.clubs, isNeighbour) || (room.left <= 0 && room.id != DraftConst::clockedRoom);
        if (room.clubs.size() == DraftConst::seats)
            startDraw(room);
        else if (hurry || (room.left % 12 == 0 && room.clubs.size() < 7))
            join(room, newcomer(room));
    }

    void startDraw(Room& room)
    {
        for (int i = DraftConst::seats - 1; i > 0; --i)
            std::swap(room.clubs[i], room.clubs[server_.random(i + 1)]);
        if (const auto manager = std::ranges::find_if_not(room.clubs, isNeighbour); nextPlace > 0 && manager != room.clubs.end())
            std::swap(*manager, room.clubs[std::exchange(nextPlace, 0) - 1]);
        room.door = Door::underWay;
        room.stage = Stage::drawing;
        room.left = drawLasts;
        changed(room);
        gatherChat(room);
    }

    // The last cards lie open for a moment before the picking begins.
    void draw(Room& room)
    {
        if (room.left <= -cardsLie)
            return startPicking(room);
        std::vector<int> waiting;
        for (const int club : room.clubs)
            if (!room.hasDrawn(club) && (room.left <= 0 || isNeighbour(club)))
                waiting.push_back(club);
        if (room.left <= 0)
            for (const int club : waiting)
                turnCard(room, club, 0);
        else if (!waiting.empty() && room.left < drawLasts - 2) {
            int card = server_.random(DraftConst::seats) + 1;
            while (room.isTurned(card))
                card = card % DraftConst::seats + 1;
            turnCard(room, waiting[std::size_t(server_.random(int(waiting.size())))], card); // or the places would come in a row
        }
    }

    void think(Room& room)
    {
        if (room.left <= 0) {
            room.gaveUp.push_back(room.picker());
            return nextTurn(room);
        }
        if (!isNeighbour(room.picker()) || room.turn == dozingSeat || room.left > pickLasts - neighbourThinks)
            return;
        pick(room, *std::ranges::find_if_not(room.pool, [&](int player) { return room.isTaken(player); }));
    }

    void nextTurn(Room& room)
    {
        if (room.turn >= 0)
            useEntry(room, room.picker());
        do
            ++room.turn;
        while (room.turn < DraftConst::seats && holds(room.gaveUp, room.picker()));
        if (room.turn < DraftConst::seats) {
            room.left = room.turn == dozingSeat && isNeighbour(room.picker()) ? 2 * neighbourThinks : pickLasts;
            return tell(room.audience, Service::DRAFTROOMCHANGE, inside(room));
        }
        room.turn = DraftConst::seats - 1;
        room.door = Door::closed;
        room.stage = Stage::ended;
        room.left = closedFor;
        changed(room);
    }

    template <class Ids>
    void tell(const Ids& ids, int service, const Reply& record) const
    {
        for (const int id : ids)
            clubs::of(server_, id).push(service, record);
    }
    void tellDoor(const Room& room) const { tell(visitors, Service::DRAFTHOUSECHANGE, {"DraftData", doorOf(room)}); }
    void changed(const Room& room) const
    {
        tellDoor(room);
        if (!room.audience.empty())
            tell(room.audience, Service::DRAFTROOMCHANGE, inside(room));
    }

    PracticeServer& server_;
};

// The rooms stand still until somebody asks for them.
struct Started {
    Hall* hall = nullptr;
};

Hall& hallOf(const Club& club)
{
    return *(club.server().state<Started>().hall = &club.server().state<Hall>());
}

// --- The hall -------------------------------------------------------------------------------------------------------

int freeEntries(const Club& club)
{
    return talents::worth(club, talents::secondDraft) ? 2 : 1;
}

const OnHotNumbers entries([](const Club& club, List<Value>& numbers) {
    const Value today = club.today("draft");
    numbers.push({{"id", 2}, {"max", freeEntries(club) + DraftConst::payDraftNum},
        {"curr", today["free"].integer() + today["paid"].integer()}});
});

Reply roomList(Guest& guest, const Value&)
{
    Hall& hall = hallOf(guest.club);
    hall.visitors.insert(guest.club.id());
    List<Value> doors;
    for (const Room& room : hall.rooms)
        doors.push(Hall::doorOf(room));
    const Value today = guest.club.today("draft");
    return {"DraftList",
        {{"draftList", doors}, {"newDraftNum", 0},
            {"draftNum", std::to_string(today["free"].integer()) + "|" + std::to_string(today["paid"].integer())}}};
}

Reply enter(const Club& club, const Value& asked, bool paid)
{
    Room* const room = hallOf(club).find(asked["roomId"].integer());
    const bool early = paid && room && room->door == Door::opensLater && room->left <= DraftConst::smallDoorSeconds + 1;
    if (room && room->has(club.id()) && room->stage == Stage::waiting)
        return done();
    if (!room || (room->door != Door::open && !early) || room->clubs.size() >= DraftConst::seats)
        return refused("102110");
    if (club.level() < room->min || club.level() > room->max)
        return refused("102111");
    if (!club.hasSeat() && matches::of(club.server(), club.id())) // at his turn he could let nobody go
        return refused("102115");
    Value today = club.today("draft");
    const char* const kind = paid ? "paid" : "free";
    const int allowed = paid ? DraftConst::payDraftNum : freeEntries(club);
    if (today[kind].integer() >= allowed)
        return refused(paid ? "100006" : "102112");
    if (paid && !club.take(ConstantNames::Prop_DraftCard, 1, "选秀入场"))
        return lacksItem();
    increase(today, kind);
    hallOf(club).admit(*room, club, kind);
    club.did("enterDraft");
    return done();
}

// A restart of the server calls every draft off. In one that goes on his seat waits, though he comes back to the city.
const OnLogin calledOff([](const Club& club) {
    const Value entries = club.kept("draftEntries");
    if (entries.table()->size() == 0)
        return;
    for (const Room& room : hallOf(club).rooms) {
        const std::string key = std::to_string(room.id);
        if (!entries.has(key))
            continue;
        if (holds(room.admitted, club.id())) {
            if (room.has(club.id())) // he has not left it by his own wish
                chat::notify(club, key + "号选秀房间还给我们留着位子，快回去吧！");
            continue;
        }
        const std::string kind = entries[key]["kind"].text();
        if (kind == "paid")
            club.give(ConstantNames::Prop_DraftCard, 1, "退还选秀入场卡");
        if (entries[key]["day"] == club.server().day())
            increase(club.today("draft"), kind, -1);
        entries.table()->remove(key);
    }
});

Reply lookOn(Guest& guest, const Value& asked)
{
    Hall& hall = hallOf(guest.club);
    Room* const room = hall.find(asked["roomId"].integer());
    if (room && room->stage == Stage::waiting && holds(room->admitted, guest.club.id()) && !room->has(guest.club.id()))
        hall.join(*room, guest.club.id());
    if (!room || (room->door != Door::underWay && !room->has(guest.club.id())))
        return refused("102110");
    hall.visitors.erase(guest.club.id());
    if (!holds(room->audience, guest.club.id()))
        room->audience.push_back(guest.club.id());
    hall.gatherChat(*room);
    if (room->stage == Stage::drawing)
        guest.server.later(1, [&hall, room] { hall.tellCards(*room); });
    return hall.inside(*room);
}

// --- A room ---------------------------------------------------------------------------------------------------------

Reply drawCard(Guest& guest, const Value& asked)
{
    Room* const room = hallOf(guest.club).find(asked["roomId"].integer());
    const int club = guest.club.id(), card = asked["num"].integer();
    if (!room || room->stage != Stage::drawing || !room->has(club) || room->hasDrawn(club) || card < 1 || card > DraftConst::seats
        || room->isTurned(card))
        return refused("102113");
    hallOf(guest.club).turnCard(*room, club, card);
    return done();
}

Reply guidedPick(const Club& club, int playerId)
{
    Value kept = club.kept("draft");
    if (("," + kept["guided"].text()).find("," + std::to_string(playerId) + ",") == std::string::npos)
        return refused("102101");
    if (const auto refusal = signing::sign(club, playerId, 0, league::player(playerId)["price"].integer(), "选秀签约"))
        return *refusal;
    kept.set("guided", "");
    club.did("guidedDraft");
    club.did("draftSign");
    return done();
}

Reply pickPlayer(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int playerId = asked["playerId"].integer(), price = asked["todayPrice"].integer();
    if (asked["roomId"].integer() == 0)
        return guidedPick(club, playerId);
    Room* const room = hallOf(club).find(asked["roomId"].integer());
    if (!room || room->picker() != club.id())
        return refused("102114");
    if (!holds(room->pool, playerId) || room->isTaken(playerId))
        return refused("102101");
    if (const auto refusal = signing::stalePrice(asked))
        return *refusal;
    if (const auto refusal = signing::sign(club, playerId, price, price, "选秀签约"))
        return *refusal;
    hallOf(club).pick(*room, playerId);
    club.did("draftSign");
    return done();
}

// A client that ends leaves its rooms too: whoever is gone a moment later has closed the game, and given up nothing.
Reply exitRoom(Guest& guest, const Value& asked)
{
    constexpr double aMoment = 100;
    guest.server.later(aMoment, [club = guest.club, id = asked["roomId"].integer()] {
        if (Room* const room = hallOf(club).find(id); room && club.online())
            hallOf(club).leave(*room, club.id());
    });
    return nothing;
}

Reply exitHall(Guest& guest, const Value&)
{
    hallOf(guest.club).visitors.erase(guest.club.id());
    return nothing;
}

const OnLeave goesHome([](const Club& club) {
    Hall* const hall = club.server().state<Started>().hall;
    if (!hall)
        return;
    hall->visitors.erase(club.id()); // in a room he keeps his seat: the link may come back, and a turn has its end
});

Room& roomOf(const Order& order)
{
    Room* const room = hallOf(order.club).find(order.number(0));
    if (!room)
        throw std::invalid_argument("the rooms are 1 to 10");
    return *room;
}

const Orders orders = {
    {"draft-opens", "ROOM SECONDS: it is emptied, and opens then",
        [](Order& order) { hallOf(order.club).shut(roomOf(order), order.number(1)); }},
    {"draft-runs", "ROOM: it is filled, and the picking begins",
        [](Order& order) { hallOf(order.club).startPicking(roomOf(order)); }},
    {"draft-place", "PLACE: of the manager in the next draw",
        [](Order& order) { hallOf(order.club).nextPlace = std::clamp(order.number(0), 1, DraftConst::seats); }},
    {"guide-draft", "the guide's draft room opens", [](Order& order) { draft::guide(order.club); }},
};

const Answers answers = {
    {Service::DRAFTROOMLIST, roomList},
    {Service::INTODRAFT, [](Guest& guest, const Value& asked) { return enter(guest.club, asked, false); }},
    {Service::DRAFTADVANCE, [](Guest& guest, const Value& asked) { return enter(guest.club, asked, true); }},
    {Service::LOOKONDRAFT, lookOn},
    {Service::DRAFTSELECTCARD, drawCard},
    {Service::DRAFTSELECTPLAYER, pickPlayer},
    {Service::EXITDRAFTROOM, exitRoom},
    {Service::EXITDRAFTHOUSE, exitHall},
};

}

// Each of them fits under the club's salary cap, if anybody does.
void draft::guide(const Club& club)
{
    const int most = std::min(700, club.salaryCap() - club.salaries());
    const std::string pool = signing::joined(signing::draw(club.server(), 10, most / 2, most, club));
    club.kept("draft").set("guided", pool);
    club.push(Service::GUIDEDRAFT, says(pool));
}

}
