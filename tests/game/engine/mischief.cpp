// Whatever the game server does wrong while a manager logs in: he gets in, at the latest when he tries again.
#include "client.h"
#include "common/LoaderUtil.h"
#include "common/Player.h"
#include "common/Service.h"
#include "common/kit/LoadingBar.h"
#include "display/TextField.h"
#include "engine/Script.h"
#include "platform/Json.h"
#include "practice/PracticeServer.h"

#include <iostream>

class Mischief : public OnClient, public testing::WithParamInterface<const char*> {
protected:
    void logIn()
    {
        LoaderUtil::postReq(server.web() + "/apple/RamdonReg", {}, [&](const std::string& reply) { shell().start(json::read(reply)); });
        Loop::settle();
    }
    PracticeServer server;
};

TEST_P(Mischief, IsSurvived)
{
    start({{"web", server.web()}, {"serverPort", std::to_string(server.port())}});
    Player::players = nullptr;
    Script script(client->stage, std::cout);
    server.misbehave(GetParam());
    logIn();
    Loop::pass(35'000); // as long as the shell waits for the catalogue
    if (!script.find("\"再试一次\"").empty())
        script.run("tap \"再试一次\"");
    else if (!Player::players)
        logIn();
    Loop::pass(1'000);
    ASSERT_TRUE(Player::players);
    EXPECT_GT(Player::players->list.size(), 300u);
    takeReports(); // of what could not be read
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

INSTANTIATE_TEST_SUITE_P(OfTheGameServer, Mischief,
    testing::Values("cut 16", "cut-header 16", "cut-payload 16", "cut-after 50", "silent 16", "twice 16", "garbage 16", "broken-zip 16", "huge 16",
        "bomb 16", "full 16", "cut 10", "cut-payload 10", "silent 10", "garbage 10", "broken-zip 10", "twice 10"));
