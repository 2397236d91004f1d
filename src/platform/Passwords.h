#pragma once

#include "platform/Signal.h"

#include <functional>
#include <string>

// Where the system keeps the secrets of its user. Both are called on a thread of their own and may take their time.
struct Vault {
    struct Found {
        bool answered = false; // whether it is known what lies there; not while the vault is locked
        std::string secret; // empty: nothing
    };
    std::function<Found(const std::string& id)> find;
    std::function<bool(const std::string& id, const std::string& secret)> keep;
};

// Passwords that the device remembers, encrypted with a key that only this user of the device can read. Each storage folder has
// a key of its own. It is the folder's file password.key, or lies in a vault, under the id that the file password.id holds.
namespace passwords {

void keep(const std::string& account, const std::string& password);
std::string of(const std::string& account); // empty when none is kept or it can't be read
void forget(const std::string& account);

// The key of the storage folder moves there, and its file goes once it has arrived. No vault: the file stays.
void trust(Vault vault);
// The vault has not given the key yet. Until it does, the passwords wait, and no new key takes the place of theirs.
bool waiting();
inline Signal<> onKey; // it has come, or is lost for good

}
