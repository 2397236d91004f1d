#pragma once

#include "platform/Tcp.h"
#include "practice/Answers.h"
#include "practice/Club.h"

#include <string>

namespace practice {

// One client of the game server, from the greeting to the end of its connection.
class Guest final : public Counted {
public:
    Guest(PracticeServer& server, Ref<TcpLink> link);

    PracticeServer& server;
    std::string place; // where the server keeps his club: one for each account and game server
    Club club; // none before the login and before there is one

    // Sends a record that was not asked for, on this connection; Club::push finds the connection by itself.
    void push(int service, const Reply& record);
    void hangUp();

private:
    void travel(double& arrival, Task arrive);
    void hear(const Bytes& bytes);
    void answer(int service, int request, const Value& asked);
    void send(int service, int request, std::string payload);
    void write(std::string_view bytes);
    void trickle();

    Ref<TcpLink> link_;
    std::string heard_; // what is not a whole frame yet
    std::string held_; // what trickles out
    double toHere_ = 0, toClient_ = 0; // when the last bytes that way arrive; later ones do not overtake them
};

}
