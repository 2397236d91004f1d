#pragma once

#include "platform/Value.h"

#include <string>
#include <vector>

// The accounts that this device remembers, the last one first, each with the servers that it was used on, the last one
// first as well. Where the manager wished it, the password is remembered for that server: it lies encrypted among the
// device's passwords, and the list only says that it is there.
struct Accounts {
    // Elements are {acc, autoLogin, shards: [{shardId, pow}]}.
    static List<Value> getAccs();
    static void saveAccs();
    static std::vector<std::string> getAccsKV(); // their names
    static Value getAccData(const std::string& name); // none when it is not remembered

    // --- The one in hand ---
    static inline std::string acc;
    static inline bool autoLogin = false;
    static inline List<Value> shards;
    static inline std::string shardId;
    static inline std::string pow; // its password there, as typed; never in the list
    static inline bool waits = false; // that one is remembered, but cannot be read yet
    static void initDefAcc(); // the last one used
    static void setAcc(const std::string& name);
    static void setShard(const std::string& id); // one of its servers
    // Remembers the server, the password (if any) and the automatic login in hand under the name.
    static void saveAcc(const std::string& name);
    // Where an older password of this account is remembered, this one takes its place.
    static void changePassword(const std::string& name, const std::string& password);
};
