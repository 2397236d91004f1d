#include "client.h"

#include "practice/Clubs.h"

#include <regex>

using namespace practice;
using Accounts = OnPracticeServer;
using GameServer = OnPracticeServer;

TEST_F(Accounts, LetTheRightOnesIn)
{
    struct Step {
        const char* path;
        Value form;
        int ret;
    };
    const Value wang = {{"accountName", "wang"}, {"password", "secret"}, {"email", "wang@example.com"}};
    const Step steps[] = {
        {"/apple/padLogin", wang, -1},
        {"/newUser/padReg", wang, 0},
        {"/newUser/padReg", wang, -1},
        {"/apple/padLogin", wang, 0},
        {"/apple/padLogin", {{"accountName", "wang"}, {"password", "other"}}, -1},
        {"/newUser/changePwd", {{"account_name", "wang"}, {"oldpassword", "other"}}, -1},
        {"/newUser/changePwd", {{"account_name", "wang"}, {"oldpassword", "secret"}, {"password", "a"}, {"confirmPassword", "b"}},
            -2},
        {"/newUser/changePwd", {{"account_name", "wang"}, {"oldpassword", "secret"}, {"password", "a"}, {"confirmPassword", "a"}},
            0},
        {"/newUser/setMail", {{"account_name", "wang"}, {"password", "secret"}, {"email", "x@y.z"}}, -1},
        {"/newUser/setMail", {{"account_name", "wang"}, {"password", "a"}, {"email", "x@y.z"}}, -2},
        {"/newUser/getpwdByEamil", {{"account_name", "nobody"}, {"email", "x@y.z"}}, -1},
        {"/newUser/getpwdByEamil", {{"account_name", "wang"}, {"email", "x@y.z"}}, -3},
        {"/new91/login", {{"uin", 12}, {"guest", 2}, {"sessionID", "s"}}, 1},
        {"/ucan/login", {{"sid", "s"}}, 0},
        {"/ucan/login", {{"sid", ""}}, -1},
    };
    for (const Step& step : steps) {
        const Value reply = call(step.path, step.form);
        EXPECT_EQ(reply["ret"].integer(), step.ret) << step.path << " " << json::write(step.form);
    }
}

TEST_F(Accounts, TellANewPasswordToWhoHasAskedForIt)
{
    clubs::ready(server, "wang", "澜星");
    const auto reset = [this] {
        EXPECT_EQ(call("/newUser/getpwdByEamil", {{"account_name", "wang"}, {"email", "wang@example.com"}})["ret"], 0);
    };
    const auto letterTo = [this](const char* account) {
        const std::string notice = call("/newUser/getNotice", {{"userName", account}, {"notice", 0}})["notice"].text();
        std::smatch password;
        return std::regex_search(notice, password, std::regex("[0-9]{6}(?=<)")) ? password.str() : "";
    };
    reset();
    EXPECT_EQ(letterTo("li"), "");
    EXPECT_EQ(letterTo("wang"), "") << "somebody who only knows the name";
    reset();
    const std::string password = letterTo("wang");
    EXPECT_EQ(call("/apple/padLogin", {{"accountName", "wang"}, {"password", "secret"}})["ret"], -1);
    EXPECT_EQ(call("/apple/padLogin", {{"accountName", "wang"}, {"password", password}})["ret"], 0);
    EXPECT_EQ(letterTo("wang"), "");
    EXPECT_EQ(json::write(server.memory).find('"' + password + '"'), std::string::npos) << "what it keeps goes to the disk";

    // Each start of ./play looks after the ready clubs.
    clubs::ready(server, "wang", "澜星");
    EXPECT_EQ(call("/apple/padLogin", {{"accountName", "wang"}, {"password", password}})["ret"], 0);
}

TEST_F(Accounts, KeepAGuestsClubWhenHeRegisters)
{
    const Value guest = call("/apple/RamdonReg", {});
    const Value name = guest["accountName"];
    EXPECT_EQ(call("/apple/padLogin", {{"accountName", name}, {"password", name}})["userId"], guest["userId"]);
    const Value full
        = {{"accountName", "li"}, {"password", "secret"}, {"email", "l@i.cn"}, {"testName", name}, {"testPassword", name}};
    EXPECT_EQ(call("/apple/RegCommit", full)["userId"], guest["userId"]);
    EXPECT_EQ(call("/apple/RegCommit", full)["ret"], -1);
    EXPECT_EQ(call("/apple/padLogin", full)["userId"], guest["userId"]);
    EXPECT_EQ(call("/apple/padLogin", {{"accountName", name}, {"password", name}})["ret"], -1) << "he begins no other club";
}

