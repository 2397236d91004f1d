#pragma once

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

    void order(const std::string& line); // throws when there is no such order
    void behave() { orders_.clear(); }

    // Whether it is to happen here, now.
    bool happens(const std::string& what, const std::string& where);
    bool happens(const std::string& what, int type) { return happens(what, std::to_string(type)); }
    // The number of an order, which stays; 0 when there is none.
    int& number(const std::string& what);

private:
    struct Order {
        std::string what;
        std::string where;
        bool always;
        int number;
    };
    std::vector<Order> orders_;
};

}
