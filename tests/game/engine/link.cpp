// The road of a request: from a module through the shell to the game server, and back.
#include "client.h"
#include "common/Service.h"
#include "common/base/EngineInter.h"
#include "common/util/SoundUtil.h"
#include "display/Sight.h"
#include "engine/link/FrameReader.h"
#include "engine/link/SocketProxy.h"
#include "peer.h"
#include "records/club.h"

#include <malloc.h>
#include <sanitizer/allocator_interface.h>
#include <zlib.h>

namespace {

// Compresses with zlib. compressBound gives the largest size the result can need, so the buffer
// suffices even for text that does not shrink; compress then writes the true length into size, and
// resize cuts off the unused rest.
std::string packed(const std::string& plain)
{
    uLongf size = compressBound(plain.size());
    std::string result(size, '\0');
    compress(reinterpret_cast<Bytef*>(result.data()), &size, reinterpret_cast<const Bytef*>(plain.data()), plain.size());
    result.resize(size);
    return result;
}

// The bytes that the program has asked for and not given back.
std::size_t memoryInUse()
{
#if __has_feature(address_sanitizer)
    // AddressSanitizer replaces the allocator, so glibc's own statistics would not see the
    // program's blocks.
    return __sanitizer_get_current_allocated_bytes();
#else
    return mallinfo2().uordblks;
#endif
}

// Fixture with a live connection: the client on one side, a Peer in the role of the game server on
// the other, and two modules that write down the notifications they receive. Being a member, the
// peer listens before the constructor's body asks for its port.
class Link : public OnClient {
protected:
    Link()
    {
        start();
        // The address has to be in Global before connect(), which is given none here. settle()
        // then lets the connection come about before a test sends its first request.
        Global::serverIp = "127.0.0.1";
        Global::serverPort = std::stoi(peer.port());
        SocketProxy::getInstance()->connect({});
        Loop::settle();
        city = open("City", {"firePlayer", "note"});
        main = open("Main", {"firePlayer", "note", "netError"});
    }
    Peer peer;
    Ref<Hearing> city, main;
};

}

TEST(FrameReader, GivesEachFrameOnceHoweverItArrives)
{
    // The frames cover an empty payload, a negative type, a packed payload and one that is marked
    // as packed but is not. The plain frame at the end shows that reading goes on after the bad
    // one.
    const std::string all = Peer::greeting() + Peer::frame(12, 1001, "") + Peer::frame(-3, 0, "full")
        + Peer::frame(7, 1002, packed("much to say"), true) + Peer::frame(8, 1003, "broken", true) + Peer::frame(9, 1004, "end");
    // Pieces of one byte break the stream at every possible place; large ones bring several frames
    // in a single add().
    for (const std::size_t piece : {1u, 5u, 13u, 117u, 10000u}) {
        FrameReader reader;
        std::string read;
        for (std::size_t at = 0; at < all.size(); at += piece) {
            reader.add(std::string_view(all).substr(at, piece));
            // One piece may complete several frames, so next() is called until it has nothing more
            // to give.
            while (const auto frame = reader.next())
                read += std::to_string(frame->type) + "/" + std::to_string(frame->requestId) + "/"
                    + frame->payload.value_or(Bytes("?", 1)) + " ";
        }
        // "?" stands for a payload that could not be unpacked, which differs from an empty one:
        // type 12 shows nothing after its second slash, type 8 shows the mark. The bad frame still
        // comes with its type and id.
        EXPECT_EQ(read, "12/1001/ -3/0/full 7/1002/much to say 8/1003/? 9/1004/end ") << "in pieces of " << piece;
    }
}

