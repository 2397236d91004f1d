// How players and clubs are rated.
#include "common/Global.h"
#include "common/stores/Equ.h"
#include "common/stores/Player.h"
#include "common/stores/Prop.h"
#include "common/stores/RingWorth.h"
#include "common/stores/Talent.h"
#include "common/stores/vireoTable.h"
#include "platform/Text.h"

#include <cmath>

// Rows 0 to 16 are the fixed combinations. ClubBonus may put one more row behind them while it
// rates a club, so this table changes at run time and code that wants only the fixed ones must
// stop at VIREO_TEAM_NUM.
std::vector<Player::VireoTeam> Player::vireoPlayer = vireoTable<VireoTeam>();

namespace {

using Rating = Player::Rating;
using Factors = RatingRules::Factors;
constexpr auto whole = RatingRules::whole;

constexpr int ownTeam = 100; // the group of a club's own three-player team
constexpr int manyTopPlayers = 215; // the talent that rewards them
constexpr int activityBonus = 300; // a service

// Leaving the list out means the own club's talents; a list that is there but empty means a club
// without talents.
std::string worthOf(int talent, const Player::OrOwn<TeamTalentData>& talents)
{
    return talents ? Talent::getTalentInfo(talent, *talents) : Talent::getTalentInfo(talent);
}

Factors factorsOf(const Player::OrOwn<TeamTalentData>& talents)
{
    Factors factors;
    factors.learn([&](int talent) { return text::toInt(worthOf(talent, talents)); });
    return factors;
}

// Works on its own copy of the factors, so getAbilityByPlayer can still use the ones without
// equipment afterwards.
Factors wearing(Factors factors, const List<Ref<EquiData>>& articles)
{
    for (const Ref<EquiData>& article : articles)
        for (const std::string& effect : Equ::getEffect(article->equiId))
            factors.wear(effect, article->grade);
    return factors;
}

RatingRules::Person personOf(const PlayerData& row, std::optional<int> favourite)
{
    // A favourite that is passed in wins, even 0, which stands for none. The own club's is read
    // only when nothing was passed, and 0 is used before the club is loaded.
    const int liked = favourite ? *favourite : Global::myTeamInfo ? *Global::myTeamInfo->talentTeamId : 0;
    // Both tests are needed, because isSamePlayer is false for one and the same id and true only
    // for a star and his X player.
    RatingRules::Person person {.base = {double(row.attrCap), double(row.guaCap)},
        .honour = row.playerType,
        .favourite = liked != 0 && (liked == row.playerid || Player::isSamePlayer(liked, row.playerid))};
    if (const Ref<PlayerCapData> sums = Player::getPlayerCapData(row.playerid)) {
        const PlayerCapData& s = *sums;
        // The order is all that ties a value to its meaning here, so it has to match the figures
        // of RatingRules::Person. Without a row of sums they keep their defaults.
        person.figures = {double(s.pts), double(s.fgm), double(s.ftm), double(s.threePm), double(s.ast), double(s.reb),
            double(s.stl), double(s.blk), double(s.min), double(s.to), double(s.pf)};
    }
    return person;
}

List<Ref<TeamGroupData>> groupsOr(const Player::OrOwn<TeamGroupData>& groups)
{
    return groups ? *groups : Player::teamInfo ? Player::teamInfo->teamGroupList : List<Ref<TeamGroupData>>();
}

Ref<TeamGroupData> groupOf(int id, const List<Ref<TeamGroupData>>& groups)
{
    return groups.find([id](const Ref<TeamGroupData>& group) { return group->groupId == id; });
}

// The commas around the id keep 12 from being found inside ",112,".
bool isIn(const Player::VireoTeam& team, int playerId)
{
    return team.player.find("," + std::to_string(playerId) + ",") != std::string::npos;
}

// Looks at the players of a club one after the other for what raises the whole club: the first combination with three of
// them on court, and many top players. A club's own team, once it is formed, takes the place of all fixed combinations.
class ClubBonus {
public:
    explicit ClubBonus(const List<Ref<TeamGroupData>>& groups)
        : groups_(groups)
    {
        // The own team counts only with its flag at 1 and with players named in it. Otherwise
        // first_ stays 0 and see() tries the fixed rows.
        const Ref<TeamGroupData> own
            = groups.find([](const Ref<TeamGroupData>& group) { return group->groupId == ownTeam && group->flag == 1; });
        if (!own || (*own->playerId).empty())
            return;
        // Cuts off the own team of a club rated earlier, so that the new one lands at index 17
        // each time. The table is shared by all, so the results of one ClubBonus must be read
        // before another is built.
        Player::vireoPlayer.resize(Player::VIREO_TEAM_NUM);
        // The shares are 0 because an own team adds nothing by itself: its whole worth comes from
        // jg and fs of the club's record.
        Player::vireoPlayer.push_back({18, "," + *own->playerId + ",", 0, 0, ownTeam});
        first_ = Player::VIREO_TEAM_NUM;
    }

