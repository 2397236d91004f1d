#include "common/ConstantNames.h"
#include "common/stores/firingPayout.h"
#include "platform/Json.h"
#include "platform/Text.h"
#include "practice/Chat.h"
#include "practice/Market.h"
#include "practice/Matches.h"
#include "practice/SecondPassword.h"
#include "practice/Squad.h"
#include "practice/World.h"

// The lineup, the bench, firing, locks, what the players wear, and the drink jar.
namespace practice {

namespace {

// "1:201,2:305" as pairs of numbers; a key that stands twice counts once.
std::map<int, int> pairsOf(const Value& joined)
{
    std::map<int, int> pairs;
    for (const std::string& pair : text::split(joined.text(), ","))
        pairs[text::toInt(pair)] = text::toInt(pair.substr(pair.find(':') + 1));
    return pairs;
}

// --- The squad ---

Reply saveLineup(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    std::map<int, int> slotOf;
    const bool sound = std::ranges::all_of(pairsOf(asked["position"]), [&](const auto& pair) {
        const auto [slot, id] = pair;
        return slot >= 1 && slot <= 5 && !club.player(id).none() && slotOf.emplace(id, slot).second;
    });
    if (!sound)
        return squad::noSuchPlayer();
    for (Value player : club.players())
        player.set("position", slotOf[player["playerId"].integer()]);
    club.did("saveLineup");
    club.tellPlayers();
    return done();
}

Reply unlockSeat(Guest& guest, const Value&)
{
    constexpr int mostSeats = 2;
    Value team = guest.club.team();
    if (team["benchCount"].integer() >= mostSeats)
        return refused("106005");
    if (!guest.club.take(ConstantNames::Prop_ActivateBench, 1, "激活替补席"))
        return lacksItem();
    increase(team, "benchCount");
    return done();
}

Reply fire(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int id = asked["playerId"].integer();
    const Value player = club.player(id);
    if (player.none())
        return squad::noSuchPlayer();
    const Value listed = league::player(id);
    const bool limited = player["fromType"] == squad::timeLimited;
    if (matches::of(guest.server, club.id()))
        return squad::inMatch();
    if (squad::locked(club, id))
        return squad::isLocked();
    if (listed["grade"] == "X" && player["fromType"] == 0)
        return refused("106006");
    if (!limited && !squad::canSpare(club, player))
        return squad::tooFew();
    if (!market::listingOf(club, id).none())
        return market::stillListed();
    if (asked["todayPrice"] != listed["price"])
        return refused("101701");
    const int payout = limited ? 0 : firingPayout(listed["price"].integer(), league::injured(id), player["power"].integer());
    squad::letGo(club, id, "解雇球员");
    club.earn(funds, payout, "解雇球员");
    club.did("firePlayer");
    return done();
}

// Each request carries the whole new list. The password is asked for only where the club's settings want that.
Reply lock(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    Value kept = club.all["teamInfo"]["teamPwd"];
    const std::string settings = club.team()["config"].text();
    const bool wantsPassword = !settings.empty() && json::read(settings)["s11"].integer() != 0;
    if (asked["tp"] == 1 && kept["flag"] != 1)
        return refused("106007");
    if (asked["tp"] != 1) {
        if (wantsPassword && !secondPassword::opens(club, asked["pwd"].text()))
            return secondPassword::wrong();
        kept.set("isApplyReturn", 0);
    }
    kept.set("lockPlayers", asked["lockPlayers"].text());
    // Whom he has locked nobody may buy either.
    for (const Value& listing : market::listings(guest.server).copy())
        if (const int id = listing["playerId"].integer(); listing["teamId"] == club.id() && squad::locked(club, id)) {
            market::withdraw(guest.server, listing);
            chat::notify(club, league::player(id)["name"].text() + "锁定了，挂牌也撤回了。");
        }
    return done();
}

// --- Equipment ---

Reply owned(Guest& guest, const Value&)
{
    return {"MyEquiList", {{"myEquiList", guest.club.equipment()}}};
}

bool mayWear(const Club& club, int playerId, const Value& kind)
{
    const auto rank = [](const Value& grade) { // N counts as A
        const std::string letter = grade.text().substr(0, 1);
        return letter.empty() ? 0 : 1 + static_cast<int>(std::string("DCBASX").find(letter == "N" ? "A" : letter));
    };
    const std::string only = kind["playerId"].text();
    return (only.empty() || ("," + only + ",").find("," + std::to_string(playerId) + ",") != std::string::npos)
        && club.level() >= kind["grade"].integer() && rank(league::player(playerId)["grade"]) >= rank(kind["playerGrade"]);
}

Reply putOn(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const int playerId = asked["playerId"].integer();
    Value article = club.article(asked["id"].integer());
    if (article.none())
        return refused("106020");
    if (club.player(playerId).none())
        return squad::noSuchPlayer();
    const Value kind = league::article(article["equiId"].integer());
    if (!mayWear(club, playerId, kind))
        return refused("106021");
    for (Value other : club.equipment())
        if (other["playerId"] == playerId && league::article(other["equiId"].integer())["type"] == kind["type"])
            other.set("playerId", 0);
    article.set("playerId", playerId);
    club.did("wearEquipment");
    return done();
}

Reply takeOff(Guest& guest, const Value& asked)
{
    Value article = guest.club.article(asked["id"].integer());
    if (article.none())
        return refused("106020");
    article.set("playerId", 0);
    return done();
}

// --- The jar ---

void changeJar(const Club& club, int change)
{
    const int stock = club.all["bottle"].integer() + change;
    club.all.table()->set("bottle", stock);
    club.push(Service::PUSHTEAMDRINKCHANGE,
        {"DefaultData", {{"val", "0"}, {"flag", change < 0 ? 1 : 0}, {"gamedatetime", std::to_string(stock)}}});
}

// Starters drink first, and nobody during a match.
void drink(const Club& club)
{
    if (matches::of(club.server(), club.id()))
        return;
    const List<Value> players = club.players().copy();
    players.sort([](const Value& a, const Value& b) { return a["position"].integer() > b["position"].integer(); });
    int drunk = 0;
    for (Value player : players) {
        const int sip = std::clamp(100 - player["power"].integer(), 0, club.all["bottle"].integer() - drunk);
        increase(player, "power", sip);
        drunk += sip;
    }
    if (drunk == 0)
        return;
    changeJar(club, -drunk);
    club.tellPlayers();
}

// So that the manager reads one piece of news after the other.
void drinkSoon(const Club& club)
{
    club.server().later(3000, [club] { drink(club); });
}

// What it says goes out as a push, also a refusal.
Reply pour(Guest& guest, const Value& asked)
{
    constexpr int firstDrink = 125;
    constexpr int pointsOf[] {50, 150, 250, 150, 450, 750, 30, 90, 150, 10, 30, 50};
    const Club& club = guest.club;
    const std::map<int, int> drinks = pairsOf(asked["info"]);
    for (const auto& [item, count] : drinks)
        if (item < firstDrink || item >= firstDrink + int(std::size(pointsOf)) || count < 1 || club.owns(item) < count) {
            club.push(Service::PUSHTEAMDRINKCHANGE, lacksItem());
            return lacksItem();
        }
    int poured = 0;
    for (const auto& [item, count] : drinks) {
        club.take(item, count, "倒入饮料桶");
        poured += count * pointsOf[item - firstDrink];
    }
    changeJar(club, poured);
    club.did("pourDrink");
    drinkSoon(club);
    return done();
}

const OnDeed thirst([](const Club& club, const std::string& deed, int) {
    if (deed == "backFromMatch") // the next match may follow at once
        drink(club);
});
const OnLogin stillThirsty(drinkSoon); // he closed the game before they had drunk

const Refusals refusals
    = {{Service::ADDTEAMDRINK, [](int code) { return refused(std::to_string(code)).as(Service::PUSHTEAMDRINKCHANGE); }}};

const Answers answers = {
    {Service::SAVELINEUP, saveLineup},
    {Service::ACTIVEPOS, unlockSeat},
    {Service::FIREPLAYER, fire},
    {Service::UNORLOCKPLAYER, lock},
    {Service::MYEQU, owned},
    {Service::EQUUSE, putOn},
    {Service::EQUDOWN, takeOff},
    {Service::ADDTEAMDRINK, pour},
};

void setOfPlayer(Order& order)
{
    Value player = order.club.player(order.number(0));
    if (player.none())
        throw std::invalid_argument("the club has no such player");
    player.set(order.word(1), order.from(2));
    order.club.tellPlayers();
}

const Orders orders = {
    {"player", "PLAYER FIELD VALUE: of one of the squad, as power 40, position 0 or fromType 6", setOfPlayer},
};

}
}
