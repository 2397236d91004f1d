/*
 * Checks how values are packed into bytes, and how stores and passwords outlast restarts, kills,
 * damaged files, locks and missing keys. A restart is played by Store::closeAll, after which the
 * next open has to read from the disk. Several tests open the database a second time through
 * SQLite itself to hold a lock that the store then meets. The reports gathered by the fixture show
 * whether trouble was told or, where none is expected, that there was none.
 */
#include "platform/Store.h"
#include "folder.h"
#include "platform/Files.h"
#include "platform/Loop.h"
#include "platform/Packed.h"
#include "platform/Passwords.h"

#include <sqlite3.h>
#include <sys/stat.h>
#include <sys/time.h>
#include <sys/wait.h>
#include <unistd.h>

#include <limits>

namespace {

// Gives each test a folder of its own and gathers the reports. The stores share state across the
// process, so they are closed after each test, or the next one would go on with the entries of
// this one.
class Stores : public testing::Test {
protected:
    Stores()
    {
        Loop::takeClockInHand();
        reportTo([this](const std::string& line) { reports.push_back(line); });
        files::setFolders(APPLICATION_FILES, folder.path);
    }
    ~Stores() override
    {
        // This body runs before the members are destroyed: the stores close while their folder is
        // still there, and the reporter goes before the list it writes to.
        Store::closeAll();
        reportTo({});
    }
    // As the next start of the client finds it.
    static Ref<Table> found(const std::string& name)
    {
        // Closing does not flush: what was set since the last flush is gone, just as after a
        // sudden end.
        Store::closeAll();
        return Store::open(name)->entries();
    }

    Folder folder;
    std::vector<std::string> reports;
};

const double notANumber = std::numeric_limits<double>::quiet_NaN();

Value everyKind()
{
    // The keys are not in alphabetical order, and one is empty, so that lost order or a dropped
    // key shows.
    Value nested {{"z", true}, {"a", List<Value> {Value(), false, "后卫", Value {{"deep", 1}}}}, {"", ""}};
    // The length 2 is given because a zero byte would otherwise end the text at once.
    return List<Value> {0, -1, 64, 1e300, 0.1, 9007199254740991.0, -0.0, "", "text", Bytes(std::string("\0\xff", 2)), nested};
}

}

TEST(Packed, EveryKindComesBackAsItWas)
{
    const Value back = unpacked(packed(everyKind()));
    EXPECT_EQ(packed(back), packed(everyKind()));
    // Compares the first ten of the eleven values; the table at index 10 is looked into further
    // down.
    for (int i = 0; i < 10; ++i) {
        EXPECT_EQ(back[i].kind(), everyKind()[i].kind()) << i;
        EXPECT_EQ(back[i], everyKind()[i]) << i;
    }
    // -0.0 equals 0, so the comparison above would not notice a lost sign. Likewise NaN equals
    // nothing and is asked for by isnan.
    EXPECT_TRUE(std::signbit(back[6].number()));
    EXPECT_EQ(back[10].table()->begin()->first, "z");
    EXPECT_EQ(back[10]["a"][3]["deep"], Value(1));
    EXPECT_TRUE(std::isnan(unpacked(packed(notANumber)).number()));
}

TEST(Packed, GarbageIsRefused)
{
    const std::string good = packed(everyKind());
    // Every shorter beginning must be refused, as must one byte too many behind the whole.
    for (std::size_t size = 0; size < good.size(); ++size)
        EXPECT_ANY_THROW(unpacked(good.substr(0, size))) << size;
    EXPECT_ANY_THROW(unpacked(good + '\0'));
    const std::string many = "\xff\xff\xff\xff\xff\xff\xff\xff\x7f";
    for (const std::string& bad : {std::string("\x09"), "\x05" + many, "\x07" + many, "\x08" + many, "\x03" + many + many,
             std::string("\x08\x02\x01k\x01\x01k\x01"), std::string(5000, '\x07')})
        EXPECT_ANY_THROW(unpacked(bad));
    for (std::size_t at = 0; at < good.size(); ++at)
        for (const int bit : {1, 8, 128}) {
            // Flips one bit of one byte at a time. Only std::runtime_error counts as a refusal;
            // any other exception fails the test.
            std::string changed = good;
            changed[at] = static_cast<char>(changed[at] ^ bit);
            try {
                unpacked(changed); // another value, or refused: never a fault
            } catch (const std::runtime_error&) {
            }
        }
}

