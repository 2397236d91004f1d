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
    Club club;         // none before the login and before there is one

    // Sends a record that was not asked for.
    void push(int service, const Reply& record);
    // Changes of the club that the client is told of. pay() does nothing and says false when the club has too little.
    bool pay(const char* money, int amount);
    void earn(const char* money, int amount);
    void give(int item, int count);
    void tellSalaryCap();
    void tellPlayers();
    void tellEquipment();
    // Does something later, by the server's clock, if the client is still there.
    void later(double milliseconds, std::function<void()> task);
    void hangUp();

private:
    void hear(const Bytes& bytes);
    void answer(int service, int request, const Value& asked);
    void send(int service, int request, std::string payload);
    void write(std::string_view bytes);
    void trickle();

    Ref<TcpLink> link_;
    std::string heard_; // what is not a whole frame yet
    std::string held_;  // what trickles out
};

}
