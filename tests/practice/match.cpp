#include "client.h"

#include "platform/Text.h"
#include "practice/Matches.h"
#include "practice/World.h"

using namespace practice;

namespace {

// Follows a game from its records alone, as a viewer does, and holds each against what came before.
struct Follower {
    std::map<int, std::map<int, int>> slots; // by club and player
    std::map<int, std::map<std::string, int>> sums; // by club and figure
    std::map<int, std::map<int, int>> periods;
    std::set<std::string> seen; // kinds of play and of event
    Value state;

    void swap(int club, const std::string& one, const std::string& other)
    {
        for (const std::string& place : {one, other})
            EXPECT_EQ(slots[club].at(text::toInt(place)) > 0, place.ends_with(":true")) << place;
        std::swap(slots[club][text::toInt(one)], slots[club][text::toInt(other)]);
    }
    void swapAll(int club, const std::string& list)
    {
        for (const std::string& pair : text::split(list, ","))
            if (const auto ids = text::split(pair, ":"); ids.size() == 2)
                swap(club, ids[0] + ":true", ids[1] + ":false");
    }
    void event(const Value& told)
    {
        const std::string type = told["type"].text();
        const int club = told["teamId"].integer();
        seen.insert(!type.starts_with("pk_") ? "batch" : type == "pk_tip_rand" ? type + told["temp"].text() : type);
        if (type == "pk_pf" || type == "pk_update_pos")
            swap(club, told["msg"].text(), told["temp"].text());
        if (type.starts_with("pk_"))
            return;
        swapAll(club, told["msg"].text());
        swapAll(club == slots.begin()->first ? slots.rbegin()->first : slots.begin()->first, type);
    }
    void play(const Value& told)
    {
        const Value round = told["round"];
        seen.insert(round["caseId"].text());
        state = told["stepRound"];
        for (const std::string role : {"jg", "fs", "zg", "lb", "fq"})
            if (round.has(role + "PlayerId"))
                EXPECT_GT(slots[round[role + "TeamId"].integer()][round[role + "PlayerId"].integer()], 0);
        for (const Value& change : told["playerScoreList"].list()) {
            sums[change["teamId"].integer()][text::lower(change["attr"].text())] += change["value"].integer();
            if (change["attr"] == "PTS")
                periods[change["teamId"].integer()][state["step"].integer()] += change["value"].integer();
        }
        for (const std::string side : {"home", "away"}) {
            const int club = told[side + "TeamId"].integer();
            EXPECT_EQ(state[side + "Score"], sums[club]["pts"]);
            EXPECT_EQ(state[side + "CurrStepScore"], periods[club][state["step"].integer()]);
        }
    }
};

struct Simulator : OnPracticeServer {
    struct Result {
        int home, away, periods, fouledOut = 0;
    };
    std::set<std::string> seen;

    Result play(
        const Club& home, const Club& away, unsigned seed, Wishes wishes = {}, const std::function<void(Game&)>& prepare = {})
    {
        Follower follower;
        Game game(home, away, seed, wishes, [&](int service, const Value& told) {
            service == Service::PKROUNDINFO ? follower.play(told) : follower.event(told);
        });
        game.home.computer = game.away.computer = true;
        if (prepare)
            prepare(game);
        for (const Team* const team : {&game.home, &game.away})
            for (const Athlete& one : team->squad)
                follower.slots[team->id][one.id] = one.slot;
        while (!game.over())
            game.next();

        Result result {game.home.score(), game.away.score(), game.period()};
        for (const Team* const team : {&game.home, &game.away}) {
            std::map<std::string, int> box;
            for (const Value& line : game.boxScore(*team)["playerList"].list()) {
                EXPECT_EQ(line["pts"], 2 * line["fgm"].integer() + line["threePm"].integer() + line["ftm"].integer());
                EXPECT_LE(line["pf"].integer(), 6);
                result.fouledOut += line["pf"] == 6;
                for (const auto& [figure, sum] : follower.sums[team->id])
                    box[figure] += line[figure].integer();
            }
            EXPECT_EQ(box, follower.sums[team->id]);
        }
        EXPECT_EQ(follower.state["currRound"], follower.state["round"]);
        seen.merge(follower.seen);
        return result;
    }