    void see(const TeamPlayerData& entry, const PlayerData& row)
    {
        // Counted before the way out below, so players on the bench and those seen after a
        // combination was found still count as top players.
        topPlayers_ += Player::getPlayerGradeNum(row.grade) > 4;
        if (chosen_ >= 0 || entry.position <= 0)
            return;
        // With first_ at 0 the loop runs from 16 down to 0; with an own team both ends are 17 and
        // only that row is tried. Should one player complete two combinations at once, the one
        // further down the table wins.
        const int last = first_ == 0 ? Player::VIREO_TEAM_NUM - 1 : first_;
        for (int team = last; team >= first_ && chosen_ < 0; --team)
            if (isIn(Player::vireoPlayer[team], entry.playerId) && ++onCourt_[team] == 3)
                chosen_ = team;
    }

    Ref<TeamGroupData> group() const { return chosen_ < 0 ? nullptr : groupOf(Player::vireoPlayer[chosen_].tid, groups_); }
    Rating ofCombination(double attack, double defence) const
    {
        if (chosen_ < 0)
            return {};
        const Player::VireoTeam& team = Player::vireoPlayer[chosen_];
        const Ref<TeamGroupData> trained = group();
        // The table holds shares and the record holds percent, hence the division. With a base
        // attack of 5000, an ad of 0.03 and a jg of 2 the bonus is 5000 * (0.03 + 0.02) = 250.
        // Without a record only the table's share counts.
        const double jg = trained ? *trained->jg : 0, fs = trained ? *trained->fs : 0;
        return {whole(attack * (team.ad + jg / 100)), whole(defence * (team.cd + fs / 100))};
    }
    Rating ofTopPlayers(double attack, double defence, const Player::OrOwn<TeamTalentData>& talents) const
    {
        // It takes five top players or more, and a talent whose worth is any text but "0"; how
        // high that worth is does not matter, the bonus is a tenth of the base either way.
        if (topPlayers_ <= 4 || worthOf(manyTopPlayers, talents) == "0")
            return {};
        return {whole(attack * 0.1), whole(defence * 0.1)};
    }

private:
    List<Ref<TeamGroupData>> groups_;
    int first_ = 0; // of the combinations that count
    int onCourt_[Player::VIREO_TEAM_NUM + 1] {};
    int chosen_ = -1;
    int topPlayers_ = 0;
};

}

int Player::getPos(int slot, int id)
{
    struct Fit {
        const char* position;
        int fit;
    };
    // One row for each court slot, best fit first. The search below stops at the first position
    // the player has, so this order is what gives a man of several positions his best value: one
    // who plays SF and PF gets 60 in slot 1, not 40.
    constexpr Fit fits[5][5] {
        {{"PG", 100}, {"SG", 80}, {"SF", 60}, {"PF", 40}, {"C", 20}},
        {{"SF", 100}, {"SG", 80}, {"PF", 80}, {"PG", 60}, {"C", 60}},
        {{"C", 100}, {"PF", 80}, {"SF", 60}, {"SG", 40}, {"PG", 20}},
        {{"SG", 100}, {"SF", 80}, {"PG", 80}, {"PF", 60}, {"C", 40}},
        {{"PF", 100}, {"SF", 80}, {"C", 80}, {"SG", 60}, {"PG", 40}},
    };
    if (slot == 0)
        return 0;
    const Ref<PlayerData> row = getSingleKXLPlayer(id);
    if (row && slot >= 1 && slot <= 5)
        for (const auto& [position, fit] : fits[slot - 1])
            if (row->position.find(position) != std::string::npos)
                return fit;
    // Reached by an unknown player, a slot outside 0 to 5 and a position that no entry names; all
    // of them count as a full fit.
    return 100;
}

