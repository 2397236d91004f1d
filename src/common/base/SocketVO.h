#pragma once

#include "platform/Loop.h"
#include "platform/Value.h"

// One request on its way to the server, or what came back for it.
struct SocketVO final : public Counted {
    std::string str;     // the request text
    int service = -1;    // the message type of the request
    Callback callBack;   // runs when a frame with this request's id arrives
    int type = 1;        // 1: a request; of what came back: its message type
    std::string moduleName;
    Value params;
};
