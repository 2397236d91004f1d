// The famous challenge: warm-up games, rooms of five, and the reward cards. All of it begins anew each Monday.
#include "common/ConstantNames.h"
#include "modules/famousPK/FamousPKConst.h"
#include "practice/Chat.h"
#include "practice/Party.h"
#include "practice/Squad.h"
#include "practice/World.h"

namespace practice::famous {

namespace {

using Const = FamousPKConst;
constexpr int bonusOfWin = 3, bonusOfLoss = 1; // percent
constexpr int firstTeamId = 7101, teamLevel = 40;
constexpr double untilResult = 4000;
constexpr int allPicked = 118041, cardTurned = 118042, tooFewCoupons = 100010;
const std::string tooYoung = "118031", warmEnough = "118032", roomGone = "118021", inRoomAlready = "118022", notNow = "118024",
                  notOwner = "118025", notAllReady = "118026";

// --- A club's week ----------------------------------------------------------------------------------------------------

Value weekOf(const Club& club)
{
    Value kept = club.kept("famous");
    if (const int week = (club.server().day() + 3) / 7; kept["week"] != week) { // day 0 was a Thursday
        const List<Value> games;
        for (int team = 0; team < Const::slots; ++team) {
            const int played = club.neighbour() ? (club.id() + 2 * team) % (Const::warmUps + 1) : 0;
            games.push({{"win", played - played / 2}, {"loss", played / 2}});
        }
        kept.set("week", week);
        kept.set("games", games);
        kept.set("won", false);
        kept.set("gifts", List<Value>());
    }
    return kept;
}

Value gamesAgainst(const Club& club, std::size_t team)
{
    return weekOf(club)["games"].list()[team];
}

int bonusOf(const Value& games)
{
    return bonusOfWin * games["win"].integer() + bonusOfLoss * games["loss"].integer();
}

Reply warmUpsOf(const Club& club)
{
    const List<Value> records;
    for (const Value& games : weekOf(club)["games"].list())
        records.push(
            {{"teamNum", records.count() + 1}, {"buffer", bonusOf(games)}, {"win", games["win"]}, {"loss", games["loss"]}});
    return {"PKDynastyWarmUpList", {{"warmUpInfo", records}}};
}

Reply giftsOf(const Club& club)
{
    return {"PKDynastyGiftListData", {{"gifts", weekOf(club)["gifts"]}, {"code", 0}}};
}

bool cardsWait(const Club& club)
{
    return weekOf(club)["won"].truth() && weekOf(club)["gifts"].list().count() < Const::picks;
}

// A team of the league with its dearest player at each place, and the next four on the bench.
Club teamAt(PracticeServer& server, std::size_t place)
{
    constexpr const char* names[] = {"北辰猎人", "星港灯塔", "鹿野牧人", "云岭雪豹", "赤岩山猫"};
    std::vector<Value> players;
    for (const Value& player : league::players())
        if (player["teamid"] == Const::teams[place] && player["grade"] != "X")
            players.push_back(player);
    std::string squad;
    for (const int slot : {1, 2, 3, 4, 5, 0, 0, 0, 0}) {
        auto best = std::ranges::find_if(players, [&](const Value& one) { return league::plays(one, slot); });
        best = best == players.end() ? players.begin() : best;
        squad += (squad.empty() ? "" : ",") + std::to_string(slot) + ":" + (*best)["playerid"].text();
        players.erase(best);
    }
    return matches::computerTeam(
        server, firstTeamId + int(place), names[place], std::to_string(Const::teams[place]), teamLevel, squad);
}

std::optional<Reply> refusalFor(const Club& club)
{
    return club.level() < Const::level ? refused(tooYoung) : squad::unfitFor(club);
}

// --- Rooms ------------------------------------------------------------------------------------------------------------

struct Rooms : Parties<Party> {
    std::set<int> atList, inRoom; // the managers who follow the one and the other
};

Reply recordOf(const Party& room)
{
    const List<Value> slots;
    for (const Club& club : room.seats) {
        if (!club) {
            slots.push(Value::emptyTable());
            continue;
        }
        const Value team = club.team();
        slots.push({{"teamId", club.id()}, {"teamName", club.name()}, {"grade", club.level()}, {"teamLogo", team["teamLogo"]},
            {"leagueName", team["leagerID"].truth() ? team["leagerName"] : Value("暂无联盟")},
            {"isRoomOwner", int(club == room.owner)}, {"status", room.games.empty() ? int(room.isReady(club)) : Const::playing},
            {"warmUpList", warmUpsOf(club).fields}});
    }
    return {"MyPKDynastyRoomData", {{"roomId", room.id}, {"userList", slots}, {"status", room.games.empty() ? 1 : 2}}};
}

Reply listFor(const Club& club)
{
    Value own {{"roomId", 0}};
    const List<Value> others;
    for (const Party& room : club.server().state<Rooms>().all)
        if (room.has(club))
            own = recordOf(room).fields;
        else if (room.games.empty())
            others.push({{"roomId", room.id}, {"teamName", room.owner.name()}, {"roomUserCount", int(room.members().size())},
                {"grade", room.level()}});
    return {"PKDynastyData", {{"myRoom", own}, {"roomList", {{"roomList", others}}}}};
}

void tell(PracticeServer& server, const Party* changed)
{
    const Rooms& rooms = server.state<Rooms>();
    if (changed) {
        changed->openChat(Service::TEAMFAMOUS);
        for (const Club& club : changed->managers())
            if (rooms.inRoom.contains(club.id()))
                club.push(Service::FAMOUSPK_ROOM_MSG, recordOf(*changed));
    }
    for (const int id : rooms.atList)
        if (const Club manager = clubs::of(server, id); !rooms.inRoom.contains(id))
            manager.push(Service::FAMOUSPK_TABLE_MSG, listFor(manager));
}

Party& open(const Club& owner)
{
    return owner.server().state<Rooms>().open(owner, Const::slots);
}

// A room goes with its last manager.
void stand(Party& room, const Club& club)
{
    Rooms& rooms = club.server().state<Rooms>();
    room.stand(club);
    chat::leave(club.server(), Service::TEAMFAMOUS, club.id());
    rooms.inRoom.erase(club.id());
    rooms.atList.erase(club.id()); // he asks for the list himself
    const int id = room.id;
    if (room.managers().empty())
        rooms.remove(id);
    tell(club.server(), rooms.withId(id));
}

void throwOut(Party& room, const Club& club)
{
    club.push(Service::FAMOUSPK_KICKED, {"DefaultData", {{"val", "0"}, {"gamedatetime", "经理，房主请您离开了房间。"}}});
    club.push(Service::FAMOUSPK_ROOM_MSG, {"MyPKDynastyRoomData", {{"roomId", Const::leftTheRoom}}});
    stand(room, club);
}

void tellResult(const Club& club, int wins)
{
    const std::string score = std::to_string(wins) + "比" + std::to_string(Const::slots - wins);
    const auto notice = [&](const std::string& words) {
        club.push(Service::FAMOUSPKLOSE, {"DefaultData", {{"val", "0"}, {"gamedatetime", words}}});
    };
    if (wins * 2 < Const::slots)
        return notice("经理，组队战" + score + "惜败。多打几场热身赛，再来一次吧！");
    if (!cardsWait(club))
        return notice("经理，组队战" + score + "获胜！本周的奖励牌已经翻完了。");
    club.push(Service::FAMOUSPKWIN, done());
    club.server().later(
        500, [club] { club.push(Service::FAMOUSPK_REWARD_MSG, giftsOf(club)); }); // once his client is ready for it
}

void end(PracticeServer& server, int id)
{
    Rooms& rooms = server.state<Rooms>();
    const Party room = *rooms.withId(id);
    rooms.remove(id);
    for (const Club& club : room.managers()) {
        chat::leave(server, Service::TEAMFAMOUS, club.id());
        if (rooms.inRoom.erase(club.id()))
            club.push(Service::FAMOUSPK_ROOM_MSG, {"MyPKDynastyRoomData", {{"roomId", 0}, {"status", Const::roomIsOver}}});
        if (room.wins() * 2 > Const::slots) {
            weekOf(club).set("won", true);
            club.did("famousWin");
        }
        server.later(untilResult, [club, wins = room.wins()] { tellResult(club, wins); });
    }
    tell(server, nullptr);
}

// The news that it plays closes the challenge for its members; they follow nothing from then on.
void play(PracticeServer& server, Party& room)
{
    room.kickOff(
        [&](std::size_t seat) {
            return Fixture {.away = teamAt(server, seat),
                .kind = ConstantNames::FamousGroup_Pk,
                .homeStrength = 1 + bonusOf(gamesAgainst(room.seats[seat], seat)) / 100.0};
        },
        [&server, id = room.id] { end(server, id); });
    tell(server, &room);
    for (const Club& club : room.managers()) {
        server.state<Rooms>().inRoom.erase(club.id());
        server.state<Rooms>().atList.erase(club.id());
    }
}

// --- The neighbours ---------------------------------------------------------------------------------------------------

Club regular(PracticeServer& server, int level)
{
    return regulars::oneIdle(
        server, level, [&](const Club& club) { return club.level() < Const::level || server.state<Rooms>().of(club); });
}

// Fifteen neighbours are old enough, and a manager's own room needs four of them.
void furnish(PracticeServer& server)
{
    if (server.state<Rooms>().hasNeighboursRoom())
        return;
    for (const auto& [level, members] : {std::pair {46, 4}, {40, 2}, {36, 1}})
        if (const Club owner = regular(server, level))
            for (Party& room = open(owner); int(room.members().size()) < members && room.gather(regular(server, level));) { }
}

// A neighbour starts only while the managers look at the room.
bool beat(PracticeServer& server)
{
    Rooms& rooms = server.state<Rooms>();
    const auto looks = [&](const Club& club) { return rooms.inRoom.contains(club.id()); };
    for (Party& room : rooms.all) {
        if (!room.games.empty() || std::ranges::none_of(room.managers(), looks))
            continue;
        if (room.gather(room.full() ? Club() : regular(server, room.level())))
            tell(server, &room);
        else if (room.owner.neighbour() && room.mayKickOff() && std::ranges::all_of(room.managers(), looks))
            play(server, room);
    }
    return !rooms.inRoom.empty();
}

// --- What a manager asks ----------------------------------------------------------------------------------------------

void followNothing(const Club& club)
{
    club.server().state<Rooms>().atList.erase(club.id());
    club.server().state<Rooms>().inRoom.erase(club.id());
}

Reply warmUps(Guest& guest, const Value&)
{
    followNothing(guest.club);
    return warmUpsOf(guest.club);
}

Reply warmUp(Guest& guest, const Value& asked)
{
    const auto team = std::size_t(std::clamp(asked["npcNum"].integer(), 0, Const::slots - 1));
    if (const std::optional<Reply> no = refusalFor(guest.club))
        return *no;
    if (const Value games = gamesAgainst(guest.club, team); games["win"].integer() + games["loss"].integer() >= Const::warmUps)
        return refused(warmEnough);
    const auto count = [team](Match& match) {
        Value games = gamesAgainst(match.fixture.home, team);
        const char* const column = &match.winner() == &match.game.home ? "win" : "loss";
        increase(games, column);
    };
    const Fixture fixture {
        .home = guest.club, .away = teamAt(guest.server, team), .kind = ConstantNames::FamousWarmUp_Pk, .ended = count};
    return matches::start(guest.server, fixture) ? done() : matches::busy();
}

Reply list(Guest& guest, const Value&)
{
    furnish(guest.server);
    guest.server.state<Rooms>().atList.insert(guest.club.id());
    return listFor(guest.club);
}

Reply enter(const Party& room, const Club& club)
{
    Rooms& rooms = club.server().state<Rooms>();
    rooms.inRoom.insert(club.id());
    regulars::keepBusy(club.server(), rooms.lively, [&server = club.server()] { return beat(server); });
    tell(club.server(), &room);
    return done();
}

Reply create(Guest& guest, const Value&)
{
    if (const std::optional<Reply> no
        = guest.server.state<Rooms>().of(guest.club) ? refused(inRoomAlready) : refusalFor(guest.club))
        return *no;
    return enter(open(guest.club), guest.club);
}

// Neighbours fill a room within seconds, so one of them gives his seat to a manager who comes after.
bool makesRoom(Party& room)
{
    for (const Club& club : room.members())
        if (room.full() && club.neighbour() && club != room.owner)
            room.stand(club);
    return !room.full();
}

Reply join(Guest& guest, const Value& asked)
{
    Rooms& rooms = guest.server.state<Rooms>();
    Party* const room = rooms.withId(asked["roomId"].integer());
    if (room && room->has(guest.club))
        return room->games.empty() ? enter(*room, guest.club) : refused(notNow);
    if (const std::optional<Reply> no = rooms.of(guest.club) ? refused(inRoomAlready) : refusalFor(guest.club))
        return *no;
    if (!room || !room->games.empty() || !makesRoom(*room))
        return refused(roomGone);
    room->sit(guest.club);
    return enter(*room, guest.club);
}

// What a member, or only the owner, may do until the room plays.
Answers::Answer inRoom(std::function<Reply(Party&, const Club&, const Value&)> act, bool ownersOnly = false)
{
    return [=](Guest& guest, const Value& asked) {
        Party* const room = guest.server.state<Rooms>().of(guest.club);
        if (!room || !room->games.empty())
            return refused(room ? notNow : roomGone);
        return ownersOnly && room->owner != guest.club ? refused(notOwner) : act(*room, guest.club, asked);
    };
}

Reply quit(Party& room, const Club& club, const Value&)
{
    stand(room, club);
    return done();
}

template <bool ready>
Reply setReady(Party& room, const Club& club, const Value&)
{
    room.setReady(club, ready);
    tell(club.server(), &room);
    return done();
}

Reply kick(Party& room, const Club& club, const Value& asked)
{
    if (const Club member = clubs::of(club.server(), asked["kickTeamId"].integer()); member && member != club && room.has(member))
        throwOut(room, member);
    return done();
}

Reply swapSlots(Party& room, const Club& club, const Value& asked)
{
    const auto seat = [&](const char* field) -> Club& {
        return room.seats[std::size_t(std::clamp(asked[field].integer(), 0, Const::slots - 1))];
    };
    std::swap(seat("currUser"), seat("otherUser"));
    tell(club.server(), &room);
    return done();
}

Reply start(Party& room, const Club& club, const Value&)
{
    if (!room.mayKickOff())
        return room.allReady() ? matches::busy() : refused(notAllReady);
    play(club.server(), room);
    return done();
}

// --- The cards --------------------------------------------------------------------------------------------------------

Reply noGift(int code)
{
    return {"PKDynastyGiftListData", {{"code", code}}};
}

Reply showCards(Guest& guest, const Value&)
{
    followNothing(guest.club);
    return weekOf(guest.club)["won"].truth() ? giftsOf(guest.club) : noGift(Const::noCards);
}

Reply pick(Guest& guest, const Value& asked)
{
    constexpr int item = 1, equipment = Const::equipmentGift;
    constexpr std::pair<int, int> deck[Const::cards] = {{item, 304}, {item, 305}, {item, 306}, {item, 307}, {equipment, 107},
        {equipment, 207}, {equipment, 407}, {equipment, 507}, {equipment, 607}, {equipment, 609}};
    const Club& club = guest.club;
    const List<Value> gifts = weekOf(club)["gifts"].list();
    const auto picked
        = [&](const char* field, int value) { return !gifts.find([&](const Value& one) { return one[field] == value; }).none(); };
    const int index = asked["index"].integer();
    if (!cardsWait(club))
        return noGift(gifts.empty() ? Const::noCards : allPicked);
    if (index < 1 || index > Const::cards || picked("index", index))
        return noGift(cardTurned);
    const std::string why = "名人挑战翻牌";
    if (!gifts.empty() && !club.pay(coupons, Const::pickPrice, why))
        return noGift(tooFewCoupons);
    int drawn = guest.server.random(Const::cards);
    while (picked("propsId", deck[drawn].second))
        drawn = (drawn + 1) % Const::cards;
    const auto [kind, id] = deck[drawn];
    if (kind == item)
        club.give(id, 1, why);
    else
        club.giveEquipment(id, why);
    gifts.push({{"propsId", id}, {"propsType", kind}, {"index", index}});
    return giftsOf(club);
}

const Answers answers = {{Service::FAMOUSPK_WARMUP_ENTRY, warmUps}, {Service::FAMOUSPK_WARMUP_START, warmUp},
    {Service::FAMOUSPK_GROUPLIST, list}, {Service::FAMOUSPK_CREATEROOM, create}, {Service::FAMOUSPK_JOINROOM, join},
    {Service::FAMOUSPK_QUITROOM, inRoom(quit)}, {Service::FAMOUSPK_READY, inRoom(setReady<true>)},
    {Service::FAMOUSPK_READY_CANCLE, inRoom(setReady<false>)}, {Service::FAMOUSPK_KICK, inRoom(kick, true)},
    {Service::FAMOUSPK_POSSWAP, inRoom(swapSlots, true)}, {Service::FAMOUSPK_GROUPSTART, inRoom(start, true)},
    {Service::FAMOUSPK_SHOW_REWARD, showCards}, {Service::FAMOUSPK_GET_REWARD, pick},
    {Service::FAMOUSPK_ASKIF_HAVE_REWARD,
        [](Guest& guest, const Value&) { return cardsWait(guest.club) ? done() : refused(std::to_string(Const::noCards)); }}};
const Refusals refusals = {{Service::FAMOUSPK_SHOW_REWARD, noGift}, {Service::FAMOUSPK_GET_REWARD, noGift}};

const OnUnfollow roomClosed([](const Club& club, int key) {
    if (key == Const::roomService && club.server().state<Rooms>().inRoom.erase(club.id()))
        tell(club.server(), nullptr); // the list beneath it has had no news
});

const OnLeave gone([](const Club& club) {
    followNothing(club);
    if (Party* const room = club.server().state<Rooms>().of(club); room && room->games.empty())
        stand(*room, club);
});

void kickManager(Order& order)
{
    Party* const room = order.server.state<Rooms>().of(order.club);
    if (!room || !room->games.empty())
        throw std::invalid_argument(order.club.name() + " waits in no room of the famous challenge");
    throwOut(*room, order.club);
}

const Orders orders = {
    {"famous-won", ": the club has won a group fight this week, and its cards wait",
        [](Order& order) { weekOf(order.club).set("won", true); }},
    {"famous-kick", ": the manager is thrown out of his room of the famous challenge", kickManager},
};

}
}
