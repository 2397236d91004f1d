#pragma once

#include "platform/List.h"

#include <span>
#include <string>

namespace shop {

enum class Money { coupons, funds, points, medals };

int balance(Money money);
std::string wordOf(Money money); // what stands behind an amount

// A shelf of the shop. Its number decides what it lists, what that costs and how it is asked for.
struct Category {
    static constexpr int hot = 5, recovery = 3;
    static std::span<const Category> all(); // in the order of the drop-down, which lacks the last
    static Category of(int number); // any other number lists the items of that type

    int number;
    const char* name; // key of its words
    Money money;
    bool equipment;
    int service;
    int moneyType; // as its request counts them

    bool gifts() const { return money == Money::coupons; }
    bool exchanges() const { return money == Money::points || money == Money::medals; }
};

// An item or a kind of equipment as a category offers it.
struct Ware {
    static constexpr int mostAtOnce = 99;
    // What the category shows, with one item in front.
    static std::vector<Ware> of(const Category& category, int first = -1);

    Category category;
    int id;
    std::string name, info;
    int price;
    std::string badge; // its art, if it has one
};

}
