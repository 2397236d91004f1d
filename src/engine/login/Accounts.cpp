#include "engine/login/Accounts.h"

#include "common/util/Cookie.h"
#include "platform/Passwords.h"

namespace {

constexpr const char* listKey = "my_accounts";

std::string passwordName(const std::string& acc, const std::string& shardId)
{
    return shardId + "/" + acc;
}

// Takes the first element whose field has this value out of the list; none when there is none.
Value taken(const List<Value>& list, const char* field, const std::string& value)
{
    for (std::size_t i = 0; i < list.size(); ++i)
        if (list[i][field].text() == value)
            return list.removeAt(i);
    return {};
}

}

List<Value> Accounts::getAccs()
{
    const Ref<Cookie> device = make<Cookie>(4);
    if (!device->getCookies(listKey).isList())
        device->putCookies(listKey, List<Value>());
    return device->getCookies(listKey).list();
}

void Accounts::saveAccs()
{
    const List<Value> accs = getAccs();
    for (const Value& account : accs)
        for (Value shard : account["shards"].list())
            if (shard["pow"].isText()) { // an old list, from before passwords were encrypted
                passwords::keep(passwordName(account["acc"].text(), shard["shardId"].text()), shard["pow"].text());
                shard.set("pow", true);
            }
    make<Cookie>(4)->putCookies(listKey, accs);
}

std::vector<std::string> Accounts::getAccsKV()
{
    std::vector<std::string> names;
    for (const Value& account : getAccs())
        names.push_back(account["acc"].text());
    return names;
}

Value Accounts::getAccData(const std::string& name)
{
    return getAccs().find([&](const Value& account) { return account["acc"].text() == name; });
}

void Accounts::initDefAcc()
{
    if (const List<Value> accs = getAccs(); !accs.empty())
        setAcc(accs.first()["acc"].text());
}

void Accounts::setAcc(const std::string& name)
{
    if (name.empty())
        return;
    const Value account = getAccData(name);
    acc = name;
    autoLogin = account["autoLogin"].truth();
    shards = account["shards"].list();
    shardId.clear();
    pow.clear();
    waits = false;
    if (!shards.empty())
        setShard(shards.first()["shardId"].text());
}

void Accounts::setShard(const std::string& id)
{
    const Value shard = shards.find([&](const Value& one) { return one["shardId"].text() == id; });
    if (shard.none())
        return;
    shardId = id;
    const Value kept = shard["pow"];
    pow = kept.isText() ? kept.text() : kept.truth() ? passwords::of(passwordName(acc, id)) : "";
    waits = kept.truth() && pow.empty() && passwords::waiting();
}

void Accounts::saveAcc(const std::string& name)
{
    const List<Value> accs = getAccs();
    Value account = taken(accs, "acc", name);
    if (account.none())
        account = {{"acc", name}, {"autoLogin", false}, {"shards", List<Value>()}};
    const List<Value> used = account["shards"].list();
    taken(used, "shardId", shardId);

    if (pow.empty())
        passwords::forget(passwordName(name, shardId));
    else
        passwords::keep(passwordName(name, shardId), pow);
    used.insert(0, {{"shardId", shardId}, {"pow", pow.empty() ? Value() : Value(true)}});
    account.set("shards", used);
    account.set("autoLogin", autoLogin);
    accs.insert(0, account);
    saveAccs();
}

void Accounts::changePassword(const std::string& name, const std::string& password)
{
    for (Value shard : getAccData(name)["shards"].list())
        if (shard["pow"].truth()) {
            passwords::keep(passwordName(name, shard["shardId"].text()), password);
            shard.set("pow", true);
        }
    saveAccs();
    if (acc == name)
        setShard(shardId);
}
