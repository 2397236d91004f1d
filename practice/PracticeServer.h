#pragma once

#include "common/Service.h"
#include "platform/Loop.h"
#include "practice/Guest.h"
#include "practice/HttpDoor.h"
#include "practice/Mischief.h"

#include <map>
#include <memory>
#include <random>
#include <set>
#include <string>
#include <typeindex>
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

    // Obeys one line, as Orders tells, and gives what there is to print; "help" lists all. Throws at a wrong one. From
    // outside, a call of /practice?order=… ends all mischief and gives new orders, separated by ",".
    std::string order(const std::string& line);
    void misbehave(const std::string& line) { order(line); } // "silent 1013", "cut-now"
    void behave() { mischief.behave(); }

    // --- Who is there ---
    std::vector<Ref<practice::Guest>> guests() const { return guests_; }
    practice::Guest& guest() { return *guests_.back(); } // who came last
    void push(int service, const practice::Reply& record); // to every client
    void hangUp(); // on every client

    // --- Time. Its date is the client's, plus what was skipped; its days begin at midnight in Beijing. ---
    static constexpr double aDay = 24 * 3600 * 1000.0;
    double now() const; // milliseconds since 1970
    int day() const; // days since then
    std::string date() const { return date(now()); }
    static std::string date(double moment); // "2024-3-1 12:00:00", as the records write it
    // What is left of a wait until then that lasts so long at most. A longer one began before the device's clock was put right,
    // and is over.
    double left(double until, double atMost) const;
    void skip(double milliseconds); // terms run out and days change; timers do not feel it
    // Timers that no login ends, only cancel() or the end of the server.
    TimerId later(double milliseconds, Task task);
    void every(double milliseconds, Task task);

    // --- Chance: the same in every run ---
    std::mt19937 generator {2024};
    int random(int below); // throws when there is nothing to choose from
    bool chance(double percent) { return random(10000) < percent * 100; }

    // What a subject has going on (rooms, matches) and no file keeps: the one object of its type, made at its first use,
    // from the server if it takes one.
    template <class State>
    State& state()
    {
        std::shared_ptr<void>& held = states_[typeid(State)];
        if (!held) {
            if constexpr (std::is_constructible_v<State, PracticeServer&>)
                held = std::make_shared<State>(*this);
            else
                held = std::make_shared<State>();
        }
        return *static_cast<State*>(held.get());
    }

    // What the game server was asked, in order, and the message types that nobody answered.
    struct Asked {
        int service;
        Value fields;
    };
    bool keepsRecord = true; // of what follows, for tests and scripts; it would grow for as long as a server runs
    std::vector<Asked> asked;
    std::vector<int> unanswered;
    Signal<int> onPush; // with its message type
    Signal<int, const practice::Reply&> onReply; // with that of the request
    Signal<int> onCost; // with that of a request that took something from the club that asked
    int takings = 0; // how often something was taken from a manager

    // Everything that it remembers, as plain tables: a file can hold it, and another server goes on from there.
    Value memory = {{"accounts", Value::emptyTable()}, {"keys", Value::emptyTable()}, {"clubs", Value::emptyTable()}};
    void goOn(Value remembered);

    practice::Mischief mischief;
    bool rowdy = false; // see Rowdy.h

private:
    friend class practice::Guest;
    practice::Reply answer(practice::Guest& guest, int service, const Value& asked);
    practice::WebReply serve(const practice::WebCall& call);
    void leave(const practice::Guest* guest);
    void awaitMidnight();
    void watchTheDay();

    std::set<TimerId> timers_;
    std::map<std::type_index, std::shared_ptr<void>> states_;
    std::vector<Ref<practice::Guest>> guests_;
    practice::HttpDoor web_;
    Ref<TcpDoor> door_;
};
