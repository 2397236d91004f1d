/*
 * Sums up what is unfinished among the given sockets. They are first sorted into listening ports
 * and connection ends, then each end adds its unconfirmed bytes, and 1 if its connection is not
 * yet complete on both sides. The two ends of a connection are matched by their mirrored ports.
 */
#include "platform/Traffic.h"

#include <linux/sockios.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/ioctl.h>
#include <sys/socket.h>

#include <algorithm>
#include <set>

namespace {

using Ask = int (*)(int, sockaddr*, socklen_t*);

// 0: not connected, or no TCP socket.
int portOf(int descriptor, Ask ask)
{
    sockaddr_storage address {};
    socklen_t size = sizeof address;
    if (ask(descriptor, reinterpret_cast<sockaddr*>(&address), &size) != 0)
        return 0;
    // Ports stay in network byte order, as they are only compared with each other and with 0.
    if (address.ss_family == AF_INET)
        return reinterpret_cast<const sockaddr_in&>(address).sin_port;
    return address.ss_family == AF_INET6 ? reinterpret_cast<const sockaddr_in6&>(address).sin6_port : 0;
}

bool isDoor(int descriptor)
{
    int listening = 0;
    socklen_t size = sizeof listening;
    return ::getsockopt(descriptor, SOL_SOCKET, SO_ACCEPTCONN, &listening, &size) == 0 && listening;
}

}

std::size_t onTheWay(const std::vector<int>& descriptors)
{
    struct End {
        int descriptor;
        int here;
        int there; // 0 while it is being connected
    };
    std::set<int> doors;
    std::vector<End> ends;
    for (const int descriptor : descriptors) {
        const int here = portOf(descriptor, ::getsockname);
        // An accepted socket has the same local port as its door, so the port alone can't tell
        // them apart.
        if (here != 0 && isDoor(descriptor))
            doors.insert(here);
        else if (here != 0)
            ends.push_back({descriptor, here, portOf(descriptor, ::getpeername)});
    }
    const auto takenIn = [&](const End& guest) {
        return std::any_of(
            ends.begin(), ends.end(), [&](const End& own) { return own.here == guest.there && own.there == guest.here; });
    };

    // Otherwise the kernel lets the sender know only after 40 ms that its bytes have arrived.
    for (const End& end : ends) {
        // The kernel can drop this setting by itself, so it is made anew at each call.
        const int now = 1;
        ::setsockopt(end.descriptor, IPPROTO_TCP, TCP_QUICKACK, &now, sizeof now);
    }
    std::size_t carried = 0;
    for (const End& end : ends) {
        // Stays 0 if the socket can't be asked.
        int unconfirmed = 0;
        ::ioctl(end.descriptor, SIOCOUTQ, &unconfirmed);
        carried += static_cast<std::size_t>(unconfirmed);
        // With a door at 5000, an end from 40000 to 5000 counts 1 until an end from 5000 to 40000
        // is among the descriptors.
        if (end.there == 0 || (doors.contains(end.there) && !takenIn(end)))
            ++carried;
    }
    return carried;
}
