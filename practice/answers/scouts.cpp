// The scouts. kept("scout"): the club's offer, as MarketData with its end; kept("scoutLog"): signings with friends.
#include "common/ConstantNames.h"
#include "common/stores/RookieConst.h"
#include "modules/scouts/ScoutConst.h"
#include "practice/HotNumbers.h"
#include "practice/Signing.h"
#include "practice/Talents.h"
#include "practice/World.h"

namespace practice {

namespace {

constexpr double offerLasts = 30 * 60'000;

bool lists(const Value& ids, const Value& id)
{
    return ("," + ids.text()).find("," + id.text() + ",") != std::string::npos;
}

int cheapestOnBench(const Club& club)
{
    std::set<int> salaries;
    for (const Value& one : club.players())
        if (one["position"] == 0)
            salaries.insert(one["buyPrice"].integer());
    return salaries.empty() ? 0 : *salaries.begin();
}

// The guide has the club sign one of them and then fire its cheapest substitute. That has to be another man, and the club
// must be able to pay them all meanwhile.
std::pair<int, int> guidedPrices(const Club& club)
{
    const int most = std::min(club.team()[funds].integer(), club.salaryCap() - club.salaries());
    return {std::min(most, cheapestOnBench(club) + 1), most};
}

// In this place of the offer, and in no other.
void putIn(std::vector<int>& players, int& place, int player)
{
    if (const auto there = std::ranges::find(players, player); there != players.end())
        std::swap(place, *there);
    else
        place = player;
}

// The first of them, whom the guide points at, is better than the weakest of the five and plays his place: so the lesson of
// substitutions brings him on.
void fitIn(const Club& club, std::vector<int>& players, int least, int most)
{
    Value weakest;
    for (const Value& one : club.players())
        if (one["position"].integer() > 0 && (weakest.none() || one["buyPrice"].integer() < weakest["buyPrice"].integer()))
            weakest = one;
    const int better = std::max(least, weakest["buyPrice"].integer() * 5 / 4);
    const int found = signing::draw(club.server(), 1, better, most, club, weakest["position"].integer()).front();
    if (league::player(found)["price"].integer() <= most)
        putIn(players, players.front(), found);
}

// The mystery player costs what he is worth, so nobody gains by firing him at once; but he may be dearer than the others. Of
// the dearest there are so few that it would always be the same one.
constexpr int dearEnough = 1200;

void newOffer(const Club& club)
{
    PracticeServer& server = club.server();
    const int usual = 400 + 25 * club.level();
    const bool guided = club.team()["helpStep"].integer() <= RookieConst::scouts;
    const auto [least, most] = guided ? guidedPrices(club) : std::pair {usual / 5, usual};
    const int talent = talents::worth(club, talents::goodScout);
    const bool oneMore = talent > 0 && server.chance(talent);
    std::vector<int> players = signing::draw(server, oneMore ? 6 : 5, least, most, club);
    if (guided)
        fitIn(club, players, least, most);
    else {
        const int above = std::min(most, dearEnough);
        putIn(players, players.back(), signing::draw(server, 1, above + 1, above * 3 / 2, club).front());
    }
    Value offer = club.kept("scout");
    offer.set("players", signing::joined(players));
    offer.set("mystic", std::to_string(players.back()));
    offer.set("mysticPrice", league::player(players.back())["price"]);
    offer.set("sign", "");
    offer.set("signNum", 0);
    offer.set("ends", server.now() + offerLasts);
}

double timeLeft(const Club& club)
{
    return std::floor(club.server().left(club.kept("scout")["ends"].number(), offerLasts));
}

Reply offerOf(const Club& club)
{
    if (!club.kept("scout").has("ends") || timeLeft(club) <= 0)
        newOffer(club);
    Value offer = club.kept("scout").copy();
    offer.table()->remove("ends");
    offer.set("time", timeLeft(club));
    offer.set("teamId", club.id());
    offer.set("teamName", club.name());
    return {"MarketData", offer};
}

Reply ownOffer(Guest& guest, const Value& asked)
{
    if (asked["flag"].integer() == 1 && guest.club.take(ConstantNames::Prop_ScoutRecallCard, 1, "召回球探")) {
        newOffer(guest.club);
        guest.club.did("scoutRecall");
    }
    if (guest.club.team()["helpStep"].integer() > RookieConst::scouts) // the day's mission is a visit of his own
        guest.club.did("viewScouts");
    return offerOf(guest.club);
}

Reply friendsOffer(Guest& guest, const Value& asked)
{
    const Club other = clubs::of(guest.server, asked["friendTeamId"].integer());
    return other ? offerOf(other).as(Service::FREEMARKET) : refused("104601");
}

void log(const Club& club, const Club& other, const Value& playerId, int price)
{
    List<Value> lines;
    lines.push({{"friendTeamId", other.id()}, {"friendTeamName", other.name()}, {"playerId", playerId}, {"price", price},
        {"createTime", club.server().date()}});
    for (const Value& older : club.kept("scoutLog")["lines"].list())
        if (lines.size() < 30)
            lines.push(older);
    club.kept("scoutLog").set("lines", lines);
}

bool mutualFriends(const Club& club, const Club& other)
{
    return club.friends().find([&](const Value& one) { return one["teamId"] == other.id(); })["type"] == 2;
}

Reply signPlayer(Guest& guest, const Value& asked)
{
    const Club& club = guest.club;
    const Club owner = asked.has("teamId") ? clubs::of(guest.server, asked["teamId"].integer()) : club;
    const bool own = owner == club;
    if (!owner || (!own && !mutualFriends(club, owner)))
        return refused("102103");
    Value offer = owner.kept("scout");
    const Value id = asked["playerId"];
    if (timeLeft(owner) <= 0 || !lists(offer["players"], id) || lists(offer["sign"], id))
        return refused("102101");
    if (const auto refusal = signing::stalePrice(asked))
        return *refusal;
    const bool takesCard
        = !own && (timeLeft(owner) > ScoutConst::freeSeconds * 1000 || offer["signNum"].integer() >= ScoutConst::MAX_SIGNNUM);
    if (takesCard && (asked["useProp"].integer() != 1 || club.owns(ConstantNames::Prop_ScoutCallMake) < 1))
        return lacksItem();
    const int price = (offer["mystic"] == id ? offer["mysticPrice"] : asked["todayPrice"]).integer();
    if (const auto refusal = signing::sign(club, id.integer(), price, price, "球探签约"))
        return *refusal;
    if (takesCard)
        club.take(ConstantNames::Prop_ScoutCallMake, 1, "好友球探签约");
    offer.set("sign", offer["sign"].text() + id.text() + ",");
    increase(offer, "signNum");
    if (offer["mystic"] == id)
        offer.set("mystic", ""); // the secret is out
    if (!own) {
        log(club, owner, id, price);
        log(owner, club, id, price);
    }
    club.did("scoutSign");
    return done();
}

const OnHotNumbers nextOffer([](const Club& club, List<Value>& numbers) {
    numbers.push({{"id", 1}, {"time", club.kept("scout").has("ends") ? std::max(0.0, timeLeft(club)) : 0}});
});

const Orders orders = {
    {"scout", "FIELD VALUE: of the club's offer: players 12,13, | mystic 13 | mysticPrice | sign | signNum | seconds (left)",
        [](Order& order) {
            offerOf(order.club);
            if (order.word(0) == "seconds")
                order.club.kept("scout").set("ends", order.server.now() + 1000.0 * order.number(1));
            else
                order.club.kept("scout").set(order.word(0), order.word(1));
        }},
};

const Answers answers = {
    {Service::FREEMARKET, ownOffer},
    {Service::VIEWOTHERSCOUT, friendsOffer},
    {Service::SIGNPLAYER, signPlayer},
    {Service::SCOUTSLOGLIST,
        [](Guest& guest, const Value&) {
            return Reply {"LogMarketFdListData",
                {{"teamId", guest.club.id()}, {"LogMarketFdList", guest.club.kept("scoutLog")["lines"].list()}}};
        }},
    {Service::DELSERVICE,
        [](Guest& guest, const Value& asked) {
            OnUnfollow::run(guest.club, asked["key"].integer());
            return nothing;
        }},
};

}
}