TEST(FrameReader, RefusesWhatIsTooLarge)
{
    const std::string large(FrameReader::most + 1, 'x');
    // Two frames lie in their size field, one byte above the limit and below zero. As hardly any
    // bytes follow, they must be refused on the claim alone, without waiting for the rest. The
    // third is small on the wire, since equal letters compress well, and passes the limit only
    // when unpacked.
    for (const std::string& frame : {Peer::number(int(FrameReader::most) + 1).append(9, '\0'), Peer::number(-1).append(9, '\0'),
             Peer::frame(1, 0, packed(large), true)}) {
        FrameReader reader;
        reader.add(Peer::greeting() + frame);
        EXPECT_THROW(reader.next(), FrameReader::Broken);
    }
}

TEST_F(Link, ARequestIsCleanedAndItsReplyComesBackWithItsParameters)
{
    Constants::regSocket(Service::FIREPLAYER, "firePlayer", "Main");
    int called = 0;
    // Ω separates the parameters and = separates name from value, so neither may survive inside a
    // value. The type 5 is a parameter of the caller's own and has nothing to do with the service
    // number.
    Value asked {{"playerId", 12}, {"name", "a=b\r\nΩc"}, {"type", 5}, {"none", nullptr}};
    EngineInter::send(city->facade(), asked, Service::FIREPLAYER, {nullptr, [&] { ++called; }});
    EngineInter::send(city->facade(), {}, Service::FIREPLAYER);
    EngineInter::sendEngine(Global::facade, {{"key", "a=b"}}, Service::TESTSECONDLOCK);
    Loop::settle();
    ASSERT_EQ(peer.requests.size(), 3u);
    // In the name, = becomes the full-width ＝ while the line break and Ω are dropped, so
    // "a=b\r\nΩc" arrives as "a＝bc". send() also appends version; sendEngine() does neither, as
    // the third request shows.
    EXPECT_EQ(peer.requests[0].text, "playerId=12Ωname=a＝bcΩtype=5Ωnone=nullΩversion=12");
    EXPECT_EQ(peer.requests[0].service, Service::FIREPLAYER);
    EXPECT_EQ(peer.requests[1].text, "version=12");
    EXPECT_EQ(peer.requests[2].text, "key=a=b");
    // send() writes version into the caller's own Value, so whoever reuses it finds the extra
    // entry.
    EXPECT_EQ(asked["version"].integer(), 12);

    // The first reply brings the request's parameters back, with type overwritten by the service
    // number. They are spent by then: a second reply under the same id still goes to City, but
    // with the type alone. Id 0 belongs to no request, so that message goes to Main, the
    // registered module.
    peer.say(Service::FIREPLAYER, peer.requests[0].id, "gone");
    peer.say(Service::FIREPLAYER, peer.requests[0].id, "again");
    peer.say(Service::FIREPLAYER, 0, "by itself");
    Loop::settle();
    const std::string type = std::to_string(Service::FIREPLAYER);
    EXPECT_EQ(city->heard,
        (std::vector<std::string> {
            R"(firePlayer gone {"playerId":12,"name":"a=b\r\nΩc","type":)" + type + R"(,"none":null,"version":12})",
            R"(firePlayer again {"type":)" + type + "}"}));
    EXPECT_EQ(main->heard, std::vector<std::string> {R"(firePlayer by itself {"type":)" + type + "}"});
    // A callback that takes no reply runs for both answers; the push with id 0 does not reach it.
    EXPECT_EQ(called, 2);
}

