#include "platform/Tcp.h"

#include "platform/Background.h"

#include <fcntl.h>
#include <netdb.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <deque>
#include <system_error>

namespace {

// Of a name with several addresses, the next one is tried when one says nothing for so long.
constexpr double patience = 3000;
// How long a closed connection may take to send its rest and to hear the other side's goodbye.
constexpr double farewell = 10'000;
// A connection can die without a word, as when a phone changes its network. After so many quiet seconds the other side is
// asked for a sign of life, again and again; when it leaves that or anything else unconfirmed for so long, it is gone.
constexpr int quietSeconds = 10;
constexpr int mostUnconfirmedMilliseconds = 30'000;

struct Address {
    sockaddr_storage bytes;
    socklen_t size;
};

struct Lookup {
    std::string host;
    std::string port;
    std::deque<Address> found;
    std::string problem;

    bool run(int flags)
    {
        addrinfo wanted {};
        wanted.ai_flags = flags;
        wanted.ai_socktype = SOCK_STREAM;
        addrinfo* list = nullptr;
        if (const int failed = ::getaddrinfo(host.c_str(), port.c_str(), &wanted, &list)) {
            problem = host + ": " + ::gai_strerror(failed);
            return false;
        }
        for (const addrinfo* one = list; one; one = one->ai_next) {
            found.push_back({{}, one->ai_addrlen});
            std::memcpy(&found.back().bytes, one->ai_addr, one->ai_addrlen);
        }
        ::freeaddrinfo(list);
        return true;
    }
};

void lookUp(const std::string& host, int port, std::function<void(const Lookup&)> then)
{
    const auto lookup = std::make_shared<Lookup>(Lookup {host, std::to_string(port), {}, {}});
    const Task found = [lookup, then] { then(*lookup); };
    if (lookup->run(AI_NUMERICHOST))
        Loop::post(found);
    else
        inAThreadOfItsOwn([lookup] { lookup->run(AI_ADDRCONFIG); }, found);
}

void set(int socket, int level, int option, int value)
{
    ::setsockopt(socket, level, option, &value, sizeof value);
}

// The listener may replace itself or destroy its link: a copy runs.
template <class... Args>
void tell(std::function<void(Args...)> listener, const std::type_identity_t<Args>&... args)
{
    if (listener)
        listener(args...);
}

}

// One connection. It outlives its link when it still has something to send.
struct TcpLink::Works : std::enable_shared_from_this<Works> {
    explicit Works(TcpLink* link)
        : link(link)
    {
    }

    TcpLink* link; // none once it let this connection go
    int socket = -1;
    bool open = false;
    std::deque<Address> others; // that can be tried when this one fails
    std::string unsent;
    bool writing = false; // waits until the socket takes more
    TimerId timer = 0;

