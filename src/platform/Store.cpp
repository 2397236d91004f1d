/*
 * Keeps named tables of entries in memory and saves their changes to one SQLite database. Each
 * store remembers the packed bytes the device holds, so a write compares against them and sends
 * just the differences in a single transaction. Work on the database goes through onDatabase,
 * which opens it when needed and turns a refusal into false. A database found broken is renamed,
 * and a new one is filled from the stores in memory.
 */
#include "platform/Store.h"

#include "platform/Files.h"
#include "platform/Loop.h"
#include "platform/Packed.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstdio>
#include <optional>
#include <stdexcept>

namespace {

// Takes SQLite's message at once, since later calls on the same connection replace it. The mask
// reduces an extended code to its primary one: 267 & 255 = 11, which is SQLITE_CORRUPT.
struct Refused : std::runtime_error {
    Refused(sqlite3* database, int code)
        : runtime_error(sqlite3_errmsg(database))
        , code(code & 0xff)
    {
    }
    // Anything else may pass: a full disk, another process that is writing.
    bool broken() const { return code == SQLITE_NOTADB || code == SQLITE_CORRUPT; }
    int code;
};

// The one database of the storage folder.
class Database {
public:
    Database()
    {
        // For this user alone, and so what SQLite lays beside it. Only a new file is opened here: to close one ends its locks.
        if (const int made = ::open(file().c_str(), O_RDWR | O_CREAT | O_EXCL | O_CLOEXEC, 0600); made >= 0)
            ::close(made);
        else
            ::chmod(file().c_str(), 0600);
        // A failed open usually leaves a handle too, and no destructor runs when a constructor
        // throws. So the handler below closes it.
        const int code = sqlite3_open(file().c_str(), &database_);
        try {
            if (code != SQLITE_OK)
                throw Refused(database_, code);
            sqlite3_busy_timeout(database_, 100);
            run("PRAGMA journal_mode = WAL");
            run("PRAGMA synchronous = FULL");
            run("CREATE TABLE IF NOT EXISTS entry (store BLOB, key BLOB, value BLOB, PRIMARY KEY (store, key))");
        } catch (const Refused&) {
            sqlite3_close(database_);
            throw;
        }
    }
    ~Database() { sqlite3_close(database_); }
    Database(const Database&) = delete;

    // Runs one statement with its values in the places of the question marks.
    void run(const char* sql, std::initializer_list<std::string_view> values = {},
        const std::function<void(std::string_view key, std::string_view value)>& row = {})
    {
        sqlite3_stmt* statement = nullptr;
        int code = sqlite3_prepare_v2(database_, sql, -1, &statement, nullptr);
        if (code == SQLITE_ERROR)
            code = SQLITE_CORRUPT; // its table is not ours
        int place = 0;
        // An empty view may have a null pointer, which would bind NULL instead of an empty blob;
        // NULL keys don't conflict with each other, so the upsert would add rows. The bytes are
        // not copied and must last until the statement is finalized.
        for (const std::string_view value : values)
            if (code == SQLITE_OK)
                code = sqlite3_bind_blob64(statement, ++place, value.empty() ? "" : value.data(), value.size(), SQLITE_STATIC);
        // The view points into SQLite's own memory and holds until the next step, so a row's
        // receiver has to copy what it keeps.
        const auto column = [&](int number) {
            const auto* bytes = static_cast<const char*>(sqlite3_column_blob(statement, number));
            return std::string_view(bytes, static_cast<std::size_t>(sqlite3_column_bytes(statement, number)));
        };
        while ((code == SQLITE_OK || code == SQLITE_ROW) && (code = sqlite3_step(statement)) == SQLITE_ROW)
            if (row)
                row(column(0), column(1));
        // Built before finalizing, while the message still belongs to this statement; it is thrown
        // only when the statement did not finish.
        const Refused refused(database_, code);
        sqlite3_finalize(statement);
        if (code != SQLITE_DONE)
            throw refused;
    }

    // All of the work's statements, or none.
    void whole(const Task& work)
    {
        run("BEGIN");
        try {
            work();
            run("COMMIT");
        } catch (const Refused&) {
            // Some errors, such as a full disk, can make SQLite roll back by itself. Autocommit is
            // then on again and there is nothing left to undo.
            if (!sqlite3_get_autocommit(database_))
                sqlite3_exec(database_, "ROLLBACK", nullptr, nullptr, nullptr);
            throw;
        }
    }

