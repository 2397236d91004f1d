#include "client.h"

#include "common/stores/newClubStars.h"
#include "modules/pkHall/PKHallConst.h"
#include "practice/Campaign.h"
#include "practice/Matches.h"
#include "practice/World.h"

using namespace practice;

namespace {

// A new manager who plays the beginners' ladder, and between the matches does what his missions ask and pours drinks.
struct Pace : OnPracticeServer {
    Club club;
    int matchesPlayed = 0, clubsFounded = 0;

    void found(const std::string& name)
    {
        club = clubs::ready(server, name, name, 0);
        account = call("/apple/padLogin", {{"accountName", name}, {"password", "secret"}});
        logInAgain();
        send(Service::LOADERDATA, "");
        Loop::pass(1);
        for (const char* const inTheGuide : {"changeLogo", "scoutSign", "studyTactic", "changeTactic", "substitute",
                 "useMatchItem", "learnTalent", "wearEquipment", "guidedDraft", "strengthen"})
            club.did(inTheGuide);
    }
    // As the client does it, around that star.
    void foundAround(int star)
    {
        const std::string name = "c" + std::to_string(++clubsFounded);
        logIn(name);
        const Value squad = ask(Service::RANDOMPLAYERS, "playerId=" + std::to_string(star))["val"];
        ask(Service::SAVETEAM, "teamName=" + name + "Ωplayers=" + squad.text() + "ΩsectyId=103");
        logInAgain();
        club = clubs::named(server, name);
        send(Service::LOADERDATA, "");
        Loop::pass(1);
    }
    void does(int service, const std::string& data)
    {
        heard.resize(111); // the greeting
        EXPECT_EQ(ask(service, data)["val"], "0") << service << " " << data << " at level " << club.level();
    }
    void playMatch()
    {
        does(Service::KXLGAMEBEGIN, "");
        matches::of(server, club.id())->finish();
        server.skip(minutesAMatch * 60'000);
        Loop::pass(60'000);
        ++matchesPlayed;
    }
    void drink()
    {
        if (std::ranges::none_of(club.players(), [](const Value& one) { return one["power"].integer() < 75; }))
            return;
        does(Service::BUY, "propsId=127ΩmoneyType=2Ωnum=1");
        does(Service::ADDTEAMDRINK, "info=127:1");
        Loop::pass(3000);
    }
    // Only what costs nothing, or funds. He has no friend to swap with, and keeps his coupons.
    void workOn(int mission)
    {
        const std::map<int, const char*> deeds
            = {{117, "rightAnswer"}, {118, "addFriend"}, {303, "viewScouts"}, {305, "enterDraft"}};
        if (deeds.contains(mission))
            club.did(deeds.at(mission));
        else if (mission == 120)
            for (int times = 0; times < 2; ++times)
                does(Service::STUDYTALENT, "talentId=101");
        else if (mission == 201 || mission == 202)
            does(Service::STUDYTACTICAL, "tactics=7Ωtype=" + std::to_string(mission - 200));
    }
    void followMissions()
    {
        for (const bool claiming : {false, true}) {
            heard.resize(111);
            for (const Value& one : ask(Service::TASKLIST, "", "MissionList")["missionList"].list())
                if (!one["isOk"].truth() && !claiming)
                    workOn(one["id"].integer());
                else if (one["isOk"].truth() && claiming && club.level() < 15)
                    does(Service::TASKCOMPLETE, "missionId=" + one["id"].text());
        }
    }

    // Watched, as a manager does who gives no commands.
    void watchMatch()
    {
        does(Service::KXLGAMEBEGIN, "");
        const Ref<Match> match = matches::of(server, club.id());
        send(Service::PKSTART, "pkTeamId=" + std::to_string(club.id()));
        match->finish();
        send(Service::PKEXITVIEW, "pkId=" + std::to_string(match->id));
        server.skip(minutesAMatch * 60'000);
        Loop::pass(60'000);
    }

    // At a table of his own room, where a neighbour soon sits down with him.
    bool winsAtATable()
    {
        const std::string room = "type=" + std::to_string(PKHallConst::getRoomType(club.level()));
        const int before = club.team()["allWin"].integer();
        heard.resize(111);
        server.order("stamina 100");
        send(Service::SHOWTABLE, room);
        send(Service::CREATETABLE, room);
        Loop::pass(10'000);
        matches::of(server, club.id())->finish();
        Loop::pass(1000);
        return club.team()["allWin"].integer() > before;
    }

    static constexpr int minutesAMatch = 4;
};

// How much stronger the club is than these teams on average.
double odds(const Club& club, const std::vector<int>& opponents)
{
    const auto worth = [](const Team& team) { return std::sqrt(team.worth(Team::attack) * team.worth(Team::defence)); };
    double theirs = 0;
    for (const int opponent : opponents)
        theirs += worth(Team(campaign::computerTeam(club.server(), opponent))) * campaign::strengthOf(opponent);
    return worth(Team(club)) / theirs * double(opponents.size());
}

}

TEST_F(Pace, ANewClubReachesLevel15InAnEveningAndStepByStep)
{
    found("amy");
    std::map<int, int> matchesAt;
    while (club.level() < 15 && matchesPlayed < 40) {
        ++matchesAt[club.level()];
        playMatch();
        drink();
        followMissions();
    }
    constexpr int minutesWithAllElse = 10; // so many lie between two matches of a real manager
    EXPECT_GE(matchesPlayed * minutesWithAllElse, 100);
    EXPECT_LE(matchesPlayed * minutesWithAllElse, 160);
    EXPECT_GT(club.team()["allLoss"].integer(), 0);
    EXPECT_GE(matchesAt.size(), 9u) << "it leaps over too many levels";
    for (const auto& [level, played] : matchesAt)
        EXPECT_LE(played, 7) << "it is stuck at level " << level;
}

// He only pours drinks. It takes him longer than with the missions, but no level is a wall.
TEST_F(Pace, WhoIgnoresTheMissionsGetsOnToo)
{
    found("amy");
    std::map<int, int> matchesAt;
    while (club.level() < 15 && matchesPlayed < 80) {
        ++matchesAt[club.level()];
        playMatch();
        drink();
    }
    EXPECT_GE(matchesPlayed, 40);
    EXPECT_LE(matchesPlayed, 65);
    for (const auto& [level, played] : matchesAt)
        EXPECT_LE(played, 7) << "it is stuck at level " << level;
    EXPECT_NEAR(club.team()["allWin"].integer() / double(matchesPlayed), 0.5, 0.12);
}

// The rival leads until the manager has learned to command; in the last quarter he is back, and every command tells.
TEST_F(Pace, TheFirstMatchIsAThriller)
{
    for (const std::string name : {"amy", "bob", "cho", "dan"}) {
        found(name);
        club.team().set("helpStep", 31);
        does(Service::KXLGAMEBEGIN, "");
        send(Service::PKSTART, "pkTeamId=" + std::to_string(club.id()));
        const Ref<Match> match = matches::of(server, club.id());
        const auto lead = [&] { return match->game.home.score() - match->game.away.score(); };
        match->playOn(20);
        EXPECT_LT(lead(), 0);
        for (const int step : {34, 36, 38}) {
            send(Service::GUIDE, "step=" + std::to_string(step));
            match->playOn(10);
        }
        EXPECT_GT(lead(), 0);
        while (match->game.period() < 4)
            match->playOn(1);
        int closest = lead();
        for (int play = 0; play < 26; ++play) {
            match->playOn(1);
            closest = std::min(closest, lead());
        }
        EXPECT_LE(closest, 5);
        club.did("changeTactic", 2);
        match->playOn(10);
        EXPECT_GT(lead(), closest);
        match->finish();
        EXPECT_GT(lead(), 0);
        EXPECT_LE(lead(), 20);
    }
}

TEST_F(Pace, WhoOnlyPlaysOnWinsEverySecondMatchAndWhoPoursDrinksMore)
{
    constexpr int managers = 8, matchesOfEach = 14;
    std::map<bool, int> wins;
    for (const bool drinks : {false, true})
        for (int manager = 0; manager < managers; ++manager) {
            foundAround(newClubStars[std::size_t(manager) * 2]);
            for (int match = 0; match < matchesOfEach; ++match) {
                watchMatch();
                if (drinks)
                    server.order("stamina 100");
            }
            wins[drinks] += club.team()["allWin"].integer();
        }
    constexpr int all = managers * matchesOfEach;
    EXPECT_GE(wins[false], all * 45 / 100);
    EXPECT_LE(wins[false], all * 70 / 100);
    EXPECT_GT(wins[true], wins[false] + all / 20);
}

// His level rises with every match, and the neighbours' with it.
TEST_F(Pace, WhoSignsNobodyWinsAtTheTablesNowAndThen)
{
    found("amy");
    server.order("level 25");
    constexpr int played = 24;
    int wins = 0;
    for (int match = 0; match < played; ++match)
        wins += winsAtATable();
    EXPECT_GE(wins, played / 8);
    EXPECT_LE(wins, played / 3);
}

TEST_F(Pace, AComputerTeamFieldsNobodyOfItsRivals)
{
    found("amy");
    for (int stage = 0; stage < 12; ++stage) {
        server.order("beginners " + std::to_string(stage));
        does(Service::KXLGAMEBEGIN, "");
        const Ref<Match> match = matches::of(server, club.id());
        for (const Athlete& one : match->game.away.squad)
            EXPECT_EQ(match->game.home.find(one.id), nullptr) << stage;
        match->finish();
        Loop::pass(1000);
    }
}

// A club comes to the tours at about level 30. At these odds it won 56 and 33 % of 120 games.
TEST_F(Pace, TheToursAreAContest)
{
    const Club club = clubs::ready(server, "wang", "澜星", 30);
    EXPECT_NEAR(odds(club, {3101, 3103, 3106, 3110, 3118, 3133}), 1.18, 0.07);
    EXPECT_NEAR(odds(club, {4144, 4131, 4141, 4140, 4142}), 0.98, 0.07);
}

TEST_F(Pace, StaminaComesBackWithTimeAlsoWhileTheManagerIsAway)
{
    found("amy");
    const auto stamina = [this] { return club.players().first()["power"].integer(); };
    Loop::pass(20 * 60'000); // rest is not saved up
    server.order("stamina 30");
    Loop::pass(4 * 60'000 - 1000);
    EXPECT_EQ(stamina(), 30);
    Loop::pass(2 * 60'000);
    EXPECT_EQ(stamina(), 40);
    server.skip(PracticeServer::aDay);
    logInAgain();
    send(Service::LOADERDATA, "");
    Loop::pass(1);
    EXPECT_EQ(stamina(), 100);
}
