#include "common/stores/newClubStars.h"
#include "common/stores/twins.h"
#include "modules/league/WarConst.h"
#include "platform/Text.h"
#include "practice/Bonuses.h"
#include "practice/Matches.h"
#include "practice/Squad.h"
#include "practice/Talents.h"
#include "practice/World.h"

// What each item does when it is used.
namespace practice {

namespace {

constexpr double anHour = 3600 * 1000.0;

// One use of an item by a club. An effect says no by a refusal, and then the item stays in the bag.
struct Use {
    const Club& club;
    int item;
    int playerId;
    std::string why;

    Value player() const { return club.player(playerId); }
};
using Effect = std::function<Reply(const Use&)>;

Reply noSuchPlayer()
{
    return refused("100704");
}

Reply doneSaying(const std::string& text)
{
    return {"DefaultData", {{"val", "0"}, {"gamedatetime", text}}};
}

// --- Stamina ---

// Who is on the court has nothing of it before the match is over.
Reply refresh(const Club& club, const List<Value>& players, int points)
{
    if (matches::of(club.server(), club.id()))
        return refused("100715");
    if (std::ranges::all_of(players, [](const Value& one) { return one["power"].integer() >= 100; }))
        return refused("100705");
    const int regained = talents::raised(points, talents::worth(club, talents::specialists));
    for (Value player : players)
        player.set("power", std::min(100, player["power"].integer() + regained));
    club.tellPlayers();
    return done();
}

Effect refreshAll(int points)
{
    return [points](const Use& use) { return refresh(use.club, use.club.players(), points); };
}

Effect refreshOne(int points)
{
    return [points](const Use& use) { return use.player().none() ? noSuchPlayer() : refresh(use.club, {use.player()}, points); };
}

// --- Services ---

List<Value> servicesOf(const Club& club)
{
    const List<Value> running;
    const Ref<Table> ends = club.kept("services").table();
    for (const auto& [type, end] : *ends)
        if (end.number() > club.server().now())
            running.push({{"type", text::toInt(type)}, {"stopTime", end.number() - club.server().now()}});
    return running;
}

Effect service(double hours)
{
    return [=](const Use& use) {
        bonuses::extend(use.club, use.item, hours * anHour);
        return done();
    };
}

// --- Money and packs ---

Effect pack(const char* money, int amount, std::vector<std::pair<int, int>> items = {})
{
    return [=](const Use& use) {
        std::vector<std::string> got;
        if (amount > 0)
            got.push_back(money == funds ? "资金" + std::to_string(amount) + "万" : "积分" + std::to_string(amount));
        use.club.earn(money, amount, use.why);
        for (const auto& [item, count] : items) {
            use.club.give(item, count, use.why);
            got.push_back(league::item(item)["name"].text() + "×" + std::to_string(count));
        }
        return doneSaying("获得" + text::join(got, "、"));
    };
}

// --- The club and its players ---

Reply forgetLosses(const Use& use)
{
    if (use.club.team()["allLoss"].integer() == 0)
        return refused("100706");
    use.club.team().set("allLoss", std::max(0, use.club.team()["allLoss"].integer() - 10)); // the client counts by itself
    return done();
}

Reply exchangeStar(const Use& use)
{
    const auto isStar = [](const Value& one) { return std::ranges::count(newClubStars, one["playerId"].integer()) > 0; };
    const Value old = use.club.players().find(isStar);
    if (old.none() || !isStar({{"playerId", use.playerId}}) || !use.player().none())
        return refused("100707");
    use.club.release(old["playerId"].integer(), use.why);
    use.club.sign(
        use.playerId, league::player(use.playerId)["price"].integer(), use.why, {{"position", old["position"]}, {"fromType", 0}});
    if (Value twin = use.club.player(twinOf(use.playerId)); old["position"].truth() && !twin.none()) {
        twin.set("position", 0);
        squad::fillCourt(use.club);
    }
    const Value star = league::player(use.playerId);
    return league::plays(star, old["position"].integer())
        ? done()
        : doneSaying(star["shortName"].text() + "来了！去球场给他换个合适的位置吧。");
}

// It works until midnight, and a second one adds nothing.
Reply treat(const Use& use)
{
    if (use.player().none() || !league::injured(use.playerId) || use.player()["toolTime"].truth())
        return noSuchPlayer();
    const std::string now = use.club.server().date();
    use.player().set("toolTime", now.substr(0, now.find(' ')) + " 24:00:00");
    use.club.tellPlayers();
    return done();
}

const OnNewDay treatmentsEnd([](PracticeServer& server) {
    for (const Club& club : clubs::all(server))
        for (const List<Value>& players : {club.players(), squad::room(club)})
            for (const Value& player : players)
                if (player.has("toolTime")) {
                    player.table()->remove("toolTime");
                    club.tellPlayers();
                }
});

Reply renewContract(const Use& use)
{
    if (use.player().none())
        return noSuchPlayer();
    const Value row = league::player(use.playerId);
    use.player().set("buyPrice", row["price"]);
    use.club.tellPlayers();
    return doneSaying(row["shortName"].text() + "的新工资是" + row["price"].text() + "万");
}

Reply paintFace(const Use& use)
{
    if (use.player().none())
        return noSuchPlayer();
    use.player().set("faceId", 1 + use.club.server().random(10));
    use.player().set("faceTime", PracticeServer::date(use.club.server().now() + PracticeServer::aDay));
    use.club.tellPlayers();
    return done();
}

const std::map<int, Effect> effects = {
    {115, service(1)},
    {119, refreshAll(100)},
    {120, service(1)},
    {138, service(8)},
    {117, pack(funds, 100)},
    {118, pack(funds, 1000)},
    {121, pack(funds, 0, {{303, 4}, {306, 1}})},
    {123, pack(funds, 0, {{304, 4}, {306, 2}})},
    {124, pack(funds, 2000)},
    {163, pack(funds, 3000, {{305, 3}, {307, 3}})},
    {239, pack(points, 50)},
    {233, pack(points, 20)},
    {242, pack(funds, 500, {{303, 2}})},
    {140, pack(funds, 20, {{301, 2}})},
    {164, pack(funds, 0, {{128, 10}, {129, 10}, {126, 10}})},
    {165, pack(funds, 0, {{111, 5}, {112, 5}, {114, 5}, {128, 5}, {129, 5}})},
    {125, refreshAll(5)},
    {126, refreshAll(15)},
    {127, refreshAll(25)},
    {128, refreshAll(5)},
    {129, refreshAll(10)},
    {130, refreshAll(20)},
    {222, refreshAll(2)},
    {131, refreshOne(10)},
    {132, refreshOne(25)},
    {133, refreshOne(50)},
    {134, refreshOne(10)},
    {135, refreshOne(30)},
    {136, refreshOne(50)},
    {137, forgetLosses},
    {146, [](const Use&) { return done(); }},
    {147, exchangeStar},
    {162, treat},
    {200, paintFace},
    {308, renewContract},
};

Reply effectOf(const Use& use)
{
    const Ref<Match> match = matches::of(use.club.server(), use.club.id());
    if (match && Game::isMatchItem(use.item)) {
        const std::string code = match->useItem(use.club.id(), use.item, use.playerId);
        return code.empty() ? doneSaying("您" + Game::resultOf(use.item)) : refused(code);
    }
    const auto effect = effects.find(use.item);
    return effect == effects.end() ? refused("100708") : effect->second(use);
}

Reply useItem(const Club& club, int item, int playerId)
{
    if (club.owns(item) < 1)
        return lacksItem();
    const Reply reply = effectOf({club, item, playerId, "使用" + league::item(item)["name"].text()});
    if (reply.fields["val"] == "0") {
        club.take(item, 1, "使用");
        club.did("useItem");
    }
    return reply;
}

Reply rename(Guest& guest, const Value& asked)
{
    if (clubs::named(guest.server, asked["teamName"]))
        return refused("100709");
    if (!guest.club.take(110, 1, "球队改名"))
        return lacksItem();
    guest.club.team().set("teamName", asked["teamName"].text());
    guest.club.did("rename");
    return done();
}

Reply exchangeBadges(Guest& guest, const Value&)
{
    constexpr int prizes[] = {108, 208, 408, 508, 608};
    if (!guest.club.take(WarConst::badge, WarConst::badgesAnArticle, "兑换装备"))
        return refused("100712");
    guest.club.giveEquipment(prizes[guest.server.random(5)], "联盟战兑换");
    return done();
}

Reply runningServices(Guest& guest, const Value&)
{
    return {"MyServiceList", {{"myServiceList", servicesOf(guest.club)}}};
}

const Answers answers = {
    {Service::PROPSERVICELIST, runningServices},
    {Service::USEPROP,
        [](Guest& guest, const Value& asked) {
            return useItem(guest.club, asked["propsId"].integer(), asked["playerId"].integer());
        }},
    {Service::HALLOWEEN_USE,
        [](Guest& guest, const Value& asked) { return useItem(guest.club, 200, asked["playerId"].integer()); }},
    {Service::CHANGENAME, rename},
    {Service::LEAGUEPK_GETREWARD, exchangeBadges},
};

const OnLoad withServices([](const Club& club, Value& load) { load["otherData"].set("myServiceList", servicesOf(club)); });

const Orders orders = {
    {"service", "TYPE MINUTES: a timed bonus runs; the client sees it when it next asks",
        [](Order& order) { bonuses::extend(order.club, order.number(0), order.number(1) * 60000.0); }},
    {"stamina", "POINTS: of every player of the club",
        [](Order& order) {
            for (Value player : order.club.players())
                player.set("power", std::clamp(order.number(0), 0, 100));
            order.club.tellPlayers();
        }},
};

}
}
