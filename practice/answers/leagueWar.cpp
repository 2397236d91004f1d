// The war between two leagues. A league's kept("war"): its enemy, when the war ends, whom it declared it on today, and its
// records. Hit points stand in its buildings. The neighbours of both leagues attack and defend by themselves.
#include "common/ConstantNames.h"
#include "modules/league/WarConst.h"
#include "practice/Leagues.h"
#include "practice/Matches.h"
#include "practice/Talents.h"
#include "practice/World.h"

#include <list>

namespace practice::leagueWar {

namespace {

constexpr int leastLevel = 25;
constexpr double warMilliseconds = 30 * 60'000, peaceMilliseconds = 5 * 60'000, roomMilliseconds = 90'000;
constexpr double beatMilliseconds = 2000;
constexpr double defendedAfter = 6000; // a manager's room, by a neighbour
constexpr double helpedAfter = 60'000; // a neighbour's room that no manager took
constexpr int raidsAtOnce = 2;
constexpr int damage = 400, badgesOfWin = 10, badgesOfLoss = 3, gradesApart = 2;
constexpr std::size_t recordsKept = 30;

struct Room {
    Club attacker, defender; // none while it waits
    int besieged, building; // a league, and the type
    double opened;
};

// What a manager has on his screen.
struct Watch {
    int side = WarConst::defence, building = 0;
};

struct Front {
    explicit Front(PracticeServer& server);
    std::list<Room> rooms;
    std::map<int, Watch> watches; // by club
    bool idle = false; // the neighbours do nothing
};

Front& front(PracticeServer& server)
{
    return server.state<Front>();
}

ClubLeague enemyOf(PracticeServer& server, const ClubLeague& league)
{
    if (!league || server.left(league.kept("war")["ends"].number(), warMilliseconds) == 0)
        return {};
    return leagues::of(server, league.kept("war")["enemy"].integer());
}

// Whose buildings a club sees on that side.
ClubLeague shownTo(const Club& club, int side)
{
    return side == WarConst::attack ? enemyOf(club.server(), leagues::of(club)) : leagues::of(club);
}

int bloodOf(const Value& building)
{
    return building.has("blood") ? building["blood"].integer() : WarConst::fullBlood;
}

bool anyFallen(const ClubLeague& league)
{
    return std::ranges::any_of(league.buildings(), [](const Value& one) { return one["fallGrade"].integer() > 0; });
}

bool isFoughtOver(int building)
{
    return building >= WarConst::firstBuilding && building <= WarConst::lastBuilding;
}

Room* roomOf(const Club& club)
{
    for (Room& room : front(club.server()).rooms)
        if (room.attacker == club || room.defender == club)
            return &room;
    return nullptr;
}

bool isFree(const Club& club)
{
    return !roomOf(club) && !matches::of(club.server(), club.id());
}

// --- What the managers see ---

List<Value> roomsAt(PracticeServer& server, const ClubLeague& league, int building)
{
    List<Value> rows;
    for (const Room& room : front(server).rooms) {
        if (!league || room.besieged != league.id() || room.building != building)
            continue;
        Value row = Value::emptyTable();
        for (const auto& [who, club] : {std::pair<std::string, Club> {"my", room.attacker}, {"peer", room.defender}})
            if (club) {
                row.set(who + "TeamId", club.id());
                row.set(who + "TeamName", club.name());
                row.set(who + "TeamLogo", club.team()["teamLogo"]);
                row.set(who + "Grade", club.level());
            }
        if (!room.defender)
            row.set("waitTime", std::floor(server.left(room.opened + roomMilliseconds, roomMilliseconds)));
        rows.push(row);
    }
    return rows;
}

void tellWatchers(PracticeServer& server, int leagueId, int building)
{
    for (const auto& [id, watch] : front(server).watches) {
        const Club club = clubs::of(server, id);
        if (const ClubLeague shown = shownTo(club, watch.side); shown && shown.id() == leagueId && watch.building == building)
            club.push(Service::LEAGUEPK_TOPICLEAGUE,
                {"TopicLeagueKickPKData", {{"serviceId", building}, {"pkList", roomsAt(server, shown, building)}}});
    }
}

// --- A room's course ---

void open(const Club& attacker, const ClubLeague& besieged, int building)
{
    front(attacker.server()).rooms.push_back({attacker, {}, besieged.id(), building, attacker.server().now()});
    tellWatchers(attacker.server(), besieged.id(), building);
}

void close(const Room room)
{
    PracticeServer& server = room.attacker.server();
    front(server).rooms.remove_if([&](const Room& one) { return one.attacker == room.attacker; });
    tellWatchers(server, room.besieged, room.building);
}

void hit(const ClubLeague& league, int type)
{
    Value building = league.building(type);
    building.set("blood", std::max(0, bloodOf(building) - damage));
    if (bloodOf(building) == 0)
        building.set("fallGrade", 1);
}

void record(const ClubLeague& league, int side, const Value& match, bool won)
{
    if (!league)
        return;
    const std::string book = "records" + std::to_string(side);
    if (!league.kept("war").has(book))
        league.kept("war").set(book, List<Value>());
    const List<Value> records = league.kept("war")[book].list();
    records.insert(0, match);
    if (records.size() > recordsKept)
        records.removeAt(recordsKept);
    league.add(won ? "allWin" : "allLoss", 1);
}

void judge(const Room& room, Match& match)
{
    const ClubLeague besieged = leagues::of(match.server, room.besieged);
    const bool stormed = match.winner().id == room.attacker.id();
    const Value result = {{"pkid", match.id}, {"pkType", ConstantNames::League_Pk}, {"stopTime", std::to_string(room.building)},
        {"homeTeamId", room.attacker.id()}, {"homeTeamName", room.attacker.name()},
        {"homeLogo", room.attacker.team()["teamLogo"]}, {"awayTeamId", room.defender.id()},
        {"awayTeamName", room.defender.name()}, {"awayLogo", room.defender.team()["teamLogo"]},
        {"homeScore", match.game.home.score()}, {"awayScore", match.game.away.score()}};
    record(leagues::of(room.attacker), WarConst::attack, result, stormed);
    record(besieged, WarConst::defence, result, !stormed);
    if (stormed)
        hit(besieged, room.building);
    close(room);
}

Value rewards(Match& match, const Club& club)
{
    Value usual = matches::usualRewards(match, club);
    const int badges = match.winner().id == club.id() ? badgesOfWin : badgesOfLoss;
    usual.set("propsId",
        std::to_string(WarConst::badge) + ":"
            + std::to_string(talents::raised(badges, talents::worth(club, talents::pillarOfLeague))));
    return usual;
}

bool accept(Room& room, const Club& defender)
{
    Room taken = room;
    taken.defender = defender;
    if (!matches::start(defender.server(),
            {.home = room.attacker,
                .away = defender,
                .kind = ConstantNames::League_Pk,
                .homeStrength = matches::strengthOf(room.attacker, defender),
                .awayStrength = matches::strengthOf(defender, room.attacker),
                .rewards = rewards,
                .ended = [taken](Match& match) { judge(taken, match); }}))
        return false;
    room = taken;
    tellWatchers(defender.server(), room.besieged, room.building);
    return true;
}

// --- The neighbours ---

// The weakest who has nothing to do.
Club volunteer(const ClubLeague& league)
{
    Club found;
    for (const Club& club : league.members())
        if (club.neighbour() && isFree(club) && (!found || club.level() < found.level()))
            found = club;
    return found;
}

// They come for the league's managers: an empty house is left in peace.
void raid(PracticeServer& server, const ClubLeague& league)
{
    const ClubLeague enemy = enemyOf(server, league);
    if (!enemy || !std::ranges::any_of(league.members(), &Club::online))
        return;
    const int building = WarConst::firstBuilding + server.random(5);
    const int raids = int(std::ranges::count(front(server).rooms, league.id(), &Room::besieged));
    const int defenders = std::max(1, league.seats().count() - 1); // beside the manager; alone he can hold one house at a time
    if (const Club raider = volunteer(enemy);
        raider && raids < std::min({raidsAtOnce, enemy.seats().count() - 1, defenders}) && bloodOf(league.building(building)) > 0)
        open(raider, league, building);
}

// A room that nobody takes in time is a win for its attacker.
void tend(PracticeServer& server, Room& room)
{
    const ClubLeague besieged = leagues::of(server, room.besieged);
    const double waited = roomMilliseconds - server.left(room.opened + roomMilliseconds, roomMilliseconds);
    if (!enemyOf(server, besieged) || leagues::of(room.attacker) != enemyOf(server, besieged))
        return close(room);
    if (waited >= roomMilliseconds) {
        if (!matches::of(server, room.attacker.id())) // else it was he who did not come
            hit(besieged, room.building);
        return close(room);
    }
    if (!front(server).idle && waited >= (room.attacker.neighbour() ? helpedAfter : defendedAfter))
        if (const Club defender = volunteer(besieged))
            accept(room, defender);
}

void beat(PracticeServer& server)
{
    std::list<Room>& rooms = front(server).rooms;
    for (auto next = rooms.begin(); next != rooms.end();)
        if (Room& room = *next++; !room.defender)
            tend(server, room);
    if (!front(server).idle)
        for (const ClubLeague& league : leagues::all(server))
            raid(server, league);
}

Front::Front(PracticeServer& server)
{
    server.every(beatMilliseconds, [&server] { beat(server); });
}

// --- The war ---

void begin(PracticeServer& server, const ClubLeague& league, const ClubLeague& target)
{
    for (const auto& [one, other] : {std::pair {league, target}, {target, league}}) {
        one.kept("war").set("enemy", other.id());
        one.kept("war").set("ends", server.now() + warMilliseconds);
        one.kept("war").set("declared", one == league);
        one.log(one.leader().name(), "和" + other.name() + "的联盟战开始了");
    }
    league.kept("war").set("lastTarget", {{"id", target.id()}, {"day", server.day()}});
    if (!front(server).idle)
        for (int i = 0; i < raidsAtOnce; ++i)
            raid(server, league);
}

// For a member who may not declare war, the neighbour who leads him does it, on the league that is nearest in rank.
void provoke(const Club& club)
{
    PracticeServer& server = club.server();
    const ClubLeague league = leagues::of(club);
    if (!league || (league.postOf(club) >= LeagueConst::otherLead && club.level() >= leastLevel) || !league.leader().neighbour()
        || front(server).idle
        || server.left(league.kept("war")["ends"].number() + peaceMilliseconds, warMilliseconds + peaceMilliseconds) > 0)
        return;
    std::vector<ClubLeague> others = leagues::all(server);
    std::erase_if(others, [&](const ClubLeague& other) { return other == league || enemyOf(server, other); });
    const auto nearest
        = std::ranges::min_element(others, {}, [&](const ClubLeague& one) { return std::abs(one.rank() - league.rank()); });
    if (nearest != others.end())
        begin(server, league, *nearest);
}

Reply mainView(Guest& guest, const Value& asked)
{
    const int side = asked["stat"].integer();
    front(guest.server).watches[guest.club.id()].side = side;
    provoke(guest.club);
    const ClubLeague shown = shownTo(guest.club, side), enemy = shownTo(guest.club, WarConst::attack);
    List<Value> buildings;
    for (const Value& kept : shown ? shown.buildings() : List<Value>()) {
        Value building = kept.copy();
        building.set("blood", bloodOf(kept));
        building.set("initBlood", WarConst::fullBlood);
        building.set("attackCount", roomsAt(guest.server, shown, kept["serviceType"].integer()).count());
        buildings.push(building);
    }
    return {"LeagueKickData", {{"serviceList", buildings}, {"status", enemy ? 1 : 0}, {"leagueName", enemy ? enemy.name() : ""}}};
}

Reply targets(Guest& guest, const Value& asked)
{
    List<Value> rows;
    for (const ClubLeague& league : leagues::all(guest.server))
        if (!asked.has("leagerName") || league.name().find(asked["leagerName"].text()) != std::string::npos)
            rows.push(league.summary());
    const PageOfRows page(rows, asked);
    return {"LeagerSignList", {{"leagerList", page.rows}, {"page", page.page}}};
}

Reply declare(Guest& guest, const Value& asked)
{
    PracticeServer& server = guest.server;
    const ClubLeague league = leagues::of(guest.club), target = leagues::of(server, asked["targetLeagueId"].integer());
    if (!league)
        return leagues::notInOne();
    if (!target || target == league)
        return refused("100001");
    if (league.postOf(guest.club) < LeagueConst::otherLead)
        return refused("103025");
    if (guest.club.level() < leastLevel)
        return refused("103013");
    if (const ClubLeague enemy = enemyOf(server, league))
        return !league.kept("war")["declared"].truth() ? refused("103015") : enemy == target ? says("-1") : refused("103014");
    if (enemyOf(server, target))
        return refused("103015");
    if (league.grade() - target.grade() > gradesApart)
        return refused("103008");
    if (anyFallen(league))
        return refused("103009");
    if (const Value last = league.kept("war")["lastTarget"]; last["id"] == target.id() && last["day"] == server.day())
        return refused("103010");
    begin(server, league, target);
    return done();
}

Reply rooms(Guest& guest, const Value& asked)
{
    const int building = asked["serviceId"].integer();
    front(guest.server).watches[guest.club.id()].building = building;
    return {"LeagueKickPKAllData",
        {{"serviceId", building}, {"pkAttackList", roomsAt(guest.server, shownTo(guest.club, WarConst::attack), building)},
            {"pkDefendList", roomsAt(guest.server, shownTo(guest.club, WarConst::defence), building)}}};
}

Reply stopWatching(Guest& guest, const Value&)
{
    front(guest.server).watches.erase(guest.club.id());
    return nothing;
}

Reply launch(Guest& guest, const Value& asked)
{
    const int building = asked["buildId"].integer();
    const ClubLeague enemy = shownTo(guest.club, WarConst::attack);
    if (!enemy || !isFoughtOver(building))
        return refused("103030");
    if (bloodOf(enemy.building(building)) == 0)
        return refused("103031");
    if (!isFree(guest.club))
        return refused("103032");
    open(guest.club, enemy, building);
    return done();
}

Reply withdraw(Guest& guest, const Value&)
{
    const Room* const room = roomOf(guest.club);
    if (!room || room->defender)
        return refused("103033");
    close(*room);
    return done();
}

Reply defend(Guest& guest, const Value& asked)
{
    const Club attacker = clubs::of(guest.server, asked["attackTeamId"].integer());
    const ClubLeague league = leagues::of(guest.club);
    Room* const room = attacker ? roomOf(attacker) : nullptr;
    if (!league || !room || room->defender || room->besieged != league.id() || room->building != asked["serviceId"].integer())
        return refused("103033");
    if (!isFree(guest.club))
        return refused("103032");
    return accept(*room, guest.club) ? done() : matches::busy();
}

Reply repair(Guest& guest, const Value& asked)
{
    const ClubLeague league = leagues::of(guest.club);
    if (!league)
        return leagues::notInOne();
    if (league.postOf(guest.club) < LeagueConst::manager)
        return leagues::notAllowed();
    Value building = league.building(asked["buildId"].integer());
    if (building.none() || bloodOf(building) == WarConst::fullBlood)
        return refused("103034");
    const int price = WarConst::repairPrice(bloodOf(building), anyFallen(league));
    if (league.all["moneyFP"].integer() < price)
        return refused("103044");
    league.add("moneyFP", -price);
    building.set("blood", WarConst::fullBlood);
    building.set("fallGrade", 0);
    league.log(guest.club.name(), "修复了" + building["serviceName"].text());
    return done();
}

Reply records(Guest& guest, const Value& asked)
{
    const ClubLeague league = leagues::of(guest.club);
    const Value kept = league ? league.kept("war")["records" + asked["logType"].text()] : Value();
    return {"PKInfoDataList", {{"list", kept.none() ? List<Value>() : kept.list()}, {"infoType", asked["logType"].integer()}}};
}

const OnLeave gone([](const Club& club) {
    if (!leagues::of(club))
        return;
    front(club.server()).watches.erase(club.id());
    if (const Room* const room = roomOf(club); room && !room->defender)
        close(*room);
});

// The neighbours' leagues mend their houses overnight.
const OnNewDay mended([](PracticeServer& server) {
    if (!server.memory.has("leagues"))
        return;
    for (const ClubLeague& league : leagues::all(server))
        for (Value building : league.buildings())
            if (building.has("blood") && league.leader().neighbour()) {
                building.table()->remove("blood");
                building.set("fallGrade", 0);
            }
});

ClubLeague leagueIn(const Order& order)
{
    const ClubLeague league = leagues::of(order.club);
    return league ? league : throw std::runtime_error("the club is in no league");
}

const Orders orders = {
    {"war", "LEAGUE: the club's league is at war with it",
        [](Order& order) {
            const ClubLeague target = leagues::of(order.server, order.number(0));
            begin(order.server, leagueIn(order), target ? target : throw std::runtime_error("there is no such league"));
        }},
    {"war-neighbours", "on|off: whether they declare war, attack and defend by themselves",
        [](Order& order) {
            front(order.server).idle = order.word(0) == "off";
            for (const Room& room : std::list(front(order.server).rooms))
                if (front(order.server).idle && room.attacker.neighbour() && !room.defender)
                    close(room);
        }},
    {"war-raid", "CLUB BUILDING: that club opens a room on the building of this club's league",
        [](Order& order) { open(order.other(), leagueIn(order), order.number(1)); }},
    {"war-hit", "BUILDING [TIMES]: an attack on it has succeeded",
        [](Order& order) {
            for (int i = 0; i < order.number(1, 1); ++i)
                hit(leagueIn(order), order.number(0));
        }},
};

const Answers answers = {
    {Service::LEAGUEPKMAIN, mainView},
    {Service::LEAGUEPK_CLEANLISTEN, stopWatching},
    {Service::LEAGUESIGHLIST, targets},
    {Service::LEAGUEPKSELECTTARGETLEAGUE, declare},
    {Service::LEAGUEPKSEEDETAIL, rooms},
    {Service::LEAGUEPKLAUNCHPK, launch},
    {Service::LEAGUEPKLAUNCHPK_CANCEL, withdraw},
    {Service::LEAGUEPKDEFENDPK, defend},
    {Service::LEAGUERECOVER, repair},
    {Service::LEAGUEPKRECORD, records},
};

}
}
