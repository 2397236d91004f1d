/*
 * Checks TCP links and doors over the loopback interface, with server and client in one process on
 * one loop. What the client hears goes as words into one string, so a single comparison covers
 * both content and order. Each step is followed by Loop::settle, since opening, arrival and loss
 * are told from the loop and not from inside the calls. The fixture counts in gone the server's
 * ends that lost their partner.
 */
#include "platform/Tcp.h"

#include <gtest/gtest.h>

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>

#include <atomic>
#include <thread>

namespace {

// A server that greets, sends back what it gets, and hangs up on "bye".
struct Connections : testing::Test {
    Connections()
    {
        Loop::takeClockInHand();
        // Port 0 lets the system choose a free one, which open() then asks the door for.
        door = TcpDoor::make("127.0.0.1", 0, [this](Ref<TcpLink> guest) {
            guests.push_back(guest);
            // Captures the bare pointer: a Ref inside the link's own callback would hold the link
            // forever.
            guest->onBytes = [guest = guest.get()](const Bytes& bytes) {
                guest->send(bytes);
                if (bytes == "bye")
                    guest->close();
            };
            guest->onLost = [this](const std::string&) { ++gone; };
            guest->send("hello ");
        });
        link->onOpen = [this] { heard += "open "; };
        link->onBytes = [this](const Bytes& bytes) { heard += bytes; };
        link->onLost = [this](const std::string& why) { heard += " lost: " + why; };
    }
    ~Connections() override
    {
        // Both ends go before the members that their callbacks write to, and the loop finishes
        // what is left of them.
        link = nullptr;
        guests.clear();
        Loop::settle();
    }
    void open()
    {
        link->open("127.0.0.1", door->port());
        Loop::settle();
    }

    Ref<TcpDoor> door;
    std::vector<Ref<TcpLink>> guests;
    int gone = 0;
    Ref<TcpLink> link = TcpLink::make();
    std::string heard;
};

}

TEST_F(Connections, TellWhatArrivesAndHowItEnds)
{
    open();
    EXPECT_TRUE(link->isOpen());
    link->send("bye");
    Loop::settle();
    EXPECT_EQ(heard, "open hello bye lost: the other side closed the connection");
    EXPECT_FALSE(link->isOpen());
    // Sending on a closed link is allowed and must have no effect.
    link->send("nobody there");

    heard.clear();
    open();
    open(); // the first one ends without a word
    EXPECT_EQ(heard, "open hello open hello ");
    // The guest that heard "bye" closed by itself and is not told of a loss, so only the
    // connection replaced by the second open() counts.
    EXPECT_EQ(gone, 1);
    link->close();
    Loop::settle();
    EXPECT_EQ(heard, "open hello open hello ");
    // Whoever calls close hears nothing of it; the other side does.
    EXPECT_EQ(gone, 2);
}

// A phone that changed its network hears nothing more, not even that.
TEST_F(Connections, ThatDieWithoutAWordAreFoundOut)
{
    open();
    int guarded = 0;
    // The links do not show their sockets, so the first hundred descriptors are tried. Where
    // getsockopt fails the value is 0, which never counts as guarded.
    for (int descriptor = 0; descriptor < 100; ++descriptor) {
        const auto option = [descriptor](int level, int name) {
            int value = 0;
            socklen_t size = sizeof value;
            return ::getsockopt(descriptor, level, name, &value, &size) == 0 ? value : 0;
        };
        guarded += option(SOL_SOCKET, SO_KEEPALIVE) == 1 && option(IPPROTO_TCP, TCP_KEEPIDLE) <= 10
            && option(IPPROTO_TCP, TCP_USER_TIMEOUT) == 30'000;
    }
    // The client's end and the guest's.
    EXPECT_EQ(guarded, 2);
}

TEST_F(Connections, ThatCannotBeMadeSayWhy)
{
    const int port = door->port();
    EXPECT_THROW(TcpDoor::make("127.0.0.1", port, {}), std::runtime_error);
    // With the door gone nobody listens on the port, so the connection is refused.
    door = nullptr;
    link->open("127.0.0.1", port);
    EXPECT_EQ(heard, ""); // never from inside the call
    Loop::settle();
    EXPECT_EQ(heard, " lost: Connection refused");
    heard.clear();
    link->open("no such host", 1);
    Loop::settle();
    EXPECT_NE(heard.find(" lost: no such host: "), std::string::npos) << heard;
}

TEST_F(Connections, FindTheirHostByName)
{
    link->open("localhost", door->port());
    link->open("localhost", door->port()); // the first look-up is forgotten
    Loop::settle();
    EXPECT_EQ(heard, "open hello ");
}

TEST_F(Connections, CarryMoreThanASocketHoldsAndSendTheirRestAfterClosing)
{
    std::string much;
    while (much.size() < 4'000'000)
        much += std::to_string(much.size()) + ",";
    open();
    heard.clear();
    link->send(much);
    Loop::settle();
    // Compared inside EXPECT_TRUE, as a failing EXPECT_EQ would print millions of characters.
    EXPECT_TRUE(heard == much);

    heard.clear();
    guests[0]->send(much);
    // Most of the text is still unsent here. It must arrive in full before the client hears of the
    // loss.
    guests[0]->close();
    link->send("this arrives too late to be heard");
    Loop::settle();
    EXPECT_TRUE(heard == much + " lost: the other side closed the connection");
}

TEST_F(Connections, MayBeDroppedByTheirOwnListeners)
{
    // Lets go of the link from inside one of its own callbacks, which must be able to finish
    // nevertheless. Tried in turn with onOpen, onBytes and onLost.
    const auto drop = [this] { link = nullptr; };
    link->onOpen = drop;
    open();
    EXPECT_EQ(gone, 1);

    link = TcpLink::make();
    link->onBytes = [drop](const Bytes&) { drop(); };
    open();
    EXPECT_EQ(gone, 2);

    link = TcpLink::make();
    link->onLost = [drop](const std::string&) { drop(); };
    open();
    // Dropping the server's ends closes them, which brings about the client's onLost.
    guests.clear();
    Loop::settle();
    EXPECT_FALSE(link);
}

// Time by hand moves on only when both ends have read everything, however busy the machine is.
TEST_F(Connections, AreSettledBeforeTimeGoesOn)
{
    std::atomic<bool> over = false;
    std::vector<std::thread> others;
    // One spinning thread for each hardware thread, so the sockets have to compete for time.
    for (unsigned i = 0; i < std::thread::hardware_concurrency(); ++i)
        others.emplace_back([&] {
            while (!over) { }
        });
    // Failures are counted rather than asserted: an early return would destroy threads that are
    // not joined, which ends the process.
    int late = 0;
    for (int round = 0; round < 500; ++round) {
        heard.clear();
        open();
        late += heard != "open hello ";
        for (int i = 0; i < 5; ++i) {
            heard.clear();
            link->send("a");
            Loop::settle();
            late += heard != "a";
        }
        link->close();
        Loop::settle();
        // Each round ends one connection from the client's side, so gone is 1 after round 0.
        late += gone != round + 1;
        guests.clear();
    }
    over = true;
    for (std::thread& other : others)
        other.join();
    EXPECT_EQ(late, 0);
}
