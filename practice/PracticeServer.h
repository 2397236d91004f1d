#pragma once

#include "common/Service.h"
#include "practice/Guest.h"
#include "practice/HttpDoor.h"
#include "practice/Mischief.h"

#include <string>
#include <vector>

// An account server and a game server to play and to test with. It runs in the client's own process, on its clock and on
// free ports, or as a program of its own. What managers do lasts while it runs.
//
// What it answers stands in practice/answers/ and practice/data/, see Answers.
class PracticeServer {
public:
    // Port 0 takes a free one.
    explicit PracticeServer(int webPort = 0, int gamePort = 0);
    ~PracticeServer();
    std::string web() const { return "http://127.0.0.1:" + std::to_string(web_.port()); }
    int port() const { return door_->port(); }

    // Does something wrong, as Mischief tells: misbehave("silent 1013"), or hangs up on everybody at once: "cut-now". From
    // outside, a call of /practice?order=… gives new orders, separated by ",", in place of the earlier ones.
    void misbehave(const std::string& order);
    void behave() { mischief.behave(); }
    std::string date() const;                            // "2024-3-1 12:00:00", as the records write it
    practice::Guest& guest() { return *guests_.back(); } // who came last
    // To every client that is there.
    void push(int service, const practice::Reply& record);

    // What the game server was asked, in order, and the message types that nobody answered.
    struct Asked {
        int service;
        Value fields;
    };
    std::vector<Asked> asked;
    std::vector<int> unanswered;

    // Everything that it remembers, as plain tables: a file can hold it.
    Value memory = {{"accounts", Value::emptyTable()}, {"keys", Value::emptyTable()}, {"clubs", Value::emptyTable()}};

    practice::Mischief mischief;

private:
    friend class practice::Guest;
    practice::Reply answer(practice::Guest& guest, int service, const Value& asked);
    practice::WebReply serve(const practice::WebCall& call);
    void leave(const practice::Guest* guest);

    std::vector<Ref<practice::Guest>> guests_;
    practice::HttpDoor web_;
    Ref<TcpDoor> door_;
};
