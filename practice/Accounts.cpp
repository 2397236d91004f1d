#include "practice/Accounts.h"

#include <sodium.h>

namespace practice::accounts {

Value of(PracticeServer& server, const std::string& name)
{
    Value accounts = server.memory["accounts"];
    if (!accounts.has(name))
        accounts.set(name, {{"userId", 20001 + static_cast<int>(accounts.table()->size())}});
    return accounts[name];
}

void setPassword(Value account, const std::string& password)
{
    char hash[crypto_pwhash_STRBYTES];
    if (sodium_init() < 0
        || crypto_pwhash_str(hash, password.data(), password.size(), crypto_pwhash_OPSLIMIT_INTERACTIVE, 1 << 20) != 0)
        throw std::runtime_error("a password cannot be kept");
    account.set("passwordHash", std::string(hash));
}

bool hasPassword(const Value& account, const std::string& password)
{
    return account.has("passwordHash") && sodium_init() >= 0
        && crypto_pwhash_str_verify(account["passwordHash"].text().c_str(), password.data(), password.size()) == 0;
}

std::string placeOf(const Value& userId, const Value& shardId)
{
    return userId.text() + "@" + shardId.text();
}

Value letIn(PracticeServer& server, const std::string& name)
{
    const Value userId = of(server, name)["userId"];
    Value keys = server.memory["keys"];
    const int count = server.memory["logins"].integer() + 1;
    server.memory.set("logins", count);
    keys.set(userId.text(), "k" + std::to_string(count) + "-" + userId.text());
    return {{"ret", 0}, {"msg", ""}, {"userId", userId}, {"key", keys[userId.text()]}, {"time", Clock::date()}};
}

bool letIn(const PracticeServer& server, const std::string& userId, const std::string& key)
{
    return server.memory["keys"].has(userId) && server.memory["keys"][userId].text() == key;
}

}