Player::Rating Player::equPlayer(
    int id, const OrOwn<EquiData>& worn, const OrOwn<TeamTalentData>& talents, std::optional<int> favourite)
{
    const Ref<PlayerData> row = getSingleKXLPlayer(id);
    if (!row)
        return {};
    // An empty list that is passed in rates him without equipment; only a missing one brings in
    // what he wears in the own club.
    const List<Ref<EquiData>> articles = worn ? *worn : Equ::getMyEqu(Equ::allTypes, id);
    return personOf(*row, favourite).full(wearing(factorsOf(talents), articles));
}

Player::Ability Player::getAbilityByPlayer(
    int id, const OrOwn<EquiData>& worn, const OrOwn<TeamTalentData>& talents, std::optional<int> favourite)
{
    const Ref<PlayerData> row = getSingleKXLPlayer(id);
    if (!row)
        return {};
    const Factors learned = factorsOf(talents);
    const List<Ref<EquiData>> articles = worn ? *worn : Equ::getMyEqu(Equ::allTypes, id);
    // The factors go in twice, with talents alone and with the articles on top, so that the share
    // of the equipment can be told from the rest.
    return personOf(*row, favourite).aboveBase(learned, wearing(learned, articles));
}

// Adds up the players first and then takes the bonuses of the whole club from the finished sums.
// The parts stay apart in the result: attack and defence hold neither the bonuses nor the rings,
// so a caller who wants the full strength has to add them.
Player::TeamRating Player::getAllCount(const OrOwn<TeamPlayerData>& entries, const OrOwn<TeamTalentData>& talents,
    const OrOwn<EquiData>& equipment, const OrOwn<TeamGroupData>& groups, std::optional<int> favourite,
    const OrOwn<PlayerRingData>& rings)
{
    TeamRating sum;
    ClubBonus club(groupsOr(groups));
    for (const Ref<TeamPlayerData>& entry : entries ? *entries : myPlayers) {
        const Ref<PlayerData> row = getSingleKXLPlayer(entry->playerId);
        // A player the catalogue does not know is left out altogether, also from the count of top
        // players and from the combinations.
        if (!row)
            continue;
        sum.baseAttack += row->attrCap;
        sum.baseDefence += row->guaCap;
        const List<Ref<EquiData>> worn = Equ::getMyEqu(Equ::allTypes, entry->playerId, equipment ? *equipment : Equ::myEquList);
        const Rating rating = equPlayer(entry->playerId, worn, talents, favourite);
        sum.attack += whole(rating.attack);
        sum.defence += whole(rating.defence);
        club.see(*entry, *row);
    }
    // Both bonuses are shares of the bare catalogue sums, not of the ratings with equipment and
    // talents, and so must wait until the loop is through.
    const Rating combination = club.ofCombination(sum.baseAttack, sum.baseDefence);
    const Rating top = club.ofTopPlayers(sum.baseAttack, sum.baseDefence, talents);
    sum.bonusAttack = top.attack + combination.attack;
    sum.bonusDefence = top.defence + combination.defence;
    // Rings that are passed in count only together with entries. If either is missing, the own
    // club's rings are used, so whoever rates another club has to give both.
    const Rating aura = getRingAttDef(entries ? rings : std::nullopt);
    sum.ringAttack = aura.attack;
    sum.ringDefence = aura.defence;
    return sum;
}

// Splits the same strength by where it comes from. Unlike getAllCount it holds each base value at
// RatingRules::lowest or above, so the two base sums can differ when a player lies below that.
Player::AbilitySource Player::getTeamAbilitySource(const OrOwn<TeamPlayerData>& entries, const OrOwn<TeamTalentData>& talents,
    const OrOwn<EquiData>& equipment, const OrOwn<TeamGroupData>& groups)
{
    AbilitySource sum;
    ClubBonus club(groupsOr(groups));
    for (const Ref<TeamPlayerData>& entry : entries ? *entries : myPlayers) {
        const Ref<PlayerData> row = getSingleKXLPlayer(entry->playerId);
        if (!row)
            continue;
        sum.baseAttack += std::max<double>(row->attrCap, RatingRules::lowest);
        sum.baseDefence += std::max<double>(row->guaCap, RatingRules::lowest);
        const List<Ref<EquiData>> worn = Equ::getMyEqu(Equ::allTypes, entry->playerId, equipment ? *equipment : Equ::myEquList);
        // No favourite is passed, so the own club's applies here even when the entries are those
        // of another club.
        const Ability ability = getAbilityByPlayer(entry->playerId, worn, talents);
        sum.equAttack += whole(ability.equAttack);
        sum.equDefence += whole(ability.equDefence);
        sum.otherAttack += whole(ability.otherAttack);
        sum.otherDefence += whole(ability.otherDefence);
        club.see(*entry, *row);
    }
    const Rating combination = club.ofCombination(sum.baseAttack, sum.baseDefence);
    sum.groupAttack = combination.attack;
    sum.groupDefence = combination.defence;
    const Rating top = club.ofTopPlayers(sum.baseAttack, sum.baseDefence, talents);
    // Only the bonus for many top players lands here. What talents do for the single player is not
    // part of it.
    sum.talentAttack = top.attack;
    sum.talentDefence = top.defence;
    if (const Ref<TeamGroupData> group = club.group())
        sum.groupPlayers = group->playerId;
    return sum;
}

