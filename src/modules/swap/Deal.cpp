#include "modules/swap/Deal.h"

#include "common/Global.h"
#include "common/stores/Player.h"
#include "common/stores/legendFirst.h"
#include "common/util/ObjUtil.h"
#include "platform/Text.h"

namespace swapping {

namespace {

Figures figuresOf(const Side& side, int playerId)
{
    const Ref<PlayerData> known = Player::getSingleKXLPlayer(playerId);
    const Ref<SwapPlayerData> entry = side.player(playerId);
    const int salary = entry ? entry->buyPrice : 0;
    return known ? Figures {int(known->attrCap), int(known->guaCap), salary, int(known->price)} : Figures {.salary = salary};
}

void count(Figures& sum, const Figures& one, int times)
{
    sum.attack += times * one.attack;
    sum.defence += times * one.defence;
    sum.salary += times * one.salary;
    sum.price += times * one.price;
}

}

Offer readOffer(std::string_view text)
{
    Offer offer;
    for (const int id : text::integers(text))
        if (std::ranges::count(offer, id) == 0)
            offer.push_back(id);
    return offer;
}

std::string offerText(const Offer& offer)
{
    std::vector<std::string> ids;
    for (const int id : offer)
        ids.push_back(std::to_string(id));
    return text::join(ids, ",");
}

int valueOf(const Offer& offer)
{
    int value = 0;
    for (const int id : offer)
        if (const Ref<PlayerData> known = Player::getSingleKXLPlayer(id))
            value += known->price;
    return value;
}

// --- A side ---------------------------------------------------------------------------------------------------------

double Side::id() const
{
    return ObjUtil::toNumber(club->teamId);
}

bool Side::offers(int playerId) const
{
    return std::ranges::count(offer, playerId) > 0;
}

Ref<SwapPlayerData> Side::player(int playerId) const
{
    return club->player.find([playerId](const Ref<SwapPlayerData>& one) { return one->playerId == playerId; });
}

std::vector<Ref<SwapPlayerData>> Side::squad() const
{
    std::vector<Ref<SwapPlayerData>> sorted(club->player.begin(), club->player.end());
    std::ranges::stable_sort(sorted, [](const auto& a, const auto& b) { return a->buyPrice > b->buyPrice; });
    legendFirst(sorted, [](const auto& one) { return one->playerId; });
    return sorted;
}

// --- The table ------------------------------------------------------------------------------------------------------

Deal::Deal(const SwapTeamList& room)
    : own {room.home, readOffer(*room.homePlayer)}
    , other {room.away, readOffer(*room.awayPlayer)}
{
    if (own.id() != Global::myTeamId && other.id() == Global::myTeamId)
        std::swap(own, other);
    onlooker = own.id() != Global::myTeamId;
}

bool Deal::take(const SwapMoveData& push)
{
    const bool atHome = ObjUtil::toNumber(push.home) == own.id();
    Side &home = atHome ? own : other, &away = atHome ? other : own;
    if (ObjUtil::toNumber(push.home) != home.id() || ObjUtil::toNumber(push.away) != away.id())
        return false;
    const Offer first = readOffer(*push.homePlayer), second = readOffer(*push.awayPlayer);
    const bool changed = !std::ranges::is_permutation(first, home.offer) || !std::ranges::is_permutation(second, away.offer);
    home.offer = first;
    away.offer = second;
    home.agreed = !changed && !onlooker && *push.homeOk == 1;
    away.agreed = !changed && !onlooker && *push.awayOk == 1;
    return changed;
}

std::optional<Deal::Fault> Deal::check() const
{
    const auto squadAfter = [this](const Side& side) {
        return side.club->player.count() - int(side.offer.size()) + int(opposite(side).offer.size());
    };
    const auto getsTwin = [this](const Side& side) {
        return std::ranges::any_of(opposite(side).offer, [&](int id) { return side.player(id) && !side.offers(id); });
    };
    const auto worth = [this](const Side& side) -> double {
        return &side == &own ? Global::myTeamInfo->moneyFP + Global::totalMarketPrice : *side.club->moneyFP + now(side).price;
    };
    const auto timeLimited = [](const Side& side) {
        return std::ranges::count_if(side.club->player, [](const auto& one) { return *one->fromType == Player::timeLimited; });
    };
    const std::pair<const char*, std::function<bool(const Side&)>> rules[] {
        {"NoSwapPlayer", [](const Side& side) { return side.offer.empty(); }},
        {"SwapOverfull", [](const Side& side) { return side.offer.size() > mostOffered; }}, // more than the pans can show
        {"SwapHasSamePlayer", getsTwin},
        {"SwapPlayerMoney", [&](const Side& side) { return worth(side) < leastWorth; }},
        {"SwapNoMoneyPay",
            [&](const Side& side) { return *side.club->moneyFP + valueOf(side.offer) < valueOf(opposite(side).offer); }},
        {"SwapPlayerLess", [&](const Side& side) { return squadAfter(side) - timeLimited(side) < fewestPlayers; }},
        {"SwapPlayerMore", [&](const Side& side) { return squadAfter(side) > Global::initMaxPlayer + *side.club->benchCount; }},
    };
    for (const auto& [word, brokenBy] : rules)
        for (const Side* const side : {&own, &other})
            if (brokenBy(*side))
                return Fault {word, side == &own};
    return {};
}

Figures Deal::now(const Side& side)
{
    Figures sum;
    for (const Ref<SwapPlayerData>& one : side.club->player)
        count(sum, figuresOf(side, one->playerId), 1);
    return sum;
}

Figures Deal::after(const Side& side) const
{
    Figures sum = now(side);
    for (const int id : side.offer)
        count(sum, figuresOf(side, id), -1);
    for (const int id : opposite(side).offer)
        count(sum, figuresOf(opposite(side), id), 1);
    return sum;
}

}
