#include "practice/match/Team.h"

#include "common/stores/TacticRules.h"
#include "common/stores/twins.h"
#include "platform/Text.h"
#include "practice/Bonuses.h"
#include "practice/League.h"
#include "practice/Leagues.h"
#include "practice/Matches.h"
#include "practice/Ratings.h"

#include <numeric>

namespace practice {

namespace {

constexpr const char* positions[] {"PG", "SG", "SF", "PF", "C"}; // from the smallest man to the tallest
constexpr int heightOfSlot[] {0, 0, 2, 4, 1, 3};

constexpr const char* tacticNames[2][9] {
    {"自由进攻", "内线强攻", "外线投射", "双塔掩护", "突破分球", "三角传切", "锋线冲击", "跑轰快攻", "高位挡拆"},
    {"自由防守", "禁区铁壁", "三二联防", "二三联防", "低位包夹", "半场盯人", "无限换防", "菱形联防", "全场紧逼"}};

// Each article helps whoever wears it, and the more the screens show that it adds to his figures. What a ready club of level 40
// wears makes it a fifth stronger.
double worthOfEquipment(int articles, double shownShare)
{
    return 0.015 * articles + 0.45 * std::log1p(5 * shownShare);
}

// Whatever raises a club's figures on the screens makes it stronger.
Athlete athleteOf(const Club& club, const Value& player)
{
    constexpr double ofPoints = 0.5; // of what rings and the album add on the screens
    Athlete made {.id = player["playerId"].integer(), .slot = player["position"].integer(), .stamina = player["power"].number()};
    made.card = league::player(made.id);
    made.healthy = !league::injured(made.id) || player["toolTime"].truth();
    made.rings = ratings::ringsOf(club, made.id);
    const List<Value> worn = ratings::wornBy(club, made.id);
    const ratings::Rating base = ratings::base(made.id), rings = ratings::ofRings(made.rings);
    const RatingRules::Ability more = ratings::aboveBase(club, made.id, worn);
    double share = 1 + player["colPlayCap"].number() + (made.slot == 0 && bonuses::runs(club, bonuses::fieryBench) ? 0.1 : 0);
    share += bonuses::runs(club, bonuses::blessing) ? 0.025 : 0;
    share += worthOfEquipment(worn.count(), (more.equAttack + more.equDefence) / (base.attack + base.defence));
    const double album = club.team()["colTeamCap"].number() / 2 / 5; // each side's half, for the five on court
    made.attack = base.attack * share + more.otherAttack + ofPoints * (rings.attack + album);
    made.defence = base.defence * share + more.otherDefence + ofPoints * (rings.defence + album);
    return made;
}

}

double Athlete::fit(int atSlot) const
{
    double best = 0.2;
    for (const std::string& position : text::split(card["position"].text(), "/")) {
        const auto height = std::find(std::begin(positions), std::end(positions), position) - std::begin(positions);
        best = std::max(best, 1 - 0.2 * double(std::abs(height - heightOfSlot[atSlot])));
    }
    return best;
}

double Athlete::freshness() const
{
    return std::max(0.2, power() >= 60 ? (100 + power()) / 200 : power() / 75);
}

double Athlete::use(int atSlot) const
{
    return (attack + defence) * fit(atSlot) * freshness();
}

Team::Team(const Club& club)
    : club(club)
    , id(club.id())
{
    for (const Value& player : club.players())
        squad.push_back(athleteOf(club, player));
    combinations = squad::combinationsOf(club);
    const auto isStar = [](const Athlete& one) { return one.card["grade"] == "X" || one.card["grade"].text().starts_with("S"); };
    if (talent(talents::allStars) && std::ranges::count_if(squad, isStar) >= 5)
        strength *= 1.1;
    if (talent(talents::winningRun) && matches::runOf(club) >= 2)
        strength *= factor(talents::winningRun);
    if (!club.neighbour())
        schooling = leagues::factor(club, LeagueConst::scouts);
    // A lineup with a gap is filled from the bench.
    for (int slot = 1; slot <= 5; ++slot)
        if (std::ranges::find(squad, slot, &Athlete::slot) == squad.end())
            if (Athlete* const best = bestFor(slot))
                best->slot = slot;
    // Who is injured plays only when nobody else can.
    for (Athlete& one : squad)
        if (Athlete* const best = one.slot > 0 && !one.healthy ? bestFor(one.slot) : nullptr)
            std::swap(one.slot, best->slot);
    for (const Athlete& one : squad)
        if (one.slot > 0)
            morale = std::min(100, morale + int(one.rings[RingWorth::morale]));
    for (const Value& learned : club.all["tactics"].list())
        if (learned["stat"] == 1)
            tactic[learned["type"] == 1 ? attack : defence] = learned["tactics"].integer();
}

int Team::score() const
{
    return std::accumulate(periods.begin(), periods.end(), 0);
}

Athlete* Team::find(int playerId)
{
    const auto found = std::ranges::find(squad, playerId, &Athlete::id);
    return found == squad.end() ? nullptr : &*found;
}

Athlete& Team::at(int slot)
{
    return squad.at(std::ranges::find(squad, slot, &Athlete::slot) - squad.begin());
}

Athlete* Team::bestFor(int slot, const std::function<bool(const Athlete&)>& among)
{
    const auto besideHisTwin = [this, slot](const Athlete& one) {
        const Athlete* const twin = find(twinOf(one.id));
        return twin && twin->slot > 0 && twin->slot != slot;
    };
    Athlete* best = nullptr;
    for (Athlete& one : squad)
        if (one.mayComeOn() && !besideHisTwin(one) && among(one) && (!best || one.use(slot) > best->use(slot)))
            best = &one;
    return best;
}

int Team::gradeOf(Play play, int tacticId) const
{
    if (tacticId < 1 || tacticId > 8)
        return 0;
    if (computer) // he knows them all, the better the higher his club is
        return std::min(5, 1 + club.team()["grade"].integer() / 10);
    const auto same = [&](const Value& one) { return one["type"] == play + 1 && one["tactics"] == tacticId; };
    return std::clamp(club.all["tactics"].list().find(same)["grade"].integer(), 0, 6);
}

std::string Team::tacticName(Play play) const
{
    return tacticNames[play][tactic[play]];
}

// A coach's id is ten times his attack tactic and his defence tactic. He helps while the team plays his way.
std::string Team::coaches() const
{
    int helps[2] {}; // 2: the head coach, 1: an assistant
    for (const Value& coach : club.all["coaches"].list())
        if (const int coachId = coach["coachId"].integer(); coach["stat"] == 1) {
            const int rank = coach["office"] == 2 ? 2 : 1;
            helps[attack] += coachId / 10 == tactic[attack] ? rank : 0;
            helps[defence] += coachId % 10 == tactic[defence] ? rank : 0;
        }
    return std::to_string(helps[attack]) + "," + std::to_string(helps[defence]);
}

double Team::worth(const Athlete& athlete, Play play) const
{
    double boost = 0; // in percent; the effects begin with the tallest man
    const auto& effects = play == attack ? TacticRules::attackEffect : TacticRules::defendEffect;
    if (const int grade = gradeOf(play, tactic[play]))
        boost = effects[tactic[play] - 1][4 - heightOfSlot[athlete.slot]] * TacticRules::tacticalGrade[grade - 1] / 100.0;
    return (play == attack ? athlete.attack : athlete.defence) * athlete.fit(athlete.slot) * athlete.freshness()
        * (1 + boost * (boost > 0 ? schooling : 1) / 100);
}

// Computer teams are as strong as their mode makes them.
double Team::together(Play play) const
{
    for (const squad::Combination& combination : combinations) {
        const auto plays
            = [&](const Athlete& one) { return one.slot > 0 && std::ranges::count(combination.members, one.id) > 0; };
        if (!computer && std::ranges::count_if(squad, plays) >= 3)
            return 1 + (play == attack ? combination.attack : combination.defence);
    }
    return 1;
}

double Team::worth(Play play) const
{
    double sum = 0;
    for (const Athlete& one : squad)
        if (one.slot > 0)
            sum += worth(one, play);
    const char coach = coaches()[play == attack ? 0 : 2];
    const double coached = coach == '2' ? 1.08 : coach == '1' ? 1.05 : 1;
    const double schooled = tactic[play] ? factor(play == attack ? talents::attackTactics : talents::defenceTactics) : 1;
    const double urged = (play == attack ? roaring : drilled) > 0 ? 1.15 : 1;
    return sum * strength * coached * schooled * together(play) * (0.95 + morale / 1000.0) * urged;
}

}
