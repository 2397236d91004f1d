#include "practice/match/Game.h"

#include "common/Service.h"
#include "common/stores/TacticRules.h"
#include "platform/Text.h"

namespace practice {

namespace {

constexpr int lastPeriod = 6;
constexpr int playsAQuarter = 50, playsAnOvertime = 20;
constexpr int steeredPlays = 14; // at the end of a period, for a wish

enum Kind {
    andOne = 0, // these seven for two points, and again for three
    assistedAndOne,
    basket,
    assistedBasket,
    fouledMiss,
    blocked,
    miss,
    forThree,
    turnover = 14,
    steal,
    charge,
    foul,
    tipOff, // and those that begin the periods 2 to 6
    finalWhistle = 24,
    fromTheLine,
    board,
};

// The keys of the client's commentary, by kind of play.
struct Keys {
    int firstTemplate, templates, phrases;
};
constexpr Keys keys[] {{1, 2, 10}, {3, 2, 10}, {5, 2, 11}, {7, 2, 9}, {9, 3, 10}, {12, 2, 10}, {14, 2, 10}, {16, 2, 10},
    {18, 2, 10}, {20, 2, 10}, {22, 2, 10}, {24, 2, 10}, {26, 2, 10}, {28, 2, 10}, {30, 2, 10}, {32, 2, 13}, {34, 2, 10},
    {36, 2, 10}, {1, 8}, {1, 8}, {1, 8}, {1, 8}, {1, 7}, {1, 6}, {1, 9}, {1, 9}, {1, 12}};
constexpr int templatesWithoutDefender[] {6, 14, 21, 28};

constexpr double shareOfThrees[] {0, 0.42, 0.34, 0.04, 0.46, 0.16}; // by slot

struct Figure {
    const char* attr;
    int Athlete::*count;
    int spotlight; // each time that he has so many more
};
constexpr Figure figures[] {{"PTS", &Athlete::pts, 10}, {"REB", &Athlete::reb, 10}, {"AST", &Athlete::ast, 6},
    {"STL", &Athlete::stl, 3}, {"BLK", &Athlete::blk, 3}, {"TO", &Athlete::to, 0}, {"PF", &Athlete::pf, 0}};

auto byAverage(const char* figure)
{
    return [figure](const Athlete& one) { return 0.3 + one.card[figure].number(); };
}

void cheer(Team& team, int change)
{
    team.morale = std::clamp(team.morale + change, 0, 100);
}

List<Value> staminaOf(const Team& team)
{
    const List<Value> list;
    for (const Athlete& one : team.squad)
        list.push({{"playerId", one.id}, {"power", std::round(one.stamina)}});
    return list;
}

Value wornRings(const Team& team)
{
    const List<Value> worn;
    for (const Value& ring : team.club.rings())
        if (std::ranges::any_of(team.squad, [&](const Athlete& one) { return one.slot > 0 && ring["ringPlayerId"] == one.id; }))
            worn.push(ring);
    return {{"ringList", worn}};
}

}

Game::Game(const Club& homeClub, const Club& awayClub, unsigned seed, Wishes wishes, Tell tell)
    : home(homeClub)
    , away(awayClub)
    , dice_(seed)
    , wishes_(wishes)
    , tell_(std::move(tell))
{
}

void Game::next()
{
    if (std::exchange(paused_, false))
        return event("pk_info", 0, text::ofNumber(home.id) + "和" + text::ofNumber(away.id) + "的球员回到场上，比赛继续");
    if (!std::exchange(welcomed_, true))
        return event(
            "pk_info", 0, text::ofNumber(home.id) + "坐镇主场，迎战" + text::ofNumber(away.id) + "，比赛马上开始！", "1");
    if (period_ == 0)
        return beginPeriod();
    if (played_ == plays_)
        return endPeriod();

    ++played_;
    if (owed_.count > 0)
        freeThrows();
    else if (loose_) {
        describe(board);
        rebound();
    } else
        possession();
    const bool dead = owed_.count == 0 && !loose_;
    if (played_ == plays_ && !(dead && mayEnd()))
        ++plays_;
    tire(home);
    tire(away);
    tellPlay();
    if (dead && played_ < plays_)
        coach(attackers());
}

// --- Periods --------------------------------------------------------------------------------------------------------

void Game::beginPeriod()
{
    if (++period_ > 1)
        changeLinesAtBreak();
    played_ = 0;
    plays_ = period_ <= quarters ? playsAQuarter : playsAnOvertime;
    homeBall_ = period_ != 2 && period_ != 3; // the commentary gives the tip-off to the home club
    for (Team* const team : {&home, &away}) {
        team->periods.push_back(0);
        if (const int percent = period_ == 1 && team == &home ? team->talent(talents::homeVoice)
                : period_ == quarters                         ? team->talent(talents::closingTime)
                                                              : 0) {
            team->strength *= 1 + percent / 100.0;
            afterPlay_.push_back([this, team] { event("pk_match", team->id); });
        }
        for (Athlete& one : team->squad)
            if (period_ == quarters + 1 && one.slot > 0)
                one.stamina = std::max(one.stamina, double(team->talent(talents::secondWind)));
    }
    describe(tipOff + period_ - 1);
    tellPlay();
}

void Game::endPeriod()
{
    if (period_ == 2 && !std::exchange(rested_, true))
        return timeOut(nullptr);
    if (period_ < quarters || home.score() == away.score())
        return beginPeriod();
    over_ = true;
    describe(finalWhistle);
    tellPlay();
}

// --- Wishes ---------------------------------------------------------------------------------------------------------

// A period that would end against a wish gets one more play.
bool Game::mayEnd() const
{
    const int lead = home.score() - away.score();
    if (period_ < quarters)
        return true;
    if (period_ < std::min(quarters + wishes_.overtimes, lastPeriod))
        return lead == 0;
    if (wishes_.winner)
        return wishes_.winner == home.id ? lead > 0 : lead < 0;
    return period_ < lastPeriod || lead != 0;
}

// What the attackers must score now for a wish to come true; nothing while luck may have its way.
std::optional<int> Game::wishedPoints()
{
    const int behind = defenders().score() - attackers().score();
    const int slack = period_ >= quarters && plays_ - played_ < steeredPlays ? 0 : 8;
    if (period_ < std::min(quarters + wishes_.overtimes, lastPeriod) && wishes_.overtimes > 0) {
        if (slack > 0 && std::abs(behind) < slack)
            return {};
        return behind == 4 ? 2 : std::clamp(behind, 0, 3);
    }
    if (story && slack > 0) {
        const int lead = story(period_, played_), missing = behind + (homeBall_ ? lead : -lead);
        if (std::abs(missing) > 2 && dice_.chance(0.75))
            return missing > 0 ? 2 + dice_.chance(0.2) : 0;
        return {};
    }
    if (wishes_.winner == attackers().id && behind >= slack)
        return 2 + dice_.chance(0.3);
    if (wishes_.winner == defenders().id && behind <= 3 - slack)
        return 0;
    return {};
}

bool Game::wantsFouls(const Team& team) const
{
    return std::ranges::count_if(team.squad, [](const Athlete& one) { return one.pf >= Athlete::foulLimit; }) < wishes_.foulOuts;
}

// --- Plays ----------------------------------------------------------------------------------------------------------

// Coaches who act by themselves do not look for the tactic that answers the other side's.
double Game::edge()
{
    constexpr double usualRatio = 2.4, ofAnswer = 1.05;
    const int attacking = attackers().tactic[Team::attack], defending = defenders().tactic[Team::defence];
    const double attack = attackers().worth(Team::attack) * attackers().factor(talents::shooting)
        * (attackers().score() < defenders().score() ? attackers().factor(talents::neverGiveUp) : 1)
        * (TacticRules::answers(TacticRules::attacksAgainst, attacking, defending) ? ofAnswer : 1);
    const double defence = defenders().worth(Team::defence)
        * (TacticRules::answers(TacticRules::defencesAgainst, defending, attacking) ? ofAnswer : 1);
    return std::clamp(0.17 * std::log(attack / defence / usualRatio), -0.2, 0.2);
}

void Game::possession()
{
    if (wantsFouls(defenders()) && dice_.chance(0.15 * wishes_.foulOuts) && dice_.chance(0.8))
        return defensiveFoul();
    if (const std::optional<int> wished = wishedPoints())
        return shoot(wished);
    const double luck = dice_.share() * (1 + 2 * edge()) * attackers().factor(talents::teamwork);
    if (luck < 0.05 * defenders().factor(talents::steals))
        loseBall(steal);
    else if (luck < 0.08)
        loseBall(turnover);
    else if (luck < 0.095)
        loseBall(charge);
    else if (luck < 0.135)
        defensiveFoul();
    else
        shoot({});
}

void Game::loseBall(int kind)
{
    describe(kind);
    Athlete& handler = kind == charge ? fouler(attackers()) : pick(attackers(), byAverage("to"));
    role("jg", attackers(), handler);
    credit(attackers(), handler, "TO");
    if (kind != turnover) {
        Athlete& defender = pick(defenders(), byAverage("stl"));
        role("fs", defenders(), defender);
        if (kind == steal)
            credit(defenders(), defender, "STL");
        else
            credit(attackers(), handler, "PF");
        cheer(defenders(), 2);
    }
    cheer(attackers(), -2);
    homeBall_ = !homeBall_;
}

void Game::defensiveFoul()
{
    describe(foul);
    Athlete& defender = fouler(defenders());
    role("jg", attackers(), shooter());
    role("fs", defenders(), defender);
    credit(defenders(), defender, "PF");
}

void Game::shoot(std::optional<int> wished)
{
    Athlete& athlete = shooter();
    const bool three = wished > 0 ? wished == 3 : dice_.chance(shareOfThrees[athlete.slot]);
    const bool made = wished ? wished > 1 : dice_.chance((three ? 0.39 : 0.55) + edge());
    const bool fouled = wished ? wished == 1 : dice_.chance(made ? 0.07 : three ? 0.04 : 0.2);
    const bool assisted = made && dice_.chance((three ? 0.7 : 0.52) * attackers().factor(talents::assists));
    const bool stopped = !made && !fouled && dice_.chance((three ? 0.05 : 0.2) * defenders().factor(talents::blocks));
    const int points = three ? 3 : 2;

    const int kind = made ? (fouled ? andOne : basket) + assisted : fouled ? fouledMiss : stopped ? blocked : miss;
    describe(kind + (three ? forThree : 0));
    role("jg", attackers(), athlete);
    Athlete& defender = fouled ? fouler(defenders())
        : stopped              ? pick(defenders(), byAverage("blk"))
                               : defenders().at(athlete.slot);
    if (kind != assistedBasket && std::ranges::count(templatesWithoutDefender, play_.round["id"].integer()) == 0)
        role("fs", defenders(), defender);

    if (made || !fouled) {
        ++athlete.fga;
        athlete.threePa += three;
        athlete.streak = made ? std::max(athlete.streak, 0) + 1 : std::min(athlete.streak, 0) - 1;
        if (const int streak = std::abs(athlete.streak); streak >= 3)
            afterPlay_.push_back([=, this, club = attackers().id, id = athlete.id] {
                event("pk_tip_rand", club, text::join({text::ofNumber(club), text::ofNumber(id), text::ofNumber(streak)}, "-"),
                    made ? "B" : "C");
            });
    }
    if (made) {
        ++athlete.fgm;
        athlete.threePm += three;
        score(athlete, points);
    }
    if (assisted) {
        Athlete& passer = pick(attackers(), byAverage("ast"), &athlete);
        role("zg", attackers(), passer);
        credit(attackers(), passer, "AST");
    }
    if (stopped) {
        credit(defenders(), defender, "BLK");
        cheer(defenders(), 3);
        cheer(attackers(), -2);
    }

    if (fouled) {
        credit(defenders(), defender, "PF");
        owed_ = {athlete.slot, made ? 1 : points, wished};
    } else if (made)
        homeBall_ = !homeBall_;
    else if (dice_.chance(0.25))
        loose_ = true;
    else
        rebound(); // not worth a sentence
}

void Game::freeThrows()
{
    describe(fromTheLine);
    Athlete& athlete = attackers().at(owed_.slot);
    int made = 0;
    for (int shot = 0; shot < owed_.count; ++shot)
        made += dice_.chance(attackers().booed > 0 ? 0.5 : 0.78);
    made = owed_.made.value_or(made);
    athlete.fta += owed_.count;
    athlete.ftm += made;
    role("fq", attackers(), athlete);
    play_.round.set("fqNum", owed_.count);
    play_.round.set("fqScore", made);
    if (made > 0)
        score(athlete, made);
    owed_ = {};
    homeBall_ = !homeBall_;
}

// The attackers keep the ball only where the commentary says so.
void Game::rebound()
{
    const bool told = std::exchange(loose_, false);
    if (!told || !dice_.chance((0.6 + edge()) * attackers().factor(talents::rebounds) / defenders().factor(talents::rebounds)))
        homeBall_ = !homeBall_;
    Athlete& athlete = pick(attackers(), byAverage("reb"));
    credit(attackers(), athlete, "REB");
    if (told)
        role("lb", attackers(), athlete);
}

// --- Who does it ----------------------------------------------------------------------------------------------------

Athlete& Game::pick(Team& team, const Weight& weight, const Athlete* besides)
{
    Athlete* picked = nullptr;
    double sum = 0;
    for (Athlete& one : team.squad)
        if (one.slot > 0 && &one != besides) {
            const double own = weight(one);
            sum += own;
            if (!picked || dice_.share() * sum < own)
                picked = &one;
        }
    return *picked;
}

Athlete& Game::shooter()
{
    return pick(attackers(), [this](const Athlete& one) { return 30 + attackers().worth(one, Team::attack); });
}

// One who is out, and stays on the court for want of a substitute, keeps his hands to himself.
Athlete& Game::fouler(Team& team)
{
    return pick(team, [wished = wantsFouls(team)](const Athlete& one) {
        return one.pf >= Athlete::foulLimit ? 0 : wished ? std::pow(30, one.pf) : 1 + one.card["pf"].number();
    });
}

// --- The ledger -----------------------------------------------------------------------------------------------------

void Game::describe(int kind)
{
    play_ = {kind};
    play_.round.set("caseId", kind);
    play_.round.set("id", keys[kind].firstTemplate - 1 + dice_.deal(kind, keys[kind].templates));
    if (keys[kind].phrases > 0)
        for (const char* const remark : {"beginningCaseId", "finisCaseId"})
            play_.round.set(remark, dice_.upTo(keys[kind].phrases));
}

void Game::role(const std::string& prefix, const Team& team, const Athlete& athlete)
{
    play_.round.set(prefix + "PlayerId", athlete.id);
    play_.round.set(prefix + "TeamId", team.id);
    if (const int phrases = keys[play_.kind].phrases)
        play_.round.set(prefix + "CaseId", dice_.deal(100 * prefix[0] + play_.kind, phrases));
}

void Game::credit(Team& team, Athlete& athlete, const char* attr, int value)
{
    const Figure& figure = *std::ranges::find(figures, std::string_view(attr), &Figure::attr);
    const int now = athlete.*figure.count += value;
    play_.changes.push({{"teamId", team.id}, {"playerId", athlete.id}, {"attr", attr}, {"value", value}});
    if (figure.spotlight && now / figure.spotlight > (now - value) / figure.spotlight)
        afterPlay_.push_back([=, this, &team, &athlete] {
            event("pk_tip", team.id, text::ofNumber(athlete.id) + "|" + text::ofNumber(now), attr);
        });
    if (figure.count == &Athlete::pf && now == Athlete::foulLimit)
        afterPlay_.push_back([this, &team, &athlete] { replaceFouledOut(team, athlete); });
}

void Game::score(Athlete& athlete, int points)
{
    constexpr int runWorthTelling = 8;
    Team& team = attackers();
    credit(team, athlete, "PTS", points);
    team.periods.back() += points;
    cheer(team, points);
    cheer(defenders(), 1 - points);
    run_ = {team.id, (run_.club == team.id ? run_.points : 0) + points};
    if (run_.points >= runWorthTelling)
        afterPlay_.push_back(
            [this] { event("pk_tip_rand", run_.club, text::ofNumber(run_.club) + "-" + text::ofNumber(run_.points), "A"); });
}

// Who is tired already runs less.
void Game::tire(Team& team)
{
    const double effort = team.effort * (1 - team.talent(talents::endurance) / 100.0);
    for (Athlete& one : team.squad)
        if (one.slot > 0) {
            one.stamina = std::max(0.0, one.stamina - effort * (0.14 + 0.12 * dice_.share()) * one.stamina / 100);
            one.seconds += period_ <= quarters ? 720.0 / playsAQuarter : 300.0 / playsAnOvertime;
        } else if (const double odds = one.rings[RingWorth::bench]; odds > 0 && dice_.chance(odds))
            one.stamina = std::min(100.0, one.stamina + 1);
    team.roaring = std::max(0, team.roaring - 1);
    team.drilled = std::max(0, team.drilled - 1);
    team.booed = std::max(0, team.booed - 1);
    team.seenThrough = std::max(0, team.seenThrough - 1);
}

void Game::tellPlay()
{
    const Value state {{"step", period_}, {"round", plays_}, {"currRound", played_}, {"homeCurrStepScore", home.periods.back()},
        {"awayCurrStepScore", away.periods.back()}, {"homeScore", home.score()}, {"awayScore", away.score()},
        {"homeMorale", home.morale}, {"awayMorale", away.morale}};
    tell_(Service::PKROUNDINFO,
        {{"homeTeamId", home.id}, {"awayTeamId", away.id}, {"playerScoreList", play_.changes}, {"round", play_.round},
            {"homePower", staminaOf(home)}, {"awayPower", staminaOf(away)}, {"stepRound", state}, {"homeCoach", home.coaches()},
            {"awayCoach", away.coaches()}, {"homeRingList", wornRings(home)}, {"awayRingList", wornRings(away)}});
    for (const auto& consequence : std::exchange(afterPlay_, {}))
        consequence();
}

void Game::event(const std::string& type, int clubId, const std::string& msg, const std::string& temp) const
{
    tell_(Service::PKSIMPLEINFO, {{"type", type}, {"teamId", clubId}, {"msg", msg}, {"temp", temp}});
}

// The honours are given when the match is over; the most valuable player is one of the winners.
Value Game::boxScore(const Team& team) const
{
    std::map<const Athlete*, std::vector<std::string>> honours;
    const auto honour = [&](const char* title, std::initializer_list<const Team*> teams, auto merit) {
        const Athlete* best = nullptr;
        for (const Team* const side : teams)
            for (const Athlete& one : side->squad)
                if (!best || std::invoke(merit, one) > std::invoke(merit, *best))
                    best = &one;
        honours[best].push_back(title);
    };
    if (over_) {
        honour("MVP", {home.score() > away.score() ? &home : &away},
            [](const Athlete& one) { return one.pts + one.reb + one.ast + 2 * (one.stl + one.blk) - one.to; });
        honour("PTS", {&home, &away}, &Athlete::pts);
        honour("REB", {&home, &away}, &Athlete::reb);
        honour("AST", {&home, &away}, &Athlete::ast);
    }
    const List<Value> lines;
    for (const Athlete& one : team.squad)
        lines.push({{"playerId", one.id}, {"power", std::round(one.stamina)}, {"fgm", one.fgm}, {"fga", one.fga},
            {"ftm", one.ftm}, {"fta", one.fta}, {"pts", one.pts}, {"threePm", one.threePm}, {"threePa", one.threePa},
            {"reb", one.reb}, {"ast", one.ast}, {"stl", one.stl}, {"blk", one.blk}, {"to", one.to}, {"pf", one.pf},
            {"max", text::join(honours[&one], ",")}, {"time", std::round(one.seconds)}});
    return {{"playerList", lines}, {"teamId", team.id}};
}

}
