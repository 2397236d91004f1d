/*
 * Keeps App Store receipts on the device until they are credited. One cookie store holds each post
 * form under its own key, and a list of those keys beside them. keep adds to both, forget removes
 * from both, and ofThisLogin walks the list, so list and forms have to change together.
 */
#include "modules/buyTicket/Receipts.h"

#include "common/Global.h"
#include "common/util/Cookie.h"
#include "platform/Loop.h"
#include "platform/Text.h"

namespace buyTicket {

namespace {

constexpr int ofTheDevice = 4;
constexpr const char* keyList = "oldReceipt"; // the keys, a "," behind each

std::vector<std::string> keysIn(const Cookie& store)
{
    std::vector<std::string> keys = text::split(store.isCookieExist(keyList) ? store.getCookies(keyList).text() : "", ",");
    std::erase(keys, "");
    return keys;
}

void writeKeys(Cookie& store, const std::vector<std::string>& keys)
{
    store.putCookies(keyList, keys.empty() ? "" : text::join(keys, ",") + ",");
}

}

Value Receipts::formOf(const std::string& receipt)
{
    return {{"devicetype", 2}, {"receipt", receipt}, {"userId", Global::userId}, {"shardId", Global::shardId}, {"sb", 1}};
}

std::string Receipts::keep(const Value& form)
{
    const Ref<Cookie> store = make<Cookie>(ofTheDevice);
    std::vector<std::string> keys = keysIn(*store);
    double moment = std::floor(Clock::date());
    // Two receipts in the same millisecond must not overwrite each other: if 1000 is taken, the
    // second gets 1001.
    while (store->isCookieExist(text::ofNumber(moment)))
        ++moment;
    keys.push_back(text::ofNumber(moment));
    store->putCookies(keys.back(), form, 0, false);
    writeKeys(*store, keys);
    // The lambda holds the store, which keeps it alive for the check after this function has
    // returned.
    laterAnyway(200, [store] { store->checkUse(); });
    return keys.back();
}

void Receipts::forget(const std::string& key)
{
    const Ref<Cookie> store = make<Cookie>(ofTheDevice);
    std::vector<std::string> keys = keysIn(*store);
    std::erase(keys, key);
    store->removeCookies(key, false);
    writeKeys(*store, keys);
}

std::vector<Receipts::Pending> Receipts::ofThisLogin()
{
    const Ref<Cookie> store = make<Cookie>(ofTheDevice);
    std::vector<Pending> pending;
    // Receipts of other accounts or shards are passed over but stay stored until their own login
    // asks for them.
    for (const std::string& key : keysIn(*store))
        if (const Value form = store->getCookies(key);
            form["userId"].text() == Global::userId && form["shardId"] == Global::shardId)
            pending.push_back({key, form["receipt"].text()});
    return pending;
}

}
