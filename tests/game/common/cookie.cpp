#include "common/util/Cookie.h"
#include "common/Global.h"
#include "common/Settings.h"
#include "folder.h"
#include "platform/Files.h"
#include "platform/Loop.h"

namespace {

class Cookies : public testing::Test {
protected:
    Cookies()
    {
        Loop::takeClockInHand();
        files::setFolders(APPLICATION_FILES, folder.path);
        settings::set("storePrefix", "prefix");
    }
    ~Cookies() override
    {
        Store::closeAll();
        Global::lang = "zh-cn";
        Global::myTeamId = -1;
        Global::isCache = false;
        reportTo({});
    }
    Folder folder;
};

}

TEST_F(Cookies, OfOneNameShareTheirEntries)
{
    const Ref<Cookie> one = make<Cookie>(4), same = make<Cookie>(4);
    one->putCookies("recent", Value {{"arr", List<Value>()}}, 0, false);
    same->getCookies("recent")["arr"].list().push("friend");
    Store::closeAll();
    EXPECT_FALSE(make<Cookie>(4)->isCookieExist("recent")) << "nobody flushed";

    const Ref<Cookie> fresh = make<Cookie>(4);
    fresh->putCookies("recent", Value {{"arr", List<Value> {"friend"}}}, 0, false);
    fresh->removeCookies("absent"); // no flush either
    Store::closeAll();
    EXPECT_TRUE(make<Cookie>(4)->getCookies("recent").none());
    make<Cookie>(4)->putCookies("recent", 1, 0, false);
    make<Cookie>(4)->putCookies("nothing", Value());
    Store::closeAll();
    const Ref<Cookie> next = make<Cookie>(4);
    EXPECT_TRUE(next->isCookieExist("recent"));
    EXPECT_FALSE(next->isCookieExist("nothing"));
    next->removeCookies("recent");
    Store::closeAll();
    EXPECT_FALSE(make<Cookie>(4)->isCookieExist("recent"));
}

TEST_F(Cookies, AreNamedAfterLanguageClubAndKind)
{
    Global::myTeamId = 12345678901;
    const Ref<Cookie> club = make<Cookie>();
    EXPECT_EQ(club->cookieStore, Store::open("prefixzh-cn12345678901"));
    EXPECT_EQ(make<Cookie>(4)->cookieStore, Store::open("prefixzh-cn"));
    Global::lang = "zh-tw";
    EXPECT_EQ(make<Cookie>(4)->cookieStore, Store::open("prefix"));
    EXPECT_EQ(make<Cookie>(2)->cookieStore, Store::open("prefixCache"));
    EXPECT_EQ(make<Cookie>(3)->cookieStore, Store::open("prefixVersion"));
}

TEST_F(Cookies, HearWhatBecameOfTheFirstLateWrite)
{
    reportTo([](const std::string&) {});
    const Ref<Cookie> cookie = make<Cookie>(4);
    EXPECT_EQ(cookie->checkUse(), "written");
    EXPECT_FALSE(Global::isCache);
    const std::string away = folder.path + "-away";
    Store::closeAll();
    std::filesystem::rename(folder.path, away); // no storage: the device refuses
    const Ref<Cookie> refused = make<Cookie>(4);
    refused->putCookies("key", "value");
    EXPECT_EQ(refused->checkUse(), "waiting");
    std::filesystem::rename(away, folder.path);
    Loop::pass(1000);
    EXPECT_TRUE(Global::isCache);
    Store::closeAll();
    EXPECT_EQ(make<Cookie>(4)->getCookies("key").text(), "value");
}
