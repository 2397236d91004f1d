#pragma once

#include "common/base/Request.h"

// One request on its way to the server, or what came back for it.
struct SocketVO final : public Counted {
    std::string str; // the request text
    int service = -1; // the message type of the request
    Answer callBack; // runs when a frame with this request's id arrives
    Notification came; // what it reads then
    int type = 1; // 1: a request; of what came back: its message type
    bool spends = false;
    bool overlay = false; // the manager sees that he waits
    bool anyway = false; // he wants it once more, though the same request has had no answer
    bool awaited = false; // the manager waits for the answer: he is told when none comes, or one that cannot be read
    std::string moduleName;
    Value params;
};
