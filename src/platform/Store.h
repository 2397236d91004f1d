#pragma once

#include "platform/Signal.h"
#include "platform/Value.h"

#include <string>
#include <unordered_map>

// A named store of the device. Everybody who opens a name works on the same entries; they live in memory for the run and
// reach the device with a flush. A flush is whole or not at all, also when the process is killed in the middle of it.
class Store final : public Counted {
public:
    static Ref<Store> open(const std::string& name);
    // Forgets what is in memory, as a new start would. For tests and for a change of the storage folder.
    static void closeAll();

    // The entries: a table that is read and written as it is.
    const Ref<Table>& entries() const { return entries_; }
    // Writes what changed since the last one, also inside lists and tables. False when the device did not take it at
    // once: the entries stay in memory, and one more try follows a second later.
    bool flush();
    Signal<bool> onStatus; // what became of that try

private:
    // Does the work, false when the device refused it. A database that can't be read is put aside, and what is in memory
    // begins a new one.
    static bool onDatabase(const std::function<void()>& work);
    explicit Store(std::string name)
        : name_(std::move(name))
    {
    }
    void read();
    void write();

    std::string name_;
    Ref<Table> entries_ = make<Table>();
    std::unordered_map<std::string, std::string> written_; // the packed entries as the device holds them
    bool known_ = false; // the device was heard: until then nothing it holds may be taken for missing
    bool trying_ = false;
};
