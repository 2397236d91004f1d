#pragma once

#include <string>
#include <vector>

namespace practice {

// What the server does wrong on request. An order is one line: WHAT [WHERE] [always]. WHERE is a message type, a path of the
// account server, or a number; without it the next of any kind is meant. An order holds once, or always until behave().
//
//     cut 16               hangs up instead of answering; cut-header and cut-payload do it in the middle of the answer
//     cut-after 50         hangs up after so many bytes, the greeting included
//     cut-greeting         hangs up before it has said anything
//     trickle 100          sends only so many bytes a second, until behave()
//     silent 1013          does not answer
//     refuse 13            says no, and does not do it
//     twice 12             answers twice
//     garbage 10           answers with what is no record
//     broken-zip 10        answers with a compressed frame that cannot be inflated
//     huge 10              claims an answer of more than 64 MiB; bomb: it is that long only after inflating
//     full 16              says that the server is full
//     web-silent /apple/padLogin, web-cut, web-garbage, web-error: the same for a call of the account server
class Mischief {
public:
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
