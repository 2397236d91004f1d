#include "practice/Debts.h"

#include "practice/Clubs.h"
#include "practice/Hooks.h"
#include "practice/PracticeServer.h"

#include <cmath>
#include <map>

namespace practice {

namespace {

std::map<std::string, Debt::Settle>& settlers()
{
    static std::map<std::string, Debt::Settle> all;
    return all;
}

// Each has its name, the club's id and `what`.
List<Value> debts(PracticeServer& server)
{
    if (!server.memory.has("debts"))
        server.memory.set("debts", List<Value>());
    return server.memory["debts"].list();
}

const OnReturn settleAll([](PracticeServer& server) {
    for (const Value& debt : debts(server))
        server.later(0, [&server, debt] { Debt::settle(server, debt); });
});

}

Debt::Debt(std::string name, const Settle& settle)
    : name_(std::move(name))
{
    settlers()[name_] = settle;
}

Value Debt::owe(const Club& club, const Value& what, double milliseconds) const
{
    PracticeServer& server = club.server();
    const Value debt = {{"name", name_}, {"club", club.id()}, {"what", what}};
    debts(server).push(debt);
    if (std::isfinite(milliseconds))
        server.later(milliseconds, [&server, debt] { settle(server, debt); });
    return debt;
}

void Debt::settle(PracticeServer& server, const Value& debt)
{
    const auto settler = settlers().find(debt["name"].text());
    if (settler != settlers().end() && debts(server).remove(debt)) // or it is a newer version's, and waits for that one
        settler->second(clubs::of(server, debt["club"].integer()), debt["what"]);
}

void Debt::cancel(PracticeServer& server, const Value& debt)
{
    debts(server).remove(debt);
}

}
