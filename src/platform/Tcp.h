#pragma once

#include "platform/Loop.h"
#include "platform/Value.h"

#include <memory>
#include <string>

// One TCP connection, from either side. It connects, reads and writes without waiting and tells by events.
//
// A listener may do anything to the link, also let go of its last use. A link that nobody holds is closed.
class TcpLink final : public Counted {
public:
    static Ref<TcpLink> make();
    ~TcpLink() override;

    // Starts to connect; an earlier connection of this object is closed first. A name is looked up first, and its
    // addresses are tried in turn.
    void open(const std::string& host, int port);
    // Ends it from this side: nothing is told. What was sent before still goes out.
    void close();
    bool isOpen() const;
    // What can't be written at once follows when it can. Nothing happens while the link is not open.
    void send(std::string_view bytes);

    std::function<void()> onOpen;
    std::function<void(const Bytes&)> onBytes; // in pieces, as they arrive
    // The link could not be made, broke, or the other side closed it. Called once a connection, after the last bytes.
    std::function<void(const std::string& why)> onLost;

private:
    friend class TcpDoor;
    TcpLink();
    struct Works;
    std::shared_ptr<Works> works_; // of the connection that is there or being made
};

// Takes in connections: the side of a server.
class TcpDoor final : public Counted {
public:
    // Port 0 takes a free one. Throws when the port can't be had.
    static Ref<TcpDoor> make(const std::string& host, int port, std::function<void(Ref<TcpLink>)> onGuest);
    ~TcpDoor() override;
    int port() const { return port_; }

private:
    TcpDoor(int socket, int port)
        : socket_(socket)
        , port_(port)
    {
    }
    int socket_;
    int port_;
};