    void tryNext(const std::string& problem)
    {
        end();
        if (others.empty())
            return lost(problem);
        const Address to = others.front();
        others.pop_front();
        socket = ::socket(to.bytes.ss_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
        if (socket < 0 || (::connect(socket, reinterpret_cast<const sockaddr*>(&to.bytes), to.size) != 0 && errno != EINPROGRESS))
            return tryNext(std::strerror(errno));
        watch(true);
        if (!others.empty())
            timer = laterAnyway(
                patience, [self = shared_from_this()] { self->tryNext("no answer"); }, Through::always);
    }

    void take(int connected)
    {
        socket = connected;
        open = true;
        cancel(timer);
        set(socket, IPPROTO_TCP, TCP_NODELAY, 1);
        set(socket, SOL_SOCKET, SO_KEEPALIVE, 1);
        set(socket, IPPROTO_TCP, TCP_KEEPIDLE, quietSeconds);
        set(socket, IPPROTO_TCP, TCP_KEEPINTVL, quietSeconds);
        set(socket, IPPROTO_TCP, TCP_USER_TIMEOUT, mostUnconfirmedMilliseconds);
        watch(false);
    }

    void watch(bool alsoToWrite)
    {
        writing = alsoToWrite;
        Loop::watch(socket, true, writing, [self = shared_from_this()](bool canRead, bool canWrite) {
            if (!self->open)
                return self->answered();
            if (canWrite && !self->unsent.empty())
                self->write();
            if (canRead)
                self->read();
        });
    }

    void answered()
    {
        int problem = 0;
        socklen_t size = sizeof problem;
        ::getsockopt(socket, SOL_SOCKET, SO_ERROR, &problem, &size);
        if (problem != 0)
            return tryNext(std::strerror(problem));
        take(socket);
        tell(link->onOpen);
    }

    void write()
    {
        Loop::stir();
        std::size_t sent = 0;
        while (sent < unsent.size()) {
            const ssize_t took = ::send(socket, unsent.data() + sent, unsent.size() - sent, MSG_NOSIGNAL);
            if (took <= 0)
                break; // full for now; that a connection is broken shows when it is read
            sent += static_cast<std::size_t>(took);
        }
        unsent.erase(0, sent);
        if (writing == unsent.empty())
            watch(!writing);
        if (unsent.empty() && !link)
            ::shutdown(socket, SHUT_WR);
    }

    // One piece an event, so that a flood leaves room for everything else.
    void read()
    {
        char piece[65536];
        const ssize_t got = ::recv(socket, piece, sizeof piece, 0);
        if (got > 0 && link)
            tell(link->onBytes, Bytes(piece, static_cast<std::size_t>(got)));
        else if (got == 0)
            lost("the other side closed the connection");
        else if (got < 0 && errno != EAGAIN && errno != EINTR)
            lost(std::strerror(errno));
    }

    void lost(const std::string& why)
    {
        end();
        if (!link)
            return;
        link->works_ = nullptr;
        tell(link->onLost, why);
    }

    void leave()
    {
        link = nullptr;
        others.clear();
        if (!open)
            return end();
        timer = laterAnyway(
            farewell, [self = shared_from_this()] { self->end(); }, Through::always);
        write();
    }

    void end()
    {
        cancel(timer);
        open = false;
        if (socket < 0)
            return;
        Loop::unwatch(socket);
        ::close(std::exchange(socket, -1));
    }
};

TcpLink::TcpLink() = default;

TcpLink::~TcpLink()
{
    close();
}

Ref<TcpLink> TcpLink::make()
{
    return Ref<TcpLink>::adopt(new TcpLink);
}

void TcpLink::open(const std::string& host, int port)
{
    close();
    works_ = std::make_shared<Works>(this);
    lookUp(host, port, [works = works_](const Lookup& lookup) {
        if (!works->link)
            return;
        works->others = lookup.found;
        works->tryNext(lookup.problem);
    });
}

void TcpLink::close()
{
    if (const auto works = std::exchange(works_, nullptr))
        works->leave();
    Loop::stir();
}

bool TcpLink::isOpen() const
{
    return works_ && works_->open;
}

void TcpLink::send(std::string_view bytes)
{
    if (!isOpen())
        return;
    const bool first = works_->unsent.empty();
    works_->unsent += bytes;
    if (first)
        works_->write();
}

Ref<TcpDoor> TcpDoor::make(const std::string& host, int port, std::function<void(Ref<TcpLink>)> onGuest)
{
    const std::string place = host + ":" + std::to_string(port);
    Lookup lookup {host, std::to_string(port), {}, {}};
    if (!lookup.run(AI_NUMERICHOST | AI_PASSIVE))
        throw std::runtime_error(lookup.problem);
    const Address& at = lookup.found.front();
    const int socket = ::socket(at.bytes.ss_family, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    set(socket, SOL_SOCKET, SO_REUSEADDR, 1); // also right after an earlier server on this port
    sockaddr_storage own {};
    socklen_t size = sizeof own;
    if (::bind(socket, reinterpret_cast<const sockaddr*>(&at.bytes), at.size) != 0 || ::listen(socket, 128) != 0
        || ::getsockname(socket, reinterpret_cast<sockaddr*>(&own), &size) != 0) {
        const std::system_error problem(errno, std::generic_category(), place + " cannot be opened");
        ::close(socket);
        throw problem;
    }
    Loop::watch(socket, true, false, [socket, onGuest](bool, bool) {
        const int guest = ::accept4(socket, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
        if (guest < 0)
            return;
        const Ref<TcpLink> link = TcpLink::make();
        link->works_ = std::make_shared<TcpLink::Works>(link.get());
        link->works_->take(guest);
        onGuest(link);
    });
    const auto* ip4 = reinterpret_cast<const sockaddr_in*>(&own);
    const auto* ip6 = reinterpret_cast<const sockaddr_in6*>(&own);
    return Ref<TcpDoor>::adopt(new TcpDoor(socket, ntohs(own.ss_family == AF_INET6 ? ip6->sin6_port : ip4->sin_port)));
}

TcpDoor::~TcpDoor()
{
    Loop::unwatch(socket_);
    ::close(socket_);
}