    Club logInReady(int level)
    {
        const Club club = clubs::ready(server, "wang", "澜星", level);
        account = call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}});
        logInAgain();
        return club;
    }
};

}

TEST_F(Simulator, PlaysBasketballWithOneLedger)
{
    const Club home = clubs::of(server, 9010), away = clubs::of(server, 9011);
    home.all["teamInfo"]["talentList"].list().push({{"id", 105}, {"grade", 1}});
    int points = 0;
    for (unsigned seed = 0; seed < 8; ++seed) {
        const Result result = play(home, away, seed, {.overtimes = seed == 0 ? 2 : 0, .foulOuts = seed == 1});
        EXPECT_NE(result.home, result.away);
        points += result.home + result.away;
    }
    EXPECT_NEAR(points / 16, 92, 14);
    for (int kind = 0; kind <= 26; ++kind)
        EXPECT_TRUE(seen.contains(std::to_string(kind))) << kind;
    for (const char* const event : {"pk_match", "pk_info", "pk_tactics", "pk_tip", "pk_pf", "pk_tip_randA", "pk_tip_randB",
             "pk_tip_randC", "pk_update_pos", "pk_sys_tip", "pk_props", "pk_sleep", "batch"})
        EXPECT_TRUE(seen.contains(event)) << event;
    EXPECT_EQ(play(home, away, 5).home, play(home, away, 5).home);
}

TEST_F(Simulator, FavoursTheBetterTheRestedAndThoseInTheirPlaces)
{
    const Club club = clubs::of(server, 9010);
    Club twin(server, club.all.copy());
    twin.team().set("teamId", 9999);
    const std::pair<const char*, std::function<void(Game&)>> handicaps[] {
        {"weaker", [](Game& game) { game.away.strength = 0.65; }},
        {"tired", [](Game& game) { std::ranges::for_each(game.away.squad, [](Athlete& one) { one.stamina = 45; }); }},
        {"out of place",
            [](Game& game) {
                game.away.computer = false;
                game.away.attended = true;
                std::swap(game.away.at(1).slot, game.away.at(3).slot);
                std::swap(game.away.at(4).slot, game.away.at(5).slot);
            }},
    };
    for (const auto& [what, handicap] : handicaps) {
        int lead = 0;
        for (unsigned seed = 0; seed < 12; ++seed) {
            const Result result = play(club, twin, seed, {}, handicap);
            lead += result.home - result.away;
        }
        EXPECT_GT(lead / 12, 8) << what;
    }
}

// Whoever looks in later finds his best man on the court, unless there is a reason.
TEST_F(Simulator, CoachesRestTheTiredAndThoseInFoulTroubleAlone)
{
    const Club home = clubs::of(server, 9010), away = clubs::of(server, 9011);
    int rests = 0;
    for (unsigned seed = 0; seed < 8; ++seed) {
        Game game(home, away, seed, {}, [](int, const Value&) {});
        game.home.computer = true; // the other has its assistants, between the quarters
        std::map<int, int> slots;
        while (game.period() < Game::quarters) {
            game.next();
            for (Team* const team : {&game.home, &game.away}) {
                const Athlete& star = *std::ranges::max_element(team->squad, {}, &Athlete::attack);
                EXPECT_TRUE(star.slot > 0 || star.pf >= 2) << "rests by the clock in quarter " << game.period();
                for (const Athlete& one : team->squad)
                    if (std::exchange(slots[one.id], one.slot) == 0 && one.slot > 0 && game.period() > 1) {
                        EXPECT_TRUE(game.period() == Game::quarters || (one.pf < 4 && !one.tired())) << one.pf << " fouls";
                        ++rests;
                    }
            }
        }
    }
    EXPECT_GT(rests, 0);
}

