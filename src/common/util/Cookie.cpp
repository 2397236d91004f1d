/*
 * Opens a store whose name is made of a prefix, the language unless it is zh-tw, and an ending
 * that depends on the kind. Entries are then changed in it, and flushed at once unless the caller
 * says otherwise.
 */
#include "common/util/Cookie.h"

#include "common/Global.h"
#include "common/Settings.h"

namespace {

std::string storeName(int kind)
{
    const std::string name = settings::text("storePrefix") + (Global::lang == "zh-tw" ? "" : Global::lang);
    switch (kind) {
    case 1:
        return name + Value(Global::myTeamId).text();
    case 2:
        return name + "Cache";
    case 3:
        return name + "Version";
    default:
        return name;
    }
}

}

Cookie::Cookie(int kind)
    : kind(kind)
    , cookieStore(Store::open(storeName(kind)))
{
    // Takes the first report only: it is noted in Global::isCache, which all cookies share, and
    // then the listening ends.
    status_ = cookieStore->onStatus.add(this, [this](bool written) {
        Global::isCache = written;
        status_.remove();
    });
}

void Cookie::putCookies(const std::string& key, Value value, int, bool flush)
{
    cookieStore->entries()->set(key, std::move(value));
    if (flush)
        cookieStore->flush();
}

void Cookie::removeCookies(const std::string& key, bool flush)
{
    if (cookieStore->entries()->remove(key) && flush)
        cookieStore->flush();
}

std::string Cookie::checkUse()
{
    return cookieStore->flush() ? "written" : "waiting";
}
