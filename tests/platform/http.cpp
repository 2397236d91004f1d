#include "platform/Http.h"

#include "platform/Files.h"
#include "platform/Tcp.h"
#include "platform/Text.h"

#include <gtest/gtest.h>

#include <filesystem>

namespace {

// A server with one answer for each path; it says nothing where it has none.
struct Calls : testing::Test {
    Calls()
    {
        Loop::takeClockInHand();
        door = TcpDoor::make("127.0.0.1", 0, [this](Ref<TcpLink> guest) {
            guests.push_back(guest);
            guest->onLost = [this](const std::string&) { ++gone; };
            guest->onBytes = [this, guest = guest.get()](const Bytes& bytes) {
                asked += bytes;
                const auto answer = answers.find(text::split(text::split(bytes, " ")[1], "?")[0]);
                if (answer == answers.end())
                    return;
                guest->send("HTTP/1.1 " + answer->second);
                guest->close();
            };
        });
    }
    ~Calls() override
    {
        guests.clear();
        Loop::settle();
    }
    std::string at(const std::string& path) { return "http://127.0.0.1:" + std::to_string(door->port()) + path; }
    http::Done keep()
    {
        return [this](const http::Reply& reply) { heard.push_back(reply); };
    }
    const http::Reply& reply()
    {
        Loop::settle();
        static const http::Reply none {false, -1, "", "no reply"};
        return heard.empty() ? none : heard.back();
    }

    std::map<std::string, std::string> answers;
    Ref<TcpDoor> door;
    std::vector<Ref<TcpLink>> guests;
    std::string asked;
    int gone = 0;
    std::vector<http::Reply> heard;
};

}

TEST_F(Calls, SendFieldsAndBringTheReply)
{
    answers = {{"/list", "200 OK\r\n\r\nall"}, {"/missing", "404 Not Found\r\n\r\nno"}};
    const Value fields = {{"name", "经理 &=+"}, {"flg", 1}};
    const std::string sent = "name=%E7%BB%8F%E7%90%86+%26%3D%2B&flg=1";
    http::get(at("/list?a=1"), fields, keep());
    EXPECT_TRUE(heard.empty());
    EXPECT_EQ(reply().body, "all");
    EXPECT_TRUE(reply().good);
    EXPECT_EQ(asked.find("GET /list?a=1&" + sent + " "), 0u) << asked;

    asked.clear();
    http::post(at("/missing"), fields, keep());
    EXPECT_EQ(reply().status, 404);
    EXPECT_FALSE(reply().good);
    EXPECT_EQ(asked.find("POST /missing "), 0u);
    EXPECT_TRUE(asked.ends_with("\r\n\r\n" + sent)) << asked;
}

TEST_F(Calls, FollowRedirectsButNotToOtherSchemes)
{
    const std::string secret = testing::TempDir() + "secret";
    files::write(secret, "secret");
    answers = {{"/a", "302 Found\r\nLocation: /b\r\n\r\n"}, {"/b", "200 OK\r\n\r\nthere"},
        {"/file", "302 Found\r\nLocation: file://" + secret + "\r\n\r\n"}, {"/round", "302 Found\r\nLocation: /round\r\n\r\n"}};
    http::get(at("/a"), {}, keep());
    EXPECT_EQ(reply().body, "there");
    http::post(at("/a"), {{"password", "secret"}}, keep());
    EXPECT_EQ(reply().status, 302) << "a form goes to nobody else";
    for (const std::string& address : {at("/file"), at("/round"), "file://" + secret, std::string("no address")}) {
        heard.clear();
        http::get(address, {}, keep());
        EXPECT_FALSE(reply().good) << address;
        EXPECT_EQ(reply().body, "") << address;
        EXPECT_NE(reply().problem, "") << address;
    }
}