TEST_F(Simulator, GrantsWishes)
{
    const Club weak = clubs::ready(server, "wang", "澜星", 1), strong = clubs::of(server, 9001);
    for (unsigned seed = 0; seed < 6; ++seed) {
        const Wishes wishes {.winner = weak.id(), .overtimes = int(seed % 3), .foulOuts = seed < 3 ? 0 : 4};
        const Result result = play(weak, strong, seed, wishes);
        EXPECT_GT(result.home, result.away);
        EXPECT_EQ(result.periods, 4 + wishes.overtimes);
        EXPECT_GE(result.fouledOut, 2 * wishes.foulOuts);
    }
}

TEST_F(Simulator, WhoIsInjuredPlaysOnlyTreatedOrForWantOfOthers)
{
    constexpr int injured = 5139, star = 9000108, twin = 2779; // centres, all three
    const Club club = clubs::ready(server, "wang", "澜星", 40);
    const auto place
        = [&](int position) { return club.players().find([=](const Value& one) { return one["position"] == position; }); };
    ASSERT_EQ(place(3)["playerId"], star);
    place(5).set("position", 0);
    club.player(star).set("position", 5);
    club.sign(twin, 1, "");
    Value hurt = club.sign(injured, 1, "", {{"position", 3}});
    const auto center = [&] { return Team(club).at(3).id; };
    EXPECT_NE(center(), injured);
    EXPECT_NE(center(), twin) << "beside himself";
    hurt.set("toolTime", "2026-01-01 24:00:00");
    EXPECT_EQ(center(), injured);
    hurt.set("toolTime", "");
    for (Value substitute = place(0); !substitute.none(); substitute = place(0))
        club.release(substitute["playerId"].integer(), "");
    EXPECT_EQ(center(), injured);
}

