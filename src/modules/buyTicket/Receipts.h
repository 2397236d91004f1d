#pragma once

#include "platform/Value.h"

#include <string>
#include <vector>

namespace buyTicket {

// The App Store's receipts that are paid and not credited yet. The device keeps them, for all of its accounts.
struct Receipts {
    static constexpr int shortest = 500; // characters; the account server takes no shorter one

    static Value formOf(const std::string& receipt); // of its post
    static std::string keep(const Value& form); // gives its key
    static void forget(const std::string& key);

    struct Pending {
        std::string key, receipt;
    };
    static std::vector<Pending> ofThisLogin(); // oldest first
};

}
