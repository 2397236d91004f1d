#include "practice/Matches.h"

#include "common/ConstantNames.h"
#include "common/stores/RookieConst.h"
#include "common/stores/newClubStars.h"
#include "practice/Clubs.h"
#include "practice/League.h"
#include "practice/PracticeServer.h"

namespace practice::matches {

namespace {

struct Running {
    std::vector<Ref<Match>> matches;
    Wishes next;
};

bool canPlay(PracticeServer& server, const Club& club)
{
    if (!club || (club.id() > ConstantNames::Npc_TeamId && of(server, club.id())))
        return false;
    return std::ranges::count_if(Team(club).squad, [](const Athlete& one) { return one.slot > 0; }) == 5;
}

// In milliseconds a play. A manager who cannot choose yet how fast his matches go sees them in four minutes.
double usualPace(const Fixture& fixture)
{
    const auto isYoung = [](const Club& club) {
        return club.id() > ConstantNames::Npc_TeamId && !club.neighbour() && club.level() < RookieConst::kxlGameMd;
    };
    return isYoung(fixture.home) || isYoung(fixture.away) ? 1050 : 2000;
}

template <class Test>
Ref<Match> first(PracticeServer& server, Test test)
{
    const std::vector<Ref<Match>> all = running(server);
    const auto found = std::ranges::find_if(all, test);
    return found == all.end() ? nullptr : *found;
}

}

Ref<Match> start(PracticeServer& server, Fixture fixture)
{
    if (!canPlay(server, fixture.home) || !canPlay(server, fixture.away) || fixture.home.id() == fixture.away.id())
        return nullptr;
    if (const Wishes wished = std::exchange(nextWishes(server), {}); wished != Wishes())
        fixture.wishes = wished;
    if (fixture.wishes.winner < 0)
        fixture.wishes.winner = fixture.home.id() == -fixture.wishes.winner ? fixture.away.id() : fixture.home.id();
    if (fixture.wishes.winner != fixture.home.id() && fixture.wishes.winner != fixture.away.id())
        fixture.wishes.winner = 0;
    if (!fixture.rewards)
        fixture.rewards = usualRewards;
    if (fixture.pace == 0)
        fixture.pace = usualPace(fixture);
    for (const auto& [team, rival] : {std::pair {fixture.home, fixture.away}, {fixture.away, fixture.home}})
        if (team.id() <= ConstantNames::Npc_TeamId)
            fieldOthers(team, rival);
    increase(server.memory, "lastMatch");
    const Ref<Match> match = make<Match>(server, server.memory["lastMatch"].integer(), std::move(fixture));
    server.state<Running>().matches.push_back(match);
    match->begin();
    return match;
}

Reply busy()
{
    return refused("100250");
}

void cameBack(const Club& club)
{
    if (Value kept = club.kept("match"); kept["atReport"].truth()) {
        kept.set("atReport", false);
        club.did("backFromMatch");
    }
}

int runOf(const Club& club)
{
    return club.kept("match")["run"].integer();
}

double strengthOf(const Club& club, const Club& rival)
{
    constexpr int mostDefeats = 6;
    return club.neighbour() ? 1 - 0.08 * std::clamp(-runOf(rival), 0, mostDefeats) : 1;
}

void callOff(Match& match)
{
    match.held = true;
    std::erase(match.server.state<Running>().matches, Ref<Match>(&match));
}

std::vector<Ref<Match>> running(PracticeServer& server)
{
    std::vector<Ref<Match>>& all = server.state<Running>().matches;
    std::erase_if(all, [](const Ref<Match>& one) { return one->game.over(); });
    return all;
}

Ref<Match> of(PracticeServer& server, int teamId)
{
    return first(server, [teamId](const Ref<Match>& one) { return one->game.teamOf(teamId) != nullptr; });
}

Ref<Match> withId(PracticeServer& server, int pkId)
{
    return first(server, [pkId](const Ref<Match>& one) { return one->id == pkId; });
}

int kindOf(PracticeServer& server, int teamId)
{
    const Ref<Match> match = of(server, teamId);
    return match ? match->fixture.kind : 0;
}

Club computerTeam(
    PracticeServer& server, int teamId, const std::string& name, const std::string& logo, int level, const std::string& squad)
{
    const auto seed = static_cast<unsigned>(teamId);
    const Club made = Club::found(server, teamId, name,
        squad.empty() ? league::squadAround(newClubStars[seed % newClubStars.size()], seed, Club::salaryCapOf(level) * 8 / 10, 3)
                      : squad,
        0);
    made.team().set("teamLogo", logo);
    made.team().set("grade", level);
    return made;
}

void fieldOthers(const Club& computerTeam, const Club& rival)
{
    std::set<int> taken;
    for (const Club& club : {computerTeam, rival})
        for (const Value& one : club.players())
            taken.insert(one["playerId"].integer());
    for (Value one : computerTeam.players())
        if (const int shared = one["playerId"].integer(); !rival.player(shared).none()) {
            one.set("playerId", league::standInFor(shared, one["position"].integer(), taken));
            taken.insert(one["playerId"].integer());
        }
}

int experienceOf(const Club& club, bool won)
{
    const int forAWin = 10 + 7 * club.level();
    return won ? forAWin : forAWin / 2;
}

int drinksAfterwards()
{
    constexpr int teamDrink = 127;
    return league::item(teamDrink)["fp"].integer();
}

Value usualRewards(Match& match, const Club& club)
{
    constexpr int water = 131;
    const bool won = match.winner().id == club.id();
    const int level = match.game.otherThan(*match.game.teamOf(club.id())).club.level();
    Value rewards {
        {"moneyFK", 0}, {"moneyRP", experienceOf(club, won)}, {"moneyFP", drinksAfterwards() + (won ? 10 + level : 0)}};
    if (match.fixture.kind == ConstantNames::Ladder_Pk) {
        rewards.set("moneyFP", 0);
        rewards.set("moneyJF", won ? 30 : 5);
        if (!won)
            rewards.set("moneyRP", -3);
    }
    if (won)
        rewards.set("propsId", std::to_string(water) + ":1");
    return rewards;
}

List<Value> history(PracticeServer& server)
{
    if (!server.memory.has("history"))
        server.memory.set("history", List<Value>());
    return server.memory["history"].list();
}

// Against neighbours of about its level; it has won seven of ten.
void recallPast(const Club& club)
{
    constexpr int recalled = 20;
    constexpr double apart = 3.7 * 60 * 60'000;
    constexpr bool won[] {true, false, true, true, true, false, true, true, false, true};
    Value kept = club.kept("match");
    if (!kept.has("readySince"))
        return;
    const double readySince = kept["readySince"].number();
    kept.table()->remove("readySince");
    List<Value> rivals = clubs::neighbours().copy();
    const auto distance = [&](const Value& row) { return std::abs(row["grade"].integer() - club.level()); };
    rivals.sort([&](const Value& a, const Value& b) { return distance(a) < distance(b); });
    for (int i = 0; i < recalled; ++i) {
        const Club rival(club.server(), clubs::of(club.server(), rivals[std::size_t(i * 3 % 7)]["teamId"].integer()).all.copy());
        fieldOthers(rival, club);
        const Fixture fixture {.home = i % 2 ? club : rival, .away = i % 2 ? rival : club};
        Game game(
            fixture.home, fixture.away, unsigned(i), {.winner = won[i % 10] ? club.id() : rival.id()}, [](int, const Value&) {});
        game.home.computer = game.away.computer = true;
        while (!game.over())
            game.next();
        increase(club.server().memory, "lastMatch");
        const int id = club.server().memory["lastMatch"].integer();
        const std::string stopTime = PracticeServer::date(readySince - (i + 1) * apart);
        history(club.server()).push(Match::forHistory(id, fixture, game, stopTime));
    }
}

Wishes& nextWishes(PracticeServer& server)
{
    return server.state<Running>().next;
}

}
