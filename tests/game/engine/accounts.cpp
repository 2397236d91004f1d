/*
 * Checks how accounts, their servers and their passwords are remembered between runs. save fills
 * the static fields and writes them; startAnew closes the stores and clears the fields, so what is
 * read afterwards must come from the files. The files lie in a folder of the test's own, which is
 * removed at the end.
 */
#include "engine/login/Accounts.h"

#include "common/Settings.h"
#include "common/util/Cookie.h"
#include "platform/Files.h"

#include <gtest/gtest.h>

#include <filesystem>

namespace {

class RememberedAccounts : public testing::Test {
protected:
    RememberedAccounts()
    {
        Loop::takeClockInHand();
        std::string name = testing::TempDir() + "accountsXXXXXX";
        // mkdtemp writes the chosen name over the X's, so it needs a string it may change.
        folder = ::mkdtemp(name.data());
        files::setFolders(APPLICATION_FILES, folder);
        settings::set("storePrefix", "test");
        startAnew();
    }
    ~RememberedAccounts() override
    {
        // The stores are closed before their folder goes.
        startAnew();
        std::filesystem::remove_all(folder);
    }
    // As the next start of the client finds it.
    void startAnew()
    {
        Store::closeAll();
        Accounts::acc = Accounts::shardId = Accounts::pow = "";
        Accounts::autoLogin = false;
        Accounts::shards = {};
    }
    static void save(const std::string& acc, const std::string& shard, const std::string& password, bool autoLogin = false)
    {
        Accounts::shardId = shard;
        Accounts::pow = password;
        Accounts::autoLogin = autoLogin;
        Accounts::saveAcc(acc);
    }
    bool onDisk(const std::string& text)
    {
        // Looks through the raw content of the files, so a password is found just when it is
        // written as it reads.
        for (const std::string& file : files::list(folder))
            if (files::read(folder + "/" + file).value_or("").find(text) != std::string::npos)
                return true;
        return false;
    }
    std::string folder;
};

}

TEST_F(RememberedAccounts, TheLastAccountAndItsLastServerComeFirst)
{
    save("cat", "1", "cat-one", true);
    save("dog", "1", "dog-one");
    save("cat", "2", "");
    // Replaces cat-one and makes server 1 the last one used, so cat comes back with 1 and not with
    // 2.
    save("cat", "1", "cat-new", true);
    startAnew();

    EXPECT_EQ(Accounts::getAccsKV(), (std::vector<std::string> {"cat", "dog"}));
    Accounts::initDefAcc();
    EXPECT_EQ(Accounts::acc, "cat");
    EXPECT_TRUE(Accounts::autoLogin);
    EXPECT_EQ(Accounts::shards.size(), 2u);
    EXPECT_EQ(Accounts::shardId + " " + Accounts::pow, "1 cat-new");
    Accounts::setShard("2");
    EXPECT_EQ(Accounts::shardId + " " + Accounts::pow, "2 ") << "the password belongs to the other server";
    // A server on which the account was not saved changes nothing.
    Accounts::setShard("3");
    EXPECT_EQ(Accounts::shardId, "2");
    Accounts::setAcc("dog");
    EXPECT_EQ(Accounts::shardId + " " + Accounts::pow, "1 dog-one");
    EXPECT_FALSE(Accounts::autoLogin);
}

TEST_F(RememberedAccounts, PasswordsAreNeverInTheClearOnTheDevice)
{
    save("cat", "1", "my-secret-1");
    EXPECT_TRUE(onDisk("cat"));
    EXPECT_FALSE(onDisk("my-secret-1"));

    // A list from an older client still serves, and is put right with the next save.
    const Value old
        = {{"acc", "dog"}, {"autoLogin", false}, {"shards", List<Value> {{{"shardId", "7"}, {"pow", "my-secret-2"}}}}};
    make<Cookie>(4)->putCookies("my_accounts", List<Value> {old});
    Accounts::initDefAcc();
    EXPECT_EQ(Accounts::pow, "my-secret-2");
    save("cat", "1", "");
    startAnew();
    // The common beginning of both passwords, so one search covers the two.
    EXPECT_FALSE(onDisk("my-secret"));
    Accounts::setAcc("dog");
    EXPECT_EQ(Accounts::pow, "my-secret-2");
    Accounts::setAcc("cat");
    EXPECT_EQ(Accounts::pow, "") << "forgotten when it is not to be remembered any more";
}