TEST_F(Simulator, RefusesWhatTheRulesForbid)
{
    const Club club = logInReady(10);
    server.order("match 9020 me");
    EXPECT_FALSE(matches::start(server, {.home = club, .away = clubs::of(server, 9021)}));
    EXPECT_EQ(ask(Service::LOADERDATA, "", "LoadInfoList")["statData"]["pkStat"], 3);

    EXPECT_EQ(ask(Service::USEPROP, "propsId=128")["val"], "100705") << "nobody is tired";

    Team& team = matches::of(server, club.id())->game.away;
    const auto bring = [&](const Athlete& one) {
        return ask(Service::PKCHANGEPLAYER, "playerId=" + std::to_string(one.id) + "Ωindex=1")["val"].text();
    };
    Athlete& starter = team.at(1);
    EXPECT_EQ(bring(*team.bestFor(1)), "0");
    starter.healthy = true;
    EXPECT_EQ(bring(starter), "100252");
    EXPECT_EQ(ask(Service::PKAPPLYSTOP, "")["val"], "0");
    EXPECT_EQ(ask(Service::PKAPPLYSTOP, "")["val"], "100251");
    starter.pf = 6;
    EXPECT_EQ(bring(starter), "100253");
    starter.pf = 5;
    EXPECT_EQ(bring(starter), "0") << "a time-out ends the cool-down";
    Loop::pass(10'000);
    EXPECT_EQ(ask(Service::PKAPPLYSTOP, "")["val"], "0");
    Loop::pass(10'000);
    EXPECT_EQ(ask(Service::PKAPPLYSTOP, "")["val"], "100254");
    EXPECT_EQ(ask(Service::PKCHANGETACTICAL, "tacticsType=1Ωtactics=9")["val"], "100255");
}

TEST_F(Simulator, HoldsTheStreamForASecondAndEndsInOrder)
{
    const Club club = logInReady(10);
    const int fundsBefore = club.team()[funds].integer();
    bool ended = false;
    const auto end = [&](Match& over) {
        ended = !matches::of(server, club.id()) && club.team()[funds].integer() > fundsBefore && over.game.over();
    };
    const Ref<Match> match = matches::start(server, {.home = clubs::of(server, 9020), .away = club, .ended = end});
    match->playOn(60);
    const Value start = ask(Service::PKSTART, "pkTeamId=9020", "PKMainData");
    EXPECT_EQ(start["step"][0]["awayScore"], match->game.away.periods[0]);
    const std::size_t before = frames().size();
    match->playOn(1);
    Loop::pass(900);
    EXPECT_EQ(frames().size(), before);
    Loop::pass(100);
    EXPECT_GT(frames().size(), before);

    match->finish();
    Loop::settle();
    std::vector<int> last;
    for (const Frame& frame : frames())
        if (frame.service == Service::PKROUNDINFO)
            last.clear();
        else if (last.size() < 5)
            last.push_back(frame.service);
    EXPECT_EQ(last,
        (std::vector {Service::PKSIMPLEINFO, Service::PKTECHSTAT, Service::PKTECHSTAT, Service::PKREPORT, Service::PKSTATUS}));
    EXPECT_TRUE(ended);
    EXPECT_LT(club.player(match->game.away.at(3).id)["power"].integer(), 100);

    const Value listed = ask(Service::PKHISTORY, "", "PKInfoDataList")["list"][0];
    EXPECT_EQ(listed["awayScore"], match->game.away.score());
    int points = 0;
    for (const Value& line :
        ask(Service::PKHISTORYDETAIL, "pkId=" + listed["pkid"].text(), "PKInfoScoreStepData")["scoreList"].list())
        points += line["pts"].integer();
    EXPECT_EQ(points, match->game.home.score() + match->game.away.score());
    send(Service::PKSTART, "pkTeamId=9020");
    EXPECT_EQ(frames().back().service, Service::PKERROR);
}

TEST_F(Simulator, TimedItemsTellOnAMatch)
{
    const Club club = logInReady(10);
    server.order("service 120 60");
    server.order("service 115 60");
    const int before = club.team()[experience].integer();
    const auto rewards = [](auto&, auto&) { return Value {{"moneyRP", 7}, {"moneyFP", 0}}; };
    const Ref<Match> match = matches::start(server, {.home = clubs::of(server, 9020), .away = club, .rewards = rewards});
    match->finish();
    Loop::settle();
    EXPECT_EQ(club.team()[experience].integer(), before + 14);
    const Athlete& tired = match->game.away.at(3);
    EXPECT_NEAR(club.player(tired.id)["power"].number(), (tired.stamina + 100) / 2, 1);
}

TEST_F(Simulator, StaminaGivenDuringAMatchIsNotLost)
{
    const Club club = logInReady(10);
    for (const int item : {119, 125, 130, 134, 222})
        club.give(item, 2, "");
    server.order("stamina 60");
    const Ref<Match> match = matches::start(server, {.home = clubs::of(server, 9020), .away = club});
    const Athlete& starter = match->game.away.at(3);
    const std::string player = "playerId=" + std::to_string(starter.id);
    for (const char* const item : {"119", "125", "134", "222"})
        EXPECT_EQ(ask(Service::USEPROP, player + "ΩpropsId=" + item)["val"], "100715") << item;
    EXPECT_EQ(club.owns(119), 2);

    club.today("talents").table()->remove("greeted");
    talents::of(club).push({{"id", int(talents::warmUp)}, {"grade", 3}});
    OnLogin::run(club);
    send(Service::ADDTEAMDRINK, "info=130:2");
    Loop::pass(4000);
    const int poured = club.all["bottle"].integer();
    EXPECT_GE(poured, 1500);
    EXPECT_EQ(club.player(starter.id)["power"], 70);

    server.hangUp();
    match->finish();
    double lacking = 0;
    for (const Athlete& one : match->game.away.squad)
        lacking += 100 - std::round(one.stamina + 10);
    EXPECT_EQ(club.player(starter.id)["power"], 100) << "he drinks while his manager is away, and before the next match";
    EXPECT_EQ(poured - club.all["bottle"].integer(), lacking);
}

TEST_F(Simulator, TalentsRaiseTheRewardsAndSpareTheLegs)
{
    const Club club = logInReady(10);
    const auto play = [&](const char* money, int kind = ConstantNames::Friends_Pk) {
        const int before = club.team()[money].integer();
        server.order("stamina 100");
        matches::nextWishes(server).winner = club.id();
        const auto rewards = [money](auto&, auto&) { return Value {{money, 100}}; };
        matches::start(server, {.home = clubs::of(server, 9020), .away = club, .kind = kind, .rewards = rewards})->finish();
        Loop::settle();
        return club.team()[money].integer() - before;
    };
    const auto learn = [&](talents::Id id, int level) { talents::of(club).push({{"id", int(id)}, {"grade", level}}); };
    const auto tiredness = [&] {
        int lacking = 0;
        for (const Value& player : club.players())
            lacking += 100 - player["power"].integer();
        return lacking;
    };
    learn(talents::fullHouse, 2);
    learn(talents::firstWin, 3);
    learn(talents::pillarOfLeague, 1);
    EXPECT_EQ(play(funds), 135);
    EXPECT_EQ(play(funds), 120);
    EXPECT_EQ(play(funds, ConstantNames::League_Pk), 130);
    const int usual = tiredness();
    learn(talents::endurance, 3);
    learn(talents::dynasty, 1);
    EXPECT_EQ(play(points), 150);
    EXPECT_LT(tiredness(), usual * 0.9);
}

TEST_F(Simulator, TheClubsStaffHelpsAfterAMatchAndACupIsCelebrated)
{
    const Club club = logInReady(20);
    for (const talents::Id id : {talents::clubDoctor, talents::specialists, talents::parade})
        talents::of(club).push({{"id", int(id)}, {"grade", 1}});
    const int cheapest = club.players().last()["playerId"].integer();
    server.order("stamina 60");
    club.give(222, 1, "");
    EXPECT_EQ(ask(Service::USEPROP, "propsId=222")["val"], "0");
    EXPECT_EQ(club.player(cheapest)["power"], 63) << "a candy of 2 points";

    server.order("stamina 100");
    EXPECT_EQ(ask(Service::WPGAMESIGN, "pkId=115")["val"], "0");
    server.order("next-match winner=me");
    Loop::pass(8000);
    const Ref<Match> match = matches::of(server, club.id());
    ASSERT_TRUE(match);
    match->finish();
    const Athlete& tired = match->game.teamOf(club.id())->at(3);
    EXPECT_NEAR(club.player(tired.id)["power"].number(), 100 - 0.9 * (100 - tired.stamina), 1);
    server.order("next-match winner=me");
    Loop::pass(2100);
    server.order("cup-now 115");
    server.order("finish");
    Loop::pass(2100);
    const Value prize = club.ledger(funds).find([](const Value& line) { return line["why"] == "四强自由赛"; });
    EXPECT_EQ(prize["change"], 60) << "the cup pays 30";
}

TEST_F(Simulator, ATournamentWaitsForWhoeverStillPlaysElsewhere)
{
    constexpr double slowest = 3000; // that a manager can choose
    const Club club = logInReady(25);
    EXPECT_EQ(ask(Service::WPGAMESIGN, "pkId=125")["val"], "0");
    const Ref<Match> other = matches::start(server, {.home = club, .away = clubs::of(server, 9020), .pace = slowest});
    server.order("cup-now 125");
    while (matches::of(server, club.id()) == other)
        Loop::pass(2000);
    Loop::pass(2000);
    EXPECT_EQ(matches::kindOf(server, club.id()), ConstantNames::Multi_Pk);
}

TEST_F(Simulator, ACombinationCountsWhileItsThreeAreOnCourt)
{
    const Club club = clubs::ready(server, clubs::sampleAccount, "澜星", 25);
    List<Value> trained = club.all["teamInfo"]["teamGroupList"].list();
    trained.push({{"groupId", 104}, {"jg", 3}, {"fs", 0}});
    const auto together = [&](Team::Play play) {
        Team team(club);
        EXPECT_EQ(team.together(play), 1) << "two of them sit on the bench";
        std::swap(team.at(4).slot, team.find(3989)->slot);
        std::swap(team.at(5).slot, team.find(3442)->slot);
        return team.together(play);
    };
    EXPECT_DOUBLE_EQ(together(Team::attack), 1.07);
    EXPECT_DOUBLE_EQ(together(Team::defence), 1.06);

    trained.push({{"groupId", 100}, {"jg", 2}, {"fs", 0}, {"flag", 1}, {"playerId", "9000108,3989,3442"}});
    EXPECT_DOUBLE_EQ(together(Team::attack), 1.02);
    EXPECT_DOUBLE_EQ(together(Team::defence), 1);
}