    static std::string file() { return files::storage("store.db"); }

private:
    sqlite3* database_ = nullptr;
};

// Empty until the first use, after closeAll, and after an opening that failed; the next work then
// opens it anew.
std::optional<Database> database;

std::unordered_map<std::string, Ref<Store>>& stores()
{
    static auto* stores = new std::unordered_map<std::string, Ref<Store>>;
    return *stores;
}

// The journal goes too: it would be played into the new database.
void putAside()
{
    const std::string file = Database::file();
    // Closed before the renaming, so that no connection goes on writing to the files put aside. An
    // earlier broken set is replaced.
    database.reset();
    for (const char* part : {"", "-wal", "-shm"}) {
        std::remove((file + ".broken" + part).c_str());
        std::rename((file + part).c_str(), (file + ".broken" + part).c_str());
    }
}

}

bool Store::onDatabase(const Task& work)
{
    try {
        if (!database)
            database.emplace();
        work();
        return true;
    } catch (const Refused& problem) {
        report(Database::file() + ": " + problem.what());
        if (!problem.broken())
            return false;
    }
    // The failed work is not repeated. Writing all open stores covers it, as their entries are
    // still in memory.
    putAside();
    try {
        database.emplace();
        for (const auto& [name, store] : stores()) {
            // The new database is empty. With the old record kept, unchanged entries would pass
            // for saved and be left out.
            store->written_.clear();
            store->write();
        }
        return true;
    } catch (const Refused& problem) {
        report(Database::file() + ": " + problem.what());
        return false;
    }
}

Ref<Store> Store::open(const std::string& name)
{
    Ref<Store>& store = stores()[name];
    if (!store)
        store = Ref<Store>::adopt(new Store(name));
    // A store whose reading failed is tried again at each opening.
    if (!store->known_)
        onDatabase([&] { store->read(); });
    return store;
}

void Store::closeAll()
{
    stores().clear();
    database.reset();
}

void Store::read()
{
    database->run("SELECT key, value FROM entry WHERE store = ? ORDER BY rowid", {name_}, [this](auto key, auto value) {
        // Recorded even when unpacking fails below. Such a key is then in written_ but not among
        // the entries, so the next write deletes its row, unless it has been set anew.
        written_[std::string(key)] = value;
        try {
            if (!entries_->has(key)) // it may have been written while the device was busy
                entries_->set(key, unpacked(value));
        } catch (const std::runtime_error& problem) {
            report("the entry " + std::string(key) + " of the store " + name_ + " is lost: " + problem.what());
        }
    });
    // Reached only when all rows came through; an error leaves it false and the reading starts
    // over later.
    known_ = true;
}

void Store::write()
{
    // Without the device's rows, entries deleted from it could not be told from ones not yet read.
    if (!known_)
        read();
    // Changes are gathered here and enter written_ after the commit. Noted earlier, a rollback
    // would leave written_ claiming bytes the device does not have, and the next flush would skip
    // them.
    std::vector<std::pair<std::string, std::string>> changed;
    std::vector<std::string> gone;
    database->whole([&] {
        for (const auto& [key, value] : *entries_) {
            std::string bytes = packed(value);
            const auto before = written_.find(key);
            if (before != written_.end() && before->second == bytes)
                continue;
            database->run(
                "INSERT INTO entry VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET value = excluded.value", {name_, key, bytes});
            changed.emplace_back(key, std::move(bytes));
        }
        for (const auto& [key, bytes] : written_) {
            if (entries_->has(key))
                continue;
            database->run("DELETE FROM entry WHERE store = ? AND key = ?", {name_, key});
            gone.push_back(key);
        }
    });
    for (auto& [key, bytes] : changed)
        written_[key] = std::move(bytes);
    for (const std::string& key : gone)
        written_.erase(key);
}

bool Store::flush()
{
    if (onDatabase([this] { write(); }))
        return true;
    // One timer at a time: further flushes that fail meanwhile return false and leave the retry to
    // it. It writes the entries as they are by then.
    if (!std::exchange(trying_, true))
        later(
            1000, this,
            [this] {
                // Cleared first, so that a listener of onStatus that flushes again can start
                // another try.
                trying_ = false;
                onStatus(onDatabase([this] { write(); }));
            },
            Through::always);
    return false;
}