TEST_F(Stores, KeepWhatWasFlushed)
{
    const Ref<Store> store = Store::open("club");
    store->entries()->set("all", everyKind());
    store->entries()->set("catalogue", Bytes(std::string(3'000'000, 'p')));
    store->entries()->set("recent", Value {{"arr", List<Value>()}});
    store->entries()->set("gone", 1);
    // A name stands for one open store, so a second open gives the same object.
    EXPECT_EQ(Store::open("club"), store);
    EXPECT_TRUE(store->flush());
    // Changes a list inside a stored value without calling set on the table. The flush has to
    // notice that by itself.
    store->entries()->get("recent")["arr"].list().push("friend");
    store->entries()->remove("gone");
    EXPECT_TRUE(store->flush());
    // Never flushed, so it must be missing later: "all", "catalogue" and "recent" make the 3
    // entries counted below.
    store->entries()->set("late", 1);

    const Ref<Table> entries = found("club");
    EXPECT_EQ(packed(entries->get("all")), packed(everyKind()));
    EXPECT_EQ(entries->get("catalogue").bytes().size(), 3'000'000u);
    EXPECT_EQ(entries->get("recent")["arr"][0].text(), "friend");
    EXPECT_EQ(entries->size(), 3u);
    EXPECT_EQ(found("other")->size(), 0u);
    EXPECT_EQ(reports, std::vector<std::string>());
}