TEST_F(Link, ACallbackThatReadsTheAnswerDoesSoOnceAndAlsoWhenItsModuleHasClosed)
{
    // The callbacks capture nothing and can therefore reach only a static list. It is cleared
    // because a static keeps its content when the test is repeated in one process.
    static std::vector<std::string> granted;
    granted.clear();
    EngineInter::send(
        city->facade(), {{"playerId", 12}, {"type", 5}}, Service::FIREPLAYER, [](const Bytes& reply, const Echo& asked) {
            // asked["type"] gives the service number that has replaced the parameter,
            // asked.sent("type") the 5 that the caller passed.
            granted.push_back(
                reply + " " + asked["playerId"].text() + " " + asked["type"].text() + " " + asked.sent("type").text());
        });
    Ref<Table> screen = make<Table>();
    EngineInter::send(
        city->facade(), {}, Service::FIREPLAYER, {screen.get(), [](const Bytes& reply) { granted.push_back(reply); }});
    Loop::settle();
    // The second callback was tied to this screen and must stay silent once it is gone. The first
    // has no owner, so the closing of City does not stop it.
    screen = nullptr;
    EngineInter::closeModule("City");
    // A message of another type under a waiting id must not use up the callback.
    peer.say(Service::TASKLIST, peer.requests[0].id, "something else");
    for (const char* const reply : {"first", "second"})
        for (const auto& request : peer.requests)
            peer.say(Service::FIREPLAYER, request.id, reply);
    Loop::settle();
    // Four replies of the right type were sent, two for each id. One entry remains: "first" for
    // the request without an owner, as its callback has been used when "second" arrives.
    EXPECT_EQ(granted, std::vector<std::string> {"first 12 " + std::to_string(Service::FIREPLAYER) + " 5"});
}

TEST_F(Link, RequestIdsComeAgainAfter101AndForgetTheOldCallback)
{
    int called = 0;
    EngineInter::send(city->facade(), {}, Service::FIREPLAYER, {nullptr, [&] { ++called; }}, false);
    // With the request above this makes 102. Ids run from 1001 to 1100, then 1000, then 1001
    // again, so the last request takes the first one's id and its empty callback replaces the
    // counting one.
    for (int i = 0; i < 101; ++i)
        EngineInter::send(city->facade(), {}, Service::FIREPLAYER, {}, false);
    Loop::settle();
    EXPECT_EQ(peer.requests[0].id, 1001);
    EXPECT_EQ(peer.requests[99].id, 1100);
    EXPECT_EQ(peer.requests[100].id, 1000);
    EXPECT_EQ(peer.requests[101].id, 1001);
    peer.say(Service::FIREPLAYER, 1001, "");
    Loop::settle();
    EXPECT_EQ(called, 0);
}

TEST_F(Link, ARequestUnderAnOldIdHasItsOwnTimeToBeAnswered)
{
    Global::centerMain = city;
    const auto told = [] { return sight::textOf(Global::stage).find(Global::word("noAnswer")) != std::string::npos; };
    EngineInter::send(city->facade(), {}, Service::TASKLIST);
    // A hundred more requests use up the other ids, so that the next one gets 1001, the id of the
    // first.
    for (int i = 0; i < 100; ++i)
        EngineInter::send(city->facade(), {}, Service::TASKLIST, {}, false);
    Loop::pass(4000);
    EngineInter::send(city->facade(), {}, Service::TASKLIST);
    // Now 6000 have passed since the first request but 2000 since the second under that id. If the
    // old deadline were still running, the notice would show too early; it is due only after the
    // further 4000.
    Loop::pass(2000);
    EXPECT_FALSE(told());
    Loop::pass(4000);
    EXPECT_TRUE(told());
}

TEST_F(Link, PushesGoToTheModuleThatRegisteredTheirTypeLast)
{
    // A later registration under a different name takes the type over, so 9002 moves from City to
    // Main. Type 9003 has no registration and its push is dropped without a report being needed.
    Constants::regSocket(9001, "note", "City");
    Constants::regSocket(9001, "note", "Main"); // the same name: the first keeps it
    Constants::regSocket(9002, "other", "City");
    Constants::regSocket(9002, "note", "Main");
    peer.say(9001, 0, "a");
    peer.say(9002, 0, "b");
    peer.say(9003, 0, "nobody's");
    Loop::settle();
    EXPECT_EQ(city->heard, std::vector<std::string> {R"(note a {"type":9001})"});
    EXPECT_EQ(main->heard, std::vector<std::string> {R"(note b {"type":9002})"});
}