// Looks at all players of the club, on court or not, which makes this a list of what could be
// formed, not of what is active.
std::vector<int> Player::getVireoTeam()
{
    std::vector<int> groups;
    for (int team = 0; team < VIREO_TEAM_NUM; ++team) {
        std::vector<int> members;
        for (const Ref<TeamPlayerData>& entry : myPlayers) {
            const int id = entry->playerId;
            // A star and his X player may both stand in a combination's list, but they are one
            // person and fill only one of the three places.
            if (isIn(vireoPlayer[team], id)
                && std::none_of(members.begin(), members.end(), [id](int member) { return isSamePlayer(member, id); }))
                members.push_back(id);
        }
        if (members.size() >= 3)
            groups.push_back(vireoPlayer[team].tid);
    }
    return groups;
}

void Player::updateVireo(int groupId, int attack, int defence)
{
    // The empty argument picks the own club's records. The row is changed in place, so the next
    // rating sees the new percentages; a group without a record is passed over.
    if (const Ref<TeamGroupData> group = groupOf(groupId, groupsOr({}))) {
        group->jg = attack;
        group->fs = defence;
    }
}

Player::Shown Player::getMyAttAndDef()
{
    // A rating of 1200 with a bonus of 85 reads 1200+85, and without a bonus just 1200. The rings
    // are not part of either number.
    const auto shown
        = [](double sum, double bonus) { return text::ofNumber(sum) + (bonus > 0 ? "+" + text::ofNumber(bonus) : ""); };
    const TeamRating rating = getAllCount();
    return {shown(rating.attack, rating.bonusAttack), shown(rating.defence, rating.bonusDefence)};
}

Player::Rating Player::getPlayerCardAbility(const Ref<TeamData>& club, const OrOwn<TeamPlayerData>& entries)
{
    const Ref<TeamData> rated = club ? club : Global::myTeamInfo;
    // The club's card value is shared evenly between attack and defence: 90 gives 45 to each.
    // Every player then adds his base times his own colPlayCap.
    const double half = rated ? *rated->colTeamCap / 2.0 : 0;
    Rating sum {half, half};
    for (const Ref<TeamPlayerData>& entry : entries ? *entries : myPlayers)
        if (const Ref<PlayerData> row = getSingleKXLPlayer(entry->playerId)) {
            sum.attack += whole(row->attrCap * *entry->colPlayCap);
            sum.defence += whole(row->guaCap * *entry->colPlayCap);
        }
    return sum;
}

Player::Rating Player::getSingleCard(int id, const Ref<TeamData>& club, const OrOwn<TeamPlayerData>& entries)
{
    const List<Ref<TeamPlayerData>> all = entries ? *entries : myPlayers;
    const Ref<TeamData> rated = club ? club : Global::myTeamInfo;
    // His share of the club's half, so that the shares of all players together make up what
    // getPlayerCardAbility starts from: 90 with ten players gives 4.5. The test for an empty list
    // keeps the division from running into zero.
    const double part = rated && !all.empty() ? *rated->colTeamCap / (2.0 * all.count()) : 0;
    const Ref<TeamPlayerData> entry = all.find([id](const Ref<TeamPlayerData>& entry) { return entry->playerId == id; });
    const Ref<PlayerData> row = getSingleKXLPlayer(id);
    // Someone who is not among the entries still gets the even share, only without a part of his
    // own.
    if (!entry || !row)
        return {part, part};
    return {whole(row->attrCap * *entry->colPlayCap) + part, whole(row->guaCap * *entry->colPlayCap) + part};
}