// Each round a child writes one number as "first", fills "bytes" with it and repeats it as "last",
// then flushes, until an alarm kills it. The parent then reads the store and must find all three
// from the same flush.
TEST_F(Stores, AFlushIsWholeOrNotAtAllWhenTheProcessIsKilled)
{
    int last = 0, newOnes = 0;
    int life = 1000; // microseconds; they come to hover around the end of a flush, however fast the machine is
    for (int round = 0; round < 60; ++round) {
        // An SQLite connection must not be carried across a fork, so the parent closes its own
        // before each one.
        Store::closeAll();
        const pid_t child = ::fork();
        if (child == 0) {
            // The alarm ends the process wherever it is then.
            const itimerval soon {{0, 0}, {0, life}};
            ::setitimer(ITIMER_REAL, &soon, nullptr);
            const Ref<Table> entries = Store::open("club")->entries();
            // Goes on from the last number that reached the disk; an empty store gives 0, so the
            // first is 1.
            for (int number = entries->get("first").integer() + 1;; ++number) {
                entries->set("first", number);
                entries->set("bytes", Bytes(std::string(50'000, static_cast<char>(number))));
                entries->set("last", number);
                Store::open("club")->flush();
            }
        }
        int status = 0;
        ::waitpid(child, &status, 0);
        // The child's loop has no end of its own, so any other way of dying means that it failed.
        ASSERT_TRUE(WIFSIGNALED(status) && WTERMSIG(status) == SIGALRM);
        const Ref<Table> entries = found("club");
        const int number = entries->get("first").integer();
        // A number seen once must not be lost again by a later kill.
        ASSERT_GE(number, last);
        ASSERT_EQ(entries->get("last").integer(), number);
        // As long as nothing was written the number is 0 and the bytes are empty.
        ASSERT_EQ(entries->get("bytes").bytes(), std::string(number ? 50'000 : 0, static_cast<char>(number)));
        newOnes += number > last;
        // Shorter by a fifth after a new number, longer by a quarter without one: 1000 becomes 800
        // or 1250. The cap keeps the value below the million microseconds at which setitimer
        // refuses it.
        life = std::min(number > last ? life * 4 / 5 : life * 5 / 4, 900'000);
        last = number;
    }
    // Were hardly any flush ever completed, the checks above would prove little.
    EXPECT_GT(newOnes, 5);
    EXPECT_EQ(reports, std::vector<std::string>());
}

TEST_F(Stores, ADatabaseThatCannotBeReadIsPutAside)
{
    const std::string file = files::storage("store.db");
    Store::open("club")->entries()->set("old", 1);
    Store::open("club")->flush();
    // Closing the last connection brings the write-ahead log into the file itself, so the copy
    // read next is complete.
    Store::closeAll();
    const std::string good = *files::read(file);
    std::string torn = good;
    // Leaves the first 4096 bytes intact, so the file still begins like a database and the damage
    // lies behind that.
    std::fill(torn.begin() + 4096, torn.end(), '\x55');
    for (const std::string& bad : {std::string("no database at all, but long enough to be one"), torn}) {
        files::write(file, bad);
        reports.clear();
        const Ref<Store> store = Store::open("club");
        EXPECT_EQ(reports.size(), 1u);
        store->entries()->set("new", 2);
        EXPECT_TRUE(store->flush());
        // The bad file is kept byte for byte under another name, while a fresh one takes its place
        // and works at once.
        EXPECT_EQ(*files::read(file + ".broken"), bad);
        EXPECT_EQ(found("club")->get("new").integer(), 2);
        Store::closeAll();
    }
}

TEST_F(Stores, WhatTheDeviceRefusesIsTriedOnceMore)
{
    const Ref<Store> store = Store::open("club");
    store->flush();
    sqlite3* other = nullptr;
    ASSERT_EQ(sqlite3_open(files::storage("store.db").c_str(), &other), SQLITE_OK);
    std::string heard;
    store->onStatus.add([&](bool good) { heard += good ? "written " : "refused "; });
    for (const bool free : {false, true}) {
        // Takes the write lock, so the store's flushes fail. In the second round the transaction
        // is still open; this call then changes nothing and the lock stays.
        sqlite3_exec(other, "BEGIN IMMEDIATE", nullptr, nullptr, nullptr);
        store->entries()->set("free", free);
        EXPECT_FALSE(store->flush());
        EXPECT_FALSE(store->flush());
        if (free)
            sqlite3_exec(other, "ROLLBACK", nullptr, nullptr, nullptr);
        // Gives the store time to try again by itself; the test does not call flush after the
        // ROLLBACK.
        Loop::pass(5000);
    }
    sqlite3_close(other);
    // Four flushes fail, yet the refusal is told once; the next word comes only when writing works
    // again.
    EXPECT_EQ(heard, "refused written ");
    EXPECT_TRUE(found("club")->get("free").truth());
}

TEST_F(Stores, PasswordsAreKeptUnreadable)
{
    passwords::keep("manager", "geheim-后卫-123");
    passwords::keep("other", "geheim-后卫-123");
    Store::closeAll();
    EXPECT_EQ(passwords::of("manager"), "geheim-后卫-123");
    EXPECT_EQ(passwords::of("nobody"), "");
    // Looks through every file in the folder, whatever its name, for the readable part of the
    // password.
    for (const std::string& name : files::list(folder.path)) {
        EXPECT_EQ(files::read(folder.path + "/" + name)->find("geheim"), std::string::npos) << name;
        struct stat status;
        ASSERT_EQ(::stat((folder.path + "/" + name).c_str(), &status), 0);
        if (name == "password.key")
            EXPECT_EQ(status.st_mode & 0777, 0600u);
    }

    // An entry moved to another account, and one under a lost key, are nobody's password.
    const Ref<Table> kept = Store::open("passwords")->entries();
    // Both accounts have the same password, but an entry is tied to its account, so the moved one
    // opens to an empty text.
    kept->set("manager", kept->get("other"));
    EXPECT_EQ(passwords::of("manager"), "");
    passwords::forget("manager");
    EXPECT_FALSE(found("passwords")->has("manager"));
    reports.clear();
    // A key file that is too short cannot open the old entry. The next keep has to work
    // nevertheless.
    files::write(files::storage("password.key"), "short");
    EXPECT_EQ(passwords::of("other"), "");
    passwords::keep("other", "new one");
    EXPECT_EQ(passwords::of("other"), "new one");
}

TEST_F(Stores, TheKeyOfThePasswordsMovesIntoAVaultAndIsWaitedFor)
{
    std::map<std::string, std::string> secrets;
    bool open = false;
    // The first field says whether the vault answers, the second holds the secret. An open vault
    // without that secret gives an empty one, which differs from no answer.
    const auto find = [&](const std::string& id) -> Vault::Found { return {open, open ? secrets[id] : ""}; };
    const auto keep = [&](const std::string& id, const std::string& secret) {
        if (open)
            secrets[id] = secret;
        return open;
    };
    const Vault vault {find, keep};
    // Plays a new start of the client, with a vault that answers or stays silent. The loop is
    // settled because the vault's part is not over when trust returns.
    const auto start = [&](bool answers) {
        Store::closeAll();
        open = answers;
        passwords::trust(vault);
        Loop::settle();
    };
    const auto hasFile = [] { return files::exists(files::storage("password.key")); };

    passwords::keep("manager", "geheim");
    start(false);
    EXPECT_TRUE(hasFile()) << "there is no vault";
    EXPECT_EQ(passwords::of("manager"), "geheim");
    start(true);
    EXPECT_FALSE(hasFile());
    EXPECT_EQ(passwords::of("manager"), "geheim");
    EXPECT_EQ(secrets.size(), 1u);

    start(false);
    EXPECT_TRUE(passwords::waiting());
    EXPECT_EQ(passwords::of("manager"), "");
    // Kept while the key is out of reach. It must not be lost: "geheimnew" further down contains
    // it.
    passwords::keep("other", "new");
    EXPECT_FALSE(hasFile()) << "no other key takes its place";
    int came = 0;
    const Listening key = passwords::onKey.add([&] { ++came; });
    Loop::settle();
    open = true;
    // Asking for a password makes it look into the vault again; the listeners of onKey then hear
    // of the key once.
    passwords::of("manager"); // he looks again
    Loop::settle();
    EXPECT_EQ(came, 1);
    start(true);
    EXPECT_EQ(passwords::of("manager") + passwords::of("other"), "geheimnew");

    // Somebody emptied the vault: the next password begins anew there, and the folder's copy alone opens nothing.
    secrets.clear();
    start(true);
    // The vault answers but is empty, so the old entry stays closed; this is not the same as
    // waiting for a key.
    EXPECT_EQ(passwords::of("manager"), "");
    passwords::keep("manager", "again");
    Loop::settle();
    start(true);
    EXPECT_EQ(passwords::of("manager"), "again");
    // Takes the vault away, as its functions refer to locals of this test. Without it the password
    // is unreadable, and no key file may appear instead.
    passwords::trust({});
    EXPECT_EQ(passwords::of("manager"), "");
    EXPECT_FALSE(hasFile());
}

TEST_F(Stores, AFolderOfSomebodyElseKeepsItsRights)
{
    const auto rights = [](const std::string& path) {
        struct stat status { };
        ::stat(path.c_str(), &status);
        return status.st_mode & 07777;
    };
    ::chmod(folder.path.c_str(), 01777);
    // The folder exists already, so its rights stay as they are, sticky bit included. Only the
    // files made in it, and folders newly made below, are closed to others.
    files::setFolders(APPLICATION_FILES, folder.path);
    EXPECT_EQ(rights(folder.path), 01777u);
    Store::open("club")->entries()->set("a", 1);
    Store::open("club")->flush();
    for (const char* file : {"store.db", "store.db-wal"})
        EXPECT_EQ(rights(files::storage(file)), 0600u) << file;
    files::setFolders(APPLICATION_FILES, folder.path + "/new/home");
    EXPECT_EQ(rights(folder.path + "/new/home"), 0700u);
}

TEST_F(Stores, WhatADeviceThatIsBusyAtTheStartHoldsIsNotWrittenOver)
{
    Store::open("device")->entries()->set("accounts", "wang");
    ASSERT_TRUE(Store::open("device")->flush());
    Store::closeAll();
    sqlite3* other = nullptr;
    ASSERT_EQ(sqlite3_open(files::storage("store.db").c_str(), &other), SQLITE_OK);
    // In exclusive locking mode the lock outlasts the COMMIT and ends with sqlite3_close, so the
    // store cannot read its entries when it is opened.
    sqlite3_exec(other, "PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE; DELETE FROM entry WHERE key = ''; COMMIT", nullptr,
        nullptr, nullptr);

    const Ref<Store> store = Store::open("device");
    EXPECT_FALSE(reports.empty());
    EXPECT_FALSE(store->entries()->has("accounts"));
    // Set in a table that looks empty only because it could not be read.
    store->entries()->set("loginCount", 1);
    sqlite3_close(other);
    // With the lock gone, the flush must join the new entry with the stored ones; writing the
    // table as it stood would lose "accounts".
    EXPECT_TRUE(store->flush());
    EXPECT_EQ(store->entries()->get("accounts"), Value("wang"));
    EXPECT_EQ(found("device")->get("accounts"), Value("wang"));
    EXPECT_EQ(found("device")->get("loginCount"), Value(1));
}
