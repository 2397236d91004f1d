#pragma once

#include "platform/Signal.h"

#include <optional>
#include <random>
#include <string>
#include <vector>

namespace practice {

// What the server does wrong on request. An order is one line: WHAT [WHERE] [always]. WHERE is a message type, a path of the
// account server, or a number; without it the next of any kind is meant. An order holds once, or always until behave().
// help() lists them.
class Mischief {
public:
    static bool knows(const std::string& what);
    static std::string help();
    static bool spoils(const std::string& what); // only the record of a message

    void order(const std::string& line); // throws when there is no such order
    void behave();
    // Until behave(), any message may meet any mischief, by chance; the same seed gives the same day.
    void badDay(unsigned seed) { day_.emplace(seed); }
    std::string refusal(); // the code that it says no with

    Signal<const std::string&, const std::string&> onDone; // what and where

    // Whether it is to happen here, now.
    bool happens(const std::string& what, const std::string& where);
    bool happens(const std::string& what, int type) { return happens(what, std::to_string(type)); }
    // To a push only what was ordered happens, or what breaks its payload.
    bool happensToPush(const std::string& what, int type);
    // The number of an order, which stays; 0 when there is none.
    int& number(const std::string& what);

private:
    struct Order {
        std::string what;
        std::string where;
        bool always;
        int number;
    };
    bool ordered(const std::string& what, const std::string& where);
    bool byChance(const std::string& what);

    std::vector<Order> orders_;
    std::optional<std::mt19937> day_;
};

}