TEST_F(Calls, GiveUpAfterSilenceByOurOwnClock)
{
    const http::Limits limits {.connectMilliseconds = 5000, .silenceMilliseconds = 3000};
    const Ref<http::Call> call = http::get(at("/silent"), {}, keep(), limits);
    Loop::pass(2900);
    guests[0]->send("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhalf");
    Loop::pass(2900);
    EXPECT_TRUE(heard.empty());
    Loop::pass(200);
    EXPECT_EQ(reply().problem, "nothing heard within 3 seconds");
    EXPECT_EQ(gone, 1);

    // One that never says nothing for long, and never ends.
    http::get(at("/silent"), {}, keep(), {.silenceMilliseconds = 3000, .wholeMilliseconds = 9000});
    Loop::settle();
    guests[1]->send("HTTP/1.1 200 OK\r\n\r\n");
    for (int second = 0; second < 8; second += 2) {
        Loop::pass(2000);
        guests[1]->send("a");
    }
    EXPECT_EQ(heard.size(), 1u);
    Loop::pass(1100);
    EXPECT_EQ(reply().problem, "not whole within 9 seconds");

    // A server that accepts the connection and says nothing to the offer of encryption.
    http::get("https" + at("/").substr(4), {}, keep(), limits);
    Loop::pass(4900);
    EXPECT_EQ(heard.size(), 2u);
    Loop::pass(200);
    EXPECT_EQ(reply().problem, "no connection within 5 seconds");

    door = nullptr;
    http::get("http://127.0.0.1:1/", {}, keep());
    EXPECT_EQ(reply().status, 0);
    EXPECT_EQ(heard.size(), 4u);
}

TEST_F(Calls, CanBeCancelled)
{
    answers = {{"/list", "200 OK\r\n\r\nall"}};
    Ref<http::Call> second;
    http::get(at("/list"), {}, [&](const http::Reply&) { second->cancel(); });
    second = http::get(at("/silent"), {}, keep());
    http::get(at("/list"), {}, keep())->cancel();
    http::get(at("/silent"), {}, keep());
    http::get(at("/silent"), {}, keep(), {.through = Through::always});
    Loop::pass(10);
    cancelUntilLogin();
    Loop::pass(100'000);
    EXPECT_EQ(heard.size(), 1u);
    EXPECT_EQ(gone, 3);
}

TEST_F(Calls, RefuseAnAnswerThatIsTooLongOrCutShort)
{
    answers = {{"/long", "200 OK\r\n\r\n" + std::string(5000, 'x')}, {"/short", "200 OK\r\nContent-Length: 9\r\n\r\nhalf"}};
    http::get(at("/long"), {}, keep(), {.bytes = 4999});
    EXPECT_EQ(reply().problem, "the answer is longer than 4999 bytes");
    http::get(at("/short"), {}, keep());
    EXPECT_FALSE(reply().good);
    EXPECT_EQ(heard.size(), 2u);
}

TEST_F(Calls, DownloadAFileWholeOrNotAtAll)
{
    const std::string folder = testing::TempDir() + "downloads/";
    std::filesystem::remove_all(folder);
    std::filesystem::create_directory(folder);
    const std::string file = folder + "picture";
    std::string much(3'000'000, 'p');
    answers = {{"/good", "200 OK\r\nContent-Length: 3000000\r\n\r\n" + much}, {"/missing", "404 Not Found\r\n\r\nno"},
        {"/short", "200 OK\r\nContent-Length: 9\r\n\r\nhalf"}};
    double loaded = 0, total = 0;
    http::download(
        at("/good"), file, [&](double bytes, double all) { loaded = bytes, total = all; }, keep());
    EXPECT_TRUE(reply().good) << reply().problem;
    EXPECT_EQ(loaded, 3e6);
    EXPECT_EQ(total, 3e6);
    http::download(at("/missing"), file, {}, keep());
    http::download(at("/short"), file, {}, keep());
    Loop::settle();
    http::download(at("/good"), folder + "no/folder", {}, keep());
    EXPECT_FALSE(reply().good);
    EXPECT_EQ(heard.size(), 4u);
    EXPECT_TRUE(files::read(file) == much);
    EXPECT_EQ(files::list(folder), std::vector<std::string> {"picture"});
}

TEST_F(Calls, AreSettledBeforeTimeGoesOn)
{
    answers = {{"/list", "200 OK\r\n\r\nall"}};
    const std::string byName = "http://localhost:" + std::to_string(door->port()) + "/list";
    int late = 0;
    for (int round = 0; round < 300; ++round) {
        heard.clear();
        http::get(round % 10 ? at("/list") : byName, {}, keep());
        late += !reply().good;
    }
    EXPECT_EQ(late, 0);
}
