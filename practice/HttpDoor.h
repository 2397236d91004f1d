#pragma once

#include "platform/Tcp.h"

#include <functional>
#include <string>
#include <vector>

namespace practice {

struct WebCall {
    std::string path;
    Value fields; // of the query and of the form, as texts
};

struct WebReply {
    int status = 200; // 0: none, and the caller waits; -1: none, and the server hangs up
    std::string body;
    std::string kind = "text/plain; charset=utf-8";
};

// As much of an HTTP/1.1 server as the client needs: GET and form POST, one call a connection.
class HttpDoor {
public:
    using Answer = std::function<WebReply(const WebCall&)>;
    HttpDoor(int port, Answer answer);
    int port() const { return door_->port(); }

private:
    // The request so far; once it is whole it is answered.
    void hear(TcpLink* guest, const std::string& request);
    void forget(const TcpLink* guest);

    Answer answer_;
    std::vector<Ref<TcpLink>> guests_;
    Ref<TcpDoor> door_;
};

}