TEST_F(Link, AReplyComesUnderTheNameThatTheAskerRegistered)
{
    // Main registers last and so gets the pushes, but City's own request is answered in City,
    // under City's name for the type.
    Constants::regSocket(9001, "firePlayer", "City");
    Constants::regSocket(9001, "note", "Main");
    EngineInter::send(city->facade(), {}, 9001);
    Loop::settle();
    peer.say(9001, peer.requests[0].id, "asked");
    peer.say(9001, 0, "pushed");
    Loop::settle();
    EXPECT_EQ(city->heard, std::vector<std::string> {R"(firePlayer asked {"version":12,"type":9001})"});
    EXPECT_EQ(main->heard, std::vector<std::string> {R"(note pushed {"type":9001})"});
}

TEST_F(Link, TenThousandPushesInARowAllArriveAndLeaveNothingBehind)
{
    Constants::regSocket(9001, "note", "City");
    std::string all;
    for (int i = 0; i < 10'000; ++i)
        all += Peer::frame(9001, 0, std::to_string(i));
    const auto flood = [&] {
        peer.send(all);
        Loop::settle();
        // Taking the list out leaves the module's own list empty for the next round, and the
        // strings are freed when flood returns, before memory is measured.
        const std::vector<std::string> heard = std::exchange(city->heard, {});
        ASSERT_EQ(heard.size(), 10'000u);
        for (std::size_t i = 0; i < heard.size(); ++i)
            ASSERT_EQ(heard[i], "note " + std::to_string(i) + R"( {"type":9001})");
    };
    flood(); // the peer's socket makes its room once
    const std::size_t before = memoryInUse();
    flood();
    // Even one small block kept for each push would exceed this allowance many times over.
    EXPECT_LT(memoryInUse(), before + 10'000) << "a byte a push";
}

TEST_F(Link, ABrokenPayloadEndsItsFrameAndANonsenseSizeTheConnection)
{
    Constants::regSocket(9001, "note", "City");
    // The size field of the first frame is sound, so the reader knows where the next begins and
    // loses nothing but the bad payload.
    peer.send(Peer::frame(9001, 0, "not packed", true) + Peer::frame(9001, 0, "good"));
    Loop::settle();
    EXPECT_EQ(city->heard.size(), 1u);
    EXPECT_EQ(takeReports(), std::vector<std::string> {"message 9001 cannot be unpacked"});

    Global::myTeamInfo = make<TeamData>();
    // A negative size leaves no way to tell where the next frame starts. The link is therefore
    // closed and Main hears netError.
    peer.send(Peer::number(-5).append(9, 'x') + Peer::frame(9001, 0, "lost"));
    Loop::settle();
    EXPECT_FALSE(SocketProxy::getInstance()->connected());
    EXPECT_EQ(main->heard, std::vector<std::string> {"netError  "});
    EXPECT_EQ(takeReports(), std::vector<std::string> {"the game server sent a frame that claims -5 bytes"});
}

TEST_F(Link, ModulesAskTheShellForMusicAndEffects)
{
    std::string heard;
    // Keeps the file name alone, so the expected text does not depend on where the sounds are
    // installed.
    const Listening listening
        = Sound::onPlay.add([&](const std::string& path) { heard += path.substr(path.rfind('/') + 1) + " "; });
    Global::myTeamInfo = make<TeamData>();
    const auto ask = [&](const char* what, const Value& body = {}) {
        city->facade()->routeNotification(what, body, {}, "Engine/*");
        Loop::pass(3000);
    };
    ask("loadPartSound");
    ask("playPartSound", 3);
    ask("playPkPartSound", 5); // a block
    ask("playBgSound", 6);
    EXPECT_EQ(heard, "upgrade.mp3 cap.mp3 bisai.mp3 ");
    // Without a number the shell picks the background music itself; any id from 1 to 5 is right.
    ask("playBgSound");
    EXPECT_TRUE(SoundUtil::curBgId >= 1 && SoundUtil::curBgId <= 5);
    ask("stopBgSound");
    EXPECT_FALSE(SoundUtil::bgSound);
}
