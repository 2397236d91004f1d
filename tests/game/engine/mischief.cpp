// Whatever the game server does wrong while a manager logs in: he gets in, at the latest when he tries again.
#include "client.h"
#include "common/Service.h"
#include "common/kit/windows/LoadingBar.h"
#include "common/stores/Player.h"
#include "common/util/LoaderUtil.h"
#include "display/TextField.h"
#include "drive/Script.h"
#include "platform/Json.h"
#include "server.h"

#include <iostream>

namespace {

struct Fault {
    const char* order;
    const char* said = nullptr; // in the box that offers to try again; none: he gets in by himself
    int seconds = 1; // until then, at most
    int logins = 2; // that the server hears on the whole way
};

void PrintTo(const Fault& fault, std::ostream* out)
{
    *out << fault.order;
}

const char* const broke = "连接断开了";
const char* const silent = "没有回应";

}

class Mischief : public OnClient, public testing::WithParamInterface<Fault> {
protected:
    void logIn()
    {
        LoaderUtil::postReq(
            server.web() + "/apple/RamdonReg", {}, [&](const std::string& reply) { shell().start(json::read(reply)); });
        Loop::settle();
    }
    StrictServer server;
};

TEST_P(Mischief, IsSurvived)
{
    start({{"web", server.web()}, {"serverPort", std::to_string(server.port())}});
    Player::players = nullptr;
    Script script(client->stage, std::cout);
    const Fault& fault = GetParam();
    server.misbehave(fault.order);
    logIn();
    if (fault.said) {
        script.run("see " + std::string(fault.said) + " " + std::to_string(fault.seconds));
        EXPECT_EQ(LoadingBar::loadUse, 0);
        script.run("tap \"再试一次\"");
    }
    script.run("wait BuildTeam " + std::to_string(fault.seconds));
    script.run("gone PopBox");
    ASSERT_TRUE(Player::players);
    EXPECT_GT(Player::players->list.size(), 300u);
    EXPECT_EQ(std::ranges::count(server.asked, Service::LOGIN, &PracticeServer::Asked::service), fault.logins);
    takeReports(); // of what could not be read
}

TEST_F(Mischief, AFullServerIsSaidAndMayBeTriedAgain)
{
    start({{"web", server.web()}, {"serverPort", std::to_string(server.port())}});
    Script script(client->stage, std::cout);
    server.misbehave("full 16");
    logIn();
    script.run("see 服务器人数爆满 1");
    logIn();
    script.run("wait BuildTeam 1");
}

TEST_F(Mischief, PushesDoNotPassForTheAnswerThatNeverComes)
{
    start({{"web", server.web()}, {"serverPort", std::to_string(server.port())}});
    server.misbehave("silent 10");
    logIn();
    Loop::pass(20'000);
    server.push(Service::SYSADVICEMSG, practice::says("今晚有比赛"));
    Script(client->stage, std::cout).run("see 没有回应 11");
}

// In a train the catalogue takes longer than any patience with a silent server.
TEST_F(Mischief, ASlowLinkIsWaitedForAndTheManagerSeesHowFarItIs)
{
    start({{"web", server.web()}, {"serverPort", std::to_string(server.port())}});
    Player::players = nullptr;
    Script script(client->stage, std::cout);
    Loop::pass(1'000); // the login screen has its answers
    server.misbehave("trickle 600");
    logIn();
    Loop::pass(15'000);
    script.run("wait perTxt");
    EXPECT_TRUE(LoadingBar::blocking) << "a second tap would begin anew";
    const std::string before = script.get("perTxt").as<TextField>()->text();
    Loop::pass(17'000);
    EXPECT_NE(script.get("perTxt").as<TextField>()->text(), before);
    EXPECT_TRUE(script.find("\"再试一次\"").empty());
    EXPECT_FALSE(Player::players) << "it came too fast to try anything";
    script.run("wait BuildTeam 300");
    EXPECT_FALSE(LoadingBar::blocking);
}

const Fault faults[] = {
    {"cut-greeting", broke, 1, 1},
    {"cut-after 50", broke, 1, 1},
    {"cut 16", broke},
    {"cut-header 16", broke},
    {"cut-payload 16", broke},
    {"huge 16", broke},
    {"bomb 16", broke},
    {"silent 16", nullptr, 11},
    {"garbage 16", nullptr, 11},
    {"broken-zip 16", nullptr, 11},
    {"twice 16", nullptr, 1, 1},
    {"cut 10", broke},
    {"cut-payload 10", broke},
    {"silent 10", silent, 31},
    {"garbage 10", silent},
    {"broken-zip 10", silent},
    {"twice 10", nullptr, 1, 1},
};
INSTANTIATE_TEST_SUITE_P(OfTheGameServer, Mischief, testing::ValuesIn(faults));
