// The card album. kept("album"): "cards" are the PlayerCardData that the club holds, "stars" what it has collected of each
// player.
#include "practice/Cards.h"
#include "common/ConstantNames.h"
#include "common/stores/RookieConst.h"

#include "modules/collectPlayers/FusionRules.h"
#include "platform/Text.h"
#include "practice/World.h"

namespace practice {

namespace album {
namespace {

constexpr int mostStars = 5, opensAt = RookieConst::collectBtn;
constexpr int chanceOfAStarMore = 50;
constexpr double shareOfAStar = 0.01;
constexpr int bonusOfATeam = 40;
constexpr const char *noSuchCard = "103113", *noBetter = "103114";

Value of(const Club& club)
{
    Value album = club.kept("album");
    if (!album.has("cards")) {
        album.set("cards", List<Value>());
        album.set("stars", Value::emptyTable());
    }
    return album;
}

List<Value> cardsOf(const Club& club)
{
    return of(club)["cards"].list();
}

Value cardOf(const Club& club, int cardId)
{
    return cardsOf(club).find([cardId](const Value& card) { return card["cardId"] == cardId; });
}

int starsOf(const Club& club, const Value& playerId)
{
    return of(club)["stars"][playerId.text()].integer();
}

Value shown(const Club& club, const Value& card)
{
    Value copy = card.copy();
    copy.set("currCollectGrade", starsOf(club, card["playerId"]));
    return copy;
}

void spend(const Club& club, const Value& card, const std::string& why)
{
    cardsOf(club).remove(card);
    club.note("cards", card["playerId"].integer(), -1, card["grade"].integer(), why);
}

// --- The album ------------------------------------------------------------------------------------------------------

// Legends have no place in it; rookies have one, but a team is complete without them.
List<Value> pageOf(int teamId)
{
    List<Value> page;
    for (const Value& player : league::players())
        if (player["teamid"].integer() == teamId && player["grade"] != "X")
            page.push(player);
    return page;
}

List<Value> progressOf(const Club& club)
{
    std::map<int, int> collected, wanted;
    for (const Value& player : league::players()) {
        if (player["grade"] == "X" || player["grade"] == "N")
            continue;
        ++wanted[player["teamid"].integer()];
        if (starsOf(club, player["playerid"]) > 0)
            ++collected[player["teamid"].integer()];
    }
    List<Value> teams;
    for (const auto& [team, count] : collected)
        if (team >= ConstantNames::First_Team)
            teams.push({{"kxlTeamId", team}, {"isFinish", int(count == wanted[team])}, {"collectNum", count}});
    return teams;
}

Reply openAlbum(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    List<Value> players;
    for (const Value& player : pageOf(asked["kxlTeamId"].integer())) {
        const Value id = player["playerid"];
        const auto held = std::ranges::count_if(cardsOf(club), [&](const Value& card) { return card["playerId"] == id; });
        players.push({{"playerId", id}, {"grade", starsOf(club, id)}, {"cardNum", held}});
    }
    Value page {{"teamId", asked["kxlTeamId"].integer()}, {"playerCollectList", players}};
    if (asked["myColFlag"].integer() == 1)
        page.set("myColData", {{"teamId", club.id()}, {"collectList", progressOf(club)}});
    return {"TeamPlayerCollectData", page};
}

Reply allCollected(Guest& guest, const Value&)
{
    List<Value> players;
    const Ref<Table> stars = of(guest.club)["stars"].table();
    for (const auto& [id, grade] : *stars)
        players.push({{"playerId", text::toInt(id)}, {"grade", grade}});
    return {"TeamPlayerCollectData", {{"playerCollectList", players}}};
}

Reply listCards(Guest& guest, const Value& asked)
{
    constexpr int toFuse = 2, ofOnePlayer = 3;
    const int which = asked["tp"].integer();
    List<Value> cards;
    for (const Value& card : cardsOf(guest.club))
        if (which == toFuse ? card["grade"].integer() < mostStars : which != ofOnePlayer || card["playerId"] == asked["playerId"])
            cards.push(shown(guest.club, card));
    return {"TeamPlayerCardData", {{"teamId", guest.club.id()}, {"playerCardList", cards}}};
}

// --- Collecting -----------------------------------------------------------------------------------------------------

void tellBonus(const Club& club, int teamBonus)
{
    bool changed = club.team()["colTeamCap"].integer() != teamBonus;
    for (Value player : club.players()) {
        const double share = shareOfAStar * starsOf(club, player["playerId"]);
        if (player["colPlayCap"].number() == share)
            continue;
        player.set("colPlayCap", share);
        changed = true;
    }
    if (!changed)
        return;
    club.team().set("colTeamCap", teamBonus);
    club.push(Service::PLAYERCARD_CHANGE,
        {"TeamColCapData", {{"teamId", club.id()}, {"colTeamCap", teamBonus}, {"playerList", club.players()}}});
}

void countAlbum(const Club& club)
{
    const List<Value> teams = progressOf(club);
    const int complete = int(std::ranges::count_if(teams, [](const Value& team) { return team["isFinish"] == 1; }));
    const bool oneMore = complete * bonusOfATeam > club.team()["colTeamCap"].integer();
    tellBonus(club, complete * bonusOfATeam);
    if (!oneMore)
        return;
    club.push(Service::COLLECTPLAYER_PUSHCARDS, {"MyCollectKXLTeamData", {{"teamId", club.id()}, {"collectList", teams}}});
    club.did("completeTeam");
}

// A player who has just come gets the bonus of his stars.
const OnDeed newcomers([](const Club& club, const std::string&, int) {
    if (of(club)["stars"].table()->size() > 0)
        tellBonus(club, club.team()["colTeamCap"].integer());
});

Reply collect(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const Value card = cardOf(club, asked["cardId"].integer());
    if (card.none())
        return refused(noSuchCard);
    if (card["grade"].integer() <= starsOf(club, card["playerId"]))
        return refused(noBetter);
    spend(club, card, "收藏");
    of(club)["stars"].set(card["playerId"].text(), card["grade"]);
    countAlbum(club);
    club.did("collectCard");
    return done();
}

// --- Fusion ---------------------------------------------------------------------------------------------------------

Reply notFused(int code)
{
    return {"PlayerCardData", {{"errorId", code}}};
}

Reply fuse(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    List<Value> cards;
    int stars = 0;
    for (const std::string& id : text::split(asked["cardIds"].text(), ",")) {
        const Value card = cardOf(club, text::toInt(id));
        if (card.none() || card["grade"].integer() >= mostStars || cards.contains(card))
            return notFused(FusionRules::cannotBeFused);
        cards.push(card);
        stars += card["grade"].integer();
    }
    if (cards.count() != int(FusionRules::cards))
        return notFused(FusionRules::cannotBeFused);
    if (!club.pay(funds, FusionRules::cost, "球星卡融合"))
        return notFused(tooLittle(funds).fields["val"].integer());
    for (const Value& card : cards)
        spend(club, card, "融合");
    const List<Value> team
        = pageOf(ConstantNames::First_Team + guest.server.random(ConstantNames::Last_Team - ConstantNames::First_Team + 1));
    const Value made = cards::give(club, team[std::size_t(guest.server.random(team.count()))]["playerid"].integer(),
        stars / int(FusionRules::cards) + guest.server.chance(chanceOfAStarMore), "融合");
    club.did("fuseCards");
    return {"PlayerCardData", shown(club, made)};
}

// A beginning in three teams, and cards to go on with. No player of the roster is collected yet.
const OnReady beginning([](const Club& club) {
    if (club.level() < opensAt || club.neighbour())
        return;
    for (int team = 0; team < 3; ++team) {
        const List<Value> page = pageOf(ConstantNames::First_Team + team);
        for (int place = 0; place < 7 - 2 * team; ++place) {
            const Value id = page[std::size_t(place)]["playerid"];
            if (place % 2 == 0 && club.player(id.integer()).none())
                of(club)["stars"].set(id.text(), 2);
            cards::give(club, id.integer(), 1 + (place + team) % 3, "");
        }
    }
    cards::give(club, club.players().first()["playerId"].integer(), 3, "");
});

void collectAllButOne(Order& order)
{
    List<Value> page = pageOf(order.number(0));
    for (const Value& player : page)
        of(order.club)["stars"].set(player["playerid"].text(), 1);
    const Value last = page.find([](const Value& player) { return player["grade"] != "N"; })["playerid"];
    of(order.club)["stars"].table()->remove(last.text());
    order.said = last.text();
}

const Orders orders = {
    {"card", "PLAYER STARS: the club gets this card; says its id",
        [](Order& order) { order.said = cards::give(order.club, order.number(0), order.number(1), "活动")["cardId"].text(); }},
    {"album", "TEAM: all its players are collected but one; says his id", collectAllButOne},
};

const Refusals refusals = {{Service::COLLECT_FUSION, notFused}};

const Answers answers = {
    {Service::COLLECTPLAYER_TEAMID, openAlbum},
    {Service::COLLECT_PLAYERPID, listCards},
    {Service::COLLECT_PLAYERCARD, collect},
    {Service::COLLECT_FUSION, fuse},
    {Service::MYCOLLECTALLPLAYERS, allCollected},
};

}
}

Value cards::give(const Club& club, int playerId, int stars, const std::string& why)
{
    Value kept = album::of(club);
    increase(kept, "lastId");
    const Value card {{"cardId", kept["lastId"]}, {"playerId", playerId}, {"grade", stars}};
    kept["cards"].list().push(card);
    club.note("cards", playerId, 1, stars, why);
    return card;
}

Value cards::give(const Club& club, const std::string& card, const std::string& why)
{
    const std::vector<std::string> fields = text::split(card, ":");
    return give(club, text::toInt(fields.front()), text::toInt(fields.back()), why);
}

}