Player::Rating Player::getRingAttDef(const OrOwn<PlayerRingData>& rings, const std::optional<std::vector<Stamina>>& stamina)
{
    Rating sum;
    for (const Ref<PlayerRingData>& ring : rings ? *rings : Prop::myRingList) {
        const Ref<PlayerRingConfigData> config = Prop::ringConfigListObj[ring->ringId];
        // Among the own rings those that nobody wears are skipped. A list that is passed in is
        // taken as it is, whoever its rings belong to.
        if (!config || (!rings && ring->ringPlayerId == 0))
            continue;
        // Grade 1 gives the bare baseVal. With a baseVal of 10 and an increVal of 3, grade 4 gives
        // 10 + 3 * 3 = 19.
        Rating more = RingWorth::rating(config->ringType, config->baseVal + (ring->ringGrade - 1) * config->increVal);
        if (stamina)
            for (const Stamina& wearer : *stamina)
                if (wearer.pId == ring->ringPlayerId) {
                    // Stamina works as a percentage: a wearer at 50 brings half of the ring's
                    // worth. A wearer who is missing from the list keeps the full worth.
                    more.attack = whole(wearer.power) * more.attack / 100;
                    more.defence = whole(wearer.power) * more.defence / 100;
                    break;
                }
        sum.attack += more.attack;
        sum.defence += more.defence;
    }
    // Rounded once, on the sums, with halves going up.
    return {std::floor(sum.attack + 0.5), std::floor(sum.defence + 0.5)};
}

int Player::getRingPower(int id, int power)
{
    int more = 0;
    for (const Ref<PlayerRingData>& ring : Prop::myRingListObj[id])
        if (ring->ringId == RingWorth::staminaRing)
            more = text::toInt(more + (2.4 + 1.6 * (ring->ringGrade - 1)));
    return power + more;
}

Player::Rating Player::getActAttDef(const std::optional<std::vector<int>>& ids)
{
    // Without this service running the result stays at zero, whichever players are asked for.
    const bool runs = std::any_of(Prop::myService.begin(), Prop::myService.end(),
        [](const Ref<ServiceData>& service) { return service->type == activityBonus; });
    Rating sum;
    const auto add = [&](int id) {
        if (const Ref<PlayerData> row = getSingleKXLPlayer(id)) {
            // Rounded up for each player, so even a small value brings at least 1: 90 * 0.025 =
            // 2.25 becomes 3. Rounding the sum instead would give less.
            sum.attack += std::ceil(row->attrCap * 0.025);
            sum.defence += std::ceil(row->guaCap * 0.025);
        }
    };
    if (runs && ids)
        std::for_each(ids->begin(), ids->end(), add);
    else if (runs)
        for (const Ref<TeamPlayerData>& entry : myPlayers)
            add(entry->playerId);
    return sum;
}

Player::Rating Player::getCoachAttDef(const Optional<std::string>& coaches)
{
    if (!coaches.present())
        return {100, 100};
    const std::vector<std::string> parts = text::split(*coaches, ",");
    // The first place is the attack coach's and the second the defence coach's: "0" leaves 100, 2
    // gives 108 and other entries 105, so "2,0" comes out as 108 and 100.
    const auto percent = [&](std::size_t place) {
        const std::string part = place < parts.size() ? parts[place] : "";
        return part == "0" ? 100 : text::toNumber(part) == 2 ? 108 : 105;
    };
    return {double(percent(0)), double(percent(1))};
}

std::string Player::getTeamCapSource()
{
    if (!Global::myTeamInfo)
        return "";
    const TeamData& club = *Global::myTeamInfo;
    std::string tip = Global::word("salayCapTips");
    // Each part takes two neighbouring places in the text, first the colour and then the number,
    // which is why the calls go up in steps of two.
    const auto fill = [&](int place, bool red, int part) {
        tip = text::replacedOnce(tip, "{" + std::to_string(place) + "}", red ? "#ff0000" : "#ffffff");
        tip = text::replacedOnce(tip, "{" + std::to_string(place + 1) + "}", std::to_string(part));
    };
    // Shows only what the grade adds above 4000: a priceGrade of 4500 appears as 500.
    fill(1, club.grade == 50, club.priceGrade - 4000);
    fill(3, club.priceFk == 1000, club.priceFk);
    fill(5, club.priceLeager == 700, club.priceLeager);
    fill(7, club.priceTalent == 150, club.priceTalent);
    fill(9, club.priceSNS > 0, club.priceSNS);
    fill(9, club.priceSNS == 50, club.priceSNS); // only when the text names the part twice
    if (Global::lang == "zh-cn")
        fill(11, false, 0);
    return tip;
}
