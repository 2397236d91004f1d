// What happens at the side of the court: substitutions, tactics, time-outs and items.
#include "common/ConstantNames.h"
#include "platform/Text.h"
#include "practice/match/Game.h"

namespace practice {

namespace {

constexpr int roar = 111, boos = 112, clipboard = 113, spy = ConstantNames::Prop_SpyOnTactics;
constexpr int playsAnItemWorks = 20;

struct Item {
    int id;
    const char* told; // behind the club
    int stamina = 0;
    bool forOne = false;
};
constexpr Item items[] {{roar, "在场边一声咆哮，20个回合内进攻提升！"}, {boos, "带起满场嘘声，对方的罚球要小心了。"},
    {clipboard, "用战术板重排站位，20个回合内防守提升！"}, {spy, "派人看清了对方的战术。"},
    {128, "给全队发了运动饮料，每人恢复5点体力。", 5}, {129, "给全队发了运动饮料，每人恢复10点体力。", 10},
    {130, "给全队发了运动饮料，每人恢复20点体力。", 20}, {131, "递上一瓶矿泉水，一名球员恢复10点体力。", 10, true},
    {132, "递上一瓶矿泉水，一名球员恢复25点体力。", 25, true}, {133, "递上一瓶矿泉水，一名球员恢复50点体力。", 50, true}};

std::string placeOf(const Athlete& athlete)
{
    return text::ofNumber(athlete.id) + (athlete.slot > 0 ? ":true" : ":false");
}

}

void Game::swap(Team& team, Athlete& one, Athlete& other)
{
    const std::string first = placeOf(one), second = placeOf(other);
    std::swap(one.slot, other.slot);
    event("pk_update_pos", team.id, first, second);
}

void Game::replaceFouledOut(Team& team, Athlete& athlete)
{
    const auto rested = [this, &team](const Athlete& one) { return !needsRest(team, one); };
    Athlete *const best = team.bestFor(athlete.slot, rested), *const any = team.bestFor(athlete.slot);
    Athlete& substitute = best ? *best : any ? *any : athlete;
    event("pk_pf", team.id, placeOf(athlete), placeOf(substitute));
    std::swap(athlete.slot, substitute.slot);
}

void Game::changeTactic(Team& team, Team::Play play, int tacticId)
{
    team.tactic[play] = tacticId;
    event("pk_tactics", team.id, text::ofNumber(tacticId), text::ofNumber(play + 1));
}

// Morale comes back towards the middle, above all for those who called it.
void Game::timeOut(Team* team)
{
    paused_ = true;
    run_ = {};
    for (Team* const side : {&home, &away}) {
        side->morale = std::min(100, (side->morale * 2 + 50) / 3 + (side == team ? 10 : 0));
        for (Athlete& one : side->squad)
            one.stamina = std::min(100.0, one.stamina + (team ? 1 : 3 + side->talent(talents::halfTime)));
    }
    if (team)
        ++team->timeOuts;
    const Team& lower = home.id < away.id ? home : away;
    event("pk_sleep", team ? team->id : 0, text::ofNumber(lower.morale), text::ofNumber(otherThan(lower).morale));
}

bool Game::isMatchItem(int item)
{
    return std::ranges::count(items, item, &Item::id) > 0;
}

std::string Game::resultOf(int item)
{
    return std::ranges::find(items, item, &Item::id)->told;
}

void Game::useItem(Team& team, int item, int playerId)
{
    const Item& used = *std::ranges::find(items, item, &Item::id);
    if (item == roar)
        team.roaring = playsAnItemWorks;
    if (item == clipboard)
        team.drilled = playsAnItemWorks;
    if (item == boos)
        otherThan(team).booed = 2 * playsAnItemWorks;
    if (item == spy)
        otherThan(team).seenThrough = 2 * playsAnItemWorks; // his coach does not know yet
    for (Athlete& one : team.squad)
        if (!used.forOne || one.id == playerId)
            one.stamina = std::min(100.0, one.stamina + used.stamina);
    event("pk_props", team.id, text::ofNumber(team.id) + used.told);
}

// --- Coaches who act by themselves ------------------------------------------------------------------------------------

// Before the last quarter a coach keeps out whoever has one foul more than there were quarters.
bool Game::inFoulTrouble(const Team& team, const Athlete& one) const
{
    return period_ < quarters && one.pf > period_ && !wantsFouls(team);
}

bool Game::needsRest(const Team& team, const Athlete& one) const
{
    return inFoulTrouble(team, one) || (period_ < quarters && one.tired());
}

// Who should rest, and for whom; and who has only stood in for a better man. A tired star is still better than most.
std::vector<std::pair<Athlete*, Athlete*>> Game::restsFor(Team& team)
{
    std::vector<std::pair<Athlete*, Athlete*>> rests;
    for (int slot = 1; slot <= 5; ++slot) {
        Athlete& out = team.at(slot);
        Athlete* const in = team.bestFor(slot, [&](const Athlete& one) {
            return one.fit(slot) >= 0.8 && !needsRest(team, one)
                && std::ranges::count(rests, &one, &std::pair<Athlete*, Athlete*>::second) == 0;
        });
        if (!in)
            continue;
        const double coming = in->attack * in->freshness() * in->fit(slot), going = out.attack * out.freshness() * out.fit(slot);
        if (coming > going || inFoulTrouble(team, out) || (needsRest(team, out) && going < 1.3 * coming))
            rests.emplace_back(&out, in);
    }
    return rests;
}

// Who is behind takes the one that suits his five best.
int Game::newTactic(Team& team, Team::Play play)
{
    const int now = team.tactic[play];
    if (team.score() >= otherThan(team).score())
        return (now + dice_.upTo(7) - 1) % 8 + 1;
    std::map<double, int> byWorth;
    for (int id = 1; id <= 8; ++id) {
        team.tactic[play] = id;
        byWorth[team.worth(play)] = id;
    }
    team.tactic[play] = now;
    return byWorth.rbegin()->second;
}

void Game::coach(Team& team)
{
    if (!team.computer)
        return;
    const bool overrun = run_.club != team.id && run_.points >= 8;
    if (overrun && team.timeOuts < timeOutsAllowed && dice_.chance(0.5))
        return timeOut(&team);
    const double whim = dice_.share();
    if (whim < 0.03) {
        const auto play = dice_.chance(0.5) ? Team::attack : Team::defence;
        if (const int next = newTactic(team, play); next != team.tactic[play] && team.seenThrough == 0)
            changeTactic(team, play, next);
    } else if (whim < 0.04 && team.score() < otherThan(team).score())
        useItem(team, dice_.chance(0.5) ? roar : boos);
    else if (whim > 0.93)
        if (const auto rests = restsFor(team); !rests.empty())
            swap(team, *rests[0].first, *rests[0].second);
}

// Who came on for one man may stand where another belongs.
void Game::sortOut(Team& team)
{
    for (int slot = 1; slot < 5; ++slot)
        for (int next = slot + 1; next <= 5; ++next)
            if (Athlete& one = team.at(slot), &other = team.at(next);
                one.use(next) + other.use(slot) > one.use(slot) + other.use(next))
                swap(team, one, other);
}

// One event for both sides. A viewer tells whose list is whose by the players of the first, so that must hold one whom the
// other side lacks.
void Game::changeLinesAtBreak()
{
    std::vector<std::string> lists;
    std::vector<Team*> changed;
    int first = 0;
    for (Team* const team : {&home, &away}) {
        if (team->attended)
            continue;
        std::string list;
        for (const auto& [out, in] : restsFor(*team))
            if (!otherThan(*team).find(out->id)) {
                list += text::ofNumber(out->id) + ":" + text::ofNumber(in->id) + ",";
                std::swap(out->slot, in->slot);
            }
        if (list.empty())
            continue;
        first = first ? first : team->id;
        lists.push_back(list);
        changed.push_back(team);
    }
    if (!lists.empty())
        event(lists.size() > 1 ? lists[1] : "", first, lists[0]);
    for (Team* const team : changed)
        if (!team->computer)
            sortOut(*team);
    event("pk_sys_tip", 0);
}

}
