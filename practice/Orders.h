#pragma once

#include "practice/Club.h"

#include <functional>
#include <initializer_list>
#include <string>
#include <vector>

namespace practice {

// One order of a script or a test to the server, such as "give 104 2".
struct Order {
    PracticeServer& server;
    Club club; // of the manager who came last, or the one that "as" names; none before there is one
    std::vector<std::string> words; // behind the order's name
    std::string said; // what the script prints

    // These throw when the word is missing or no number, and so does every order that cannot be obeyed.
    const std::string& word(std::size_t at) const;
    int number(std::size_t at) const;
    int number(std::size_t at, int otherwise) const { return at < words.size() ? number(at) : otherwise; }
    Club other(std::size_t at = 0) const; // the club whose id stands there
    std::string from(std::size_t at) const; // the rest of the line
};

// For an order that does what a request would: throws unless that is done.
void mustPass(const Reply& reply);

// The orders that the server obeys. A subject names its own in its file, each with its line for "help":
//
//     const Orders orders = {
//         {"tire", "PLAYER: he has no stamina left", [](Order& order) { … }},
//     };
class Orders {
public:
    struct Entry {
        std::string name;
        std::string help;
        std::function<void(Order&)> obey;
    };
    Orders(std::initializer_list<Entry> entries);

    static std::string obey(PracticeServer& server, const Club& club, const std::string& line);
    static std::string help();
};

}
