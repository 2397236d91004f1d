#include "practice/Accounts.h"

namespace practice::accounts {

Value of(PracticeServer& server, const std::string& name)
{
    Value accounts = server.memory["accounts"];
    if (!accounts.has(name))
        accounts.set(name, {{"userId", 20001 + static_cast<int>(accounts.table()->size())}});
    return accounts[name];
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
