#pragma once

#include <string>

// The ways into the shop, for every screen that needs something which the club does not have. The shop opens on top of
// the panel that is shown, and stays open if it is.
struct ToShop {
    // Asks whether to buy the item, in the caller's words if it has its own, and opens the shop on it.
    static void offer(int item, const std::string& html = "", const std::string& okText = "");
    // True, with that offer, when the club has fewer.
    static bool lacks(int item, const std::string& html = "", int count = 1);

    static void open(int item); // it stands first, and is lit
    static void category(int category);
    static void recharge();
};
