#pragma once

#include "platform/Value.h"

#include <string>

// A named store of the device. Everybody who opens a name works on the same entries; they live in memory for the run and
// reach the device with a flush. A flush is whole or not at all, also when the process is killed in the middle of it.
class Store final : public Counted {
public:
    static Ref<Store> open(const std::string& name);
    // Forgets what is in memory, as a new start would. For tests and for a change of the storage folder.
    static void closeAll();

    // The entries: a table that is read and written as it is.
    const Ref<Table>& entries() const { return entries_; }
    // False when the device refused it: the entries stay in memory and the next flush tries again.
    bool flush();

private:
    explicit Store(std::string name);
    std::string name_;
    Ref<Table> entries_;
    Ref<Table> written_; // what the device holds, so that a flush writes only what changed
};

// Passwords that the device remembers, encrypted with a key that only this user of the device can read.
namespace passwords {
void keep(const std::string& account, const std::string& password);
std::string of(const std::string& account); // empty when none is kept or it can't be read
void forget(const std::string& account);
}