TEST_F(Accounts, LetAGuestBeginAnewWhenTheClubsWereDeleted)
{
    EXPECT_EQ(call("/apple/padLogin", {{"accountName", "guest2"}, {"password", "guest2"}})["ret"], 0);
    EXPECT_EQ(call("/apple/RamdonReg", {})["accountName"], "guest3") << "the next one is another";
}

TEST_F(GameServer, ChecksWhoLogsIn)
{
    EXPECT_EQ(logIn("wang")["val"], "0");
    EXPECT_TRUE(heard.starts_with("<?xml version='1.0'?>"));
    EXPECT_EQ(ask(Service::LOGIN, "accountId=20001Ωkey=guessedΩshardId=100")["val"], "-1");
    EXPECT_EQ(ask(Service::LOGIN, "")["val"], "-1");
    send(987654, "");
    EXPECT_EQ(server.unanswered, std::vector<int> {987654});
    EXPECT_EQ(server.asked.size(), 4u);
}

TEST_F(GameServer, MisbehavesWhenAsked)
{
    const auto after = [this](const std::string& order) {
        server.behave();
        server.misbehave(order);
        connect();
        send(Service::LOGIN, "");
        return heard.size() < 111 ? "greeting " + std::to_string(heard.size()) : std::to_string(heard.size() - 111);
    };
    const std::size_t whole = std::stoul(after("silent 17"));
    EXPECT_FALSE(lost);
    EXPECT_GT(whole, 13u);
    EXPECT_EQ(after("silent 16"), "0");
    EXPECT_FALSE(lost);
    EXPECT_EQ(after("twice 16"), std::to_string(2 * whole));
    EXPECT_EQ(frames()[0].request, frames()[1].request);
    EXPECT_EQ(after("cut 16"), "0");
    EXPECT_TRUE(lost);
    EXPECT_EQ(after("cut-header 16"), "6");
    EXPECT_TRUE(lost);
    EXPECT_EQ(after("cut-payload 16"), std::to_string(13 + (whole - 13) / 2));
    EXPECT_TRUE(lost);
    EXPECT_EQ(after("cut-after 50"), "greeting 50");
    EXPECT_TRUE(lost);
    EXPECT_EQ(after("cut-after 120"), "9");
    after("silent");
    EXPECT_FALSE(lost);
    server.misbehave("cut-now");
    Loop::settle();
    EXPECT_TRUE(lost);
    after("full");
    EXPECT_EQ(frames().at(0).service, Service::OVERMAX);
    after("garbage");
    EXPECT_THROW(practice::decode("DefaultData", frames().at(0).payload), std::runtime_error);
    after("broken-zip");
    EXPECT_EQ(unzipped(frames().at(0).payload), "cannot be inflated");
    after("bomb");
    EXPECT_LT(heard.size(), 1u << 20);
    EXPECT_EQ(unzipped(frames().at(0).payload), "cannot be inflated"); // into 64 MiB
    after("huge");
    EXPECT_GT(bigAt(111), 64 << 20);

    EXPECT_EQ(after("trickle 200"), "greeting 20");
    Loop::pass(400);
    EXPECT_EQ(heard.size(), 100u);
    server.behave();
    Loop::pass(100);
    EXPECT_EQ(heard.size(), 111 + whole);
    EXPECT_THROW(server.misbehave("dance"), std::invalid_argument);
}

TEST_F(Accounts, MisbehaveWhenAsked)
{
    const auto first = [this](const std::string& order) {
        EXPECT_TRUE(page("/practice", {{"order", order}}).good);
        return page("/newUser/getNotice", {});
    };
    EXPECT_EQ(first("web-error /newUser/getNotice").status, 500);
    EXPECT_EQ(first("web-cut /newUser/getNotice").status, 0);
    EXPECT_THROW(json::read(first("web-garbage").body), std::runtime_error);
    EXPECT_EQ(first("web-silent").status, -1);
    EXPECT_TRUE(first("web-silent /other").good);
    EXPECT_EQ(page("/nowhere", {}).status, 404);
}
