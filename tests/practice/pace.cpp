#include "client.h"

#include "practice/Campaign.h"
#include "practice/Matches.h"
#include "practice/World.h"

using namespace practice;

namespace {

// A new manager who plays the beginners' ladder, and between the matches does what his missions ask and pours drinks.
struct Pace : OnPracticeServer {
    Club club;
    int matchesPlayed = 0;

    void found(const std::string& name)
    {
        club = clubs::ready(server, name, name, 0);
        matchesPlayed = 0;
        account = call("/apple/padLogin", {{"accountName", name}, {"password", "secret"}});
        logInAgain();
        send(Service::LOADERDATA, "");
        Loop::pass(1);
        for (const char* const inTheGuide : {"changeLogo", "scoutSign", "studyTactic", "changeTactic", "substitute",
                 "useMatchItem", "learnTalent", "wearEquipment", "guidedDraft", "strengthen"})
            club.did(inTheGuide);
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

    static constexpr int minutesAMatch = 7;
};

int percentWon(PracticeServer& server, int level, const std::vector<int>& opponents)
{
    constexpr int games = 30;
    const std::string name = "club" + std::to_string(level);
    const Club club = clubs::ready(server, name, name, level);
    int won = 0;
    for (unsigned seed = 0; seed < games; ++seed) {
        const int opponent = opponents[seed % opponents.size()];
        Game game(club, campaign::computerTeam(server, opponent), seed, {}, [](int, const Value&) {});
        game.away.strength = campaign::strengthOf(opponent);
        game.away.computer = true;
        std::ranges::fill(game.away.tactic, 1 + int(seed % 8));
        while (!game.over())
            game.next();
        won += game.home.score() > game.away.score();
    }
    return 100 * won / games;
}

}

TEST_F(Pace, ANewClubReachesLevel15InAnEveningAndStepByStep)
{
    for (const char* const name : {"amy", "ben"}) {
        found(name);
        std::map<int, int> matchesAt;
        while (club.level() < 15 && matchesPlayed < 40) {
            ++matchesAt[club.level()];
            playMatch();
            drink();
            followMissions();
        }
        EXPECT_GE(matchesPlayed, 12) << name;
        EXPECT_LE(matchesPlayed, 180 / (minutesAMatch + 1)) << name;
        EXPECT_GE(matchesAt.size(), 9u) << name << " leaps over too many levels";
        for (const auto& [level, played] : matchesAt)
            EXPECT_LE(played, 7) << name << " is stuck at level " << level;
    }
}

// A club comes to the tours at about level 30.
TEST_F(Pace, TheToursAreAContest)
{
    const int world = percentWon(server, 30, {3101, 3103, 3106, 3110, 3118}), stars = percentWon(server, 30, {4144, 4131, 4141});
    EXPECT_GE(world, 40);
    EXPECT_LE(world, 70);
    EXPECT_GE(stars, 15);
    EXPECT_LE(stars, 50);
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
