#pragma once

#include "platform/Store.h"

#include <string>

// What the client remembers from run to run: accounts, the player catalogue, hints already given, private messages. A
// change of a list or table that was read from here reaches the device with the next flush of the store.
//
// Kind 1 is the store of the club that is logged in when the object is made, kind 4 the one of the whole device.
class Cookie final : public Counted {
public:
    explicit Cookie(int kind = 1);

    const int kind;
    const Ref<Store> cookieStore;

    // The store grows by itself, so the room that callers ask for needs no asking.
    void putCookies(const std::string& key, Value value, int minSize = 0, bool flush = true);
    Value getCookies(const std::string& key) const { return cookieStore->entries()->get(key); }
    bool isCookieExist(const std::string& key) const { return !getCookies(key).none(); }
    void removeCookies(const std::string& key, bool flush = true);
    // Flushes: "written", or "waiting" when the device did not take it yet.
    std::string checkUse();

private:
    Listening status_;
};
